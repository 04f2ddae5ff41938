/*
 * Checks that `setBadge` moves a stored count to the tab and the icon just once: the first call
 * removes the count, so the second finds nothing. Without a count, the old badge stays.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { runtime } from '@/platform/runtime'
import { tabBar } from '@/platform/tabBar'
import { setBadge } from './messageCount'

const icon = vi.spyOn(runtime, 'setIconBadge').mockReturnValue()

beforeEach(() => {
  tabBar.items[0].badge = '5'
  icon.mockClear()
  localStorage.clear()
})

it.each([
  ['12', false, '12', [[12]]],
  ['0', false, '', [[-1]]],
  ['0', true, '', [[0]]],
  ['many', false, '', [[-1]]],
  [undefined, false, '5', []],
])('shows a waiting count of %s once (iOS: %s)', (count, isIos, badge, iconCalls) => {
  runtime.isIos = isIos
  if (count !== undefined)
    localStorage.pushUnRead = count
  setBadge()
  setBadge()
  expect(tabBar.items[0].badge).toBe(badge)
  expect(icon.mock.calls).toEqual(iconCalls)
  expect(localStorage.pushUnRead).toBeUndefined()
})
