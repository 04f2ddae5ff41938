import type { Employee } from '../company/people'
import { sectionByKey, type StoredRow, type StoredSection } from './section'

const store = new Map<string, StoredRow[]>()
let lastId = 0

const newId = () => `R${++lastId}`

function number(rows: StoredRow[], { numbered }: StoredSection): void {
  if (numbered)
    rows.forEach((row, index) => row[numbered] = rows.length - index)
}

/** The rows of somebody's section, which can be changed in place. */
export function recordRows(person: Employee, section: StoredSection): StoredRow[] {
  const key = `${person.employeeNo} ${section.groupKey}`
  if (!store.has(key)) {
    store.set(key, section.samples(person).map(row => ({ ...row, id: newId() })))
    number(store.get(key)!, section)
  }
  return store.get(key)!
}

export function addRow(person: Employee, section: StoredSection, row: Record<string, unknown>): void {
  const rows = recordRows(person, section)
  // What nobody has filled in is still a field of the row.
  const empty = Object.fromEntries(section.fields.map(({ name }) => [name, '']))
  rows.unshift({ ...empty, ...row, id: newId() })
  number(rows, section)
}

export function removeRow(person: Employee, section: StoredSection, row: StoredRow): void {
  const rows = recordRows(person, section)
  rows.splice(rows.indexOf(row), 1)
  number(rows, section)
}

/** One field of one row, as a change application sends it. */
export interface SentEntry {
  ppid: string | number
  status: 'add' | 'delete' | 'edit' | 'noedit'
  fieldName: string
  oldValue: unknown
  newValue: unknown
}

/** Numbers of flags are kept as the texts that rows have. */
const kept = (section: StoredSection, { fieldName, newValue }: SentEntry) =>
  section.fields.find(({ name }) => name === fieldName)?.flag ? String(Number(newValue) || 0) : newValue

const fieldsOf = (section: StoredSection, entries: SentEntry[]) => Object.fromEntries(entries.map(entry => [entry.fieldName, kept(section, entry)]))

/** Carries out an approved change. */
export function applyChange(person: Employee, groupKey: string, changes: SentEntry[][]): void {
  const section = sectionByKey(groupKey)!
  for (const entries of changes) {
    const [{ status, ppid }] = entries
    const row = recordRows(person, section).find(({ id }) => id === String(ppid))
    if (status === 'add')
      addRow(person, section, fieldsOf(section, entries))
    else if (row && status === 'delete')
      removeRow(person, section, row)
    else if (row && status === 'edit')
      Object.assign(row, fieldsOf(section, entries))
  }
  number(recordRows(person, section), section)
}

/** The rows of an application, each with what it was before. */
export function changedRows(section: StoredSection, changes: SentEntry[][], appId: string): { row: Record<string, unknown>, before: Record<string, unknown> }[] {
  return changes.map((entries, index) => {
    const [{ status, ppid }] = entries
    const id = status === 'add' ? `${appId}-${index}` : String(ppid)
    const old = Object.fromEntries(entries.map(entry => [entry.fieldName, kept(section, { ...entry, newValue: entry.oldValue })]))
    return {
      row: { id, ...fieldsOf(section, entries), status, batchId: `${appId}-${index}` },
      before: status === 'add' ? { status } : { id, ...old, status },
    }
  })
}
