/*
 * Tells a manager which business trips the team makes in a month, first summed up by department
 * and person, then trip by trip for one member. Both answers take their trips from tripsOf, so the
 * count in the summary agrees with the rows of the detail. Whom a caller may see is decided by
 * teamOf, starting from the signed-in user.
 */
import { tripProcess } from '../businessTrip/process'
import type { TripForm } from '../businessTrip/types'
import { type Employee, nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { inLang } from '../language'
import { byDepartment } from './departments'
import { grantedTo } from './granted'
import { findInTeam, teamOf } from './team'

/** A trip belongs to the month in which it begins, with all of its days. */
const tripsOf = (team: Employee[], month: string): TripForm[] =>
  grantedTo(team, tripProcess).map(({ form }) => form).filter(({ startDate }) => startDate.startsWith(month))

function departments({ user, lang, query: { month, filterColumn } }: Call) {
  // This looks at the whole team before the name filter applies. If anybody has a trip, members
  // without one are listed too, with zeros.
  if (tripsOf(teamOf(user), month).length === 0)
    return []
  return byDepartment(findInTeam(user, filterColumn)).map(({ unit, members }) => ({
    departmentName: inLang(unit.name, lang),
    peopleNum: members.length,
    busInfoList: members.map((person) => {
      // Asking for one person at a time gives the count and the sum of days; without trips the sum
      // starts and ends at 0.
      const trips = tripsOf([person], month)
      return {
        uuid: person.photo,
        employeeName: nameOf(person, lang),
        employeeNo: person.employeeNo,
        busCount: trips.length,
        busSum: trips.reduce((total, { days }) => total + days, 0),
      }
    }),
  }))
}

/** The trips of one member of the team, and of nobody else. */
function tripsOfOne({ user, lang, query: { month, employeeNo } }: Call) {
  // An employee number from outside the team finds nobody, and the answer is an empty list, not a
  // refusal.
  const person = teamOf(user).find(member => member.employeeNo === employeeNo)
  return person
    ? tripsOf([person], month).map(({ startDate, endDate, days, cityKey }) => ({
        uuid: person.photo,
        employeeName: nameOf(person, lang),
        startDate: startDate.slice(0, 10),
        startTime: startDate.slice(11, 16),
        endDate: endDate.slice(0, 10),
        endTime: endDate.slice(11, 16),
        intendDuration: days,
        destination: cityKey,
      }))
    : []
}

export const tripRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamBusInfo': call => ok(departments(call)),
  'GET /biz/myAppTeam/getMyTeamBusDetail': call => ok(tripsOfOne(call)),
}
