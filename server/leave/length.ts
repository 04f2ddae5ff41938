import { addDays, dayOf } from '../kit/time'

export type Unit = 'D' | 'H'

/** The two halves of a working day, in hours. */
const HALVES = [[9, 12], [13, 18]]

const hourOf = (moment: string) => Number(moment.slice(11, 13)) + Number(moment.slice(14, 16)) / 60

const isWorkingDay = (date: Date) => date.getDay() % 6 !== 0

/**
 * The working time between two moments ("yyyy-MM-dd HH:mm"). Weekends do not count;
 * days are counted by halves, hours by half hours.
 */
export function lengthOf(start: string, end: string, unit: Unit): number {
  const lastDay = end.slice(0, 10)
  let total = 0
  for (let date = new Date(`${start.slice(0, 10)}T00:00`); dayOf(date) <= lastDay; date = addDays(date, 1)) {
    if (!isWorkingDay(date))
      continue
    const from = dayOf(date) === start.slice(0, 10) ? hourOf(start) : 0
    const to = dayOf(date) === lastDay ? hourOf(end) : 24
    for (const [opens, closes] of HALVES) {
      const hours = Math.max(0, Math.min(to, closes) - Math.max(from, opens))
      total += unit === 'H' ? hours : hours > 0 ? 0.5 : 0
    }
  }
  return unit === 'H' ? Math.ceil(total * 2) / 2 : total
}
