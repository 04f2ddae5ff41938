import { ref } from 'vue'
import { usePagedList } from '@/common/pagedList'
import { ajax, type RequestOptions } from '@/common/request'

interface SearchListOptions {
  request: (text: string, page: number) => RequestOptions
  /** The server answers the whole list at once. */
  isWhole?: boolean
}

/** A list with a search box. Only `search` and `reload` take the text over, so pages of two searches never mix. */
export function useSearchList<Row>({ request, isWhole = false }: SearchListOptions) {
  const text = ref('')
  let sought = ''

  const { reload: reloadPages, ...list } = usePagedList<Row>({
    // Further pages have the foot of the list to show that they are coming.
    fetch: page => ajax<Row[]>({ ...request(sought, page), noLoading: page > 1 }),
    hasMore: isWhole ? () => false : undefined,
  })

  function reload(options?: { clear: boolean }): Promise<void> {
    sought = text.value
    return reloadPages(options)
  }

  return { ...list, text, isWhole, reload, search: () => reload({ clear: !isWhole }) }
}

export type SearchList = ReturnType<typeof useSearchList<unknown>>
