import { expect, it } from 'vitest'
import { useSelection } from './selection'

it('takes all rows that can be decided, or none', () => {
  const row = (canAgree: boolean, canSelect: boolean) => ({ canAgree, canReject: false, canSelect })
  const rows = [row(true, true), row(true, false), row(false, true)]
  const { chosen, hasAll, toggle, toggleAll } = useSelection(() => rows)

  toggle(rows[2])
  expect([...chosen.value]).toEqual([rows[2]])
  toggleAll()
  expect([...chosen.value]).toEqual([rows[0]])
  expect(hasAll.value).toBe(true)
  toggleAll()
  expect(chosen.value.size).toBe(0)
})
