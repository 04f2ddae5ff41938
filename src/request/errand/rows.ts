/*
 * Turns errand rows from the server into the rows that the lists of applications and approvals
 * show. An application's waiting line depends on its status: while it is under way the deciders
 * are named, afterwards those who have decided. Nothing is fetched or kept here.
 */
import { detailLines } from '@/common/applyDetail'
import { listNames } from '@/common/language'
import { t } from '@/session/messages'
import type { ApplicationRow } from '../definition'
import { firstOf, type HubApprovalRow, hubApprovalRow } from '../genericLists'
import { rowRights } from '../rowRights'

/**
 * The two spellings are different fields: deciders reads employeeName, while waitingOf reads
 * employeename once the errand is no longer under way.
 */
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

export interface ErrandRow {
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

export const taskRefOf = ({ appId, taskId = '', processInstance }: Pick<ErrandRow, 'appId' | 'taskId' | 'processInstance'>) =>
  ({ appId, taskId, processInstance })

/** One name, or the first one and how many there are. */
function deciders(people: Person[]): string {
  // Needs at least one person, as the first is taken apart at once; waitingOf returns early for an
  // empty list.
  const [{ employeeName = '', employeeNo, peopleNum }] = people
  // A single entry can stand for several people: a peopleNum of '3' shows the name followed by the
  // count. A missing peopleNum becomes NaN, which is not above 1, so the plain name is used.
  if (people.length === 1 && (employeeName || employeeNo) && Number(peopleNum) > 1)
    return `${employeeName} ${t('my-apply_more')} ${peopleNum} ${t('my-apply_persons')}`
  return firstOf(people.map(({ employeeName = '' }) => employeeName))
}

/** Whom an errand waits for, or who had the last word. */
function waitingOf({ appstatus, statusList }: Pick<ErrandRow, 'appstatus' | 'statusList'>): ApplicationRow['waiting'] {
  const people = statusList ?? []
  if (people.length === 0)
    return undefined
  // The first entry's prefix and suffix frame the whole list of names.
  const { prefix = '', suffix = '' } = people[0]
  const isWaiting = ['Processing', 'Operationing'].includes(appstatus)
  // Falling back to an empty array makes flatMap drop people without a name.
  return { prefix, suffix, names: isWaiting ? deciders(people) : listNames(people.flatMap(({ employeename }) => employeename ?? [])) }
}

export const applicationRow = (row: ErrandRow): ApplicationRow => ({
  taskRef: taskRefOf(row),
  heading: row.date,
  lines: detailLines(row.applydetail),
  waiting: waitingOf(row),
  status: { text: row.appstatusLang, color: row.appstatusColor },
})

export const approvalRow = (row: HubApprovalRow & ErrandRow & { isCommentEmpty?: number }) => ({
  ...hubApprovalRow(row),
  formKey: 'pubrls',
  taskRef: taskRefOf(row),
  ...rowRights(row, { appId: row.appId, bizTypeKey: 'pubrls', processInstance: row.processInstanceId, taskId: row.taskId ?? '' }),
})
