/*
 * Fills the overtime lists with sample applications. They are filed and settled through the same
 * process as real ones, with times in the past, so waiting, returned and older entries all appear.
 */
import type { Employee } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { overtimeProcess } from './process'
import { optionsFor } from './types'

type Evening = [day: Date, from: string, to: string, reason: string]

/**
 * Takes the first option the person has, such as `time-off`. Without options, splitting the empty
 * string still yields an empty string.
 */
const form = (who: Employee, [day, otStartTime, otEndTime, otReason]: Evening) =>
  ({ shiftDate: dayOf(day), otStartTime, otEndTime, otReason, otApplyOptions: optionsFor(who).otApplyOptionsAll.split(',')[0] })

/** The Saturday before a day. */
const saturday = (date: Date) => addDays(date, -1 - date.getDay() % 7)

/** What waits for the manager. */
const waiting = (): [who: Employee, minutes: number, evening: Evening][] => [
  [person('E1008'), 35, [workday(-1), '18:30', '21:00', '配合客户紧急上线']],
  [person('E1010'), 95, [workday(-2), '19:00', '01:30', '夜间数据迁移']],
  [person('E1009'), 240, [workday(-2), '18:30', '20:30', '赶制发布会图片']],
  [person('E1011'), 900, [saturday(new Date()), '09:00', '17:00', '周末用户调研']],
  [lin, 1500, [workday(-3), '18:30', '20:00', '修复线上问题']],
]

export function seedOvertime(): void {
  // The minutes set when each was filed. The one from 19:00 to 01:30 lasts 6.5 hours and so needs
  // the head of department too.
  for (const [who, minutes, evening] of waiting())
    file(overtimeProcess, who, form(who, evening), minutesAgo(minutes))

  const unclear = file(overtimeProcess, lin, form(lin, [workday(-6), '18:30', '22:30', '加班']), minutesAgo(7000))
  settle(unclear, manager, 'rebut', minutesAgo(6500), '请写明做了什么。')

  const lately = file(overtimeProcess, lin, form(lin, [workday(-8), '18:30', '20:30', '演示环境准备']), minutesAgo(11_000))
  settle(lately, manager, 'agree', minutesAgo(10_500), '辛苦了')

  const thisYear = new Date().getFullYear()
  // Thirteen for last year and three for the year before give the year filter something to tell
  // apart.
  for (const [year, count] of [[thisYear - 1, 13], [thisYear - 2, 3]]) {
    for (let index = 0; index < count; index++) {
      // Month 1 is February, as months count from 0.
      const day = workday(index * 20, new Date(year, 1, 3, 21, 10))
      // Indexes 0, 3, 6 and so on end at 21:30, the others at 20:30.
      const appId = file(overtimeProcess, lin, form(lin, [day, '18:30', index % 3 ? '20:30' : '21:30', '版本发布']), day)
      settle(appId, manager, 'agree', later(day, 700), '辛苦了')
    }
  }
}
