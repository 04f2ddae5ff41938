/*
 * Files sample applications for changes to the record, so that the manager has some to decide on.
 * Changes to single fields are lists of old and new values, while a change to a section with rows
 * describes them row by row through rowChange. The last application is settled straight away, as
 * one sent back to its applicant.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF } from '../files/samples'
import { addDays, dayOf } from '../kit/time'
import { file, lin, manager, minutesAgo, person, settle } from '../workflow/sample'
import { recordProcess } from './process'
import { recordRows, type SentEntry } from './rows'
import { sectionByKey, type StoredRow } from './section'

const field = (fieldName: string, oldValue: string, newValue: string) => ({ fieldName, oldValue, newValue })

/** A row of a change: new without `before`, removed without `after`. */
function rowChange(before: StoredRow | undefined, after: Record<string, unknown> | undefined): SentEntry[] {
  // A new row has no id yet and goes out with 0.
  const { id, ...old } = before ?? { id: 0 }
  // An empty object is not the same as none: it means the row stays as it is, while undefined
  // removes it.
  const status = !before ? 'add' : !after ? 'delete' : Object.keys(after).length > 0 ? 'edit' : 'noedit'
  // The changes are laid over the old row, so a field left out keeps its value. For a removed row
  // this stays empty, and so do the new values.
  const now: Record<string, unknown> = after ? { ...old, ...after } : {}
  return Object.keys({ ...old, ...after }).map(fieldName => ({
    ppid: id,
    status,
    fieldName,
    oldValue: (old as Record<string, unknown>)[fieldName] ?? '',
    newValue: now[fieldName] ?? '',
  }))
}

/** Of three appraisals one gets another score and paper, one goes and one stays; a fourth is new. */
function appraisals(applicant: Employee): SentEntry[][] {
  // Takes the rows by position, which relies on recordRows giving three of them for this
  // applicant.
  const [last, former, first] = recordRows(applicant, sectionByKey('performance')!)
  const added = { attachment: '', attachmentfile: '', comment: '季度评估', complete_date: dayOf(addDays(new Date(), -3)), rating: 'B', remark_p1: '86' }
  return [
    rowChange(undefined, added),
    rowChange(last, { remark_p1: '94', attachment: '评估表（签字）.pdf', attachmentfile: SAMPLE_PDF }),
    rowChange(former, undefined),
    rowChange(first, {}),
  ]
}

/** What waits for the manager, and one that came back. */
export function seedRecord(): void {
  // The old values repeat the defaults that valuesOf puts on record.
  const contacts = [field('emergency_contact_name1', '林建华', '林美'), field('emergency_contact_no1', '13900139000', '13700137000')]
  file(recordProcess, person('E1009'), { groupKey: 'spouseInfo', valueList: contacts, attachment: [], remark: '父亲换了号码' }, minutesAgo(140))
  // A choice travels as its key, so the city goes from 'zj' to 'sh'.
  const moved = [field('address', '滨江路 18 号 3 幢 602 室', '海棠路 5 号 1201 室'), field('address_city', 'zj', 'sh')]
  file(recordProcess, person('E1010'), { groupKey: 'personInfo', valueList: moved, attachment: [], remark: '搬家' }, minutesAgo(420))
  const jiang = person('E1011')
  file(recordProcess, jiang, { groupKey: 'performance', valueList: appraisals(jiang), attachment: '', remark: '补充签字版评估表' }, minutesAgo(800))

  // Filed 3000 minutes ago and settled 2500 minutes ago, so the decision comes 500 minutes after
  // the application.
  const unclear = file(recordProcess, lin, { groupKey: 'base_info', valueList: [field('working_location', 'hq', 'south')], attachment: [], remark: '' }, minutesAgo(3000))
  settle(unclear, manager, 'rebut', minutesAgo(2500), '请写明从哪天起在深圳办公。')
}
