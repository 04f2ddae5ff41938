/*
 * Describes the approval of a company car, from the team lead over the head of department to the
 * car pool if a bus is needed. read reduces what was sent to the known fields, check collects the
 * faults, and the rules of the nodes work on the resulting strings. Times are compared as text,
 * which relies on the year coming first and on zero padding.
 */
import { employeeByNo } from '../company/people'
import { dayOf } from '../kit/time'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

/**
 * Both the form type and read are built from this list, so a field has to stand here to be kept.
 */
const FIELDS = [
  'EMPLOYEE_NO',
  'CAR_GROUP',
  'CAR_APPLY_TELEPHONE',
  'CAR_DESTINATION',
  'CAR_PLACE_OF_DEPT',
  'CAR_DEPT_TIME',
  'CAR_RTN_FACTORY_TIME',
  'CAR_WAIT',
  'CAR_WAIT_DATE',
  'CAR_RIDE_NUMBER',
  'CAR_RIDE_NAME',
  'CAR_RIDE_TELEPHONE',
  'CAR_APPLY_REASON',
  'REMARK',
  'CC_EMPLOYEE_NOS',
] as const

export type CarForm = Record<typeof FIELDS[number], string>

/** In the order in which the user fills them in. */
const REQUIRED: [field: keyof CarForm, message: string][] = [
  ['CAR_GROUP', 'apply-car_group-empty'],
  ['CAR_APPLY_TELEPHONE', 'apply-car_applicant-phone-number-empty'],
  ['CAR_DESTINATION', 'apply-car_destination-empty'],
  ['CAR_PLACE_OF_DEPT', 'apply-car_departure-empty'],
  ['CAR_DEPT_TIME', 'apply-car_start-date-empty'],
  ['CAR_RTN_FACTORY_TIME', 'apply-car_end-date-empty'],
  ['CAR_RIDE_TELEPHONE', 'apply-car_phone-passengers-empty'],
]

/**
 * Six passengers still fit a car; seven need a bus.
 */
const CAR_SEATS = 6
const minuteOf = (time: string) => time.slice(0, 16)
const needsBus = ({ CAR_RIDE_NUMBER }: CarForm) => Number(CAR_RIDE_NUMBER) > CAR_SEATS
const isOvernight = ({ CAR_DEPT_TIME, CAR_RTN_FACTORY_TIME }: CarForm) => CAR_DEPT_TIME.slice(0, 10) !== CAR_RTN_FACTORY_TIME.slice(0, 10)

export const carProcess = defineProcess<CarForm>({
  key: 'CAR',
  formKey: 'CAR',
  name: ['用车申请', 'Company car'],
  icon: 'car',
  acceptsBlanks: true,

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // A departure on the day itself can still be agreed to, as "2049-03-01 08:30" sorts after
      // the bare "2049-03-01"; one on the day before cannot.
      rules: (form, at) => ({
        // The car has not left without an approval, so there is nothing to agree to any more.
        agree: form.CAR_DEPT_TIME >= dayOf(at),
        fromList: !needsBus(form),
        needsOpinion: isOvernight(form),
      }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      rules: () => ({ choosesStep: true }),
    },
    {
      key: 'pool',
      name: ['车队安排大巴', 'Car pool finds a bus'],
      // The exclamation mark checks nothing at run time, so both numbers have to exist among the
      // employees.
      approvers: () => ['E1045', 'E1048'].map(no => employeeByNo(no)!),
      when: needsBus,
      confirms: true,
    },
  ],

  // The employee number comes after the spread, so the applicant's own replaces any that was sent.
  read: (sent, applicant) => ({
    ...Object.fromEntries(FIELDS.map(field => [field, String(sent[field] ?? '')])) as CarForm,
    EMPLOYEE_NO: applicant.employeeNo,
  }),

  check(form) {
    const faults = REQUIRED.filter(([field]) => !form[field]).map(([, message]) => message)
    // Blank times are left to the required fields. Equal minutes count as a fault: 08:30:00.0 and
    // 08:30 are the same.
    if (form.CAR_DEPT_TIME && form.CAR_RTN_FACTORY_TIME && minuteOf(form.CAR_DEPT_TIME) >= minuteOf(form.CAR_RTN_FACTORY_TIME))
      faults.push('apply-car_start-later-end')
    // The negated comparison also catches text that is no number, since NaN >= 1 is false; a blank
    // counts as 0.
    if (!(Number(form.CAR_RIDE_NUMBER) >= 1))
      faults.push('apply-car_number-passengers-least-one')
    return faults
  },

  summary: (form, lang) => [
    [inLang(['行程', 'Route'], lang), `${form.CAR_PLACE_OF_DEPT} → ${form.CAR_DESTINATION}`],
    [inLang(['时间', 'Time'], lang), `${minuteOf(form.CAR_DEPT_TIME)} ~ ${minuteOf(form.CAR_RTN_FACTORY_TIME)}`],
    [inLang(['人数', 'Passengers'], lang), form.CAR_RIDE_NUMBER],
  ],

  informed: form => form.CC_EMPLOYEE_NOS,
})
