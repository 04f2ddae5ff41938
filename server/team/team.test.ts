/*
 * Checks the manager's team calls through three signed-in clients, from who may see whom to shift
 * plans and daily statuses. Test data is written straight into the attendance and workflow
 * modules, then read back over the routes. The tests share that state: what one plans or clocks on
 * DAY is still there for the next, so new records on that day can shift the expected counts.
 */
import { expect, it } from 'vitest'
import { clockDay } from '../attendance/cards'
import { planShift, shiftByKey } from '../attendance/shifts'
import { dayOf } from '../kit/time'
import { places } from '../map/places'
import { errandProcess } from '../errand/process'
import { type Client, signIn } from '../testClient'
import { file, lin, person, settle } from '../workflow/sample'

/** A Wednesday, when two of the team had not joined yet. */
const DAY = '2025-03-19'

/**
 * Signing in happens once for the file, before any test runs; the three clients only differ in the
 * token they hold.
 */
const [employee, lead, head] = await Promise.all(['employee', 'manager', 'second'].map(signIn))

it('shows managers everybody below, and nobody else', async () => {
  // Page 3 lies beyond the lead's 18 people at 15 to a page, so this also shows that total counts
  // everybody and not just the rows of the page.
  const total = async (client: Client) => (await client.get('/biz/myAppTeam/getMyTeam', { filterColumn: '', page: 3, pageSize: 15 })).total
  expect(await Promise.all([employee, lead, head].map(total))).toEqual([0, 18, 31])
  const { data: top } = await head.get('/biz/myAppTeam/getMyTeamTree')
  expect(top).toMatchObject({ employeeNo: 'E1003', parentId: '', employeeNumber: 31 })
  // The tree nests: only direct reports stand here, although the head has 31 people below in all.
  expect(top.childTree.map(({ employeeNo }: { employeeNo: string }) => employeeNo)).toEqual(['E1002', 'E1012', 'E1019'])

  const calls = ['/biz/myAppTeam/getMyTeamTreeInfo', '/biz/hrOrgPer/selectLabel', '/biz//mbTeamAttendance/findAtDetail']
  const codes = (client: Client, employeeNo: string) =>
    Promise.all(calls.map(async call => (await client.get(call, { searchDate: DAY, employeeNo })).code))
  expect(await codes(lead, 'E1049')).toEqual([200, 200, 200])
  // E1003 is the head from the tree above, so the lead is asking about somebody higher up, and
  // each of the three calls must refuse.
  expect(await codes(lead, 'E1003')).toEqual([10000, 10000, 10000])
  expect(await codes(employee, 'E1008')).toEqual([10000, 10000, 10000])
})

it('shows the plan of a month, and none that nobody has made', async () => {
  planShift(lin, DAY, shiftByKey('LATE')!)
  planShift(person('E1008'), DAY, shiftByKey('OFF')!)
  const list = async (month: string, content = '') => (await lead.get('/biz/myAppTeam/findAppShiftList', { month, content })).data
  const days = await list('2025-03')
  expect(days).toHaveLength(31)
  // The list starts with the first of the month, so index 18 is the 19th and index 14 below is the
  // 15th.
  expect(days[18]).toMatchObject({ shiftDate: DAY, datename: '星期三', shiftNum: 15 })
  expect(days[18].infoList.slice(0, 2)).toMatchObject([{ shiftPolicy: 'LATE' }, { shiftPolicy: 'OFF' }])
  // A day without a plan still lists the person, with empty strings for the shift.
  expect(days[14].infoList[0]).toMatchObject({ employeeName: '林晓雨', shiftPolicy: '', shiftPolicyName: '' })
  expect((await list('2025-03', '林'))[18].infoList).toHaveLength(1)
  // When the name matches nobody the whole list is empty, rather than 31 days without people.
  expect(await list('2025-03', '周雅琴')).toEqual([])
  // This January is at least a year away, far beyond the 69 days ahead that the sample plan
  // covers.
  expect(await list(`${new Date().getFullYear() + 2}-01`)).toEqual([])
})

it('tells who was in which status', async () => {
  const [late, forgetful, absent, out] = ['E1051', 'E1052', 'E1011', 'E1050'].map(person)
  clockDay(late, DAY, '09:20:00', '18:02:00')
  clockDay(forgetful, DAY, '08:55:00')
  clockDay(absent, DAY)
  // No clock times here either, as for the absent one. The approved errand below is what keeps
  // E1050 out of the absence list.
  clockDay(out, DAY)
  const { address } = places[0]
  settle(file(errandProcess, out, { outDate: DAY, outStartTime: '09:00', outEndTime: '14:00', outPlace: address }, new Date(`${DAY}T08:00`)), person('E1049'), 'agree', new Date(`${DAY}T08:30`), '好')

  const names = async (status: string) =>
    (await lead.get('/biz/mbTeamAttendance/findByEmployee', { searchDate: DAY, searchValue: '', status })).data.atInfoList.map(({ employeeNo }: { employeeNo: string }) => employeeNo)
  expect(await names('isNotAbsence')).toEqual(['E1011'])
  expect(await names('isNotMissCard')).toContain('E1052')
  // Statuses joined by a comma widen the search: one person matches the first, the other the
  // second.
  expect(await names('isNotLateArrivals,isNotGoOut')).toEqual(expect.arrayContaining(['E1051', 'E1050']))
  // An empty status means everybody, here the 18 of the team less the two who had not joined by
  // DAY.
  expect(await names('')).toHaveLength(16)

  const { data: counts } = await lead.get('/biz/mbTeamAttendance/findByStatus', { searchDate: DAY })
  expect(counts).toMatchObject({ absenceCount: 1, goOutCount: 1, totalCount: 16 })
  const { data: rows } = await lead.get('/biz/mbTeamAttendance/findNormalDetail', { searchDate: DAY, status: 'isNormal' })
  // Compares two routes with each other instead of a fixed number, so both must sort people by the
  // same rule.
  expect(rows).toHaveLength(counts.normal)

  const { data: day } = await lead.get('/biz//mbTeamAttendance/findAtDetail', { searchDate: DAY, employeeNo: 'E1050' })
  // The errand from 09:00 to 14:00 makes the 5 hours.
  expect(day).toMatchObject({ absenceTimes: 0, goOutHours: 5, atProcessInfo: [{ processkey: 'pubrls', statustran: '已通过', endDateTime: `${DAY} 14:00` }] })
})

it('has somebody in each status today, once the night is over', async () => {
  const { data } = await lead.get('/biz/mbTeamAttendance/findByStatus', { searchDate: dayOf(new Date()) })
  const known = ['normal', 'lateArrivalsCount', 'leaveCount', 'goOutCount', 'otCount']
  // The sample night round ends at 02:00, so these three are only asked for after that hour.
  const later = new Date().getHours() < 2 ? [] : ['leaveEarlyCount', 'missCardCount', 'absenceCount']
  // A count of zero and a missing field both stay in the list, so a failure names the statuses
  // that nobody has.
  expect([...known, ...later].filter(field => !data[field])).toEqual([])
})
