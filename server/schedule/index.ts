/*
 * Serves the calendar: a list of days, the choices for a new entry, and adding and editing. The
 * list joins entries written by hand with approved leave and overtime, which are read from their
 * own workflows on each call and never stored as entries. Both kinds are first brought to the same
 * fields, so one function can spread them over their days. Writing goes through a common check and
 * then into the store in entries.ts.
 */
import { type Call, defineFeature, ok, refuse } from '../kit/feature'
import { inLang, type Text } from '../language'
import { leaveTypeByCode } from '../leave/types'
import { leaveProcess } from '../leave/process'
import { overtimeProcess } from '../overtime/process'
import { typeName } from '../overtime/types'
import { applicationsOf } from '../workflow/engine'
import { daysOf, entriesOf, entryById, entryTypes, faultsOf, store, urgencies } from './entries'
import { seedSchedule } from './seed'
import { texts } from './texts'

const approved = ({ status }: { status: string }) => status === 'Completed'

/** Leave and overtime stand in the calendar once they are approved. */
function requestRows({ user, lang }: Call) {
  const leaves = applicationsOf(user, leaveProcess).filter(approved).map(({ appId, form }) => ({
    id: appId,
    sTypeKey: 'Leave',
    schedTitle: inLang(leaveTypeByCode(form.leaveCode)!.name, lang),
    schedContent: form.remark,
    startDatetime: form.startDate,
    endDatetime: form.endDate,
  }))
  // Date and time are joined into the form that entries use, so "2031-05-30" and "19:00" become
  // "2031-05-30 19:00:00.0". Both ends get the shift date. If the end time is earlier than the
  // start, daysOf still yields the first day.
  const overtimes = applicationsOf(user, overtimeProcess).filter(approved).map(({ appId, form }) => ({
    id: appId,
    sTypeKey: 'OT',
    schedTitle: form.otReason || inLang(typeName(form.otType), lang),
    schedContent: form.otReason,
    startDatetime: `${form.shiftDate} ${form.otStartTime}:00.0`,
    endDatetime: `${form.shiftDate} ${form.otEndTime}:00.0`,
  }))
  return [...leaves, ...overtimes]
}

/** What lasts several days comes once for each. */
function listView(call: Call) {
  const { startDate, endDate } = call.query
  // Each row keeps its full start and end, which an edit sends back, and gains the same clock
  // times set on the single day. Character 11 is where the time begins, after "yyyy-MM-dd ".
  const rows = [...entriesOf(call.user), ...requestRows(call)].flatMap(row => daysOf(row, startDate, endDate).map(day => ({
    ...row,
    startDateTimeDetail: `${day} ${row.startDatetime.slice(11)}`,
    endDateTimeDetail: `${day} ${row.endDatetime.slice(11)}`,
  })))
  // With year first and fixed widths, order as text is order in time.
  return ok(rows.sort((a, b) => a.startDateTimeDetail.localeCompare(b.startDateTimeDetail)))
}

/** The types of the rows that nobody writes by hand are listed, too. */
const allTypes: { key: string, name: Text }[] = [...entryTypes, { key: 'OT', name: overtimeProcess.name }, { key: 'Leave', name: leaveProcess.name }]

/**
 * Without an id, store takes its default and makes a new one; with an id, it replaces that entry
 * as a whole. If there are faults, all are returned joined by ";" and nothing is stored.
 */
function save({ user, body }: Call, id?: string) {
  const faults = faultsOf(body)
  if (faults.length > 0)
    return refuse(faults.join(';'))
  store(body, user, id)
  return ok()
}

defineFeature({
  texts,
  seed: seedSchedule,

  routes: {
    'GET /biz/schedDaily/mbfindListView': listView,
    'GET /biz/schedType/selectTypeByLangId': ({ lang }) => ok(allTypes.map(({ key, name }) => ({ sTypeKey: key, sTypeName: inLang(name, lang) }))),
    'GET /biz/urgent/selectUrgent': ({ lang }) => ok(urgencies.map(({ key, name }) => ({ urgentkey: key, urgentName: inLang(name, lang) }))),
    'POST /biz/schedDaily/addDaily': call => save(call),
    'POST /biz/schedDaily/editDaily': (call) => {
      const entry = entryById(call.body.id)
      // An unknown id gives undefined, which equals no employee number, so it gets the same
      // refusal as somebody else's entry. Because only the maker gets through, the entry keeps its
      // maker when it is stored again.
      return entry?.createrNo === call.user.employeeNo ? save(call, entry.id) : refuse('schedule_not-yours')
    },
  },
})
