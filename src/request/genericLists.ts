import type { RequestOptions } from '@/common/request'
import { waitingText } from '@/common/waiting'
import { detailLines } from '@/common/applyDetail'
import type { ApplicationRow, ApprovalRow, RequestDefinition } from './definition'

/** Rows as the lists of cars, dormitories, trips and record changes have them. */
interface HubApplicationRow {
  appId: string
  formKey: string
  date: string
  applydetail: string
  appstatusLang: string
  appstatusColor: string
  statusList?: { prefix: string, employeeName: string, suffix: string }[]
}

interface HubApprovalRow {
  appId: string
  taskId: string
  processInstanceId: string
  applyname: string
  employeename: string
  uuid?: string
  type: string
  date: string
  waitDay?: number
  waitHour?: number
  waitMinute?: number
  applydetail: string
  appstatusLang: string
  appstatusColor: string
  myapprovalstatusLang?: string
  myapprovalstatusColor?: string
  approvalDate?: string
  isApprove: number
  isReject: number
  isBatchApprove: number
}

export function hubApplicationRow(row: HubApplicationRow): ApplicationRow {
  const people = row.statusList ?? []
  return {
    formKey: row.formKey,
    taskRef: { appId: row.appId },
    heading: row.date,
    lines: detailLines(row.applydetail),
    waiting: people.length > 0
      ? { prefix: people[0].prefix, names: people.map(({ employeeName }) => employeeName).join(' '), suffix: people[0].suffix }
      : undefined,
    status: { text: row.appstatusLang, color: row.appstatusColor },
  }
}

export function hubApprovalRow(row: HubApprovalRow): ApprovalRow {
  const { appId, taskId = '', processInstanceId: processInstance, applyname: templateId = '' } = row
  return {
    formKey: row.applyname,
    taskRef: { appId, taskId },
    uuid: row.uuid ?? '',
    employeeName: row.employeename,
    type: row.type,
    dates: [row.date, row.approvalDate || waitingText(row.waitDay, row.waitHour, row.waitMinute)],
    lines: detailLines(row.applydetail),
    status: {
      text: row.myapprovalstatusLang || row.appstatusLang,
      color: row.myapprovalstatusColor || row.appstatusColor,
    },
    canAgree: row.isApprove === 1,
    canReject: row.isReject === 1,
    canSelect: row.isBatchApprove === 1,
    decision: { processInstance, appId, wfTaskComment: '', taskId, templateId },
    batchItem: { appId, processInstance, taskId, templateId },
  }
}

/** Another page is worth asking for while the last one was full. */
export const whileFull = ({ total, lastCount }: { total: number, lastCount: number }) => total > 10 && lastCount >= 10

const NEWEST_FIRST = { orderName: 'STARTTIME', orderDir: 'desc' }

/** The lists that the workflow itself keeps, for features that have no lists of their own. */
export function genericLists(yearsUrl: string, batchUrl: string): Pick<RequestDefinition, 'applications' | 'approvals'> {
  const approvalList = (data: object): RequestOptions => ({
    url: '/workflow/workflow/getMbCommonSelfApproval',
    type: 'GET',
    data: { ...data, searchStr: '', __menukey: 'my-approval', ...NEWEST_FIRST },
  })
  return {
    applications: {
      years: (appResult, start) => ({
        url: yearsUrl,
        type: 'GET',
        data: { processDefinitionKey: start.showname, tempId: start.applyname, appResult },
      }),
      readYears: (years: (string | number)[]) => (years ?? []).map(String),
      call: ({ appResult, year, start }, page) => ({
        url: '/workflow/workflow/getMbCommonSelfApply',
        type: 'GET',
        data: {
          page,
          pageSize: 10,
          processDefinitionKey: start.showname,
          year,
          __menukey: 'my-apply',
          ...NEWEST_FIRST,
          appResult,
          appstatus: appResult === 'UC' ? 'Processing' : 'Completed',
        },
      }),
      hasMore: whileFull,
      row: hubApplicationRow,
    },
    approvals: {
      pending: {
        call: start => approvalList({ processDefinitionKey: start.showname, myapprovalstatus: 'UC', page: 1, pageSize: 10000 }),
        row: hubApprovalRow,
      },
      done: {
        call: (start, page) => approvalList({ processDefinitionKey: start.showname, myapprovalstatus: 'C', page, pageSize: 10 }),
        hasMore: whileFull,
        row: hubApprovalRow,
      },
      agree: '/workflow/workflowTemp/approve',
      reject: '/workflow/workflowTemp/reject',
      batchAgree: `${batchUrl}/batchApprove`,
      batchReject: `${batchUrl}/batchReject`,
    },
  }
}
