import type { Employee } from '../company/people'
import { applicationsOf } from '../workflow/engine'
import { overtimeProcess } from './process'

/** The approved overtime of a day. */
export const overtimesOn = (person: Employee, day: string) =>
  applicationsOf(person, overtimeProcess).filter(({ status, form }) => status === 'Completed' && form.shiftDate === day)

export const overtimeOn = (person: Employee, day: string) => overtimesOn(person, day).reduce((hours, { form }) => hours + form.otHours, 0)
