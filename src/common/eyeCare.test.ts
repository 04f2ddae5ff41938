import { expect, it } from 'vitest'
import { isInWindow } from './eyeCare'

it.each([
  ['23:00', '08:00', { '22:59': false, '23:00': false, '23:30': true, '07:59': true, '08:00': false }],
  ['08:00', '18:00', { '07:00': false, '08:00': false, '12:00': true, '19:00': false }],
  ['12:00', '12:00', { '11:59': true, '12:00': false, '12:01': true }],
])('knows what lies between %s and %s', (start, end, clocks) => {
  const found = Object.keys(clocks).map(clock => [clock, isInWindow(start, end, new Date(`2024-03-01T${clock}:30`))])
  expect(Object.fromEntries(found)).toEqual(clocks)
})
