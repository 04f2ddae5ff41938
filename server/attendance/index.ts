/*
 * Answers what the app asks about attendance: which days of a span carry a mark, what was clocked
 * on a day, and how that day measures up to its shift. Nothing is stored here; the handlers read
 * the signed-in user's cards, shift and marks from the neighbouring modules and rename them to the
 * fields of the reply. The module exports nothing and takes effect through its call to
 * `defineFeature` when it is loaded.
 */
import { applicationFor } from '../card/process'
import { type Call, defineFeature, type Handler, ok } from '../kit/feature'
import { addDays, dayOf } from '../kit/time'
import { inLang, type Text } from '../language'
import { overtimeOn } from '../overtime/worked'
import { isUnderWay } from '../workflow/engine'
import type { Status } from '../workflow/process'
import { type Card, cardsOn, type Direction } from './cards'
import { type Marks, marksOn } from './marks'
import { shiftOn } from './shifts'
import { texts } from './texts'

const titles: Record<Direction, Text> = { Entry: ['上班打卡', 'Clocked in'], Exit: ['下班打卡', 'Clocked out'] }
const changing: Text = ['（改卡审批中）', ' (change in approval)']
const madeUp: Text = ['补签', 'Made up afterwards']

/** States of a request as the cards tell them. */
const states: Record<Status, string> = { Processing: 'Processing', Rebut: 'Rebut', Completed: 'Approve', Reject: 'Reject', Recall: 'Cancel' }

/**
 * Joins a card with the application to change it, if there is one. While that is under way the
 * title grows, as in "Clocked in (change in approval)". Without one, `appStatus` is null and the
 * application's other fields are empty strings.
 */
function cardRow({ user, lang }: Call, card: Card) {
  const application = applicationFor(user, card)
  const title = inLang(titles[card.direction], lang)
  return {
    flagTitle: application && isUnderWay(application) ? title + inLang(changing, lang) : title,
    clockType: card.way,
    addressCar: card.place || inLang(madeUp, lang),
    cardTimeShow: card.time.slice(0, 5),
    appStatus: application ? states[application.status] : null,
    cardDate: `${card.day} 00:00:00.0`,
    cardMachine: card.direction,
    remark: application?.form.remark ?? '',
    appId: application?.appId ?? '',
    uuId: '',
    annex: application?.form.annex ?? '',
    otcc: application?.form.otcc ?? '',
    cardNumber: user.employeeNo,
    cardRecId: card.id,
  }
}

/**
 * On a day off the shift's fields are blank or 0, yet the marks may still hold worked hours, as
 * for somebody who came in on a Saturday.
 */
function daySummary({ user, lang, query: { date } }: Call) {
  const shift = shiftOn(user, date)
  const { workedHours, missingCards, minutesLate, minutesEarly } = marksOn(user, date)
  return {
    at_shift_policy_name: shift ? inLang(shift.name, lang) : '',
    time_in: shift?.timeIn ?? '',
    time_out: shift?.timeOut ?? '',
    work_hours: shift?.hours ?? 0,
    actual_working_hours: workedHours,
    missing_cards: missingCards,
    minutes_late: minutesLate,
    leave_early_minutes: minutesEarly,
    ot: overtimeOn(user, date),
  }
}

/**
 * Bounds the work of one call, however long the span: days beyond the 366th from its start are
 * left out.
 */
const MOST_DAYS = 366

/** The days of a span on which a mark is set. */
const daysWith = (mark: keyof Marks): Handler => ({ user, query: { firstDay, lastDay } }) => {
  // The time makes this local midnight; a bare date would be read as UTC and could fall on the day
  // before.
  const first = new Date(`${firstDay}T00:00`)
  const days = Array.from({ length: MOST_DAYS }, (_, index) => addDays(first, index)).map(dayOf)
  // "yyyy-MM-dd" strings compare in the order of their dates. A last day before the first gives an
  // empty list.
  return ok(days.filter(day => day <= lastDay && marksOn(user, day)[mark] > 0))
}

defineFeature({
  texts,

  routes: {
    'GET /biz/mbCRA/findMinutesLate': daysWith('minutesLate'),
    'GET /biz/mbCRA/findLeaveEarly': daysWith('minutesEarly'),
    'GET /biz/mbCRA/findNumberOfMissingCards': daysWith('missingCards'),
    'GET /biz/mbCRA/findByDate': call => ok(cardsOn(call.user, call.query.date).map(card => cardRow(call, card))),
    'GET /biz/mbCRA/attendanceScheduling': call => ok(daySummary(call)),
  },
})
