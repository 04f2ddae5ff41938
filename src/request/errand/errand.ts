import { listNames } from '@/common/language'
import { omit, pick } from '@/common/pick'
import { getUUID } from '@/common/uuid'
import { detailLines } from '@/common/applyDetail'
import { t } from '@/session/messages'
import { type ApplicationRow, defineRequest } from '../definition'
import { type HubApprovalRow, hubApprovalRow, readBothYears } from '../genericLists'
import { rowRights } from '../rowRights'
import ErrandForm from './ErrandForm.vue'

const KEY = 'pubrls'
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

export type ErrandForm = ReturnType<typeof emptyForm>

/** An errand as the server gives it. */
interface ErrandRecord extends Omit<ErrandForm, 'loadedPlace'> {
  taskId?: string
  colleaguesNameList?: string[] | null
}

interface ErrandDetail extends ErrandRecord {
  uuid?: string
  employeeName?: string
  department?: string
  type?: string
  appStatusLang?: string
  appstatusLang?: string
  appstatusColor?: string
}

/** What a draft and a stored errand have in common. A day without both times has none. */
function readFields(data: Partial<ErrandRecord>) {
  const { outStartTime, outEndTime } = data
  const place = { longitude: data.longitude ?? '', latitude: data.latitude ?? '' }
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

/** A new errand goes back with all that its draft came with. */
const newBody = (form: ErrandForm) => omit(form, 'loadedPlace')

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
  `${outDate} ${outStartTime} ~ ${outEndTime}`

interface Person {
  prefix?: string
  suffix?: string
  /** Who decides on an errand under way, and how many may. */
  employeeName?: string
  employeeNo?: string
  peopleNum?: number | string
  /** Who has decided. */
  employeename?: string
}

interface ErrandRow {
  appId: string
  taskId?: string
  processInstance: string
  date: string
  applydetail: string
  statusList?: Person[]
  appstatus: string
  appstatusLang: string
  appstatusColor: string
}

const taskRefOf = ({ appId, taskId = '', processInstance }: Pick<ErrandRow, 'appId' | 'taskId' | 'processInstance'>) =>
  ({ appId, taskId, processInstance })

/** One name, or the first one and how many there are. */
function deciders(people: Person[]): string {
  const [{ employeeName = '', employeeNo, peopleNum }] = people
  if (people.length > 1)
    return `${employeeName} ${t('more')} ${people.length} ${t('person')}`
  if ((employeeName || employeeNo) && Number(peopleNum) > 1)
    return `${employeeName} ${t('my-apply_more')} ${peopleNum} ${t('my-apply_persons')}`
  return employeeName
}

export function waitingOf({ appstatus, statusList }: Pick<ErrandRow, 'appstatus' | 'statusList'>): ApplicationRow['waiting'] {
  const people = statusList ?? []
  if (people.length === 0)
    return undefined
  const { prefix = '', suffix = '' } = people[0]
  const isWaiting = ['Processing', 'Operationing'].includes(appstatus)
  return { prefix, suffix, names: isWaiting ? deciders(people) : listNames(people.flatMap(({ employeename }) => employeename ?? [])) }
}

/** A list of the server; 1 asks for what has ended. */
const listCall = (name: string, distinguish: 0 | 1, data: object) => ({
  url: `${HOME}/${name}`,
  type: 'GET' as const,
  data: { distinguish, __menukey: KEY, processDefinitionKey: KEY, ...data },
})

const approvalRow = (row: HubApprovalRow & ErrandRow & { isCommentEmpty?: number }) => ({
  ...hubApprovalRow(row),
  formKey: KEY,
  taskRef: taskRefOf(row),
  ...rowRights(row, { appId: row.appId, bizTypeKey: KEY, processInstance: row.processInstanceId, taskId: row.taskId ?? '' }),
})

const untilTotal = ({ shown, total }: { shown: number, total: number }) => shown < total

export const errand = defineRequest<ErrandForm, ErrandDetail>({
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'apply-pubrls_sub-apply', applicant: 'apply-pubrls_sub-detail', approver: 'apply-pubrls_sub-detail' },
  applyTab: 'prove-apply_application',
  tabKey: 'scheduleToOt',

  form: ErrandForm,
  emptyForm,
  peopleField: 'ccEmployeeNos',
  check({ outDate, outStartTime, outEndTime, outPlace }) {
    if (!outDate || !outStartTime || !outEndTime)
      return 'apply-pubrls_date-empty'
    if (!outPlace)
      return 'apply-pubrls_location-empty'
  },

  draft: {
    load: () => ({ url: `${HOME}/getLoadInitInfo`, type: 'GET', data: { bizTypeKey: KEY } }),
    read: (data: Partial<ErrandRecord>, { employeeNo }) => ({
      ...data,
      ...readFields(data),
      ...KEYS,
      appId: data.appId ?? '',
      employeeNo: data.employeeNo || employeeNo,
      exchangeUuid: getUUID(),
    }),
    save: ({ form }) => ({ url: '/workflow/pubrls/tempDeposit', data: newBody(form) }),
    submit: ({ form }) => ({ url: `${HOME}/submitApply`, data: omit(newBody(form) as ErrandRecord, 'colleaguesNameList') }),
    submitted: ({ appId }: { appId: string }, { form }) => taskRefOf({ ...newBody(form), appId }),
    receipt: ({ form }) => [
      { label: t('apply-pubrls_sub-date'), value: spanOf(form) },
      { label: t('apply-pubrls_sub-location'), value: form.outPlace },
    ],
  },

  applicant: {
    load: ({ appId, appstatus }, isAgain) => ({ url: `${HOME}/getMyApply`, type: 'GET', data: isAgain ? { appId } : { appId, appStatus: appstatus } }),
    read: (detail, { appId = '' }) => ({ ...readFields(detail), appId, employeeNo: detail.employeeNo }),
    modify: ({ form }) => ({ url: `${HOME}/modifyMyApply`, data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: `${HOME}/reSubmitProcess`, data: storedBody(form) }),
    recall: ({ form }) => ({ url: `${HOME}/recall`, data: storedBody(form) }),
  },

  approver: {
    load: ({ appId, taskId, processInstanceId }) => ({
      url: `${HOME}/getMyApproval`,
      type: 'GET',
      data: { appId, taskId, processInstance: processInstanceId },
    }),
    opinion: detail => detail.wfTaskComment,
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
    applicant: ({ uuid, employeeNo, employeeName, department, type = '', appStatusLang, appstatusLang, appstatusColor = '' }) =>
      ({ uuid, employeeNo, employeeName, department, type, status: { text: appStatusLang ?? appstatusLang ?? '', color: appstatusColor } }),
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
    call: ({ appResult, year }, page) =>
      listCall('queryUnderwayApplyList', appResult === 'UC' ? 0 : 1, { page, pageSize: 5, searchStr: '', status: '', year }),
    row: (row: ErrandRow) => ({
      taskRef: taskRefOf(row),
      heading: row.date,
      lines: detailLines(row.applydetail),
      waiting: waitingOf(row),
      status: { text: row.appstatusLang, color: row.appstatusColor },
    }),
  },

  approvals: {
    pending: { call: (_, page) => listCall('queryApprovePendingList', 0, { page, pageSize: 10 }), hasMore: untilTotal, row: approvalRow },
    done: { call: (_, page) => listCall('queryApprovePendingList', 1, { page, pageSize: 10 }), row: approvalRow },
    agree: `${HOME}/mbApprove`,
    reject: `${HOME}/mbReject`,
    batchAgree: `${HOME}/batchApprove`,
    batchReject: `${HOME}/batchReject`,
  },
})
