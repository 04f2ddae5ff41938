/** What the applicant writes; each a text. */
export const PLANNED = [
  'cityKey', 'vehicle', 'startDate', 'endDate', 'singleBudget', 'totalBudget', 'isRoomKey', 'companies',
  'meetFieldRcvr', 'meetCCRcvr', 'reason', 'remarks', 'attachment',
] as const

/** What the trip came to, written down after it. */
export const ACTUAL = [
  'practicalStartDate', 'practicalEndDate', 'practicalDays', 'practicalTotalExpenditure', 'confirmationNote',
] as const

type Texts<Name extends string> = Record<Name, string>
export type TripForm = Texts<typeof PLANNED[number] | typeof ACTUAL[number]> & { days: number }

/** These fields of a record, blank where it has none. */
export const textsOf = <Name extends string>(names: readonly Name[], record: Record<string, unknown>) =>
  Object.fromEntries(names.map(name => [name, String(record[name] ?? '')])) as Texts<Name>

const DAY = 24 * 60 * 60_000

/** The calendar days from one moment to another, both counted; none when a moment is missing or the end comes first. */
export function daysBetween(start = '', end = ''): number {
  if (end.slice(0, 16) < start.slice(0, 16))
    return 0
  return (Date.parse(end.slice(0, 10)) - Date.parse(start.slice(0, 10))) / DAY + 1 || 0
}
