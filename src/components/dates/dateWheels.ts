import { daysInMonth, two } from '@/common/dates'
import { onWheel } from '@/common/language'
import { t } from '@/session/messages'

export interface WheelLimits {
  /** A day with a start and an end time, instead of one moment. */
  isRange: boolean
  startYear: number
  endYear: number
}

/** What a picker hands out. */
export interface DateSelection {
  /** The parts, with two digits each except the year. */
  selectArr: string[]
  /** The same as one text: "yyyy-MM-dd HH:mm:ss", or "yyyy-MM-dd HH:mm~HH:mm" of a range. */
  selectRes: string
}

/** The rows of a wheel, which may depend on the parts chosen left of it. */
type Wheel = (chosen: string[]) => string[]

const count = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => two(first + index))

const hours = count(0, 23)
const sixty = count(0, 59)
const halves = ['00', '30']

/** Year, month and day, from the first "yyyy-MM-dd" on offer to the last. */
export function dayWheels(first: string, last: string): Wheel[] {
  const [from, until] = [first, last].map(day => day.split('-').map(Number))
  /** The rows of the part that follows those chosen; the first and the last year and month have fewer. */
  const after = (chosen: string[], highest: number) => {
    const isIn = (edge: number[]) => chosen.every((part, index) => Number(part) === edge[index])
    return count(isIn(from) ? from[chosen.length] : 1, isIn(until) ? until[chosen.length] : highest)
  }
  const years = count(from[0], until[0])
  return [
    () => years,
    ([year]) => after([year], 12),
    ([year, month]) => after([year, month], daysInMonth(Number(year), Number(month))),
  ]
}

/** Year, month and day; then hour, minute and second, or the hours and minutes of start and end. */
export function wheelsOf({ isRange, startYear, endYear }: WheelLimits): Wheel[] {
  const times = isRange ? [hours, halves, hours, halves] : [hours, sixty, sixty]
  return [...dayWheels(`${startYear}-01-01`, `${endYear}-12-31`), ...times.map(rows => () => rows)]
}

const UNITS = ['year', 'month', 'message_day', 'date-time_HOUR', 'date-time_minute']

/** What stands on the wheels, with their units unless they are to stand bare. */
export const columnsOf = (wheels: Wheel[], parts: string[], isBare = false) =>
  wheels.map((wheel, index) => wheel(parts).map(value => ({ value, text: isBare ? value : onWheel(value, t(UNITS[index])) })))

/** Moves each part that its wheel lacks to the last row before it: 31 April becomes the 30th. */
export function settle(parts: string[], wheels: Wheel[]): string[] {
  return wheels.reduce<string[]>((chosen, wheel, index) => {
    const rows = wheel(chosen)
    return [...chosen, rows.findLast(row => row <= two(parts[index] ?? 0)) ?? rows[0]]
  }, [])
}

export function selectionOf(parts: string[], isRange: boolean): DateSelection {
  const [year, month, day, ...times] = parts
  const time = isRange ? `${times[0]}:${times[1]}~${times[2]}:${times[3]}` : times.join(':')
  return { selectArr: parts, selectRes: `${year}-${month}-${day} ${time}` }
}

/** The selection of a stored text, which stays as it is written unless the wheels cannot show it. */
export function readSelection(value: string, limits: WheelLimits): DateSelection | undefined {
  const wheels = wheelsOf(limits)
  const parts = value.match(/\d+/g)?.slice(0, wheels.length) ?? []
  if (parts.length < 3)
    return undefined
  const settled = settle(parts, wheels)
  const isShown = parts.every((part, index) => two(part) === settled[index])
  return isShown ? { selectArr: settled, selectRes: value } : selectionOf(settled, limits.isRange)
}
