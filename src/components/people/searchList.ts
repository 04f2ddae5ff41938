import { computed, ref } from 'vue'
import { usePagedList } from '@/common/pagedList'
import { ajax, type RequestOptions } from '@/common/request'

interface SearchListOptions {
  request: (text: string, page: number) => RequestOptions
  /** The server answers the whole list at once. */
  isWhole?: boolean
}

/** A list with a search box. Only `search` and `refresh` take the text over, so pages of two searches never mix. */
export function useSearchList<Row>({ request, isWhole = false }: SearchListOptions) {
  const text = ref('')
  const hasAsked = ref(false)
  let sought = ''
  let isQuiet = false

  const { rows, status, next, reload } = usePagedList<Row>({
    // Further pages have the foot of the list to show that they are coming.
    fetch: page => ajax<Row[]>({ ...request(sought, page), noLoading: isQuiet || page > 1 }),
    hasMore: isWhole ? () => false : undefined,
  })

  async function search(): Promise<void> {
    sought = text.value
    isQuiet = false
    await reload({ clear: !isWhole })
    hasAsked.value = true
  }

  /** Whoever comes back to the page finds their place in it, and the newest rows a moment later. */
  async function refresh(): Promise<void> {
    if (rows.value.length === 0 || text.value !== sought)
      return search()
    isQuiet = true
    await reload({ keepPlace: true })
  }

  // A refused list shows the same as an empty one: there is nobody to choose.
  const isEmpty = computed(() => hasAsked.value && status.value !== 'loading' && rows.value.length === 0)

  return { text, rows, status, isEmpty, isWhole, next, search, refresh }
}

export type SearchList = ReturnType<typeof useSearchList<unknown>>
