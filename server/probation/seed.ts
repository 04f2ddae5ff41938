/*
 * Fills the probation process with sample applications: finished ones first, then ones still
 * waiting. Each is built by form, filed through file, and moved on by settle with the applicant's
 * team lead and, for the finished ones, HR as well. Every date derives from the joining day or
 * from an offset to now.
 */
import { type Employee, people } from '../company/people'
import { SAMPLE_PICTURE } from '../files/samples'
import { addDays, dayOf } from '../kit/time'
import { leaderOf } from '../workflow/approvers'
import { file, later, minutesAgo, person, settle } from '../workflow/sample'
import { probationProcess } from './process'

const hr = person('E1004')

/** Three months after the first day. */
function plannedEnd({ joined }: Employee): Date {
  // The time part makes this local midnight; a bare date would be read as UTC. A day the target
  // month lacks rolls over: joined 2021-11-30 gives 2022-03-02.
  const end = new Date(`${joined}T00:00:00`)
  end.setMonth(end.getMonth() + 3)
  return end
}

const form = (who: Employee, more = {}) => ({ probationOption: 'regular', oldProbationDate: dayOf(plannedEnd(who)), ...more })

/** Two colleagues for the manager; the others have passed their own team lead and wait for HR. */
function seedWaiting(): void {
  const [feng, zheng, he, cao, qi, yun] = ['E1010', 'E1009', 'E1017', 'E1022', 'E1029', 'E1037'].map(person)
  file(probationProcess, feng, form(feng, { remark: '试用期内独立完成两个版本', otcc: 'E1011' }), minutesAgo(1300))
  file(probationProcess, zheng, form(zheng, { probationOption: 'early', remark: '导师建议提前转正', attachment: SAMPLE_PICTURE }), minutesAgo(2800))

  // What the lead fills in goes to settle, not into the filed form: yun applies as regular and the
  // lead turns it into early.
  const reviewed: [who: Employee, filledIn: object, opinion: string][] = [
    [he, {}, ''],
    [cao, {}, ''],
    [qi, { newProbationDate: dayOf(addDays(plannedEnd(qi), 7)) }, '等季度考核后转正。'],
    [yun, { probationOption: 'early' }, ''],
  ]
  reviewed.forEach(([who, filledIn, opinion], index) => {
    const filed = minutesAgo(4000 + index * 1500)
    settle(file(probationProcess, who, form(who), filed), leaderOf(who), 'agree', later(filed, 600), opinion, filledIn)
  })
}

/** Everybody who joined some years ago has been through it. */
function seedPast(): void {
  // Compares text, so 2020-01-01 up to 2022-12-31 pass. People led by HR drop out because the loop
  // settles once as lead and once as HR.
  const settled = people.filter(({ joined }) => joined > '2020' && joined < '2023').filter(who => leaderOf(who) !== hr)
  for (const who of settled) {
    const filed = later(addDays(plannedEnd(who), -14), 600)
    const appId = file(probationProcess, who, form(who), filed)
    settle(appId, leaderOf(who), 'agree', later(filed, 300))
    settle(appId, hr, 'agree', later(filed, 1700))
  }
}

export function seedProbations(): void {
  seedPast()
  seedWaiting()
}
