/*
 * Files sample batches of overtime for several people and settles some of them. Each evening
 * passes through readLine, like a line sent by the app. The lines have to be stored as the
 * person's next batch before filing, since the process takes them from there.
 */
import type { Employee } from '../company/people'
import { dayOf } from '../kit/time'
import { optionsFor } from '../overtime/types'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { type BatchLine, readLine } from './lines'
import { batchProcess, keepNextLines } from './process'

type Evening = [day: string, from: string, to: string, reason: string, mealStickers?: string]

function lineOf(who: Employee, [shiftDate, otStartTime, otEndTime, otReason, mealStickers]: Evening): BatchLine {
  const otApplyOptions = optionsFor(who).otApplyOptionsAll.split(',')[0]
  // With false the hours come from the clock: 18:30 to 21:00 makes 2.5.
  const line = readLine({ shiftDate, otStartTime, otEndTime, otReason, mealStickers, otApplyOptions }, who, false)
  // A text is a list of faults. Throwing stops the seeding at once, with the person's name in the
  // message.
  if (typeof line === 'string')
    throw new Error(`The sample overtime of ${who.name[1]} is refused: ${line}`)
  return line
}

function fileBatch(who: Employee, remark: string, at: Date, evenings: Evening[]): string {
  keepNextLines(who, evenings.map(evening => lineOf(who, evening)))
  // E1008 filing on 2029-05-07 gets the batch number E100820290507.
  const appId = file(batchProcess, who, { batchNumber: who.employeeNo + dayOf(at).replaceAll('-', ''), remark }, at)
  // Otherwise the filed lines would turn up again in the person's next batch. The entry is
  // replaced, not emptied in place, so the application keeps its array.
  keepNextLines(who, [])
  return appId
}

const daysBack = (days: number) => dayOf(workday(-days))

/** A release week: long enough for the head of department. */
const week = (reason: string): Evening[] => [9, 8, 7, 6, 5].map(days => [dayOf(minutesAgo(days * 1440)), '18:30', '21:30', reason])

export function seedBatches(): void {
  fileBatch(person('E1008'), '迭代上线', minutesAgo(50), [
    [daysBack(8), '18:30', '21:00', '联调支付接口'],
    [daysBack(1), '19:00', '22:00', '上线值守'],
  ])
  fileBatch(person('E1010'), '性能优化', minutesAgo(130), [
    [daysBack(9), '18:30', '20:30', '启动耗时分析'],
    [daysBack(2), '18:30', '21:00', '图片缓存改造'],
  ])
  // Needs an opinion, and afterwards HR.
  fileBatch(person('E1011'), '节假日活动保障', minutesAgo(400), [[`${new Date().getFullYear()}-05-01`, '09:00', '15:00', '活动现场支持']])
  // Five evenings of three hours make 15, above the limit of 12, so the head of department follows
  // the team lead.
  fileBatch(person('E1009'), '新版本设计周', minutesAgo(1300), week('新版本界面走查'))

  fileBatch(manager, '季度规划', minutesAgo(700), [[daysBack(8), '18:30', '20:30', '整理季度计划', '1'], [daysBack(2), '18:30', '21:00', '评审方案', '0.5']])
  // The manager's agreement ends the first step; with 15 hours the head of department's is still
  // to come.
  settle(fileBatch(lin, '发布周', minutesAgo(4000), week('版本发布')), manager, 'agree', minutesAgo(3500), '辛苦了')
  // Three holiday hours skip the head of department but need HR after the manager, whose opinion
  // is required.
  const holiday = fileBatch(lin, '劳动节值班', minutesAgo(3000), [[`${new Date().getFullYear()}-05-01`, '09:00', '12:00', '线上值班']])
  settle(holiday, manager, 'agree', minutesAgo(2500), '同意')
  const unclear = fileBatch(lin, '客户演示', minutesAgo(8000), [[daysBack(16), '18:30', '20:30', '准备'], [daysBack(12), '18:30', '21:30', '演示环境']])
  settle(unclear, manager, 'rebut', minutesAgo(7500), '第二条请核对时间。')

  const thisYear = new Date().getFullYear()
  for (const [year, count] of [[thisYear - 1, 12], [thisYear - 2, 2]]) {
    for (let index = 0; index < count; index++) {
      // Month 0 is January: the evenings start from 8 January, 21:10, and lie 25 workdays apart.
      const day = workday(index * 25, new Date(year, 0, 8, 21, 10))
      // Filed a day after the evening. Indexes 0, 3, 6 and 9 last three hours, the others two.
      const appId = fileBatch(lin, '月度加班', later(day, 1440), [[dayOf(day), '18:30', index % 3 ? '20:30' : '21:30', '版本发布']])
      // Settled 2000 minutes after the evening, 560 after filing. Index 4 is reached just in the
      // year with twelve batches, so one of the fourteen is rejected.
      settle(appId, manager, index === 4 ? 'reject' : 'agree', later(day, 2000), '已核对')
    }
  }
}
