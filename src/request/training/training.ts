/*
 * Describes one kind of request to defineRequest: how its form is checked, which calls load, send
 * and decide it, and how its records become rows and lines. The names in emptyFields also decide
 * which fields are read from a record and which are sent back. Drafts and new requests send the
 * form itself, changes to an existing request go through changed, and a decision sends the loaded
 * record with the opinion added. The lists for the approver share tasks and approvalRow.
 */
import { untilTotal } from '@/common/pagedList'
import { periodText } from '@/common/period'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { isOne } from '@/components/workflow/operations'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { approvalRecord, decisionUrls } from '../calls'
import { type ApprovalsQuery, defineRequest, type Existing } from '../definition'
import { isSet } from '../flags'
import { type HubApplicationRow, hubApplicationRow, type HubApprovalRow, hubApprovalRow, readBothYears } from '../genericLists'
import { fieldsOf } from '../genericRecord'
import { peopleIn } from '../peopleIn'
import TrainingForm from './TrainingForm.vue'

const KEY = 'trainingout'
const HOME = '/biz/mbtrainingout'
const MENU = { __menukey: 'apply-trainingout' }

/** Everything that the user fills in, under the server's names. */
const emptyFields = () => ({
  trainingLocation: '',
  trainingInstitution: '',
  trainingCourse: '',
  trainingContent: '',
  /** "yyyy-MM-dd", as are the first and the last day. */
  trainingSettlementTime: '',
  startDate: '',
  endDate: '',
  trainingDayNum: 0,
  /** What the employee and the company pay. The server may hold a number. */
  trainingSupportSelf: '' as string | number,
  trainingSupportCompany: '' as string | number,
  trainingRemark: '',
  trainingAttachment: '',
  otCc: '',
})

/**
 * Derived from emptyFields, so a field added there is at once part of the form, of the record's
 * type and of what changed sends.
 */
type Fields = ReturnType<typeof emptyFields>

/**
 * KEY stands in both bizTypeKey and formKey until the draft's read puts showname and applyname of
 * the start in their place.
 */
const emptyForm = (employeeNo: string) =>
  ({ appId: '', appStatus: '', bizTypeKey: KEY, formKey: KEY, employeeNo, exchangeUuid: '', ...emptyFields() })

export type TrainingForm = ReturnType<typeof emptyForm>

/**
 * The record as the server sends it. It has no otCc: the people come as otCcList, and peopleIn
 * makes the form's otCc from the record.
 */
interface TrainingDetail extends Omit<Fields, 'otCc'> {
  appId: string
  employeeNo: string
  processInstance: string
  bizTypeKey?: string
  otCcList?: { employeeNo: string }[] | null
  wfTaskComment?: string
}

/**
 * The order matters, since check reports the first empty field. Each name is also part of a
 * message key: an empty course leads to "apply-trainingout_trainingCourse-empty", so renaming a
 * field needs a new text too.
 */
const REQUIRED = [
  'trainingLocation',
  'trainingInstitution',
  'trainingCourse',
  'trainingSettlementTime',
  'trainingContent',
  'startDate',
  'endDate',
  'trainingSupportSelf',
  'trainingSupportCompany',
] as const

/**
 * Body for editing, resubmitting and recalling. What identifies the request comes from the loaded
 * record, what the user can fill in comes from the form. The cast is needed because Object.keys is
 * typed as plain strings. otCcList goes out empty, and the people travel in otCc.
 */
const changed = ({ form, detail }: Existing<TrainingForm, TrainingDetail>) => ({
  ...pick(detail, 'appId', 'employeeNo', 'processInstance'),
  ...pick(form, ...Object.keys(emptyFields()) as (keyof Fields)[]),
  bizTypeKey: KEY,
  otCcList: [],
})

/**
 * Makes a row for the pending, the finished and the batch list alike. decision and batchItem are
 * one and the same object, so changing one in place changes the other.
 */
function approvalRow(row: HubApprovalRow & { isCommentEmpty: unknown }) {
  const { appId, taskId, processInstanceId: processInstance } = row
  // Unless isCommentEmpty is set, the row can be neither agreed to nor rejected, whatever
  // isApprove and isReject say.
  const hasButtons = isSet(row.isCommentEmpty)
  const decision = { processInstance, appId, taskId }
  return {
    ...hubApprovalRow(row),
    formKey: KEY,
    canAgree: hasButtons && isOne(row.isApprove),
    canReject: hasButtons && isOne(row.isReject),
    isInAll: true,
    decision,
    batchItem: decision,
  }
}

/**
 * What the approval lists ask the server. Paging and the menu key come in through more; batchList
 * leaves it out and so asks the pending endpoint without any page.
 */
const tasks = (name: string, { start, search }: ApprovalsQuery, more = {}) => ({
  url: `${HOME}/${name}`,
  type: 'GET' as const,
  data: { processDefinitionKey: start.showname, searchStr: search, ...more },
})

