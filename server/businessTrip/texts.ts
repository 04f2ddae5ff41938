/*
 * Holds the wording of the business trip, with the Chinese text first and the English one second.
 * The labels name the fields, while the keys ending in _empty and the one for an end before the
 * start are returned by the check of tripProcess.
 */
import type { Text } from '../language'

/**
 * The process refers to the fault keys as plain strings, so renaming one here means renaming it
 * there as well; the compiler does not notice a mismatch.
 */
export const texts: Record<string, Text> = {
  'business-trip_trip_apply': ['出差申请', 'Business trip'],
  'business-trip_starting_time': ['开始时间', 'From'],
  'business-trip_end_time': ['结束时间', 'To'],
  'business-trip_please_enter_content': ['请输入', 'Please enter'],

  'apply-trip_date': ['出差时间', 'Period'],
  'apply-trip_day': ['出差天数', 'Length'],
  'apply-trip_trip_pos': ['目的地', 'Destination'],
  'apply-trip_vehicle': ['交通工具', 'Travelling by'],
  'apply-trip_single_budget': ['单次预算', 'Budget per trip'],
  'apply-trip_total_budget': ['总预算', 'Total budget'],
  'apply-trip_is_room': ['是否订房', 'Hotel room'],
  'apply-trip_company': ['拜访单位', 'Companies to visit'],
  'apply-trip_reason': ['出差事由', 'Reason'],

  'apply-trip_actual_travel_time': ['实际行程', 'Actual trip'],
  'apply-trip_practical_day': ['实际天数', 'Actual length'],
  'apply-trip_practical_total_budget': ['实际总费用', 'Actual cost'],
  'apply-trip_confirmationNote': ['确认说明', 'Note'],

  'apply-trip_trip_pos_empty': ['请填写目的地', 'Please enter the destination.'],
  'apply-trip_vehicle_empty': ['请填写交通工具', 'Please say how you travel.'],
  'apply-trip_single_budget_empty': ['请填写单次预算', 'Please enter the budget per trip.'],
  'apply-trip_total_budget_empty': ['请填写总预算', 'Please enter the total budget.'],
  'business-trip_end-before-start': ['结束时间不能早于开始时间', 'The trip ends before it begins.'],
}
