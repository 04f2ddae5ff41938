/*
 * Tests useSelection with minimal rows: what toggleAll takes, and what stays chosen after the list
 * is replaced.
 */
import { expect, it } from 'vitest'
import { shallowRef } from 'vue'
import { useSelection } from './selection'

const row = (taskId: string, canSelect = true, isInAll?: boolean) => ({ taskRef: { taskId }, canSelect, isInAll })

it('takes all rows that "select all" is for, or none', () => {
  const [plain, closed, byHand] = [row('1'), row('2', false), row('3', true, false)]
  const { chosen, hasAll, toggle, toggleAll } = useSelection(() => [plain, closed, byHand])

  toggle(byHand)
  expect(chosen.value).toEqual([byHand])
  // The marks are replaced, not added to, so byHand drops out and plain, the one open row,
  // remains.
  toggleAll()
  expect(chosen.value).toEqual([plain])
  expect(hasAll.value).toBe(true)
  toggleAll()
  expect(chosen.value).toEqual([])
})

it('keeps what is chosen over a reload, without the rows that are gone', () => {
  const rows = shallowRef([row('1'), row('2'), row('3')])
  const { chosen, toggleAll } = useSelection(() => rows.value)
  toggleAll()
  // The new row "3" is another object but has an equal taskRef, which is what the marks compare.
  rows.value = [row('3'), row('4')]
  expect(chosen.value).toEqual([rows.value[0]])
})
