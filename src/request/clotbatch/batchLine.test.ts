/*
 * Checks the rules for lines of a batch: the limits of typed hours, the sums of columns, and what
 * new and stored lines take from the options and from each other.
 */
import { expect, test } from 'vitest'
import { holdHours, newLine, storedLine, sumOf } from './batchLine'

const suggested = { employeeNo: 'E1', employeeName: 'Lin', otType: 'WD', mealStickers: '0' }

// An empty field counts as 0 in both comparisons and so comes back empty, not as "0".
test('typed hours stay within a day and are not rounded', () => {
  expect(['30', '-3', '7.25', '', '24'].map(holdHours)).toEqual(['24', '0', '7.25', '', '24'])
})

// The hours add 3.5, 4 and 0 to "7.50", whether they come as numbers or as text.
test('totals have two decimals and take nothing for nothing', () => {
  const lines = [{ otHours: 3.5, mealStickers: '1' }, { otHours: '4.00', mealStickers: '0.5' }, { otHours: '', mealStickers: '' }]
  expect([sumOf(lines, 'otHours'), sumOf(lines, 'mealStickers'), sumOf([], 'otHours')]).toEqual(['7.50', '1.50', '0.00'])
})

// An unknown kind turns into a single choice but gets no default: the option is looked up with the
// kind as it was given.
test.each([
  ['the default of a single choice', { otApplyOptionsType: 'single', otApplyOptions: 'pay' }, 'single', 'pay'],
  ['no default', { otApplyOptionsType: 'mul', otApplyOptions: null }, 'mul', ''],
  ['an unknown kind of choice', { otApplyOptionsType: 'other', otApplyOptions: 'pay' }, 'single', ''],
  ['nothing to choose', { otApplyOptionsType: 'null', otApplyOptions: 'pay' }, 'null', ''],
])('a new line begins with %s', (_, options, otApplyOptionsType, otApplyOptions) => {
  expect(newLine(suggested, options)).toMatchObject({ ...suggested, otApplyOptionsType, otApplyOptions, shiftDate: '' })
})

test('a stored line keeps what it has, and shows no time without both ends', () => {
  // The fresh line offers "pay", so a result of "meal" or an empty one shows that the stored
  // choice was read and not the default.
  const fresh = newLine(suggested, { otApplyOptionsType: 'mul', otApplyOptions: 'pay' })
  const stored = { employeeName: 'Wu', otType: 'WE', mealStickers: '', otHours: 2, otApplyOptionsType: 'mul', otApplyOptions: 'meal', shiftDate: '2026-05-06', otStartTime: '18:00', otEndTime: '20:00' }
  expect(storedLine(stored, fresh)).toMatchObject({ ...stored, mealStickers: '0' })
  expect(storedLine({ ...stored, otApplyOptionsType: null, mealStickers: 1 as unknown as string }, fresh)).toMatchObject({ otApplyOptions: '', otApplyOptionsType: null, mealStickers: '1' })
  const { otApplyOptionsType, ...withoutSet } = stored
  expect(storedLine(withoutSet, fresh)).toMatchObject({ otApplyOptions: 'meal', otApplyOptionsType })
  expect(storedLine({ ...stored, otEndTime: '' }, fresh)).toMatchObject({ shiftDate: '', otStartTime: '', otEndTime: '' })
})
