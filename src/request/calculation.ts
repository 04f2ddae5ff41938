import { ref } from 'vue'
import { ajax } from '@/common/request'

/**
 * Something that the server works out while the user goes on filling in the form.
 * The late answer to an older question is dropped. With `evenRefused` a refusal that brings a result counts too.
 */
export function useCalculation<Result>({ evenRefused = false } = {}) {
  const isCounting = ref(false)
  let lastAsked = 0

  async function calculate(url: string, data: object): Promise<Result | undefined> {
    const asked = ++lastAsked
    isCounting.value = true
    const answer = await ajax<Result | undefined>({ url, type: 'GET', data, noLoading: true })
    if (asked !== lastAsked)
      return undefined
    isCounting.value = false
    return answer.done || (evenRefused && answer.refused) ? answer.data : undefined
  }

  return { isCounting, calculate }
}
