/** A row of the calendar: a leave, overtime, or an entry that somebody wrote. */
export interface ScheduleItem {
  sTypeKey: string
  schedTitle: string
  schedContent: string
  /** "yyyy-MM-dd HH:mm:ss.0" */
  startDatetime: string
  endDatetime: string
  /** The day on which the row stands, and a time. */
  startDateTimeDetail?: string
  endDateTimeDetail?: string
  /** Employee numbers joined by ",". */
  acceptNo: string
  urgentKey: string
  /** 0 none, 1 by mail, 2 by text message, 3 both. */
  reminderMethod: number
  isAlertNow: number | string
  /** Hours ":" minutes, or empty. */
  beforeRemind: string
  endRemind: string
  createrNo: string
}

/** How long before to remind. */
interface Lead { isOn: boolean, hours: string, minutes: string }

/** What the editor's controls show of an entry. */
export interface Controls {
  startDay: string
  startTime: string
  endDay: string
  endTime: string
  byMail: boolean
  bySms: boolean
  isAlertNow: boolean
  beforeStart: Lead
  beforeEnd: Lead
}

export const emptyEntry = (createrNo: string): ScheduleItem => ({
  sTypeKey: '',
  schedTitle: '',
  schedContent: '',
  startDatetime: '',
  endDatetime: '',
  acceptNo: '',
  urgentKey: '',
  reminderMethod: 0,
  isAlertNow: 0,
  beforeRemind: '',
  endRemind: '',
  createrNo,
})

function leadOf(text?: string): Lead {
  const [hours = '', minutes = ''] = (text ?? '').split(':')
  return { isOn: Boolean(text), hours, minutes }
}

const leadText = ({ isOn, hours, minutes }: Lead) => isOn ? `${hours}:${minutes}` : ''

export const controlsOf = ({ startDatetime, endDatetime, reminderMethod, isAlertNow, beforeRemind, endRemind }: ScheduleItem): Controls => ({
  startDay: (startDatetime ?? '').slice(0, 10),
  startTime: (startDatetime ?? '').slice(11, 16),
  endDay: (endDatetime ?? '').slice(0, 10),
  endTime: (endDatetime ?? '').slice(11, 16),
  byMail: [1, 3].includes(Number(reminderMethod)),
  bySms: [2, 3].includes(Number(reminderMethod)),
  isAlertNow: String(isAlertNow) === '1',
  beforeStart: leadOf(beforeRemind),
  beforeEnd: leadOf(endRemind),
})

/** From when to when on its day. */
export function spanOf(entry: ScheduleItem): string {
  const { startTime, endTime } = controlsOf(entry)
  return `${startTime}-${endTime}`
}

/** The fields of the entry that the controls stand for. */
export const fieldsOf = (controls: Controls) => ({
  startDatetime: `${controls.startDay} ${controls.startTime}:00.0`,
  endDatetime: `${controls.endDay} ${controls.endTime}:00.0`,
  reminderMethod: Number(controls.byMail) + 2 * Number(controls.bySms),
  isAlertNow: controls.isAlertNow ? '1' : '0',
  beforeRemind: leadText(controls.beforeStart),
  endRemind: leadText(controls.beforeEnd),
})

const REQUIRED: [field: keyof ScheduleItem, message: string][] = [
  ['acceptNo', 'schedule_select_acceptno'],
  ['schedTitle', 'schedule_title'],
  ['urgentKey', 'schedule_urgentKey'],
]

/** The first thing that is missing, as a message key. */
export const missingIn = (entry: ScheduleItem) => REQUIRED.find(([field]) => !entry[field])?.[1]

const RECORDS = ['clockIn', 'attendanceShift', 'OT', 'Leave']
/** Whether somebody wrote the row; the others come from requests and clocks. */
export const isEntry = ({ sTypeKey }: ScheduleItem) => !RECORDS.includes(sTypeKey)
