/*
 * Describes the training section, whose main difficulty is money. Amounts are read differently
 * depending on who asks: the 'direct' editor gets them through toCents, while other readers get
 * the stored value or, for the course fee, one passed through withCents. The remaining fields are
 * plain data with names for both ways of saving.
 */
import type { RecordSection } from '../definition'
import { toCents, withCents } from '../readValue'

/**
 * The course name is required only under table, unlike the plain messages of the two days. The
 * remark has three names: remark in a change, remark_t1 in the direct record and remarkT1 in the
 * body. Its neighbours remark_t2 and remark_t3 have no field and are only carried along.
 */
export const section: RecordSection = {
  groupKey: 'training-courses',
  paths: { direct: 'trainingExperience', change: 'trngExp' },
  titles: { section: 'personal-info_training_experience', unchanged: 'personal-info_trainNochange' },
  rowId: 'training_id',
  fields: [
    { name: 'start_date', label: 'seal_start_date', kind: 'day', required: 'personal-info_start_date_empty' },
    {
      name: 'complete_date',
      label: 'personal-info_completion_date',
      kind: 'day',
      required: 'personal-info_completion_empty',
      notBefore: { field: 'start_date', message: 'personal-info_begin_finish_than' },
    },
    {
      name: 'trainging_type',
      direct: 'training_type_key',
      text: { change: 'training_type_name' },
      label: 'personal-info_category',
      kind: 'choice',
      options: { list: 'trainingType', key: 'training_type_key', text: 'training_type_name' },
    },
    {
      name: 'course_name',
      direct: 'training_course_name_key',
      text: { change: 'training_course_name_name' },
      label: 'personal-info_course_title',
      kind: 'lookUp',
      table: 'trainingCourse',
      required: { table: 'personal-info_course_name_empty' },
    },
    { name: 'result', label: 'personal-info_grades', kind: 'text' },
    { name: 'duration_of_course', label: 'personal-info_course_time', kind: 'text' },
    { name: 'sponsorship', label: 'personal-info_company_sponsor', kind: 'amount', read: (value, editor) => editor === 'direct' ? toCents(value) : value },
    {
      name: 'course_fee',
      label: 'personal-info_tuition_amount',
      kind: 'amount',
      required: 'personal-info_course_fee_empty',
      // The order matters: the direct editor is answered first, so a fee of 0 goes through toCents
      // there too.
      read(value, editor) {
        if (editor === 'direct')
          return toCents(value)
        // Number turns null, '' and '0.00' into 0 and other text into NaN, so none of them reaches
        // withCents; '1200' does.
        if (Number(value))
          return withCents(value)
        // A fee of 0 is thus blank in the table, but any other editor gets it back unchanged.
        return editor === 'table' ? '' : value
      },
    },
    {
      name: 'travel_cost',
      label: 'personal-info_travel_expenses',
      kind: 'amount',
      isNumber: true,
      // Sponsorship follows the same rule; neither blanks a zero in the table as the course fee
      // does.
      read: (value, editor) => editor === 'direct' ? toCents(value) : value,
    },
    { name: 'attendance_rate', label: 'personal-info_attendance', kind: 'amount', isNumber: true, unit: '%' },
    { name: 'remark', direct: 'remark_t1', body: 'remarkT1', label: 'remark', kind: 'longText' },
  ],
  carried: { remark_t2: 'remarkT2', remark_t3: 'remarkT3' },
  numbers: ['course_fee', 'travel_cost'],
  added: [
    'attendance_rate', 'complete_date', 'course_fee', 'course_name', 'duration_of_course', 'remark', 'result', 'sponsorship', 'start_date',
    'trainging_type', 'travel_cost',
  ],
}
