/*
 * Holds the wording of the certificate forms as pairs, Chinese first and English second. Labels
 * are found by "prove-apply_" plus the control's id, so renaming a control in the templates means
 * renaming its key here.
 */
import type { Text } from '../language'

/**
 * Typed by plain string keys, so the compiler does not notice a misspelt or missing one.
 */
export const texts: Record<string, Text> = {
  // Labels of the templates' controls
  'prove-apply_employee': ['员工', 'Employee'],
  'prove-apply_recipient': ['收件方', 'Addressed to'],
  'prove-apply_income': ['月均收入（元）', 'Monthly income (CNY)'],
  'prove-apply_period': ['收入期间', 'Average of'],
  'prove-apply_delivery': ['领取方式', 'Delivery'],
  'prove-apply_leavingDay': ['离职日期', 'Last working day'],
  'prove-apply_office': ['领取地点', 'Collect at'],

  'prove-apply_enter_reason': ['例如：与房东签订租房合同', 'For example, a rental contract with my landlord'],
  'prove-apply_view': ['证明', 'Certificate'],
  'revocation_success': ['申请已撤回', 'Your request is withdrawn.'],

  'prove-apply_reason-empty': ['请填写申请事由', 'Please say what the certificate is for.'],
  'prove-apply_income-empty': ['请填写月均收入', 'Please enter your monthly income.'],
  'prove-apply_leavingDay-empty': ['请选择离职日期', 'Please choose your last working day.'],
  'prove-apply_too-long': ['每项内容不能超过 200 字', 'Each field holds 200 characters at most.'],
}
