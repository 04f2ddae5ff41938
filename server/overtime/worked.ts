import type { Employee } from '../company/people'
import { applicationsOf } from '../workflow/engine'
import { overtimeProcess } from './process'

/** The hours of approved overtime on a day. */
export const overtimeOn = (person: Employee, day: string) => applicationsOf(person, overtimeProcess)
  .filter(({ status, form }) => status === 'Completed' && form.shiftDate === day)
  .reduce((hours, { form }) => hours + form.otHours, 0)
