/*
 * Answers questions about planned shifts and lets a planner change single days. `personCalls`
 * deals with one person whom the query names and goes through `aboutPerson`, which settles access
 * before anything is computed. `rosterCalls` deals with lists of people and holds the one call
 * that writes, `addAppData`. Planned days are read by `plannedDay` and written by `changeDay` with
 * an `appId`, so an answer depends on the roster that the question is about.
 */
import { shiftByKey, shifts, type Shift } from '../attendance/shifts'
import { departmentOf, type Employee, employeeByNo, findPeople, nameOf } from '../company/people'
import { type Call, type Handler, ok, refuse } from '../kit/feature'
import { day as readDay } from '../kit/read'
import { inLang, type Lang, type Text } from '../language'
import { applicationById, draftOf, isChangeable, mayRead } from '../workflow/engine'
import { pageOfRows } from '../workflow/lists'
import { daysBetween, hoursOf, isClosed, requiredHours } from './days'
import { isPlanner, maySee } from './planners'
import { changeDay, plannedDay } from './plans'
import { positionById, positions, titleOf } from './positions'
import { rosterProcess } from './roster'

/**
 * A day without a shift gives two empty strings, so callers can spread the result without testing
 * the shift first.
 */
const policyOf = (shift: Shift | undefined, lang: Lang) =>
  ({ shiftPolicy: shift?.key ?? '', shiftPolicyName: shift ? inLang(shift.name, lang) : '' })

/** An empty `appId` stands for the days that the user has chosen for no roster yet. */
function mayReadPlan(user: Employee, appId?: string): boolean {
  // Stays empty when there is no `appId`; the next line settles that case before it looks at
  // `application`.
  const application = appId && applicationById(appId)
  // Users may read their own draft by its id. Any other id must lead to an application that
  // `mayRead` allows, so an unknown one gives false.
  return !appId || draftOf(user, rosterProcess)?.appId === appId || Boolean(application && mayRead(user, application))
}

/** Answers about the person whom the query names, if the user may know. */
const aboutPerson = (answer: (person: Employee, call: Call) => unknown): Handler => (call) => {
  const { user, query } = call
  const person = employeeByNo(query.employeeNo)
  // An unknown employee number, a person whom the user may not see and an unreadable roster all
  // give the same refusal. `maySee` needs a person and therefore comes second.
  return person && maySee(user, person) && mayReadPlan(user, query.appId) ? ok(answer(person, call)) : refuse('adminscheduling_no-person')
}

/** The days of the query with the person's shifts. */
const shiftsOf = (person: Employee, { user, query: { startDate, endDate, appId } }: Call) =>
  daysBetween(startDate, endDate).map(day => ({ day, shift: plannedDay(appId, user, person, day) }))

/**
 * Keyed by `unitId`; people of other units get an empty group name.
 */
const groups: Record<string, Text> = { 'op-car': ['车队轮班组', 'Car pool'], 'rd-srv': ['平台值守组', 'On call'] }

/**
 * Cuts the day down to its month: `2049-03-02` gives `Period 2049-03`.
 */
const periodOf = (day: string): Text => [`${day.slice(0, 7)} 考勤周期`, `Period ${day.slice(0, 7)}`]

/**
 * `findAppShiftList` leaves out days without a shift, so three days with one of them unplanned
 * give two rows, while `findWorkHourAll` counts such a day as 0 hours. `findShiftTypeList` gives
 * everybody the same shifts, but is still refused when the query names no person whom the user may
 * see.
 */
export const personCalls: Record<string, Handler> = {
  'GET /workflow/appAdminscheduling/findAppShiftList': aboutPerson((person, call) => shiftsOf(person, call).flatMap(({ day, shift }) =>
    shift ? [{ shiftDate: `${day} 00:00:00.0`, ...policyOf(shift, call.lang) }] : [])),

  'GET /workflow/appAdminscheduling/findWorkHourAll': aboutPerson((person, call) =>
    ({ workHourAll: hoursOf(shiftsOf(person, call).map(({ shift }) => shift)) })),

  'GET /workflow/appAdminscheduling/findAppShift': aboutPerson((person, { user, lang, query: { shiftDate, appId } }) => ({
    atPeriodName: inLang(periodOf(shiftDate), lang),
    atShiftGroupName: inLang(groups[person.unitId] ?? ['', ''], lang),
    ...policyOf(plannedDay(appId, user, person, shiftDate), lang),
  })),

  'GET /workflow/appAdminscheduling/findShiftTypeList': aboutPerson((_, { lang }) => shifts.map(shift => policyOf(shift, lang))),
}

