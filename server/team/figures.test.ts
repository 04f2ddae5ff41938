// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

let employee: Client
let manager: Client

// The two sessions are shared by all tests here, and what one test files is still there for the
// next. That is why the overtime totals use a month of their own.
beforeAll(async () => {
  [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
})

/**
 * Hands back the data alone, so a refused request shows up as a mismatch in the data and not as a
 * code.
 */
const figures = async (who: Client, call: string, query: object) => (await who.get(`/biz/myAppTeam/${call}`, { ...query })).data
/**
 * The name of the employee who files everything here, as the search has to find it.
 */
const filterColumn = '林晓雨'

// Every case files a form, has it approved and reads one figure. The leave runs from Friday 13:00
// to Monday 12:00, so Saturday and Sunday are left out, and both remaining days show the length of
// the whole leave, 1 day. The trip from 30 May to 2 June counts 4 days, although two of them lie
// in June.
it.each([
  {
    kind: 'an evening past the shift',
    file: '/biz/mbOT/addEoverApplication',
    approve: '/biz/mbOT/mbApprove',
    form: { shiftDate: '2031-05-08', otStartTime: '18:00', otEndTime: '20:30', otApplyOptions: 'pay' },
    call: 'getMyTeamOtInfo',
    expected: [{ shiftDate: '2031-05-08', datename: '星期四', otNum: 1, infoList: [{ otHours: 2.5, otTypeName: '工作日加班', otStartTime: '18:00' }] }],
  },
  {
    kind: 'a leave over a weekend, on its working days',
    file: '/biz/mbLeave/mbSubmitApply',
    approve: '/biz/mbLeave/mbApprove',
    form: { leaveCode: 'SL', startDate: '2031-05-09 13:00', endDate: '2031-05-12 12:00' },
    call: 'getMyTeamLeaveInfo',
    expected: ['2031-05-09', '2031-05-12'].map(leaveStartDate =>
      ({ leaveStartDate, leaveNum: 1, infoList: [{ otHours: 1, unitName: '天', startTime: '05-09 13:00', endTime: '05-12 12:00' }] })),
  },
  {
    kind: 'a trip, before anybody knows what it came to',
    file: '/biz/MbBusiness/submitApply',
    approve: '/biz/MbBusiness/mbApprove',
    form: { cityKey: 'Haizhou', vehicle: 'Train', singleBudget: '900', totalBudget: '900', startDate: '2031-05-30 08:00:00', endDate: '2031-06-02 18:00:00' },
    call: 'getMyTeamBusInfo',
    expected: [{ departmentName: '移动组', peopleNum: 1, busInfoList: [{ employeeNo: 'E1001', busCount: 1, busSum: 4 }] }],
  },
  {
    kind: 'an errand of a whole day, before the director takes note',
    file: '/workflow/mbPubrls/submitApply',
    approve: '/workflow/mbPubrls/mbApprove',
    form: { outDate: '2031-05-08', outStartTime: '09:00', outEndTime: '17:30', outPlace: 'Pier' },
    call: 'getMyTeamCompanyOut',
    expected: [{ outDate: '2031-05-08', weekday: '星期四', peopleNum: 1, detailList: [{ outHours: 8.5, outPlace: 'Pier' }] }],
  },
  {
    kind: 'a missed card',
    file: '/biz/mbCRA/addSupplementCard',
    approve: '/biz/mbCRA/mbApprove',
    form: { date: '2021-05-08', cardTimeNew: '18:20', machine: 'Exit', remark: 'Phone was empty' },
    call: 'getMyTeamCRAByNum',
    expected: [{ departmentName: '移动组', craNum: 1, craInfoList: [{ employeeNo: 'E1001', craCount: 1 }] }],
  },
])('counts $kind once it is approved', async ({ file, approve, form, call, expected }) => {
  // The month comes from the first value in the form that looks like a date, so 2031-05-30
  // 08:00:00 gives 2031-05. A new case needs such a value, or the slice fails.
  const month = Object.values(form).find(value => /^20\d\d-/.test(value))!.slice(0, 7)
  const reference = (await employee.post(file, form)).data
  // A request that is merely filed must not count. This also needs the month to be free of seeded
  // entries for that call.
  expect(await figures(manager, call, { month })).toEqual([])

  const { taskId } = await taskOf(manager, reference)
  expect((await manager.post(approve, { ...reference, taskId, wfTaskComment: 'Fine' })).code).toBe(200)
  expect(await figures(manager, call, { month, filterColumn })).toMatchObject(expected)
  // Searching for somebody else must not bring up the same figures, which shows that the filter is
  // applied.
  expect(await figures(manager, call, { month, filterColumn: '郑思涵' })).not.toMatchObject(expected)
  // The employee has no team, and their own requests don't count as a team's.
  expect(await figures(employee, call, { month })).toEqual([])
})

it('counts people once, and hours by type', async () => {
  const query = { month: '2032-05' }
  // A Monday, a Saturday and a Sunday, with 2, 4 and 1 hours. That makes 2 hours on working days
  // and 5 at weekends, 7 in all.
  for (const [shiftDate, otEndTime] of [['2032-05-03', '20:00'], ['2032-05-08', '22:00'], ['2032-05-09', '19:00']]) {
    const { appId } = (await employee.post('/biz/mbOT/addEoverApplication', { shiftDate, otStartTime: '18:00', otEndTime, otApplyOptions: 'pay' })).data
    await manager.post('/biz/mbOT/mbApprove', { appId })
  }
  // Three evenings by the same person count as one person with overtime, out of a team of 18.
  expect(await figures(manager, 'getMyTeamOtStatistical', query)).toEqual({ numberOfEmployees: 18, numberOfOvertime: 1, totalOthers: 7 })
  const details = [{ otTypeName: '工作日加班', otHours: 2 }, { otTypeName: '周末加班', otHours: 5 }]
  expect(await figures(manager, 'getMyTeamLeaveChart', query)).toMatchObject({ details, total: 7 })
  // Here otNum counts the evenings, so it is 3 where the figure above was 1.
  expect(await figures(manager, 'getLeaveEmployeeStatistics', query)).toMatchObject([{ otNum: 3, otHours: 7, infoList: details }])
})

it('tells a manager about nobody outside the team', async () => {
  const month = '2031-05'
  const second = await signIn('second')
  // The trip is the one filed and approved in the table of cases above, so this test depends on
  // that one having run. Both managers have the employee in their team; the employee asks about
  // their own number and gets nothing.
  for (const [who, trips] of [[manager, 1], [second, 1], [employee, 0]] as const)
    expect(await figures(who, 'getMyTeamBusDetail', { month, employeeNo: 'E1001' })).toHaveLength(trips)
  expect(await figures(employee, 'getMyTeamCRAInfoList', { month: '2021-05', employeeNo: 'E1001' })).toEqual([])
  // The department has people, as the next line shows with 7 rows, but none of them are in this
  // manager's team.
  expect(await figures(manager, 'getMyTeamLeaveBalance', { department: 'rd-srv' })).toEqual([])
  expect(await figures(second, 'getMyTeamLeaveBalance', { department: 'rd-srv' })).toHaveLength(7)
})
