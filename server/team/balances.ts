/*
 * Answers two requests about the caller's team: which departments its people work in, and what
 * leave the people of one department have. The second narrows the team by the search text first
 * and by department afterwards. Each person left becomes a row with one balance per leave type,
 * worked out from their own leave applications.
 */
import { type Employee, nameOf } from '../company/people'
import { type Call, type Handler, ok } from '../kit/feature'
import { inLang, type Text } from '../language'
import { balanceOf } from '../leave/balance'
import { leaveProcess } from '../leave/process'
import { leaveTypes, unitNames } from '../leave/types'
import { applicationsOf } from '../workflow/engine'
import { byDepartment } from './departments'
import { findInTeam, teamOf } from './team'

const policy: Text = ['标准休假制度', 'Standard leave']

function balanceRow(person: Employee, { lang }: Call) {
  const applications = applicationsOf(person, leaveProcess)
  // The calendar year by the server's clock, as text. The request can't ask for another one, so
  // the figures change over at New Year.
  const year = String(new Date().getFullYear())
  return {
    employeeName: nameOf(person, lang),
    leavePolicyName: inLang(policy, lang),
    balanceList: leaveTypes.map(({ code, name, unit }) => {
      const { allowance, available } = balanceOf(applications, code, year)
      return {
        leaveCodeName: inLang(name, lang),
        recentBalanceDays: allowance,
        availableBalanceDays: available,
        leaveUnitName: inLang(unitNames[unit], lang),
      }
    }),
  }
}

export const balanceRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeamDepartment': ({ user, lang }) =>
    ok(byDepartment(teamOf(user)).map(({ unit }) => ({ department: unit.id, departmentName: inLang(unit.name, lang) }))),
  'GET /biz/myAppTeam/getMyTeamLeaveBalance': (call) => {
    // The id is one that the department list handed out. A department without anybody from the
    // team gives an empty list, not an error.
    const { filterColumn, department } = call.query
    return ok(findInTeam(call.user, filterColumn).filter(({ unitId }) => unitId === department).map(person => balanceRow(person, call)))
  },
}
