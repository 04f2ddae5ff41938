/*
 * Lists the leaves of a team by day and counts the people on leave in a month. Both answers are
 * built on the same list of days, so a leave that takes no working time from a day is missing from
 * both. A leave over several days appears once on each day it takes time from.
 */
import { nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { leavesOn } from '../leave/absence'
import { lengthOf } from '../leave/length'
import { type LeaveForm, leaveTypeByCode, unitNames } from '../leave/types'
import type { Application } from '../workflow/process'
import { daysOf, findInTeam, teamOf, weekdayOf } from './team'

/** Whether a leave takes working time from a day; weekends in its midst don't count. */
function isMissedOn(day: string, { form }: Application<LeaveForm>): boolean {
  // The leave is cut down to this day before it is measured. For 2031-05-09 13:00 to 2031-05-12
  // 12:00, the 9th is measured from 13:00 to 23:59, the 10th as a whole day and the 12th from
  // 00:00 to 12:00. The text comparison works because a date with a time sorts after the bare
  // date.
  const start = form.startDate > day ? form.startDate : `${day} 00:00`
  const end = form.endDate.startsWith(day) ? form.endDate : `${day} 23:59`
  return lengthOf(start, end, 'H') > 0
}

/** The leaves on each day of a month, of everybody or of those who are searched for. */
function leaveDays({ user, query: { month, filterColumn } }: Call) {
  const team = findInTeam(user, filterColumn)
  return daysOf(month)
    .map(day => ({ day, leaves: team.flatMap(person => leavesOn(person, day)).filter(leave => isMissedOn(day, leave)) }))
    .filter(({ leaves }) => leaves.length > 0)
}

/**
 * Somebody with two leaves, or with one leave on several days, counts once.
 */
const peopleIn = (leaves: Application[]) => new Set(leaves.map(({ applicant }) => applicant)).size

function leaveRow({ applicant, form, startedAt }: Application<LeaveForm>, lang: Lang) {
  // The code must be a known leave type; an unknown one would fail at type.name below.
  const type = leaveTypeByCode(form.leaveCode)!
  const isOneDay = form.startDate.slice(0, 10) === form.endDate.slice(0, 10)
  // A leave within one day shows just its times, such as 13:00. A longer one shows the date as
  // well, such as 05-09 13:00.
  const moment = (text: string) => text.slice(isOneDay ? 11 : 5, 16)
  return {
    uuid: applicant.photo,
    employeeName: nameOf(applicant, lang),
    inputDate: minuteOf(startedAt),
    lvCodeName: inLang(type.name, lang),
    otHours: form.length,
    unitName: inLang(unitNames[type.unit], lang),
    startTime: moment(form.startDate),
    endTime: moment(form.endDate),
  }
}

export const leaveRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamLeaveInfo': call => ok(leaveDays(call).map(({ day, leaves }) => ({
    leaveStartDate: day,
    datename: inLang(weekdayOf(day), call.lang),
    leaveNum: peopleIn(leaves),
    infoList: leaves.map(leave => leaveRow(leave, call.lang)),
  }))),
  'GET /biz/myAppTeam/getMyTeamLeaveStatistical': call => ok({
    numberOfEmployees: teamOf(call.user).length,
    numberOfOvertime: peopleIn(leaveDays(call).flatMap(({ leaves }) => leaves)),
  }),
}
