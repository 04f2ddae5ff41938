/*
 * Checks the pay comparison from raw columns to visible rows. `columns` turns short text lines
 * into pay slips, `payRows` makes rows of them, `narrow` applies the switch and the choice, and
 * `keys` joins the remaining keys so that one string shows both which rows are left and their
 * order.
 */
import { describe, expect, it } from 'vitest'
import { firstPeriods, narrow, type PayColumn, payRows } from './payGrid'

/** Columns from lines of amounts: one line for each item, one amount for each period. */
function columns(lines: Record<string, string>, alwaysShown: string[] = []): PayColumn[] {
  // Keys that look like whole numbers come out of `Object.entries` in ascending order, whatever
  // order they are written in.
  const rows = Object.entries(lines).map(([key, amounts]) => ({ key, amounts: amounts.split(' ') }))
  // The first line sets the number of periods, so each line needs as many amounts as that one.
  return rows[0].amounts.map((_, index) => ({
    period: `2026-0${index + 1}-28`,
    items: rows.map(({ key, amounts }) => ({ figureName: `Item ${key}`, figValue: amounts[index], saveToFig: Number(key), isDisplayZero: alwaysShown.includes(key) })),
  }))
}

const keys = (rows: { key: string }[]) => rows.map(({ key }) => key).join()

describe('the comparison', () => {
  const months = columns({
    1: '900.00 900.00 900.00',
    2: '0.00 0.00 0.00',
    3: '0.00 0.00 0.00',
    4: '0.00 0.00 35.00',
    5: '0 0 0',
    11: '80.00 75.00 80.00',
    12: '60.00 60.00 60.00',
  }, ['3'])

  // Item 2 goes because all its amounts are "0.00". Item 3 has the same amounts but is always
  // shown, and item 5 stays because "0" is not the text "0.00".
  it.each([
    ['everything but what is zero everywhere', false, [], '1,3,4,5,11,12'],
    ['only what differs', true, [], '4,11'],
    ['the chosen items by their whole keys', false, ['11', '12', '2'], '11,12'],
    ['a choice and what differs', true, ['11', '12'], '11'],
    ['nothing, where nothing differs', true, ['1'], ''],
  ])('shows %s', (_, hidesSame, choice, shown) => {
    expect(keys(narrow(payRows(months), hidesSame, choice))).toBe(shown)
  })

  it('keeps the rows of a single period, which has nothing to differ from', () => {
    // In the first month alone item 4 has just "0.00" and drops out, though its 35.00 keeps it in
    // the full comparison.
    expect(keys(narrow(payRows(months.slice(0, 1)), true, []))).toBe('1,3,5,11,12')
    expect(payRows([])).toEqual([])
  })

  it('marks a row by all of its amounts, in the order of the periods', () => {
    const eleven = payRows(months).find(({ key }) => key === '11')
    expect(eleven).toEqual({ key: '11', name: 'Item 11', amounts: ['80.00', '75.00', '80.00'], differs: true })
  })
})

it.each([
  ['the newest', 'c', ['c', 'b']],
  ['one in the middle', 'b', ['b', 'a']],
  ['the oldest', 'a', ['b', 'a']],
])('starts with two periods from %s', (_, current, first) => {
  // "a" is at index 2, which is capped at 3 - 2 = 1, so the slice still holds two periods.
  expect(firstPeriods(current, ['c', 'b', 'a'])).toEqual(first)
})

it('starts with what there is', () => {
  expect(firstPeriods('a', ['a'])).toEqual(['a'])
  expect(firstPeriods()).toEqual([])
})
