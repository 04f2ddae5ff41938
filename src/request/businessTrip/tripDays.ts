import { ref } from 'vue'
import { ajax } from '@/common/request'
import { t } from '@/session/messages'

export const daysText = (days: number | string = '') => days === '' ? '' : `${days} ${t('day').trim()}`

/** The server counts the days of a trip. */
export function useTripDays() {
  const isCounting = ref(false)
  let lastAsked = 0

  /** Nothing without both dates, or when others have been picked in the meantime. */
  async function count(employeeNo: string | undefined, startDate: string, endDate: string): Promise<number | string | undefined> {
    const asked = ++lastAsked
    isCounting.value = Boolean(startDate && endDate)
    if (!isCounting.value)
      return undefined
    const answer = await ajax<number | string>({
      url: '/biz/MbBusiness/findCalculateDays',
      type: 'GET',
      data: { employeeNo, startDate, endDate },
      noLoading: true,
    })
    if (asked !== lastAsked)
      return undefined
    isCounting.value = false
    return answer.done ? answer.data : undefined
  }

  return { isCounting, count }
}
