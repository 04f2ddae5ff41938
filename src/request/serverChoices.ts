import { shallowRef } from 'vue'
import { ajax, type RequestOptions } from '@/common/request'
import { tip } from '@/platform/feedback'

export interface ServerChoice { text: string, value: string }

/**
 * What a form picks from a list of the server's. It is asked for anew with each form, and the last list stays until then.
 *
 *     const overtimeTypes = serverChoices({ url: '/biz/mbOT/getType', type: 'GET' }, (row: Type) => ({ value: row.key, text: row.name }))
 */
export function serverChoices<Row>(call: RequestOptions, toChoice: (row: Row) => ServerChoice) {
  const options = shallowRef<ServerChoice[]>([])

  return {
    options,
    async load(): Promise<void> {
      const answer = await ajax<Row[] | undefined>({ noLoading: true, ...call })
      if (answer.done)
        options.value = (answer.data ?? []).map(toChoice)
      else if (answer.refused)
        tip(answer.text)
    },
    nameOf: (value?: string) => options.value.find(option => option.value === value)?.text ?? '',
    /** A value that is not offered counts as none; with nothing offered at all, nobody knows. */
    known: (value?: string | null) => value && (options.value.length === 0 || options.value.some(option => option.value === value)) ? value : '',
  }
}
