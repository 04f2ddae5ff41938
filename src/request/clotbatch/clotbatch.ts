/*
 * Defines the request for a batch of overtime, from its form to the rows of its lists. A new
 * application sends the form's own fields through newBody, while an existing one sends back the
 * loaded record through storedBody, so the two bodies must not be exchanged. Opening the hub also
 * asks for the reader's category, which totalsOf looks up whenever it makes the lines of a card.
 * Applications and approvals share these totals.
 */
import { format, toMinute } from '@/common/dates'
import { filledLines } from '@/common/applyDetail'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { loadStart, type WorkflowTask } from '@/components/workflow/task'
import { t } from '@/session/messages'
import { useSession } from '@/session/session'
import { approvalRecord } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { isSet } from '../flags'
import { hoursText } from '../overtime/line'
import { applicationCalls, approvalHead, type OvertimeApplicationRow, type OvertimeApprovalRow, taskRefOf, waitingOf } from '../overtime/rows'
import { rowRights } from '../rowRights'
import ApplicantLines from './ApplicantLines.vue'
import ApproverLines from './ApproverLines.vue'
import BatchForm from './BatchForm.vue'
import { askCategory, isOfficeStaff } from './officeStaff'

/**
 * Names the process and the form, and goes out as bizTypeKey with the calls that ask for one.
 */
const KEY = 'clOtBatch'
const HOME = '/biz/mbClOtBatch'

/**
 * The batch number starts as the employee number and the day: E1 on 6 May 2026 gives E120260506.
 * It stays unless a draft brings its own. The exchangeUuid is empty here and is set when a draft
 * is read.
 */
const emptyForm = (employeeNo: string) => ({
  appId: '',
  bizTypeKey: KEY,
  batchNumber: employeeNo + format(new Date(), 'yyyyMMdd'),
  remark: '',
  employeeNo,
  ccEmployeeNos: '',
  attachment: '',
  exchangeUuid: '',
  /** Of a draft alone, to be sent back as it is. */
  otHours: undefined as number | undefined,
  /** Its lines are sent one by one. */
  lineCount: 0,
})

export type BatchForm = ReturnType<typeof emptyForm>

/** An application as the server gives it. */
export interface BatchDetail extends Omit<BatchForm, 'lineCount' | 'otHours'> {
  /**
   * May come as a number or as text; hoursText makes the text to show.
   */
  totalOtHours: number | string
  processInstance: string
  realEmployeeNo: string
  realUserId: string
  /**
   * On the applicant's side complete puts the session user's name here.
   */
  employeeName?: string
  uuid?: string
  level5Desc?: string
  statusTran?: string
  wfTaskComment?: string
}

/**
 * Fields are picked by name, so lineCount stays behind. A field added to the form is not sent
 * until it is named here too.
 */
const newBody = (form: BatchForm) =>
  pick(form, 'appId', 'bizTypeKey', 'batchNumber', 'remark', 'employeeNo', 'ccEmployeeNos', 'attachment', 'exchangeUuid', 'otHours')

/** An application goes back as it was loaded: only its lines can be changed. */
const storedBody = ({ detail, task }: { detail: BatchDetail, task: WorkflowTask }) => ({
  ...pick(detail, 'remark', 'batchNumber', 'attachment', 'ccEmployeeNos', 'processInstance', 'employeeNo', 'realEmployeeNo', 'realUserId'),
  appId: task.appId,
  bizTypeKey: KEY,
  appResult: task.appresult,
})

interface Totals { totalOtHours: number | string, totalOtMealStickers: number | string }

/**
 * Office staff see "0" where the sticker total is missing or null; for others the value is left
 * empty. The category is read at the time of the call, so it has to be known before rows are made.
 */
const totalsOf = ({ totalOtHours, totalOtMealStickers }: Totals) => filledLines([
  { label: t('apply-clotbatch_total-hour'), value: hoursText(totalOtHours) },
  { label: t('apply-clotbatch_total-mealsticker'), value: isOfficeStaff.value ? String(totalOtMealStickers ?? 0) : '' },
])

interface BatchApprovalRow extends OvertimeApprovalRow, Totals {
  appStatus?: string
  isApprove?: number
  isReject?: number
  isBatchApprove?: unknown
  isCommentEmpty?: unknown
}

/**
 * A row can be chosen only if its rights allow it and both isCommentEmpty and isBatchApprove are
 * set. This canSelect has to follow the spread of the rights, or theirs would replace it.
 */
function approvalRow(row: BatchApprovalRow): ApprovalRow {
  const rights = rowRights(row, { ...taskRefOf(row), bizTypeKey: KEY })
  return {
    ...approvalHead(row),
    lines: totalsOf(row),
    ...rights,
    canSelect: rights.canSelect && isSet(row.isCommentEmpty) && isSet(row.isBatchApprove),
  }
}

