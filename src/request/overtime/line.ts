import { daySpan } from '@/common/period'
import { t } from '@/session/messages'
import { modeOf, type OvertimeOptionSet } from './options'

/** One overtime, alone or in a batch. */
export interface OvertimeLine {
  otType: string
  otHours: number | string
  /** "yyyy-MM-dd", and two times of that day as "HH:mm". */
  shiftDate: string
  otStartTime: string
  otEndTime: string
}

/** The first thing that is missing, as a message key. */
export function checkOvertime(line: OvertimeLine & OvertimeOptionSet): string | undefined {
  if (!line.otType)
    return 'mb-ot_select_type'
  if (!line.shiftDate || !line.otStartTime || !line.otEndTime)
    return 'mb-ot_select_overtime'
  if (modeOf(line) !== 'none' && !line.otApplyOptions)
    return 'mb-ot_select_option'
}

export const hoursText = (hours?: number | string | null, unit = 'hour') => `${hours ?? 0}${t(unit)}`

export const spanText = ({ shiftDate, otStartTime, otEndTime }: Partial<OvertimeLine>) => daySpan(shiftDate, otStartTime, otEndTime)

export const spanWithHours = (line: Partial<OvertimeLine>) => `${spanText(line)} (${hoursText(line.otHours)})`
