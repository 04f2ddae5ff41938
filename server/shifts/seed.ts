/*
 * Puts sample shifts and applications in place, with dates reckoned from the current day so that
 * the samples stay current. Some shifts are planned outright, and the rest are filed as single
 * changes or monthly rosters. Most of those stay open for the manager, while one of each kind is
 * settled with "rebut". The three steps run in a fixed order, because a change notes the shift
 * that is valid when it is filed.
 */
import { planShift, shiftByKey, shiftOn } from '../attendance/shifts'
import { employeeByAccount, type Employee } from '../company/people'
import { SAMPLE_PDF } from '../files/samples'
import { dayOf } from '../kit/time'
import { file, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { changeProcess } from './change'
import { daysBetween } from './days'
import { changeDay } from './plans'
import { rosterProcess } from './roster'

const admin = employeeByAccount('admin')!

const today = new Date()
/** The first of this month, and of those after it. */
const firstOf = (months: number) => new Date(today.getFullYear(), today.getMonth() + months, 1)
/**
 * Counting from the first lets the date carry over cleanly: in December, `monthOf(1)` is January
 * of the next year.
 */
const monthOf = (months: number) => dayOf(firstOf(months)).slice(0, 7)

/** Operations work in two parts all the time, and one engineer has a short month before him. */
function seedPlan(): void {
  const operator = person('E1016')
  // Only days that have a shift already become split ones, so free days stay free.
  for (const day of daysBetween(dayOf(firstOf(-1)), dayOf(firstOf(1))))
    if (shiftOn(operator, day))
      planShift(operator, day, shiftByKey('SPLIT')!)
  planShift(person('E1010'), dayOf(workday(4, firstOf(1))), shiftByKey('OFF')!)
}

/**
 * `oldShiftPolicy` is read at the time of the call, and stays undefined on a day without a shift.
 */
const change = (who: Employee, day: Date, shiftPolicy: string, remark = '', attachment = '') => ({
  principalEmployeeNo: who.employeeNo,
  shiftDate: dayOf(day),
  shiftPolicy,
  oldShiftPolicy: shiftOn(who, dayOf(day))?.key,
  remark,
  attachment,
})

function seedChanges(): void {
  file(changeProcess, admin, change(person('E1008'), workday(3), 'LATE', '配合晚间发布'), minutesAgo(55))
  // For today, which takes the manager's opinion.
  file(changeProcess, admin, change(person('E1011'), today, 'HALF', '下午参加展会', SAMPLE_PDF), minutesAgo(130))

  const unclear = file(changeProcess, admin, change(lin, workday(5), 'EARLY'), minutesAgo(1600))
  settle(unclear, manager, 'rebut', minutesAgo(1500), '请说明原因。')
}

function seedRosters(): void {
  const next = file(rosterProcess, admin, { position: 'rd-app/Mobile engineer', month: monthOf(1), remark: '发布周安排一人值晚班' }, minutesAgo(300))
  // The roster is filed first because its `appId` is the key under which this day waits for
  // approval.
  changeDay(next, admin, person('E1008'), dayOf(workday(9, firstOf(1))), shiftByKey('LATE')!)
  file(rosterProcess, admin, { position: 'rd-app/Designer', month: monthOf(0) }, minutesAgo(700))

  const early = file(rosterProcess, admin, { position: 'rd-app/Product manager', month: monthOf(2) }, minutesAgo(3100))
  settle(early, manager, 'rebut', minutesAgo(2900), '请等假期安排确定后再提交。')
}

export function seedShifts(): void {
  seedPlan()
  seedChanges()
  seedRosters()
}
