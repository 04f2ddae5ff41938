import { toDay } from '@/common/dates'
import { bodyName, type Editor, type RecordField, type RecordSection, type Row, type RowState, type RowStatus, textName, valueName } from './definition'

function readFlag(value: unknown, { no, absentIsYes }: RecordField, editor: Editor): boolean {
  if (editor === 'direct')
    return value !== no
  return absentIsYes && editor === 'request' ? value !== '0' && value !== 0 && value !== '' : String(value) === '1'
}

/** A day that the server sends as milliseconds, also in a text, or with a time behind it. */
export function readDay(value: unknown): string {
  const text = String(value ?? '')
  return /^-?\d+$/.test(text) ? toDay(new Date(Number(text))) : text.slice(0, 10)
}

/** A copy of the server's record in which flags are yes or no and each value is as its editor wants it. */
export function readRow(section: RecordSection, record: Row, editor: Editor): Row {
  const row = { ...record }
  for (const field of section.fields) {
    const name = valueName(field, editor)
    if (field.read)
      row[name] = field.read(row[name], editor)
    else if (field.kind === 'flag')
      row[name] = readFlag(row[name], field, editor)
  }
  return row
}

/** A row of an application, with the row that it changes. */
interface ChangedRow extends Row { status?: RowStatus, v6?: Row, batchId?: string }

export function stateOf(section: RecordSection, record: Row, editor: Editor): RowState {
  if (editor !== 'table') {
    const base = readRow(section, record, editor)
    return { key: String(record[editor === 'direct' ? section.rowId : 'id']), data: { ...base }, base, status: '', isOpen: false }
  }
  const { status: sentStatus, v6: changed, batchId, ...current } = record as ChangedRow
  const status = sentStatus ?? 'noedit'
  const v6 = changed ?? {}
  const base = status === 'add' ? undefined : readRow(section, v6, editor)
  const data = readRow(section, current, editor)
  // What is to go away shows what it was, and is just that again once restored.
  if (status === 'delete')
    Object.assign(data, base)
  return { key: batchId ?? String(record.id), data, base, status, stored: v6.status as RowStatus, isOpen: false }
}

const fileNames = ({ file }: RecordSection) => file ? [file.name, file.uuid] : []

/** What a new row starts with: its entries in the server's order, and nothing in them. */
export function blankRow(section: RecordSection, editor: Editor, others: RowState[]): Row {
  const empty = editor === 'direct'
    ? [...section.fields.flatMap(field => [valueName(field, editor), textName(field, editor)]), ...fileNames(section)]
    : editor === 'table' ? section.addedInTable ?? section.added : section.added
  const flags = section.fields.filter(({ kind }) => kind === 'flag').map(field => [valueName(field, editor), false])
  return { ...Object.fromEntries(empty.map(name => [name, ''])), ...Object.fromEntries(flags), ...section.blank?.(others) }
}

/** Fields that somebody can type or pick. */
function editedNames(section: RecordSection, editor: Editor): string[] {
  return [
    ...section.fields.filter(({ kind }) => kind !== 'derived')
      .flatMap(field => [valueName(field, editor), textName(field, editor), ...Object.keys(field.brings ?? {})]),
    ...fileNames(section),
  ]
}

/** A freshly loaded row with what was typed into it since `before`. */
export function keepEdits(section: RecordSection, editor: Editor, fresh: Row, typed: Row, before: Row): Row {
  const changed = editedNames(section, editor).filter(name => typed[name] !== before[name])
  return { ...fresh, ...Object.fromEntries(changed.map(name => [name, typed[name]])) }
}

export const isBlank = (section: RecordSection, editor: Editor, { data }: RowState, others: RowState[]) =>
  JSON.stringify(data) === JSON.stringify(blankRow(section, editor, others))

/** What a row is saved with at once: keys, under the names of the call. */
export function bodyOf(section: RecordSection, { data, base }: RowState): object {
  const fields = section.fields.map((field) => {
    const value = data[valueName(field, 'direct')]
    return [bodyName(field), field.kind === 'flag' ? Number(Boolean(value)) : value]
  })
  const files = section.file ? [section.file.name, section.file.uuid].map(name => [name, data[name]]) : []
  const carried = Object.entries(section.carried ?? {}).map(([name, body]) => [body, data[name]])
  return { ...Object.fromEntries([...fields, ...files, ...carried]), ...base && { id: base[section.rowId] } }
}
