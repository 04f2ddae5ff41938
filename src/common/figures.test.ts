/*
 * Checks `useFigures` against answers that the test sends by hand and in the order it likes. The
 * mocked `ajax` puts a sender for each call into `asked`, so the index there is the order of the
 * calls. `figuresOfMonth` builds the figures around a month that `pick` changes before it loads,
 * and `shown` sums up the data and the one flag that matters most.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useFigures } from './figures'
import type { Answer } from './request'

type Rows = string[]

const asked: ((answer: Partial<Answer<Rows>>) => Promise<void>)[] = []
vi.mock('./request', () => ({
  ajax: () => new Promise(resolve => asked.push(async (answer) => {
    resolve(answer)
    // The timeout lets the rest of `load` run first, so the test sees the flags already set after
    // its `await`.
    await new Promise(settled => setTimeout(settled))
  })),
}))
// Setting the length empties the very array that the mock pushes to, so each test counts its calls
// from 0.
beforeEach(() => asked.length = 0)

const rows = (...data: Rows) => ({ done: true, data }) as const
const lost = { done: false, refused: false } as const

/** The figures of a month, which the test picks. */
function figuresOfMonth(takesRefused = false) {
  const query = { month: '2026-02' }
  const figures = useFigures<Rows>({ request: () => ({ url: '/figures', data: { ...query } }), takesRefused })
  const shown = () => [figures.data, figures.hasFailed ? 'failed' : figures.isEmpty ? 'empty' : figures.isOld ? 'old' : '']
  const pick = (month: string) => {
    query.month = month
    void figures.load()
  }
  return { figures, pick, shown }
}

it('keeps the old figures until those of the new month come, and drops late ones', async () => {
  const { figures, pick, shown } = figuresOfMonth()
  pick('2026-02')
  await asked[0](rows('February'))
  pick('2026-03')
  pick('2026-04')
  expect(shown()).toEqual([['February'], 'old'])
  expect(figures.current).toBeUndefined()
  await asked[2](rows('April'))
  // March was the second call and April the third, so this answer no longer matches the counter
  // and changes nothing.
  await asked[1](rows('March'))
  expect(shown()).toEqual([['April'], ''])
  expect(figures.current).toEqual(['April'])

  void figures.load()
  figures.clear()
  await asked[3](rows('April'))
  expect(shown()).toEqual([undefined, ''])
})

it.each([
  ['no answer', lost, false, [undefined, 'failed']],
  ['no rows', rows(), false, [[], 'empty']],
  ['a refusal', { refused: true, data: ['March'] }, false, [undefined, 'failed']],
  ['a refusal with figures, where they count', { refused: true, data: ['March'] }, true, [['March'], '']],
])('the old figures give way to %s of a new month', async (_, answer, takesRefused, expected) => {
  const { pick, shown } = figuresOfMonth(takesRefused)
  pick('2026-02')
  await asked[0](rows('February'))
  pick('2026-03')
  await asked[1](answer as Partial<Answer<Rows>>)
  expect(shown()).toEqual(expected)
})

it('a failed reload of the same month changes nothing', async () => {
  const { pick, shown } = figuresOfMonth()
  pick('2026-02')
  await asked[0](rows('February'))
  pick('2026-02')
  await asked[1](lost)
  expect(shown()).toEqual([['February'], ''])
})