export const clotbatch = defineRequest<BatchForm, BatchDetail>({
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'apply-clotbatch_ot-batch', applicant: 'mb-ot_ot_details', approver: 'mb-ot_ot_details' },
  tabKey: 'scheduleTobatchOt',
  /** The cards have to know whether their reader sees meal stickers. */
  async start() {
    // Both calls run at the same time, and waiting for both makes sure that isOfficeStaff is set
    // before the start record is handed on. A refused category leaves it false and does not hold
    // up the start.
    const [start] = await Promise.all([loadStart(KEY), askCategory()])
    return start
  },

  form: BatchForm,
  emptyForm,
  peopleField: 'ccEmployeeNos',
  // Gives the first fault alone. The batch number is required for a recall as well, and lineCount
  // must be kept up to date by whatever edits the lines.
  check({ batchNumber, lineCount }, filing) {
    if (!batchNumber)
      return 'apply-clotbatch_input-batch-number'
    // One that has lost all its lines can still be taken back.
    if (lineCount === 0 && filing !== 'recall')
      return 'apply-clotbatch_warning-tip'
  },

  /** An applicant's page shows the name of its reader. */
  complete: async (data, { side }) =>
    side === 'Apply' ? { ...data, employeeName: useSession().userInfo.employeeName } : data,

  draft: {
    // No draft is named by its id: the appId goes out empty, with the process key beside it.
    load: () => ({ url: `${HOME}/getTempData`, type: 'GET', data: { appId: '', bizTypeKey: KEY } }),
    // An empty batch number is left out altogether, so that the one from emptyForm stays and the
    // check can pass. Each read makes a new exchangeUuid, whatever the draft had.
    read: ({ appId, batchNumber, remark, ccEmployeeNos, attachment, otHours }: Partial<BatchForm>) => ({
      appId: appId ?? '',
      remark: remark ?? '',
      ccEmployeeNos: ccEmployeeNos ?? '',
      attachment: attachment ?? '',
      otHours,
      exchangeUuid: getUUID(),
      ...batchNumber ? { batchNumber } : {},
    }),
    save: ({ form }) => ({ url: `${HOME}/tempDeposit`, data: newBody(form) }),
    submit: ({ form }) => ({ url: `${HOME}/submitApply`, data: newBody(form) }),
    // The answer to a submit is the bare appId. The task and process ids are handed on empty.
    submitted: (appId: string) => ({ appId, taskId: '', processInstance: '' }),
  },

  applicant: {
    load: ({ appId }) => ({ url: `${HOME}/getMyApply`, type: 'GET', data: { appId } }),
    // The form needs only the batch number, for the check; storedBody takes everything else from
    // the detail.
    read: ({ batchNumber }) => ({ batchNumber }),
    form: ApplicantLines,
    modify: existing => ({ url: '/biz/mbOT/updateApprove', data: storedBody(existing) }),
    resubmit: existing => ({ url: `${HOME}/reApply`, data: storedBody(existing) }),
    recall: existing => ({ url: `${HOME}/cancel`, data: storedBody(existing) }),
    urgesAtOnce: true,
  },

  approver: {
    load: approvalRecord(`${HOME}/getMyApproval`),
    form: ApproverLines,
    // The whole record goes back. The ids and the opinion stand after it, or a comment already
    // stored in the detail would replace what the approver has just written.
    body: ({ detail, task: { appId, taskId }, opinion }) => ({ ...detail, appId, taskId, wfTaskComment: opinion }),
    agree: `${HOME}/approve`,
    reject: `${HOME}/reject`,
    confirm: `${HOME}/confirm`,
    rebut: `${HOME}/rebut`,
    leavesWhenRefused: true,
  },

  view: {
    // A task without a colour gives an empty one, so the status keeps its text.
    applicant: (detail, { appstatusColor = '' }) => ({
      uuid: detail.uuid,
      employeeNo: detail.employeeNo,
      employeeName: detail.employeeName,
      department: detail.level5Desc,
      type: `${t('apply-clotbatch_ot-batch')} (${hoursText(detail.totalOtHours, 'mb-ot_hour')})`,
      status: { text: detail.statusTran ?? '', color: appstatusColor },
    }),
    lines: detail => [
      { label: t('apply-clotbatch_batch-number'), value: detail.batchNumber },
      { label: t('remark'), value: detail.remark },
    ],
    files: detail => detail.attachment,
    people: detail => detail.ccEmployeeNos,
  },

  applications: {
    ...applicationCalls(HOME),
    // Replaces any row that applicationCalls brings. Whom an application waits for also depends on
    // appResult, the sub-tab that was asked for.
    row: (row: OvertimeApplicationRow & Totals & { inputDate?: string }, { appResult }) => ({
      taskRef: taskRefOf(row),
      heading: toMinute(row.inputDate),
      lines: totalsOf(row),
      waiting: waitingOf(row, appResult),
      status: { text: row.statusTran, color: row.color },
    }),
  },

  approvals: {
    pending: {
      // Takes no page, as the pending rows come in one answer; the decided ones are asked for ten
      // at a time.
      call: () => ({ url: `${HOME}/mbGetMyApproveProcess`, type: 'GET', data: { __menukey: KEY, bizTypeKey: KEY, processDefinitionKey: KEY } }),
      row: approvalRow,
    },
    done: { call: (_, page) => ({ url: `${HOME}/mbGetMyApproveOver`, type: 'GET', data: { page, pageSize: 10 } }), row: approvalRow },
    agree: `${HOME}/approve`,
    reject: `${HOME}/reject`,
    batchAgree: `${HOME}/batchApprove`,
    batchReject: `${HOME}/batchReject`,
  },
})
