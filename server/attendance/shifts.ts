import type { Employee } from '../company/people'
import type { Text } from '../language'

export interface Shift {
  name: Text
  /** "HH:mm". */
  timeIn: string
  timeOut: string
  /** Without the break. */
  hours: number
}

const office: Shift = { name: ['标准班', 'Office hours'], timeIn: '09:00', timeOut: '18:00', hours: 8 }
const early: Shift = { name: ['早班', 'Early shift'], timeIn: '07:00', timeOut: '15:30', hours: 8 }

/** A person's shift on a day ("yyyy-MM-dd"), if there is one. The HR lead comes and goes freely. */
export function shiftOn({ account, unitId }: Employee, day: string): Shift | undefined {
  if (account === 'admin' || new Date(`${day}T00:00`).getDay() % 6 === 0)
    return undefined
  return unitId === 'op-car' ? early : office
}
