import { expect, it } from 'vitest'
import { toDay } from '@/common/dates'
import { monthGrid, weekOf } from './monthGrid'

it.each([
  ['June 2024, which begins on a Saturday', 2024, 6, '2024-05-26', '2024-07-06', 6, 30],
  ['February 2026, which begins on a Sunday', 2026, 2, '2026-02-01', '2026-03-14', 0, 28],
  ['January, whose grid begins in the year before', 2025, 1, '2024-12-29', '2025-02-08', 3, 31],
])('fills six weeks of %s', (_, year, month, first, last, weekday, length) => {
  const grid = monthGrid(year, month)
  expect(grid).toHaveLength(42)
  expect([grid[0].day, grid[41].day]).toEqual([first, last])
  expect(grid.findIndex(({ isInMonth }) => isInMonth)).toBe(weekday)
  expect(grid.filter(({ isInMonth }) => isInMonth).map(({ number }) => number)).toEqual(Array.from({ length }, (_, index) => index + 1))
})

it.each([
  ['a Sunday', '2026-03-01', '2026-03-01', '2026-03-07'],
  ['a Saturday', '2026-01-03', '2025-12-28', '2026-01-03'],
  ['a week over two months', '2026-09-30', '2026-09-27', '2026-10-03'],
])('the week starts with its Sunday: %s', (_, today, first, last) => {
  const days = weekOf(new Date(`${today}T23:30`)).map(toDay)
  expect([days.length, days[0], days[6]]).toEqual([7, first, last])
})
