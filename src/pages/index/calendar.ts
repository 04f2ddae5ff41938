import { daysInMonth, getMonth, getYear } from '@/common/dates'

/** The bounds of a month, as the workbench call takes them. */
export function monthRange(today: Date): { startDate: string, endDate: string } {
  const month = `${getYear(today)}-${getMonth(today)}`
  return {
    startDate: `${month}-01 00:00:00.0`,
    endDate: `${month}-${daysInMonth(getYear(today), today.getMonth() + 1)} 23:59:59.0`,
  }
}
