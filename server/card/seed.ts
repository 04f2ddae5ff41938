/*
 * Fills the card process with sample requests in different stages: open, agreed, confirmed, sent
 * back, rejected and one draft. The days are not fixed but searched for in the attendance marks,
 * so each request fits a day that really shows the problem. Filing comes before settling, and the
 * times count back from now, which keeps the samples recent whenever they are made.
 */
import { cardsOn } from '../attendance/cards'
import { type Marks, marksOn } from '../attendance/marks'
import { employeeByAccount, type Employee } from '../company/people'
import { SAMPLE_PDF, SAMPLE_PICTURE } from '../files/samples'
import { addDays, dayOf } from '../kit/time'
import { saveDraft } from '../workflow/engine'
import { file, later, lin, manager, minutesAgo, person, settle } from '../workflow/sample'
import { cardProcess } from './process'

/** The days before a date on which something was wrong with somebody's cards, latest first. */
function daysWith(mark: keyof Marks, who: Employee, before: Date, count: number): string[] {
  // Counts the days found, not the days searched, so it goes back as far as needed and relies on
  // the person having enough such days. The date given is itself left out.
  const days: string[] = []
  for (let date = addDays(before, -1); days.length < count; date = addDays(date, -1)) {
    if (marksOn(who, dayOf(date))[mark] > 0)
      days.push(dayOf(date))
  }
  return days
}

/**
 * The extra fields are spread last, so they can add to the defaults or replace them.
 */
const missed = (date: string, remark: string, more = {}) => ({ date, cardTimeNew: '18:05', machine: 'Exit', remark, ...more })

/** A late arrival that was none. */
const moved = (who: Employee, date: string, remark: string) =>
  ({ dataType: 'modify', date, cardRecId: cardsOn(who, date)[0].id, cardNumber: who.employeeNo, cardTimeNew: '08:56', machine: 'Entry', remark })

const REASONS = ['手机没电', '忘记打卡', '外出见客户，直接回家', '网络故障', '陪同事去医院']

/** Missed cards of a year, all of them made up. */
function pastYear(year: number, count: number): void {
  // Months count from zero, so 11 is December and the search begins on the 19th.
  for (const [index, day] of daysWith('missingCards', lin, new Date(year, 11, 20), count).entries()) {
    // The index gives each request its own minute: twenty of them run from 20:10 to 20:29. A count
    // above 50 would pass minute 59 and make the date invalid.
    const filed = new Date(`${day}T20:${10 + index}`)
    settle(file(cardProcess, lin, missed(day, REASONS[index % REASONS.length]), filed), manager, 'agree', later(filed, 700))
  }
}

export function seedCards(): void {
  const now = new Date()
  pastYear(now.getFullYear() - 1, 20)
  pastYear(now.getFullYear() - 2, 3)

  for (const [index, who] of ['E1008', 'E1009', 'E1010', 'E1011'].map(person).entries()) {
    const days = daysWith('missingCards', who, now, 2)
    // Index and number spread reasons and ages: the second person's second day takes reason (1 +
    // 1) % 5 = 2 and is filed 50 + 170 + 1300 = 1520 minutes ago.
    for (const [number, day] of days.entries())
      file(cardProcess, who, missed(day, REASONS[(index + number) % REASONS.length]), minutesAgo(50 + index * 170 + number * 1300))
    file(cardProcess, who, moved(who, daysWith('minutesLate', who, now, 1)[0], '到公司时网络故障，晚了才打上卡'), minutesAgo(95 + index * 210))
  }

  // Seven days are found, latest first, and the first four dropped, so the latest four missed
  // cards stay without a request here.
  const [first, second, third] = daysWith('missingCards', lin, now, 7).slice(4)
  const [fourth, fifth] = daysWith('minutesLate', lin, now, 6).slice(4)
  // The manager has to say something where the applicant did not.
  file(cardProcess, lin, missed(first, ''), minutesAgo(400))
  settle(file(cardProcess, lin, missed(second, '忘了'), minutesAgo(3000)), manager, 'rebut', minutesAgo(2800), '请写明当天几点离开，和谁在一起。')
  settle(file(cardProcess, lin, missed(third, '手机没电'), minutesAgo(9000)), manager, 'reject', minutesAgo(8700), '当天请了假。')
  // A changed card takes two decisions, the manager's and then the confirmation, so the same
  // application is settled twice, with falling ages to keep its history in order.
  const change = file(cardProcess, lin, moved(lin, fourth, '闸机没有反应'), minutesAgo(12_000))
  settle(change, manager, 'agree', minutesAgo(11_000))
  settle(change, employeeByAccount('admin')!, 'confirm', minutesAgo(10_000))
  file(cardProcess, lin, moved(lin, fifth, '打卡时网络故障'), minutesAgo(700))

  // Only saved, not filed, so it waits with its two attachments as the manager's draft.
  saveDraft(cardProcess, manager, missed(daysWith('missingCards', manager, now, 1)[0], '在客户现场开会', { annex: `${SAMPLE_PDF},${SAMPLE_PICTURE}` }))
}
