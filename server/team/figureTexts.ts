import type { Text } from '../language'

/** What the figures about requests and cards are called. Most stand right beside a number or a name. */
export const figureTexts: Record<string, Text> = {
  'teamleave_people-num': ['人数', 'Total'],
  'teamot_times': ['次', '×'],
  'team-attendance_people-num': ['人数', 'Total'],
  'team-attendance_note': ['点按色条查看明细', 'Tap a bar to see more.'],

  // Overtime
  'teamot_application-details': ['申请明细', 'Requests'],
  'teamot_hour-statistics': ['时数统计', 'Hours'],
  'teamot_chart': ['图表', 'Chart'],
  'teamot_search': ['搜索', 'Search'],
  'teamot_ot-times': ['加班次数', 'Overtime'],
  'teamot_total-hours': ['总时数', 'In all'],
  'teamleave_ot-num': ['加班人数', 'With overtime'],
  'teamleave_ot-hours': ['加班时数', 'Overtime'],

  // Leave
  'teamleave_leave-num': ['休假人数', 'On leave'],

  // Missed cards
  'my-team_card-statistics': ['补签', 'Made up'],
  'my-team_signature-details': ['补签明细', 'Missed cards'],
  'my-team_detailsof': ['的补签明细', '– missed cards'],
  'my-team_total-sign': ['共补签 ', ': made up '],
  'my-team_countersigned': ['已补签', 'Made up'],
  'my-team_stuck-point': ['个卡点', ' cards'],
  'my-team_serial-number': ['序号', 'No.'],
  'my-team_card-reason': ['补卡原因', 'Reason'],

  // Trips
  'team-travel_trip': ['出差', 'Away'],
  'team-travel_times': ['次', '×'],
  'team-travel_total': ['共', 'In all'],
  'team-travel_trip_details': ['出差明细', 'Business trips'],
  'team-travel_travel_details': ['的出差明细', '– business trips'],
  'team-travel_travel_month': ['本月出差', 'Away this month'],

  // Errands
  'team-out_apply-details': ['公出申请', 'Requests'],
  'team-out_public_card': ['外勤打卡', 'Clock-ins'],
  'team-out_people-num': ['人数', 'Total'],
  'team-out_public': ['公出人数', 'On errands'],
  'team-out_card': ['外勤打卡人数', 'Clocked in'],
  'team-out_time': ['时间', 'Time'],
  'team-out_place': ['地点', 'Place'],
}
