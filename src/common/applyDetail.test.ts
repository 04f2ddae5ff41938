import { expect, it } from 'vitest'
import { detailLines } from './applyDetail'

it.each([
  ['reason:trip<br>days:2<br>', ['reason=trip', 'days=2']],
  ['reason:trip<br>days:2', ['reason=trip', 'days=2']],
  ['start:08:30<br><br>approved', ['start=08:30', 'approved=']],
  ['time:2026-12-28 09:00 ~ 2026-12-28 18:00', ['time=2026-12-28 09:00 ~ 18:00']],
  ['', []],
  [undefined, []],
])('reads %s', (text, lines) => {
  expect(detailLines(text).map(({ label, value }) => `${label}=${value}`)).toEqual(lines)
})
