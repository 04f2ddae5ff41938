/*
 * Turns the rows of the user's own applications into those the hub shows. waitingOf looks at the
 * state of a row and names either the people it waits for, through waitingNames, or those who have
 * decided.
 */
import { detailLines } from '@/common/applyDetail'
import { listNames } from '@/common/language'
import { t } from '@/session/messages'
import type { ApplicationRow } from './definition'
import { firstOf } from './genericLists'

// The user's own subsidies and errands, which name those who have to decide and those who have decided.

interface Decider {
  prefix?: string
  suffix?: string
  /** Who has it now, and how many more could decide. */
  employeeName?: string
  peopleNum?: number | string
  /** Who has decided. */
  employeename?: string
}

interface Ids {
  appId: string
  taskId?: string
  processInstance: string
}

export interface MyRow extends Ids {
  date: string
  applydetail?: string
  appstatus: string
  appstatusLang: string
  appstatusColor: string
  statusList?: Decider[]
}

/**
 * Null, undefined and empty text all become "" as the task id.
 */
export const taskRefOf = ({ appId, taskId, processInstance }: Ids) => ({ appId, taskId: taskId || '', processInstance })

/**
 * Needs at least one entry, which waitingOf makes sure of.
 */
function waitingNames(people: Decider[]): string {
  const [{ employeeName = '', peopleNum }] = people
  // A single entry can stand for several people: with peopleNum 3 its name is followed by that
  // number. With more entries, firstOf counts the entries instead.
  if (people.length === 1 && Number(peopleNum) > 1)
    return `${employeeName} ${t('my-apply_more')} ${peopleNum} ${t('my-apply_persons')}`
  return firstOf(people.map(({ employeeName = '' }) => employeeName))
}

function waitingOf({ appstatus, statusList }: MyRow): ApplicationRow['waiting'] {
  const people = statusList ?? []
  if (people.length === 0)
    return undefined
  const { prefix = '', suffix = '' } = people[0]
  // In any state but these two, the names are read from employeename, not employeeName.
  const isWaiting = ['Processing', 'Operationing'].includes(appstatus)
  // Entries without an employeename fall out of the list, since flatMap adds nothing for an empty
  // array.
  return { prefix, suffix, names: isWaiting ? waitingNames(people) : listNames(people.flatMap(({ employeename }) => employeename ?? [])) }
}

export const myRow = (row: MyRow): ApplicationRow => ({
  taskRef: taskRefOf(row),
  heading: row.date,
  lines: detailLines(row.applydetail),
  waiting: waitingOf(row),
  status: { text: row.appstatusLang, color: row.appstatusColor },
})
