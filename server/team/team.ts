import { isAbove } from '../company/heads'
import { type Employee, findPeople, people } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import type { Text } from '../language'

/** Everybody below a manager, at all levels. */
export const teamOf = (manager: Employee) => people.filter(person => isAbove(manager, person))

/** Those of the team whose name holds the text. */
export const findInTeam = (manager: Employee, text?: string) => findPeople(text, teamOf(manager))

export const hasJoined = (day: string) => ({ joined }: Employee) => joined <= day

/** The days of a month ("yyyy-MM"), from the first on. */
export function daysOf(month: string): string[] {
  const first = new Date(`${month}-01T00:00`)
  return Array.from({ length: 31 }, (_, index) => dayOf(addDays(first, index))).filter(day => day.startsWith(month))
}

const weekdays: Text[] = [['星期日', 'Sun'], ['星期一', 'Mon'], ['星期二', 'Tue'], ['星期三', 'Wed'], ['星期四', 'Thu'], ['星期五', 'Fri'], ['星期六', 'Sat']]

export const weekdayOf = (day: string) => weekdays[new Date(`${day}T00:00`).getDay()]
