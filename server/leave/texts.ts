/*
 * Holds the wording of the leave screens as pairs, Chinese first and English second, looked up by
 * key. It covers the form, the balance, the time of a decision and the reasons for a refusal.
 */
import type { Text } from '../language'

/**
 * Some keys are matched by their ending, so renaming one means changing the code that supplies the
 * ending as well. "decided-today" from whenDecided belongs to "mb-leave_decided-today", and
 * "about-sick" in leaveTypes to "mb-leave_about-sick". Annual leave has an empty ending and no
 * description here. A search for the full key may therefore miss its use. Both languages must be
 * present and in this order, because the position decides which one is which.
 */
export const texts: Record<string, Text> = {
  'mb-leave_leave': ['请假', 'Leave'],
  'mb-leave_details': ['请假详情', 'Leave request'],
  'leave-balance_leave-balance': ['假期余额', 'Leave balance'],

  // Form. "balance" follows the name of a type, so its English begins with a blank.
  'mb-leave_type': ['请假类型', 'Type'],
  'mb-leave_balance': ['余额', ' Balance'],
  'mb-leave_policy': ['请假制度', 'Leave policy'],
  'mb-leave_time': ['请假时间', 'Period'],
  'schedule_starting_time': ['开始时间', 'From'],
  'schedule_end_time': ['结束时间', 'To'],
  'mb-leave_leave_day': ['请假天数', 'Days'],
  'mb-leave_leave_hour': ['请假时数', 'Hours'],
  'mb-leave_reason': ['请假事由', 'Reason'],
  'mb-leave_enter_reason': ['请填写请假事由', 'What do you need the time for?'],

  // Balance
  'mb-leave_lastYearBalanceDays': ['上年结转', 'From last year'],
  'mb-leave_recentBalanceDays': ['本年额度', 'This year'],
  'mb-leave_leaveUse': ['已使用', 'Used'],
  'mb-leave_about-sick': ['带薪，超过一天请附病历', 'Paid. From the second day with a medical certificate.'],
  'mb-leave_about-time-off': ['加班换来的休息时间', 'Time off earned by overtime.'],
  'mb-leave_about-personal': ['不带薪，需说明事由', 'Unpaid. Please give a reason.'],
  'mb-leave_about-marriage': ['登记后一年内可休', 'Within a year after the wedding.'],
  'mb-leave_about-bereavement': ['直系亲属去世时可休', 'After the death of a close relative.'],

  // When an approver decided
  'mb-leave_decided-today': ['今天处理', 'Decided today'],
  'mb-leave_decided-yesterday': ['昨天处理', 'Decided yesterday'],
  'mb-leave_decided-this-week': ['近一周处理', 'Decided this week'],
  'mb-leave_decided-earlier': ['更早处理', 'Decided earlier'],

  // Why a request is refused
  'leave_no-type': ['请选择请假类型', 'Please choose a type of leave.'],
  'leave_no-time': ['请选择开始和结束时间', 'Please choose when it starts and ends.'],
  'leave_end-before-start': ['结束时间必须晚于开始时间', 'It must end after it starts.'],
  'leave_no-working-time': ['所选时间内没有工作时间', 'There is no working time in this period.'],
  'leave_balance-too-low': ['假期余额不足（含审批中的申请）', 'Your balance is too low, counting your pending requests.'],
  'leave_overlap': ['该时间段已有请假', 'You already have leave in this period.'],
}
