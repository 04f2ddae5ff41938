/*
 * Defines the business trip request as one object of calls, checks and mappings. A stored record
 * comes in through `readFields`, is edited as a form, and goes back through `newBody` for a draft
 * or `storedBody` for an application that exists. On the approver's side `complete` first adds the
 * rules of the step to the detail, and the approver's check then reads them there. The field names
 * of `emptyForm` decide what is read from a record, so a field has to stand there to reach the
 * form.
 */
import { getDateToday } from '@/common/dates'
import { periodText } from '@/common/period'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { loadFieldRules } from '@/components/workflow/fieldRules'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { decisionUrls } from '../calls'
import { defineRequest, type Draft, type Existing } from '../definition'
import { homeLists, type HubApprovalRow, hubApprovalRow, taskIds } from '../genericLists'
import { genericApprover } from '../genericRecord'
import { ACTUAL_FIELDS, type ActualRules, type BusinessTripActuals, checkActuals } from './actuals'
import ActualTripForm from './ActualTripForm.vue'
import { daysText } from './tripDays'
import TripForm from './TripForm.vue'
import TripMore from './TripMore.vue'

const emptyForm = (employeeNo: string) => ({
  appId: '',
  appStatus: '',
  bizTypeKey: 'business',
  vehicle: '',
  attachment: '',
  singleBudget: '',
  totalBudget: '',
  /** "1" with a hotel room, "0" without. */
  isRoomKey: '0',
  /** Who comes along, as employee numbers joined by ",". */
  meetFieldRcvr: '',
  employeeNo,
  /** A place in the user's own words. */
  cityKey: '',
  companies: '',
  /** As the server counts them. */
  days: '' as number | string,
  exchangeUuid: '',
  /** "yyyy-MM-dd HH:mm:ss" */
  endDate: `${getDateToday()} 00:00:00`,
  meetCCRcvr: '',
  reason: '',
  remarks: '',
  startDate: `${getDateToday()} 00:00:00`,
  formKey: 'business',
})

export type BusinessTripApplication = ReturnType<typeof emptyForm>

/** An application as the server gives it; for an approver with the rules of the step. */
export interface TripDetail extends BusinessTripApplication, BusinessTripActuals {
  /**
   * The view shows this text for the hotel room, not `isRoomKey`; when it is absent the line stays
   * blank.
   */
  isRoomName?: string
  /** "1" once the actual trip is known. */
  isShowField?: string
  wfTaskComment?: string
  /**
   * Put in by `complete` on the approver's side only; elsewhere it is undefined, which the actuals
   * code takes as nothing to write.
   */
  actualRules?: ActualRules
}

/**
 * The order decides which message comes first: with both the place and the vehicle blank, the user
 * hears about the place.
 */
const REQUIRED: [field: keyof BusinessTripApplication, message: string][] = [
  ['cityKey', 'apply-trip_trip_pos_empty'],
  ['vehicle', 'apply-trip_vehicle_empty'],
  ['singleBudget', 'apply-trip_single_budget_empty'],
  ['totalBudget', 'apply-trip_total_budget_empty'],
]

/** The fields of a stored record; what is not there, or the number 0, is blank. */
function readFields(data: Partial<BusinessTripApplication>): BusinessTripApplication {
  // Goes by the names of an empty form, so that anything else in the record is dropped here.
  const names = Object.keys(emptyForm('')) as (keyof BusinessTripApplication)[]
  const fields = Object.fromEntries(names.map(name => [name, data[name] || ''])) as BusinessTripApplication
  // The two keys are fixed whatever the record says: one stored as "Business" comes back as
  // "business".
  return { ...fields, bizTypeKey: 'business', formKey: 'business' }
}

/**
 * The draft's `appId` comes last and replaces the one in the form.
 */
const newBody = ({ form, appId }: Draft<BusinessTripApplication>) => ({ ...form, appId })

/** The whole record goes back, with the form laid over it. */
const storedBody = ({ form, detail, task }: Existing<BusinessTripApplication, TripDetail>) =>
  ({ cityName: '', isShowField: '0', ...task, ...detail, ...form, processInstance: task.processInstanceId })

const lists = homeLists('/biz/MbBusiness')

/**
 * Narrows the selection of the generic row: a row also needs the right to agree or to reject. With
 * the batch flag set but neither right, it cannot be ticked.
 */
function approvalRow(record: HubApprovalRow) {
  const row = hubApprovalRow(record)
  return { ...row, canSelect: row.canSelect && (row.canAgree || row.canReject), batchItem: taskIds(record) }
}

