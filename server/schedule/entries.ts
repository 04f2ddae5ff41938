import { type Employee, employeeByNo } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import type { Text } from '../language'

/** An entry of a calendar, as its maker wrote it. */
export interface Entry {
  id: string
  sTypeKey: string
  schedTitle: string
  schedContent: string
  /** "yyyy-MM-dd HH:mm:ss.0". The end may lie before the start. */
  startDatetime: string
  endDatetime: string
  /** Employee numbers joined by ",". */
  acceptNo: string
  urgentKey: string
  reminderMethod: number
  isAlertNow: number | string
  beforeRemind: string
  endRemind: string
  createrNo: string
}

export const entryTypes: { key: string, name: Text }[] = [
  { key: 'meeting', name: ['会议', 'Meeting'] },
  { key: 'task', name: ['工作安排', 'Task'] },
  { key: 'visit', name: ['外出拜访', 'Visit'] },
  { key: 'private', name: ['个人事务', 'Private'] },
]

export const urgencies: { key: string, name: Text }[] = [
  { key: 'normal', name: ['普通', 'Normal'] },
  { key: 'urgent', name: ['紧急', 'Urgent'] },
  { key: 'critical', name: ['非常紧急', 'Critical'] },
]

const entries = new Map<string, Entry>()
let lastId = 0

const isMoment = (value: unknown) => /^20\d\d-\d\d-\d\d \d\d:\d\d:\d\d/.test(String(value))
const text = (value: unknown) => String(value ?? '')

/** What speaks against an entry. */
export function faultsOf(sent: Partial<Entry>): string[] {
  return [
    !text(sent.schedTitle).trim() && 'schedule_title',
    !(isMoment(sent.startDatetime) && isMoment(sent.endDatetime)) && 'schedule_no-time',
    !text(sent.acceptNo).split(',').every(employeeByNo) && 'schedule_select_acceptno',
  ].filter(key => typeof key === 'string')
}

export function store(sent: Partial<Entry>, creator: Employee, id = `S${++lastId}`): void {
  entries.set(id, {
    id,
    sTypeKey: text(sent.sTypeKey),
    schedTitle: text(sent.schedTitle),
    schedContent: text(sent.schedContent),
    startDatetime: text(sent.startDatetime),
    endDatetime: text(sent.endDatetime),
    acceptNo: text(sent.acceptNo),
    urgentKey: text(sent.urgentKey),
    reminderMethod: Number(sent.reminderMethod) || 0,
    isAlertNow: sent.isAlertNow ?? 0,
    beforeRemind: text(sent.beforeRemind),
    endRemind: text(sent.endRemind),
    createrNo: creator.employeeNo,
  })
}

export const entryById = (id: string) => entries.get(id)

/** The entries that somebody wrote or is invited to. */
export const entriesOf = ({ employeeNo }: Employee) =>
  [...entries.values()].filter(({ createrNo, acceptNo }) => createrNo === employeeNo || acceptNo.split(',').includes(employeeNo))

const LONGEST = 366

/** Every day from the start of something to its end, within a span whose end is not part of it. */
export function daysOf({ startDatetime, endDatetime }: Pick<Entry, 'startDatetime' | 'endDatetime'>, from: string, until: string): string[] {
  const first = startDatetime.slice(0, 10)
  const last = endDatetime.slice(0, 10)
  return Array.from({ length: LONGEST }, (_, index) => dayOf(addDays(new Date(`${first}T00:00`), index)))
    .filter((day, index) => (index === 0 || day <= last) && `${day} 00:00:00.0` >= from && `${day} 00:00:00.0` < until)
}
