// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

let employee: Client
let manager: Client
let second: Client

beforeAll(async () => {
  [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
})

// Both ends count as whole days, so 28 February to 1 March 2028 is 3 in a leap year, although
// fewer than 48 hours lie between. The hours matter only for the order: an end before the start
// gives 0, even on the same day.
it.each([
  ['one day', '2026-05-06 00:00:00', '2026-05-06 00:00:00', 1],
  ['a month\'s end', '2028-02-28 18:00:00', '2028-03-01 08:00:00.0', 3],
  ['a trip that ends before it begins', '2026-05-06 09:00:00', '2026-05-06 08:00:00', 0],
  ['half a period', '2026-05-06 09:00:00', '', 0],
])('counts the days of %s', async (_, startDate, endDate, days) => {
  expect((await employee.get('/biz/MbBusiness/findCalculateDays', { employeeNo: 'E1001', startDate, endDate })).data).toBe(days)
})

/**
 * The budget of 900 is what the actual cost is held against later; 1000 goes beyond it.
 */
const trip = {
  cityKey: 'Haizhou', vehicle: 'Train', singleBudget: '900', totalBudget: '900', isRoomKey: '1',
  startDate: '2029-05-07 08:00:00', endDate: '2029-05-08 18:00:00', meetFieldRcvr: 'E1011',
}

it('ends with what the trip cost, and the head of department hears when that is too much', async () => {
  const { appId } = (await employee.post('/biz/MbBusiness/submitApply', trip)).data
  const shown = async () => (await employee.get('/biz/MbBusiness/getMyApply', { appId })).data
  expect((await manager.post('/biz/MbBusiness/mbApprove', { appId })).code).toBe(200)
  expect(await shown()).toMatchObject({ days: 2, isShowField: '0' })

  // Approval has given the manager a further task, whose form rules come as JSON text and demand
  // the actual cost.
  const { taskDefKey, processDefinitionId } = await taskOf(manager, { appId })
  const { formValue } = (await manager.get('/workflow/workflow/getFormRule', { taskDefKey, processDefinitionId })).data
  expect(JSON.parse(formValue)).toContainEqual({ key: 'practicalTotalExpenditure', attr: 'required' })

  // The 99 days are wrong on purpose: the server has to count for itself, and 7 to 9 May makes 3.
  const actuals = { practicalStartDate: trip.startDate, practicalEndDate: '2029-05-09 12:00:00', practicalDays: '99' }
  const confirm = (filledIn: object) => manager.post('/biz/Business/affirm', { appId, ...filledIn })
  // The two refusals differ, first the dates and then the missing cost. Neither may store
  // anything, which `isShowField` shows by staying '0'.
  expect((await confirm({ ...actuals, practicalEndDate: '2029-05-01 12:00:00' })).message).toBe('business-trip_end-before-start')
  expect((await confirm(actuals)).message).toBe('apply-quit_practicalTotalExpenditure-empty')
  expect(await shown()).toMatchObject({ isShowField: '0' })
  expect((await confirm({ ...actuals, practicalTotalExpenditure: '1000' })).code).toBe(200)

  expect(await shown()).toMatchObject({ isShowField: '1', practicalDays: '3', practicalTotalExpenditure: '1000' })
  // Because 1000 exceeds 900, the application moves on to another person under the key `overrun`.
  // That step is confirmed through the same call, but needs no figures.
  expect(await taskOf(second, { appId })).toMatchObject({ taskDefKey: 'overrun', isConfirm: 1 })
  expect((await second.post('/biz/Business/affirm', { appId })).code).toBe(200)
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C' })
})
