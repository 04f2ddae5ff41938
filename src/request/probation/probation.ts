/*
 * Describes how the end of a probation is listed, shown and decided. List rows pass through
 * approvalRow, which lays ready the ids for single and batch decisions. A single task is fetched
 * by approver.load, complete trims its moments to plain days, view shows it, and the approver
 * edits four of its fields. On a decision, body turns the days back into moments for the server.
 * The options are one shared list, which complete waits for.
 */
import { toMinute } from '@/common/dates'
import { pick } from '@/common/pick'
import { waitingText } from '@/common/waiting'
import { isUndecided } from '@/components/workflow/operations'
import type { WorkflowTask } from '@/components/workflow/task'
import { t } from '@/session/messages'
import type { ApprovalRow, ApproverDefinition, ApproverSide, HubDefinition, View } from '../definition'
import { isSet } from '../flags'
import { serverChoices } from '../serverChoices'
import ProbationOutcome from './ProbationOutcome.vue'

const HOME = '/biz/mbperiod'

/** How a probation ends; the approver may decide otherwise than planned. */
export interface Outcome {
  probationOption: string
  probationOptionName?: string
  /** "yyyy-MM-dd": as planned, and the changed day if there is one. */
  oldProbationDate: string
  /**
   * Null if there is no changed day; complete makes that an empty string, so test it for truth
   * rather than for null.
   */
  newProbationDate: string | null
}

interface ProbationDetail extends Outcome {
  uuid?: string
  employeeNo: string
  employeeName?: string
  level4Desc?: string
  statustran: string
  color: string
  /**
   * Shown as a number of days, and as 0 where it is missing.
   */
  hasHired: number
  joinDate: string
  remark?: string
  attachment?: string
  otcc?: string
  bizTypeKey?: string
  wfTaskComment?: string
}

interface ProbationRow extends Outcome {
  employeeName: string
  uuid?: string
  level5Desc: string
  inputDate?: string
  stayTime?: { Day?: number, Hour?: number, Minute?: number }
  statusTran: string
  color: string
  /** "UC" until everybody has decided. */
  appResult?: string
  processInstance: string
  taskId: string
  appId: string
  isShow?: unknown
  /**
   * Only exactly 1 lets the row be selected for a batch.
   */
  isBatchApprove: number
  isAgree: unknown
  isReject: unknown
  /**
   * A row offers neither agreeing nor rejecting unless this is set, in addition to isAgree or
   * isReject.
   */
  isOptionEmpty: unknown
}

/**
 * Keeps the first ten characters: "2024-05-01 00:00:00.0" becomes "2024-05-01", while null and
 * undefined become an empty string.
 */
const dayOf = (moment?: string | null) => moment?.slice(0, 10) ?? ''
/**
 * Expects a bare day. A text that already has a time would end up with two, and an empty one would
 * leave only the time, which is why body tests newProbationDate first.
 */
const momentOf = (day: string) => `${day} 00:00:00.0`

export const probationOptions = serverChoices(
  { url: `${HOME}/findProbationOption`, type: 'GET' },
  (row: { probation_option_key: string, probation_option_name: string }) => ({ value: row.probation_option_key, text: row.probation_option_name }),
)

/** Whether this approver still says how it ends; those after them read it. */
export const isOpen = (task: WorkflowTask) => task.appstatus !== 'Processing' && isUndecided(task)

/**
 * Uses || and not ??, because the empty string that complete leaves for a missing changed day must
 * also fall back to the planned one.
 */
export const lastDay = ({ newProbationDate, oldProbationDate }: Outcome) => newProbationDate || oldProbationDate

/**
 * For a done row the second date says whether the whole process is over, for a pending one how
 * long it has waited. The conversion date joins what is there: "2024-05-01" and "2024-06-01" read
 * "2024-05-01 -> 2024-06-01", and without a changed day the arrow disappears too.
 */
const approvalRow = (row: ProbationRow, isDone: boolean): ApprovalRow => ({
  taskRef: pick(row, 'processInstance', 'isShow', 'appId', 'taskId'),
  uuid: row.uuid ?? '',
  employeeName: row.employeeName,
  type: row.probationOptionName ?? '',
  dates: [
    toMinute(row.inputDate),
    isDone ? t(row.appResult === 'UC' ? 'mb-card_process_not_over' : 'mb-card_process_over') : waitingText(row.stayTime?.Day, row.stayTime?.Hour, row.stayTime?.Minute),
  ],
  lines: [
    { label: t('department'), value: row.level5Desc },
    { label: t('mb-period_conversion_type'), value: row.probationOptionName ?? '' },
    { label: t('mb-period_conversion_date'), value: [row.oldProbationDate, row.newProbationDate].map(dayOf).filter(Boolean).join(' -> ') },
  ],
  status: { text: row.statusTran, color: row.color },
  canAgree: isSet(row.isOptionEmpty) && isSet(row.isAgree),
  canReject: isSet(row.isOptionEmpty) && isSet(row.isReject),
  canSelect: row.isBatchApprove === 1,
  decision: { processInstance: row.processInstance, taskId: row.taskId, wfTaskComment: '', wfTaskApproveMode: '2' },
  batchItem: { processInstanceId: row.processInstance, taskId: row.taskId, wfTaskApproveMode: '2' },
})

