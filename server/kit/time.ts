const two = (value: number) => String(value).padStart(2, '0')

/** The local day as "yyyy-MM-dd". */
export const dayOf = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`

/** The local time as "yyyy-MM-dd HH:mm". */
export const minuteOf = (date: Date) => `${dayOf(date)} ${two(date.getHours())}:${two(date.getMinutes())}`

export function addDays(date: Date, days: number): Date {
  const moved = new Date(date)
  moved.setDate(moved.getDate() + days)
  return moved
}

/** Whole months since a day "yyyy-MM-dd". */
export function monthsSince(day: string): number {
  const [year, month, date] = day.split('-').map(Number)
  const now = new Date()
  return (now.getFullYear() - year) * 12 + now.getMonth() + 1 - month - Number(now.getDate() < date)
}
