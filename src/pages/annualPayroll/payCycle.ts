import { two } from '@/common/dates'
import { monthName } from '@/common/language'
import { t } from '@/session/messages'

export interface PayCycle {
  payStartMonth?: number | string
  payEndMonth?: number | string
}

/** The months that a year's pay is about; both are told with the same year. */
export function cycleText(year: string, { payStartMonth = '', payEndMonth = '' }: PayCycle): string {
  const [start, end] = [payStartMonth, payEndMonth].map(month => month && monthName(`${year}-${two(month)}`))
  return `${t('annual-bill_cycle')}：${start}-${end}`
}
