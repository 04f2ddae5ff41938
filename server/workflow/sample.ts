import { type Employee, employeeByAccount, employeeByNo } from '../company/people'
import { addDays } from '../kit/time'
import { decide, sendBack, submit } from './engine'
import type { Decision, ProcessDefinition } from './process'

export const lin = employeeByAccount('employee')!
export const manager = employeeByAccount('manager')!
export const director = employeeByAccount('second')!
export const person = (employeeNo: string): Employee => employeeByNo(employeeNo)!

const MINUTE = 60_000

export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE)
export const later = (date: Date, minutes: number) => new Date(date.getTime() + minutes * MINUTE)

/** The day so many days from today, or the Monday after it. */
export function workday(offset: number, from = new Date()): Date {
  const date = addDays(from, offset)
  return addDays(date, { 0: 1, 6: 2 }[date.getDay()] ?? 0)
}

/** Sample requests go the same way as real ones, so what the rules refuse cannot slip in. */
export function file(process: ProcessDefinition, applicant: Employee, form: Record<string, unknown>, at: Date): string {
  const { code, message, data } = submit(process, applicant, form, at)
  if (code !== 200)
    throw new Error(`The sample request of ${applicant.name[1]} is refused: ${message}`)
  return (data as { appId: string }).appId
}

/** `filledIn` are the approver's own fields. */
export function settle(appId: string, by: Employee, decision: Decision | 'rebut', at: Date, comment = '', filledIn = {}): void {
  const { code, message } = decision === 'rebut' ? sendBack(by, { appId }, '', comment, at) : decide(by, { appId }, decision, comment, at, filledIn)
  if (code !== 200)
    throw new Error(`The sample decision of ${by.name[1]} is refused: ${message}`)
}
