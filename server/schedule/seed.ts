/*
 * Puts sample entries into the calendar: five weekly meetings, a task with a reminder, a customer
 * visit and a training over two days. `seedSchedule` says who, what and when, and `write` turns
 * that into the record that `store` takes. Days are offsets handed to `workday`, not fixed dates.
 */
import type { Employee } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import { lin, manager, workday } from '../workflow/sample'
import { store } from './entries'

interface Sample { who: Employee, type: string, title: string, day: Date, days?: number, from: string, to: string, accept: string, content?: string, reminds?: boolean }

/**
 * `days` counts the first day too, so the end falls on `day` plus `days - 1`: 2 ends on the day
 * after the start, and the default of 1 keeps both times on one date.
 */
function write({ who, type, title, day, days = 1, from, to, accept, content = '', reminds = false }: Sample): void {
  store({
    sTypeKey: type,
    schedTitle: title,
    schedContent: content,
    startDatetime: `${dayOf(day)} ${from}:00.0`,
    endDatetime: `${dayOf(addDays(day, days - 1))} ${to}:00.0`,
    acceptNo: accept,
    urgentKey: reminds ? 'urgent' : 'normal',
    reminderMethod: reminds ? 3 : 0,
    beforeRemind: reminds ? '0:30' : '',
  }, who)
}

export function seedSchedule(): void {
  const team = 'E1001,E1008,E1009,E1010'
  for (const week of [-2, -1, 0, 1, 2])
    write({ who: manager, type: 'meeting', title: '移动组周会', day: workday(week * 7), from: '10:00', to: '11:00', accept: team })

  write({ who: lin, type: 'task', title: '版本发布检查', content: '核对更新说明，确认回滚步骤。', day: workday(0), from: '15:30', to: '16:30', accept: 'E1001', reminds: true })
  write({ who: lin, type: 'visit', title: '客户现场演示', day: workday(4), from: '14:00', to: '17:00', accept: 'E1001,E1002' })
  write({ who: lin, type: 'meeting', title: '技术培训', day: workday(-9), days: 2, from: '09:30', to: '17:30', accept: 'E1001,E1008' })
}
