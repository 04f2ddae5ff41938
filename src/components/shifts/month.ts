import { daysInMonth } from '@/common/dates'

/** The first and the last day of a month "yyyy-MM". */
export function boundsOf(month: string) {
  const [year, number] = month.split('-').map(Number)
  const totalDay = daysInMonth(year, number)
  return { startDate: `${month}-01`, endDate: `${month}-${totalDay}`, totalDay }
}
