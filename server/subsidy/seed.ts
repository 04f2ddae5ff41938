/*
 * Files sample subsidies: some wait for the manager, one is settled with "rebut", and two past
 * years hold finished ones. Each is filed with a time in the past and, where it is decided,
 * settled at a later one.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF, SAMPLE_PICTURE } from '../files/samples'
import { dayOf } from '../kit/time'
import { director, file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { subsidyProcess } from './process'

const form = (subsidyItem: string, subsidyAmount: string, remark: string, more = {}) => ({ subsidyItem, subsidyAmount, remark, ...more })

/** What waits for the manager: with and without an opinion, and with receipts that he has to open. */
const waiting = (): [who: Employee, minutes: number, form: object][] => [
  [person('E1008'), 50, form('meal', '60.000', '加班晚餐', { subsidyStart: dayOf(workday(-1)) })],
  [person('E1009'), 80, form('meal', '45.000', '周末值班午餐')],
  [person('E1010'), 130, form('transport', '86.500', '深夜打车回家', { attachmentList: [{ attachment: SAMPLE_PICTURE, remark: '出租车票' }] })],
  [person('E1011'), 400, form('phone', '260.000', '出差期间国际漫游', { subsidyStart: dayOf(workday(-9)), subsidyEnd: dayOf(workday(-5)) })],
  [lin, 1600, form('housing', '1800.000', '租房补贴', { attachmentList: [{ attachment: SAMPLE_PDF, remark: '租房合同' }] })],
]

export function seedSubsidies(): void {
  for (const [who, minutes, filled] of waiting())
    file(subsidyProcess, who, { ...filled }, minutesAgo(minutes))

  const unclear = file(subsidyProcess, lin, form('transport', '150.000', '打车'), minutesAgo(6000))
  settle(unclear, manager, 'rebut', minutesAgo(5600), '请附上发票。')

  const thisYear = new Date().getFullYear()
  // Each pair is a year and its number of applications: eleven for last year, two for the year
  // before.
  for (const [year, count] of [[thisYear - 1, 11], [thisYear - 2, 2]]) {
    for (let index = 0; index < count; index++) {
      // Months count from 0, so the series starts from 5 February at 10:20.
      const day = workday(index * 25, new Date(year, 1, 5, 10, 20))
      // Hot-weather money was paid for the last time two years ago.
      const isHousing = index % 4 === 3
      // Every fourth one is housing: indexes 3 and 7 last year. The year before has only indexes 0
      // and 1, so both are for hot weather.
      const item = isHousing ? 'housing' : year === thisYear - 2 ? 'heat' : 'meal'
      const appId = file(subsidyProcess, lin, form(item, isHousing ? '1500.000' : '200.000', '', { subsidyStart: dayOf(day) }), day)
      // 200 and 1500 both stay within the usual amounts of their types, so no opinion is passed.
      // Only 1500 is above 1000 and needs the director as well, after the manager.
      settle(appId, manager, 'agree', later(day, 600))
      if (isHousing)
        settle(appId, director, 'confirm', later(day, 1900))
    }
  }
}
