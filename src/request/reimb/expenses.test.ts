/*
 * Checks how expenses are typed, added up, tested for gaps and compared with what is saved.
 */
import { describe, expect, it } from 'vitest'
import { amountIn, emptyExpense, type Expense, hasUnsaved, missingIn, tableOf, totalOf } from './expenses'

/**
 * Complete by default, so a case fails only for the fields it changes.
 */
const expense = (fields: Partial<Expense>): Expense =>
  ({ expenseAmount: '12', reimbursementedType: 'Taxi', reimbursementedDetail: 'To the airport', isSet: false, ...fields })

// Surplus digits are cut, not rounded, and a text with no amount at its start gives an empty
// string.
it.each([
  ['12.345', '12.34'],
  ['1.2.3', '1.2'],
  ['.5', '.5'],
  ['5.', '5.'],
  ['-5', ''],
  ['abc', ''],
])('of "%s" an amount keeps "%s"', (typed, kept) => {
  expect(amountIn(typed)).toBe(kept)
})

// In the last case 5, 0.5 and 0 make 5.50.
it.each([
  [[], '0.00'],
  [['0.1', '0.2'], '0.30'],
  [['5.', '.5', '.'], '5.50'],
])('adds up %j to %s', (amounts, total) => {
  expect(totalOf(amounts.map(expenseAmount => expense({ expenseAmount })))).toBe(total)
})

// The second case lacks both category and amount, which pins the order: the category is named
// first.
it.each([
  [emptyExpense(), 'mb-reimb_details-empty'],
  [expense({ reimbursementedType: '', expenseAmount: '' }), 'mb-reimb_category-empty'],
  [expense({ expenseAmount: '0.00' }), 'mb-reimb_amount-empty'],
  [expense({ expenseAmount: '.' }), 'mb-reimb_amount-empty'],
  [expense({ expenseAmount: '.5' }), undefined],
])('asks %j for %s', (entered, message) => {
  expect(missingIn(entered)).toBe(message)
})

describe('what is not saved yet', () => {
  // The second expense is open, so tableOf copies it into edited; unchanged, that copy counts as
  // saved.
  const loaded = () => tableOf([expense({}), expense({ isSet: true })])

  it.each([
    ['nothing, in a table as loaded', loaded(), false],
    ['no blank new expense', { ...loaded(), added: emptyExpense() }, false],
    ['a begun new expense', { ...loaded(), added: { ...emptyExpense(), expenseAmount: '3' } }, true],
    ['a change of the open expense', { ...loaded(), edited: expense({ expenseAmount: '13' }) }, true],
  ])('is %s', (_, table, isUnsaved) => {
    expect(hasUnsaved(table)).toBe(isUnsaved)
  })
})
