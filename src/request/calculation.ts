import { ref } from 'vue'
import { ajax } from '@/common/request'
import { showLoading } from '@/platform/feedback'
import { t } from '@/session/messages'

let latest = Promise.resolve()

/** What is sent holds the results of what was picked last, however quick the user is. */
export async function untilCounted(): Promise<void> {
  const closeMask = showLoading(t('loading'))
  await Promise.allSettled([latest])
  closeMask()
}

/**
 * Something that the server works out while the user goes on filling in the form; `take` writes it down.
 * The late answer to an older question is dropped. With `evenRefused` a refusal that brings a result counts too.
 */
export function useCalculation<Result>(take: (result: Result) => void, { evenRefused = false } = {}) {
  const isCounting = ref(false)
  let lastAsked = 0

  async function ask(url: string, data: object): Promise<void> {
    const asked = ++lastAsked
    isCounting.value = true
    const answer = await ajax<Result | null | undefined>({ url, type: 'GET', data, noLoading: true })
    if (asked !== lastAsked)
      return
    isCounting.value = false
    const result = answer.done || (evenRefused && answer.refused) ? answer.data : undefined
    if (result !== undefined && result !== null)
      take(result)
  }

  function calculate(url: string, data: object): void {
    latest = ask(url, data)
  }

  return { isCounting, calculate }
}
