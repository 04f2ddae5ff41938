/*
 * Shows who of a team was out of the office in a month, from two independent sources: granted
 * errand applications, and cards that were clocked in the field. Each source has its own list by
 * day, and the census counts the people of one source at a time. Lists follow the search text,
 * while the census covers the whole team.
 */
import { cardsOn } from '../attendance/cards'
import { type Employee, nameOf } from '../company/people'
import { errandProcess } from '../errand/process'
import { type Call, type Handler, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { hoursBetween } from '../overtime/types'
import { grantedTo } from './granted'
import { daysOf, findInTeam, teamOf, weekdayOf } from './team'

/**
 * An errand belongs to the month of its outDate, which is compared by prefix: 2031-05-08 belongs
 * to 2031-05.
 */
const errandsOf = (team: Employee[], month: string) => grantedTo(team, errandProcess).filter(({ form }) => form.outDate.startsWith(month))

/** Who clocked in away from the sign points on a day, and where. */
const outOn = (team: Employee[], day: string) => team
  .map(person => ({ person, cards: cardsOn(person, day).filter(({ isField }) => isField) }))
  .filter(({ cards }) => cards.length > 0)

/**
 * The set counts people, not errands: somebody with two errands on a day is one person. It
 * compares objects, so the same employee has to be the same object throughout.
 */
const dayHead = (day: string, people: Employee[], lang: Lang) =>
  ({ outDate: day, weekday: inLang(weekdayOf(day), lang), peopleNum: new Set(people).size })

/** The last day first. */
function errandDays({ user, lang, query: { month, filterColumn } }: Call) {
  const errands = errandsOf(findInTeam(user, filterColumn), month)
  // The array is reversed in place, so daysOf must hand out a new one on every call.
  return daysOf(month).reverse()
    .map(day => ({ day, ofDay: errands.filter(({ form }) => form.outDate === day) }))
    .filter(({ ofDay }) => ofDay.length > 0)
    .map(({ day, ofDay }) => ({
      ...dayHead(day, ofDay.map(({ applicant }) => applicant), lang),
      detailList: ofDay.map(({ applicant, form }) => ({
        uuid: applicant.photo,
        employeeName: nameOf(applicant, lang),
        outHours: form.outHours,
        outStartTime: form.outStartTime,
        outEndTime: form.outEndTime,
        outPlace: form.outPlace,
      })),
    }))
}

/** The last day first; somebody is out from the first card to the last. */
function cardDays({ user, lang, query: { month, filterColumn } }: Call) {
  const team = findInTeam(user, filterColumn)
  // Cards made at the sign points are already gone here, so the hours run from the first field
  // card to the last. Somebody with a single field card has the same start and end.
  return daysOf(month).reverse()
    .map(day => ({ day, out: outOn(team, day) }))
    .filter(({ out }) => out.length > 0)
    .map(({ day, out }) => ({
      ...dayHead(day, out.map(({ person }) => person), lang),
      employeeList: out.map(({ person, cards }) => ({
        uuid: person.photo,
        employeeName: nameOf(person, lang),
        outHours: hoursBetween(cards[0].time, cards.at(-1)!.time),
        detailList: cards.map(({ time, place }) => ({ cardTime: time.slice(0, 5), cardPlace: place })),
      })),
    }))
}

function counts({ user, query: { type, month } }: Call) {
  const team = teamOf(user)
  // Someone with field cards on several days appears here once for each of them; the set below
  // brings that down to one.
  const people = type === 'card'
    ? daysOf(month).flatMap(day => outOn(team, day)).map(({ person }) => person)
    : errandsOf(team, month).map(({ applicant }) => applicant)
  // The name of the second field depends on the type that was asked for: cardNum for card,
  // companyOutNum for anything else.
  return { teamNum: team.length, [type === 'card' ? 'cardNum' : 'companyOutNum']: new Set(people).size }
}

export const errandRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamCompanyOut': call => ok(errandDays(call)),
  'GET /biz/myAppTeam/getMyTeamCompanyOutCard': call => ok(cardDays(call)),
  'GET /biz/myAppTeam/getMyTeamCompanyOutCensus': call => ok(counts(call)),
}
