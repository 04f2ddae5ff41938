import { expect, it } from 'vitest'
import { format } from './dates'

it.each([
  ['yyyy-MM-dd hh:mm:ss.0', '2024-03-05 14:03:09.0'],
  ['yy/M/d', '24/3/5'],
  ['MMM q S', '03 1 7'],
  ['SS', '7S'],
  ['dd.MM. dd', '05.03. dd'],
])('formats by %s', (pattern, text) => {
  expect(format(new Date(2024, 2, 5, 14, 3, 9, 7), pattern)).toBe(text)
})
