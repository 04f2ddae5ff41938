/*
 * Wordings for the overtime pages, Chinese first and English second. The process's `check` returns
 * some of these keys as messages, so a key renamed here must be renamed there.
 */
import type { Text } from '../language'

/**
 * The English hour unit starts with a no-break space, which keeps it beside its number.
 */
export const texts: Record<string, Text> = {
  'mb-ot_ot': ['加班', 'Overtime'],
  'mb-ot_ot_details': ['加班详情', 'Overtime request'],

  'mb-ot_type': ['加班类型', 'Type'],
  'mb-ot_time': ['加班时间', 'Time'],
  'mb-ot_hour': ['小时', '\u00A0h'],
  'mb-ot_ot_hour_number': ['加班时数', 'Overtime hours'],
  'mb-ot_option': ['补偿方式', 'Compensation'],
  'mb-ot_time-off': ['调休', 'Time off'],
  'mb-ot_pay': ['加班费', 'Pay'],
  'mb-ot_meal': ['餐补', 'Meal allowance'],
  'mb-ot_reason': ['加班事由', 'Reason'],
  'mb-ot_enter_the_reason': ['请填写加班事由', 'What kept you at work?'],

  'mb-ot_select_type': ['请选择加班类型', 'Please choose a type of overtime.'],
  'mb-ot_select_overtime': ['请选择加班时间', 'Please choose the time.'],
  'mb-ot_select_option': ['请选择补偿方式', 'Please choose the compensation.'],
  'ot_no-hours': ['开始和结束时间相同', 'It starts and ends at the same time.'],
}
