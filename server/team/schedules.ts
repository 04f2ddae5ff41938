/*
 * Shows the planned shifts of a team for a month, day by day, and counts how many people have any.
 * Both answers check first or last whether the month is planned at all, and are empty or 0 beyond
 * that. On each day, people who hadn't joined yet are left out.
 */
import { planOn, shiftOn } from '../attendance/shifts'
import { type Employee, nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { dayOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { daysOf, findInTeam, hasJoined, teamOf, weekdayOf } from './team'

/** Shifts are planned up to the end of the next month. */
function isPlanned(month: string): boolean {
  const now = new Date()
  // The date is built without a day, so it is the first of next month; adding a month to the 31st
  // could skip a short one. In May 2031 it gives 2031-06, and in December it rolls over to
  // January.
  return month <= dayOf(new Date(now.getFullYear(), now.getMonth() + 1)).slice(0, 7)
}

function personRow(person: Employee, day: string, lang: Lang) {
  // Somebody without a plan for the day keeps their row, with empty texts for the shift.
  const shift = planOn(person, day)
  return {
    uuid: person.photo,
    employeeName: nameOf(person, lang),
    positionName: inLang(person.position, lang),
    shiftPolicy: shift?.key ?? '',
    shiftPolicyName: shift ? inLang(shift.name, lang) : '',
  }
}

function schedulesOf({ user, lang, query: { month, content } }: Call) {
  // The search text arrives as content here, not as filterColumn.
  const team = findInTeam(user, content)
  return daysOf(month)
    .map(day => ({ day, present: team.filter(hasJoined(day)) }))
    .filter(({ present }) => present.length > 0)
    .map(({ day, present }) => ({
      shiftDate: day,
      datename: inLang(weekdayOf(day), lang),
      shiftNum: present.filter(person => shiftOn(person, day)).length,
      infoList: present.map(person => personRow(person, day, lang)),
    }))
}

function countsOf({ user, query: { month } }: Call) {
  const team = teamOf(user)
  // One day with a shift is enough, provided the person had joined by then.
  const withShift = team.filter(person => daysOf(month).some(day => hasJoined(day)(person) && shiftOn(person, day)))
  return { numberOfEmployees: team.length, numberOfShift: isPlanned(month) ? withShift.length : 0 }
}

export const scheduleRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/findAppShiftList': call => ok(isPlanned(call.query.month) ? schedulesOf(call) : []),
  'GET /biz/myAppTeam/findAppShiftStatistics': call => ok(countsOf(call)),
}
