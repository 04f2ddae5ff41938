/*
 * Plans shifts for two groups of sample employees and then gives today's team a spread of
 * attendance statuses. The plan goes in first, followed by clock times for the night engineers and
 * three approved requests covering leave, an errand and overtime. The constants above the
 * functions are worked out once on import, so today stays the day on which the module was loaded.
 */
import { clockDay } from '../attendance/cards'
import { planShift, type Shift, shiftByKey } from '../attendance/shifts'
import { errandProcess } from '../errand/process'
import { addDays, dayOf } from '../kit/time'
import { leaveProcess } from '../leave/process'
import { places } from '../map/places'
import { overtimeProcess } from '../overtime/process'
import { file, minutesAgo, person, settle } from '../workflow/sample'

const today = dayOf(new Date())
const lead = person('E1049')
const agents = ['E1053', 'E1054', 'E1055'].map(person)
const onCall = ['E1057', 'E1058', 'E1059', 'E1060', 'E1061'].map(person)

const night: Shift = { key: 'NIGHT', name: ['夜间巡检', 'Night round'], timeIn: '00:00', timeOut: '02:00', hours: 2 }

/** The support team works in shifts: agents change by the week, and somebody is always on call. */
function seedPlan(): void {
  // Offset 0 lies 70 days back, so offset 70 is today and the last one, 139, is 69 days ahead.
  const first = addDays(new Date(), -70)
  for (let offset = 0; offset < 140; offset++) {
    const date = addDays(first, offset)
    const day = dayOf(date)
    // Adding the index staggers the free day. Today has offset 70, a multiple of 7, so indexes 0
    // to 4 give remainders 0 to 4 and all five are on night duty, as seedToday needs.
    onCall.forEach((engineer, index) => planShift(engineer, day, (offset + index) % 7 === 6 ? shiftByKey('OFF')! : night))
    const week = Math.floor(offset / 7)
    // Sundays get no entry at all for the agents, which is not the same as a planned OFF.
    if (date.getDay() !== 0)
      agents.forEach((agent, index) => planShift(agent, day, shiftByKey((week + index) % 2 ? 'LATE' : 'EARLY')!))
  }
}

/** From two in the morning on, somebody is in each status. */
function seedToday(): void {
  // The names follow the order of onCall, and each is clocked below against the round from 00:00
  // to 02:00.
  const [late, early, forgetful, absent, punctual] = onCall
  clockDay(late, today, '00:14:20', '02:03:10')
  clockDay(early, today, '00:00:00', '01:25:40')
  clockDay(forgetful, today, '00:00:00')
  clockDay(absent, today)
  clockDay(punctual, today, '00:00:00', '02:01:30')

  // The approval is dated an hour ago, so whatever is filed below must be older than 60 minutes.
  const approve = (appId: string) => settle(appId, lead, 'agree', minutesAgo(60), '同意')
  approve(file(leaveProcess, person('E1050'), {
    leaveCode: 'AL',
    startDate: `${dayOf(addDays(new Date(), -1))} 09:00:00.0`,
    endDate: `${dayOf(addDays(new Date(), 1))} 18:00:00.0`,
    remark: '陪父母旅行',
  }, minutesAgo(5000)))
  const { address, longitude, latitude } = places[0]
  approve(file(errandProcess, person('E1051'), { outDate: today, outStartTime: '10:00', outEndTime: '12:00', outPlace: address, longitude, latitude, remark: '客户现场培训' }, minutesAgo(1500)))
  approve(file(overtimeProcess, person('E1052'), { shiftDate: today, otStartTime: '19:00', otEndTime: '21:00', otReason: '升级值守', otApplyOptions: 'pay' }, minutesAgo(400)))
}

export function seedTeam(): void {
  seedPlan()
  seedToday()
}
