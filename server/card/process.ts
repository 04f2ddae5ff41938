/*
 * Describes how a missing attendance card is added or an existing one changed, and carries the
 * result into the attendance record. read normalises what was sent, check refuses requests without
 * a time, in the future, for an unknown card or asked twice, and completed writes the card after
 * the last step. A missing card needs the team lead; a change also passes HR. The cardRecId in the
 * form ties a request to its card, and applicationFor searches by it.
 */
import { addCard, type Card, cardsOn, type Direction, moveCard } from '../attendance/cards'
import { type Employee, employeeByAccount } from '../company/people'
import { text } from '../kit/read'
import { minuteOf } from '../kit/time'
import { inLang, type Text } from '../language'
import { leaderOf } from '../workflow/approvers'
import { applicationsOf, isUnderWay } from '../workflow/engine'
import { defineProcess, type ProcessDefinition } from '../workflow/process'

export interface CardForm {
  /** A missing card, or another time for one that is there. */
  dataType: 'add' | 'modify'
  /** "yyyy-MM-dd". */
  date: string
  /** "HH:mm"; the old one only of a card that is there. */
  cardTimeOld: string
  /**
   * Blank if what was sent is not exactly two digits, a colon and two digits.
   */
  cardTimeNew: string
  /**
   * Anything but "Exit" is read as "Entry".
   */
  machine: Direction
  remark: string
  annex: string
  otcc: string
  cardNumber: string
  /** The card: the one to change, or the one that was added. */
  cardRecId: string
}

export const kinds: Record<CardForm['dataType'], Text> = { add: ['补卡', 'Missed card'], modify: ['改卡', 'Changed card'] }
export const directions: Record<Direction, Text> = { Entry: ['上班卡', 'In'], Exit: ['下班卡', 'Out'] }

/**
 * Gives the part that matches, or a blank, so a malformed value ends up like a missing one.
 */
const matching = (value: unknown, pattern: RegExp) => pattern.exec(text(value))?.[0] ?? ''

/** "2026-12-01 09:00", and of a change both times. */
export const timeOf = ({ date, cardTimeOld, cardTimeNew }: CardForm) => [date, cardTimeOld && `${cardTimeOld} ->`, cardTimeNew].filter(Boolean).join(' ')

export const cardProcess: ProcessDefinition<CardForm> = defineProcess({
  key: 'CRA',
  formKey: 'CRA',
  name: ['补签卡', 'Attendance card'],
  icon: 'card',
  approveUrl: 'biz/mbCRA/mbApprove',
  rejectUrl: 'biz/mbCRA/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // Without a reason the approver has to give one.
      rules: ({ remark }) => ({ needsOpinion: !remark.trim() }),
    },
    {
      key: 'hr',
      name: ['人事备案', 'HR takes note'],
      // The admin account has to exist, as the exclamation mark checks nothing at run time.
      approvers: () => [employeeByAccount('admin')!],
      when: ({ dataType }) => dataType === 'modify',
      confirms: true,
    },
  ],

  read(sent, applicant) {
    // The pattern is open at the end, so "2026-12-01 00:00:00.0" gives "2026-12-01".
    const date = matching(sent.date, /^20\d\d-\d\d-\d\d/)
    const cardRecId = text(sent.cardRecId)
    // The card is sought on the given day alone. It supplies the old time if none was sent:
    // "09:02:00" becomes "09:02".
    const card = cardsOn(applicant, date).find(({ id }) => id === cardRecId)
    return {
      dataType: sent.dataType === 'modify' ? 'modify' : 'add',
      date,
      cardTimeOld: text(sent.cardTimeOld) || (card?.time.slice(0, 5) ?? ''),
      cardTimeNew: matching(sent.cardTimeNew, /^\d\d:\d\d$/),
      machine: sent.machine === 'Exit' ? 'Exit' : 'Entry',
      remark: text(sent.remark),
      annex: text(sent.annex),
      otcc: text(sent.otcc),
      cardNumber: text(sent.cardNumber),
      cardRecId,
    }
  },

  check(form, applicant, appId) {
    const { dataType, date, cardTimeNew, machine, cardRecId } = form
    // Returns at once, since the comparisons below need both the day and the time.
    if (!date || !cardTimeNew)
      return ['mb-card_no-time']
    // Two changes are the same if they concern the same card, whatever the new time. Two added
    // cards must also agree in direction and time, so 18:20 and 18:25 on one day do not clash.
    const isSame = (other: CardForm) => other.dataType === dataType && other.date === date
      && (dataType === 'modify' ? other.cardRecId === cardRecId : other.machine === machine && other.cardTimeNew === cardTimeNew)
    // The request's own id is left out, or changing it would make it a duplicate of itself.
    // Finished requests do not count, so a card can be changed again later.
    const others = applicationsOf(applicant, cardProcess).filter(other => other.appId !== appId && isUnderWay(other))
    // The times are compared as text, and the current minute is still allowed. Conditions that do
    // not hold leave false behind, which the filter removes.
    return [
      `${date} ${cardTimeNew}` > minuteOf(new Date()) && 'mb-card_in-future',
      dataType === 'modify' && !cardsOn(applicant, date).some(({ id }) => id === cardRecId) && 'mb-card_no-card',
      others.some(other => isSame(other.form)) && 'mb-card_asked-already',
    ].filter(key => typeof key === 'string')
  },

  summary: (form, lang) => [
    [inLang(['类型', 'Type'], lang), `${inLang(kinds[form.dataType], lang)} · ${inLang(directions[form.machine], lang)}`],
    [inLang(['时间', 'Time'], lang), timeOf(form)],
  ],

  informed: form => form.otcc,

  completed(application) {
    const { applicant, form } = application
    // The form keeps minutes, the card record seconds: "18:20" becomes "18:20:00".
    const time = `${form.cardTimeNew}:00`
    if (form.dataType === 'modify')
      return moveCard(applicant, { id: form.cardRecId, day: form.date }, { time, direction: form.machine })
    // An added card gets its id just now. It has to be written back into the form, or
    // applicationFor could not find the request that the card came from.
    const { id } = addCard(applicant, { day: form.date, time, direction: form.machine, way: '', place: '', isField: false })
    application.form = { ...form, cardRecId: id }
  },
})

/** What was last asked about a card. */
export const applicationFor = (person: Employee, { id }: Pick<Card, 'id'>) =>
  applicationsOf(person, cardProcess).find(({ form }) => form.cardRecId === id)
