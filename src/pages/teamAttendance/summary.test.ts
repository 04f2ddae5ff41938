/*
 * Checks the shares of the attendance statuses and the chart drawn from them. `shares` reduces
 * each part to its count field and percentage, which keeps the order of the answer visible.
 */
import { expect, it } from 'vitest'
import { chartOf, partsOf } from './summary'

const shares = (counts: Parameters<typeof partsOf>[0]) => partsOf(counts).map(({ status, percent }) => [status.count, percent])

// The base in the first case is 8 + 2 + 2 = 12, not the total of 10, so 8 gives 66.67. One NaN
// makes the base NaN, and with it every percentage "-".
it.each([
  ['what is abnormal belongs to the whole', { normal: 8, lateArrivalsCount: 2, abnormal: 2, totalCount: 10, realCount: 10, shouldCount: 10 }, [['normal', 66.67], ['lateArrivalsCount', 16.67]]],
  ['the answer sets the order, and unknown counts take part', { otCount: 1, absenceCount: 2, other: 1 }, [['otCount', 25], ['absenceCount', 50]]],
  ['nobody is anywhere', { normal: 0, otCount: 0, totalCount: 0 }, []],
  ['a count that is none', { normal: Number.NaN, otCount: 3 }, [['normal', '-'], ['otCount', '-']]],
])('%s', (_, counts, expected) => {
  expect(shares(counts)).toEqual(expected)
})

it('draws the day in the middle of the ring, also without any slices', () => {
  // Zero counts make no slices, but the third series takes its text straight from the counts: 0/5.
  const { series: [counts, percentages, middle] } = chartOf({ normal: 0, realCount: 0, shouldCount: 5 }, 'Friday', 14)
  expect([counts.data, percentages.data]).toEqual([[], []])
  expect(middle.label.formatter).toBe('Friday\n0/5\nteam-attendance_actual')

  const { series: [withAbsent] } = chartOf({ absenceCount: 1 }, 'Friday', 14)
  expect(withAbsent.data).toMatchObject([{ value: 1, itemStyle: { color: '#000' }, label: { formatter: '1 person team-attendance_absente' } }])
})
