/*
 * Judges one person's day by combining their cards, the marks worked out from them, and the leave,
 * trips, errands and overtime on file. The result holds both the raw findings and the flags drawn
 * from them. The table of statuses then turns each key ending into a test on that result, so a
 * status can be counted without judging the day again.
 */
import { cardsOn } from '../attendance/cards'
import { marksOn } from '../attendance/marks'
import { shiftOn } from '../attendance/shifts'
import { tripProcess } from '../businessTrip/process'
import type { Employee } from '../company/people'
import { errandProcess } from '../errand/process'
import { leavesOn } from '../leave/absence'
import { overtimeProcess } from '../overtime/process'
import { grantedTo } from './granted'

/**
 * The times are cut off so that the first and last day count in full. A trip from 2031-05-30
 * 08:00:00 to 2031-06-02 18:00:00 covers four days, and dates in this form sort correctly as text.
 */
const tripsOn = (person: Employee, day: string) => grantedTo([person], tripProcess).filter(({ form }) =>
  form.startDate.slice(0, 10) <= day && form.endDate.slice(0, 10) >= day)

/** How somebody's day went, from their cards and from what they have filed. */
export function stateOn(person: Employee, day: string, now = new Date()) {
  const cards = cardsOn(person, day)
  // The first entry and the last exit frame the day; cards in between don't matter here. This
  // relies on cardsOn giving the cards in order of time.
  const entry = cards.find(({ direction }) => direction === 'Entry')
  const exit = cards.findLast(({ direction }) => direction === 'Exit')
  const marks = marksOn(person, day, now)
  const leaves = leavesOn(person, day)
  const errands = grantedTo([person], errandProcess).filter(({ form }) => form.outDate === day)
  const overtime = grantedTo([person], overtimeProcess).filter(({ form }) => form.shiftDate === day)
  const isAway = errands.length > 0 || tripsOn(person, day).length > 0
  // An errand or a trip excuses missing cards, but not coming late or leaving early, which are
  // still taken from the marks.
  const missing = isAway ? 0 : marks.missingCards

  const isLate = marks.minutesLate > 0
  const isEarly = marks.minutesEarly > 0
  // Two missing cards make an absence and one makes a missing card, so a day is never both.
  const isAbsent = missing === 2
  const isMissing = missing === 1
  const isWrong = isLate || isEarly || isAbsent || isMissing
  return {
    entry,
    exit,
    marks,
    leaves,
    errands,
    overtime,
    isLate,
    isEarly,
    isAbsent,
    isMissingEntry: isMissing && !entry,
    isMissingExit: isMissing && !exit,
    isWrong,
    isExpected: Boolean(shiftOn(person, day)) && leaves.length === 0,
    isPresent: cards.length > 0,
    isNormal: cards.length > 0 && !isWrong,
  }
}

export type DayState = ReturnType<typeof stateOn>

/** The statuses that the app asks for, by the ending of its keys. */
export const statuses: Record<string, (state: DayState) => boolean> = {
  // A day without cards is not normal even if nothing is wrong with it, such as a day spent on a
  // trip.
  Normal: state => state.isNormal,
  LateArrivals: state => state.isLate,
  LeaveEarly: state => state.isEarly,
  MissCard: state => state.isMissingEntry || state.isMissingExit,
  Absence: state => state.isAbsent,
  Leave: state => state.leaves.length > 0,
  GoOut: state => state.errands.length > 0,
  Ot: state => state.overtime.length > 0,
}
