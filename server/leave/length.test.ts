/*
 * Checks lengthOf in days and in hours for the same two moments. The dates matter: 2025-03-03 is a
 * Monday and 2025-03-08 a Saturday.
 */
import { expect, it } from 'vitest'
import { lengthOf } from './length'

// From 15:10 to 18:00 is 2 hours 50 minutes, which rounds up to 3 hours but is half a day.
it.each([
  ['a day', '2025-03-03 09:00', '2025-03-03 18:00', 1, 8],
  ['a morning', '2025-03-03 09:00', '2025-03-03 12:00', 0.5, 3],
  ['an afternoon begun late', '2025-03-03 15:10', '2025-03-03 18:00', 0.5, 3],
  ['over a weekend', '2025-03-07 13:00', '2025-03-10 12:00', 1, 8],
  ['a Saturday', '2025-03-08 09:00', '2025-03-08 18:00', 0, 0],
  ['the lunch break', '2025-03-03 12:00', '2025-03-03 13:00', 0, 0],
  ['up to midnight', '2025-03-03 00:00', '2025-03-05 00:00', 2, 16],
  ['the wrong way round', '2025-03-05 09:00', '2025-03-03 18:00', 0, 0],
])('counts %s', (_, start, end, days, hours) => {
  expect([lengthOf(start, end, 'D'), lengthOf(start, end, 'H')]).toEqual([days, hours])
})
