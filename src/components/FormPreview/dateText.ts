import { daysInMonth, two } from '@/common/dates'

/** A moment part by part, by the letters of the patterns: year, month, day, hour, minute, second. */
export type Moment = Record<'y' | 'M' | 'd' | 'H' | 'm' | 's', number>

/** A stored text that begins with a date, as far as it goes. It is read as text, so no time zone moves it. */
export function readMoment(text: string): Moment | undefined {
  const found = /^\s*(\d{4})(?:\D?(\d{1,2})(?:\D?(\d{1,2})(?:\D+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?)?)?/.exec(text)
  if (!found)
    return undefined
  const [y, M = 1, d = 1, H = 0, m = 0, s = 0] = found.slice(1).map(part => part === undefined ? undefined : Number(part)) as [number]
  return M >= 1 && M <= 12 && d >= 1 && d <= daysInMonth(y, M) ? { y, M, d, H, m, s } : undefined
}

/** Writes a moment by a designer's pattern, such as "yyyy-MM-dd HH:mm:ss.S", where ".S" is the second once more. "Y" and "D" mean "y" and "d". */
export function writeMoment(moment: Moment, pattern: string): string {
  return pattern.replace(/[YD]/g, letter => letter.toLowerCase()).replace(/\.S|y+|M+|d+|H+|m+|s+/g, (run) => {
    if (run === '.S')
      return `.${moment.s}`
    const value = moment[run[0] as keyof Moment]
    if (run[0] === 'y')
      return String(value).slice(-run.length)
    return run.length > 1 ? two(value) : String(value)
  })
}

const minutesOf = (text = '') => {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})$/.exec(text.trim()) ?? []
  return hours === undefined ? undefined : Number(hours) * 60 + Number(minutes)
}

export interface TimeRange { startTime?: string, endTime?: string, timeInterval?: string }

/** The times of a day to choose from, as minutes. Without a usable step each minute counts. */
export function timesOf({ startTime, endTime, timeInterval }: TimeRange): number[] {
  const step = minutesOf(timeInterval) || 1
  const start = minutesOf(startTime) ?? 0
  const end = minutesOf(endTime) ?? 1439
  const [first, last] = start > end ? [0, 1439] : [start, end]
  return Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, index) => first + index * step)
}

/** The listed time that is nearest to a stored one. */
export function nearestTime(times: number[], text: string): number {
  const wanted = minutesOf(text)
  if (wanted === undefined)
    return times[0]
  return times.reduce((best, time) => Math.abs(time - wanted) < Math.abs(best - wanted) ? time : best)
}

export const timeText = (time: number) => `${two(Math.floor(time / 60))}:${two(time % 60)}`
