// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

it('leaves a subsidy with receipts out of a batch, and has a large one confirmed', async () => {
  const [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
  const file = async (form: object) => (await employee.post('/biz/mbsubsidy/startApply', { subsidyItem: 'housing', ...form })).data
  // The amount is small, so the receipt alone keeps this one out of the batch.
  const receipts = await file({ subsidyAmount: '90.000', attachmentList: [{ attachment: 'sample-photo' }] })
  // Stays under the 2000 that is usual for housing, so it needs no opinion and fits a batch, but
  // it is above the 1000 that calls for the second step.
  const large = await file({ subsidyAmount: '1900.000' })

  const rows = (await manager.get('/biz/mbsubsidy/getApprovePendingList', { page: 1, pageSize: 0 })).data
  const rowOf = ({ appId }: { appId: string }) => rows.find((row: { appId: string }) => row.appId === appId)
  expect([receipts, large].map(application => rowOf(application).isBatchApprove)).toEqual([0, 1])
  // The message reports the one left behind; the other has gone through, or the confirmation below
  // would fail.
  expect((await manager.post('/biz/mbsubsidy/batchApprove', [receipts, large])).message).toBe('workflow_some-left')

  // The second step takes a confirmation, and a plain approval is refused there.
  expect((await second.post('/biz/mbsubsidy/mbApprove', large)).message).toBe('workflow_not-allowed')
  expect((await second.post('/biz/mbsubsidy/confirm', large)).code).toBe(200)
  const ended = (await employee.get('/biz/mbsubsidy/getCompletedApplyList', { year: new Date().getFullYear(), page: 1, pageSize: 5 })).data
  expect(ended[0]).toMatchObject({ appId: large.appId, appstatus: 'Completed' })
  // Both deciders are listed in the order of the steps.
  expect(ended[0].statusList.map(({ employeename }: { employeename: string }) => employeename)).toEqual(['陈志远', '周雅琴'])
})
