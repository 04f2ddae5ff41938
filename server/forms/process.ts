/*
 * Turns a design into a process of the workflow and keeps the design under its key for later
 * calls. What a client sends is narrowed on the way in: filing keeps only models the design knows,
 * and an approval step lays only its open fields over the stored form. Required fields are then
 * checked by the rules of that step.
 */
import { defineProcess, processByKey, type ProcessDefinition, type ProcessNode } from '../workflow/process'
import { type Design, hiddenModels, inputFields, sayIn, type Values } from './design'

const LOCKED = ['readonly', 'hidden']

/**
 * Zero and false count as filled in, so a switch that is off still satisfies a required field.
 */
const isBlank = (value: unknown) => value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0)

const designs = new Map<string, Design>()
export const designByKey = (key: unknown) => designs.get(String(key))
export const processOf = ({ key }: Design) => processByKey(key)!

/**
 * A value that was not sent is left out and cannot wipe the stored one, while null or an empty
 * string passes and clears it.
 */
const pick = (values: Values, models: string[]): Values =>
  Object.fromEntries(models.filter(model => values[model] !== undefined).map(model => [model, values[model]]))

/** The values that a field sets besides its own. */
function companionsOf({ initDisplayFiled, assignmentFields = [] }: Values): string[] {
  return [initDisplayFiled, ...(assignmentFields as { targetFiled: string }[]).map(({ targetFiled }) => targetFiled)].filter(model => typeof model === 'string')
}

/** What an approver at a step may change. */
function openModels(design: Design, { fields = {} }: Pick<ProcessNode, 'fields'>): string[] {
  // Companions are added after the filter, so capacity of the team event is open through venue
  // although it is readonly itself. A condition on readonly is not evaluated here and leaves the
  // field open.
  return inputFields(design)
    .filter(({ model, options = {} }) => !LOCKED.includes(fields[model]) && !(options.readonly && !options.readonlyCondition))
    .flatMap(({ model, options = {} }) => [model, ...companionsOf(options)])
}

function missing(design: Design, values: Values, rules: Record<string, string> = {}): string[] {
  // A rule of the step outweighs the design: a required field marked readonly is not asked for.
  const needed = inputFields(design).filter(({ model, required }) => rules[model] ? rules[model] === 'required' : required)
  return needed.some(({ model }) => isBlank(values[model])) ? ['forms_incomplete'] : []
}

/** The process that an administrator's form goes through. */
export function defineDesign(design: Design): ProcessDefinition<Values> {
  designs.set(design.key, design)
  const { key, name, icon, nodes, startRules, refusals, summary } = design
  // Hidden models belong here too, or the display names that pickers set would be lost on filing.
  const known = [...inputFields(design).map(({ model }) => model), ...hiddenModels(design)]

  return defineProcess<Values>({
    key,
    formKey: key,
    name,
    icon,
    isDesigned: true,
    approveUrl: 'workflow/frmDesignWorkflow/approve',
    rejectUrl: 'workflow/frmDesignWorkflow/reject',
    nodes: nodes.map(node => ({
      ...node,
      record: (form, sent) => ({ ...form, ...pick(sent, openModels(design, node)) }),
      check: form => missing(design, form, { ...startRules, ...node.fields }),
    })),
    read: sent => pick(sent, known),
    check: form => [...missing(design, form, startRules), ...refusals?.(form) ?? []],
    summary: (form, lang) => summary(form, sayIn(lang)),
  })
}
