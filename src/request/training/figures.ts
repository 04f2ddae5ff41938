const DAY = 86_400_000

/** What of a typed text is an amount: digits, one point and two more digits. It never begins with the point. */
export function cleanAmount(text: string): string {
  const [whole, ...cents] = text.replace(/[^\d.]/g, '').replace(/^\./, '').split('.')
  return whole + (cents.length > 0 ? `.${cents.join('').slice(0, 2)}` : '')
}

/** How many days of the calendar from the first to the last, both as "yyyy-MM-dd"; 0 when they are the wrong way round. */
export const countDays = (first: string, last: string) => Math.max(0, (Date.parse(last) - Date.parse(first)) / DAY + 1)
