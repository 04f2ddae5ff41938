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
