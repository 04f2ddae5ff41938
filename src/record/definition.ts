/** A row under the server's own names; what no field knows travels along. */
export type Row = Record<string, unknown>

/** Saves each row at once; gathers changes and files them together; shows and mends the changes of an application. */
export type Editor = 'direct' | 'request' | 'table'

/** What a choice is picked from: a list in the section's dictionary answer, or an answer of its own. */
export interface Options {
  /** Its name in the answer, where that isn't the list itself. */
  list?: string
  /** A call of its own under "/biz/personalInformation/". */
  path?: string
  key: string
  text: string
  /** Only the entries whose column equals another field's value. */
  within?: { field: string, column: string }
  /** The list depends on another field's value, which this call is sent with. */
  sentWith?: { field: string, parameter: string }
}

type Kind =
  | 'text' | 'longText' | 'day' | 'flag'
  /** Kept as it is typed, with the keys for numbers. */
  | 'number'
  /** Cards keep it as the number that the text begins with, the table as it is typed. */
  | 'amount'
  /** One of a short list, or of a long table that is searched. */
  | 'choice' | 'lookUp'
  /** Follows from other fields. */
  | 'derived'

/**
 * A field of a row. A change application and a direct row often name it apart; a choice has a key and a text,
 * of which the app shows one and sends the other.
 */
export interface RecordField {
  /** In a change application: of the value, or of a choice's key. */
  name: string
  /** In a direct row; the same by default, and for a choice `<name>_key`. */
  direct?: string
  /** Where each shape keeps the text of a key; by default `<name>` in a direct row and `<name>_name` in an application. */
  text?: { direct?: string, change?: string }
  /** In the body of a direct save; the name in camel case by default. */
  body?: string
  label: string
  kind: Kind
  options?: Options
  /** The table of a look-up. */
  table?: string
  /** A direct row says "no" with this text. */
  no?: string
  /** In a change request a flag that the server left out counts as "yes". */
  absentIsYes?: boolean
  /** The message for a missing value, the same for every editor or for some. */
  required?: string | Partial<Record<Editor, string>>
  /** 0 is a value, and not a missing one. */
  zeroCounts?: boolean
  /** Follows the value, such as "%". */
  unit?: string
  /** A day that must not lie before the one of another field. */
  notBefore?: { field: string, message: string }
  /** A text is refused unless it reads as a number. */
  isNumber?: boolean
  /** Whatever else speaks against a value, as one or more message keys. */
  check?(value: unknown, row: Row): string | string[] | undefined
  /** The value as the editor keeps it, where that is not what the server sent. */
  read?(value: unknown, editor: Editor): unknown
  /** Whether a closed card of the record shows it. Open cards and applications show everything. */
  isShown?(row: Row): boolean
  /** What else a picked entry decides: names in the row, each with the entry's column. */
  brings?: Record<string, string>
}

/** The years that a day is chosen from: parents are on record too, and some contracts never end. */
export function yearsFor(day: string): { startYear: number, endYear: number } {
  const stored = Number(/^[1-9]\d{3}/.exec(day)?.[0] ?? 1900)
  return { startYear: Math.min(1900, stored), endYear: Math.max(2100, stored) }
}

export type RowStatus = '' | 'add' | 'edit' | 'delete' | 'noedit'

/** A row in an editor. What the app knows of it stands beside the server's record, never in it. */
export interface RowState {
  /** Tells rows apart; the server's id where it has one. */
  key: string
  data: Row
  /** As the server holds it; nothing for a new row. */
  base?: Row
  status: RowStatus
  /** What the application had made of the row when it was loaded. */
  stored?: RowStatus
  isOpen: boolean
  /** As it was when it was opened. */
  opened?: Row
}

/** One of the sections of the employee record that hold rows. */
export interface RecordSection {
  groupKey: string
  /** Under "/biz/personalInformation/" and "/biz/personalInfoResume/". */
  paths: { direct: string, change: string }
  /** Message keys: of the section, and of a change that changes nothing. */
  titles: { section: string, unchanged: string }
  /** The id of a direct row. */
  rowId: string
  /** In the order of the screen, which is that of the checks. */
  fields: RecordField[]
  /** Under which rows keep a file, as its name and its uuid. */
  file?: { category: string, name: string, uuid: string }
  /** Names of an added row's entries, in the server's order. */
  added: string[]
  /** The same in the table, where that is another order. */
  addedInTable?: string[]
  /** Only these entries are part of a change; by default all that a row brings. */
  sendsOnlyAdded?: boolean
  /** Texts of keys and the like that are no part of a change. */
  unsent?: string[]
  /** Fields of a direct row that no one sees and a save sends back: in the row and in the body. */
  carried?: Record<string, string>
  /** Fields whose texts are compared as numbers. */
  numbers?: string[]
  editMethod?: 'PUT' | 'POST'
  /** What a removal is asked with; by default the row's `id`. */
  removal?(row: Row): object
  /** What an added row starts with beside empty fields. */
  blank?(others: RowState[]): Row
  /** What speaks against adding a row, or restoring or flagging this one, beside the others. */
  admits?(row: Row | undefined, others: RowState[]): string | undefined
}

const camel = (name: string) => name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())

const hasKey = ({ kind }: RecordField) => kind === 'choice' || kind === 'lookUp'

/** Where an editor's rows keep the value of a field. */
export function valueName(field: RecordField, editor: Editor): string {
  if (editor !== 'direct')
    return field.name
  return field.direct ?? (hasKey(field) ? `${field.name}_key` : field.name)
}

/** Where they keep what is shown of it. */
export function textName(field: RecordField, editor: Editor): string {
  if (!hasKey(field))
    return valueName(field, editor)
  return editor === 'direct' ? field.text?.direct ?? field.name : field.text?.change ?? `${field.name}_name`
}

/** The field that decides what this one is picked from. */
export const parentOf = (section: RecordSection, { options }: RecordField) =>
  section.fields.find(({ name }) => name === (options?.within ?? options?.sentWith)?.field)

/** The fields that are picked from what belongs to this one; a pick here empties them. */
export const dependentsOf = (section: RecordSection, field: RecordField) =>
  section.fields.filter(other => parentOf(section, other) === field)

export const bodyName = ({ name, body }: RecordField) => body ?? camel(name)

const sections = import.meta.glob<RecordSection>('./sections/*.ts', { eager: true, import: 'section' })

export const sectionOf = (groupKey: string): RecordSection | undefined =>
  Object.values(sections).find(section => section.groupKey === groupKey)
