import { nextTick } from 'vue'
import { ajax } from '@/common/request'
import { boundsOf } from './month'

/** A position's month, as an application plans it. */
export interface RosterQuery {
  /** Empty for a new application. */
  appId: string
  position: string | number
  /** "yyyy-MM" */
  month: string
}

export interface RosterRow {
  employeeNo: string
  employeeName: string
  uuid?: string
  department?: string
  workHourAll: number | string
}

export interface Roster {
  /** What everybody has to come to in the month. */
  specifiedHours: number | string
  list?: RosterRow[]
}

/** What the month view of a person is told. */
export interface RosterPerson extends RosterRow {
  appId: string
  /** "yyyy-MM" */
  targetDate: string
  isEdit: boolean
}

export interface Position { orgUnitId: string | number, orgUnitName: string }

const MENU = 'apply-adminscheduling'

const keyOf = ({ appId, position, month }: RosterQuery) => [appId, position, month].join(' ')

/** The roster last asked for, there or on its way. */
let last: { key: string, roster: Promise<Roster | undefined> } | undefined

/** The shift last saved, done or on its way. */
let change: Promise<unknown> = Promise.resolve()

/** Saves one day of a person. Whoever reads a roster meanwhile waits for it, as the hours change. */
export function changeDay(day: { appId: string, employeeNo: string, shiftDate: string, shiftPolicy: string }) {
  const answer = ajax({ url: '/workflow/adminscheduling/addAppData', data: day })
  change = answer
  return answer
}

async function fetchRoster({ appId, position, month }: RosterQuery): Promise<Roster | undefined> {
  await change
  const { startDate, endDate, totalDay } = boundsOf(month)
  const answer = await ajax<Roster | undefined>({
    url: '/biz/io_admin_scheduling/getMbList',
    data: {
      appId,
      atPeriodKey: '',
      endDate,
      filterEmployees: [],
      isExportData: true,
      isHistory: 0,
      peopleList: [],
      position,
      searchLevel: [],
      startDate,
      totalDay,
      __menukey: MENU,
    },
  })
  return answer.done ? answer.data ?? { specifiedHours: 0 } : undefined
}

export function loadRoster(query: RosterQuery): Promise<Roster | undefined> {
  last = { key: keyOf(query), roster: fetchRoster(query) }
  return last.roster
}

export const isBelow = (row: RosterRow, { specifiedHours }: Roster) => Number(row.workHourAll) < Number(specifiedHours)

let positions: Promise<Position[] | undefined> = Promise.resolve(undefined)

/** Nothing when the server does not tell. */
export function loadPositions(): Promise<Position[] | undefined> {
  positions = fetchPositions()
  return positions
}

/** Whether somebody has too few hours. Waits for a roster that is on its way, and asks again for one that did not come. */
export async function hasShortfall(query: RosterQuery): Promise<boolean> {
  // As soon as the positions are there, a new application has the first of them.
  if (!query.position)
    await positions.then(() => nextTick())
  if (!query.position)
    return false
  const roster = (last?.key === keyOf(query) ? await last.roster : undefined) ?? await loadRoster(query)
  return (roster?.list ?? []).some(row => isBelow(row, roster!))
}

async function fetchPositions(): Promise<Position[] | undefined> {
  const answer = await ajax<Position[] | undefined>({
    url: '/workflow/adminscheduling/findPosition',
    type: 'GET',
    data: { page: 1, pageSize: 999999, content: '', orderDir: '', orderName: '', __menukey: MENU },
    noLoading: true,
  })
  return answer.done ? answer.data ?? [] : undefined
}
