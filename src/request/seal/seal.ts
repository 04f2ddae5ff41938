/*
 * Defines the seal request from the empty form to the approval lists, with the URL and body of
 * each call. The seal types are shared state: complete loads them for everyone but the approver,
 * and draft.read, which chooses a type, and the receipt, which shows its name, look them up there.
 * New applications are sent through newBody and filed ones through storedBody. Rows of the
 * approval lists pass through approvalRow, whose taskRef later decides in open which page is
 * shown.
 */
import { getDateToday } from '@/common/dates'
import { wrap } from '@/common/handover'
import { openTask, taskKey } from '@/common/openTask'
import { omit } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { goBack, goPage, relaunch } from '@/platform/pageStack'
import { storage } from '@/platform/storage'
import { HOME } from '@/platform/tabBar'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest, type Draft, type Existing } from '../definition'
import { isSet } from '../flags'
import { type HubApplicationRow, hubApplicationRow, type HubApprovalRow, hubApprovalRow, readBothYears } from '../genericLists'
import { fieldsOf } from '../genericRecord'
import SealForm from './SealForm.vue'
import { sealTypes } from './sealTypes'

/**
 * Built anew on each call, so applyDate is the day on which the form is opened.
 */
const emptyForm = () => ({
  sealType: '',
  sealTypeName: '',
  /** Days as "yyyy-MM-dd". */
  applyDate: getDateToday(),
  startDate: '',
  returnDate: '',
  purpose: '',
  remark: '',
  attachment: '',
  meetCCRcvr: '',
})

export type SealForm = ReturnType<typeof emptyForm>

/** An application as the server gives it. */
interface SealDetail extends SealForm {
  appId: string
  level4Desc?: string
  wfTaskComment?: string
}

const readFields = (data: Partial<SealForm>) => fieldsOf(data, emptyForm())

/**
 * The type's name serves display and is left out of the body. An application that already has an
 * id uses it as exchangeUuid, so appId "7" sends "7" each time; without an id a new uuid is drawn
 * for each call.
 */
const newBody = ({ form, appId, start }: Draft<SealForm>) => ({
  ...omit(form, 'sealTypeName'),
  appId,
  bizTypeKey: start.showname,
  processInstance: start.processInstanceId ?? '',
  exchangeUuid: appId || getUUID(),
  formKey: start.applyname,
  employeeNo: '',
})

/**
 * Keys and process come from the task and the appId from the loaded detail; the rest is what the
 * form holds now, without the type's name.
 */
const storedBody = ({ form, detail, task }: Existing<SealForm, SealDetail>) => ({
  ...omit(form, 'sealTypeName'),
  appId: detail.appId,
  bizTypeKey: task.applyname,
  processInstance: task.processInstanceId,
  exchangeUuid: '',
  formKey: task.formKey,
  employeeNo: task.employeeNo,
})

interface SealApplicationRow extends HubApplicationRow {
  processInstance: string
  dataType?: string
  type?: string
  inputDate?: string
}

interface SealApprovalRow extends HubApprovalRow {
  processInstance: string
  isCommentEmpty: number
  isApproval: number
}

const APPROVALS = { __menuket: 'seal', processDefinitionKey: 'seal' }
/**
 * An empty search leaves searchStr out of the query altogether, whereas batchList below sends it
 * even when empty.
 */
const searched = (search: string) => search ? { ...APPROVALS, searchStr: search } : APPROVALS

/**
 * Serves both waiting and decided rows; isDone affects nothing but taskRef.show, which open reads.
 * The row has two process fields: taskRef carries processInstance, while the batch item carries
 * processInstanceId.
 */
function approvalRow(row: SealApprovalRow, isDone: boolean): ApprovalRow {
  const { appId, taskId, processInstance } = row
  const batchItem = { processInstance: row.processInstanceId, taskId, appId, wfTaskApproveMode: '2' }
  return {
    ...hubApprovalRow(row),
    formKey: 'seal',
    taskRef: { processInstance, show: !isDone, appId, taskId },
    canAgree: isSet(row.isCommentEmpty) && row.isApproval === 1,
    canReject: isSet(row.isCommentEmpty) && row.isReject === 1,
    isInAll: true,
    decision: { ...batchItem, wfTaskComment: '' },
    batchItem,
  }
}

