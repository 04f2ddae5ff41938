// @vitest-environment node
import { expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

/**
 * Accepted as it stands; each case below spoils one field of it, so the refusal can only come from
 * that field.
 */
const contract = { contract_term: 'open', contract_start: '2026-01-01', contract_end: '2099-12-31', sign_address: 'Pier 3' }

/**
 * Sends one new row, with one entry for each field.
 */
const file = (client: Client, row: object) => client.post('/workflow/epersonal/submit', {
  groupKey: 'contract-information',
  valueList: [Object.entries(row).map(([fieldName, newValue]) => ({ ppid: 0, status: 'add', fieldName, oldValue: '', newValue }))],
  attachment: '',
  remark: '',
})

it.each<[string, object]>([
  ['a list', { sign_address: ['Pier 3'] }],
  ['an object', { sign_address: {} }],
  ['a day that is no text', { contract_end: 20991231 }],
])('keeps %s out of a row, which nobody could read again', async (_, wrong) => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  expect((await file(employee, { ...contract, ...wrong })).message).toBe('record_unreadable')
  const { sign_address: signAddress, contract_end: contractEnd } = { ...contract, ...wrong }
  // The same wrong values are tried on all three ways in: the employee's application, then the
  // manager's direct add and edit. The edit uses the id of an existing row, so it cannot fail as
  // an unknown one.
  expect((await manager.post('/biz/personalInformation/contractManagementAdd', { signAddress, contractEnd })).message).toBe('record_unreadable')
  const [{ contract_id: id }] = (await manager.get('/biz/personalInformation/contractManagement')).data
  expect((await manager.put('/biz/personalInformation/contractManagementEdit', { id, signAddress, contractEnd })).message).toBe('record_unreadable')
})

it('takes blanks for an opinion, as the approver\'s page does', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const { data: { appId } } = await file(employee, contract)
  const { taskId } = await taskOf(manager, { appId })
  const approve = (wfTaskComment: string) => manager.post('/workflow/epersonal/approve', { appId, taskId, wfTaskComment })
  // Contract changes need an opinion from the team lead. The refused attempt leaves the task open,
  // so the second call can use the same taskId.
  expect((await approve('')).message).toBe('approval_opinions')
  expect((await approve(' ')).code).toBe(200)
})
