/*
 * Defines the dormitory request: its form, its check, how stored data becomes form fields and goes
 * back, and what lists and detail view show. On loading, complete adds the room the person lives
 * in and, for anyone but an approver, loads the choices. Those choices are shared state: reading a
 * draft takes its default type from them, and sending looks up the type's name there. Reading and
 * sending both go through genericRecord, with some parts replaced here.
 */
import { extend } from '@/common/extend'
import { loadAnswer } from '@/common/loading'
import { pick } from '@/common/pick'
import type { WorkflowTask } from '@/components/workflow/task'
import { t } from '@/session/messages'
import { useSession } from '@/session/session'
import { applicantOf } from '../applicantOf'
import { defineRequest, type Filing, type LoadContext } from '../definition'
import { homeLists, type HubApprovalRow, hubApprovalRow, taskIds } from '../genericLists'
import { fieldsOf, genericApprover, genericRecord } from '../genericRecord'
import { buildings, dormitoryTypes } from './choices'
import CurrentRoom from './CurrentRoom.vue'
import DormitoryForm from './DormitoryForm.vue'
import { loadRoom, type Room } from './room'

const emptyForm = () => ({
  apply_type: '',
  /** As stored; what is sent goes by the types on offer. */
  apply_type_name: '',
  /** Asked for when moving in. */
  current_address: '',
  /** "yyyy-MM-dd", asked for when moving out. */
  check_out_time: '',
  contactk_number: '',
  building_key: '',
  building_value: '',
  apply_reason: '',
  attachment: '',
  cc_employee_nos: '',
  ccEmployeeNameList: '',
  employee_no: '',
  room: undefined as Room | undefined,
  /** Whether the user has read the rules; nobody stores it. */
  isRead: false,
})

export type DormitoryApplication = ReturnType<typeof emptyForm>

/**
 * Serves twice: it types the optional fields of DormitoryDetail and names what the approver part
 * picks off the detail. A name added here reaches both, and "as const" is needed to keep the
 * literal names for the type.
 */
const CONFIRMED = ['confirmationNote', 'practicalStartDate', 'practicalEndDate', 'practicalDays', 'practicalTotalExpenditure'] as const

export interface DormitoryDetail extends DormitoryApplication, Partial<Record<typeof CONFIRMED[number], string>> {
  wfTaskComment?: string
}

/**
 * The server may give the type as a number, so it is compared as text: 1 and '1' both count, 3
 * does not.
 */
export const asksForAddress = (type: string | number) => String(type) === '1'
export const asksForDay = (type: string | number) => String(type) === '3'

/** What another type has no use for. */
export const withoutOthers = ({ apply_type, current_address, check_out_time }: DormitoryApplication) => ({
  current_address: asksForAddress(apply_type) ? current_address : '',
  check_out_time: asksForDay(apply_type) ? check_out_time : '',
})

/** The first thing that is missing, as a message key. Nobody has to read the rules to take a request back. */
export function checkDormitory({ apply_type, check_out_time, isRead }: DormitoryApplication, filing: Filing): string | undefined {
  // The first gap ends the check, so an empty type hides a missing day and unread rules.
  if (!apply_type)
    return 'dormitory_apply_type_empty'
  // Type '1' with an empty day passes here and goes on to the rules.
  if (asksForDay(apply_type) && !check_out_time)
    return 'dormitory_select-time'
  // A recall is let off this check alone; without a type, or as type 3 without a day, it has
  // already been stopped above.
  if (!isRead && filing !== 'recall')
    return 'dormitory_confirm-read-require'
}

/** A stored request goes back as a whole but for its ids, with the form laid over it. */
const block = (form: DormitoryApplication, detail?: DormitoryDetail, task?: WorkflowTask) => ({
  ...extend({}, { ...task, ...detail, appId: '', app_id: '' }),
  ...form,
  apply_type_name: dormitoryTypes.nameOf(form.apply_type) || form.apply_type_name,
  room: undefined,
  isRead: undefined,
})

/**
 * The room's fields travel next to the dormitory block, not in it, which is why block sets room to
 * undefined. Without a room the spread adds no keys.
 */
const record = genericRecord<DormitoryApplication, DormitoryDetail>('dormitory', emptyForm, { block, beside: ({ room }) => ({ ...room }) })

/** A type that is no longer offered has to be chosen anew. */
const readFields = (stored: Partial<DormitoryApplication>) =>
  ({ ...fieldsOf(stored, emptyForm()), apply_type: dormitoryTypes.known(String(stored.apply_type || '')) })

