/*
 * Holds the attendance wordings, each a pair with Chinese first and English second, under the keys
 * that the feature hands to `defineFeature`.
 */
import type { Text } from '../language'

export const texts: Record<string, Text> = {
  'mb-card_punch_record': ['打卡记录', 'Attendance'],
  'mb-card_attendance': ['考勤', 'Attendance'],
  'mb-card_card_replacement_application': ['申请补卡', 'Missed a card?'],
  'mb-card_work_hours': ['工时', 'Hours'],
  'mb-card_actual_working_hours': ['实际工时', 'Worked'],
  'mb-card_number_of missing_cards': ['缺卡次数', 'Cards missing'],
  'mb-card_minutes_late': ['迟到分钟', 'Minutes late'],
  'mb-card_leave_early_minutes': ['早退分钟', 'Minutes early'],
}