/** What speaks against changing a day of a roster. */
function objection(user: Employee, appId: string): string | undefined {
  // The result is a message key, or undefined when the change may go ahead. The right to plan is
  // asked first because it is needed in every case below.
  if (!isPlanner(user))
    return 'adminscheduling_not-planner'
  // Days for no roster yet, and days of the user's own draft, need no look at a filed application.
  if (!appId || draftOf(user, rosterProcess)?.appId === appId)
    return undefined
  const application = applicationById(appId)
  // An unknown id ends here as well, since undefined differs from the key. Below this line
  // `application` exists.
  if (application?.process.key !== rosterProcess.key)
    return 'workflow_not-found'
  // Compares the employee objects themselves, not their ids.
  if (application.applicant !== user)
    return 'workflow_not-yours'
  return isChangeable(application) ? undefined : 'workflow_not-allowed'
}

export const rosterCalls: Record<string, Handler> = {
  'GET /workflow/adminscheduling/findAppShiftList': ({ user, query, lang }) => {
    const shiftDate = readDay(query.shiftDate)
    // Without a readable day the list is empty rather than refused.
    const rows = shiftDate ? findPeople(query.content).filter(person => maySee(user, person)) : []
    // `undefined` takes the place of an `appId` below, as this list belongs to no particular
    // roster.
    return pageOfRows(rows, query, person => ({
      employeeNo: person.employeeNo,
      employeeName: nameOf(person, lang),
      uuid: person.photo,
      positionName: inLang(person.position, lang),
      department: departmentOf(person, lang),
      ...policyOf(plannedDay(undefined, user, person, shiftDate), lang),
    }))
  },

  'GET /workflow/adminscheduling/findPosition': ({ user, lang }) => ok(positions
    .filter(({ people }) => people.every(person => maySee(user, person)))
    .map(position => ({ orgUnitId: position.id, orgUnitName: titleOf(position, lang) }))),

  'POST /biz/io_admin_scheduling/getMbList': ({ user, body: { appId, position, startDate, endDate }, lang }) => {
    if (!mayReadPlan(user, appId))
      return refuse('workflow_not-found')
    // At most 62 days come back, and none if the end lies before the start.
    const days = daysBetween(startDate, endDate)
    // An unknown position gives an empty list, and a known one shows only the people whom the user
    // may see.
    const people = positionById(position)?.people.filter(person => maySee(user, person)) ?? []
    // `specifiedHours` depends on the days alone: a week from Monday to Sunday gives 5 times 8, so
    // 40, whoever is in the list. `workHourAll` is the sum of each person's own shifts.
    return ok({
      specifiedHours: requiredHours(days),
      list: people.map(person => ({
        employeeNo: person.employeeNo,
        employeeName: nameOf(person, lang),
        uuid: person.photo,
        department: departmentOf(person, lang),
        workHourAll: hoursOf(days.map(day => plannedDay(appId, user, person, day))),
      })),
    })
  },

  'POST /workflow/adminscheduling/addAppData': ({ user, body }) => {
    // A missing id becomes the empty string, which `objection` takes as no roster yet.
    const appId = String(body.appId ?? '')
    const person = employeeByNo(body.employeeNo)
    const shift = shiftByKey(body.shiftPolicy)
    const day = readDay(body.shiftDate)
    const fault = objection(user, appId)
    if (fault)
      return refuse(fault)
    // Has to come before `isClosed`: an empty day sorts before every month and would be reported
    // as a closed one.
    if (!person || !shift || !day)
      return refuse('adminscheduling_choose-schedul')
    if (isClosed(day))
      return refuse('adminscheduling_month-closed')
    changeDay(appId, user, person, day, shift)
    return ok()
  },
}