/**
 * Both lists load side by side; if either promise rejects, this one does too, and so does
 * complete.
 */
const loadChoices = () => Promise.all([dormitoryTypes.load(), buildings.load()])

/** The workflow knows only the draft's id, the dormitories its fields. */
async function loadDraft(appId = ''): Promise<object | undefined> {
  const answer = await loadAnswer<{ app_id: string } | undefined>({ url: '/workflow/dormitory/getTempData', type: 'GET', data: { appId }, noLoading: true })
  // The id comes back as app_id and is copied to appId. An answer without data still gives an
  // object, so complete goes on; one that is not done gives undefined, which complete passes on.
  return answer.done ? { ...answer.data, appId: answer.data?.app_id } : undefined
}

async function complete(data: Partial<DormitoryDetail> & { appId?: string }, { side }: LoadContext): Promise<object | undefined> {
  // An approver reads where the applicant lives.
  const employeeNo = side === 'Approve' ? data.employee_no : useSession().userInfo.employeeNo
  // The three start together because none needs another's result. For an approver the last entry
  // is plain false, which Promise.all lets through, so no choices are loaded.
  const [stored, room] = await Promise.all([
    side === 'start' ? loadDraft(data.appId) : data,
    loadRoom(employeeNo ?? ''),
    side !== 'Approve' && loadChoices(),
  ])
  // A draft that could not be loaded stays undefined instead of turning into an object that holds
  // just a room. The room itself may be undefined when its own call got no answer.
  return stored && { ...stored, room }
}

const lists = homeLists('/biz/MbDormitory', '/workflow/dormitory/queryApplyYear')

/**
 * Used for the pending list, where the task ids go along as batchItem; the done list keeps the row
 * homeLists gave it.
 */
const approvalRow = (row: HubApprovalRow) => ({ ...hubApprovalRow(row), batchItem: taskIds(row) })

export const dormitory = defineRequest<DormitoryApplication, DormitoryDetail>({
  processKey: 'dormitory',
  formKey: 'dormitory',
  titles: { hub: 'dormitory_dormitory-application', applicant: 'dormitory_dormitory-application', approver: 'dormitory_dormitory-application' },
  applyTab: 'business-trip_application',

  form: DormitoryForm,
  emptyForm,
  filesField: 'attachment',
  peopleField: 'cc_employee_nos',
  visitFields: ['isRead'],
  check: checkDormitory,
  complete,

  draft: {
    ...record.draft,
    // Replaces the read that came with the spread. A draft without a type starts with the first
    // one on offer: if '1' leads the list, '' becomes '1'. With no options loaded the type is
    // undefined, and readFields makes it '' before looking it up.
    read: (data: Partial<DormitoryApplication>) =>
      readFields({ ...data, apply_type: data.apply_type || dormitoryTypes.options.value[0]?.value }),
  },

  applicant: {
    ...record.applicant,
    // This and read stand after the spread, so they win over entries of the same name in
    // record.applicant.
    load: ({ appId }) => ({ url: '/workflow/dormitory/getMyApply', type: 'GET', data: { appId } }),
    read: readFields,
  },

  approver: genericApprover('/workflow/dormitory/getMyApproval', ({ detail }) => pick(detail, ...CONFIRMED)),

  view: {
    applicant: applicantOf,
    // The stored type name comes first, since an approver has no choices loaded by complete to
    // look it up in. Address and day are blanked by type: a type 3 request that still holds an
    // address shows none.
    lines: detail => [
      { label: t('dormitory_apply_type'), value: detail.apply_type_name || dormitoryTypes.nameOf(String(detail.apply_type)) },
      { label: t('dormitory_current-address'), value: asksForAddress(detail.apply_type) ? detail.current_address : '' },
      { label: t('dormitory_checkout-time'), value: asksForDay(detail.apply_type) ? detail.check_out_time : '' },
      { label: t('prove-apply_Input_telno'), value: detail.contactk_number },
      { label: t('dormitory_dormitory-type'), value: detail.building_value },
      { label: t('prove-apply_reason'), value: detail.apply_reason },
    ],
    more: CurrentRoom,
    files: detail => detail.attachment,
    people: detail => detail.cc_employee_nos,
  },

  applications: lists.applications,
  approvals: {
    pending: { ...lists.approvals.pending, row: approvalRow },
    done: lists.approvals.done,
    agree: '/workflow/workflowTemp/approve',
    reject: '/workflow/workflowTemp/reject',
    batchAgree: '/workflow/dormitory/batchApprove',
    batchReject: '/workflow/dormitory/batchReject',
  },
})