const approver: ApproverSide<ProbationDetail, Outcome> = {
  load: ({ processInstanceId }) => ({ url: `${HOME}/findByProcessInstance`, type: 'GET', data: { processInstance: processInstanceId, taskId: '' } }),
  form: ProbationOutcome,
  // What the approver may edit starts from these fields. The body reads the option and both of
  // these days from the input, so a change of them in detail would not be sent.
  input: detail => pick(detail, 'probationOption', 'probationOptionName', 'oldProbationDate', 'newProbationDate'),
  // Moments are rebuilt here from the days that complete has cut: "2024-05-01" goes out as
  // "2024-05-01 00:00:00.0", and an empty changed day as null.
  body: ({ detail, input, task: { processInstanceId, taskId }, opinion }) => ({
    joinDate: momentOf(detail.joinDate),
    probationOption: input.probationOption,
    oldProbationDate: momentOf(input.oldProbationDate),
    newProbationDate: input.newProbationDate ? momentOf(input.newProbationDate) : null,
    attachment: detail.attachment,
    wfTaskComment: opinion,
    processInstance: processInstanceId,
    employeeNo: detail.employeeNo,
    taskId,
    wfTaskApproveMode: '2',
  }),
  agree: `${HOME}/mbApprove`,
  reject: `${HOME}/mbReject`,
  confirm: '/biz/period/confirm',
  rebut: '/biz/period/back',
  // Sending back needs the same body with the bizTypeKey of the loaded detail on top.
  rebutBody: (body, { detail: { bizTypeKey } }) => ({ ...body, bizTypeKey }),
  success: { agree: 'agreed', reject: 'rejected', confirm: 'agreed' },
}

const view: View<ProbationDetail> = {
  applicant: ({ uuid, employeeNo, employeeName, level4Desc, probationOptionName = '', statustran, color }) =>
    ({ uuid, employeeNo, employeeName, department: level4Desc, type: probationOptionName, status: { text: statustran, color } }),
  // While this approver still decides, the type and date of the outcome are left out, since the
  // form holds them then; otherwise they are plain lines.
  lines: (detail, task) => [
    { label: t('mb-period_entry_date'), value: detail.joinDate },
    { label: t('mb-card_employed'), value: `${detail.hasHired ?? 0}${t('day')}` },
    ...isOpen(task)
      ? []
      : [
          { label: t('mb-period_conversion_type'), value: detail.probationOptionName ?? '' },
          { label: t('mb-period_conversion_date'), value: lastDay(detail) },
        ],
    { label: t('mb-period_remarks'), value: detail.remark ?? '' },
  ],
  files: detail => detail.attachment,
  people: detail => detail.otcc,
}

/** The end of somebody's probation, which only their approvers see. */
export const probation: HubDefinition & ApproverDefinition = {
  processKey: 'period',
  formKey: 'period',
  titles: { hub: 'mb-card_probation_period', approver: 'mb-period_details' },
  // The company files it; there is nothing to start.
  start: async () => ({}),

  // The options are awaited first, so a failure to load them fails the whole step. The days must
  // be cut here, or momentOf would append a second time to them when the decision is sent.
  async complete(data) {
    await probationOptions.load()
    const { joinDate, oldProbationDate, newProbationDate, ...rest } = data as ProbationDetail
    return { ...rest, joinDate: dayOf(joinDate), oldProbationDate: dayOf(oldProbationDate), newProbationDate: dayOf(newProbationDate) }
  },
  approver,
  view,

  approvals: {
    pending: {
      // Pending rows are asked for without a page, done ones ten at a time.
      call: ({ search }) => ({ url: `${HOME}/findUCProcess`, type: 'GET', data: { queryCondition: search } }),
      row: (row: ProbationRow) => approvalRow(row, false),
    },
    done: {
      call: ({ search }, page) => ({ url: `${HOME}/findCProcess`, type: 'GET', data: { page, pageSize: 10, queryCondition: search } }),
      row: (row: ProbationRow) => approvalRow(row, true),
    },
    search: { placeholder: 'mb-card_keywords_search', delay: 300 },
    countsLoaded: true,
    saysItems: true,
    agree: `${HOME}/mbApprove`,
    reject: `${HOME}/mbReject`,
    // Only agreeing adds the templateId, and a templateId already in the body would win because it
    // is spread later.
    rowBody: (body, decision) => decision === 'agree' ? { templateId: 'period', ...body } : body,
    success: { agree: 'agreed', reject: 'rejected' },
    batchAgree: `${HOME}/batchApprove`,
    batchReject: `${HOME}/batchReject`,
    batchBody: proveApplyList => ({ proveApplyList }),
    nothingChosen: 'mb-card_please_select_data',
    asksFirst: true,
    staysInBatch: true,
  },
}
