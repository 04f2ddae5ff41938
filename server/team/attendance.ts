/*
 * Answers what a user may see of the team's attendance: counts for a day, the people behind them,
 * and one person's day in detail. All three rest on the state that `stateOn` works out for a
 * person and a day. Counts and lists use the same tests from `statuses`, so a number and the list
 * it opens agree. People are taken from the user's own team, and counts and lists leave out those
 * whom `hasJoined` rejects for that day.
 */
import { type Shift, shiftOn } from '../attendance/shifts'
import { tripProcess } from '../businessTrip/process'
import { cardProcess } from '../card/process'
import { type Employee, employeeByNo, nameOf } from '../company/people'
import { errandProcess } from '../errand/process'
import { type Call, type Handler, ok, refuse } from '../kit/feature'
import { inLang, type Lang, type Text } from '../language'
import { leaveProcess } from '../leave/process'
import { overtimeProcess } from '../overtime/process'
import { applicationsOf } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { statuses as wording } from '../workflow/wording'
import { type DayState, stateOn, statuses } from './dayState'
import { findInTeam, hasJoined, teamOf } from './team'

/**
 * The states are worked out once, and each count then goes through all of them. Somebody who is
 * both late and early counts in both, so the numbers need not add up to `totalCount`.
 */
function countsOf({ user, query: { searchDate } }: Call) {
  const states = teamOf(user).filter(hasJoined(searchDate)).map(person => stateOn(person, searchDate))
  const count = (isCounted: (state: DayState) => boolean) => states.filter(isCounted).length
  return {
    normal: count(statuses.Normal),
    lateArrivalsCount: count(statuses.LateArrivals),
    leaveEarlyCount: count(statuses.LeaveEarly),
    missCardCount: count(statuses.MissCard),
    absenceCount: count(statuses.Absence),
    leaveCount: count(statuses.Leave),
    goOutCount: count(statuses.GoOut),
    otCount: count(statuses.Ot),
    abnormal: count(({ isWrong }) => isWrong),
    totalCount: states.length,
    realCount: count(({ isPresent }) => isPresent),
    shouldCount: count(({ isExpected }) => isExpected),
  }
}

/**
 * The group follows from the shift of the day: "OFFICE" is day staff, and any other shift is
 * rotating.
 */
const DAY_STAFF: Text = ['行政班组', 'Day staff']
const ROTATING: Text = ['轮班组', 'Rotating']

/**
 * Leave can span several days and so keeps its date: "2031-06-02 09:00" becomes "06-02 09:00".
 * Overtime and errands give times alone.
 */
const entriesOf = ({ overtime, leaves, errands }: DayState) => ({
  otInfo: overtime.map(({ form }) => ({ otStartTime: form.otStartTime, otEndTime: form.otEndTime })),
  lvInfo: leaves.map(({ form }) => ({ lvTimeFrom: form.startDate.slice(5, 16), lvTimeTo: form.endDate.slice(5, 16) })),
  goOutInfo: errands.map(({ form }) => ({ outStartTime: form.outStartTime, outEndTime: form.outEndTime })),
})

/**
 * A day without a shift gives empty names, so the fields are there in any case.
 */
const shiftNames = (shift: Shift | undefined, lang: Lang) => ({
  shiftPolicyName: shift ? inLang(shift.name, lang) : '',
  shiftGroupName: shift ? inLang(shift.key === 'OFFICE' ? DAY_STAFF : ROTATING, lang) : '',
})

/**
 * Shared by the list rows and the detail, so a person looks the same in both.
 */
const whoIs = (person: Employee, lang: Lang) => ({
  uuid: person.photo,
  employeeNo: person.employeeNo,
  employeeName: nameOf(person, lang),
  positionName: inLang(person.position, lang),
})

/**
 * The shift supplies the planned times and the state the flags. On a day without a shift the times
 * are empty strings.
 */
function rowOf(person: Employee, state: DayState, day: string, lang: Lang) {
  const shift = shiftOn(person, day)
  return {
    ...whoIs(person, lang),
    ...shiftNames(shift, lang),
    ...entriesOf(state),
    showStartTime: shift?.timeIn ?? '',
    showEndTime: shift?.timeOut ?? '',
    isWorkMissCard: state.isMissingEntry,
    isOffWorkMissCard: state.isMissingExit,
    isLateArrivals: state.isLate,
    isLeaveEarly: state.isEarly,
    isAbsence: state.isAbsent,
  }
}

/** "isLate…" of a bar, "isNotLate…" of a chip; that of leave has a word more. */
const statusOf = (key: string) => statuses[key.replace(/^is(Not)?(Be)?/, '')]

/** Those who are in one of the statuses; everybody without any. */
function rowsWith({ user, lang, query: { searchDate, searchValue } }: Call, keys: string[]) {
  // "isLateArrivals" and "isNotLateArrivals" both lead to the test `LateArrivals`. Names without a
  // test are dropped here, but the filter below looks at `keys`: a request with nothing but
  // unknown names finds nobody, and only an empty one finds everybody.
  const sought = keys.map(statusOf).filter(status => status !== undefined)
  // The search and `hasJoined` come first, so states are worked out only for those who remain.
  // Somebody who meets several of the tests still gets one row.
  return findInTeam(user, searchValue)
    .filter(hasJoined(searchDate))
    .map(person => ({ person, state: stateOn(person, searchDate) }))
    .filter(({ state }) => keys.length === 0 || sought.some(isIn => isIn(state)))
    .map(({ person, state }) => rowOf(person, state, searchDate, lang))
}

