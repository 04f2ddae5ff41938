import { unwrap, wrap } from '@/common/handover'
import { goPage } from '@/platform/pageStack'
import { storage } from '@/platform/storage'

/** A person of the team on one day. */
export interface TeamAttendanceRow {
  employeeNo: string
  employeeName: string
  positionName: string
  uuid: string
  shiftPolicyName: string
  shiftGroupName: string
  showStartTime: string
  showEndTime: string
  isWorkMissCard: boolean
  isOffWorkMissCard: boolean
  isLateArrivals: boolean
  isLeaveEarly: boolean
  isAbsence: boolean
  lvInfo?: unknown[]
  goOutInfo?: unknown[]
  otInfo?: unknown[]
}

export interface AttendanceStatus {
  /** The field of the day's counts. */
  count: string
  /** Message keys; nobody bears a tag for being there. */
  label: string
  tag?: string
  color: string
  /** In the chart, where it differs. */
  sliceColor?: string
  /** What the list of its people, and the filter, call it. */
  barKey: string
  chipKey?: string
  isOn?: (row: TeamAttendanceRow) => boolean
}

const has = (entries?: unknown[]) => Boolean(entries?.length)

/** In the order in which chips and tags stand. */
export const statuses: AttendanceStatus[] = [
  { count: 'normal', label: 'team-attendance_normal', color: '#ffcf64', barKey: 'isNormal' },
  { count: 'missCardCount', label: 'team-attendance_miss', tag: 'team-attendance_leak', color: '#885027', barKey: 'isMissCard', chipKey: 'isNotMissCard', isOn: row => row.isWorkMissCard || row.isOffWorkMissCard },
  { count: 'lateArrivalsCount', label: 'team-attendance_be_late', tag: 'team-attendance_late', color: '#f74c55', barKey: 'isLateArrivals', chipKey: 'isNotLateArrivals', isOn: row => row.isLateArrivals },
  { count: 'leaveEarlyCount', label: 'team-attendance_leave_early', tag: 'team-attendance_early', color: '#0184ff', barKey: 'isLeaveEarly', chipKey: 'isNotLeaveEarly', isOn: row => row.isLeaveEarly },
  { count: 'absenceCount', label: 'team-attendance_absente', tag: 'team-attendance_is_absente', color: '#d8de31', sliceColor: '#000', barKey: 'isAbsence', chipKey: 'isNotAbsence', isOn: row => row.isAbsence },
  { count: 'leaveCount', label: 'team-attendance_take', tag: 'team-attendance_stop', color: '#21d96a', barKey: 'isLeave', chipKey: 'isNotBeLeave', isOn: row => has(row.lvInfo) },
  { count: 'goOutCount', label: 'team-attendance_go_out', tag: 'team-attendance_out', color: '#aa77ff', barKey: 'isGoOut', chipKey: 'isNotGoOut', isOn: row => has(row.goOutInfo) },
  { count: 'otCount', label: 'team-attendance_over', tag: 'team-attendance_add', color: '#fb8929', barKey: 'isOt', chipKey: 'isNotOt', isOn: row => has(row.otInfo) },
]

const colorOf = (count: string) => statuses.find(status => status.count === count)!.color
export const OVERTIME = colorOf('otCount')
export const LEAVE = colorOf('leaveCount')
export const OUT = colorOf('goOutCount')

/** A day as the next page shows it. */
export interface ShownDay {
  /** "yyyy-MM-dd" */
  searchDate: string
  currentDate: string
  /** The day of the week. */
  day: string
}

export interface AttendanceStatusRef extends ShownDay { name: string, status: string }
export interface AttendanceDayRef extends ShownDay { employeeNo: string }

export const STATUS_LIST = 'attendance-list'
export const DAY_DETAILS = 'attendance-details'

function open(key: string, record: object, page: string): void {
  storage.write(key, wrap(record))
  void goPage(page)
}

export const openStatus = (status: AttendanceStatusRef) => open(STATUS_LIST, status, '/pages/attendanceList/attendanceList')
export const openDay = (day: AttendanceDayRef) => open(DAY_DETAILS, day, '/pages/attendanceDetails/attendanceDetails')

export const handedOver = <T>(key: string) => unwrap<T>(storage.text(key))

/** Two names of a shift, or the one that there is. */
export const shiftName = ({ shiftPolicyName, shiftGroupName }: Partial<TeamAttendanceRow>) => [shiftPolicyName, shiftGroupName].filter(Boolean).join('-')
