import { t } from '@/session/messages'
import { joinAmounts } from './language'

type Amount = number | string | undefined

/** Days, hours and minutes, without those that are 0. */
export function spanText(days: Amount, hours: Amount, minutes: Amount): string {
  const amounts = [[days, 'day'], [hours, 'hour'], [minutes, 'minute']] as const
  return joinAmounts(amounts.filter(([amount]) => Number(amount)).map(([amount, unit]) => `${amount}${t(unit)}`))
}

/** How long something has been waiting; nothing for no time at all. */
export function waitingText(days: Amount, hours: Amount, minutes: Amount): string {
  const span = spanText(days, hours, minutes)
  return span && t('detained') + span
}
