/*
 * Holds the wording of the shift screens and of their refusals, each as a pair of Chinese and
 * English. Some keys are also the codes that a check returns, such as
 * `adminscheduling_month-closed`, so a key has to be renamed in both places at once.
 */
import type { Text } from '../language'

/**
 * Keys are plain strings to the type checker, so a misspelt one is not reported. Their odd
 * spellings have to stay exactly as they are used.
 */
export const texts: Record<string, Text> = {
  'adminscheduling_adminscheduling': ['员工排班', 'Shifts'],
  'adminscheduling_enter-search': ['搜索姓名', 'Search by name'],
  'adminscheduling_not-scheduling': ['未排班', 'No shift'],

  'adminscheduling_totalhour': ['总工时', 'Total'],
  'adminscheduling_policy-tit': ['当日班次', 'Shift of the day'],
  'adminscheduling_currentdate': ['日期', 'Day'],
  'adminscheduling_choose-schedul': ['请选择班次', 'Choose a shift'],
  'adminscheduling_details': ['调整内容', 'Change'],
  'adminscheduling_update-schedul': ['提交调班', 'Ask for this shift'],

  'adminscheduling_department': ['岗位', 'Position'],
  'adminscheduling_person-list': ['人员工时', 'People and their hours'],
  'adminscheduling_warn-tip': ['有人的工时不足，仍要提交吗？', 'Somebody has too few hours. Submit all the same?'],
  'adminscheduling_approve-tip': ['有人的工时不足，仍要通过吗？', 'Somebody has too few hours. Approve all the same?'],

  'adminscheduling_not-planner': ['只有人事管理员可以排班', 'Only HR administrators plan shifts.'],
  'adminscheduling_no-person': ['找不到该员工或日期', 'This person or day cannot be found.'],
  'adminscheduling_no-position': ['请选择岗位', 'Please choose a position.'],
  'adminscheduling_month-closed': ['该月已结算，不能再调整', 'That month is closed and stays as it is.'],
}