/** A course outside the company. */
export const training = defineRequest<TrainingForm, TrainingDetail>({
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'apply-trainingout_title', applicant: 'apply-trainingout_title', approver: 'apply-trainingout_title' },

  form: TrainingForm,
  emptyForm,
  filesField: 'trainingAttachment',
  peopleField: 'otCc',
  check(form, filing) {
    // Resubmitting and recalling skip the check. Only an empty text counts as missing, so a
    // support of 0 is filled in, whether it is a number or the text "0".
    const missing = filing !== 'resubmit' && filing !== 'recall' && REQUIRED.find(field => form[field] === '')
    return missing ? `apply-trainingout_${missing}-empty` : undefined
  },

  draft: {
    // The order of the spreads in read matters: the empty form covers the answer's values for its
    // own fields, then fieldsOf lays on top what it takes from the answer, and the fixed values
    // come last. Each read asks for a new exchangeUuid.
    load: ({ start }) => ({ url: `${HOME}/getHoldData`, type: 'GET', data: { bizTypeKey: start.showname } }),
    // What the form does not know goes back as it came.
    read: (data, { employeeNo, start }) => ({
      ...data,
      ...emptyForm(employeeNo),
      ...fieldsOf(data, emptyForm(employeeNo)),
      employeeNo,
      bizTypeKey: start.showname,
      formKey: start.applyname,
      exchangeUuid: getUUID(),
    }),
    save: ({ form }) => ({ url: `${HOME}/hold`, data: form }),
    // The empty list comes first, so an otCcList that a draft has brought into the form wins over
    // it.
    submit: ({ form }) => ({ url: `${HOME}/startApply`, data: { otCcList: [], ...form } }),
  },

  applicant: {
    load: ({ appId, appstatus }) => ({ url: `${HOME}/getApplyData`, type: 'GET', data: { appId, appStatus: appstatus } }),
    // Asks for emptyFields and not emptyForm: appId, employeeNo and processInstance are taken from
    // the record by changed.
    read: detail => ({ ...fieldsOf(detail, emptyFields()), otCc: peopleIn(detail) }),
    modify: existing => ({ url: `${HOME}/editApply`, type: 'PUT', data: changed(existing) }),
    resubmit: existing => ({ url: '/biz/trainingout/backAddApplication', data: changed(existing) }),
    recall: existing => ({ url: `${HOME}/cancel`, data: changed(existing) }),
  },

  approver: {
    load: approvalRecord(`${HOME}/getApproveData`),
    // The whole record goes back. What follows the spread replaces its values, so appId and taskId
    // are those of the task being decided.
    body: ({ detail, task: { appId, taskId }, opinion }) => ({ ...detail, otCcList: peopleIn(detail), appId, taskId, wfTaskComment: opinion }),
    agree: `${HOME}/mbApprove`,
    reject: `${HOME}/mbReject`,
    confirm: '/biz/trainingout/confirm',
    rebut: '/biz/trainingout/reback',
    rebutBody: (body, { detail: { bizTypeKey } }) => ({ ...body, bizTypeKey }),
    leavesWhenRefused: true,
  },

  view: {
    applicant: (detail, task) => ({ ...applicantOf(detail, task), type: t('apply-trainingout_out-train') }),
    // The fallback inside String keeps a null amount from being shown as the word "null", while 0
    // still shows as "0". A missing number of days shows as 0.
    lines: detail => [
      { label: t('apply-trainingout_trainingLocation'), value: detail.trainingLocation },
      { label: t('apply-trainingout_trainingInstitution'), value: detail.trainingInstitution },
      { label: t('apply-trainingout_trainingCourse'), value: detail.trainingCourse },
      { label: t('apply-trainingout_trainingSettlementTime'), value: detail.trainingSettlementTime },
      { label: t('apply-trainingout_trainingContent'), value: detail.trainingContent },
      { label: t('apply-trainingout_trainingSupportSelf'), value: String(detail.trainingSupportSelf ?? '') },
      { label: t('apply-trainingout_trainingSupportCompany'), value: String(detail.trainingSupportCompany ?? '') },
      { label: t('apply-trainingout_out-time'), value: periodText(detail.startDate, detail.endDate) },
      { label: t('apply-trainingout_trainingDayNum'), value: `${detail.trainingDayNum ?? 0}${t('day')}` },
      { label: t('remark'), value: detail.trainingRemark },
    ],
    files: detail => detail.trainingAttachment,
    people: peopleIn,
  },

  applications: {
    years: (_, { showname, applyname }) => ({ url: `${HOME}/getApplyYear`, type: 'GET', data: { processDefinitionKey: showname, tempId: applyname } }),
    readYears: readBothYears,
    keepsYears: true,
    // "UC" asks for getUnderwayApplyList, any other appResult for getCompletedApplyList.
    call: ({ appResult, year, start }, page) => ({
      url: `${HOME}/get${appResult === 'UC' ? 'Underway' : 'Completed'}ApplyList`,
      type: 'GET',
      data: { page, pageSize: 10, processDefinitionKey: start.showname, year, ...MENU },
    }),
    row: (row: HubApplicationRow) => ({ ...hubApplicationRow(row), formKey: KEY }),
  },

  approvals: {
    pending: {
      call: (query, page) => tasks('getApprovePendingList', query, { page, pageSize: 10, ...MENU }),
      hasMore: untilTotal,
      row: approvalRow,
    },
    done: { call: (query, page) => tasks('getApprovalCompletedList', query, { page, pageSize: 10, ...MENU }), row: approvalRow },
    batchList: { call: query => tasks('getApprovePendingList', query), row: approvalRow },
    search: { placeholder: 'prove-apply_enter_keywords' },
    saysItems: true,
    ...decisionUrls(HOME),
    batchSuccess: { agree: 'agreed', reject: 'rejected' },
    nothingChosen: 'prove-apply_least_one',
    reloadsWhenRefused: true,
  },
})
