/*
 * Drives `usePagedList` with answers that the test holds back, so that it can send them late, out
 * of order or as lost. Each fetch leaves its page number and a sender in `asked`, which shows both
 * what the list asked for and how often. The cases follow the rows, the status and the flags
 * through growth, failure, an abandoned query and a refresh.
 */
import { expect, it } from 'vitest'
import { usePagedList } from './pagedList'
import type { Answer } from './request'

const rowsOf = (rows: number[], total: number): Answer<number[]> => ({ done: true, refused: false, data: rows, total, message: '' })
const lost: Answer<number[]> = { done: false, refused: false, ended: false, isLost: true }

/** A list whose answers the test sends, in the order that it likes. */
function listWithAnswers() {
  const asked: { page: number, answer: (answer: Answer<number[]>) => Promise<void> }[] = []
  const list = usePagedList<number>({
    fetch: page => new Promise(resolve => asked.push({
      page,
      answer: async (answer) => {
        resolve(answer)
        await new Promise(settled => setTimeout(settled))
      },
    })),
  })
  return { list, asked }
}

it('grows page by page up to the total', async () => {
  const { list, asked } = listWithAnswers()
  void list.next()
  expect(asked).toEqual([])
  void list.reload()
  // The first page is still out and the status is "loading", so this call asks for nothing.
  void list.next()
  await asked[0].answer(rowsOf([1, 2], 3))
  expect(list.status.value).toBe('more')
  void list.next()
  await asked[1].answer(rowsOf([3], 3))
  expect(asked.map(({ page }) => page)).toEqual([1, 2])
  expect([list.rows.value, list.status.value]).toEqual([[1, 2, 3], 'noMore'])
})

it('asks again for a page that did not arrive', async () => {
  const { list, asked } = listWithAnswers()
  void list.reload()
  await asked[0].answer(rowsOf([1], 2))
  void list.next()
  // A lost answer leaves the page counter at 1, which is why the next call asks for page 2 again.
  await asked[1].answer(lost)
  expect(list.hasFailed.value).toBe(true)
  void list.next()
  expect(list.hasFailed.value).toBe(false)
  await asked[2].answer(rowsOf([2], 2))
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2])
  expect(list.rows.value).toEqual([1, 2])
})

it('drops the late answer of an abandoned query', async () => {
  const { list, asked } = listWithAnswers()
  void list.reload()
  void list.reload({ clear: true })
  await asked[1].answer(rowsOf([7], 1))
  // This answer belongs to the query before the second `reload`, so neither its rows nor its total
  // of 9 may show.
  await asked[0].answer(rowsOf([1, 2], 9))
  expect([list.rows.value, list.total.value, list.status.value]).toEqual([[7], 1, 'noMore'])
})

it('calls itself empty only when the server said so', async () => {
  const { list, asked } = listWithAnswers()
  void list.reload()
  await asked[0].answer(lost)
  expect(list.isEmpty.value).toBe(false)
  void list.reload()
  await asked[1].answer(rowsOf([], 0))
  expect(list.isEmpty.value).toBe(true)
  void list.reload()
  await asked[2].answer(lost)
  expect(list.isEmpty.value).toBe(false)
})

it('refreshes row by row, so that a long list keeps its length', async () => {
  const { list, asked } = listWithAnswers()
  void list.reload()
  await asked[0].answer(rowsOf([1, 2], 5))
  void list.next()
  await asked[1].answer(rowsOf([3, 4], 5))

  void list.reload({ keepPlace: true })
  // Two of 3 rows are fetched, so the old rows from index 2 on, 3 and 4, stay and the list asks
  // for page 2 by itself. Its answer reaches the total, and the old rest goes.
  await asked[2].answer(rowsOf([10, 20], 3))
  expect(list.rows.value).toEqual([10, 20, 3, 4])
  await asked[3].answer(rowsOf([30], 3))
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2])
  expect([list.rows.value, list.status.value]).toEqual([[10, 20, 30], 'noMore'])
})
