import { onScopeDispose, ref } from 'vue'
import { generalError } from '@/common/language'
import { showRefusal } from '@/common/operation'
import type { Answer } from '@/common/request'
import { useIsOnTop } from '@/common/usePage'
import { showLoading } from '@/platform/feedback'
import { t } from '@/session/messages'

/**
 * How a figure stands to the form: it belongs to it, belongs to what was picked before until the answer is there,
 * or still does so because no answer came. Each is a class, too.
 */
type State = 'known' | 'outdated' | 'uncounted'

interface Calculation<Result> {
  /** Asks about the form as it stands. */
  ask: () => Promise<Answer<Result | null | undefined>>
  /** Writes the result down. */
  take?: (result: Result) => void
  /** A refusal that brings a result counts too. */
  evenRefused?: boolean
  /** What is sent can do without it. */
  isOptional?: boolean
}

/** Each figure of an open form: settles with the reason why it is not known, which is empty when the user has been told. */
const figures = new Set<{ isOnTop: () => boolean, settle: () => Promise<string | undefined> }>()

/**
 * What is sent holds the results of what was picked last, however quick the user is; what could not be had is asked for
 * once more. False when that fails too: then nothing is sent, and the user knows why.
 */
export async function untilCounted(): Promise<boolean> {
  const closeMask = showLoading(t('loading'))
  const reasons = await Promise.all([...figures].filter(({ isOnTop }) => isOnTop()).map(({ settle }) => settle()))
  closeMask()
  const text = reasons.find(reason => reason !== undefined)
  if (text)
    await showRefusal({ text })
  return text === undefined
}

/** Something that the server works out while the user goes on filling in the form. It is forgotten when the form closes. */
export function useCalculation<Result>({ ask, take, evenRefused, isOptional }: Calculation<Result>) {
  const state = ref<State>('known')
  let reason = ''
  let lastAsked = 0
  let latest = Promise.resolve()

  async function askOnce(): Promise<void> {
    const asked = ++lastAsked
    state.value = 'outdated'
    const answer = await ask()
    // The late answer to an older question.
    if (asked !== lastAsked)
      return
    const result = answer.done || (evenRefused && answer.refused) ? answer.data : undefined
    if (result !== undefined && result !== null) {
      state.value = 'known'
      take?.(result)
      return
    }
    state.value = 'uncounted'
    reason = answer.refused ? answer.text : answer.done ? generalError() : ''
  }

  function calculate(): void {
    latest = askOnce()
  }

  /** The figure stands as it is: no answer changes it any more. */
  function keep(): void {
    lastAsked += 1
    state.value = 'known'
  }

  async function settle(): Promise<string | undefined> {
    while (state.value === 'outdated')
      await latest
    if (state.value === 'uncounted')
      await askOnce()
    return state.value === 'uncounted' && !isOptional ? reason : undefined
  }

  const figure = { isOnTop: useIsOnTop(), settle }
  figures.add(figure)
  onScopeDispose(() => {
    keep()
    figures.delete(figure)
  })

  return { state, calculate, keep }
}
