// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

let employee: Client
let manager: Client
let admin: Client

beforeAll(async () => {
  // `Promise.all` keeps the order of the names, which is what ties each client to its account.
  // Both tests share these sessions.
  [employee, manager, admin] = await Promise.all(['employee', 'manager', 'admin'].map(signIn))
})

/**
 * Comes back a day before it goes and has a single blank as its purpose; `check` lets both pass.
 */
const contract = { sealType: 'contract', applyDate: '2049-03-01', startDate: '2049-03-02', returnDate: '2049-03-01', purpose: ' ', attachment: 'sample-itinerary' }
/**
 * Picks the row by its id, since other requests may stand in the same list.
 */
const rowOf = async (who: Client, appId: string, searchStr = '') =>
  (await who.get('/biz/MbSeal/queryApprovePendingList', { searchStr })).data.find((row: { appId: string }) => row.appId === appId)

it('has a contract sealed, even if it comes back before it went', async () => {
  const { appId: draftId } = (await employee.post('/biz/MbSeal/temporaryData', { sealType: 'contract' })).data
  // A refused submission leaves the draft in place, so the valid one after it still takes over the
  // draft's id.
  expect((await employee.post('/biz/MbSeal/submitApply', { sealType: 'wax' })).message).toBe('seal_no-type;seal_submit_verification')
  const { appId, processInstance } = (await employee.post('/biz/MbSeal/submitApply', contract)).data
  expect(appId).toBe(draftId)
  expect((await employee.get('/biz/MbSeal/getLoadData')).data).toBeUndefined()

  const { taskId, isApproval, isCommentEmpty } = await rowOf(manager, appId, '2049-03-02')
  expect({ isApproval, isCommentEmpty }).toEqual({ isApproval: 1, isCommentEmpty: 1 })
  // Sends the request back, which opens it for `backAddApplication`. The manager then has to agree
  // to it again before the keeper can confirm.
  await manager.post('/biz/seal/reback', { appId, taskId, taskDefKey: '', wfTaskComment: 'Which one?' })
  expect((await employee.post('/biz/seal/backAddApplication', { ...contract, appId, purpose: 'Lease' })).code).toBe(200)
  await manager.post('/biz/MbSeal/batchApprove', [{ appId, processInstance }])
  expect((await admin.post('/biz/seal/confirm', { appId })).code).toBe(200)
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C', appStatus: 'Completed' })
})

it('wants a word from whoever agrees to a payment', async () => {
  const { appId } = (await employee.post('/biz/MbSeal/submitApply', { ...contract, sealType: 'finance' })).data
  // 0 says that the comment may not stay empty, where the contract above had 1. It follows from
  // `needsOpinion`, which holds for the finance seal.
  expect((await rowOf(manager, appId)).isCommentEmpty).toBe(0)
  // Blanks do not count as an opinion.
  expect((await manager.post('/biz/MbSeal/mbApprove', { appId, wfTaskComment: '  ' })).message).toBe('approval_opinions')
})
