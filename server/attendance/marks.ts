import type { Employee } from '../company/people'
import { minuteOf } from '../kit/time'
import { leavesOn } from '../leave/absence'
import { cardsOn } from './cards'
import { shiftOn } from './shifts'

/** What a day's cards say against its shift. */
export interface Marks {
  missingCards: number
  minutesLate: number
  minutesEarly: number
  workedHours: number
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))

/** Arriving late shows at once; all else is known when the shift is over. On a day of leave nothing is held against anybody. */
export function marksOn(person: Employee, day: string, now = new Date()): Marks {
  const marks = { missingCards: 0, minutesLate: 0, minutesEarly: 0, workedHours: 0 }
  const cards = cardsOn(person, day)
  const entry = cards.find(({ direction }) => direction === 'Entry')
  const exit = cards.findLast(({ direction }) => direction === 'Exit')
  const shift = leavesOn(person, day).length > 0 ? undefined : shiftOn(person, day)
  const start = shift ? minutesOf(shift.timeIn) : 0
  const end = shift ? minutesOf(shift.timeOut) : 0

  if (shift && entry)
    marks.minutesLate = Math.max(0, minutesOf(entry.time) - start)
  if (shift && minuteOf(now) >= `${day} ${shift.timeOut}`) {
    marks.missingCards = Number(!entry) + Number(!exit)
    marks.minutesEarly = exit ? Math.max(0, end - minutesOf(exit.time)) : 0
  }
  if (entry && exit) {
    const presence = minutesOf(exit.time) - minutesOf(entry.time)
    const rest = shift && presence > 5 * 60 ? end - start - shift.hours * 60 : 0
    marks.workedHours = Math.max(0, Math.round((presence - rest) / 6) / 10)
  }
  return marks
}
