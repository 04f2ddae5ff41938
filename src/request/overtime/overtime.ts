import { toMinute } from '@/common/dates'
import { pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { waitingText } from '@/common/waiting'
import { t } from '@/session/messages'
import { type ApprovalRow, defineRequest } from '../definition'
import { isSet } from '../flags'
import { firstOf } from '../genericLists'
import { chosenIn, modeOf, type OvertimeOptionSet, optionText } from './options'
import OvertimeForm from './OvertimeForm.vue'
import { overtimeTypes } from './overtimeTypes'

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

const LINE = [
  'appId', 'bizTypeKey', 'employeeNo', 'otType', 'otHours', 'shiftDate', 'otStartTime', 'otEndTime',
  'otApplyOptions', 'otReason', 'attachment', 'ccEmployeeNos',
] as const

const newBody = (form: OvertimeForm) => pick(form, ...LINE, 'exchangeUuid')
const storedBody = (form: OvertimeForm) => pick(form, ...LINE, 'processInstance', 'realEmployeeNo', 'realUserId')

/** The first thing that is missing, as a message key. */
export function checkOvertime(form: OvertimeForm): string | undefined {
  if (!form.otType)
    return 'mb-ot_select_type'
  if (!form.shiftDate || !form.otStartTime || !form.otEndTime)
    return 'mb-ot_select_overtime'
  if (modeOf(form) !== 'none' && !form.otApplyOptions)
    return 'mb-ot_select_option'
}

/** What a draft and a stored application have in common. A day without both times has none. */
function readFields(data: Partial<OvertimeDetail>) {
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

interface OvertimeRow {
  appId: string
  taskId?: string
  processInstance: string
  shiftDate?: string
  atOtCodeName: string
  otStartTime: string
  otEndTime: string
  otHours: number | string
  statusTran: string
  color: string
}

interface OvertimeApplicationRow extends OvertimeRow {
  appStatus: string
  prefix?: string
  suffix?: string
  approveList?: { assigneeEmployeeName: string }[]
}

interface OvertimeApprovalRow extends OvertimeRow {
  employeeName: string
  uuid?: string
  i18nValue: string
  inputDate?: string
  level5Desc: string
  stayTime?: { Day?: number, Hour?: number, Minute?: number }
  isAgree?: number
  isReject?: number
  isOptionEmpty?: unknown
  taskApproveOperaTran?: string
  bizStatusDto?: { prefix?: string, suffix?: string }
}

const hoursOf = ({ otHours }: Pick<OvertimeRow, 'otHours'>) => `${otHours}${t('hour')}`.trim()

/** The end of a night's work lies on the next day, which nobody writes out. */
const spanOf = ({ shiftDate, otStartTime, otEndTime, otHours }: Pick<OvertimeRow, 'shiftDate' | 'otStartTime' | 'otEndTime' | 'otHours'>) =>
  `${shiftDate} ${otStartTime} ~ ${otEndTime} (${hoursOf({ otHours })})`

const taskRefOf = ({ appId, taskId = '', processInstance }: OvertimeRow) => ({ appId, taskId, processInstance })

/** One name, or the first one and how many there are. */
function waitingOf({ appStatus, prefix = '', suffix = '', approveList = [] }: OvertimeApplicationRow) {
  if (approveList.length === 0 || !['Processing', 'Operationing'].includes(appStatus))
    return undefined
  return { prefix, suffix, names: firstOf(approveList.map(({ assigneeEmployeeName }) => assigneeEmployeeName)) }
}

function approvalRow(row: OvertimeApprovalRow): ApprovalRow {
  const { Day, Hour, Minute } = row.stayTime ?? {}
  const { prefix, suffix } = row.bizStatusDto ?? {}
  const isOpen = isSet(row.isOptionEmpty) && (row.isAgree === 1 || row.isReject === 1)
  const ids = { ...taskRefOf(row), bizTypeKey: 'OT' }
  return {
    taskRef: taskRefOf(row),
    uuid: row.uuid ?? '',
    employeeName: row.employeeName,
    type: row.i18nValue,
    dates: [toMinute(row.inputDate), prefix && suffix ? prefix + suffix : waitingText(Day, Hour, Minute)],
    lines: [
      { label: t('department'), value: row.level5Desc },
      { label: t('mb-ot_type'), value: row.atOtCodeName },
      { label: t('mb-ot_time'), value: spanOf(row) },
    ],
    status: { text: row.taskApproveOperaTran ?? row.statusTran, color: row.color },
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
  applyTab: 'prove-apply_application',
  tabKey: 'scheduleToOt',

  form: OvertimeForm,
  emptyForm,
  peopleField: 'ccEmployeeNos',
  check: checkOvertime,
  /** Only then can a stored type be told from one that is no longer offered. */
  async complete(data) {
    await overtimeTypes.load()
    return data
  },

  draft: {
    load: () => ({ url: '/biz/mbOT/getEmployeePeople', type: 'GET', data: { bizTypeKey: 'OT' } }),
    read(data: Partial<OvertimeDetail>) {
      const fields = readFields(data)
      return {
        ...fields,
        appId: data.appId ?? '',
        otType: data.otType ? fields.otType : overtimeTypes.options.value[0]?.value ?? '',
        exchangeUuid: getUUID(),
      }
    },
    save: ({ form }) => ({ url: '/biz/mbOT/tempDeposit', data: newBody(form) }),
    submit: ({ form }) => ({ url: '/biz/mbOT/addEoverApplication', data: newBody(form) }),
    submitted: ({ appId }: { appId: string }) => ({ appId, taskId: '', processInstance: '' }),
    receipt: ({ form }) => [
      { label: t('mb-ot_time'), value: spanOf(form) },
      { label: t('mb-ot_type'), value: overtimeTypes.nameOf(form.otType) },
    ],
  },

  applicant: {
    load: ({ appId }) => ({ url: '/biz/mbOT/editApplication', type: 'GET', data: { appId } }),
    read: (detail, task) => ({
      ...readFields(detail),
      appId: task.appId ?? '',
      employeeNo: detail.employeeNo,
      processInstance: detail.processInstance,
      realEmployeeNo: detail.realEmployeeNo,
      realUserId: detail.realUserId,
    }),
    modify: ({ form }) => ({ url: '/biz/mbOT/updateApprove', data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: '/biz/OT/backAddEoverApplication', data: storedBody(form) }),
    recall: ({ form }) => ({ url: '/biz/mbOT/mbCancel', data: storedBody(form) }),
    urgesAtOnce: true,
  },

  approver: {
    load: ({ appId, taskId, processInstanceId }) => ({
      url: '/biz/mbOT/editApprove',
      type: 'GET',
      data: { appId, taskId, processInstance: processInstanceId },
    }),
    opinion: detail => detail.wfTaskComment,
    body: ({ detail, task: { appId, taskId }, opinion }) => ({ ...detail, appId, taskId, wfTaskComment: opinion }),
    agree: '/biz/mbOT/mbApprove',
    reject: '/biz/mbOT/mbReject',
    confirm: '/biz/OT/confirm',
    rebut: '/biz/OT/back',
    leavesWhenRefused: true,
  },

  view: {
    applicant: (detail, { appstatusColor = '' }) => ({
      uuid: detail.uuid,
      employeeNo: detail.employeeNo,
      employeeName: detail.employeeName,
      department: detail.level5Desc,
      type: `${overtimeTypes.nameOf(detail.otType)} (${detail.otHours}${t('mb-ot_hour')})`,
      status: { text: detail.statusTran ?? '', color: appstatusColor },
    }),
    lines: detail => [
      { label: t('mb-ot_type'), value: overtimeTypes.nameOf(detail.otType) },
      { label: t('mb-ot_time'), value: `${detail.shiftDate} ${detail.otStartTime} ~ ${detail.otEndTime}` },
      { label: t('mb-ot_ot_hour_number'), value: hoursOf(detail) },
      ...modeOf(detail) === 'none' ? [] : [{ label: t('mb-ot_option'), value: optionText(detail) }],
      { label: t('mb-ot_reason'), value: detail.otReason },
    ],
    files: detail => detail.attachment,
    people: detail => detail.ccEmployeeNos,
  },

  applications: {
    years: appResult => ({ url: '/biz/mbOT/mbGetMyApplyYear', type: 'GET', data: { appResult } }),
    readYears: (years: (string | number)[]) => years.map(String),
    call: ({ appResult, year }, page) => ({
      url: '/biz/mbOT/mbGetMyApply',
      type: 'GET',
      data: { appResult, show: true, applyYear: year, page, pageSize: 10, list: '' },
    }),
    row: (row: OvertimeApplicationRow) => ({
      taskRef: taskRefOf(row),
      heading: row.shiftDate ?? '',
      lines: [{ label: row.atOtCodeName, value: spanOf({ ...row, shiftDate: row.shiftDate?.slice(5, 10) }) }],
      waiting: waitingOf(row),
      status: { text: row.statusTran, color: row.color },
    }),
  },

  approvals: {
    pending: { call: () => ({ url: '/biz/mbOT/mbGetMyApproveProcess', type: 'GET' }), row: approvalRow },
    done: { call: (_, page) => ({ url: '/biz/mbOT/mbGetMyApproveOver', type: 'GET', data: { page, pageSize: 10 } }), row: approvalRow },
    agree: '/biz/mbOT/mbApprove',
    reject: '/biz/mbOT/mbReject',
    batchAgree: '/biz/mbOT/batchApprove',
    batchReject: '/biz/mbOT/batchReject',
  },
})
