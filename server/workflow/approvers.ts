import { type Employee, employeeByNo } from '../company/people'
import { unitById } from '../company/units'

const HR_LEAD = 'E1004'
const FINANCE_HEAD = 'E1038'

const heads: Record<string, string> = {
  'hr': HR_LEAD,
  'rd': 'E1003',
  'rd-app': 'E1002',
  'rd-srv': 'E1012',
  'rd-qa': 'E1019',
  'sa': 'E1024',
  'sa-n': 'E1025',
  'sa-s': 'E1031',
  'fi': FINANCE_HEAD,
  'op': 'E1043',
  'op-car': 'E1045',
}

/** The head of the team or of the next unit above it. Heads of department report to HR, and HR to finance. */
export function leaderOf(person: Employee): Employee {
  for (let unit = unitById(person.unitId); unit; unit = unitById(unit.parentId)) {
    const head = heads[unit.id]
    if (head && head !== person.employeeNo)
      return employeeByNo(head)!
  }
  return employeeByNo(person.employeeNo === HR_LEAD ? FINANCE_HEAD : HR_LEAD)!
}

export const directorOf = (person: Employee) => leaderOf(leaderOf(person))
