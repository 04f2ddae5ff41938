/*
 * Checks that a step back goes to the topmost overlay still registered, and reaches the page only
 * when none is left.
 */
import { expect, it, vi } from 'vitest'
import { goBack, startPages, takeBack, topPage } from './pageStack'

it('asks what lies over a page from the top, whatever closed before', async () => {
  location.hash = '/pages/leave/leave'
  startPages()
  const [first, second, third] = [vi.fn(), vi.fn(), vi.fn()]
  const releaseFirst = takeBack(first)
  const releaseSecond = takeBack(second)
  const releaseThird = takeBack(third)

  releaseFirst()
  releaseThird()
  await goBack()
  expect([first, second, third].map(close => close.mock.calls.length)).toEqual([0, 1, 0])
  expect(topPage.value.path).toBe('/pages/leave/leave')

  // The mock only counts its calls, so the second overlay would take this step too without its
  // release.
  releaseSecond()
  await goBack()
  expect(second).toHaveBeenCalledOnce()
  expect(topPage.value.path).toBe('/pages/index/index')
})
