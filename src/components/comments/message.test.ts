import { expect, it } from 'vitest'
import { compose } from './message'

it('gives every message an id of its own and the local time', () => {
  const [first, second] = [1, 2].map(() => compose(' ok ', 'thread', new Date(2024, 2, 5, 14, 7, 9)))
  expect(first).toMatchObject({ exchangeContent: ' ok ', exchangeUuid: 'thread', exchangeDate: '2024-03-05 14:07:09.0' })
  expect(first.id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
  expect(second.id).not.toBe(first.id)
})
