/*
 * Reports the granted overtime of a team in a month in four ways: by day, by person, as totals and
 * by type for a chart. All of them begin with the same selection of applications, narrowed by
 * month and search text, and differ in how they group it. Hours are added up from what each form
 * states, not from cards.
 */
import { nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { overtimeProcess } from '../overtime/process'
import { type OvertimeForm, overtimeTypes } from '../overtime/types'
import type { Application } from '../workflow/process'
import { grantedTo } from './granted'
import { daysOf, findInTeam, teamOf, weekdayOf } from './team'

type Overtime = Application<OvertimeForm>

/**
 * Keyed like the overtime types; a type without an entry here would be sent without a colour.
 */
const colours: Record<string, string> = { WD: '#2f6fde', WE: '#c2571a', HD: '#b8326a' }

/**
 * The key stays in the row because the lookups below match it against a form's otType.
 */
const typesIn = (lang: Lang) => overtimeTypes.map(({ key, name }) => ({ key, otTypeName: inLang(name, lang), colour: colours[key] }))

/**
 * Gives 0 for an empty list, which is how types that don't occur are recognised and dropped.
 */
const hoursOf = (overtimes: Overtime[]) => overtimes.reduce((total, { form }) => total + form.otHours, 0)
/**
 * Each person once, in the order in which they first appear. Employees are compared as objects,
 * not by number.
 */
const peopleIn = (overtimes: Overtime[]) => [...new Set(overtimes.map(({ applicant }) => applicant))]

/** The overtime of a month, of everybody or of those who are searched for. */
const overtimesOf = ({ user, query: { month, filterColumn } }: Call): Overtime[] =>
  grantedTo(findInTeam(user, filterColumn), overtimeProcess).filter(({ form }) => form.shiftDate.startsWith(month))

/** The hours of each type that occurs. */
const hoursByType = (overtimes: Overtime[], lang: Lang) => typesIn(lang)
  .map(({ key, ...type }) => ({ ...type, otHours: hoursOf(overtimes.filter(({ form }) => form.otType === key)) }))
  .filter(({ otHours }) => otHours > 0)

function entryRow({ applicant, form, startedAt }: Overtime, lang: Lang) {
  // If the form's type isn't in the list, the row still appears, without a type name and colour.
  const type = typesIn(lang).find(({ key }) => key === form.otType)
  return {
    uuid: applicant.photo,
    employeeName: nameOf(applicant, lang),
    inputDate: minuteOf(startedAt),
    otTypeName: type?.otTypeName,
    colour: type?.colour,
    otHours: form.otHours,
    otStartTime: form.otStartTime,
    otEndTime: form.otEndTime,
  }
}

function days(call: Call) {
  const overtimes = overtimesOf(call)
  // Walking through the calendar gives the days in ascending order; days without overtime are then
  // dropped.
  return daysOf(call.query.month)
    .map(day => ({ day, worked: overtimes.filter(({ form }) => form.shiftDate === day) }))
    .filter(({ worked }) => worked.length > 0)
    .map(({ day, worked }) => ({
      shiftDate: day,
      datename: inLang(weekdayOf(day), call.lang),
      otNum: peopleIn(worked).length,
      infoList: worked.map(overtime => entryRow(overtime, call.lang)),
    }))
}

/** Whoever worked longest comes first. */
function people(call: Call) {
  const overtimes = overtimesOf(call)
  // The people come from the overtime itself, so team members without any are not listed. The sort
  // has to come before the rows are built, because it needs the applications. otNum counts
  // applications: three evenings of 2, 4 and 1 hours give otNum 3 and otHours 7.
  return peopleIn(overtimes)
    .map(person => ({ person, worked: overtimes.filter(({ applicant }) => applicant === person) }))
    .sort((a, b) => hoursOf(b.worked) - hoursOf(a.worked))
    .map(({ person, worked }) => ({
      uuid: person.photo,
      employeeName: nameOf(person, call.lang),
      otNum: worked.length,
      otHours: hoursOf(worked),
      infoList: hoursByType(worked, call.lang),
    }))
}

function totals(call: Call) {
  const overtimes = overtimesOf(call)
  // The size of the team ignores the search text, while the other two figures follow it.
  return { numberOfEmployees: teamOf(call.user).length, numberOfOvertime: peopleIn(overtimes).length, totalOthers: hoursOf(overtimes) }
}

function chart(call: Call) {
  const overtimes = overtimesOf(call)
  // The total is added up from the applications and not from the parts. With 2 hours on working
  // days and 5 at weekends, both ways come to 7.
  return { details: hoursByType(overtimes, call.lang), total: hoursOf(overtimes) }
}

export const overtimeRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamOtInfo': call => ok(days(call)),
  'GET /biz/myAppTeam/getMyTeamOtStatistical': call => ok(totals(call)),
  'GET /biz/myAppTeam/getType': ({ lang }) => ok(typesIn(lang)),
  'GET /biz/myAppTeam/getLeaveEmployeeStatistics': call => ok(people(call)),
  'GET /biz/myAppTeam/getMyTeamLeaveChart': call => ok(chart(call)),
}
