import { sayDayOnce } from './period'

export interface DetailLine {
  label: string
  value: string
}

/** The lines of a server's summary, "label:value<br>label:value<br>"; a value may hold a ":" itself. */
export function detailLines(applydetail?: string | null): DetailLine[] {
  return (applydetail ?? '').split('<br>').filter(Boolean).map((line) => {
    const [label, ...value] = line.split(':')
    return { label, value: sayDayOnce(value.join(':')) }
  })
}

/** The lines that say something. */
export const filledLines = (lines: DetailLine[]) => lines.filter(({ value }) => value)
