import { ref, watch } from 'vue'
import { usePagedList } from '@/common/pagedList'
import { ajax, type RequestOptions } from '@/common/request'

interface SearchListOptions {
  /** Reads the filters of the page itself; whoever changes one calls `search`. */
  request: (text: string, page: number) => RequestOptions
  /** The server answers the whole list at once. */
  isWhole?: boolean
  /** Searches when the typing pauses; otherwise only the search key does. */
  whileTyping?: boolean
}

const PAUSE = 300

/** A list with a search box. Only `search` and `refresh` take the text over, so pages of two searches never mix. */
export function useSearchList<Row>({ request, isWhole = false, whileTyping = false }: SearchListOptions) {
  const text = ref('')
  let sought = ''

  const { rows, total, status, hasFailed, next, reload, isEmpty } = usePagedList<Row>({
    fetch: (page, isQuiet) => ajax<Row[]>({ ...request(sought, page), noLoading: isQuiet }),
    hasMore: isWhole ? () => false : undefined,
  })

  async function search(): Promise<void> {
    sought = text.value
    await reload({ clear: !isWhole })
  }

  /** Whoever comes back to the page finds their place in it, and the newest rows a moment later. */
  async function refresh(): Promise<void> {
    if (rows.value.length === 0 || text.value !== sought)
      return search()
    await reload({ keepPlace: true })
  }

  if (whileTyping) {
    watch(text, (_, __, onCleanup) => {
      const timer = setTimeout(() => text.value !== sought && search(), PAUSE)
      onCleanup(() => clearTimeout(timer))
    })
  }

  return { text, rows, total, status, isEmpty, hasFailed, isWhole, next, search, refresh }
}

export type SearchList = ReturnType<typeof useSearchList<unknown>>
