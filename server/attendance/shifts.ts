import type { Employee } from '../company/people'
import type { Text } from '../language'

export interface Shift {
  key: string
  name: Text
  /** "HH:mm", empty on a day off. */
  timeIn: string
  timeOut: string
  /** Splits the shift in two. */
  break?: [from: string, to: string]
  /** Without the break. */
  hours: number
}

export const shifts: Shift[] = [
  { key: 'OFFICE', name: ['标准班', 'Office hours'], timeIn: '09:00', timeOut: '18:00', hours: 8 },
  { key: 'EARLY', name: ['早班', 'Early shift'], timeIn: '07:00', timeOut: '15:30', hours: 8 },
  { key: 'LATE', name: ['晚班', 'Late shift'], timeIn: '13:00', timeOut: '21:30', hours: 8 },
  { key: 'SPLIT', name: ['两段班', 'Split shift'], timeIn: '08:30', timeOut: '20:00', break: ['12:30', '16:00'], hours: 8 },
  { key: 'HALF', name: ['半天班', 'Half day'], timeIn: '09:00', timeOut: '13:00', hours: 4 },
  { key: 'OFF', name: ['休息', 'Day off'], timeIn: '', timeOut: '', hours: 0 },
]

export const shiftByKey = (key: string) => shifts.find(shift => shift.key === key)

/** What was planned for somebody's day, in place of the usual. */
const planned = new Map<string, Shift>()

export function planShift({ employeeNo }: Employee, day: string, shift: Shift): void {
  planned.set(`${employeeNo} ${day}`, shift)
}

/** Office hours from Monday to Friday, and early shifts in the car pool. The HR lead comes and goes freely. */
function usualShift({ account, unitId }: Employee, day: string): Shift | undefined {
  if (account === 'admin' || new Date(`${day}T00:00`).getDay() % 6 === 0)
    return undefined
  return shiftByKey(unitId === 'op-car' ? 'EARLY' : 'OFFICE')
}

/** What stands in the plan for a person's day ("yyyy-MM-dd"); it may say that the day is off. */
export const planOn = (person: Employee, day: string) => planned.get(`${person.employeeNo} ${day}`) ?? usualShift(person, day)

/** The shift that a person works on a day, if there is one. */
export function shiftOn(person: Employee, day: string): Shift | undefined {
  const shift = planOn(person, day)
  return shift?.hours ? shift : undefined
}
