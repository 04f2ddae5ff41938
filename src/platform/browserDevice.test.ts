/*
 * Checks how the browser's position and location permission are answered when the phone
 * cooperates, refuses or stays silent. Each case puts a stubbed `navigator` in place first, then
 * calls `browserDevice`; fake timers let the silent cases end without real waiting.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { browserDevice } from './browserDevice'

type Locate = (found: (position: unknown) => void, failed: (error: unknown) => void) => void

/**
 * Without a permission `navigator.permissions` is undefined, as in a browser that lacks it.
 */
function stubPhone(getCurrentPosition: Locate, permission?: Promise<{ state: string }>): void {
  vi.stubGlobal('navigator', {
    geolocation: { getCurrentPosition },
    permissions: permission && { query: () => permission },
  })
}

beforeEach(() => void vi.useFakeTimers())
// Both stubs are global and would otherwise leak into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

describe('the position of a browser', () => {
  it.each([
    ['in China, where maps are shifted', [116.404, 39.915], [116.410244, 39.916404]],
    ['elsewhere', [2.3522, 48.8566], [2.3522, 48.8566]],
  ])('is the place on the map: %s', async (_, [longitude, latitude], [x, y]) => {
    stubPhone(found => found({ coords: { longitude, latitude } }))
    const position = await browserDevice.position()
    // Six digits allow a difference below 0.0000005 degrees, far less than the shift of about
    // 0.006 expected in the first case.
    expect(position?.longitude).toBeCloseTo(x, 6)
    expect(position?.latitude).toBeCloseTo(y, 6)
  })

  it.each<[string, Locate]>([
    ['refuses', (_, failed) => failed(new Error('denied'))],
    ['never answers', () => {}],
  ])('settles when the phone %s', async (_, locate) => {
    stubPhone(locate)
    const position = browserDevice.position()
    // The timers have to run before the promise is awaited: with a phone that never answers, the
    // clock would otherwise stand still and the test would hang.
    await vi.runAllTimersAsync()
    await expect(position).resolves.toBeUndefined()
  })

  it.each([
    ['denied', Promise.resolve({ state: 'denied' }), false],
    ['not asked for yet', Promise.resolve({ state: 'prompt' }), true],
    ['unknown to the browser', undefined, true],
    ['never told', new Promise<never>(() => {}), true],
  ])('with a permission %s', async (_, permission, isOn) => {
    // The position is never answered here, so the result cannot come from it. Just "denied" counts
    // as off; a missing or silent permission counts as on.
    stubPhone(() => {}, permission)
    const answer = browserDevice.isLocationOn()
    await vi.runAllTimersAsync()
    await expect(answer).resolves.toBe(isOn)
  })
})
