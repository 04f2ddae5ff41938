import { t } from '@/session/messages'

type Amount = number | string | undefined

/** Days, hours and minutes, without those that are 0. */
export function spanText(days: Amount, hours: Amount, minutes: Amount): string {
  return [[days, 'day'], [hours, 'hour'], [minutes, 'minute']]
    .filter(([amount]) => Number(amount))
    .map(([amount, unit]) => `${amount}${t(unit as string)}`)
    .join('')
}

/** How long something has been waiting; nothing for no time at all. */
export function waitingText(days: Amount, hours: Amount, minutes: Amount): string {
  const span = spanText(days, hours, minutes)
  return span && t('detained') + span
}
