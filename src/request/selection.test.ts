import { expect, it } from 'vitest'
import type { Decision } from './definition'
import { useSelection } from './selection'

it('takes all rows that a batch would send, or none', () => {
  const plain = { canSelect: true }
  const closed = { canSelect: false }
  const rejectable = { canSelect: true, isInBatch: (decision: Decision) => decision === 'reject' }
  const neverSent = { canSelect: true, isInBatch: () => false }
  const { chosen, hasAll, toggle, toggleAll } = useSelection(() => [plain, closed, rejectable, neverSent])

  toggle(neverSent)
  expect([...chosen.value]).toEqual([neverSent])
  toggleAll()
  expect([...chosen.value]).toEqual([plain, rejectable])
  expect(hasAll.value).toBe(true)
  toggleAll()
  expect(chosen.value.size).toBe(0)
})
