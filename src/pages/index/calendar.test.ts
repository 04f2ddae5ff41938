import { expect, it } from 'vitest'
import { toDay } from '@/common/dates'
import { monthRange, weekOf } from './calendar'

it.each([
  ['2025-12-24', '2025-12-01 00:00:00.0', '2025-12-31 23:59:59.0'],
  ['2000-02-10', '2000-02-01 00:00:00.0', '2000-02-29 23:59:59.0'],
  ['2100-02-10', '2100-02-01 00:00:00.0', '2100-02-28 23:59:59.0'],
])('the month of %s runs to its last day', (day, startDate, endDate) => {
  expect(monthRange(new Date(`${day}T08:00`))).toEqual({ startDate, endDate })
})

it.each([
  ['a Sunday', '2026-03-01', '2026-03-01', '2026-03-07'],
  ['a Saturday', '2026-01-03', '2025-12-28', '2026-01-03'],
  ['a week over two months', '2026-09-30', '2026-09-27', '2026-10-03'],
])('the week starts with its Sunday: %s', (_, today, first, last) => {
  const days = weekOf(new Date(`${today}T23:30`)).map(toDay)
  expect([days.length, days[0], days[6]]).toEqual([7, first, last])
})
