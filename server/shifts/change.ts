/*
 * Defines the request to give one person another shift on one day. `check` wants a planner as
 * applicant, a known person and shift, and a day in a month that is still open. Then the person's
 * leader decides, and for the shift `OFF` the director confirms as well. Once the request is
 * completed, `planShift` enters the new shift into the plan. The later steps look up the employee
 * and the new shift again by the keys in the form, and rely on `check` having found both.
 */
import { planShift, shiftByKey } from '../attendance/shifts'
import { departmentOf, employeeByNo, nameOf } from '../company/people'
import { day, text } from '../kit/read'
import { dayOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'
import { isClosed } from './days'
import { isPlanner } from './planners'

/** One person's day, and the shift that it is to have. */
export interface ChangeForm {
  /**
   * Holds an employee number, which `read` takes from `principalEmployeeNo`.
   */
  person: string
  shiftDate: string
  shiftPolicy: string
  oldShiftPolicy: string
  remark: string
  attachment: string
}

export const shiftName = (key: string, lang: Lang) => inLang(shiftByKey(key)?.name ?? ['', ''], lang)

/**
 * A key without a shift shows as `--`, so a day that had none before reads `--`, the arrow and the
 * new name.
 */
const fromTo = ({ oldShiftPolicy, shiftPolicy }: ChangeForm, lang: Lang) =>
  [oldShiftPolicy, shiftPolicy].map(key => shiftName(key, lang) || '--').join(' → ')

export const changeProcess = defineProcess<ChangeForm>({
  key: 'appAdminscheduling',
  formKey: 'appAdminscheduling',
  name: ['调班', 'Shift change'],
  icon: 'adminscheduling',
  acceptsBlanks: true,
  approveUrl: 'workflow/appAdminscheduling/approve',
  rejectUrl: 'workflow/appAdminscheduling/reject',

  nodes: [
    {
      key: 'leader',
      name: ['员工上级审批', 'Team lead'],
      // Goes by the person whose shift changes, not by the applicant, who is the planner.
      approvers: (_, { person }) => [leaderOf(employeeByNo(person)!)],
      // Whoever is at work by now has planned their day.
      rules: ({ shiftDate }, at) => ({ needsOpinion: shiftDate <= dayOf(at) }),
    },
    {
      key: 'director',
      name: ['部门负责人确认', 'Head of department'],
      approvers: (_, { person }) => [directorOf(employeeByNo(person)!)],
      when: ({ shiftPolicy }) => shiftPolicy === 'OFF',
      confirms: true,
    },
  ],

  read: sent => ({
    person: text(sent.principalEmployeeNo),
    shiftDate: day(sent.shiftDate),
    shiftPolicy: text(sent.shiftPolicy),
    oldShiftPolicy: text(sent.oldShiftPolicy),
    remark: text(sent.remark),
    attachment: text(sent.attachment),
  }),

  check({ person, shiftDate, shiftPolicy }, applicant) {
    // Ends the check at once, so someone who may not plan hears of no further faults.
    if (!isPlanner(applicant))
      return ['adminscheduling_not-planner']
    // An empty day has to be caught here, because `isClosed` would take it for a day in a past
    // month.
    if (!employeeByNo(person) || !shiftDate)
      return ['adminscheduling_no-person']
    // These two faults can be reported together; the filter drops the `false` of a test that found
    // nothing wrong.
    return [
      !shiftByKey(shiftPolicy) && 'adminscheduling_choose-schedul',
      isClosed(shiftDate) && 'adminscheduling_month-closed',
    ].filter(key => typeof key === 'string')
  },

  summary: (form, lang) => [
    [inLang(['员工', 'Employee'], lang), nameOf(employeeByNo(form.person)!, lang)],
    [inLang(['日期', 'Day'], lang), form.shiftDate],
    [inLang(['班次', 'Shift'], lang), fromTo(form, lang)],
  ],

  // The shared lists go by the order of these lines.
  rowFields(form, lang) {
    const person = employeeByNo(form.person)!
    // The old shift may be undefined, which is why its times are read with `?.` below.
    const [old, fresh] = [form.oldShiftPolicy, form.shiftPolicy].map(shiftByKey)
    const lines = [
      ['department', `${departmentOf(person, lang)} · ${nameOf(person, lang)}`],
      ['type', fromTo(form, lang)],
      ['day', form.shiftDate],
      ['start', old?.timeIn],
      ['end', old?.timeOut],
      ['newStart', fresh?.timeIn],
      ['newEnd', fresh?.timeOut],
    ]
    // A missing time becomes an empty string through the default in the pattern. The line then
    // stays as `start:` instead of dropping out, and the order of the others holds.
    return { firstDetail: lines.map(([label, value = '']) => `${label}:${value}`).join('<br>') }
  },

  completed: ({ form }) => planShift(employeeByNo(form.person)!, form.shiftDate, shiftByKey(form.shiftPolicy)!),
})
