import { ref } from 'vue'
import { openDialog } from '@/platform/feedback'
import { goPage } from '@/platform/pageStack'
import { runtime } from '@/platform/runtime'
import { t } from '@/session/messages'
import { updateMessageNum } from './messageCount'
import { ajax, type Answer, type Refused, type RequestOptions } from './request'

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

export const showRefusal = ({ text }: Pick<Refused, 'text'>) => openDialog({ type: 'error', text, okTxt: t('return'), single: true })

const MY_APPLICATIONS = '/pages/myApply/myApply'

/**
 * Files something new. Without an answer it may have arrived all the same, and a second try would file it twice:
 * the user can look first, and finds the form again. A refusal has been shown, too.
 */
export async function fileNew<Data>(call: RequestOptions): Promise<Answer<Data>> {
  const isOffline = await runtime.networkType() === 'none'
  const answer = await ajax<Data>(call)
  if (answer.refused)
    await showRefusal(answer)
  const mayHaveArrived = answer.isLost && !isOffline
  if (mayHaveArrived && await openDialog({ type: 'warn', text: t('workflow_may-have-arrived'), closeTxt: t('return'), okTxt: t('my-apply_apply') }))
    await goPage(`${MY_APPLICATIONS}?over=form`)
  return answer
}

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
