import type { Employee } from '../company/people'
import { dayOf } from '../kit/time'
import { leavesOn } from '../leave/absence'
import type { Card } from './cards'
import { shiftOn } from './shifts'

/** From here on those who can sign in clock in themselves. */
const firstDay = dayOf(new Date())

const PLACES = [
  { way: 'GPS', place: '晨岸大厦东门' },
  { way: 'WIFI', place: '晨岸大厦 6 层办公区' },
  { way: 'BHT', place: '晨岸大厦一层闸机' },
]

function moment(time: string, minutes: number, second: number): string {
  const total = Math.max(0, Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5)) + minutes)
  return [Math.floor(total / 60), total % 60, second].map(part => String(part).padStart(2, '0')).join(':')
}

/**
 * How somebody has clocked on a day without our help. Most days are in order; in eleven days
 * everybody is late once, leaves early once and forgets one card.
 */
export function usualCards(person: Employee, day: string): Card[] {
  const shift = shiftOn(person, day)
  if (!shift || (person.account && day >= firstDay) || day < person.joined || leavesOn(person, day).length > 0)
    return []
  const days = Date.parse(day) / 86_400_000 + Number(person.employeeNo.slice(1)) * 3
  const kind = days % 11
  const late = kind === 2 ? 6 + days % 35 : -3 - days % 17
  const stays = kind === 5 ? -20 - days % 40 : 3 + days % 50
  const card = { ...PLACES[days % 3], day, isField: false }
  const both: Card[] = [
    { ...card, id: `${person.employeeNo}-${day}-1`, time: moment(shift.timeIn, late, days % 60), direction: 'Entry' },
    { ...card, id: `${person.employeeNo}-${day}-2`, time: moment(shift.timeOut, stays, days % 53), direction: 'Exit' },
  ]
  const now = new Date()
  return (kind === 8 ? both.slice(0, 1) : both).filter(({ time }) => new Date(`${day}T${time}`) <= now)
}
