/*
 * Asks the server for the number of days in a span and writes such a number as text, with a blank
 * or undefined count giving no text.
 */
import { ajax } from '@/common/request'
import { t } from '@/session/messages'

export const daysText = (days: number | string = '') => days === '' ? '' : `${days} ${t('day').trim()}`

interface Span { employeeNo: string, startDate: string, endDate: string }

/** The server counts the days between two dates. */
export const askDays = ({ employeeNo, startDate, endDate }: Span) =>
  ajax<number | string>({ url: '/biz/MbBusiness/findCalculateDays', type: 'GET', data: { employeeNo, startDate, endDate }, noLoading: true })
