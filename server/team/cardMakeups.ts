/*
 * Reports the missed cards that a team had made up in a month, either counted by department and
 * person or listed by day for one employee. Both reports go through the same filter over granted
 * card applications, so their numbers agree. The month is a prefix such as 2021-05, compared with
 * the start of each form's date.
 */
import { type CardForm, cardProcess } from '../card/process'
import { type Employee, nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { inLang, type Text } from '../language'
import { typeOn } from '../overtime/types'
import { byDepartment } from './departments'
import { grantedTo } from './granted'
import { daysOf, findInTeam, teamOf, weekdayOf } from './team'

/**
 * The keys have to match what typeOn returns for a day, because the lookup has no fallback.
 */
const kindsOfDay: Record<string, Text> = { WD: ['工作日', 'Working day'], WE: ['周末', 'Weekend'], HD: ['节假日', 'Public holiday'] }

/** Missed cards that were made up; a card moved to another time is none. */
const makeupsOf = (team: Employee[], month: string): CardForm[] =>
  grantedTo(team, cardProcess).map(({ form }) => form).filter(({ dataType, date }) => dataType === 'add' && date.startsWith(month))

/** Whoever forgot most cards comes first. */
function departments({ user, lang, query: { month, filterColumn } }: Call) {
  // This looks at the whole team, not at the search result. If anybody in the team made up a card,
  // the departments found by the search are listed even when their own count is 0.
  if (makeupsOf(teamOf(user), month).length === 0)
    return []
  return byDepartment(findInTeam(user, filterColumn)).map(({ unit, members }) => ({
    departmentName: inLang(unit.name, lang),
    craNum: makeupsOf(members, month).length,
    craInfoList: members.map(person => ({
      employeeName: nameOf(person, lang),
      employeeNo: person.employeeNo,
      uuid: person.photo,
      craCount: makeupsOf([person], month).length,
    })).sort((a, b) => b.craCount - a.craCount),
  }))
}

/** The made-up cards of one member of the team, and of nobody else. */
function daysOfOne({ user, lang, query: { month, employeeNo } }: Call) {
  // The number is looked for within the team, so one from outside it matches no member and the
  // answer is an empty list.
  const cards = makeupsOf(teamOf(user).filter(member => member.employeeNo === employeeNo), month)
  // Going through the days of the month puts the result in calendar order, whatever order the
  // cards were filed in.
  return daysOf(month)
    .map(day => ({ day, made: cards.filter(({ date }) => date === day) }))
    .filter(({ made }) => made.length > 0)
    .map(({ day, made }) => ({
      cardDate: day,
      weekday: inLang(weekdayOf(day), lang),
      type: inLang(kindsOfDay[typeOn(day)], lang),
      craNum: made.length,
      reasonInfoList: made
        .map(({ cardTimeNew, remark }) => ({ cardTime: cardTimeNew, remark }))
        .sort((a, b) => a.cardTime.localeCompare(b.cardTime)),
    }))
}

export const cardMakeupRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamCRAByNum': call => ok(departments(call)),
  'GET /biz/myAppTeam/getMyTeamCRAInfoList': call => ok(daysOfOne(call)),
}
