/*
 * Holds the words of the calendar pages, the entry form and its messages, each as a pair with
 * Chinese first and English second.
 */
import type { Text } from '../language'

/**
 * `Record<string, Text>` accepts any string as a key, so the compiler notices neither a misspelt
 * nor a missing entry. `RECEIVER` and `are_you_save` carry no `schedule_` prefix, and some keys
 * mix hyphens with underscores, so a lookup has to use the exact spelling.
 */
export const texts: Record<string, Text> = {
  'schedule_schedule': ['日程', 'Calendar'],
  'schedule_vacation': ['休假', 'Leave'],
  'schedule_attendance': ['考勤', 'Attendance'],
  'schedule_work_hours': ['工时', 'Hours'],
  'schedule_actual_working_hours': ['实际工时', 'Worked'],
  'schedule_minutes_late': ['迟到分钟', 'Minutes late'],
  'schedule_leave_early_minutes': ['早退分钟', 'Minutes early'],

  'schedule_add_schedule': ['新建日程', 'New entry'],
  'schedule_edit_schedule': ['编辑日程', 'Edit entry'],
  'schedule_schedule_type': ['类型', 'Type'],
  'schedule_title': ['请输入标题', 'Give it a title'],
  'schedule_please_enter_content': ['请输入内容', 'What is it about?'],
  'RECEIVER': ['接收人', 'For'],
  'schedule_emergency_level': ['紧急程度', 'Urgency'],
  'schedule_reminder': ['提醒', 'Remind by'],
  'schedule_mail': ['邮件', 'Mail'],
  'schedule_SMS': ['短信', 'Text message'],
  'schedule_whether_remind_immediately': ['立即提醒', 'Remind now'],
  'schedule_remind_before_start': ['开始前提醒', 'Before the start'],
  'schedule_remind_before_end': ['结束前提醒', 'Before the end'],
  'are_you_save': ['确定保存吗？', 'Save this entry?'],

  'schedule_select_acceptno': ['请选择接收人', 'Please choose whom it is for.'],
  'schedule_urgentKey': ['请选择紧急程度', 'Please choose how urgent it is.'],
  'schedule_no-time': ['请选择开始和结束时间', 'Please choose the start and the end.'],
  'schedule_not-yours': ['只能修改自己创建的日程', 'Only its maker can change this entry.'],
}
