/*
 * Builds the requests for lists of applications and approvals, and turns the rows that come back
 * into those the hub shows. genericLists asks the shared workflow addresses, homeLists an address
 * of the feature's own; both name hubApplicationRow and hubApprovalRow as the converters of their
 * rows. Applications are narrowed by year and by sub-tab, approvals by a search text. Paged
 * requests ask for ten rows and whileFull compares with the same ten, so page size and limit have
 * to change together.
 */
import type { RequestOptions } from '@/common/request'
import { listNames } from '@/common/language'
import { waitingText } from '@/common/waiting'
import { detailLines } from '@/common/applyDetail'
import { t } from '@/session/messages'
import type { ApplicationRow, Applications, ApprovalRow, Approvals, AppResult } from './definition'

/** Rows as the lists of cars, dormitories, trips and record changes have them. */
export interface HubApplicationRow {
  appId: string
  formKey: string
  date: string
  applydetail: string
  appstatusLang: string
  appstatusColor: string
  /**
   * The first entry gives prefix and suffix for the whole list; missing or empty means that the
   * row says nothing about waiting.
   */
  statusList?: { prefix: string, employeeName: string, suffix: string }[]
}

export interface HubApprovalRow {
  appId: string
  taskId: string
  processInstanceId: string
  /**
   * Serves twice: as the form key of the row, and as templateId in what a decision sends.
   */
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
  /**
   * While this is empty or missing, the waiting time is shown in its place.
   */
  approvalDate?: string
  /**
   * Compared strictly with 1, like the two below: the text "1" or true would not open the action.
   */
  isApprove: number
  isReject: number
  isBatchApprove: number
}

/** The first of several people, and how many there are. */
export const firstOf = (names: string[]) => names.length > 1 ? `${names[0]} ${t('more')} ${names.length} ${t('person')}` : names[0]

/**
 * Names everybody in statusList between the prefix and suffix of the first entry, so differing
 * prefixes further down are not shown.
 */
export function hubApplicationRow(row: HubApplicationRow): ApplicationRow {
  const people = row.statusList ?? []
  return {
    formKey: row.formKey,
    taskRef: { appId: row.appId },
    heading: row.date,
    lines: detailLines(row.applydetail),
    waiting: people.length > 0
      ? { prefix: people[0].prefix, names: listNames(people.map(({ employeeName }) => employeeName)), suffix: people[0].suffix }
      : undefined,
    status: { text: row.appstatusLang, color: row.appstatusColor },
  }
}

/**
 * Prefers the user's own decision to the state of the application, for text and color separately.
 * The row counts for the list of all when it can be agreed to or rejected; being selectable in a
 * batch is not enough.
 */
export function hubApprovalRow(row: HubApprovalRow): ApprovalRow {
  // The defaults keep the ids of a decision as text. They replace undefined but not null, and
  // formKey below reads applyname without the default.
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
    isInAll: row.isApprove === 1 || row.isReject === 1,
    decision: { processInstance, appId, wfTaskComment: '', taskId, templateId },
    batchItem: { appId, processInstance, taskId, templateId },
  }
}

/** A row in a batch, for features that want no more than this. */
export const taskIds = ({ appId, taskId = '', processInstanceId: processInstance }: HubApprovalRow) => ({ appId, processInstance, taskId })

/** Whether another page is worth asking for, where the total is not to be relied on: while the last page was full. */
export const whileFull = ({ total, lastCount }: { total: number, lastCount: number }) => total > 10 && lastCount >= 10

/**
 * Spread into the data of both workflow lists, applications and approvals.
 */
const NEWEST_FIRST = { orderName: 'STARTTIME', orderDir: 'desc' }

/** Years as they come, for one of the sub-tabs. */
export const readYears = (years: unknown) => (years as (string | number)[] | undefined ?? []).map(String)

