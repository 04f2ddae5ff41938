import { computed, ref, shallowRef, watch } from 'vue'
import { ajax } from '@/common/request'
import { copyOf } from './form'
import { type ChoiceOption, type FormElement, listOf, typeOf } from './schema'
import { useField } from './useField'

const REMOTE_PATHS: Record<string, string> = {
  radio: 'queryRadioLoad',
  checkbox: 'queryCheckbox',
  selectsingle: 'queryComboxLoad',
  selectmulti: 'queryComboxMultiLoad',
}

/** A field with one or several of a list of choices. */
export function useChoices(element: FormElement) {
  const { options: { remote, options: fixed = [], dataPermissionConfig }, model } = element
  const type = typeOf(element)
  const isSeveral = type === 'checkbox' || type === 'selectmulti'
  const field = useField<unknown>(element)
  const { form, values, value, change } = field

  const loaded = shallowRef<ChoiceOption[]>([])
  const options = computed(() => remote ? loaded.value : fixed)
  const hasFailed = ref(false)
  let lastAsked = 0

  async function load(): Promise<void> {
    const asked = ++lastAsked
    const answer = await ajax<ChoiceOption[] | undefined>({
      url: `/workflow/frmDesignEcho/${REMOTE_PATHS[type]}`,
      data: { formKey: form.info.key, formMap: copyOf(values), itemKey: model, dataPermissionConfig, workFlow: form.workFlow },
      noLoading: true,
    })
    if (asked !== lastAsked)
      return
    hasFailed.value = !answer.done
    if (answer.done)
      loaded.value = answer.data ?? []
  }

  if (remote)
    watch(() => form.refreshes[model], load, { immediate: true })

  /** Nobody knows yet what is among choices that are still to come. */
  const chosen = computed(() => {
    if (!isSeveral)
      return value.value === undefined || value.value === null || value.value === '' ? [] : [String(value.value)]
    const list = listOf(value.value)
    return remote ? list : list.filter(item => fixed.some(option => option.value === item))
  })

  const choose = (list: string[]) => change(list.join(','))

  /** The list after a tap on one of the choices. */
  const tapped = (list: string[], item: string) =>
    !isSeveral ? [item] : list.includes(item) ? list.filter(other => other !== item) : [...list, item]

  return { ...field, isSeveral, options, hasFailed, load, chosen, choose, tapped }
}
