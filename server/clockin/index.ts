/*
 * Shows an employee's shift, clock-in points and cards of today, and adds new cards. A card comes
 * either from one of the employee's points or from work in the field, which needs no point.
 * Everything is checked before addCard runs, so a refusal stores nothing.
 */
import { addCard, type Card, cardsOn } from '../attendance/cards'
import { shiftOn } from '../attendance/shifts'
import { defineFeature, flag, ok, refuse } from '../kit/feature'
import { dayOf } from '../kit/time'
import { inLang } from '../language'
import { pointsOf, signPointsOf } from './points'
import { texts } from './texts'

const toRecord = ({ id, day, time, way, place, isField }: Card) => ({
  id,
  signTime: `${day} ${time}.0`,
  isLegwork: flag(isField),
  clockType: way,
  signAddress: place,
})

/** The time by the phone's clock, "yyyy-MM-dd HH:mm:ss.0". */
const SIGN_TIME = /^(\d{4}-\d\d-\d\d) (\d\d:\d\d:\d\d)/

defineFeature({
  texts,

  routes: {
    'GET /biz/mbHrClockCard/findClockInfo': ({ user, lang }) => {
      const today = dayOf(new Date())
      const shift = shiftOn(user, today)
      return ok({
        shiftPolicyName: shift ? inLang(shift.name, lang) : '',
        timeIn: shift?.timeIn ?? '',
        timeOut: shift?.timeOut ?? '',
        recordList: cardsOn(user, today).map(toRecord),
        ...signPointsOf(user, lang),
      })
    },

    'POST /biz/mbHrClockCard/addMbHrClockCard': ({ user, body }) => {
      // "2029-05-07 08:31:07.0" gives the day 2029-05-07 and the time 08:31:07; toRecord puts the
      // ".0" back. Without a match both are undefined.
      const [, day, time] = SIGN_TIME.exec(body.signTime) ?? []
      if (!day)
        return refuse('server_unreadable')
      const isField = body.isLegwork === 1
      const point = pointsOf(user).find(({ key }) => key === body.signAdsKey)
      if (!isField && !point)
        return refuse('clockin_unknown-point')
      if (isField && body.isPubrls === 1 && !String(body.legRemark ?? '').trim())
        return refuse('clockin_errand-without-reason;clockin_write-remark')
      // The assertion on point holds because a card outside the field without a known point was
      // refused above.
      addCard(user, { day, time, way: isField ? '' : point!.type, place: String(body.signAddress), isField })
      return ok()
    },
  },
})
