/** With two digits at least. */
export const two = (value: number | string) => String(value).padStart(2, '0')

export const getYear = (date = new Date()) => date.getFullYear()
export const getMonth = (date = new Date()) => two(date.getMonth() + 1)
export const getDay = (date = new Date()) => two(date.getDate())

/** The local day as "yyyy-MM-dd". */
export const toDay = (date: Date) => `${getYear(date)}-${getMonth(date)}-${getDay(date)}`
export const getDateToday = () => toDay(new Date())

/** "yyyy-MM-dd HH:mm" of a longer text. */
export const toMinute = (moment?: string | null) => (moment ?? '').slice(0, 16)

export const daysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate()

/** A date by a pattern of letters, such as "yyyy-MM-dd hh:mm:ss"; "h" counts to 23. The first run of each letter is replaced. */
export function format(date: Date, pattern: string): string {
  const numbers = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
  }
  return Object.entries(numbers)
    .reduce(
      (text, [letter, value]) => text.replace(new RegExp(`${letter}+`), run => run.length > 1 ? two(value) : String(value)),
      pattern.replace(/y+/, run => String(getYear(date)).slice(-run.length)),
    )
    .replace('S', String(date.getMilliseconds()))
}
