/*
 * Calls two mappings of the definition directly with made-up data, so nothing is asked of a
 * server. One turns a stored draft into form fields, the other an approval row into what the list
 * can select.
 */
import { expect, it } from 'vitest'
import { getDateToday } from '@/common/dates'
import type { HubApprovalRow } from '../genericLists'
import { businessTrip } from './businessTrip'

const midnight = `${getDateToday()} 00:00:00`

it.each([
  ['nothing', {}, { startDate: midnight, endDate: midnight, employeeNo: 'E1', isRoomKey: '0', bizTypeKey: 'business' }],
  ['half a period', { startDate: '2026-05-06 08:00:00.0', days: 2 }, { startDate: '2026-05-06 08:00:00.0', endDate: '', days: 2 }],
  ['other fields', { totalBudget: 0, isRoomKey: '1', bizTypeKey: 'Business', employeeNo: 'E2' }, { totalBudget: '', isRoomKey: '1', bizTypeKey: 'business', employeeNo: 'E2' }],
])('opens the form from a draft with %s', (_, data, expected) => {
  // The draft's own E1 only fills a gap: the third case brings E2 in its data and keeps it.
  const draft = { form: businessTrip.emptyForm('E1'), appId: '', employeeNo: 'E1', start: {} }
  expect(businessTrip.draft.read!(data, draft)).toMatchObject(expected)
})

it.each([
  [1, 1, 0, true],
  [1, 0, 0, false],
  [0, 1, 1, false],
])('selects a row only with the right to decide it: %i %i %i', (isBatchApprove, isApprove, isReject, canSelect) => {
  // The first case has the batch flag and one right, the second the flag alone, the third a right
  // without the flag.
  const row = { appId: 'A', taskId: 'T', processInstanceId: 'P', applyname: 'business', isBatchApprove, isApprove, isReject } as HubApprovalRow
  expect(businessTrip.approvals.pending.row(row, { start: {}, search: '' })).toMatchObject({ canSelect, batchItem: { appId: 'A', taskId: 'T', processInstance: 'P' } })
})
