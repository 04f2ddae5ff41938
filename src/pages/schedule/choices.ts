/*
 * Loads lists of choices from the server and keeps them in reactive state, each request with its
 * own `read` to bring rows into one shape. Nothing is asked for until `load` is called, and each
 * call of `useTypes` or `useUrgencies` has a state of its own.
 */
import { shallowReactive } from 'vue'
import { ajax } from '@/common/request'

/** What an entry can be chosen from, as keys with their names. */
function useChoices<Row>(url: string, read: (row: Row) => { value: string, text: string }) {
  // Shallow: replacing `options` updates the view, changing an option in place does not.
  const choices = shallowReactive({
    options: [] as ReturnType<typeof read>[],
    /** They did not come; `load` asks again. */
    hasFailed: false,
    load,
    nameOf: (key: string) => choices.options.find(({ value }) => value === key)?.text ?? '',
  })

  async function load(): Promise<void> {
    choices.hasFailed = false
    const answer = await ajax<Row[] | null>({ url, type: 'GET' })
    // A failed answer also empties the options of an earlier load; a successful one without data
    // gives an empty list and no failure.
    choices.options = (answer.done && answer.data || []).map(read)
    choices.hasFailed = !answer.done
  }

  return choices
}

export const useTypes = () => useChoices<{ sTypeKey: string, sTypeName: string }>(
  '/biz/schedType/selectTypeByLangId',
  ({ sTypeKey, sTypeName }) => ({ value: sTypeKey, text: sTypeName }),
)

export const useUrgencies = () => useChoices<{ urgentkey: string, urgentName: string }>(
  '/biz/urgent/selectUrgent',
  ({ urgentkey, urgentName }) => ({ value: urgentkey, text: urgentName }),
)
