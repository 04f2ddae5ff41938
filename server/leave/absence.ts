import type { Employee } from '../company/people'
import { applicationsOf } from '../workflow/engine'
import { leaveProcess } from './process'

/** The approved leaves of a person that touch a day. */
export const leavesOn = (person: Employee, day: string) => applicationsOf(person, leaveProcess).filter(({ status, form }) =>
  status === 'Completed' && form.startDate.slice(0, 10) <= day && form.endDate.slice(0, 10) >= day)
