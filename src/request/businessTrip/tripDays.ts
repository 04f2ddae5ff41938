import { t } from '@/session/messages'
import { useCalculation } from '../calculation'

export const daysText = (days: number | string = '') => days === '' ? '' : `${days} ${t('day').trim()}`

/** The server counts the days between two dates, as soon as there are both. */
export function useTripDays(take: (days: number | string) => void) {
  const { isCounting, calculate } = useCalculation(take)

  function count(employeeNo: string, startDate: string, endDate: string): void {
    if (startDate && endDate)
      calculate('/biz/MbBusiness/findCalculateDays', { employeeNo, startDate, endDate })
  }

  return { isCounting, count }
}
