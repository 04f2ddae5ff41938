// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { dayOf } from '../kit/time'
import { type Client, signIn, taskOf } from '../testClient'

const CHANGE = '/workflow/appAdminscheduling'
const ROSTER = '/workflow/adminscheduling'
const FENG = 'E1010'
const MOBILE = 'rd-app/Mobile engineer'

let admin: Client
let manager: Client
let employee: Client

beforeAll(async () => {
  // One sign-in for each account serves all the tests. They share one server state as well, so
  // what an earlier test approves is still there for a later one.
  [admin, manager, employee] = await Promise.all(['admin', 'manager', 'employee'].map(signIn))
})

const today = dayOf(new Date())
/**
 * `more` is spread last, so a test can replace any field. The applicant stands in `employeeNo`,
 * the person whose shift changes in `principalEmployeeNo`.
 */
const change = (more = {}) => ({ employeeNo: 'E1004', principalEmployeeNo: 'E1001', shiftDate: today, shiftPolicy: 'LATE', oldShiftPolicy: 'OFFICE', ...more })

it('changes a shift once the person\'s manager agrees, and clock-in knows at once', async () => {
  const { appId } = (await admin.post(`${CHANGE}/submitApply`, change())).data
  const clockIn = async () => (await employee.get('/biz/mbHrClockCard/findClockInfo')).data
  // Without this, the check after the approval could pass on a shift that began at 13:00 all
  // along.
  expect((await clockIn()).timeIn).not.toBe('13:00')

  // The form goes back with the person in the place of the applicant.
  const stored = (await admin.get(`${CHANGE}/getMyApply`, { appId })).data
  expect(stored).toMatchObject({ employeeNo: 'E1001', employeeName: '林晓雨', shiftPolicyName: '晚班', oldShiftPolicyName: '标准班' })
  // Sending the stored form back is allowed only for the same person; naming another one is
  // refused.
  expect((await admin.post(`${CHANGE}/modifyMyApply`, { ...stored, principalEmployeeNo: FENG })).message).toBe('workflow_changed')

  const { taskId } = await taskOf(manager, { appId })
  // A change for today needs an opinion. The refusal leaves the task open, so the same `taskId`
  // works in the next call.
  expect((await manager.post(`${CHANGE}/approve`, { appId, taskId })).message).toBe('approval_opinions')
  expect((await manager.post(`${CHANGE}/approve`, { appId, taskId, wfTaskComment: 'Evening release' })).code).toBe(200)
  expect(await clockIn()).toMatchObject({ shiftPolicyName: '晚班', timeIn: '13:00', timeOut: '21:30' })
  const { data: rows } = await admin.get(`${ROSTER}/findAppShiftList`, { page: 1, pageSize: 10, shiftDate: today, content: '林晓雨' })
  expect(rows).toMatchObject([{ employeeNo: 'E1001', shiftPolicy: 'LATE' }])
})

it('refuses a change that cannot be', async () => {
  // Each case spoils the otherwise valid change in one respect or two, and hands back the message
  // alone.
  const refused = async (who: Client, more: object) => (await who.post(`${CHANGE}/submitApply`, change(more))).message
  expect(await refused(employee, {})).toBe('adminscheduling_not-planner')
  expect(await refused(admin, { principalEmployeeNo: 'E9' })).toBe('adminscheduling_no-person')
  // Two failures come back in one message, joined by a semicolon.
  expect(await refused(admin, { shiftPolicy: 'NONE', shiftDate: '2020-01-01' })).toBe('adminscheduling_choose-schedul;adminscheduling_month-closed')
})

it('shows shifts to those who plan them and to those above', async () => {
  // A refused reading has no `data`, so the optional chaining turns it into undefined.
  const shiftOf = async (who: Client, employeeNo: string, more = {}) =>
    (await who.get(`${CHANGE}/findAppShift`, { employeeNo, shiftDate: '2031-06-02', ...more })).data?.shiftPolicy
  // The admin reads the shift as a planner and the manager as somebody above; the employee is
  // neither to this person.
  expect(await Promise.all([admin, manager, employee].map(who => shiftOf(who, FENG)))).toEqual(['OFFICE', 'OFFICE', undefined])
  expect(await shiftOf(manager, 'E1013')).toBeUndefined()
})

