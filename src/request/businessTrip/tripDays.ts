import { t } from '@/session/messages'
import { useCalculation } from '../calculation'

export const daysText = (days: number | string = '') => days === '' ? '' : `${days} ${t('day').trim()}`

/** The server counts the days between two dates, as soon as there are both. */
export function useTripDays() {
  const { isCounting, calculate } = useCalculation<number | string>()
  const count = async (employeeNo: string, startDate: string, endDate: string) =>
    startDate && endDate ? calculate('/biz/MbBusiness/findCalculateDays', { employeeNo, startDate, endDate }) : undefined
  return { isCounting, count }
}
