import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { server } from '@/common/server'
import { events } from '@/platform/events'
import { http } from '@/platform/http'
import { runtime } from '@/platform/runtime'
import { checkInForeground, startHotUpdate } from './hotUpdate'

const check = vi.spyOn(http, 'text')
const download = vi.spyOn(http, 'download')
const install = vi.spyOn(runtime, 'install')
const openInstaller = vi.spyOn(runtime, 'openInstaller')
const restart = vi.spyOn(runtime, 'restart').mockReturnValue()

const file = new Blob(['code'])
const offer = (data: object) => check.mockResolvedValueOnce(JSON.stringify({ code: 200, data }))
const settle = () => new Promise(resolve => setTimeout(resolve))

startHotUpdate()

beforeEach(() => {
  vi.clearAllMocks()
  runtime.canInstall = true
  setActivePinia(createPinia())
  server.baseUrl = 'https://hr.example.com'
  check.mockResolvedValue('{"code":200}')
  download.mockResolvedValue({ status: 200, file })
  install.mockResolvedValue(true)
})

it.each([
  ['https://hr.example.com', { update: true, wgtUrl: '/new.wgt', pkgUrl: 'https://hr.example.com/new.apk' }, 'https://hr.example.com/new.wgt'],
  ['https://hr.example.com', { update: true, pkgUrl: 'https://files.example.com/new.apk' }, 'https://files.example.com/new.apk'],
  ['http://localhost:5173', { update: true, wgtUrl: '/new.wgt' }, 'http://localhost:5173/new.wgt'],
  ['https://hr.example.com', { update: false, wgtUrl: '/new.wgt' }, undefined],
  // Code that somebody else could have put there.
  ['http://hr.example.com', { update: true, wgtUrl: '/new.wgt' }, undefined],
  ['https://hr.example.com', { update: true, wgtUrl: '@evil.example/new.wgt' }, undefined],
])('%s offers %o', async (baseUrl, data, address) => {
  server.baseUrl = baseUrl
  offer(data)
  checkInForeground()
  await settle()
  expect(download.mock.calls).toEqual(address ? [[address]] : [])
  expect(install.mock.calls).toEqual(address?.endsWith('.wgt') ? [[file]] : [])
  expect(openInstaller.mock.calls).toEqual(address?.endsWith('.apk') ? [[file]] : [])
  expect(restart).toHaveBeenCalledTimes(install.mock.calls.length)
})

it('downloads nothing where nothing can be installed', async () => {
  runtime.canInstall = false
  for (const data of [{ wgtUrl: '/new.wgt' }, { pkgUrl: 'https://hr.example.com/new.apk' }]) {
    offer({ update: true, ...data })
    checkInForeground()
    await settle()
  }
  expect(check).toHaveBeenCalledTimes(2)
  expect(download).not.toHaveBeenCalled()
})

it('drops the package of a server that was left, and asks the new one at once', async () => {
  let arrive = () => {}
  download.mockReturnValueOnce(new Promise(resolve => arrive = () => resolve({ status: 200, file })))
  offer({ update: true, wgtUrl: '/new.wgt' })
  checkInForeground()
  await settle()
  checkInForeground()
  expect(check).toHaveBeenCalledTimes(1)

  server.baseUrl = 'https://other.example.com'
  events.emit('checkUpdate')
  expect(check.mock.lastCall![0].url).toMatch(/^https:\/\/other/)
  arrive()
  await settle()
  expect(install).not.toHaveBeenCalled()
})

it.each([
  ['a failed download', () => download.mockResolvedValueOnce({ status: 404, file })],
  ['a failed installation', () => install.mockResolvedValueOnce(false)],
])('stays as it is after %s, and checks again', async (_case, breakIt) => {
  breakIt()
  offer({ update: true, wgtUrl: '/new.wgt' })
  checkInForeground()
  await settle()
  expect(restart).not.toHaveBeenCalled()
  checkInForeground()
  expect(check).toHaveBeenCalledTimes(2)
})
