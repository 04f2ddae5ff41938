import type { OvertimeLine } from '../overtime/line'
import { chosenIn, type OvertimeOptionSet } from '../overtime/options'

/** One overtime of a batch, as it is written. */
export interface BatchLine extends OvertimeLine, OvertimeOptionSet {
  /** Empty until it is stored. */
  id: string
  employeeNo: string
  employeeName: string
  otApplyOptions: string
  /** The value of a meal sticker. */
  mealStickers: string
  otReason: string
}

/** The same as the server lists it. */
export interface BatchLineRow extends Omit<BatchLine, 'otType'> {
  otTypeName: string
  mealStickersName?: string
  otApplyOptionsName?: string
  /** What the server has found wrong with it, as a message key. */
  otMessage?: string
}

const KNOWN_TYPES = ['', 'null', 'single', 'mul']

/** A kind of choice that nobody knows lets one option be chosen. */
const readOptions = (set: OvertimeOptionSet) => ({
  otApplyOptionsAll: set.otApplyOptionsAll,
  otApplyOptionsType: KNOWN_TYPES.includes(set.otApplyOptionsType ?? '') ? set.otApplyOptionsType : 'single',
  otApplyOptions: chosenIn(set),
})

type Suggested = Pick<BatchLine, 'employeeNo' | 'employeeName' | 'otType' | 'mealStickers'>

export const newLine = (suggested: Suggested, options: OvertimeOptionSet): BatchLine => ({
  id: '',
  otHours: '',
  shiftDate: '',
  otStartTime: '',
  otEndTime: '',
  otReason: '',
  ...suggested,
  ...readOptions(options),
})

const isFilled = (value: unknown) => value !== '' && value !== null && value !== undefined

/** A stored line; what it lacks is as in a new one. */
export function storedLine(stored: Partial<BatchLine>, fresh: BatchLine): BatchLine {
  const filled = Object.fromEntries(Object.entries(stored).filter(([, value]) => isFilled(value)))
  const known = { ...fresh, ...filled }
  // Where nothing is said about a choice it is as in a new line; null says that there is none.
  const { otApplyOptions, otApplyOptionsType = fresh.otApplyOptionsType } = stored
  const line = { ...known, ...readOptions({ ...known, otApplyOptions, otApplyOptionsType }), mealStickers: String(known.mealStickers) }
  // Only both times make a span.
  return stored.otStartTime && stored.otEndTime ? line : { ...line, shiftDate: '', otStartTime: '', otEndTime: '' }
}

/** Typed hours stay within a day. */
export function holdHours(typed: string): string {
  if (Number(typed) > 24)
    return '24'
  return Number(typed) < 0 ? '0' : typed
}

/** The sum of a column, with two decimals; what is empty counts as nothing. */
export const sumOf = (lines: Pick<BatchLineRow, 'otHours' | 'mealStickers'>[], column: 'otHours' | 'mealStickers') =>
  lines.reduce((sum, line) => sum + (Number(line[column]) || 0), 0).toFixed(2)