/** Where the form of each kind says when it begins and ends, as "yyyy-MM-dd HH:mm". */
const requestsOf = (person: Employee): { application: Application, start: string, end: string }[] => [
  ...applicationsOf(person, leaveProcess).map(application => ({ application, start: application.form.startDate, end: application.form.endDate })),
  ...applicationsOf(person, tripProcess).map(application => ({ application, start: application.form.startDate, end: application.form.endDate })),
  ...applicationsOf(person, errandProcess).map(application => ({
    application,
    start: `${application.form.outDate} ${application.form.outStartTime}`,
    end: `${application.form.outDate} ${application.form.outEndTime}`,
  })),
  ...applicationsOf(person, overtimeProcess).map(application => ({
    application,
    start: `${application.form.shiftDate} ${application.form.otStartTime}`,
    end: `${application.form.shiftDate} ${application.form.otEndTime}`,
  })),
  ...applicationsOf(person, cardProcess).map(application => ({
    application,
    start: `${application.form.date} ${application.form.cardTimeNew}`,
    end: `${application.form.date} ${application.form.cardTimeNew}`,
  })),
]

function requestRows(person: Employee, day: string, lang: Lang) {
  // Recalled applications are left out; those with another status stay and show it. The first ten
  // characters are the date and compare as text, so a trip from 2031-06-02 to 2031-06-04 also
  // appears on 3 June. Summary lines that contain the start date are dropped from `detail`,
  // because the times are sent as fields of their own.
  return requestsOf(person)
    .filter(({ application, start, end }) => application.status !== 'Recall' && start.slice(0, 10) <= day && end.slice(0, 10) >= day)
    .map(({ application: { process, form, status }, start, end }) => ({
      processkey: process.key,
      color: wording[status].color,
      statustran: inLang(wording[status].text, lang),
      // The times stand below.
      detail: process.summary(form, lang).filter(([, value]) => !value.includes(start.slice(0, 10))).map(line => line.join(': ')).join('\n'),
      startDateTime: start.slice(0, 16),
      endDateTime: end.slice(0, 16),
    }))
}

/** The two halves of a split shift, or the start and the end of another. */
const timesOf = ({ timeIn, timeOut, break: rest }: Shift) => rest
  ? { hasBreak1: true, showStartTime: `${timeIn}-${rest[0]}`, showEndTime: `${rest[1]}-${timeOut}` }
  : { hasBreak1: false, showStartTime: timeIn, showEndTime: timeOut }

/**
 * A shift with a break is shown as two spans: 09:00 to 20:00 with a rest from 12:00 to 15:00 gives
 * "09:00-12:00" and "15:00-20:00". Without a shift, `showStartTime`, `showEndTime` and `hasBreak1`
 * are missing altogether. `shift!` relies on `isAbsent` being set only on days with a shift;
 * otherwise it would throw. `missCardTimes` runs from 0 to 2, one for each missing end of the day.
 */
function detailOf(person: Employee, day: string, lang: Lang) {
  const shift = shiftOn(person, day)
  const state = stateOn(person, day)
  return {
    ...whoIs(person, lang),
    ...shiftNames(shift, lang),
    ...shift && timesOf(shift),
    ...entriesOf(state),
    workHours: shift?.hours ?? 0,
    actualWorkHours: state.marks.workedHours,
    absenceTimes: state.isAbsent ? shift!.hours : 0,
    missCardTimes: Number(state.isMissingEntry) + Number(state.isMissingExit),
    goOutHours: state.errands.reduce((hours, { form }) => hours + form.outHours, 0),
    leaveHours: state.leaves.length > 0 ? shift?.hours ?? 0 : 0,
    cardStartTime: state.entry?.time.slice(0, 5) ?? '',
    cardEndTime: state.exit?.time.slice(0, 5) ?? '',
    atProcessInfo: requestRows(person, day, lang),
  }
}

/**
 * `findByEmployee` takes several statuses separated by commas. Blank parts are removed, so an
 * empty `status` becomes an empty list, which means everybody. `findNormalDetail` passes its
 * single status on as it is.
 */
export const attendanceRoutes: Record<string, Handler> = {
  'GET /biz/mbTeamAttendance/findByStatus': call => ok(countsOf(call)),
  'GET /biz/mbTeamAttendance/findByEmployee': call => ok({ atInfoList: rowsWith(call, call.query.status.split(',').filter(Boolean)) }),
  'GET /biz/mbTeamAttendance/findNormalDetail': call => ok(rowsWith(call, [call.query.status])),
  // The app writes two slashes.
  'GET /biz//mbTeamAttendance/findAtDetail': ({ user, lang, query: { employeeNo, searchDate } }) => {
    // `includes` compares objects, so the lookup and the team have to yield the same `Employee`
    // object. An unknown number and somebody from another team get the same refusal.
    const person = employeeByNo(employeeNo)
    return person && teamOf(user).includes(person) ? ok(detailOf(person, searchDate, lang)) : refuse('my-team_not-yours')
  },
}
