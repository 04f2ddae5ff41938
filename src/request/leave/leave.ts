/*
 * Defines the leave request: its form, its requests to the server, the view of a record and the
 * rows of its lists. A draft is read into the form and goes back whole when saved or submitted. A
 * stored application is read into chosen fields and goes back through storedBody, which modify,
 * resubmit and recall share. Both lists of approvals use approvalRow, and spanOf words the period
 * for approvals and applications alike. The field names in emptyForm also decide what storedBody
 * sends.
 */
import { toMinute } from '@/common/dates'
import { periodText } from '@/common/period'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { waitingText } from '@/common/waiting'
import { t } from '@/session/messages'
import { approvalRecord, decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { isSet } from '../flags'
import LeaveBalance from './LeaveBalance.vue'
import LeaveForm from './LeaveForm.vue'
import { leaveTypes } from './leaveTypes'

export interface LeaveApplication {
  appId: string
  employeeNo: string
  bizTypeKey: string
  /** Uuids of files, joined by ",". */
  attachment: string
  leaveCode: string
  /** "yyyy-MM-dd HH:mm:ss.0" */
  startDate: string
  endDate: string
  leaveCc: string
  randomId: string
  approvalLeaveDays: string
  availableBalanceDays: string
  unApprovalLeaveDays: string
  recentBalanceDays: string
  lastYearBalanceDays: string
  periodStartDate: string
  periodEndDate: string
  duration: string
  leaveTimeUnitName: string
  leaveTimeUnit: string
  is_apply_year_entitlement: string
  remark: string
  /** What the server adds to a draft and to a stored application. */
  isOTL?: number | string
  /**
   * Made anew whenever a draft is read. It is missing from emptyForm, so storedBody does not send
   * it.
   */
  commUuid?: string
  taskId?: string
  processInstanceId?: string
  /**
   * Not in emptyForm either, nor is processInstance; storedBody therefore adds both by hand.
   */
  leavePolicy?: string
  processInstance?: string
}

interface LeaveDetail extends LeaveApplication {
  employeeName?: string
  department?: string
  headPhotoUuid?: string
  leaveCodeName?: string
  appStatusName?: string
  comment?: string
}

/**
 * Every name here is also a name that storedBody picks, so a field added or removed changes what
 * modify, resubmit and recall send.
 */
const emptyForm = (employeeNo: string): LeaveApplication => ({
  appId: '',
  employeeNo,
  bizTypeKey: 'Leave',
  attachment: '',
  leaveCode: '',
  startDate: '',
  endDate: '',
  leaveCc: '',
  randomId: '',
  approvalLeaveDays: '',
  availableBalanceDays: '',
  unApprovalLeaveDays: '',
  recentBalanceDays: '',
  lastYearBalanceDays: '',
  periodStartDate: '',
  periodEndDate: '',
  duration: '',
  leaveTimeUnitName: '',
  leaveTimeUnit: '',
  is_apply_year_entitlement: '',
  remark: '',
})

/**
 * Cuts "09:30" out of "yyyy-MM-dd 09:30:00.0"; an empty moment gives an empty time.
 */
const timeOf = (moment: string) => moment.slice(11, 16)

/** A change is sent with exactly the fields of the form and the times as they are shown. */
function storedBody(form: LeaveApplication): object {
  // A missing leavePolicy is sent as empty text, while a missing processInstance stays undefined.
  const { startDate, endDate, leavePolicy = '', processInstance } = form
  return { ...pick(form, ...Object.keys(emptyForm('')) as (keyof LeaveApplication)[]), startTime: timeOf(startDate), endTime: timeOf(endDate), leavePolicy, processInstance }
}

interface LeaveRow {
  appId: string
  taskId?: string
  processInstance?: string
  startDate?: string
  startTime?: string
  endDate?: string
  endTime?: string
  leaveCodeName: string
  leaveCount: number | string
  leaveUnitName: string
  appStatus: string
  appStatusColor: string
}

interface LeaveApplicationRow extends LeaveRow {
  prefix?: string
  approverName?: string
  suffix?: string
}

interface LeaveApprovalRow extends LeaveRow {
  employeeName: string
  employeePhoto?: string
  applyDate?: string
  stayTime?: { Day?: number, Hour?: number, Minute?: number }
  /**
   * The end of a message key. When it is filled, its translation stands where the waiting time
   * would.
   */
  downTime?: string
  department: string
  shiftDate?: string
  isAgree?: number
  isReject?: number
  /**
   * Read through isSet, so 0, "0" and empty values all close the row to decisions.
   */
  isOptionEmpty?: unknown
}

/**
 * Gives missing ids as empty text, for the reference to the row's task; approvalRow reads the ids
 * again without these defaults for what it sends.
 */
const taskRefOf = ({ appId, taskId = '', processInstance = '' }: LeaveRow) => ({ appId, taskId, processInstance })

/**
 * "09:30:00" is cut to "09:30". The trim removes the blank that is left when day or time is
 * missing, and both missing give "".
 */
const momentOf = (day = '', time = '') => `${day} ${time.slice(0, 5)}`.trim()

/**
 * Leaves out an empty part together with its blank, so the result is "" when nothing is known; the
 * view relies on that to drop the brackets.
 */
const lengthOf = ({ duration, leaveTimeUnitName }: LeaveDetail) => [duration, leaveTimeUnitName].filter(Boolean).join(' ')

/**
 * shorten changes the days alone, never the times. It has to accept undefined, since a row may
 * come without its dates.
 */
function spanOf({ startDate, startTime, endDate, endTime, leaveCount, leaveUnitName }: LeaveRow, shorten = (day?: string) => day): string {
  return periodText(momentOf(shorten(startDate), startTime), momentOf(shorten(endDate), endTime), [leaveCount, leaveUnitName].join(''))
}

/**
 * Serves pending and done rows alike. A row with downTime shows that word as its second date, one
 * without it shows how long it has waited.
 */
function approvalRow(row: LeaveApprovalRow): ApprovalRow {
  const { Day, Hour, Minute } = row.stayTime ?? {}
  // Two conditions must meet: isOptionEmpty is set, and at least one of the decisions is allowed.
  // With isOptionEmpty "0" and isAgree 1 the row can be neither decided nor selected.
  const isOpen = isSet(row.isOptionEmpty) && (row.isAgree === 1 || row.isReject === 1)
  const { appId, processInstance, taskId } = row
  return {
    taskRef: taskRefOf(row),
    uuid: row.employeePhoto ?? '',
    employeeName: row.employeeName,
    type: t('mb-leave_leave'),
    dates: [toMinute(row.applyDate), row.downTime ? t(`mb-leave_${row.downTime}`) : waitingText(Day, Hour, Minute)],
    lines: [
      { label: t('department'), value: row.department },
      { label: t('mb-leave_type'), value: row.leaveCodeName },
      { label: t('mb-leave_time'), value: [row.shiftDate, spanOf(row)].filter(Boolean).join(' ') },
    ],
    status: { text: row.appStatus, color: row.appStatusColor },
    canAgree: isOpen && row.isAgree === 1,
    canReject: isOpen && row.isReject === 1,
    canSelect: isOpen,
    decision: { appId, templateId: 'Leave', processInstance, wfTaskComment: '', taskId },
    batchItem: { appId, bizTypeKey: 'Leave', processInstance, taskId },
  }
}

export const leave = defineRequest<LeaveApplication, LeaveDetail>({
  processKey: 'Leave',
  formKey: 'leave',
  titles: { hub: 'mb-leave_leave', applicant: 'mb-leave_details', approver: 'mb-leave_details' },
  tabKey: 'scheduleToLeave',
  extraTabs: [{ title: 'mb-leave_balance', component: LeaveBalance }],

  form: LeaveForm,
  emptyForm,
  filesField: 'attachment',
  peopleField: 'leaveCc',

  draft: {
    // Asks by process key and employee number, with no id of a draft.
    load: ({ start, employeeNo }) => ({
      url: '/biz/Leave/getLoadLeave',
      type: 'GET',
      data: { bizTypeKey: start.showname, employeeNo },
    }),
    // Keeps all that the server sent, and turns null into empty text for the three fields named
    // below. The new commUuid replaces any that was stored.
    read: (data: LeaveApplication) => ({
      ...data,
      commUuid: getUUID(),
      randomId: data.randomId ?? '',
      attachment: data.attachment ?? '',
      leaveCc: data.leaveCc ?? '',
    }),
    // Saving and submitting send the whole form, with whatever the server added on loading, unlike
    // storedBody with its fixed fields.
    save: ({ form }) => ({ url: '/biz/Leave/tempSave', data: form }),
    submit: ({ form }) => ({ url: '/biz/mbLeave/mbSubmitApply', data: form }),
    // The server answers with processInstanceId, which becomes processInstance here; the task id
    // is taken from the form, as the declared answer has none.
    submitted: ({ appId, processInstanceId }: { appId: string, processInstanceId: string }, { form }) =>
      ({ appId, taskId: form.taskId ?? '', processInstance: processInstanceId }),
    // Number and unit are joined without a blank here, whereas lengthOf puts one between them.
    receipt: ({ form }) => [
      { label: t('mb-leave_time'), value: periodText(form.startDate, form.endDate, `${form.duration}${form.leaveTimeUnitName}`) },
      { label: t('mb-leave_type'), value: leaveTypes.nameOf(form.leaveCode) },
    ],
  },

  applicant: {
    load: ({ processInstanceId }) => ({ url: '/biz/Leave/getMyApply', type: 'GET', data: { processInstance: processInstanceId } }),
    // Copies named fields only, so a further field of the detail has to be added here before the
    // form can show it or storedBody can return it. The process instance falls back to that of the
    // task, because the later requests need it.
    read(detail, task) {
      const { appId, remark, duration, leaveTimeUnitName, leaveTimeUnit, startDate, leaveCode, endDate, availableBalanceDays } = detail
      return {
        appId, remark, duration, leaveTimeUnitName, leaveTimeUnit, startDate, leaveCode, endDate, availableBalanceDays,
        processInstance: detail.processInstance ?? task.processInstanceId,
        leavePolicy: detail.leavePolicy ?? '',
        randomId: detail.randomId ?? '',
        attachment: detail.attachment ?? '',
        leaveCc: detail.leaveCc ?? '',
      }
    },
    // This and the next two requests send the same body; the address alone tells changing,
    // resubmitting and recalling apart.
    modify: ({ form }) => ({ url: '/biz/mbLeave/mbModifyMyApply', data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: '/biz/Leave/backAddApplication', data: storedBody(form) }),
    recall: ({ form }) => ({ url: '/biz/mbLeave/mbCancel', data: storedBody(form) }),
    urgesAtOnce: true,
  },

  approver: {
    load: approvalRecord('/biz/Leave/getMyApproval'),
    opinion: detail => detail.comment,
    // The whole detail goes back to the server. The opinion and the process key follow the spread
    // so that they win over values of the same name in the detail.
    body: ({ detail, task, opinion }) => ({ ...detail, wfTaskComment: opinion, bizTypeKey: task.processDefinitionKey }),
    agree: '/biz/mbLeave/mbApprove',
    reject: '/biz/mbLeave/mbReject',
    confirm: '/biz/Leave/confirm',
    rebut: '/biz/Leave/back',
  },

  view: {
    // A duration of 2 with the unit "days" adds "( 2 days )" after the name of the type; without a
    // length the brackets are left out too.
    applicant: (detail, { appstatusColor }) => ({
      uuid: detail.headPhotoUuid,
      employeeNo: detail.employeeNo,
      employeeName: detail.employeeName,
      department: detail.department,
      type: [detail.leaveCodeName, lengthOf(detail) && `( ${lengthOf(detail)} )`].filter(Boolean).join(' '),
      status: { text: detail.appStatusName ?? '', color: appstatusColor ?? 'var(--primary)' },
    }),
    // The period is shown only when both ends are known. The unit "D" labels the length as days,
    // any other value as hours.
    lines: detail => [
      { label: t('mb-leave_type'), value: detail.leaveCodeName ?? '' },
      { label: t('mb-leave_time'), value: detail.startDate && detail.endDate ? periodText(detail.startDate, detail.endDate) : '' },
      { label: t(detail.leaveTimeUnit === 'D' ? 'mb-leave_leave_day' : 'mb-leave_leave_hour'), value: lengthOf(detail) },
      { label: t('mb-leave_reason'), value: detail.remark },
    ],
    files: detail => detail.attachment,
    people: detail => detail.leaveCc,
  },

  applications: {
    // Answers for one sub-tab at a time, as appResult is part of the request.
    years: appResult => ({ url: '/biz/mbLeave/mbGetMyApplyYear', type: 'GET', data: { appResult } }),
    // A missing answer counts as no years.
    readYears: (data?: { applyYear: string }[]) => (data ?? []).map(({ applyYear }) => applyYear),
    call: ({ appResult, year }, page) => ({
      url: '/biz/mbLeave/mbGetMyApply',
      type: 'GET',
      data: { appResult, show: true, applyYear: year, page, pageSize: 10, searchCondition: '' },
    }),
    // The heading has the full start date, so the line beneath can do with month and day:
    // characters 5 to 10 of "yyyy-05-06" are "05-06". The waiting part is always given, with empty
    // texts where nothing is known.
    row: (row: LeaveApplicationRow) => ({
      taskRef: taskRefOf(row),
      heading: row.startDate ?? '',
      lines: [
        { label: row.leaveCodeName, value: spanOf(row, day => day?.slice(5, 10)) },
      ],
      waiting: { prefix: row.prefix ?? '', names: row.approverName ?? '', suffix: row.suffix ?? '' },
      status: { text: row.appStatus, color: row.appStatusColor },
    }),
  },

  approvals: {
    pending: {
      // Comes as one list without pages, whereas done is asked for in pages of ten.
      call: () => ({ url: '/biz/mbLeave/mbGetMyApproveUC', type: 'GET', data: { searchCondition: '' } }),
      row: approvalRow,
    },
    done: {
      call: (_query, page) => ({ url: '/biz/mbLeave/mbGetMyApproveC', type: 'GET', data: { page, pageSize: 10, searchCondition: '' } }),
      row: approvalRow,
    },
    saysItems: true,
    ...decisionUrls('/biz/mbLeave'),
  },
})
