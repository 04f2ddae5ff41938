import type { Employee } from '../company/people'
import { overtimeProcess } from '../overtime/process'
import { hoursBetween, type OvertimeForm } from '../overtime/types'
import type { Text } from '../language'

/** One overtime of a batch. */
export interface BatchLine extends Omit<OvertimeForm, 'attachment' | 'ccEmployeeNos'> {
  id: string
  /** The value of a meal sticker; empty for those who get none. */
  mealStickers: string
}

export const mealStickers: { value: string, name: Text }[] = [
  { value: '0', name: ['无', 'None'] },
  { value: '0.5', name: ['半份', 'Half'] },
  { value: '1', name: ['一份', 'One'] },
  { value: '2', name: ['两份', 'Two'] },
]

const MOST_HOURS = 24

let lastId = 0

/** The line that was sent, or what is missing in it. Only some may write other hours than those of the clock. */
export function readLine(sent: Record<string, unknown>, owner: Employee, mayTypeHours: boolean): BatchLine | string {
  const { attachment, ccEmployeeNos, ...form } = overtimeProcess.read(sent, owner)
  const faults = overtimeProcess.check!({ ...form, attachment, ccEmployeeNos }, owner, '')
  if (faults.length > 0)
    return faults.join(';')
  const typed = Number(sent.otHours)
  return {
    ...form,
    otHours: mayTypeHours && sent.otHours && typed >= 0 && typed <= MOST_HOURS ? typed : form.otHours,
    mealStickers: mealStickers.find(({ value }) => value === String(sent.mealStickers))?.value ?? '',
    id: String(sent.id || `L${++lastId}`),
  }
}

const MINUTE = 60_000

function spanOf({ shiftDate, otStartTime, otEndTime }: BatchLine): [from: number, to: number] {
  const from = new Date(`${shiftDate}T${otStartTime}`).getTime()
  return [from, from + hoursBetween(otStartTime, otEndTime) * 60 * MINUTE]
}

/** What speaks against a line among the others of its batch, as a message key. */
export function faultOf(line: BatchLine, lines: BatchLine[]): string {
  const [from, to] = spanOf(line)
  if (lines.some(other => other.id !== line.id && spanOf(other)[0] < to && from < spanOf(other)[1]))
    return 'clotbatch_overlap'
  return line.otHours === 0 || line.otHours > hoursBetween(line.otStartTime, line.otEndTime) ? 'clotbatch_wrong-hours' : ''
}

export const totalsOf = (lines: BatchLine[]) => ({
  totalOtHours: lines.reduce((sum, { otHours }) => sum + otHours, 0),
  totalOtMealStickers: lines.reduce((sum, { mealStickers }) => sum + Number(mealStickers), 0),
})
