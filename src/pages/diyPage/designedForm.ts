import { ref, shallowRef } from 'vue'
import { attempt, loadAnswer } from '@/common/loading'
import { readList, withoutNulls } from '@/common/readAnswer'
import { createForm, copyOf, type DesignedForm, type FormInfo } from '@/components/FormPreview/form'
import { atNode, type FormSchema, type NodeFieldRule, readJson, type Values } from '@/components/FormPreview/schema'
import type { WorkflowTask } from '@/components/workflow/task'
import { t } from '@/session/messages'

/** Titles the pages of a form; the hub's record also names the process. */
export interface PageInfo { label: string, processDefinitionKey?: string }

/** A form as it was designed on the server. */
export interface Design { info: FormInfo, schema: FormSchema }

interface FormDefinition {
  formKey: string
  formName?: string
  formRemarks?: string
  formFlag?: string
  mbFormJson?: string
}

export async function loadDesign(formKey = ''): Promise<Design | undefined> {
  const answer = await loadAnswer<FormDefinition | undefined>({ url: '/workflow/frmDesignWorkflowMb/getMbJson', type: 'GET', data: { formKey }, noLoading: true })
  const schema = answer.done && answer.data?.mbFormJson ? withoutNulls(readJson<FormSchema>(answer.data.mbFormJson)) : undefined
  if (!answer.done || !schema)
    return undefined
  const { formKey: key, formName: name, formRemarks: description, formFlag } = answer.data!
  return { info: { key, name, description, formFlag }, schema }
}

/** A form at its step, with its values. */
export interface FilledForm {
  form: DesignedForm
  /** The form key as the step's rules name it. */
  formKey: string
  /** Everything that the server keeps of the application. */
  record: Values
}

async function loadRules({ applyTaskDefKey, processDefinitionId, taskDefKey }: WorkflowTask) {
  const answer = await loadAnswer<{ formKey: string, formValue?: string } | undefined>({
    url: '/workflow/frmDesignWorkflowRule/getFormRule',
    type: 'GET',
    data: { applyTaskDefKey, processDefinitionId, taskDefKey },
    noLoading: true,
  })
  return answer.done ? answer.data : undefined
}

/** Draws up the form as the task's step wants it and fills in what the server holds. `call` names and completes the call for that. */
export async function fillForm({ info, schema }: Design, task: WorkflowTask, call: { name: string, data: object }): Promise<FilledForm | undefined> {
  const rules = await loadRules(task)
  if (!rules)
    return undefined
  const nodeRules = readList<NodeFieldRule>(rules.formValue)
  const form = createForm(atNode(schema, nodeRules, t('apply-form_required-item')), info, task)
  const answer = await loadAnswer<Values | undefined>({
    url: `/workflow/frmDesignEcho/${call.name}`,
    data: { formKey: rules.formKey, formMap: copyOf(form.values), workFlow: task, ...call.data },
    noLoading: true,
  })
  if (!answer.done)
    return undefined
  const record = answer.data ?? {}
  Object.assign(form.values, record)
  return { form, formKey: rules.formKey, record }
}

/** A form that is there once it has its values; until then, and without them, nothing can be done with it. */
export function useFilledForm(load: () => Promise<FilledForm | undefined>) {
  const filled = shallowRef<FilledForm>()
  const hasFailed = ref(false)
  const refusal = ref('')
  let lastAsked = 0

  async function reload(): Promise<void> {
    const asked = ++lastAsked
    hasFailed.value = false
    filled.value = undefined
    const fresh = await attempt(load())
    if (asked !== lastAsked)
      return
    filled.value = fresh.loaded
    refusal.value = fresh.refusal
    hasFailed.value = !fresh.loaded
  }

  return { filled, hasFailed, refusal, reload }
}
