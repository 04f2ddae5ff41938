import { reactive, shallowReactive } from 'vue'
import { ajax } from '@/common/request'
import { tip } from '@/platform/feedback'
import { t } from '@/session/messages'
import type { WorkflowTask } from '../workflow/task'
import { type FormElement, type FormSchema, readJson, rulesOf, startValues, type Values } from './schema'
import { validate } from './validate'

export interface FormInfo {
  /** Stands in front of the message keys of all its fields. */
  key: string
  name?: string
  description?: string
  formFlag?: string
  /** "C" once the application is completed, and nothing can be changed any more. */
  appresult?: string
}

/** The values as they travel; a field without one is left out. */
export const copyOf = (values: Values): Values => JSON.parse(JSON.stringify(values))

/** Tells the first thing that is wrong with some fields, and whether nothing is. */
export function passesRules(elements: FormElement[], values: Values, info: FormInfo): boolean {
  const { flag, message, model } = validate(values, rulesOf(elements))
  if (!flag)
    tip(`${t(`${info.key}_${model}`)}: ${message}`)
  return flag
}

/** A designed form while somebody reads it or fills it in: its values and what they set off. */
export function createForm(schema: FormSchema, info: FormInfo, workFlow: WorkflowTask) {
  const elements = schema.addedFields ?? []
  const hidden = (schema.hiddenFields ?? []).map(({ value, label }) => [value, label])
  const values: Values = shallowReactive({ ...startValues(elements), ...Object.fromEntries(hidden) })

  /** Rises for a field when its choices have to be loaded again. */
  const refreshes: Record<string, number> = reactive({})
  const asked = new Map<FormElement, number>()
  const running = new Set<Promise<void>>()
  /** Says of each table whether one of its rows is still being written. */
  const openRows = new Set<() => boolean>()

  function refreshChoices({ options }: FormElement): void {
    for (const model of options.selectTrigger?.split(',') ?? [])
      refreshes[model] = (refreshes[model] ?? 0) + 1
  }

  /** `filled` holds what this chain of fill-ins has set, since fields may fill each other in a circle. */
  async function askForValues(element: FormElement, filled: Set<string>): Promise<void> {
    const listed = readJson<{ fields?: string }>(element.options.autoSetValue)?.fields ?? ''
    const fields = listed.split(',').filter(model => model && !filled.has(model))
    if (fields.length === 0)
      return
    const count = (asked.get(element) ?? 0) + 1
    asked.set(element, count)
    const answer = await ajax<Values | undefined>({
      url: '/workflow/frmDesignEcho/queryDefaultValue',
      data: { formKey: info.key, itemKey: element.model, formMap: copyOf(values) },
      noLoading: true,
    })
    if (asked.get(element) !== count || !answer.done)
      return
    for (const model of fields.filter(model => !filled.has(model))) {
      filled.add(model)
      values[model] = answer.data ? answer.data[model] : ''
      const next = elements.find(other => other.model === model)
      if (next?.options.autoSetValue)
        fillIn(next, filled)
    }
    refreshChoices(element)
  }

  function fillIn(element: FormElement, filled = new Set<string>()): void {
    const work = askForValues(element, filled).finally(() => running.delete(work))
    running.add(work)
  }

  return {
    schema,
    info,
    workFlow,
    values,
    refreshes,
    openRows,

    /** What a change of a field sets off, besides the change itself. */
    followUp(element: FormElement): void {
      if (element.options.autoSetValue)
        fillIn(element)
      else
        refreshChoices(element)
    },

    /** Ends the typing and waits for what it has set off, so that the values are complete. */
    async settle(): Promise<void> {
      (document.activeElement as HTMLElement | null)?.blur()
      while (running.size > 0)
        await Promise.all(running)
    },

    hasOpenRow: () => [...openRows].some(isOpen => isOpen()),
    isValid: () => passesRules(elements, values, info),
  }
}

export type DesignedForm = ReturnType<typeof createForm>
