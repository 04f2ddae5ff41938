// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

let employee: Client
let manager: Client
let second: Client
let admin: Client

// The sessions are shared by both tests, which also share the state of the server: the second one
// counts on the first having left the employee's next batch empty.
beforeAll(async () => {
  [employee, manager, second, admin] = await Promise.all(['employee', 'manager', 'second', 'admin'].map(signIn))
})

const HOME = '/biz/mbClOtBatch'
/**
 * The day is a single digit, as the zero before it is fixed.
 */
const evening = (day: number, otStartTime: string, otEndTime: string, more = {}) =>
  ({ shiftDate: `2029-05-0${day}`, otStartTime, otEndTime, otApplyOptions: 'pay', ...more })

/**
 * One after the other, since the tests rely on the order of the lines.
 */
const add = async (user: Client, ...lines: object[]) => {
  for (const line of lines)
    expect((await user.post(`${HOME}/addDetail`, line)).code).toBe(200)
}
const linesOf = async (user: Client, appId = '') => (await user.get(`${HOME}/queryPage`, { appId })).data

it('files a batch whose lines were sent before it, corrected by the team lead alone', async () => {
  expect((await employee.post(`${HOME}/addDetail`, evening(8, '18:00', '20:00', { otApplyOptions: '' }))).message).toBe('mb-ot_select_option')
  // The employee's otHours of 1 is ignored in favour of the clock's 2.5, which with the other 2
  // makes the 4.5 expected below. The overlap from 20:00 to 20:30 is no reason to refuse a line;
  // it counts when the batch is submitted.
  await add(employee, evening(7, '18:00', '20:30', { otHours: '1' }), evening(7, '20:00', '22:00'))
  const { appId } = (await employee.post(`${HOME}/tempDeposit`, { batchNumber: 'B1', remark: 'Move' })).data
  expect((await employee.get(`${HOME}/getTempData`)).data).toMatchObject({ appId, batchNumber: 'B1', otHours: 4.5 })

  const batch = { appId, batchNumber: 'B1' }
  expect((await employee.post(`${HOME}/submitApply`, batch)).message).toBe('clotbatch_wrong-lines')
  const [, late] = await linesOf(employee, appId)
  expect(late).toMatchObject({ otMessage: 'clotbatch_overlap', otTypeName: '工作日加班', otApplyOptionsName: '加班费' })
  // Starting at 20:30, just when the other line ends, is no overlap. The line keeps its id, which
  // the manager uses further down.
  expect((await employee.put(`${HOME}/editDetail`, { ...late, otStartTime: '20:30' })).code).toBe(200)
  expect(await employee.post(`${HOME}/submitApply`, batch)).toMatchObject({ code: 200, data: appId })
  // Submitting has moved the lines into the application and emptied the next batch.
  expect(await linesOf(employee)).toEqual([])
  // A filed batch is closed to its owner unless it comes back.
  expect((await employee.put(`${HOME}/editDetail`, late)).message).toBe('workflow_not-allowed')
  expect((await admin.get(`${HOME}/queryPage`, { appId })).message).toBe('workflow_not-found')

  const [early] = await linesOf(manager, appId)
  expect((await second.put(`${HOME}/editDetail`, early)).message).toBe('workflow_not-allowed')
  // The team lead may type hours, so 2 stands although the clock says 2.5. With the late line
  // deleted it is also the total expected at the end.
  expect((await manager.put(`${HOME}/editDetail`, { ...early, otHours: '2' })).code).toBe(200)
  expect((await manager.delete(`${HOME}/deleteDetail?id=${late.id}`)).code).toBe(200)
  expect((await manager.delete(`${HOME}/deleteDetail?id=${early.id}`)).message).toBe('clotbatch_last-line')
  expect(await taskOf(manager, { appId })).not.toHaveProperty('taskApproveOpera')
  expect((await manager.post(`${HOME}/approve`, { appId })).code).toBe(200)
  expect(await taskOf(manager, { appId })).toMatchObject({ taskApproveOpera: 'agree' })
  expect((await employee.get(`${HOME}/getMyApply`, { appId })).data).toMatchObject({ totalOtHours: 2, statusTran: '已通过' })
  // Once decided, the task no longer waits, and the right to change lines ends with it.
  expect((await manager.delete(`${HOME}/deleteDetail?id=${early.id}`)).message).toBe('workflow_not-allowed')
})

it('asks for an opinion on holidays, and HR confirms them', async () => {
  // 1 May is a holiday and 09:00 to 23:00 makes 14 hours, more than the 12 a team lead decides
  // alone. The batch therefore passes all three steps: manager, second, admin.
  await add(employee, evening(1, '09:00', '23:00'))
  const { data: appId } = await employee.post(`${HOME}/submitApply`, { batchNumber: 'B2' })
  const row = (await manager.get(`${HOME}/mbGetMyApproveProcess`)).data.find((row: { appId: string }) => row.appId === appId)
  expect(row).toMatchObject({ isApprove: 1, isBatchApprove: 0, isCommentEmpty: 0, totalOtHours: 14 })
  expect((await manager.post(`${HOME}/approve`, { appId })).message).toBe('approval_opinions')
  await manager.post(`${HOME}/approve`, { appId, wfTaskComment: 'Thanks' })
  await second.post(`${HOME}/approve`, { appId })
  expect(await taskOf(admin, { appId })).toMatchObject({ isApprove: 0, isConfirm: 1 })
  expect((await admin.post(`${HOME}/confirm`, { appId })).code).toBe(200)
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C' })
})
