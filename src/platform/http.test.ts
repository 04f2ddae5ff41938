/*
 * Checks that both calls of `http` reject with the same message, whether `fetch` itself fails or
 * the body breaks off after the response has come.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { http } from './http'

afterEach(() => void vi.unstubAllGlobals())

// Each case makes its response anew per call, as a body can be read only once.
it.each([
  ['that never begins', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['that breaks off', async () => new Response(new ReadableStream({ start: stream => stream.error(new TypeError('network error')) }))],
])('an answer %s is told in words for the user', async (_, fetch) => {
  vi.stubGlobal('fetch', fetch)
  const failure = 'No connection, please try again'
  await expect(http.text({ url: '/x', method: 'GET' })).rejects.toThrow(failure)
  await expect(http.download('/x')).rejects.toThrow(failure)
})
