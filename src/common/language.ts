import { t } from '@/session/messages'

const isChinese = () => document.documentElement.lang.startsWith('zh')

/** What to say of a failure for which the server has no words. */
export const generalError = () => isChinese() ? '操作未成功，请稍后再试' : 'That didn’t work. Please try again later'

/** Names, one after the other. */
export const listNames = (names: string[]) => names.join(isChinese() ? '、' : ', ')

/** The parts of one amount: "2天3小时", "2 d 3 h". */
export const joinAmounts = (amounts: string[]) => amounts.join(isChinese() ? '' : ' ')

/** So many people: "1 人", "1 person", "2 people". */
export const countPeople = (count?: number | string) => Number(count) === 1 && !isChinese() ? '1 person' : `${count ?? '–'}${t('person')}`

/** So many things: "1 条", "1 item", "2 items". */
export const countItems = (count: number) => count === 1 && !isChinese() ? '1 item' : `${count}${t('piece')}`

/** A number on a wheel of dates. Only Chinese says the unit with each: "12月", "12". */
export const onWheel = (number: string | number, unit: string) => isChinese() ? `${number}${unit}` : String(number)

/** "yyyy-MM" as people say it: "2026年12月", "December 2026". */
export const monthName = (month: string) =>
  new Intl.DateTimeFormat(document.documentElement.lang || 'zh', { year: 'numeric', month: 'long' }).format(new Date(`${month}-01T00:00`))

/** The day "yyyy-MM-dd" or the month "yyyy-MM" at the head of a page: "2026年05月04日", "May 4, 2026". */
export function dateName(date: string): string {
  const [year, month, day] = date.split('-')
  if (isChinese())
    return `${year}年${month}月${day ? `${day}日` : ''}`
  return new Intl.DateTimeFormat(document.documentElement.lang, { year: 'numeric', month: 'short', day: day ? 'numeric' : undefined })
    .format(new Date(`${year}-${month}-${day ?? '01'}T00:00`))
}
