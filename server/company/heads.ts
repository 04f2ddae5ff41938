import { type Employee, employeeByNo } from './people'
import { unitById } from './units'

const heads: Record<string, string> = {
  'hr': 'E1004',
  'rd': 'E1003',
  'rd-app': 'E1002',
  'rd-app-cs': 'E1049',
  'rd-srv': 'E1012',
  'rd-qa': 'E1019',
  'sa': 'E1024',
  'sa-n': 'E1025',
  'sa-s': 'E1031',
  'fi': 'E1038',
  'op': 'E1043',
  'op-car': 'E1045',
}

/** The head of the team or of the next unit above it; heads of department have nobody. */
export function headAbove(person: Employee): Employee | undefined {
  for (let unit = unitById(person.unitId); unit; unit = unitById(unit.parentId)) {
    const head = heads[unit.id]
    if (head && head !== person.employeeNo)
      return employeeByNo(head)
  }
}

/** Whether somebody leads the other, at whatever distance. */
export function isAbove(head: Employee, person: Employee): boolean {
  const next = headAbove(person)
  return Boolean(next) && (next === head || isAbove(head, next!))
}