const pendingRow = (row: SealApprovalRow) => approvalRow(row, false)

/**
 * Indexed by the hub's tab number, so the order here must follow the order of the tabs.
 */
const HUB_TITLES = ['seal_application', 'mb-card_process', 'mb-card_approve']

export const seal = defineRequest<SealForm, SealDetail>({
  processKey: 'seal',
  formKey: 'seal',
  titles: { hub: ({ tab }) => t(HUB_TITLES[tab]), applicant: 'seal_application', approver: 'seal_seal_approval' },
  applyTab: 'mb-card_application',
  // A waiting approval row has show set and goes to the seal's own approval page; other rows, such
  // as those of the application list, carry no true show and take the common openTask route.
  open(side, taskRef: { show?: boolean }) {
    if (!taskRef.show)
      return openTask(side, 'seal', taskRef)
    // Both entries are written before the page changes, so that they are in place when the next
    // page starts.
    storage.write('pemv-approve', 'awaitapp')
    storage.write(taskKey(side, 'seal'), wrap(taskRef))
    return goPage('/pages/seal/approveLook?type=approve')
  },

  form: SealForm,
  emptyForm,
  filesField: 'attachment',
  peopleField: 'meetCCRcvr',
  // The fields are required on submit alone, so a draft may be saved with gaps. A submit with a
  // start date and purpose but no return date gives 'seal_submit_verification'.
  check: ({ startDate, returnDate, purpose }, filing) =>
    filing === 'submit' && !(startDate && returnDate && purpose) ? 'seal_submit_verification' : undefined,
  question: filing => filing === 'recall' ? undefined : 'mb-card_confirm',
  // The approver picks no type, so the list is not requested for that side. For the others it is
  // awaited, because draft.read chooses from the loaded options.
  async complete(data, { side }) {
    if (side !== 'Approve')
      await sealTypes.load()
    return data
  },

  draft: {
    load: () => ({ url: '/biz/MbSeal/getLoadData', type: 'GET', data: { bizTypeKey: 'seal' } }),
    read(data: Partial<SealForm>) {
      // A stored type that is no longer offered gives way to the first one: "B" with "A" and "C"
      // on offer becomes "A". If nothing is offered, known keeps "B", and without a stored type
      // the result is empty.
      const sealType = sealTypes.known(data.sealType) || (sealTypes.options.value[0]?.value ?? '')
      // Today's date and the chosen type follow the spread, so they override what the draft had
      // stored.
      return { ...readFields(data), applyDate: getDateToday(), sealType, sealTypeName: sealTypes.nameOf(sealType) }
    },
    // The application date is not saved with a draft, as read sets it to the current day on
    // loading.
    save: draft => ({ url: '/biz/MbSeal/temporaryData', data: omit(newBody(draft), 'applyDate') }),
    submit: draft => ({ url: '/biz/MbSeal/submitApply', data: newBody(draft) }),
    asksFirst: true,
    submitted: ({ processInstance, appId }: { processInstance: string, appId: string }) => ({ processInstance, type: 'underway', appId }),
    receipt: ({ form }) => [
      { label: `${t('seal_start_date')} ~ ${t('seal_return_date')}`, value: `${form.startDate}\u00A0 ${form.returnDate}` },
      { label: t('seal_type_seal'), value: form.sealTypeName },
    ],
    // Saving steps back two pages; any other ending restarts the app at the home page.
    leave: after => after === 'save' ? goBack(2) : relaunch(HOME),
  },

  applicant: {
    load: ({ appId }) => ({ url: '/biz/MbSeal/getMyApply', type: 'GET', data: { appId } }),
    read: readFields,
    modify: existing => ({ url: '/biz/MbSeal/updateMyApply', data: storedBody(existing) }),
    resubmit: existing => ({ url: '/biz/seal/backAddApplication', data: storedBody(existing) }),
    // Taking back needs nothing but the ids of the task, so changes in the form are not sent.
    recall: ({ task: { processInstanceId, appId } }) => ({
      url: '/biz/MbSeal/cancel',
      data: { processInstance: processInstanceId, wfTaskApproveMode: '2', appId },
    }),
    refusal: 'submitted_error',
  },

  approver: {
    load: ({ appId, taskId }) => ({ url: '/biz/MbSeal/getMyApproval', type: 'GET', data: { appId, taskId } }),
    body: ({ task: { processInstanceId, taskId, appId }, opinion }) =>
      ({ processInstance: processInstanceId, wfTaskComment: opinion, taskId, wfTaskApproveMode: '2', appId }),
    agree: '/biz/MbSeal/mbApprove',
    reject: '/biz/MbSeal/mbReject',
    confirm: '/biz/seal/confirm',
    rebut: '/biz/seal/reback',
    // Agreeing and rejecting go ahead without a question from here; confirm alone asks.
    question: approval => approval === 'confirm' ? 'are_you_agree' : undefined,
    success: { agree: 'agreed', reject: 'rejected', confirm: 'agreed' },
  },

  view: {
    // The type line begins with the start date on the applicant's side and with the application
    // date otherwise. Empty parts are filtered out before joining, so a missing date leaves no
    // leading blank.
    applicant: (detail, task, side) => ({
      ...applicantOf(detail, task),
      department: detail.level4Desc,
      type: [side === 'Apply' ? detail.startDate : detail.applyDate, detail.sealTypeName].filter(Boolean).join(' '),
    }),
    lines: detail => [
      { label: t('seal_type_seal'), value: detail.sealTypeName },
      { label: t('seal_date_application'), value: detail.applyDate },
      { label: t('seal_start_date'), value: detail.startDate },
      { label: t('seal_return_date'), value: detail.returnDate },
      { label: t('seal_purpose'), value: detail.purpose },
      { label: t('remark'), value: detail.remark },
    ],
    files: detail => detail.attachment,
    people: detail => detail.meetCCRcvr,
  },

  applications: {
    years: (_, { applyname }) => ({ url: '/biz/MbSeal/queryApplyYear', type: 'GET', data: { processDefinitionKey: applyname } }),
    readYears: readBothYears,
    opensSeveral: true,
    // The result "UC" selects queryUnderwayApplyList, and any other value queryCompletedApplyList.
    call: ({ appResult, year, start }, page) => ({
      url: `/biz/MbSeal/query${appResult === 'UC' ? 'Underway' : 'Completed'}ApplyList`,
      type: 'GET',
      data: { page, pageSize: 10, year, __menukey: 'seal', processDefinitionKey: start.applyname },
    }),
    row(row: SealApplicationRow, { appResult }) {
      const { processInstance, dataType, appId, appstatusLang, appstatusColor, statusList, date, inputDate, type = '' } = row
      // Open applications are headed by date and finished ones by inputDate. The first ten
      // characters are kept, so "2026-05-04 10:30" shows as "2026-05-04"; the fallback to an empty
      // text lets slice work without a date.
      const day = (appResult === 'UC' ? date : inputDate) ?? ''
      return {
        ...hubApplicationRow({ ...row, statusList: appResult === 'UC' ? statusList?.slice(0, 1) : [] }),
        formKey: 'seal',
        taskRef: { id: processInstance, typeCard: dataType, appId, appstatusLang, appstatusColor },
        heading: `${day.slice(0, 10)} ${type}`,
      }
    },
  },

  approvals: {
    pending: {
      call: ({ search }) => ({ url: '/biz/MbSeal/queryApprovePendingList', type: 'GET', data: searched(search) }),
      row: pendingRow,
    },
    batchList: {
      call: ({ search }) => ({ url: '/biz/MbSeal/queryApprovePendingList', type: 'GET', data: { ...APPROVALS, searchStr: search } }),
      row: pendingRow,
    },
    done: {
      call: ({ search }, page) => ({ url: '/biz/MbSeal/queryApprovalCompletedList', type: 'GET', data: { ...searched(search), page, pageSize: 10 } }),
      // Passing true makes show false, so open sends a decided row through openTask.
      row: (row: SealApprovalRow) => approvalRow(row, true),
    },
    search: { placeholder: 'mb-card_keywords_search', delay: 1000 },
    countsLoaded: true,
    saysItems: true,
    nothingChosen: 'mb-card_please_select_data',
    staysInBatch: true,
    ...decisionUrls('/biz/MbSeal'),
    success: { agree: 'agreed', reject: 'rejected' },
  },
})
