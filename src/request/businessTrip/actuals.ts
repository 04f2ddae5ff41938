import type { FieldRules } from '@/components/workflow/fieldRules'
import { isUndecided } from '@/components/workflow/operations'
import type { WorkflowTask } from '@/components/workflow/task'

/** What a trip came to, as an approver writes it down. */
export interface BusinessTripActuals {
  /** "yyyy-MM-dd HH:mm:ss" */
  practicalStartDate: string
  practicalEndDate: string
  /** As the server counts them. */
  practicalDays: number | string
  practicalTotalExpenditure: string
  confirmationNote: string
}

/** The fields that a step's rules speak of. */
export const ACTUAL_FIELDS = ['practicalStartDate', 'practicalEndDate', 'practicalDays', 'practicalTotalExpenditure'] as const

export type ActualRules = FieldRules<typeof ACTUAL_FIELDS[number]>

const isWritten = (rule?: string) => rule === 'editable' || rule === 'required'

/** The fields on the approver's screen. End and days stand beside the start, and not without it. */
export const fieldsToWrite = (rules: ActualRules) => ACTUAL_FIELDS.filter(field =>
  isWritten(rules[field]) && (field === 'practicalTotalExpenditure' || isWritten(rules.practicalStartDate)))

/** The first field on the screen that has to be filled in and is not, as a message key. Nobody can type the days. */
export function checkActuals(rules: ActualRules, actuals: BusinessTripActuals): string | undefined {
  const missing = fieldsToWrite(rules).find(field => field !== 'practicalDays' && rules[field] === 'required' && !actuals[field])
  return missing && `apply-quit_${missing}-empty`
}

interface Shown { isShowField?: string, actualRules?: ActualRules }

/** How the actual trip stands on a page: to be written, to be read, or not at all. */
export function actualTripMode({ isShowField, actualRules }: Shown, task: WorkflowTask): 'write' | 'read' | 'none' {
  // Only an approver's record has rules, and a handled task reads as the applicant's does.
  if (!actualRules || !isUndecided(task))
    return isShowField === '1' ? 'read' : 'none'
  const rules = Object.values(actualRules)
  if (rules.some(isWritten))
    return 'write'
  return rules.length > 0 ? 'read' : 'none'
}
