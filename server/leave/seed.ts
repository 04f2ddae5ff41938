/*
 * Fills the leave process with sample applications whose dates are relative to today. Each one
 * passes through form, which builds the form text, and file, which yields the id that settle needs
 * to record a decision. Applications without a settle call stay as file left them. Filing and
 * decision times are both given explicitly, so a decision has to be dated after its filing.
 */
import type { Employee } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import { director, file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { leaveProcess } from './process'

/**
 * Describes one application briefly; form fills in whatever is left out.
 */
interface Sample {
  code: string
  first: Date
  last?: Date
  /** Times of day. */
  from?: string
  to?: string
  remark: string
  cc?: string
}

/**
 * A sample with just a code, a first day and a remark becomes one full day, 09:00 to 18:00.
 * Setting "from" to 13:00 leaves the afternoon, setting "to" to 12:00 the morning. The ":00.0"
 * completes the date format that LeaveForm describes.
 */
const form = ({ code, first, last = first, from = '09:00', to = '18:00', remark, cc = '' }: Sample) =>
  ({ leaveCode: code, startDate: `${dayOf(first)} ${from}:00.0`, endDate: `${dayOf(last)} ${to}:00.0`, remark, leaveCc: cc })

/** A leave of whole weeks and days beginning on a Monday, so that its length never depends on today. */
function mondayFrom(offset: number, days: number) {
  const date = workday(offset)
  // Moves forward to a Monday, or stays if it is one: Monday (1) adds 7 % 7 = 0 days, Tuesday (2)
  // adds 6, Sunday (0) adds 8 % 7 = 1.
  const first = addDays(date, (8 - date.getDay()) % 7)
  // The first day counts too: 5 days end on that week's Friday, 12 days on the Friday of the week
  // after.
  return { first, last: addDays(first, days - 1) }
}

const REASONS = ['带孩子看牙', '回老家办事', '搬家', '家里装修验收', '陪父母体检', '办理证件']

/** Past leave of a year, a dozen days apart, all approved by the manager. */
function pastLeaves(year: number, count: number): void {
  // As long as REASONS, so a kind keeps its reason: indexes 0 and 6 are both annual leave with the
  // first remark.
  const kinds = [
    { code: 'AL' },
    { code: 'CL', from: '13:00' },
    { code: 'SL' },
    { code: 'AL' },
    { code: 'PL', to: '11:00' },
    { code: 'CL', to: '12:00' },
  ]
  for (let index = 0; index < count; index++) {
    // Months count from zero, so the series starts from 1 February at 10:20; index 2 has an offset
    // of 24.
    const first = workday(index * 12, new Date(year, 1, 1, 10, 20))
    const filed = addDays(first, -4)
    const appId = file(leaveProcess, lin, form({ ...kinds[index % kinds.length], first, remark: REASONS[index % REASONS.length] }), filed)
    // The delay grows with the index, from 95 for the first to 263 for the 25th, so that decisions
    // don't all take equally long.
    settle(appId, manager, 'agree', later(filed, 95 + index * 7), '同意')
  }
}

/** What waits for the manager: who, when it was filed (minutes ago), what. */
const waiting = (): [who: Employee, minutes: number, sample: Sample][] => [
  [person('E1008'), 12, { code: 'AL', first: workday(3), remark: '参加孩子的家长会' }],
  [person('E1009'), 48, { code: 'AL', first: workday(9), to: '12:00', remark: '上午办理护照' }],
  [person('E1011'), 75, { code: 'SL', first: workday(-1), from: '13:00', remark: '发烧，下午去医院' }],
  [person('E1010'), 130, { code: 'BL', first: workday(-4), remark: '祖父去世' }],
  [person('E1008'), 190, { code: 'PL', first: workday(14), to: '12:00', remark: '房屋过户' }],
  [person('E1009'), 260, { code: 'CL', first: workday(16), from: '13:00', remark: '上周末上线值班调休' }],
  [person('E1010'), 420, { code: 'AL', first: workday(11), remark: '带父母体检' }],
  [person('E1011'), 760, { code: 'PL', first: workday(18), from: '15:00', remark: '接孩子放学' }],
  [person('E1009'), 1500, { code: 'ML', ...mondayFrom(35, 12), remark: '婚礼和蜜月' }],
  [person('E1008'), 1730, { code: 'AL', ...mondayFrom(28, 5), remark: '全家去云南旅行', cc: 'E1011' }],
  [person('E1010'), 2950, { code: 'SL', ...mondayFrom(24, 5), remark: '膝盖手术及休养' }],
  [person('E1011'), 3100, { code: 'AL', first: workday(-75), remark: '补报：当时忘记提交' }],
  [person('E1010'), 4400, { code: 'PL', first: workday(-80), to: '12:00', remark: '补报：临时外出' }],
  [person('E1011'), 4600, { code: 'AL', first: workday(25), remark: '生日休息一天' }],
  [lin, 5200, { code: 'AL', first: workday(24), from: '13:00', remark: '下午去机场接家人' }],
]

export function seedLeave(): void {
  const thisYear = new Date().getFullYear()
  // Four leaves two years ago, two of them annual leave; 25 last year, nine of them annual leave,
  // which stays below the allowance of 10 days.
  pastLeaves(thisYear - 2, 4)
  pastLeaves(thisYear - 1, 25)

  // Filed without a decision. The list is built by a call, so its dates are worked out when
  // seeding runs.
  for (const [who, minutes, sample] of waiting())
    file(leaveProcess, who, form(sample), minutesAgo(minutes))

  const recent: Sample[] = [
    { code: 'AL', first: workday(-12), remark: '陪家人看病' },
    { code: 'CL', first: workday(-20), from: '13:00', remark: '上线后调休' },
    { code: 'AL', first: workday(-33), remark: '家里有事' },
  ]
  for (const sample of recent) {
    // Filed three days before the leave begins, which keeps both the filing and the decision ahead
    // of the first day.
    const filed = addDays(sample.first, -3)
    settle(file(leaveProcess, lin, form(sample), filed), manager, 'agree', later(filed, 140))
  }

  // Together with the next two pairs, this gives the same applicant one application for each
  // outcome: "rebut", "reject" and "agree".
  const unclear = file(leaveProcess, lin, form({ code: 'AL', first: workday(60), remark: '有事' }), minutesAgo(2900))
  settle(unclear, manager, 'rebut', minutesAgo(1400), '那天有版本发布，请换一天，或写明由谁接手。')

  const refused = file(leaveProcess, lin, form({ code: 'CL', first: workday(2), to: '12:00', remark: '上午休息' }), minutesAgo(9000))
  settle(refused, manager, 'reject', minutesAgo(8700), '当天有客户演示。')

  const operation = file(leaveProcess, lin, form({ code: 'SL', ...mondayFrom(70, 5), remark: '预约的小手术', cc: 'E1009' }), minutesAgo(6100))
  // Minutes are counted back from now, so the smaller number is the later moment: filed 6100
  // minutes ago, agreed 4300 minutes ago.
  settle(operation, manager, 'agree', minutesAgo(4300), '注意休息，工作由吴俊杰接手。')

  const holiday = file(leaveProcess, person('E1011'), form({ code: 'AL', ...mondayFrom(55, 5), remark: '回老家看望父母' }), minutesAgo(3600))
  settle(holiday, manager, 'agree', minutesAgo(3300))

  // These five get no decision either; two of the applicants are the manager and the director
  // themselves.
  file(leaveProcess, person('E1012'), form({ code: 'AL', first: workday(6), remark: '办理房贷' }), minutesAgo(330))
  file(leaveProcess, person('E1019'), form({ code: 'PL', first: workday(8), to: '12:00', remark: '孩子入学报名' }), minutesAgo(1250))
  file(leaveProcess, manager, form({ code: 'AL', first: workday(20), remark: '陪家人' }), minutesAgo(900))
  file(leaveProcess, director, form({ code: 'AL', first: workday(12), remark: '私事' }), minutesAgo(700))
  file(leaveProcess, person('E1005'), form({ code: 'CL', first: workday(5), from: '13:00', remark: '招聘会调休' }), minutesAgo(210))
}
