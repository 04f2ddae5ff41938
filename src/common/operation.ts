import { ref } from 'vue'
import { openDialog } from '@/platform/feedback'
import { t } from '@/session/messages'
import { updateMessageNum } from './messageCount'
import type { Answer, Refused } from './request'

/**
 * Runs what a tap starts. A second tap while the first is out starts nothing.
 *
 *     const { running, run } = useOperation()
 *     const submit = () => run(async () => { ... })
 */
export function useOperation() {
  const running = ref(false)

  async function run<T>(work: () => Promise<T>): Promise<T | undefined> {
    if (running.value)
      return undefined
    running.value = true
    try {
      return await work()
    }
    finally {
      running.value = false
    }
  }

  return { running, run }
}

/** The question before an operation, by its message key. */
export const ask = (question: string) => openDialog({ type: 'warn', text: t(question) })

export const showRefusal = ({ text }: Refused) => openDialog({ type: 'error', text, okTxt: t('return'), single: true })

/** Tells how an operation on an application went. True when it is done and the user has seen so. */
export async function tellResult(answer: Answer<unknown>, success?: string): Promise<boolean> {
  if (answer.refused)
    await showRefusal(answer)
  if (!answer.done)
    return false
  void updateMessageNum()
  await openDialog({ type: 'success', text: t((success ?? answer.message) || 'save_success'), okTxt: t('CONFIRM'), single: true })
  return true
}
