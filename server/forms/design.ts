import type { Employee } from '../company/people'
import { inLang, type Lang, type Text } from '../language'
import type { ProcessNode } from '../workflow/process'

/** What somebody has filled in, by the fields' names. */
export type Values = Record<string, unknown>

/** A field as the app's renderer reads it, with its title. */
export interface Field {
  type: string
  model: string
  /** Without one the field says what it is itself. */
  title?: string
  /** The hint in the empty field. */
  hint?: string
  required?: boolean
  /** What else the value has to be. */
  rules?: object[]
  /** The title stands beside the field. */
  beside?: boolean
  options?: Values
  /** The fields of a row, for a table. */
  row?: Field[]
}

/** Chooses between the Chinese and the English wording. */
export type Say = (...text: Text) => string

export interface Choice { label: string, value: string }

/** How a step treats a field: "readonly", "hidden", "visible" or "required". */
export type StepRules = Record<string, string>

/** A form that an administrator has drawn, with the process that it goes through. */
export interface Design {
  /** Also the key of its process. */
  key: string
  name: Text
  remarks: Text
  icon: string
  fields: (say: Say) => Field[]
  /** Values that no field shows. */
  hidden?: string[]
  /** The layout of the stored record; one table by default. */
  tables?: Record<string, string[]>
  tabs?: string[]
  workinfoCard?: boolean
  /** Texts that no field's title holds: columns and headings, by their names. */
  texts?: Record<string, Text>
  startRules?: StepRules
  nodes: Pick<ProcessNode<Values>, 'key' | 'name' | 'approvers' | 'when' | 'rules' | 'fields'>[]
  /** What a new form starts with. */
  proposals?: (applicant: Employee, say: Say) => Values
  /** Choices that depend on the other fields. */
  choices?: Record<string, (values: Values, say: Say) => Choice[]>
  /** What tables start with whose rows the server keeps itself. */
  rows?: Record<string, (say: Say) => Values[]>
  /** What the server fills in after a change of a field. */
  fillIns?: Record<string, (values: Values) => Values>
  /** Keys of what speaks against the form, and of what the user should think over. */
  refusals?: (values: Values) => string[]
  doubts?: (values: Values) => string[]
  summary: (values: Values, say: Say) => [label: string, value: string][]
}

export const sayIn = (lang: Lang): Say => (...text) => inLang(text, lang)

/** The values that the app may send: those of its fields, and the hidden ones. */
export const hiddenModels = ({ hidden = [] }: Design) => ['ID', 'appId', ...hidden]

const SHOWN_ONLY = ['html', 'titleline', 'textwidget']
export const inputFields = (design: Design) => design.fields(sayIn('zh')).filter(({ type }) => !SHOWN_ONLY.includes(type))

function elementOf({ type, model, title, hint, required, rules = [], beside, options, row }: Field, say: Say): object {
  return {
    type,
    model,
    titlePos: beside ? 'inside' : 'top',
    mobileHideLabel: !title,
    rules: [...(required ? [{ required: true, message: say('请填写', 'please fill this in') }] : []), ...rules],
    options: {
      ...(hint && { placeholder: PLAIN_HINTS.includes(type) ? hint : `${model}-hint` }),
      ...options,
      ...(row && { fieldsConfig: JSON.stringify(row.map(field => [elementOf(field, say)])) }),
    },
  }
}

/** These show their hint as it is written; all others look it up as a message key. */
const PLAIN_HINTS = ['editor', 'number', 'singleemployee', 'multiemployee', 'relateman', 'organizationstucture', 'positionstucture']

/** The form as the app draws it. */
export function schemaOf(design: Design, lang: Lang): object {
  const say = sayIn(lang)
  const addedFields = design.fields(say).map(field => elementOf(field, say))
  const { key, tables, tabs = ['apply', 'myapply', 'myapprove'], workinfoCard } = design
  return {
    addedFields,
    list: addedFields,
    hiddenFields: hiddenModels(design).map(value => ({ value, label: '' })),
    config: { tabs, workinfoCard, ...(tables ? { createTable: false, bizData: tables } : { createTable: true, tableName: `form_${key}` }) },
  }
}

const withRows = (fields: Field[]): Field[] => fields.flatMap(field => [field, ...field.row ?? []])

/** The titles and hints of a form's fields as message keys. */
export function textsOf(design: Design): Record<string, Text> {
  const english = withRows(design.fields(sayIn('en')))
  const entries = withRows(design.fields(sayIn('zh'))).flatMap(({ type, model, title, hint }, index): [string, Text][] => [
    ...(title ? [[model, [title, english[index].title!]] as [string, Text]] : []),
    ...(hint && !PLAIN_HINTS.includes(type) ? [[`${model}-hint`, [hint, english[index].hint!]] as [string, Text]] : []),
  ])
  return Object.fromEntries([...entries, ...Object.entries(design.texts ?? {})].map(([name, text]) => [`${design.key}_${name}`, text]))
}
