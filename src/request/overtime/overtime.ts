/*
 * Defines the overtime request: its form, its requests to the server, the view of a record and the
 * rows of its lists. complete loads the overtime types before it passes a record on, and
 * readFields then checks the stored type against them for drafts and applications alike. What goes
 * back is built from lineOf: newBody adds the exchange id of a new application, storedBody the ids
 * of a stored one. Approval rows are opened by the same conditions for pending and done.
 */
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { t } from '@/session/messages'
import { approvalRecord, decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { isSet } from '../flags'
import { checkOvertime, hoursText, type OvertimeLine, spanText, spanWithHours } from './line'
import { chosenIn, modeOf, offeredOf, type OvertimeOptionSet, optionText } from './options'
import OvertimeForm from './OvertimeForm.vue'
import { overtimeTypes } from './overtimeTypes'
import { applicationCalls, approvalHead, type OvertimeApplicationRow, type OvertimeApprovalRow, taskRefOf, waitingOf } from './rows'

/**
 * The type of the form is derived from this object, hence the casts: without them otHours would
 * accept numbers only and the two option fields no null.
 */
const emptyForm = (employeeNo: string) => ({
  appId: '',
  bizTypeKey: 'OT',
  employeeNo,
  otType: '',
  otHours: 0 as number | string,
  /** "yyyy-MM-dd", and two times of that day as "HH:mm". */
  shiftDate: '',
  otStartTime: '',
  otEndTime: '',
  otApplyOptions: '',
  otReason: '',
  attachment: '',
  ccEmployeeNos: '',
  exchangeUuid: '',
  // What no new application sends: the choice that is offered, and the ids of a stored one.
  otApplyOptionsAll: '' as OvertimeOptionSet['otApplyOptionsAll'],
  otApplyOptionsType: '' as OvertimeOptionSet['otApplyOptionsType'],
  processInstance: '',
  realEmployeeNo: '',
  realUserId: '',
})

export type OvertimeForm = ReturnType<typeof emptyForm>

/** An application as the server gives it. */
interface OvertimeDetail extends OvertimeForm {
  employeeName?: string
  uuid?: string
  level5Desc?: string
  statusTran?: string
  wfTaskComment?: string
}

/**
 * The fields that new and stored applications both send unchanged. The chosen options are absent
 * because lineOf has to work them out.
 */
const LINE = [
  'appId', 'bizTypeKey', 'employeeNo', 'otType', 'otHours', 'shiftDate', 'otStartTime', 'otEndTime',
  'otReason', 'attachment', 'ccEmployeeNos',
] as const

/**
 * Choices left in the form are sent as "" when the record offers nothing to choose.
 */
const lineOf = (form: OvertimeForm) => ({ ...pick(form, ...LINE), otApplyOptions: offeredOf(form) })
/**
 * Carries the exchangeUuid that was made when the draft was read, so saving and then submitting
 * one form uses the same id.
 */
const newBody = (form: OvertimeForm) => ({ ...lineOf(form), ...pick(form, 'exchangeUuid') })
/**
 * Needs the three ids that applicant.read copies from the detail; a form begun as a draft has them
 * empty.
 */
const storedBody = (form: OvertimeForm) => ({ ...lineOf(form), ...pick(form, 'processInstance', 'realEmployeeNo', 'realUserId') })

/** What a draft and a stored application have in common. A day without both times has none. */
function readFields(data: Partial<OvertimeDetail>) {
  // One time alone is of no use: a start of "09:00" without an end clears both, and checkOvertime
  // then asks for the overtime once a type is chosen.
  const hasTimes = Boolean(data.otStartTime && data.otEndTime)
  return {
    otType: overtimeTypes.known(data.otType),
    otHours: data.otHours ?? 0,
    shiftDate: data.shiftDate ?? '',
    otStartTime: hasTimes ? data.otStartTime! : '',
    otEndTime: hasTimes ? data.otEndTime! : '',
    otApplyOptions: chosenIn(data),
    otApplyOptionsAll: data.otApplyOptionsAll,
    otApplyOptionsType: data.otApplyOptionsType,
    otReason: data.otReason ?? '',
    attachment: data.attachment ?? '',
    ccEmployeeNos: data.ccEmployeeNos ?? '',
  }
}

interface ShownLine extends Omit<OvertimeLine, 'otType' | 'shiftDate'> {
  shiftDate?: string
  atOtCodeName: string
}

interface ApprovalRowOfOne extends OvertimeApprovalRow, ShownLine {
  level5Desc: string
  isAgree?: number
  isReject?: number
  isOptionEmpty?: unknown
}

function approvalRow(row: ApprovalRowOfOne): ApprovalRow {
  // isOptionEmpty must be set and a decision allowed. With isAgree 1 and isReject 0 an open row
  // can be agreed to and selected, but not rejected.
  const isOpen = isSet(row.isOptionEmpty) && (row.isAgree === 1 || row.isReject === 1)
  // The same object serves as decision and as batch item, so a change made to one would show in
  // the other.
  const ids = { ...taskRefOf(row), bizTypeKey: 'OT' }
  return {
    ...approvalHead(row),
    lines: [
      { label: t('department'), value: row.level5Desc },
      { label: t('mb-ot_type'), value: row.atOtCodeName },
      { label: t('mb-ot_time'), value: spanWithHours(row) },
    ],
    canAgree: isOpen && row.isAgree === 1,
    canReject: isOpen && row.isReject === 1,
    canSelect: isOpen,
    decision: ids,
    batchItem: ids,
  }
}

export const overtime = defineRequest<OvertimeForm, OvertimeDetail>({
  processKey: 'OT',
  formKey: 'ot',
  titles: { hub: 'mb-ot_ot', applicant: 'mb-ot_ot_details', approver: 'mb-ot_ot_details' },
  tabKey: 'scheduleToOt',

  form: OvertimeForm,
  emptyForm,
  filesField: 'attachment',
  peopleField: 'ccEmployeeNos',
  check: checkOvertime,
  /** Only then can a stored type be told from one that is no longer offered. */
  async complete(data) {
    // Has to finish before the record is returned, as reading it looks into the list of types.
    await overtimeTypes.load()
    return data
  },

  draft: {
    load: () => ({ url: '/biz/mbOT/getEmployeePeople', type: 'GET', data: { bizTypeKey: 'OT' } }),
    // No employee number is among the fields returned, so it has to come from the form as it
    // begins.
    read(data: Partial<OvertimeDetail>) {
      const fields = readFields(data)
      // Two cases for the type: a stored one stays as readFields left it, even if that is empty,
      // so that the user chooses again; with none stored, the first type on offer is taken, or ""
      // when there is none.
      return {
        ...fields,
        appId: data.appId ?? '',
        otType: data.otType ? fields.otType : overtimeTypes.options.value[0]?.value ?? '',
        exchangeUuid: getUUID(),
      }
    },
    // Saving sends the same body as submitting; only the address differs.
    save: ({ form }) => ({ url: '/biz/mbOT/tempDeposit', data: newBody(form) }),
    submit: ({ form }) => ({ url: '/biz/mbOT/addEoverApplication', data: newBody(form) }),
    // The answer is read for its appId alone, which is also what applicant.load asks by; the other
    // two ids stay empty.
    submitted: ({ appId }: { appId: string }) => ({ appId, taskId: '', processInstance: '' }),
    receipt: ({ form }) => [
      { label: t('mb-ot_time'), value: spanWithHours(form) },
      { label: t('mb-ot_type'), value: overtimeTypes.nameOf(form.otType) },
    ],
  },

  applicant: {
    // Found by appId, so this works right after submitting, when no process instance is known
    // here.
    load: ({ appId }) => ({ url: '/biz/mbOT/editApplication', type: 'GET', data: { appId } }),
    // The application id comes from the task. The employee number and the last three ids are not
    // shown as fields of the overtime, but storedBody has to return them.
    read: (detail, task) => ({
      ...readFields(detail),
      appId: task.appId ?? '',
      employeeNo: detail.employeeNo,
      processInstance: detail.processInstance,
      realEmployeeNo: detail.realEmployeeNo,
      realUserId: detail.realUserId,
    }),
    // This and the next two requests share one body, so a field added to storedBody reaches
    // changing, resubmitting and recalling at once.
    modify: ({ form }) => ({ url: '/biz/mbOT/updateApprove', data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: '/biz/OT/backAddEoverApplication', data: storedBody(form) }),
    recall: ({ form }) => ({ url: '/biz/mbOT/mbCancel', data: storedBody(form) }),
    urgesAtOnce: true,
  },

  approver: {
    load: approvalRecord('/biz/mbOT/editApprove'),
    // The ids of the task and the opinion stand after the detail, so they replace older values
    // that it holds under the same names.
    body: ({ detail, task: { appId, taskId }, opinion }) => ({ ...detail, appId, taskId, wfTaskComment: opinion }),
    agree: '/biz/mbOT/mbApprove',
    reject: '/biz/mbOT/mbReject',
    confirm: '/biz/OT/confirm',
    rebut: '/biz/OT/back',
    leavesWhenRefused: true,
  },

  view: {
    // The hours stand in brackets after the type, and a missing number is shown as 0 by hoursText.
    applicant: (detail, { appstatusColor = '' }) => ({
      uuid: detail.uuid,
      employeeNo: detail.employeeNo,
      employeeName: detail.employeeName,
      department: detail.level5Desc,
      type: `${overtimeTypes.nameOf(detail.otType)} (${hoursText(detail.otHours, 'mb-ot_hour')})`,
      status: { text: detail.statusTran ?? '', color: appstatusColor },
    }),
    // The line for the option is spread in from a list of none or one, so it is left out when the
    // kind of choice is empty or "null".
    lines: detail => [
      { label: t('mb-ot_type'), value: overtimeTypes.nameOf(detail.otType) },
      { label: t('mb-ot_time'), value: spanText(detail) },
      { label: t('mb-ot_ot_hour_number'), value: hoursText(detail.otHours) },
      ...modeOf(detail) === 'none' ? [] : [{ label: t('mb-ot_option'), value: optionText(detail) }],
      { label: t('mb-ot_reason'), value: detail.otReason },
    ],
    files: detail => detail.attachment,
    people: detail => detail.ccEmployeeNos,
  },

  applications: {
    ...applicationCalls('/biz/mbOT'),
    // The heading shows the whole day and the line only month and day: "yyyy-05-06" is cut to
    // "05-06". The cut is made on a copy, so the row keeps its full date.
    row: (row: OvertimeApplicationRow & ShownLine, { appResult }) => ({
      taskRef: taskRefOf(row),
      heading: row.shiftDate ?? '',
      lines: [{ label: row.atOtCodeName, value: spanWithHours({ ...row, shiftDate: row.shiftDate?.slice(5, 10) }) }],
      waiting: waitingOf(row, appResult),
      status: { text: row.statusTran, color: row.color },
    }),
  },

  approvals: {
    pending: { call: () => ({ url: '/biz/mbOT/mbGetMyApproveProcess', type: 'GET' }), row: approvalRow },
    done: { call: (_, page) => ({ url: '/biz/mbOT/mbGetMyApproveOver', type: 'GET', data: { page, pageSize: 10 } }), row: approvalRow },
    ...decisionUrls('/biz/mbOT'),
  },
})
