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
