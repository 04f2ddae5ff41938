import { readList } from '@/common/readAnswer'
import { ajax } from '@/common/request'
import type { WorkflowTask } from './task'

/** What an approver may do with a field of the form. A field without a rule isn't shown. */
export type FieldRule = 'editable' | 'required' | 'readonly'
export type FieldRules<Key extends string> = Partial<Record<Key, FieldRule>>

const RULES: Record<string, FieldRule> = { '': 'editable', 'visible': 'editable', 'required': 'required', 'readonly': 'readonly' }

/** The rules for these fields, in the order of `keys`, from the server's JSON text. */
export function readFieldRules<Key extends string>(json: unknown, keys: readonly Key[]): FieldRules<Key> {
  const list = readList<{ key?: string, attr?: string }>(json)
  const rules: FieldRules<Key> = {}
  for (const key of keys) {
    // The first one counts where a field is named twice.
    const attr = list.find(entry => entry.key === key)?.attr
    if (attr !== undefined && Object.hasOwn(RULES, attr))
      rules[key] = RULES[attr]
  }
  return rules
}

/** What the task's step lets its approver fill in. Without an answer that is nothing. */
export async function loadFieldRules<Key extends string>(task: WorkflowTask, keys: readonly Key[]): Promise<FieldRules<Key>> {
  const { taskDefKey = '', applyTaskDefKey = '', processDefinitionId = '' } = task
  const answer = await ajax<{ formValue?: string } | undefined>({
    url: '/workflow/workflow/getFormRule',
    type: 'GET',
    data: { taskDefKey, applyTaskDefKey, processDefinitionId },
    noLoading: true,
  })
  return answer.done ? readFieldRules(answer.data?.formValue, keys) : {}
}
