/*
 * Describes the work experience section: the period, the employer, the last position and the final
 * salary, which is read one way for the table and another for editing.
 */
import type { RecordSection } from '../definition'
import { withCents } from '../readValue'

/**
 * The names in added go beyond the fields: relevant_experience and to_agree have no control here.
 * The last position is searched in a table, while the related experience comes from a list.
 */
export const section: RecordSection = {
  groupKey: 'work-experience',
  paths: { direct: 'workExperience', change: 'workExp' },
  titles: { section: 'personal-info_work_experience', unchanged: 'personal-info_workexperienceNochange' },
  rowId: 'work_experience_id',
  fields: [
    { name: 'start_date', label: 'seal_start_date', kind: 'day', required: 'personal-info_start_date_empty' },
    {
      name: 'end_date',
      label: 'endDate',
      kind: 'day',
      required: 'personal-info_end_date_empty',
      notBefore: { field: 'start_date', message: 'personal-info_start_end_than' },
    },
    { name: 'last_position', label: 'personal-info_final_position', kind: 'lookUp', table: 'lastPosition' },
    {
      name: 'related_work_experience',
      label: 'personal-info_relevant_work_experience',
      kind: 'choice',
      options: { list: 'workExperience', key: 'related_work_experience_key', text: 'related_work_experience_name' },
    },
    { name: 'co_name', label: 'personal-info_company_name', kind: 'text', required: 'personal-info_service_company_empty' },
    {
      name: 'salary',
      label: 'personal-info_final_salary',
      kind: 'number',
      required: 'personal-info_salary_empty',
      isNumber: true,
      // The table gets the salary as stored. Elsewhere null and undefined become '' before
      // withCents sees them, while 0 is passed on as 0, which || would have lost.
      read: (value, editor) => editor === 'table' ? value : withCents(value ?? ''),
    },
    { name: 'description', label: 'personal-info_details', kind: 'longText' },
  ],
  added: [
    'co_name', 'description', 'end_date', 'last_position', 'related_work_experience', 'relevant_experience', 'salary', 'start_date', 'to_agree',
  ],
}