/**
 * June 2031 begins on a Sunday and has 21 weekdays, which makes 21 * 8 = 168 hours in the office
 * shift.
 */
const june = { startDate: '2031-06-01', endDate: '2031-06-30' }
const hours = async (who: Client, more: object) =>
  (await who.get(`${CHANGE}/findWorkHourAll`, { employeeNo: FENG, ...june, ...more })).data?.workHourAll

// Follows chosen days through their stages: loose under the user, adopted by a draft, submitted,
// and valid after approval. The steps build on each other, so their order matters.
it('keeps the days of a roster apart until it is approved', async () => {
  // Each pick sets a half shift of four hours, so the totals below drop by 4 for every picked day
  // in June.
  const pick = (appId: string, employeeNo = FENG, shiftDate = '2031-06-02', who = admin) =>
    who.post(`${ROSTER}/addAppData`, { appId, employeeNo, shiftDate, shiftPolicy: 'HALF' })
  const full = await hours(admin, {})
  expect(full).toBe(21 * 8)

  await pick('')
  // A colleague of another position, a day of the grid outside the month, and one that nobody can see there.
  await Promise.all([pick('', 'E1009'), pick('', FENG, '2031-07-01'), pick('', FENG, '2031-09-01')])
  // Leaving `appId` out reads only valid shifts, 168 hours. An empty one adds the user's loose
  // days, which gives 164.
  expect([await hours(admin, {}), await hours(admin, { appId: '' })]).toEqual([full, full - 4])

  const form = { position: MOBILE, month: '2031-06', remark: '' }
  const draft = (await admin.post(`${ROSTER}/tempDeposit`, form)).data.appId
  // The draft has taken over the days of its own people, so the loose view is back at 168 and the
  // draft shows 164.
  expect([await hours(admin, { appId: '' }), await hours(admin, { appId: draft })]).toEqual([full, full - 4])
  // This colleague holds another position, so the day stays loose and waits for a roster of that
  // position.
  expect(await hours(admin, { appId: '', employeeNo: 'E1009' })).toBe(full - 4)
  expect((await pick(draft, FENG, '2031-06-03')).code).toBe(200)
  expect((await pick(draft, FENG, '2020-01-01')).message).toBe('adminscheduling_month-closed')

  const { appId } = (await admin.post(`${ROSTER}/submitApply`, form)).data
  // Submitting the same position and month takes up the draft, with the days already gathered
  // under its id.
  expect(appId).toBe(draft)
  expect((await admin.post(`${ROSTER}/submitApply`, { ...form, appId, month: '2031-07' })).message).toBe('workflow_already-filed')
  expect((await pick(appId, FENG, '2031-06-04', manager)).message).toBe('adminscheduling_not-planner')

  const { data } = await manager.post('/biz/io_admin_scheduling/getMbList', { appId, position: MOBILE, ...june })
  expect(data.specifiedHours).toBe(full)
  // Two picked days in June now count for the one person, 168 - 8 = 160. The pick for July lies
  // outside the range asked for.
  expect(data.list.map((row: Record<string, unknown>) => [row.employeeNo, row.workHourAll])).toEqual([['E1001', full], ['E1008', full], [FENG, full - 8]])
  // A submitted roster still changes nothing that is valid.
  expect(await hours(admin, {})).toBe(full)

  expect((await manager.post(`${ROSTER}/approve`, { appId })).code).toBe(200)
  expect((await pick(appId)).message).toBe('workflow_not-allowed')
  expect(await hours(employee, { employeeNo: 'E1001' })).toBe(full)
  expect(await hours(admin, {})).toBe(full - 8)
  const valid = async (shiftDate: string) => (await admin.get(`${CHANGE}/findAppShift`, { employeeNo: FENG, shiftDate })).data.shiftPolicy
  // The calendar of June 2031 shows 42 days, from 1 June to 12 July. So 1 July is carried out with
  // the roster, while 1 September is dropped and keeps the office shift.
  expect([await valid('2031-07-01'), await valid('2031-09-01')]).toEqual(['HALF', 'OFFICE'])
})
