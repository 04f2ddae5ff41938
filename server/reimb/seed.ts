/*
 * Files the sample claims: some that wait for the manager, one sent back, a series that waits for
 * the head of department, and older ones that are settled. Each is first filed, which yields its
 * id, and then moved on with that id. The amounts matter, because the process decides by the total
 * whether a second approval follows.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF, SAMPLE_PICTURE } from '../files/samples'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { claimProcess } from './process'

type Expense = [amount: string, type: string, detail: string]

function claim(who: Employee, expenses: Expense[], at: Date, attachment = SAMPLE_PDF): string {
  // The amount is given as text, just as the app sends it. No total is passed, since
  // claimProcess.read derives it from the list.
  const list = expenses.map(([expenseAmount, reimbursementedType, reimbursementedDetail]) =>
    ({ expenseAmount, reimbursementedType, reimbursementedDetail, isSet: false }))
  return file(claimProcess, who, { list, attachment }, at)
}

/** What waits for the manager. */
const waiting: [who: string, minutes: number, expenses: Expense[]][] = [
  ['E1008', 50, [['68', '打车', '往返客户公司']]],
  ['E1009', 210, [['126.5', '餐费', '招待设计评审客户'], ['35', '打车', '送客户到车站']]],
  ['E1010', 800, [['1324', '火车票', '上海往返北京'], ['860', '酒店', '北京两晚']]],
  ['E1011', 1700, [['3880', '培训', '用户研究课程'], ['420', '教材', '课程用书']]],
]

const trips = ['成都', '深圳', '西安', '广州', '武汉', '重庆', '长沙', '青岛', '厦门', '昆明', '南京', '杭州']
const travellers = ['E1008', 'E1009', 'E1010', 'E1011']

export function seedClaims(): void {
  for (const [who, minutes, expenses] of waiting)
    claim(person(who), expenses, minutesAgo(minutes))

  const unproven = claim(lin, [['46', '打车', '去机场'], ['588', '酒店', '广州一晚']], minutesAgo(6200), SAMPLE_PICTURE)
  // The time must lie after the filing: 5900 minutes ago is 300 minutes after 6200 minutes ago.
  settle(unproven, manager, 'rebut', minutesAgo(5900), '请补充酒店发票。')

  // Large ones, which wait for the head of department.
  trips.forEach((city, index) => {
    const at = minutesAgo(3000 + index * 700)
    // Even the smallest of these, 2460 + 900 = 3360, lies above 3000, so the manager's consent
    // passes it on instead of ending it. Keep the sums above that limit. The remainder by 4 deals
    // the trips out to the travellers in turn.
    const appId = claim(person(travellers[index % 4]), [['2460', '机票', `往返${city}`], [String(900 + index * 75), '酒店', `${city}三晚`]], at)
    settle(appId, manager, 'agree', later(at, 300), '行程已核对')
  })

  const thisYear = new Date().getFullYear()
  for (const [year, count] of [[thisYear - 1, 12], [thisYear - 2, 2]]) {
    for (let index = 0; index < count; index++) {
      // Months count from 0, so this starts from 8 February.
      const at = workday(index * 25, new Date(year, 1, 8, 10, 20))
      // Amounts run from 28 to 105, far below the limit for a second approval, so one consent
      // completes the claim.
      settle(claim(lin, [[String(28 + index * 7), '打车', '加班后回家']], at), manager, 'agree', later(at, 400))
    }
  }
}
