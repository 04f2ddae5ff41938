// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

/**
 * Signed in once and shared by the tests, so applications filed by one test stay visible to the
 * next.
 */
let employee: Client
let manager: Client
let second: Client

beforeAll(async () => {
  [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
})

// The night runs from 1320 to 120 minutes: -1200 plus 1440 gives 240, which is 4 hours. 1 May 2026
// is a Friday, yet the holiday outranks the working day.
it.each([
  ['an evening', { eOverTime: '2026-05-06', startTime: '18:30', endTime: '21:00' }, { type: 'WD', hour: 2.5 }],
  ['a night, past midnight', { eOverTime: '2026-05-09', startTime: '22:00', endTime: '02:00' }, { type: 'WE', hour: 4 }],
  ['a public holiday', { eOverTime: '2026-05-01', startTime: '09:00', endTime: '09:00' }, { type: 'HD', hour: 0 }],
])('counts the hours of %s', async (_, query, expected) => {
  expect((await employee.get('/biz/mbOT/CalculateHoursAndType', query)).data).toEqual(expected)
})

// From 20:00 to 03:00 makes 7 hours, above the limit of 6, so the second approver has to agree as
// well.
it('goes from the draft to both approvers when it is long', async () => {
  const night = { shiftDate: '2029-05-08', otStartTime: '20:00', otEndTime: '03:00', otApplyOptions: 'pay', otReason: 'Move' }
  await employee.post('/biz/mbOT/tempDeposit', night)
  const draft = (await employee.get('/biz/mbOT/getEmployeePeople')).data
  expect(draft).toMatchObject({ ...night, otApplyOptionsType: 'single', otHours: 7 })
  // An engineer must pick one compensation, so emptying it is refused; the untouched draft then
  // goes through.
  expect((await employee.post('/biz/mbOT/addEoverApplication', { ...draft, otApplyOptions: '' })).message).toBe('mb-ot_select_option')

  const { appId } = (await employee.post('/biz/mbOT/addEoverApplication', draft)).data
  const row = (await manager.get('/biz/mbOT/mbGetMyApproveProcess')).data.find((row: { appId: string }) => row.appId === appId)
  expect(row).toMatchObject({ isOptionEmpty: 0, otHours: 7, atOtCodeName: '工作日加班' })
  expect((await manager.post('/biz/mbOT/mbApprove', row)).code).toBe(200)
  // The second approver's task is read after the first approval, because the steps follow one
  // another.
  expect(await taskOf(second, { appId })).toMatchObject({ isCusRebut: 1 })
  expect((await second.post('/biz/mbOT/mbApprove', { appId })).code).toBe(200)
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C' })
})
