import type { Choice } from '@/components/choices/choice'
import { t } from '@/session/messages'

/** How overtime is made good, where the employee may choose. */
export interface OvertimeOptionSet {
  /** Keys joined by ",": those offered, and those chosen. */
  otApplyOptionsAll?: string | null
  otApplyOptions?: string | null
  /** "single", "mul", or something empty where there is nothing to choose. */
  otApplyOptionsType?: string | null
}

export type OptionMode = 'none' | 'single' | 'several'

const keysOf = (list?: string | null) => (list ?? '').split(',').filter(Boolean)

export function modeOf({ otApplyOptionsType: type }: OvertimeOptionSet): OptionMode {
  if (!type || type === 'null')
    return 'none'
  return type === 'single' ? 'single' : 'several'
}

/** What is chosen in a record just loaded; only of the two known kinds. */
export const chosenIn = ({ otApplyOptions, otApplyOptionsType: type }: OvertimeOptionSet) =>
  type === 'single' || type === 'mul' ? otApplyOptions ?? '' : ''

/** What is chosen in a form, to be sent: nothing where there was nothing to choose. */
export const offeredOf = (set: OvertimeOptionSet) => modeOf(set) === 'none' ? '' : set.otApplyOptions ?? ''

const labelOf = (key: string) => t(`mb-ot_${key}`)

export const choicesOf = ({ otApplyOptionsAll }: OvertimeOptionSet): Choice[] =>
  keysOf(otApplyOptionsAll).map(key => ({ key, label: labelOf(key) }))

/** The chosen options in words. */
export const optionText = (set: OvertimeOptionSet) => keysOf(chosenIn(set)).map(labelOf).join(',')
