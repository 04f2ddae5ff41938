// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

/**
 * The default entry covers four days, 30 May to 2 June, and crosses the end of the month on
 * purpose of the span below.
 */
const entry = (more = {}) => ({
  sTypeKey: 'visit', schedTitle: 'Fair', startDatetime: '2031-05-30 09:00:00.0', endDatetime: '2031-06-02 17:00:00.0', acceptNo: 'E1002', urgentKey: 'normal', ...more,
})
/**
 * The end is not part of the span, so 1 June itself is already outside and two of the four days
 * remain.
 */
const may = { startDate: '2031-05-01 00:00:00.0', endDate: '2031-06-01 00:00:00.0' }

it('shows an entry on each of its days, to its maker and to those it is for', async () => {
  const [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
  expect((await employee.post('/biz/schedDaily/addDaily', entry())).code).toBe(200)
  const rowsOf = async (who: typeof employee) => (await who.get('/biz/schedDaily/mbfindListView', may)).data

  const rows = await rowsOf(employee)
  expect(rows.map((row: Record<string, string>) => [row.startDateTimeDetail, row.endDateTimeDetail])).toEqual([
    ['2031-05-30 09:00:00.0', '2031-05-30 17:00:00.0'],
    ['2031-05-31 09:00:00.0', '2031-05-31 17:00:00.0'],
  ])
  // The manager sees the entry through acceptNo, while the second user neither wrote it nor is
  // named in it.
  expect(await rowsOf(manager)).toHaveLength(2)
  expect(await rowsOf(second)).toEqual([])

  expect((await manager.post('/biz/schedDaily/editDaily', { ...rows[0], schedTitle: 'Mine' })).message).toBe('schedule_not-yours')
  // An empty acceptNo splits into one empty number, which belongs to no employee, so it is a
  // fault.
  expect((await employee.post('/biz/schedDaily/editDaily', { ...rows[0], schedTitle: '', acceptNo: '' })).message).toBe('schedule_title;schedule_select_acceptno')
  const backwards = { ...rows[0], endDatetime: '2031-05-01 08:00:00.0' }
  expect((await employee.post('/biz/schedDaily/editDaily', backwards)).code).toBe(200)
  // An end before the start is accepted. The entry then appears on its first day only, with the
  // end's clock time set on that day.
  expect(await rowsOf(employee)).toMatchObject([{ endDateTimeDetail: '2031-05-30 08:00:00.0' }])
})
