import { ref } from 'vue'
import { openDialog } from '@/platform/feedback'
import { t } from '@/session/messages'
import type { Refused } from './request'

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

export const showRefusal = ({ text }: Refused) => openDialog({ type: 'error', text, okTxt: t('return'), single: true })
