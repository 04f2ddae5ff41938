import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/platform/http'
import { useSession } from '@/session/session'
import { loadStartupRecord } from './startup'

vi.mock('@/platform/pageStack', () => ({ relaunchOnce: vi.fn() }))
const text = vi.spyOn(http, 'text')

beforeEach(() => {
  Object.assign(localStorage, { token: 'old', baseUrl: 'http://hr.example.com' })
  setActivePinia(createPinia())
})

it.each<[{ code: number, data?: { param?: object } | null } | undefined, string]>([
  [undefined, '加载失败,请检查你的网络设置'],
  [{ code: 500 }, '网络请求失败,请检查您的网络'],
  [{ code: 10000 }, '网络请求失败,请检查您的网络'],
  [{ code: 200, data: {} }, '网络请求失败,请检查您的网络'],
  [{ code: 200, data: null }, '网络请求失败,请检查您的网络'],
  [{ code: 10004 }, ''],
  [{ code: 200, data: { param: {} } }, ''],
])('a start answered with %o fails with "%s", over the app or the page that asked', async (envelope, failure) => {
  const answer = () => envelope ? text.mockResolvedValueOnce(JSON.stringify(envelope)) : text.mockRejectedValueOnce(new Error('lost'))
  const session = useSession()
  answer()
  const loading = loadStartupRecord()
  expect(session.loadingForGetLoad).toBe(true)
  expect(await loading).toEqual(envelope?.data?.param && envelope.data)
  expect(session.loadingForGetLoad).toBe(Boolean(failure))
  expect(session.loadingForGetLoadError).toBe(failure)

  localStorage.token = 'old'
  const fail = vi.fn()
  answer()
  await loadStartupRecord(fail)
  expect(fail.mock.calls).toEqual(failure ? [[failure]] : [])
  expect(session.loadingForGetLoad).toBe(false)
})
