import { onBeforeUnmount, shallowReactive } from 'vue'
import { withoutNulls } from './readAnswer'
import { ajax } from './request'

interface FiguresOptions<T> {
  /** Reads the picker and the search text of the page at each load. */
  request: () => { url: string, data?: object }
  /** Figures that come with a refusal are drawn like any others. */
  takesRefused?: boolean
  /** Whether there is nothing to draw; a list has to have rows. */
  isEmpty?: (data: T) => boolean
}

const hasNoRows = (data: unknown) => Array.isArray(data) && data.length === 0

/**
 * What the HR server has counted for a day, a month or a search. Late answers to another query are dropped.
 * The old figures stay while new ones load, and go when these don't come; a failed reload of the same query changes nothing.
 *
 *     const days = useFigures<Day[]>({ request: () => ({ url, data: { month: month.value, content: text.value } }) })
 *     watch(month, days.load)
 */
export function useFigures<T>({ request, takesRefused = false, isEmpty = hasNoRows }: FiguresOptions<T>) {
  const figures = shallowReactive({
    data: undefined as T | undefined,
    /** It is known that there is nothing to show. */
    isEmpty: false,
    /** They did not come, and can be asked for again. */
    hasFailed: false,
    /** The data are those of another query, which has to be waited for. */
    isOld: false,
    /** The data, unless they are old. */
    get current(): T | undefined {
      return this.isOld ? undefined : this.data
    },
    load,
    clear,
  })
  let calls = 0
  let shownQuery = ''

  async function load(): Promise<void> {
    const { url, data } = request()
    const query = JSON.stringify(data ?? {})
    calls += 1
    const call = calls
    figures.isOld = query !== shownQuery
    figures.hasFailed = false
    const answer = await ajax<T | undefined>({ url, type: 'GET', data, noLoading: true })
    if (call !== calls)
      return
    const isAnswered = answer.done || (takesRefused && answer.refused && answer.data != null)
    if (!isAnswered && query === shownQuery)
      return
    shownQuery = isAnswered ? query : ''
    figures.data = isAnswered ? withoutNulls(answer.data ?? undefined) : undefined
    figures.isEmpty = isAnswered && (figures.data === undefined || isEmpty(figures.data))
    figures.hasFailed = !isAnswered
    figures.isOld = false
  }

  /** Nothing to show until the next load has answered. */
  function clear(): void {
    calls += 1
    shownQuery = ''
    Object.assign(figures, { data: undefined, isEmpty: false, hasFailed: false, isOld: false })
  }

  return figures
}

export type Figures<T> = ReturnType<typeof useFigures<T>>

const PAUSE = 1000

/** A search that empties its lists at once, and loads them when nobody has searched again for a second. */
export function useLateSearch(...lists: Pick<Figures<unknown>, 'load' | 'clear'>[]): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  onBeforeUnmount(() => clearTimeout(timer))

  return () => {
    clearTimeout(timer)
    lists.forEach(list => list.clear())
    timer = setTimeout(() => lists.forEach(list => void list.load()), PAUSE)
  }
}
