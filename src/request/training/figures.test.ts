/*
 * Pins how typed text is reduced to an amount, and how calendar days are counted.
 */
import { expect, it } from 'vitest'
import { cleanAmount, countDays } from './figures'

it.each([
  [' 12.345', '12.34'],
  ['1.2.3', '1.23'],
  ['.5', '5'],
  ['5.', '5.'],
  ['¥1,200', '1200'],
  ['abc', ''],
])('of "%s" an amount keeps "%s"', (typed, amount) => {
  expect(cleanAmount(typed)).toBe(amount)
})

// Both ends count: the same day gives 0 + 1 = 1, and a reversed neighbour gives -1 + 1 = 0.
it.each([
  ['2026-05-01', '2026-05-01', 1],
  ['2026-02-28', '2026-03-01', 2],
  // The clocks change in between.
  ['2026-03-28', '2026-03-30', 3],
  ['2026-05-02', '2026-05-01', 0],
])('counts from %s to %s %i days', (first, last, days) => {
  expect(countDays(first, last)).toBe(days)
})
