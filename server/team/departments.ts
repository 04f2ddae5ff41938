import type { Employee } from '../company/people'
import { type Unit, units } from '../company/units'

/** The departments that these people work in, each with its own. */
export const byDepartment = (team: Employee[]): { unit: Unit, members: Employee[] }[] => units
  .map(unit => ({ unit, members: team.filter(({ unitId }) => unitId === unit.id) }))
  .filter(({ members }) => members.length > 0)
