import type { NumberOptions } from './numberText'
import { firstNumber } from './numberText'
import type { ValidationRule } from './validate'

export interface ChoiceOption { label: string, value: string }

/** What a designer can set for a field; each widget reads its own part. */
export interface FieldOptions extends NumberOptions {
  defaultValue?: unknown
  placeholder?: string
  /** The choices come from the server. */
  remote?: boolean
  remoteDefaultField?: string
  options?: ChoiceOption[]
  showLabel?: boolean
  clearable?: boolean
  dataPermissionConfig?: unknown

  hidden?: boolean
  hiddenCondition?: string
  readonly?: boolean
  readonlyCondition?: string
  disabled?: boolean
  disabledCondition?: string
  /** What the step of the process makes of the field. */
  outAttr?: string

  /** What the server fills in after a change, as the JSON text of `{ fields: "f1,f2" }`. */
  autoSetValue?: string
  /** Fields, joined by ",", that load their choices again after a change. */
  selectTrigger?: string

  dataType?: string
  showPassword?: boolean
  moneySymbol?: boolean
  allowHalf?: boolean
  showScore?: boolean
  limit?: number | string
  tip?: string

  /** The field that holds the shown text of what was picked. */
  initDisplayFiled?: string
  dataPerConfig?: string
  dataSource?: string
  displayColumn?: { value: string }[]
  realValue?: string
  displayValue?: string
  sortOrder?: { orderName?: string, orderDir?: string }[]
  assignmentFields?: { originFiled?: string, targetFiled?: string }[]

  fieldsConfig?: string | FormElement[][]
  searchFields?: string | { field: string }[]
  submitType?: string
  control?: string | string[]

  type?: string
  format?: string
  paramFormat?: string
  startTime?: string
  endTime?: string
  timeInterval?: string
}

export interface FormElement {
  type: string
  /** The name of its value. */
  model: string
  options: FieldOptions
  rules?: ValidationRule[]
  /** "inside" puts the title beside the field. */
  titlePos?: string
  mobileHideLabel?: boolean
}

/** A form as it was designed on the server. */
export interface FormSchema {
  addedFields?: FormElement[]
  /** Values without a field, each with what it starts as. */
  hiddenFields?: { value: string, label: unknown }[]
  config?: {
    tabs?: string[]
    createTable?: boolean
    tableName?: string
    bizData?: Record<string, string[]>
    workinfoCard?: boolean
  }
}

export type Values = Record<string, unknown>

/** What a step of the process makes of a field. */
export interface NodeFieldRule { key: string, attr: string }

export const typeOf = ({ type }: FormElement) => type.trim().toLowerCase()

/** A record from its JSON text; nothing when that cannot be read. */
export function readJson<T>(text: unknown): T | undefined {
  try {
    return JSON.parse(String(text)) as T
  }
  catch {
    return undefined
  }
}

/** Several choices of a stored field. */
export const listOf = (value: unknown): string[] => Array.isArray(value) ? value : String(value ?? '').split(',').filter(Boolean)

function startValue(element: FormElement): unknown {
  const { options } = element
  const { defaultValue } = options
  if (options.remote)
    return options.remoteDefaultField ?? ''
  switch (typeOf(element)) {
    case 'checkbox':
    case 'selectmulti':
      return listOf(defaultValue).filter(chosen => options.options?.some(({ value }) => value === chosen)).join(',')
    case 'number':
      return firstNumber(defaultValue, options)
  }
  return defaultValue === false || defaultValue === 0 ? defaultValue : defaultValue || ''
}

export const startValues = (elements: FormElement[]): Values =>
  Object.fromEntries(elements.filter(({ model }) => model).map(element => [element.model, startValue(element)]))

/** The rules of all fields by their values' names; two fields of one name share theirs. */
export function rulesOf(elements: FormElement[]): Map<string, ValidationRule[]> {
  const rules = new Map<string, ValidationRule[]>()
  for (const { model, rules: own = [] } of elements)
    rules.set(model, [...rules.get(model) ?? [], ...own])
  return rules
}

function applyRule(element: FormElement, attr: string, requiredMessage: string): void {
  const rules = element.rules ??= []
  switch (attr) {
    case 'readonly':
    case 'hidden':
    case 'visible': {
      const index = rules.findIndex(({ required }) => required === true)
      if (index >= 0)
        rules.splice(index, 1)
      break
    }
    case 'required': {
      const known = rules.find(rule => 'required' in rule)
      if (known)
        Object.assign(known, { required: true, message: requiredMessage })
      else
        rules.push({ required: true, message: requiredMessage })
      break
    }
    default:
      return
  }
  element.options.outAttr = attr
}

/** The form as it is at one step of its process; the design itself stays as it was. */
export function atNode(schema: FormSchema, nodeRules: NodeFieldRule[], requiredMessage: string): FormSchema {
  const addedFields = structuredClone(schema.addedFields ?? [])
  for (const element of addedFields) {
    element.options ??= {}
    for (const { key, attr } of nodeRules) {
      if (key === element.model)
        applyRule(element, attr, requiredMessage)
    }
  }
  return { ...schema, addedFields }
}

const SHOWN_ONLY = new Set(['html', 'titleline', 'textwidget'])

/** The values as an operation sends them: table by table. */
export function bizDataOf({ addedFields = [], hiddenFields = [], config = {} }: FormSchema, values: Values): Record<string, Values> {
  const hidden = hiddenFields.map(({ value }) => value)
  const pick = (models: string[]) => Object.fromEntries([...models, ...hidden].map(model => [model, values[model]]))
  if (config.createTable)
    return { [config.tableName ?? '']: pick(addedFields.filter(element => !SHOWN_ONLY.has(typeOf(element))).map(({ model }) => model)) }
  return Object.fromEntries(Object.entries(config.bizData ?? {}).map(([table, models]) => [table, pick(models)]))
}
