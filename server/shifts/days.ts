import type { Shift } from '../attendance/shifts'
import { addDays, dayOf } from '../kit/time'

const MOST_DAYS = 62

/** All days from the first to the last. */
export function daysBetween(first: string, last: string): string[] {
  const start = new Date(`${first}T00:00`)
  return Array.from({ length: MOST_DAYS }, (_, index) => dayOf(addDays(start, index))).filter(day => day <= last)
}

export const hoursOf = (shifts: (Shift | undefined)[]) => shifts.reduce((sum, shift) => sum + (shift?.hours ?? 0), 0)

const FULL_DAY = 8

/** What everybody owes: a full day from Monday to Friday. */
export const requiredHours = (days: string[]) => FULL_DAY * days.filter(day => new Date(`${day}T00:00`).getDay() % 6 > 0).length

/** Months before the present one are paid, and stay as they are. */
export const isClosed = (day: string, now = new Date()) => day.slice(0, 7) < dayOf(now).slice(0, 7)
