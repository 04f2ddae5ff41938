import type { Employee } from '../company/people'
import { usualCards } from './habits'
import { shiftOn } from './shifts'

export type Direction = 'Entry' | 'Exit'

/** One time that somebody clocked in or out. */
export interface Card {
  id: string
  /** "yyyy-MM-dd". */
  day: string
  /** "HH:mm:ss". */
  time: string
  direction: Direction
  /** "GPS", "WIFI" or "BHT" at a sign point; empty for all others. */
  way: string
  /** Where it was, as the user reads it. */
  place: string
  /** Away from every sign point, at a customer's for example. */
  isField: boolean
}

const cards = new Map<string, Card[]>()
let lastId = 0

const keyOf = (person: Employee, day: string) => `${person.employeeNo} ${day}`

/** The cards of a day, in the order of their times. */
export const cardsOn = (person: Employee, day: string): readonly Card[] => cards.get(keyOf(person, day)) ?? usualCards(person, day)

/** The first card of a day is the arrival, unless the shift is over by then. */
function directionAt(person: Employee, day: string, time: string): Direction {
  const hasCome = cardsOn(person, day).some(({ direction }) => direction === 'Entry')
  const shift = shiftOn(person, day)
  return hasCome || (shift && time >= shift.timeOut) ? 'Exit' : 'Entry'
}

/** The direction follows from the day so far when nobody says it. */
export function addCard(person: Employee, card: Omit<Card, 'id' | 'direction'> & { direction?: Direction }): Card {
  const added = { ...card, id: `C${++lastId}`, direction: card.direction ?? directionAt(person, card.day, card.time) }
  const day = [...cardsOn(person, card.day), added].sort((a, b) => a.time.localeCompare(b.time))
  cards.set(keyOf(person, card.day), day)
  return added
}

export function moveCard(person: Employee, { id, day }: Pick<Card, 'id' | 'day'>, change: Pick<Card, 'time' | 'direction'>): void {
  const moved = cardsOn(person, day).map(card => card.id === id ? { ...card, ...change } : card)
  cards.set(keyOf(person, day), moved.sort((a, b) => a.time.localeCompare(b.time)))
}

/** What somebody clocked on a day, in place of the usual; no time at all when they stayed away. */
export function clockDay(person: Employee, day: string, ...times: string[]): void {
  cards.set(keyOf(person, day), [])
  for (const [index, time] of times.entries())
    addCard(person, { day, time, direction: index === 0 ? 'Entry' : 'Exit', way: 'BHT', place: '晨岸大厦一层闸机', isField: false })
}
