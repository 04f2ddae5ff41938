/*
 * Holds the wording of the errand pages and the messages that `check` in `process.ts` refers to by
 * key. Each pair has Chinese first and English second, and a key has to be changed in both places.
 */
import type { Text } from '../language'

export const texts: Record<string, Text> = {
  'apply-pubrls_sub-apply': ['公出', 'Errand'],
  'apply-pubrls_sub-detail': ['公出详情', 'Errand'],

  'apply-pubrls_sub-date': ['公出时间', 'Time'],
  'apply-pubrls_sub-location': ['公出地点', 'Place'],
  'apply-pubrls_peer': ['同行同事', 'Colleagues'],
  'apply-pubrls_sub-reason': ['公出事由', 'Reason'],
  'apply-pubrls_write-reason': ['请填写公出事由', 'What takes you out of the office?'],

  'apply-pubrls_date-empty': ['请选择公出时间', 'Please choose the time.'],
  'apply-pubrls_location-empty': ['请选择公出地点', 'Please choose the place.'],
  'apply-pubrls_no-hours': ['开始和结束时间相同', 'It starts and ends at the same time.'],

  'my-apply_more': ['等', 'among'],
  'my-apply_persons': ['人', 'people'],
}
