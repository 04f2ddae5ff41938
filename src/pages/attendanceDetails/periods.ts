import { LEAVE, OUT, OVERTIME } from '@/components/team/attendance'

export interface TeamAttendanceDetail {
  uuid?: string
  employeeName?: string
  employeeNo?: string
  positionName?: string
  shiftPolicyName?: string
  shiftGroupName?: string
  /** Then each of the two times is a span of its own: "08:30-12:00". */
  hasBreak1?: boolean
  showStartTime?: string
  showEndTime?: string
  otInfo?: { otStartTime: string, otEndTime: string }[]
  lvInfo?: { lvTimeFrom: string, lvTimeTo: string }[]
  goOutInfo?: { outStartTime: string, outEndTime: string }[]
  workHours?: number | string
  actualWorkHours?: number | string
  absenceTimes?: number | string
  missCardTimes?: number | string
  goOutHours?: number | string
  leaveHours?: number | string
  cardStartTime?: string
  cardEndTime?: string
  atProcessInfo?: { processkey: string, color: string, statustran: string, detail: string, startDateTime: string, endDateTime: string }[]
}

export interface DayPeriod {
  start?: string
  end?: string
  /** What is special about it; a message key and its colour. */
  kind?: { label: string, color: string }
}

function shiftPeriods({ hasBreak1, showStartTime, showEndTime }: TeamAttendanceDetail): DayPeriod[] {
  if (!hasBreak1)
    return showStartTime || showEndTime ? [{ start: showStartTime, end: showEndTime }] : []
  return [showStartTime, showEndTime].filter(span => span !== undefined && span !== '').map((span) => {
    const [start, end] = span!.split('-')
    return { start, end }
  })
}

/** The shift, then all that was asked for beside it. */
export function periodsOf(detail: TeamAttendanceDetail): DayPeriod[] {
  const { otInfo, lvInfo, goOutInfo } = detail
  return [
    ...shiftPeriods(detail),
    ...(otInfo ?? []).map(({ otStartTime: start, otEndTime: end }) => ({ start, end, kind: { label: 'team-attendance_over', color: OVERTIME } })),
    ...(lvInfo ?? []).map(({ lvTimeFrom: start, lvTimeTo: end }) => ({ start, end, kind: { label: 'team-attendance_take', color: LEAVE } })),
    ...(goOutInfo ?? []).map(({ outStartTime: start, outEndTime: end }) => ({ start, end, kind: { label: 'team-attendance_go_out', color: OUT } })),
  ]
}
