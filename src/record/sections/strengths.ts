/*
 * Describes the strengths and weaknesses section, whose three choices share a helper that builds
 * their column names.
 */
import type { RecordField, RecordSection } from '../definition'

/** Each is picked from a list of the same name. */
const choice = (name: string, label: string, list: string, required?: string): RecordField => ({
  name,
  direct: `strength_${name}_key`,
  label,
  kind: 'choice',
  options: { list, key: `strength_${name}_key`, text: `strength_${name}_name` },
  required,
})

/**
 * For 'weakness' the helper gives strength_weakness_key, both in the record and in the list, and
 * strength_weakness_name as the text. Only the description passes a required message; for the
 * other two it stays undefined. This section has no file entry.
 */
export const section: RecordSection = {
  groupKey: 'expertise-shortcomings',
  paths: { direct: 'expertiseAndDisadvantages', change: 'expertDefect' },
  titles: { section: 'personal-info_expertise_disadvantages', unchanged: 'personal-info_longweakNochange' },
  rowId: 'strength_id',
  fields: [
    { name: 'record_date', label: 'personal-info_date', kind: 'day', required: 'personal-info_date_cant_be_empty' },
    choice('description', 'my-form_form_type', 'strengthDescription', 'personal-info_type_empty'),
    choice('strength', 'personal-info_advantage', 'strengthStrength'),
    choice('weakness', 'personal-info_disadvantage', 'strengthWeakness'),
  ],
  added: ['description', 'record_date', 'strength', 'weakness'],
}
