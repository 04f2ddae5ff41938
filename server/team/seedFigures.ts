import { addCard } from '../attendance/cards'
import { tripProcess } from '../businessTrip/process'
import { cardProcess } from '../card/process'
import { type Employee, people } from '../company/people'
import { errandProcess } from '../errand/process'
import { addDays, dayOf } from '../kit/time'
import { leaveProcess } from '../leave/process'
import { places } from '../map/places'
import { overtimeProcess } from '../overtime/process'
import { optionsFor, typeOn } from '../overtime/types'
import { applicationById, openTask } from '../workflow/engine'
import type { ProcessDefinition } from '../workflow/process'
import { file, later, minutesAgo, person, settle } from '../workflow/sample'
import { daysOf } from './team'

const now = new Date()
const today = dayOf(now)
const isPast = (day: string) => day < today

/** The support team without its lead. Nobody signs in there, so its requests stand in nobody's way. */
const support = people.filter(({ unitId, employeeNo }) => unitId === 'rd-app-cs' && employeeNo !== 'E1049')

/** Files a request, by default some days ahead, and has everybody agree. */
function grant(process: ProcessDefinition, who: Employee, day: string, form: Record<string, unknown>, filed = addDays(new Date(`${day}T10:20`), -4)): void {
  const at = filed < now ? filed : minutesAgo(5000)
  const appId = file(process, who, form, at)
  const application = applicationById(appId)!
  for (let task = openTask(application); task && !task.node.confirms; task = openTask(application))
    settle(appId, task.approvers[0], 'agree', later(at, 90), '同意')
}

/** What the samples leave alone: today, and whatever could last until today. */
const isFree = (day: string) => day > today || day < dayOf(addDays(now, -3))

/** So many days of a month, evenly spread. */
function spread(days: string[], count: number): string[] {
  return Array.from({ length: Math.min(count, days.length) }, (_, index) => days[Math.floor(index * days.length / count)])
}

const moment = (day: string, time: string) => `${day} ${time}:00`
const dayAfter = (day: string, days: number) => dayOf(addDays(new Date(`${day}T00:00`), days))

const evenings = [['18:30', '20:30'], ['18:00', '21:30'], ['19:00', '22:00'], ['18:30', '20:00']]
const leaves = [
  { leaveCode: 'SL', from: '09:00', to: '18:00', remark: '感冒发烧' },
  { leaveCode: 'CL', from: '13:00', to: '18:00', remark: '值守调休' },
  { leaveCode: 'PL', from: '09:00', to: '12:00', remark: '办理证件' },
  { leaveCode: 'SL', from: '09:00', to: '18:00', nights: 1, remark: '急性肠胃炎' },
]
const trips = [['海州', 2], ['临江', 0], ['云山', 1], ['海州', 1]] as const
const errands = [['09:30', '11:30'], ['14:00', '17:00'], ['10:00', '14:30'], ['13:30', '15:30'], ['15:00', '17:00']]

/** Something of everything in a month. */
function fillMonth(month: string): void {
  const free = daysOf(month).filter(isFree)
  const workdays = free.filter(day => typeOn(day) === 'WD')

  const worked = [...spread(workdays, 8), ...free.filter(day => typeOn(day) !== 'WD').slice(0, 3)].sort()
  for (const [index, day] of worked.entries()) {
    const who = support[index % 7]
    const [otStartTime, otEndTime] = typeOn(day) === 'WD' ? evenings[index % evenings.length] : ['10:00', '15:00']
    grant(overtimeProcess, who, day, { shiftDate: day, otStartTime, otEndTime, otReason: '客户系统升级值守', otApplyOptions: optionsFor(who).otApplyOptionsAll.split(',')[0] })
  }

  for (const [index, day] of spread(workdays, leaves.length).entries()) {
    const { leaveCode, from, to, nights = 0, remark } = leaves[index]
    grant(leaveProcess, support[8 + index], day, { leaveCode, startDate: moment(day, from), endDate: moment(dayAfter(day, nights), to), remark })
  }

  for (const [index, day] of spread(workdays, trips.length).entries()) {
    const [cityKey, nights] = trips[index]
    grant(tripProcess, support[index % 3], day, {
      cityKey,
      vehicle: '高铁',
      startDate: moment(day, '08:30'),
      endDate: moment(dayAfter(day, nights), '18:00'),
      singleBudget: '900',
      totalBudget: '900',
      reason: '客户现场支持',
    })
  }

  for (const [index, day] of spread(workdays, errands.length).entries()) {
    const who = support[3 + index]
    const [outStartTime, outEndTime] = errands[index]
    const { address, longitude, latitude } = places[5 + index]
    grant(errandProcess, who, day, { outDate: day, outStartTime, outEndTime, outPlace: address, longitude, latitude, remark: '客户现场排障' })
    const times = isPast(day) ? [outStartTime, outEndTime] : []
    for (const time of times)
      addCard(who, { day, time: `${time}:20`, way: '', place: address, isField: true, direction: time === outStartTime ? 'Entry' : 'Exit' })
  }

  makeUpCards(free.filter(isPast))
}

/** The on-call engineers come in at night, when the gates are off: the first of them twice, and so on down to half a night. */
function makeUpCards(nights: string[]): void {
  const times = [['21:05', 'Entry', '夜间值守到岗，闸机已关闭'], ['23:40', 'Exit', '故障处理完毕离开']]
  for (const [index, count] of [4, 3, 2, 1].entries()) {
    for (let card = 0; card < count; card++) {
      const day = nights.at(-1 - index * 2 - Math.floor(card / 2))
      const [cardTimeNew, machine, remark] = times[card % 2]
      if (day)
        grant(cardProcess, support[7 + index], day, { date: day, cardTimeNew, machine, remark }, new Date(`${day}T23:55`))
    }
  }
}

/** Days of annual leave from a Monday on, in weeks of three days, on which the team lead decides alone. */
function takeHolidays(who: Employee, from: Date, days: number): void {
  const monday = addDays(from, (8 - from.getDay()) % 7)
  for (let taken = 0; taken < days; taken += 3) {
    const first = dayOf(addDays(monday, taken / 3 * 7))
    const last = dayAfter(first, Math.min(3, days - taken) - 1)
    grant(leaveProcess, who, first, { leaveCode: 'AL', startDate: moment(first, '09:00'), endDate: moment(last, '18:00'), remark: '休假' })
  }
}

/** Balances from nearly nothing to more than a year's. */
function useBalances(): void {
  const year = now.getFullYear()
  const summer = new Date(year - 1, 6, 1)
  // In the half of the year that it is not, so that nobody is away today.
  const elsewhere = new Date(year, now.getMonth() < 6 ? 8 : 2, 1)
  for (const [index, who] of support.entries()) {
    takeHolidays(who, summer, 10)
    takeHolidays(who, elsewhere, [7, 6, 4][index] ?? 0)
  }
  const monday = dayOf(addDays(summer, (8 - summer.getDay()) % 7))
  for (const who of ['E1008', 'E1009', 'E1010'].map(person))
    grant(leaveProcess, who, monday, { leaveCode: 'AL', startDate: moment(monday, '09:00'), endDate: moment(dayAfter(monday, 11), '18:00'), remark: '暑期休假' })
}

export function seedFigures(): void {
  const lastMonth = dayOf(new Date(now.getFullYear(), now.getMonth() - 1, 1)).slice(0, 7)
  fillMonth(lastMonth)
  fillMonth(today.slice(0, 7))
  useBalances()
}
