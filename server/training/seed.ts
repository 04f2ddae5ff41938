/*
 * Creates sample training requests in every stage that the lists can show: decided, withdrawn,
 * waiting, sent back and held as a draft. Each one is built by form from a course and a start
 * date, then filed and, where needed, settled at a time after its filing. Dates count from today
 * or from last year, so the samples do not grow old.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF } from '../files/samples'
import { addDays, dayOf } from '../kit/time'
import { saveDraft, recall } from '../workflow/engine'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { trainingProcess } from './process'

interface Course {
  name: string
  about: string
  by: string
  at: string
  days: number
  /** What the company pays. */
  cost: number
}

/**
 * All costs stay below 3000, the limit above which the lead must give an opinion.
 */
const courses: Course[] = [
  { name: '移动应用性能优化', about: '启动速度、内存与耗电', by: '云帆技术学院', at: '滨江会议中心', days: 2, cost: 2600 },
  { name: '无障碍设计工作坊', about: '读屏、对比度与字号', by: '众行设计社', at: '旧仓库设计园', days: 1, cost: 980 },
  { name: '数据可视化入门', about: '图表选择与叙事', by: '云帆技术学院', at: '滨江会议中心', days: 1, cost: 1200 },
  { name: '自动化测试实践', about: '端到端测试与持续集成', by: '启明软件培训', at: '科技园三号楼', days: 3, cost: 2900 },
  { name: '商务英语口语', about: '会议与演示', by: '远航语言中心', at: '人民路校区', days: 1, cost: 600 },
  { name: '产品经理年会', about: '两天的分享与交流', by: '产品人协会', at: '会展中心', days: 2, cost: 1800 },
  { name: '信息安全基础', about: '常见漏洞与防护', by: '启明软件培训', at: '科技园三号楼', days: 2, cost: 2200 },
]

/**
 * The first day counts, so two days from the 4th end on the 5th, and settlement falls on the 16th.
 * Fields in more come last and replace the defaults. The own share is "0" because an empty one
 * would count as missing.
 */
const form = ({ name, about, by, at, days, cost }: Course, start: Date, more = {}) => ({
  trainingLocation: at,
  trainingInstitution: by,
  trainingCourse: name,
  trainingContent: about,
  trainingSettlementTime: dayOf(addDays(start, days + 10)),
  startDate: dayOf(start),
  endDate: dayOf(addDays(start, days - 1)),
  trainingDayNum: days,
  trainingSupportSelf: '0',
  trainingSupportCompany: String(cost),
  ...more,
})

/** More than a page of the manager's list. A costly course needs his opinion. */
function seedWaiting(): void {
  const team: Employee[] = ['E1008', 'E1009', 'E1010', 'E1011'].map(person)
  for (let index = 0; index < 14; index++) {
    const course = courses[index % courses.length]
    // Only requests 3 and 5 get extras; for the others the lookup gives undefined and form falls
    // back to no extras. 6800 needs an opinion but stays under the 10,000 that would bring in the
    // head of department.
    const more = { 3: { trainingSupportCompany: '6800', trainingRemark: '含住宿' }, 5: { trainingAttachment: SAMPLE_PDF } }[index]
    // Filing times run from 13,000 minutes ago down to 1,300 for the last, in steps of 900.
    file(trainingProcess, team[index % team.length], form(course, workday(14 + index * 3), more), minutesAgo(13_000 - index * 900))
  }
}

/** A year of evening courses: the manager has decided on some, and others came to nothing before that. */
function seedLastYear(): void {
  // Months count from 0, so this is 4 February of last year at 09:20.
  const from = new Date(new Date().getFullYear() - 1, 1, 4, 9, 20)
  for (let index = 0; index < 22; index++) {
    const filed = workday(index * 13, from)
    const appId = file(trainingProcess, lin, form({ ...courses[index % courses.length], days: 1, cost: 300 }, workday(10, filed)), filed)
    // Requests 5, 11 and 17 are recalled. Number 17 would also meet the rule for rejection, but
    // this branch comes first, so only number 8 is rejected and 18 are agreed to.
    if (index % 6 === 5)
      recall(lin, appId, later(filed, 300))
    else
      settle(appId, manager, index % 9 === 8 ? 'reject' : 'agree', later(filed, 500))
  }
}

export function seedTrainings(): void {
  seedLastYear()
  seedWaiting()

  const vague = file(trainingProcess, lin, form(courses[5], workday(30), { trainingContent: '年会', otCc: 'E1011' }), minutesAgo(5200))
  settle(vague, manager, 'rebut', minutesAgo(4900), '请写明想听哪些场次。')

  // Two required fields are left empty here, which check would report if the draft were submitted
  // as it is.
  saveDraft(trainingProcess, lin, form(courses[1], workday(21), { trainingSettlementTime: '', trainingSupportSelf: '', otCc: 'E1007,E1009' }))
}
