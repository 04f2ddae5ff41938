/*
 * Fills the workflow with sample trips at different stages: waiting for a first decision, back
 * from the trip, over budget, sent back and long finished. Each trip is filed through apply, and
 * the id this returns is then handed to settle, so filing comes first and the decisions follow in
 * the order of the nodes.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF } from '../files/samples'
import { addDays, dayOf } from '../kit/time'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { tripProcess } from './process'

/**
 * nights is 0 for a trip within one day; with lists employee numbers, separated by commas.
 */
interface Trip { who: Employee, from: Date, nights: number, city: string, reason: string, budget?: number, with?: string }

/**
 * The default budget is 1200 a day, so 2 nights make 3 days and 3600. Without a night the trip
 * takes the company car and has no room and no attachment.
 */
const form = ({ from, nights, city, reason, budget = 1200 * (nights + 1), with: companions = '' }: Trip) => ({
  cityKey: city,
  vehicle: nights ? '高铁' : '公司用车',
  startDate: `${dayOf(from)} 08:30:00`,
  endDate: `${dayOf(addDays(from, nights))} 18:00:00`,
  singleBudget: String(budget),
  totalBudget: String(budget),
  isRoomKey: nights ? '1' : '0',
  companies: '滨海软件园',
  meetFieldRcvr: companions,
  reason,
  attachment: nights ? SAMPLE_PDF : '',
})

const apply = (trip: Trip, at: Date) => file(tripProcess, trip.who, form(trip), at)

/**
 * The actual dates repeat the planned ones, so that just the cost can differ from the plan.
 */
const actualsOf = (trip: Trip, cost: number, confirmationNote = '') => {
  const { startDate, endDate } = form(trip)
  return { practicalStartDate: startDate, practicalEndDate: endDate, practicalTotalExpenditure: String(cost), confirmationNote }
}

/** What waits for the manager's approval. */
const waiting = (): [minutes: number, trip: Trip][] => [
  [45, { who: person('E1011'), from: workday(5), nights: 2, city: '海州', reason: '客户需求调研', with: 'E1009' }],
  [130, { who: person('E1008'), from: workday(3), nights: 0, city: '临江', reason: '现场排查故障' }],
  [700, { who: person('E1010'), from: workday(9), nights: 6, city: '北湾', reason: '驻场上线支持', budget: 16800, with: 'E1008,E1001' }],
]

export function seedTrips(): void {
  for (const [minutes, trip] of waiting())
    apply(trip, minutesAgo(minutes))

  // These travellers are back, and their actual trips are still to be written down.
  const returned: Trip[] = [
    { who: lin, from: workday(-6), nights: 2, city: '海州', reason: '新版本培训', with: 'E1011' },
    { who: person('E1009'), from: workday(-4), nights: 0, city: '临江', reason: '参观设计展' },
  ]
  // The offsets count from the start of the trip: both are before it, and the decision comes after
  // the filing.
  for (const trip of returned)
    settle(apply(trip, later(trip.from, -8000)), manager, 'agree', later(trip.from, -7000))

  // Three nights give a budget of 4800, too little for the director's approval step, while the
  // cost of 5630 below meets the overrun condition.
  const dear: Trip = { who: person('E1011'), from: workday(-12), nights: 3, city: '云山', reason: '行业大会' }
  const overrun = apply(dear, later(dear.from, -9000))
  settle(overrun, manager, 'agree', later(dear.from, -8000))
  settle(overrun, manager, 'confirm', later(dear.from, 6000), '', actualsOf(dear, 5630, '会期临时延长，酒店涨价。'))

  const unclear = apply({ who: lin, from: workday(12), nights: 1, city: '青屿', reason: '出差' }, minutesAgo(4000))
  settle(unclear, manager, 'rebut', minutesAgo(3500), '请写明拜访哪家客户。')

  const thisYear = new Date().getFullYear()
  // Twelve trips fall to last year and two to the year before.
  for (const [year, count] of [[thisYear - 1, 12], [thisYear - 2, 2]]) {
    for (let index = 0; index < count; index++) {
      // Month 1 is February. Nights and city turn together: index 4 gives 1 night and the second
      // city.
      const trip: Trip = { who: lin, from: workday(index * 25, new Date(year, 1, 10)), nights: index % 3, city: ['海州', '临江', '云山'][index % 3], reason: '客户回访' }
      const appId = apply(trip, later(trip.from, -9000))
      settle(appId, manager, 'agree', later(trip.from, -8000))
      // At 900 a day against 1200 budgeted, these trips never meet the overrun condition.
      settle(appId, manager, 'confirm', later(trip.from, 6000), '', actualsOf(trip, 900 * (trip.nights + 1)))
    }
  }
}
