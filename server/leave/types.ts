import type { Text } from '../language'
import type { Unit } from './length'

export interface LeaveForm {
  leaveCode: string
  /** "yyyy-MM-dd HH:mm:ss.0", or empty. */
  startDate: string
  endDate: string
  /** In the unit of the type. */
  length: number
  remark: string
  attachment: string
  leaveCc: string
}

export interface LeaveType {
  code: string
  name: Text
  unit: Unit
  /** For one year, in its unit. */
  allowance: number
  /** The most that passes into the next year. */
  carriesOver?: number
  /** Ending of the key of its description. */
  about: string
  color: string
}

export const leaveTypes: LeaveType[] = [
  { code: 'AL', name: ['年假', 'Annual leave'], unit: 'D', allowance: 10, carriesOver: 3, about: '', color: '#0ea5b7' },
  { code: 'SL', name: ['病假', 'Sick leave'], unit: 'D', allowance: 12, about: 'about-sick', color: '#f59e0b' },
  { code: 'CL', name: ['调休', 'Time off in lieu'], unit: 'H', allowance: 40, about: 'about-time-off', color: '#6366f1' },
  { code: 'PL', name: ['事假', 'Personal leave'], unit: 'H', allowance: 80, about: 'about-personal', color: '#64748b' },
  { code: 'ML', name: ['婚假', 'Marriage leave'], unit: 'D', allowance: 10, about: 'about-marriage', color: '#ec4899' },
  { code: 'BL', name: ['丧假', 'Bereavement leave'], unit: 'D', allowance: 3, about: 'about-bereavement', color: '#475569' },
]

export const leaveTypeByCode = (code: unknown) => leaveTypes.find(type => type.code === code)

/** Shown right behind a figure, so the English brings its own blank. */
export const unitNames: Record<Unit, Text> = { D: ['天', ' d'], H: ['小时', ' h'] }
