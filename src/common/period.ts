import { toMinute } from './dates'

/** Names only once the day on which a period both begins and ends. */
export const sayDayOnce = (text: string) => text.replace(/(\S+) (\d\d:\d\d) ~ \1 (?=\d)/, '$1 $2 ~ ')

/** A span within a day: "2026-12-28 09:00 ~ 18:00". The end of a night's work lies on the next day, which nobody writes out. */
export const daySpan = (...[day, start, end]: (string | null | undefined)[]) =>
  [day, [start, end].filter(Boolean).join(' ~ ')].filter(Boolean).join(' ')

/**
 * From when to when, and how long that is: "2026-12-28 09:00 ~ 18:00 (1 day)". Each moment is a day, with or without a time.
 * No line ends within the length.
 */
export function periodText(start?: string, end?: string, length = ''): string {
  const moments = new Set([start, end].map(moment => toMinute(moment).trim()).filter(Boolean))
  return sayDayOnce([...moments].join(' ~ ')) + (length && ` (${length.replace(/ +/g, '\u00A0')})`)
}
