/*
 * Defines the car request on top of the generic record, which stores the form as a block named
 * "CAR". The form uses the server's own field names, so the same names serve the check, the block
 * and the lines of the view. Drafts and the applicant's actions come from that record, apart from
 * the address an application is loaded from; the lists and the approver's side come from generic
 * helpers.
 */
import { toMinute } from '@/common/dates'
import { periodText } from '@/common/period'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { defineRequest } from '../definition'
import { genericLists } from '../genericLists'
import { genericApprover, genericRecord } from '../genericRecord'
import CarForm from './CarForm.vue'

/** The fields under the names that the server stores. */
const emptyForm = (employeeNo: string) => ({
  EMPLOYEE_NO: employeeNo,
  CAR_GROUP: '',
  CAR_APPLY_TELEPHONE: '',
  CAR_DESTINATION: '',
  CAR_PLACE_OF_DEPT: '',
  /** "yyyy-MM-dd HH:mm:ss.0" */
  CAR_DEPT_TIME: '',
  CAR_RTN_FACTORY_TIME: '',
  /** "1" when the car waits. */
  CAR_WAIT: '1',
  CAR_WAIT_DATE: '',
  CAR_RIDE_NUMBER: '1',
  CAR_RIDE_NAME: '',
  CAR_RIDE_TELEPHONE: '',
  CAR_APPLY_REASON: '',
  REMARK: '',
  APP_STATUS: '',
  CC_EMPLOYEE_NOS: '',
})

/**
 * Taken from `emptyForm`, so a field added there is known to the type, the check and the form
 * alike.
 */
export type CarBlock = ReturnType<typeof emptyForm>

/**
 * Listed in the order in which the user is told. The passengers' names, the reason and the remark
 * may stay blank, and their number is checked separately.
 */
const REQUIRED: [field: keyof CarBlock, message: string][] = [
  ['CAR_GROUP', 'apply-car_group-empty'],
  ['CAR_APPLY_TELEPHONE', 'apply-car_applicant-phone-number-empty'],
  ['CAR_DESTINATION', 'apply-car_destination-empty'],
  ['CAR_PLACE_OF_DEPT', 'apply-car_departure-empty'],
  ['CAR_DEPT_TIME', 'apply-car_start-date-empty'],
  ['CAR_RTN_FACTORY_TIME', 'apply-car_end-date-empty'],
  ['CAR_RIDE_TELEPHONE', 'apply-car_phone-passengers-empty'],
]

/** The first thing that is missing or wrong, as a message key. */
export function checkCar(form: CarBlock): string | undefined {
  // Runs before the comparison of times, so that neither time is blank there.
  const missing = REQUIRED.find(([field]) => !form[field])
  if (missing)
    return missing[1]
  // Only the minutes count: 08:30:00.0 and 08:30 are the same moment, and a return at the moment
  // of departure is refused. A return at 09:00 passes.
  if (toMinute(form.CAR_DEPT_TIME) >= toMinute(form.CAR_RTN_FACTORY_TIME))
    return 'apply-car_start-later-end'
  // The field holds text. A blank one becomes 0 and is refused, while "007" becomes 7 and passes.
  if (Number(form.CAR_RIDE_NUMBER) < 1)
    return 'apply-car_number-passengers-least-one'
}

/**
 * A record that exists puts its `ID` into the block beside the form's fields, since the form
 * itself has none. Without a detail, as with a new request, the form goes as it is.
 */
const record = genericRecord<CarBlock, Record<string, string>>('CAR', emptyForm, {
  block: (form, detail) => detail ? { ...form, ID: detail.ID } : form,
})

export const car = defineRequest<CarBlock, Record<string, string>>({
  processKey: 'CAR',
  formKey: 'car',
  titles: {
    hub: 'apply-car_car-apply',
    applicant: 'apply-car_car-application-details',
    approver: 'apply-car_vehicle-approval-details',
  },
  applyTab: 'business-trip_application',

  form: CarForm,
  emptyForm,
  peopleField: 'CC_EMPLOYEE_NOS',
  check: checkCar,
  draft: record.draft,

  applicant: {
    ...record.applicant,
    // Has to follow the spread, because it replaces the generic `load` and leaves the other
    // actions of the applicant alone.
    load: ({ appId }) => ({ url: '/workflow/CAR/getSelfApply', type: 'GET', data: { appId } }),
  },

  approver: genericApprover('/workflow/CAR/getSelfApproval', () => ({ confirmationNote: '' })),

  view: {
    applicant: applicantOf,
    // The values are shown as stored, except for the period and the waiting: only "0", as text or
    // number, reads as no, and an absent value reads as yes.
    lines: detail => [
      { label: t('apply-car_group'), value: detail.CAR_GROUP },
      { label: t('apply-car_applicant-phone-number'), value: detail.CAR_APPLY_TELEPHONE },
      { label: t('apply-car_destination'), value: detail.CAR_DESTINATION },
      { label: t('apply-car_departure'), value: detail.CAR_PLACE_OF_DEPT },
      {
        label: `${t('apply-car_estimated-departure-time')} ~ ${t('apply-car_estimated-return-time')}`,
        value: periodText(detail.CAR_DEPT_TIME, detail.CAR_RTN_FACTORY_TIME),
      },
      { label: t('apply-car_process-is-waiting'), value: t(String(detail.CAR_WAIT) === '0' ? 'no' : 'yes') },
      { label: t('apply-car_waiting-time'), value: detail.CAR_WAIT_DATE },
      { label: t('apply-car_number-passengers'), value: detail.CAR_RIDE_NUMBER },
      { label: t('apply-car_name-passengers'), value: detail.CAR_RIDE_NAME },
      { label: t('apply-car_phone-passengers'), value: detail.CAR_RIDE_TELEPHONE },
      { label: t('apply-car_reason-application'), value: detail.CAR_APPLY_REASON },
      { label: t('remark'), value: detail.REMARK },
    ],
    people: detail => detail.CC_EMPLOYEE_NOS,
  },

  ...genericLists('/workflow/CAR/mbGetMyApplyYear', '/workflow/CAR'),
})
