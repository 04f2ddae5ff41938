import { expect, it } from 'vitest'
import { toQuery } from './query'

it.each([
  [{}, ''],
  [{ roleId: 7, name: '' }, 'roleId=7&name='],
  [{ a: undefined, b: null }, 'a=&b='],
  // What the server reads as it stands.
  [{ decrypt: 'q+/Z==', days: '2024-03-01,2024-03-02', time: '08:00:00.0' }, 'decrypt=q+/Z==&days=2024-03-01,2024-03-02&time=08:00:00.0'],
  // What would end a parameter or start another one.
  [{ text: 'R&D #1 50%' }, 'text=R%26D%20%231%2050%25'],
  [{ text: '张伟\n😀' }, 'text=%E5%BC%A0%E4%BC%9F%0A%F0%9F%98%80'],
  [{ text: '\uD83D' }, 'text=%EF%BF%BD'],
])('writes %o as "%s"', (data, query) => {
  expect(toQuery(data)).toBe(query)
})