export const businessTrip = defineRequest<BusinessTripApplication, TripDetail, BusinessTripActuals>({
  processKey: 'Business',
  formKey: 'business',
  titles: { hub: 'business-trip_trip_apply', applicant: 'business-trip_trip_apply', approver: 'business-trip_trip_apply' },
  applyTab: 'business-trip_application',

  form: TripForm,
  emptyForm,
  peopleField: 'meetCCRcvr',
  // Only blank fields are caught here; the dates and the number of days are not looked at.
  check: form => REQUIRED.find(([field]) => !form[field])?.[1],
  // The rules belong to a step of the workflow, so they are asked for by task, and only for an
  // approver. An applicant's record passes through unchanged.
  complete: async (data, { side, task }) =>
    side === 'Approve' ? { ...data, actualRules: await loadFieldRules(task, ACTUAL_FIELDS) } : data,

  draft: {
    load: () => ({ url: '/biz/MbBusiness/getLoadData', type: 'GET', data: { bizTypeKey: 'business' } }),
    // Blanks from `readFields` get their defaults here: the draft's employee number, and "0" for
    // the room.
    read(data: Partial<BusinessTripApplication>, { employeeNo }) {
      const fields = readFields(data)
      // The two dates are judged together. With neither stored, both become today at midnight;
      // with only a start stored, the end stays blank, so that today's date is not paired with a
      // stored one.
      const { startDate, endDate } = fields.startDate || fields.endDate ? fields : emptyForm('')
      return { ...fields, startDate, endDate, employeeNo: fields.employeeNo || employeeNo, isRoomKey: fields.isRoomKey || '0' }
    },
    save: draft => ({ url: '/biz/MbBusiness/temporaryData', data: newBody(draft) }),
    // The new identifier is laid over the form's blank or stored `exchangeUuid`, so two submits of
    // one form differ in it. Saving a draft leaves the field as it is.
    submit: draft => ({ url: '/biz/MbBusiness/submitApply', data: { ...newBody(draft), exchangeUuid: getUUID() } }),
  },

  applicant: {
    load: ({ appId }) => ({ url: '/biz/MbBusiness/getMyApply', type: 'GET', data: { appId } }),
    read: readFields,
    // Changing, resubmitting and recalling share one body and differ only in their address.
    modify: existing => ({ url: '/biz/MbBusiness/updateMyApply', data: storedBody(existing) }),
    resubmit: existing => ({ url: '/biz/Business/backAndSubmit', data: storedBody(existing) }),
    recall: existing => ({ url: '/biz/MbBusiness/cancel', data: storedBody(existing) }),
  },

  approver: {
    ...genericApprover<TripDetail, BusinessTripActuals>('/biz/MbBusiness/getMyApproval', ({ input }) => input),
    form: ActualTripForm,
    // The approver starts from the actual figures already on the record, not from blanks.
    input: detail => pick(detail, 'confirmationNote', ...ACTUAL_FIELDS),
    // A rejection goes through without the actual figures. Otherwise a required start date left
    // blank gives "apply-quit_practicalStartDate-empty"; without rules there is nothing to miss.
    check: ({ detail, input }, approval) => approval === 'reject' ? undefined : checkActuals(detail.actualRules ?? {}, input),
    agree: '/biz/MbBusiness/mbApprove',
    reject: '/biz/MbBusiness/mbReject',
    confirm: '/biz/Business/affirm',
  },

  view: {
    applicant: applicantOf,
    lines: detail => [
      { label: t('apply-trip_date'), value: periodText(detail.startDate, detail.endDate) },
      { label: t('apply-trip_day'), value: daysText(detail.days) },
      { label: t('apply-trip_trip_pos'), value: detail.cityKey },
      { label: t('apply-trip_vehicle'), value: detail.vehicle },
      { label: t('apply-trip_single_budget'), value: detail.singleBudget },
      { label: t('apply-trip_total_budget'), value: detail.totalBudget },
      { label: t('apply-trip_is_room'), value: detail.isRoomName ?? '' },
      { label: t('apply-trip_company'), value: detail.companies },
      { label: t('apply-trip_reason'), value: detail.reason },
      { label: t('remark'), value: detail.remarks },
    ],
    more: TripMore,
    files: detail => detail.attachment,
    people: detail => detail.meetCCRcvr,
  },

  applications: lists.applications,
  approvals: {
    pending: { ...lists.approvals.pending, row: approvalRow },
    done: lists.approvals.done,
    ...decisionUrls('/biz/MbBusiness'),
  },
})
