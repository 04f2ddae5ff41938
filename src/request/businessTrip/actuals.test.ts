/*
 * Tests the rules for the actual dates, days and cost of a business trip in two tables of cases.
 * The first checks which fields are asked for and which missing one is reported, the second
 * whether the trip is written, read or hidden.
 */
import { expect, it } from 'vitest'
import { type ActualRules, actualTripMode, checkActuals, fieldsToWrite } from './actuals'

const blank = { practicalStartDate: '', practicalEndDate: '', practicalDays: '', practicalTotalExpenditure: '', confirmationNote: '' }

// Each row gives the rules, the fields expected and the message expected for a blank form. In the
// last row the end is required but the start is readonly, so nothing is asked for and nothing can
// be missing.
it.each<[string, ActualRules, string[], string | undefined]>([
  ['all fields', { practicalStartDate: 'required', practicalEndDate: 'editable', practicalDays: 'editable', practicalTotalExpenditure: 'required' },
    ['practicalStartDate', 'practicalEndDate', 'practicalDays', 'practicalTotalExpenditure'], 'apply-quit_practicalStartDate-empty'],
  ['days that only the server counts', { practicalStartDate: 'editable', practicalDays: 'required' }, ['practicalStartDate', 'practicalDays'], undefined],
  ['the cost alone', { practicalTotalExpenditure: 'required' }, ['practicalTotalExpenditure'], 'apply-quit_practicalTotalExpenditure-empty'],
  ['an end whose start is fixed', { practicalStartDate: 'readonly', practicalEndDate: 'required', practicalDays: 'required' }, [], undefined],
])('asks only for what is on the screen: %s', (_, rules, fields, missing) => {
  // The order of the names counts as well, since toEqual compares arrays by position.
  expect(fieldsToWrite(rules)).toEqual(fields)
  expect(checkActuals(rules, blank)).toBe(missing)
})

// Undefined rules stand for the applicant and {} for a step without rules, so with isShowField '1'
// the first reads and the second sees nothing.
it.each<[string, ActualRules | undefined, string, 0 | 1, string]>([
  ['written at the step that asks for it', { practicalDays: 'readonly', practicalTotalExpenditure: 'editable' }, '0', 1, 'write'],
  ['read where nothing can be changed', { practicalDays: 'readonly' }, '0', 1, 'read'],
  ['hidden at a step without rules', {}, '1', 1, 'none'],
  ['read once the step is done', { practicalTotalExpenditure: 'required' }, '1', 0, 'read'],
  ['read by the applicant', undefined, '1', 1, 'read'],
  ['hidden from the applicant until it is known', undefined, '0', 1, 'none'],
])('the actual trip is %s', (_, actualRules, isShowField, isConfirm, mode) => {
  expect(actualTripMode({ actualRules, isShowField }, { isApprove: 0, isReject: 0, isRebut: 0, isConfirm })).toBe(mode)
})
