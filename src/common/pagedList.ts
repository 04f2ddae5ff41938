import { computed, hasInjectionContext, inject, type Ref, ref, shallowRef } from 'vue'
import type { Answer } from './request'
import { pageFrame } from './usePage'

export type ListStatus = 'more' | 'loading' | 'noMore'

interface Loaded { shown: number, total: number, lastCount: number }

interface PagedListOptions<Row> {
  /** `isQuiet` where rows are on screen already, so that no mask has to lie over them. */
  fetch: (page: number, isQuiet: boolean) => Promise<Answer<Row[]>>
  /** Whether another page is worth asking for. */
  hasMore?: (loaded: Loaded) => boolean
}

/** Another page is worth asking for until all rows are there. */
export const untilTotal = ({ shown, total }: Pick<Loaded, 'shown' | 'total'>) => shown !== total

/**
 * A list that grows page by page. Answers to an abandoned query are dropped,
 * and a page that did not arrive is asked for again.
 */
export function usePagedList<Row>({ fetch, hasMore = untilTotal }: PagedListOptions<Row>) {
  const frame = hasInjectionContext() ? inject(pageFrame, undefined) : undefined
  const rows: Ref<Row[]> = shallowRef([])
  const total = ref(0)
  const status = ref<ListStatus>('more')
  const loaded = ref(false)
  /** The last page did not arrive; `next` asks for it again. */
  const hasFailed = ref(false)
  let page = 0
  let query = 0
  /** How many of the rows the present query has brought; those after them are of the one before. */
  let fetched = 0
  let keepsPlace = false

  async function next(): Promise<void> {
    // Nothing to continue before the first `reload`.
    if (status.value !== 'more' || query === 0)
      return
    const asked = query
    status.value = 'loading'
    hasFailed.value = false
    const answer = await fetch(page + 1, page > 0 || (keepsPlace && rows.value.length > 0))
    if (asked !== query)
      return
    if (!answer.done) {
      status.value = 'more'
      hasFailed.value = true
      return
    }
    page += 1
    const fresh = answer.data ?? []
    const current = [...rows.value.slice(0, fetched), ...fresh]
    fetched = current.length
    const more = fresh.length > 0 && hasMore({ shown: fetched, total: answer.total, lastCount: fresh.length })
    const old = keepsPlace && more ? rows.value.slice(fetched) : []
    rows.value = [...current, ...old]
    total.value = answer.total
    loaded.value = true
    status.value = more ? 'more' : 'noMore'
    if (old.length > 0)
      return next()
    // Only drawn rows have their final height.
    requestAnimationFrame(() => requestAnimationFrame(() => frame?.watchEnd()))
  }

  /**
   * Starts the query anew. The old rows stay until the first answer, unless `clear` is set.
   * With `keepPlace` each stays until the page that replaces it, so that the list never jumps.
   */
  function reload({ clear = false, keepPlace = false } = {}): Promise<void> {
    query += 1
    page = 0
    fetched = 0
    keepsPlace = keepPlace
    status.value = 'more'
    if (clear) {
      rows.value = []
      total.value = 0
      loaded.value = false
    }
    return next()
  }

  /** As the server said last; a query that failed says nothing. */
  const isEmpty = computed(() => loaded.value && !hasFailed.value && rows.value.length === 0)

  return { rows, total, status, hasFailed, next, reload, isEmpty }
}
