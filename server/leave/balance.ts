/*
 * Derives a balance from the applications alone, so there is no stored figure to keep in step. A
 * leave counts wholly for the year in which it starts.
 */
import { isUnderWay } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { type LeaveForm, leaveTypeByCode } from './types'

/** What a person's applications leave of a type in a year, in the unit of the type. */
export function balanceOf(applications: Application<LeaveForm>[], code: string, year: string) {
  const { allowance, carriesOver = 0 } = leaveTypeByCode(code)!
  const sum = (ofYear: string, counts: (application: Application<LeaveForm>) => boolean) => applications
    .filter(application => application.form.leaveCode === code && application.form.startDate.startsWith(ofYear) && counts(application))
    .reduce((total, { form }) => total + form.length, 0)
  const usedIn = (ofYear: string) => sum(ofYear, ({ status }) => status === 'Completed')

  const used = usedIn(year)
  // With an allowance of 10, at most 5 carried over and 7 used last year, 3 move on; with 12 used,
  // none.
  const fromLastYear = Math.min(carriesOver, Math.max(0, allowance - usedIn(String(Number(year) - 1))))
  // Pending leave is reported but not taken off the available days; a caller that needs that
  // subtracts it.
  return { allowance, fromLastYear, used, pending: sum(year, isUnderWay), available: allowance + fromLastYear - used }
}
