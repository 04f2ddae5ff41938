/*
 * Turns rows of the overtime lists into the parts that cards show, and builds the calls that fetch
 * the user's own applications. Nothing is kept between calls: each result comes from the row or
 * the base path passed in. Application rows go through waitingOf, approval rows through
 * approvalHead, which also takes its task reference from taskRefOf.
 */
import { toMinute } from '@/common/dates'
import { waitingText } from '@/common/waiting'
import type { Applications, ApprovalRow, AppResult } from '../definition'
import { firstOf, readYears } from '../genericLists'

// What the lists of single and of batch overtime have in common.

interface Row {
  appId: string
  taskId?: string
  processInstance: string
  statusTran: string
  color: string
}

export interface OvertimeApplicationRow extends Row {
  appStatus: string
  prefix?: string
  suffix?: string
  approveList?: { assigneeEmployeeName: string }[]
}

export interface OvertimeApprovalRow extends Row {
  employeeName: string
  uuid?: string
  i18nValue: string
  inputDate?: string
  stayTime?: { Day?: number, Hour?: number, Minute?: number }
  taskApproveOperaTran?: string
  bizStatusDto?: { prefix?: string, suffix?: string }
}

/**
 * A row without a taskId yields an empty string, so the reference holds three strings in any case.
 */
export const taskRefOf = ({ appId, taskId = '', processInstance }: Row) => ({ appId, taskId, processInstance })

/** Under way, only those are named for whom an application waits. */
export function waitingOf({ appStatus, prefix, suffix, approveList }: OvertimeApplicationRow, appResult: AppResult) {
  // For "UC" and "Rebut" this is false, and names stays empty even if approveList is filled.
  const isNamed = appResult === 'C' || ['Processing', 'Operationing'].includes(appStatus)
  // The && binds first, so both an unnamed state and a missing list end in an empty array that map
  // can take.
  const people = isNamed && approveList || []
  return { prefix: prefix ?? '', names: firstOf(people.map(({ assigneeEmployeeName }) => assigneeEmployeeName)) ?? '', suffix: suffix ?? '' }
}

/** Who asks, since when, and how it stands. */
export function approvalHead(row: OvertimeApprovalRow): Pick<ApprovalRow, 'taskRef' | 'uuid' | 'employeeName' | 'type' | 'dates' | 'status'> {
  const { Day, Hour, Minute } = row.stayTime ?? {}
  // The server's own words are used only if both prefix and suffix are there; with one alone, the
  // stay time is worded instead.
  const { prefix, suffix } = row.bizStatusDto ?? {}
  return {
    taskRef: taskRefOf(row),
    uuid: row.uuid ?? '',
    employeeName: row.employeeName,
    type: row.i18nValue,
    dates: [toMinute(row.inputDate), prefix && suffix ? prefix + suffix : waitingText(Day, Hour, Minute)],
    status: { text: row.taskApproveOperaTran ?? row.statusTran, color: row.color },
  }
}

export const applicationCalls = (home: string): Pick<Applications, 'years' | 'readYears' | 'call'> => ({
  years: appResult => ({ url: `${home}/mbGetMyApplyYear`, type: 'GET', data: { appResult } }),
  readYears,
  call: ({ appResult, year }, page) => ({
    url: `${home}/mbGetMyApply`,
    type: 'GET',
    data: { appResult, show: true, applyYear: year, page, pageSize: 10, list: '' },
  }),
})
