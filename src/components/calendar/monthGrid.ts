import { toDay } from '@/common/dates'

export interface GridDay {
  /** Day of the month. */
  number: number
  /** "yyyy-MM-dd" */
  day: string
  isInMonth: boolean
}

/** Six weeks from the Sunday on or before the first of the month, which counts from 1. */
export function monthGrid(year: number, month: number): GridDay[] {
  const weekday = new Date(year, month - 1, 1).getDay()
  return Array.from({ length: 42 }, (_, index) => {
    const date = new Date(year, month - 1, 1 + index - weekday)
    return { number: date.getDate(), day: toDay(date), isInMonth: date.getMonth() === month - 1 }
  })
}

/** The seven days of the week, from its Sunday on. */
export function weekOf(today: Date): Date[] {
  const sunday = today.getDate() - today.getDay()
  return Array.from({ length: 7 }, (_, index) => new Date(today.getFullYear(), today.getMonth(), sunday + index))
}

/** Message keys, from the Sunday on. */
export const weekdays = ['home_Sunday', 'home_Monday', 'home_Tuesday', 'home_Wednesday', 'home_Thursday', 'home_Friday', 'home_Saturday']
