/*
 * Holds the wording of the card pages and of the errors that card requests can meet, each under
 * the key by which it is looked up.
 */
import type { Text } from '../language'

/**
 * Chinese comes first in each pair and English second; both are plain strings, so a swapped pair
 * goes unnoticed by the compiler. The type takes any string as key, so a misspelt one is not
 * reported either. Several keys share one English word, such as "Card", while their Chinese
 * differs, so a text cannot be traced back to its key by the English alone.
 */
export const texts: Record<string, Text> = {
  'mb-card_card_replacement': ['补签卡', 'Missed card'],
  'mb-card_change_card': ['修改打卡', 'Change card'],
  'mb-card_application': ['申请', 'Apply'],
  'mb-card_card_details': ['补签卡详情', 'Missed card'],
  'mb-card_card_change_details': ['改卡详情', 'Changed card'],
  'mb-card_confirm': ['确定提交申请吗？', 'Submit your request?'],

  'mb-card_card_replacement_time': ['补卡时间', 'Time'],
  'mb-card_card_change_time': ['改卡时间', 'New time'],
  'mb-card_card_type': ['补卡类型', 'Card'],
  'mb-card_change_card_type': ['改卡类型', 'Card'],
  'mb-card_attendance_card_type': ['卡别', 'Card'],
  'mb-card_into_the_card': ['上班卡', 'Clock-in'],
  'mb-card_card_out': ['下班卡', 'Clock-out'],
  'mb-card_reasons_card_replacement': ['补卡原因', 'Reason'],
  'mb-card_reason_card_change': ['改卡原因', 'Reason'],
  'mb-card_please_card_replacement': ['请填写补卡原因', 'Why is the card missing?'],
  'mb-card_please_change_card_replacement': ['请填写改卡原因', 'Why is the time wrong?'],
  'mb-card_upload_attachment': ['附件', 'Attachments'],
  'mb-card_repair': ['补卡', 'Missed card'],
  'mb-card_keywords_search': ['搜索', 'Search'],
  'mb-card_open-record': ['请先在考勤记录中选择要修改的打卡', 'Choose the card in your attendance record first.'],

  'mb-card_process_over': ['流程已结束', 'Closed'],
  'mb-card_process_not_over': ['流程未结束', 'Still in approval'],
  'submitted_error': ['提交失败', 'This was not accepted.'],
  'my-flow_confirm_success': ['已确认', 'Confirmed'],

  'mb-card_no-time': ['请选择日期和时间', 'Please choose the day and the time.'],
  'mb-card_in-future': ['时间还没有到', 'This time is still to come.'],
  'mb-card_no-card': ['找不到这张卡', 'There is no such card.'],
  'mb-card_asked-already': ['已有相同的申请在审批中', 'You have asked for this already.'],
}
