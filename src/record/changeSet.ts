import { type Editor, type RecordSection, type Row, type RowState, textName, valueName } from './definition'

/** What a change application says of one field of one row. */
export interface ChangeEntry {
  /** The row's id; 0 for an added one. */
  ppid: unknown
  status: 'add' | 'delete' | 'edit' | 'noedit'
  fieldName: string
  oldValue: unknown
  newValue: unknown
}

const OF_THE_APP = ['id', 'employee_no', 'status', 'v6', 'batchId']

/** Whether a field of a row is part of a change. */
function admits(section: RecordSection, name: string): boolean {
  if (section.sendsOnlyAdded)
    return section.added.includes(name)
  const texts = section.fields.map(field => field.kind === 'flag' ? `${field.name}_name` : textName(field, 'request'))
  const values = section.fields.map(field => field.name)
  return !OF_THE_APP.includes(name) && !section.unsent?.includes(name) && (values.includes(name) || !texts.includes(name))
}

/** The server mixes numbers, texts and missing values: "1" equals 1 and true, and an empty text equals 0 and false. */
function isSame(old: unknown, value: unknown): boolean {
  return old == value
}

function isSameNumber(old: unknown, value: unknown): boolean {
  const [first, second] = [old, value].map(text => Number.parseFloat(String(text ?? '')))
  return Number.isNaN(first) && Number.isNaN(second) ? isSame(old, value) : first === second
}

/** Whether a field means something else than before. The change set and the marks of the table agree on it. */
export function differs(section: RecordSection, name: string, old: unknown, value: unknown): boolean {
  return !(section.numbers?.includes(name) ? isSameNumber(old, value) : isSame(old, value))
}

function entriesOf(section: RecordSection, row: Row, entry: (name: string) => Omit<ChangeEntry, 'fieldName'>): ChangeEntry[] {
  const flags = section.fields.filter(({ kind }) => kind === 'flag').map(({ name }) => name)
  const sent = (name: string, value: unknown) => flags.includes(name) && typeof value === 'boolean' ? Number(value) : value
  return Object.keys(row).filter(name => admits(section, name)).map((fieldName) => {
    const { oldValue, newValue, ...rest } = entry(fieldName)
    return { ...rest, fieldName, oldValue: sent(fieldName, oldValue), newValue: sent(fieldName, newValue) }
  })
}

function changeOf(section: RecordSection, { data, base, status }: RowState): ChangeEntry[] {
  if (status === 'add')
    return entriesOf(section, data, name => ({ ppid: 0, status, oldValue: '', newValue: data[name] }))
  if (!base)
    return []
  if (status === 'delete')
    return entriesOf(section, base, name => ({ ppid: base.id, status, oldValue: base[name], newValue: '' }))
  const isChanged = Object.keys(base).some(name => admits(section, name) && differs(section, name, base[name], data[name]))
  return entriesOf(section, base, name => ({
    ppid: base.id,
    status: isChanged ? 'edit' : 'noedit',
    oldValue: base[name],
    newValue: data[name],
  }))
}

/** All rows of a section as a change application carries them; nothing when they are as they were. */
export function changeSet(section: RecordSection, rows: RowState[]): ChangeEntry[][] | undefined {
  const changes = rows.map(row => changeOf(section, row)).filter(entries => entries.length > 0)
  return changes.some(([{ status }]) => status !== 'noedit') ? changes : undefined
}

const isMissing = (value: unknown, zeroCounts = false) => !value && !(zeroCounts && value === 0)

/** Only the days count. */
const isBefore = (day: unknown, other: unknown) => String(day).slice(0, 10) < String(other).slice(0, 10)

/** A decimal number, with or without an exponent and blanks around it. */
export const isNumeric = (value: unknown) => /^\s*[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?\s*$/i.test(String(value))

/** The first thing that is missing or wrong in a row, as message keys. */
export function faultOf(section: RecordSection, row: Row, editor: Editor): string | string[] | undefined {
  const valueOf = (name: string) => row[valueName(section.fields.find(field => field.name === name)!, editor)]
  for (const field of section.fields) {
    const value = valueOf(field.name)
    const required = typeof field.required === 'object' ? field.required[editor] : field.required
    if (required && isMissing(value, field.zeroCounts))
      return required
    const other = field.notBefore && valueOf(field.notBefore.field)
    if (value && other && isBefore(value, other))
      return field.notBefore!.message
    if (field.isNumber && value && !isNumeric(value))
      return [field.label, 'personal-info_number_please']
    const fault = field.check?.(value, row)
    if (fault)
      return fault
  }
}
