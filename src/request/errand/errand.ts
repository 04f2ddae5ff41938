/*
 * Describes a request to be out for some hours of one day: its form, the call behind each step,
 * and its lists. Drafts and stored errands are both read through readFields, which fills gaps with
 * empty strings. On the way out they differ: a new errand is sent as the form itself, with
 * whatever its draft brought along, while modify, resubmit and recall send the fixed set of fields
 * from storedBody.
 */
import { listNames } from '@/common/language'
import { daySpan } from '@/common/period'
import { untilTotal } from '@/common/pagedList'
import { omit, pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { approvalRecord, decisionUrls } from '../calls'
import { defineRequest } from '../definition'
import { type HubApprovalRow, hubApprovalRow, readBothYears } from '../genericLists'
import { type MyRow, myRow, taskRefOf } from '../myRows'
import { rowRights } from '../rowRights'
import ErrandForm from './ErrandForm.vue'

const KEY = 'pubrls'
/**
 * Part of the empty form, and laid over a loaded draft again so that the draft cannot change them.
 */
const KEYS = { bizTypeKey: KEY, formKey: KEY }
const HOME = '/workflow/mbPubrls'

const emptyForm = (employeeNo: string) => ({
  ...KEYS,
  appId: '',
  appStatus: '',
  employeeNo,
  exchangeUuid: '',
  processInstance: '',
  wfTaskComment: '',
  /** "yyyy-MM-dd", and two times of that day as "HH:mm". */
  outDate: '',
  outStartTime: '',
  outEndTime: '',
  outHours: '' as number | string,
  outPlace: '',
  longitude: '',
  latitude: '',
  colleaguesNos: '',
  ccEmployeeNos: '',
  remark: '',
  attachment: '',
  /** Where the map opens; not sent. */
  loadedPlace: { longitude: '', latitude: '' },
})

/** A new errand keeps and sends back whatever its draft came with. */
export type ErrandForm = ReturnType<typeof emptyForm> & { taskId?: string, colleaguesNameList?: string[] | null }
/**
 * The form without the one field that stays in the page: save and submit omit it, and storedBody
 * does not pick it.
 */
type ErrandRecord = Omit<ErrandForm, 'loadedPlace'>

/** What a draft and a stored errand have in common. A day without both times has none. */
function readFields(data: Partial<ErrandRecord>) {
  const { outStartTime, outEndTime } = data
  // Used twice below: as the errand's own coordinates, which may change, and as loadedPlace, which
  // keeps the pair as it was loaded.
  const place = { longitude: data.longitude ?? '', latitude: data.latitude ?? '' }
  // Null and undefined both become empty strings, while an outHours of 0 stays 0 because ?? does
  // not replace it. A start of "09:00" without an end comes back as two empty times.
  return {
    processInstance: data.processInstance ?? '',
    outDate: data.outDate ?? '',
    ...outStartTime && outEndTime ? { outStartTime, outEndTime } : { outStartTime: '', outEndTime: '' },
    outHours: data.outHours ?? '',
    outPlace: data.outPlace ?? '',
    ...place,
    colleaguesNos: data.colleaguesNos ?? '',
    ccEmployeeNos: data.ccEmployeeNos ?? '',
    remark: data.remark ?? '',
    attachment: data.attachment ?? '',
    loadedPlace: place,
  }
}

/**
 * Fields are picked by name, so extras such as colleaguesNameList stay out; a new form field has
 * to be added here to be sent. The status, exchangeUuid and comment go out blank whatever the form
 * holds.
 */
const storedBody = (form: ErrandForm) => ({
  ...pick(
    form, 'appId', 'bizTypeKey', 'formKey', 'employeeNo', 'processInstance', 'remark', 'outDate', 'outStartTime', 'outEndTime',
    'outHours', 'outPlace', 'longitude', 'latitude', 'colleaguesNos', 'ccEmployeeNos', 'attachment',
  ),
  appStatus: '',
  exchangeUuid: '',
  wfTaskComment: '',
  attachmentList: '',
  id: 0,
})

const spanOf = ({ outDate, outStartTime, outEndTime }: Pick<ErrandForm, 'outDate' | 'outStartTime' | 'outEndTime'>) =>
  daySpan(outDate, outStartTime, outEndTime)

/** A list of the server; 1 asks for what has ended. */
const listCall = (name: string, distinguish: 0 | 1, data: object) => ({
  url: `${HOME}/${name}`,
  type: 'GET' as const,
  data: { distinguish, __menukey: KEY, processDefinitionKey: KEY, ...data },
})

/**
 * What rowRights returns is spread last and wins over equal keys before it. A row without a task
 * id passes an empty string.
 */
const approvalRow = (row: HubApprovalRow & MyRow) => ({
  ...hubApprovalRow(row),
  formKey: KEY,
  taskRef: taskRefOf(row),
  ...rowRights(row, { appId: row.appId, bizTypeKey: KEY, processInstance: row.processInstanceId, taskId: row.taskId ?? '' }),
})

export const errand = defineRequest<ErrandForm, ErrandRecord>({
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'apply-pubrls_sub-apply', applicant: 'apply-pubrls_sub-detail', approver: 'apply-pubrls_sub-detail' },
  tabKey: 'scheduleToOt',

  form: ErrandForm,
  emptyForm,
  filesField: 'attachment',
  peopleField: 'ccEmployeeNos',
  check({ outDate, outStartTime, outEndTime, outPlace }) {
    // Day and times share one message. As readFields clears a lone time, a draft saved with just a
    // start is stopped here until both are filled in.
    if (!outDate || !outStartTime || !outEndTime)
      return 'apply-pubrls_date-empty'
    if (!outPlace)
      return 'apply-pubrls_location-empty'
  },

  draft: {
    load: () => ({ url: `${HOME}/getLoadInitInfo`, type: 'GET', data: { bizTypeKey: KEY } }),
    // The raw data goes first so that extras such as taskId survive; readFields then replaces its
    // nulls. An empty employeeNo falls back to the one handed in, hence || and not ??. Each read
    // gives the form a new exchangeUuid.
    read: (data: Partial<ErrandRecord>, { employeeNo }) => ({
      ...data,
      ...readFields(data),
      ...KEYS,
      appId: data.appId ?? '',
      employeeNo: data.employeeNo || employeeNo,
      exchangeUuid: getUUID(),
    }),
    save: ({ form }) => ({ url: '/workflow/pubrls/tempDeposit', data: omit(form, 'loadedPlace') }),
    // Unlike save, this also leaves out colleaguesNameList.
    submit: ({ form }) => ({ url: `${HOME}/submitApply`, data: omit(form, 'loadedPlace', 'colleaguesNameList') }),
    // The id from the answer is laid over the form's, which is empty for an errand that had none
    // yet.
    submitted: ({ appId }: { appId: string }, { form }) => taskRefOf({ ...form, appId }),
    // An empty message is passed on as it is and not looked up as a key.
    receipt: (_, message) => message && t(message),
  },

  applicant: {
    // Loading again sends the id alone; otherwise the status goes along, renamed from appstatus to
    // appStatus.
    load: ({ appId, appstatus }, isAgain) => ({ url: `${HOME}/getMyApply`, type: 'GET', data: isAgain ? { appId } : { appId, appStatus: appstatus } }),
    // readFields does not return the id, yet storedBody sends it, so it is taken from the second
    // argument.
    read: (detail, { appId = '' }) => ({ ...readFields(detail), appId, employeeNo: detail.employeeNo }),
    modify: ({ form }) => ({ url: `${HOME}/modifyMyApply`, data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: `${HOME}/reSubmitProcess`, data: storedBody(form) }),
    recall: ({ form }) => ({ url: `${HOME}/recall`, data: storedBody(form) }),
  },

  approver: {
    load: approvalRecord(`${HOME}/getMyApproval`),
    // The process instance comes from the loaded detail, the ids and the approve mode from the
    // task.
    body: ({ detail: { processInstance }, task: { appId, taskId, wfTaskApproveMode }, opinion }) =>
      ({ appId, taskId, processInstance, wfTaskApproveMode, wfTaskComment: opinion }),
    agree: `${HOME}/mbApprove`,
    reject: `${HOME}/mbReject`,
    confirm: '/workflow/pubrls/confirm',
    rebut: `${HOME}/rebut`,
    acceptsBlanks: true,
    leavesWhenRefused: true,
  },

  view: {
    applicant: applicantOf,
    lines: detail => [
      { label: t('apply-pubrls_sub-date'), value: spanOf(detail) },
      { label: t('apply-pubrls_sub-location'), value: detail.outPlace },
      { label: t('apply-pubrls_peer'), value: listNames(detail.colleaguesNameList ?? []) },
      { label: t('apply-pubrls_sub-reason'), value: detail.remark },
    ],
    files: detail => detail.attachment,
    people: detail => detail.ccEmployeeNos,
  },

  applications: {
    years: () => ({ url: `${HOME}/queryApplyYear`, type: 'GET', data: { processDefinitionKey: KEY } }),
    readYears: readBothYears,
    // 'UC' gives 0, for errands under way; any other result gives 1.
    call: ({ appResult, year }, page) =>
      listCall('queryUnderwayApplyList', appResult === 'UC' ? 0 : 1, { page, pageSize: 5, searchStr: '', status: '', year }),
    row: myRow,
  },

  approvals: {
    pending: { call: (_, page) => listCall('queryApprovePendingList', 0, { page, pageSize: 10 }), hasMore: untilTotal, row: approvalRow },
    done: { call: (_, page) => listCall('queryApprovePendingList', 1, { page, pageSize: 10 }), row: approvalRow },
    ...decisionUrls(HOME),
  },
})
