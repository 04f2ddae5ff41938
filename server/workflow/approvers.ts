import { headAbove } from '../company/heads'
import { type Employee, employeeByNo } from '../company/people'

const HR_LEAD = 'E1004'
const FINANCE_HEAD = 'E1038'

/** Heads of department report to HR, and HR to finance. */
export function leaderOf(person: Employee): Employee {
  return headAbove(person) ?? employeeByNo(person.employeeNo === HR_LEAD ? FINANCE_HEAD : HR_LEAD)!
}

export const directorOf = (person: Employee) => leaderOf(leaderOf(person))
