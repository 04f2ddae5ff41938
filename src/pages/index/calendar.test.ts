/*
 * Checks the month's bounds for a December of 31 days, a leap February in 2000 and the plain
 * February of 2100.
 */
import { expect, it } from 'vitest'
import { monthRange } from './calendar'

it.each([
  ['2025-12-24', '2025-12-01 00:00:00.0', '2025-12-31 23:59:59.0'],
  ['2000-02-10', '2000-02-01 00:00:00.0', '2000-02-29 23:59:59.0'],
  ['2100-02-10', '2100-02-01 00:00:00.0', '2100-02-28 23:59:59.0'],
])('the month of %s runs to its last day', (day, startDate, endDate) => {
  expect(monthRange(new Date(`${day}T08:00`))).toEqual({ startDate, endDate })
})
