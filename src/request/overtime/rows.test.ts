/*
 * Checks which names waitingOf puts between a card's prefix and suffix, for applications under way
 * and completed ones.
 */
import { expect, it } from 'vitest'
import { type OvertimeApplicationRow, waitingOf } from './rows'

const row = { appId: 'A', processInstance: 'P', statusTran: '', color: '', prefix: 'by', suffix: '.', approveList: [{ assigneeEmployeeName: 'Wu' }] }

// The fields of a case are laid over the shared row, so an explicit undefined for approveList
// takes away the list that the row would supply.
it.each<[string, 'UC' | 'C', Partial<OvertimeApplicationRow>, string]>([
  ['whom it waits for', 'UC', { appStatus: 'Processing' }, 'Wu'],
  ['nobody while it waits for nobody', 'UC', { appStatus: 'Rebut' }, ''],
  ['its approvers once it is completed', 'C', { appStatus: 'Completed' }, 'Wu'],
  ['nobody where there is no list', 'C', { appStatus: 'Completed', approveList: undefined }, ''],
])('a card names %s, between its own words', (_, appResult, more, names) => {
  expect(waitingOf({ ...row, ...more } as OvertimeApplicationRow, appResult)).toEqual({ prefix: 'by', names, suffix: '.' })
})
