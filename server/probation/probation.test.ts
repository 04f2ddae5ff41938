// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn, taskOf } from '../testClient'

// Takes one application through its three steps, each relying on the one before. The third exists
// only because the outcome is "extended".
it('lets the team lead extend a probation, HR explain it, and the team lead take note', async () => {
  const [manager, admin] = await Promise.all(['manager', 'admin'].map(signIn))
  const find = async (client: typeof manager, list = 'findUCProcess') => (await client.get(`/biz/mbperiod/${list}`, { queryCondition: '冯宇航' })).data[0]

  const planned = await find(manager)
  expect((await taskOf(manager, planned)).appstatus).not.toBe('Processing')
  // The chosen day travels as oldProbationDate. The step stores it as newProbationDate and keeps
  // the planned day, which the next check relies on.
  const outcome = { probationOption: 'extended', oldProbationDate: '2031-02-03 00:00:00.0', newProbationDate: null }
  // outcome comes last so that its days replace those of the row.
  expect((await manager.post('/biz/mbperiod/mbApprove', { ...planned, ...outcome })).code).toBe(200)

  const changed = await find(admin)
  expect(changed).toMatchObject({ oldProbationDate: planned.oldProbationDate, newProbationDate: outcome.oldProbationDate, isOptionEmpty: 0, isBatchApprove: 0 })
  expect((await taskOf(admin, changed)).appstatus).toBe('Processing')
  const decision = { processInstance: changed.processInstance, taskId: changed.taskId }
  // An extension needs an opinion. The refusal leaves the task open, so the same taskId works on
  // the next try.
  expect((await admin.post('/biz/mbperiod/mbApprove', decision)).message).toBe('approval_opinions')
  expect((await admin.post('/biz/mbperiod/mbApprove', { ...decision, wfTaskComment: 'Agreed with the works council' })).code).toBe(200)

  // Looks the row up again, because this step has a task of its own.
  const { processInstance, taskId } = await find(manager)
  expect((await manager.post('/biz/period/confirm', { processInstance, taskId })).code).toBe(200)
  expect(await find(admin, 'findCProcess')).toMatchObject({ appResult: 'C', newProbationDate: outcome.oldProbationDate })
})