/** The lists that the workflow itself keeps, for features that have no lists of their own. */
export function genericLists(yearsUrl: string, batchUrl: string): { applications: Applications, approvals: Approvals } {
  // Shared by pending and done. The menu key and the order come after the caller's data, so a
  // caller cannot replace them.
  const approvalList = (data: object): RequestOptions => ({
    url: '/workflow/workflow/getMbCommonSelfApproval',
    type: 'GET',
    data: { ...data, __menukey: 'my-approval', ...NEWEST_FIRST },
  })
  return {
    applications: {
      // The sub-tab goes along as appResult, so each answer holds the years of that sub-tab alone
      // and readYears need not choose.
      years: (appResult, start) => ({
        url: yearsUrl,
        type: 'GET',
        data: { processDefinitionKey: start.showname, tempId: start.applyname, appResult },
      }),
      readYears,
      // The sub-tab is sent twice, as appResult and in words: "UC" goes with "Processing", any
      // other value with "Completed".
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
        // Everything pending is asked for as one page of up to 10000 rows; with no hasMore beside
        // it, the page argument is left unused.
        call: ({ start, search }) => approvalList({ processDefinitionKey: start.showname, searchStr: search, myapprovalstatus: 'UC', page: 1, pageSize: 10000 }),
        row: hubApprovalRow,
      },
      done: {
        // Differs from pending by "C" and by real pages of ten: after 10 rows of 25 another page
        // is asked for, after the last 5 none.
        call: ({ start, search }, page) => approvalList({ processDefinitionKey: start.showname, searchStr: search, myapprovalstatus: 'C', page, pageSize: 10 }),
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

/** One answer holds the years of both sub-tabs. */
export interface BothYears { underwayApplyYearList?: (string | number)[], completedApplyYearList?: (string | number)[] }

/**
 * Any result but "UC" takes the completed years. A missing answer or list ends as an empty one
 * through readYears.
 */
export const readBothYears = (data: BothYears | undefined, appResult: AppResult) =>
  readYears(appResult === 'UC' ? data?.underwayApplyYearList : data?.completedApplyYearList)

/**
 * The lists that a feature keeps under an address of its own, with the same names each time.
 *
 *     const lists = homeLists('/biz/MbBusiness')
 */
export function homeLists(home: string, yearsUrl = `${home}/queryApplyYear`): { applications: Applications, approvals: Pick<Approvals, 'pending' | 'done'> } {
  // The addresses for agreeing and rejecting are not part of the result, as its type says; a
  // feature has to add them itself.
  return {
    applications: {
      // Leaves appResult out of the request, because one answer serves both sub-tabs and
      // readBothYears picks from it.
      years: (_, start) => ({ url: yearsUrl, type: 'GET', data: { processDefinitionKey: start.showname, tempId: start.applyname } }),
      readYears: readBothYears,
      keepsYears: true,
      // The sub-tab is in the address instead of the data: with the home "/biz/MbBusiness", "UC"
      // asks "/biz/MbBusiness/queryUnderwayApplyList".
      call: ({ appResult, year, start }, page) => ({
        url: `${home}/query${appResult === 'UC' ? 'Underway' : 'Completed'}ApplyList`,
        type: 'GET',
        data: { page, pageSize: 10, processDefinitionKey: start.showname, year, __menukey: 'my-apply' },
      }),
      hasMore: whileFull,
      row: hubApplicationRow,
    },
    approvals: {
      pending: {
        // Sends no page and has no hasMore, so one answer has to bring all the pending rows.
        call: ({ start, search }) => ({
          url: `${home}/queryApprovePendingList`,
          type: 'GET',
          data: { processDefinitionKey: start.showname, searchStr: search, __menukey: 'my-approval' },
        }),
        row: hubApprovalRow,
      },
      done: {
        call: ({ start, search }, page) => ({
          url: `${home}/queryApprovalCompletedList`,
          type: 'GET',
          data: { page, pageSize: 10, processDefinitionKey: start.showname, searchStr: search, __menukey: 'my-approval' },
        }),
        hasMore: whileFull,
        row: hubApprovalRow,
      },
    },
  }
}
