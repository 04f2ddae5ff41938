import type { Employee } from '../company/people'
import type { Text } from '../language'

export interface OvertimeForm {
  otType: string
  otHours: number
  /** "yyyy-MM-dd", and two times as "HH:mm"; an end before its start lies on the next day. */
  shiftDate: string
  otStartTime: string
  otEndTime: string
  /** Keys joined by ",". */
  otApplyOptions: string
  otReason: string
  attachment: string
  ccEmployeeNos: string
}

export const overtimeTypes: { key: string, name: Text }[] = [
  { key: 'WD', name: ['工作日加班', 'Working day'] },
  { key: 'WE', name: ['周末加班', 'Weekend'] },
  { key: 'HD', name: ['节假日加班', 'Public holiday'] },
]

export const typeName = (key: string) => overtimeTypes.find(type => type.key === key)?.name ?? ['', ''] satisfies Text

const HOLIDAYS = ['01-01', '05-01', '10-01', '10-02', '10-03']

export function typeOn(day: string): string {
  if (HOLIDAYS.includes(day.slice(5)))
    return 'HD'
  return new Date(`${day}T00:00`).getDay() % 6 === 0 ? 'WE' : 'WD'
}

/** Hours between two times, past midnight if need be, in halves. */
export function hoursBetween(start: string, end: string): number {
  const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))
  return Math.round(((minutes(end) - minutes(start) + 1440) % 1440) / 30) / 2
}

/** How overtime is made good. Heads choose several ways, engineers one; in the office it always gives time off. */
export function optionsFor({ unitId, account }: Employee): { otApplyOptionsAll: string, otApplyOptionsType: string | null } {
  if (account === 'manager' || account === 'second')
    return { otApplyOptionsAll: 'time-off,pay,meal', otApplyOptionsType: 'mul' }
  if (unitId.startsWith('rd') || unitId.startsWith('sa'))
    return { otApplyOptionsAll: 'time-off,pay', otApplyOptionsType: 'single' }
  return { otApplyOptionsAll: '', otApplyOptionsType: null }
}
