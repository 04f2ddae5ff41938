/*
 * Supplies the probation wording as a table from text key to a pair, Chinese first and English
 * second, which other code looks up.
 */
import type { Text } from '../language'

export const texts: Record<string, Text> = {
  'mb-card_probation_period': ['试用期', 'Probation'],
  'mb-period_details': ['转正明细', 'End of probation'],
  'mb-period_entry_date': ['入职日期', 'Joined on'],
  'mb-card_employed': ['已入职', 'With us for'],
  'mb-period_conversion_type': ['转正类型', 'Outcome'],
  'mb-period_conversion_date': ['转正日期', 'Ends on'],
  'mb-period_remarks': ['备注', 'Remarks'],
  'mb-period_no-type': ['请选择转正类型', 'Please choose how it ends.'],
}
