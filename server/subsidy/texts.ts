/*
 * Holds the wording of the subsidy screens and refusals in Chinese and English. `check` returns
 * some of these keys, among them `end_date_small_start_date`, which has no "subsidy_" prefix.
 */
import type { Text } from '../language'

export const texts: Record<string, Text> = {
  'subsidy_subsidy': ['补贴', 'Subsidies'],
  'subsidy_subsidy-detail': ['补贴详情', 'Subsidy request'],

  'subsidy_project': ['补贴项目', 'Subsidy'],
  'subsidy_amount': ['补贴金额', 'Amount'],
  'subsidy_dateRange': ['补贴日期', 'Dates'],
  'subsidy_description': ['补贴说明', 'Description'],
  'subsidy_enter-amount': ['请输入金额', 'How much?'],
  'subsidy_enter-description': ['请填写说明', 'Please explain'],

  'subsidy_amount-require': ['请输入补贴金额', 'Please enter the amount.'],
  'end_date_small_start_date': ['结束日期不能早于开始日期', 'It ends before it starts.'],
  'subsidy_no-type': ['请选择补贴项目', 'Please choose a subsidy.'],
  'subsidy_no-amount': ['补贴金额必须大于 0', 'The amount must be more than 0.'],
}
