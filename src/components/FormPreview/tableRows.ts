import { computed, ref, type Ref, shallowRef, watch } from 'vue'
import { ask, showRefusal } from '@/common/operation'
import { ajax } from '@/common/request'
import { tip } from '@/platform/feedback'
import { t } from '@/session/messages'
import { copyOf } from './form'
import { type FormElement, readJson, type Values } from './schema'
import { useField, useFields } from './useField'

/** Where the rows of a table live, and how they are changed. */
export interface TableRows {
  rows: Ref<Values[]>
  page: Ref<number>
  hasNext: Ref<boolean>
  turnTo: (page: number) => Promise<void>
  /** False when the row could not be stored. */
  save: (row: Values, index: number, isNew: boolean) => Promise<boolean>
  remove: (index: number) => Promise<void>
}

const isSure = () => ask('subform_ifdelete')

/** The rows are a value of the form and travel with it. A new value waits while one of its rows is being written. */
export function useListRows(element: FormElement, isWriting: () => boolean): TableRows {
  const { value, change } = useField<Values[]>(element)
  const rows = shallowRef<Values[]>([])

  watch([value, isWriting], () => {
    if (!isWriting())
      rows.value = Array.isArray(value.value) ? value.value : []
  }, { immediate: true, flush: 'sync' })

  return {
    rows,
    page: ref(1),
    hasNext: ref(false),
    turnTo: async () => {},
    async save(row, index) {
      change([...rows.value.slice(0, index), { ...row, editFlag: false }, ...rows.value.slice(index + 1)])
      return true
    },
    async remove(index) {
      if (!await isSure())
        return
      change(rows.value.filter((_, other) => other !== index))
      tip(t('my-flow_delete_success'))
    },
  }
}

const PAGE_SIZE = 10

/** The server keeps the rows under the number of the application, and takes each change at once. */
export function useServerRows({ model, options }: FormElement): TableRows {
  const { form } = useFields()
  const rows = shallowRef<Values[]>([])
  const page = ref(1)
  const total = ref(0)
  let lastAsked = 0

  const fields = typeof options.searchFields === 'string' ? readJson<{ field: string }[]>(options.searchFields) : options.searchFields
  const srchMap = Object.fromEntries((fields ?? []).map(({ field }) => [field, '']))

  const call = <Data>(name: string, data: object) => ajax<Data>({
    url: `/workflow/frmDesignEcho/${name}`,
    data: { ...data, workFlow: form.workFlow, formKey: form.info.key, itemKey: model, formMap: copyOf(form.values), appId: form.values.appId ?? '' },
  })

  async function turnTo(wanted: number): Promise<void> {
    const asked = ++lastAsked
    const answer = await call<Values[] | undefined>('queryGridTableLoad', { srchMap, pageSize: PAGE_SIZE, page: wanted, orderDir: '', orderName: '' })
    if (asked !== lastAsked || !answer.done)
      return
    // The last row of the last page is gone.
    if (!answer.data?.length && wanted > 1)
      return turnTo(wanted - 1)
    rows.value = answer.data ?? []
    total.value = answer.total
    page.value = wanted
  }

  async function send(name: string, row: Values): Promise<boolean> {
    const answer = await call(name, { gridMap: { ...row, editFlag: false } })
    if (answer.refused)
      await showRefusal(answer)
    if (answer.done) {
      tip(t(answer.message))
      await turnTo(page.value)
    }
    return answer.done
  }

  void turnTo(1)

  return {
    rows,
    page,
    hasNext: computed(() => total.value > page.value * PAGE_SIZE),
    turnTo,
    save: (row, _, isNew) => send(isNew ? 'gridTableAdd' : 'gridTableEdit', row),
    async remove(index) {
      if (await isSure())
        await send('gridTableDelete', rows.value[index])
    },
  }
}
