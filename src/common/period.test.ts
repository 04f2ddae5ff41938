/*
 * Checks that `periodText` cuts times to the minute, names a shared day once, and adds the length
 * in brackets only when there is one.
 */
import { expect, it } from 'vitest'
import { periodText } from './period'

it.each([
  ['2026-12-28 09:00:00.0', '2026-12-28 18:00:00.0', '2026-12-28 09:00 ~ 18:00'],
  ['2026-12-28 09:00', '2026-12-29 18:00', '2026-12-28 09:00 ~ 2026-12-29 18:00'],
  ['12-28 09:00', '12-28 18:00', '12-28 09:00 ~ 18:00'],
  ['2026-12-28', '2026-12-28', '2026-12-28'],
  ['2026-12-28', undefined, '2026-12-28'],
])('writes a period from %s to %s', (start, end, text) => {
  expect(periodText(start, end, '1d')).toBe(`${text} (1d)`)
  expect(periodText(start, end)).toBe(text)
})
