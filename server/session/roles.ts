import type { Employee } from '../company/people'
import type { Text } from '../language'

export interface Role { roleId: string, name: Text }

const STAFF: Role = { roleId: '1', name: ['员工', 'Employee'] }
const LEAD: Role = { roleId: '2', name: ['经理', 'Manager'] }
const HEAD: Role = { roleId: '4', name: ['部门负责人', 'Head of department'] }
const HR: Role = { roleId: '3', name: ['人事管理员', 'HR administrator'] }

const ROLES: Record<string, Role[]> = {
  manager: [LEAD],
  second: [HEAD],
  admin: [HR, STAFF],
}

export const rolesOf = (person: Employee) => ROLES[person.account ?? ''] ?? [STAFF]

const TEAM_VIEWS = ['info', 'ot', 'leave', 'at', 'scheduling', 'business', 'pubrls', 'punchcard', 'holidaybalance']

/** The team views of a role. Heads of department leave the details of time and travel to their team leads. */
const teamViews: Record<string, string[]> = {
  [LEAD.roleId]: TEAM_VIEWS,
  [HEAD.roleId]: ['info', 'leave', 'at', 'scheduling', 'holidaybalance'],
}

/** What a role may use, as the app's pages name it. */
export function permissionsOf(roleId: string): Record<string, { realKey: string }[]> {
  const views = teamViews[roleId] ?? []
  return views.length > 0 ? { 'my-team': views.map(view => ({ realKey: `my-team__${view}` })) } : {}
}
