import type { Employee } from '../company/people'
import type { Text } from '../language'

export interface Role { roleId: string, name: Text }

const STAFF: Role = { roleId: '1', name: ['员工', 'Employee'] }
const LEAD: Role = { roleId: '2', name: ['经理', 'Manager'] }
const HR: Role = { roleId: '3', name: ['人事管理员', 'HR administrator'] }

const ROLES: Record<string, Role[]> = {
  manager: [LEAD],
  second: [LEAD],
  admin: [HR, STAFF],
}

export const rolesOf = (person: Employee) => ROLES[person.account ?? ''] ?? [STAFF]

export const isStaffOnly = (roleId: string) => roleId === STAFF.roleId
