/*
 * Defines expense claims from the first draft to the approver's decision, with the lists of both
 * sides. One form serves new and stored claims: the draft and applicant parts each read server
 * data into it, and small body functions pick from it what a call may send. The expense table lies
 * flat in the form as list, added and edited, but only list is sent. Totals of new and changed
 * claims are worked out from that list at the moment of sending.
 */
import { untilTotal } from '@/common/pagedList'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { t } from '@/session/messages'
import { approvalRecord, decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { firstOf, hubApplicationRow, type HubApplicationRow, hubApprovalRow, type HubApprovalRow, readBothYears } from '../genericLists'
import { rowRights } from '../rowRights'
import { type Expense, type ExpenseTable, hasUnsaved, tableOf, totalOf, yuan } from './expenses'
import ReimbDetails from './ReimbDetails.vue'
import ReimbForm from './ReimbForm.vue'

/**
 * tableOf([]) puts the keys of the expense table beside the others, so list is an empty array from
 * the start and added and edited are undefined.
 */
const emptyForm = (employeeNo: string) => ({
  appId: '',
  bizTypeKey: 'reimb',
  remark: '',
  shiftDate: '',
  employeeNo,
  ccEmployeeNos: '',
  attachment: '',
  processInstance: '',
  exchangeUuid: '',
  // What no new claim sends: the ids of a stored one.
  taskId: '',
  realEmployeeNo: '',
  realUserId: '',
  ...tableOf([]),
})

export type ReimbForm = ReturnType<typeof emptyForm>

/** A claim as the server gives it. */
export interface ReimbDetail extends Omit<ReimbForm, keyof ExpenseTable> {
  /**
   * May be missing; tableOf then makes it an empty list.
   */
  list?: Expense[]
  /**
   * The server's own total, which the view shows as it is; the form works out its own.
   */
  expenseTotal: string
  reimbursementedDate?: string
  employeeName?: string
  uuId?: string
  level5Desc?: string
  appStatusName?: string
  wfTaskComment?: string
}

/**
 * The fields that new and stored claims both send. As added and edited are not among them, an
 * expense still being typed would be lost, which is what unfinished guards against.
 */
const CLAIM = ['appId', 'bizTypeKey', 'remark', 'employeeNo', 'ccEmployeeNos', 'attachment', 'list', 'processInstance'] as const

const newBody = (form: ReimbForm) => ({ ...pick(form, ...CLAIM, 'shiftDate', 'exchangeUuid'), expenseTotal: totalOf(form.list) })
/**
 * Carries no total, because recall uses it as it is; changedBody adds the total for modify and
 * resubmit.
 */
const storedBody = (form: ReimbForm) => pick(form, ...CLAIM, 'taskId', 'realEmployeeNo', 'realUserId')
const changedBody = (form: ReimbForm) => ({ ...storedBody(form), expenseTotal: totalOf(form.list) })

/** What a draft and a stored claim have in common. */
const readFields = ({ remark, attachment, ccEmployeeNos }: Partial<ReimbDetail>) =>
  ({ remark: remark ?? '', attachment: attachment ?? '', ccEmployeeNos: ccEmployeeNos ?? '' })

interface ReimbApplicationRow extends HubApplicationRow {
  type: string
  taskId?: string
  processInstance: string
  appstatus: string
}

interface ReimbApprovalRow extends HubApprovalRow {
  isCommentEmpty?: number
  appStatus?: string
  /**
   * How long the task has waited; approvalRow renames its parts to the wait fields that
   * hubApprovalRow takes.
   */
  diffTime?: { Day?: number, Hour?: number, Minute?: number }
}

/**
 * The rights are spread over the general row, and selecting needs both the right to it and
 * isBatchApprove of exactly 1. The process id arrives as processInstanceId but goes on as
 * processInstance. Without diffTime all three wait parts are undefined.
 */
function approvalRow(row: ReimbApprovalRow): ApprovalRow {
  const { appId, taskId = '', processInstanceId: processInstance, diffTime: { Day, Hour, Minute } = {} } = row
  const rights = rowRights(row, { appId, bizTypeKey: 'reimb', processInstance, taskId })
  return {
    ...hubApprovalRow({ ...row, waitDay: Day, waitHour: Hour, waitMinute: Minute }),
    ...rights,
    canSelect: rights.canSelect && row.isBatchApprove === 1,
    formKey: undefined,
    taskRef: { appId, taskId, processInstance },
  }
}

/**
 * Both approval lists send the same query and differ only in their address.
 */
const approvalQuery = (page: number) =>
  ({ __menukey: 'reimb', bizTypeKey: 'reimb', page, pageSize: 10, processDefinitionKey: 'reimb', searchStr: '', year: '' })

export const reimb = defineRequest<ReimbForm, ReimbDetail>({
  processKey: 'reimb',
  formKey: 'reimb',
  titles: { hub: 'mb-reimb_reimb', applicant: 'mb-reimb_reimb-details', approver: 'mb-reimb_reimb-details' },

  form: ReimbForm,
  emptyForm,
  filesField: 'attachment',
  needsFiles: true,
  peopleField: 'ccEmployeeNos',
  checksInDialog: true,
  // A begun new expense or a changed open one holds the claim back; a blank new one does not.
  unfinished: form => hasUnsaved(form) ? 'personal-info_savetip' : undefined,
  // Gives the message key of the first thing missing, expenses before attachment, or undefined if
  // both are there.
  check({ list, attachment }) {
    if (list.length === 0)
      return 'mb-reimb_form-empty'
    if (!attachment)
      return 'mb-reimb_attachment-empty'
  },

  draft: {
    load: ({ start }) => ({ url: '/biz/mbReimb/getLoadInitInfo', type: 'GET', data: { bizTypeKey: start.showname } }),
    // Each reading of a draft gets a fresh exchangeUuid. An expense that was open in the draft
    // stays open here, unlike in a stored claim.
    read: (data: Partial<ReimbDetail>) => ({ ...readFields(data), ...tableOf(data.list), appId: data.appId ?? '', exchangeUuid: getUUID() }),
    save: ({ form }) => ({ url: '/biz/mbReimb/tempDeposit', data: newBody(form) }),
    submit: ({ form }) => ({ url: '/biz/mbReimb/submitApply', data: newBody(form) }),
    // A claim just submitted has no task or process id here yet, so only its appId is filled.
    submitted: ({ appId }: { appId: string }) => ({ appId, taskId: '', processInstance: '' }),
    receipt: ({ form }) => [{ label: t('messages_reimb'), value: `${t('mb-reimb_total')} ${yuan(totalOf(form.list))}` }],
  },

  applicant: {
    load: ({ appId }) => ({ url: '/biz/mbReimb/getMyApply', type: 'GET', data: { appId } }),
    // All expenses are closed on loading, so edited is undefined and nothing counts as unsaved at
    // first. The appId, taskId and process id come from the second argument, not from the detail.
    read: (detail, { appId = '', taskId = '', processInstanceId = '' }) => ({
      ...readFields(detail),
      ...tableOf(detail.list?.map(expense => ({ ...expense, isSet: false }))),
      ...pick(detail, 'employeeNo', 'realEmployeeNo', 'realUserId'),
      appId,
      taskId,
      processInstance: processInstanceId,
    }),
    modify: ({ form }) => ({ url: '/biz/mbReimb/modifyMyApply', data: changedBody(form) }),
    resubmit: ({ form }) => ({ url: '/biz/reimb/backAddApplication', data: changedBody(form) }),
    // The loaded list stands after the spread and replaces the form's, so changes made in the form
    // are not sent with a recall.
    recall: ({ form, detail }) => ({ url: '/biz/mbReimb/cancel', data: { ...storedBody(form), list: detail.list ?? [] } }),
  },

  approver: {
    load: approvalRecord('/biz/mbReimb/getMyApproval'),
    // The whole detail goes back to the server; the task's ids and the opinion follow the spread
    // so that they win over equal names in it.
    body: ({ detail, task: { appId, taskId, processInstanceId }, opinion }) =>
      ({ ...detail, appId, taskId, processInstance: processInstanceId, wfTaskComment: opinion }),
    agree: '/biz/mbReimb/mbApprove',
    reject: '/biz/mbReimb/mbReject',
    confirm: '/biz/reimb/confirm',
    rebut: '/biz/reimb/reback',
    leavesWhenRefused: true,
  },

  view: {
    applicant: (detail, { appstatusColor = '' }) => ({
      uuid: detail.uuId,
      employeeNo: detail.employeeNo,
      employeeName: detail.employeeName,
      department: detail.level5Desc,
      type: `${t('mb-reimb_Total-amount')}: ${yuan(detail.expenseTotal)}`,
      status: { text: detail.appStatusName ?? '', color: appstatusColor },
    }),
    more: ReimbDetails,
    files: detail => detail.attachment,
    people: detail => detail.ccEmployeeNos,
  },

  applications: {
    years: () => ({ url: '/biz/mbReimb/getApplyYear', type: 'GET', data: { bizTypeKey: 'reimb' } }),
    readYears: readBothYears,
    // "UC" asks for the applications under way, and any other result for the completed ones.
    call: ({ appResult, year }, page) => ({
      url: `/biz/mbReimb/get${appResult === 'UC' ? 'Underway' : 'Completed'}ApplyList`,
      type: 'GET',
      data: { show: true, year, page, pageSize: 10, __menukey: 'reimb', processDefinitionKey: 'reimb', searchStr: '' },
    }),
    // The date is cut to its day and joined with the type: "2024-05-01 09:30" and "Taxi" give
    // "2024-05-01 Taxi". If either is missing, the other stands alone without a space.
    row({ date, type, appId, taskId = '', processInstance, appstatus, ...row }: ReimbApplicationRow) {
      const shown = hubApplicationRow({ ...row, appId, date: [date?.slice(0, 10), type].filter(Boolean).join(' ') })
      // The status list stays in the rest of the row; the names are used only if the application
      // is still being processed and hubApplicationRow gave it a waiting part.
      const names = firstOf((row.statusList ?? []).map(({ employeeName }) => employeeName))
      return {
        ...shown,
        formKey: undefined,
        taskRef: { appId, taskId, processInstance },
        waiting: shown.waiting && ['Processing', 'Operationing'].includes(appstatus) ? { ...shown.waiting, names } : undefined,
      }
    },
  },

  approvals: {
    pending: {
      // Only the pending list is given untilTotal to decide whether there are more pages.
      call: (_, page) => ({ url: '/biz/mbReimb/getApprovePendingList', type: 'GET', data: approvalQuery(page) }),
      hasMore: untilTotal,
      row: approvalRow,
    },
    done: { call: (_, page) => ({ url: '/biz/mbReimb/getApprovalCompletedList', type: 'GET', data: approvalQuery(page) }), row: approvalRow },
    ...decisionUrls('/biz/mbReimb'),
  },
})
