import { readList } from '@/common/readAnswer'
/** A field of a certificate's form, as the server describes it. Its label is the text "prove-apply_" + `id`. */
export interface TemplateControl {
  id: string
  dataType: string
  value: string
  /** What a label shows; it sends its `value`. */
  defaultValue?: string
  /** The options to choose from, as JSON. */
  itemStr?: string
}

export interface Option { text: string, value: string }

/** A value as the server stores it; it may know more fields than these. */
export interface StoredEntry { controlId: string, controlValue: string }

/** A text that cannot be read offers nothing. */
export const optionsOf = ({ itemStr }: TemplateControl) => readList<Option>(itemStr)

/** Of options with the same text the first one's value is taken. */
export function valueOfPick(options: Option[], picked: string): string {
  const text = options.find(({ value }) => value === picked)?.text
  return options.find(option => option.text === text)?.value ?? picked
}

/** The values of a new request. The server spells the kind of control "dateType". */
export const entriesOf = (controls: TemplateControl[]) =>
  controls.map(({ id, value, dataType }) => ({ controlId: id, controlValue: value, dateType: dataType }))

/** The stored values with what the form holds now; a control without an entry adds none. */
export const changedEntries = (stored: StoredEntry[], controls: TemplateControl[]): StoredEntry[] =>
  stored.map(entry => ({ ...entry, controlValue: controls.find(({ id }) => id === entry.controlId)?.value ?? entry.controlValue }))
