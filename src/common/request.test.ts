import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { http } from '@/platform/http'
import { relaunchOnce } from '@/platform/pageStack'
import { loadLanguageAsync } from '@/session/messages'
import { ajax, login, upload } from './request'
import { server } from './server'
import { acceptAddress } from './serverAddress'

vi.mock('@/platform/pageStack', () => ({ relaunchOnce: vi.fn() }))
const text = vi.spyOn(http, 'text')

const answers = (envelope: unknown) => text.mockResolvedValueOnce(typeof envelope === 'string' ? envelope : JSON.stringify(envelope))

/** Said where the server says nothing. */
const WORDLESS = 'That didn’t work. Please try again later'

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
  localStorage.token = 'old'
  localStorage.baseUrl = 'http://hr.example.com'
  server.baseUrl = ''
  setActivePinia(createPinia())
  loadLanguageAsync('en', { too_long: 'Too long', overlap: 'Overlaps' })
  feedback.toast.text = ''
  feedback.masks = []
})

describe('what a call sends', () => {
  it.each([
    [{ url: '/x', type: 'GET', data: { roleId: 7 } }, 'GET', '/x?roleId=7', undefined],
    [{ url: '/x', type: 'GET', data: {} }, 'GET', '/x', undefined],
    [{ url: '/x', data: { a: 1 } }, 'POST', '/x', { a: 1 }],
    [{ url: '/x?id=7', type: 'DELETE', data: { a: 1 } }, 'DELETE', '/x?id=7', undefined],
  ] as const)('%o', async (options, method, path, body) => {
    answers({ code: 200 })
    await ajax(options)
    expect(text).toHaveBeenCalledWith({ url: `http://hr.example.com${path}`, method, body, headers: { Authorization: 'Bearer old' } })
  })

  it.each([
    'http://hr.example.com',
    ' HTTP://hr.example.com/ ',
    '人事服务器 http://hr.example.com，请扫码',
    'http://hr.example.com/#/pages/scanCode/index',
    'http://hr.example.com?from=mail#top',
  ])('goes to the server of "%s"', async (address) => {
    expect(acceptAddress(address)).toBe(true)
    expect(localStorage.baseUrl).toBe(address)
    localStorage.token = 'new'
    answers({ code: 200 })
    await ajax({ url: '/x' })
    expect(text.mock.lastCall![0].url.toLowerCase()).toBe('http://hr.example.com/x')
  })

  it.each(['', '   ', 'hr.example.com', 'http://-', 'QRcode:7'])('keeps the old server when "%s" is no address', (address) => {
    expect(acceptAddress(address)).toBe(false)
    expect(localStorage.baseUrl).toBe('http://hr.example.com')
    expect(localStorage.token).toBe('old')
  })

  it('sends nothing without a token, except what needs none', async () => {
    localStorage.removeItem('token')
    expect(await ajax({ url: '/x' })).toMatchObject({ done: false, ended: true })
    expect(await ajax({ url: '/filemanage/filemanage/checkUpdate?x=1' })).toMatchObject({ ended: true })
    expect(text).not.toHaveBeenCalled()
    expect(relaunchOnce).toHaveBeenCalledWith('/pages/login/login')

    answers({ code: 200, data: 1 })
    expect(await ajax({ url: '/filemanage/filemanage/checkUpdate', type: 'GET' })).toMatchObject({ done: true, data: 1 })
  })

  it('asks for the server first', async () => {
    localStorage.clear()
    expect(await ajax({ url: '/x' })).toMatchObject({ done: false })
    expect(relaunchOnce).toHaveBeenCalledWith('/pages/scanCode/index')
  })
})

describe('how a call settles', () => {
  it.each([
    ['done', { code: 200, data: [1], total: 9 }, { done: true, data: [1], total: 9 }, ''],
    ['refused', { code: 10000, message: 'too_long;overlap' }, { refused: true, text: 'Too long\n\rOverlaps' }, ''],
    ['failed', { code: 500, message: 'too_long;overlap' }, { done: false, refused: false, ended: false }, 'Too long\r\nOverlaps\r\n'],
    ['refused without a word', { code: 10000, message: null }, { refused: true, text: WORDLESS, message: WORDLESS }, ''],
    ['failed without a word', { code: 500, message: null }, { done: false, refused: false }, `${WORDLESS}\r\n`],
    ['done without a word', { code: 200, message: null, data: null }, { done: true, message: '', total: 0 }, ''],
    ['no answer of ours', '<html>', { done: false, refused: false }, expect.stringContaining('HR server')],
    ['null', 'null', { done: false, refused: false }, expect.stringContaining('HR server')],
  ])('%s', async (_case, envelope, answer, toast) => {
    answers(envelope)
    expect(await ajax({ url: '/x' })).toMatchObject(answer)
    expect(feedback.toast.text).toEqual(toast)
    expect(feedback.masks).toEqual([])
  })

  it('ends the session on code 10004', async () => {
    answers({ code: 10004 })
    expect(await ajax({ url: '/x' })).toMatchObject({ ended: true })
    expect(localStorage.token).toBeUndefined()
    expect(relaunchOnce).toHaveBeenCalledWith('/pages/login/login')
  })

  it('keeps the new session when an old call comes back late', async () => {
    let arrive: (text: string) => void
    text.mockReturnValueOnce(new Promise(resolve => arrive = resolve))
    const late = ajax({ url: '/x' })
    localStorage.token = 'new'
    arrive!('{"code":10004}')
    await late
    expect(localStorage.token).toBe('new')
    expect(relaunchOnce).not.toHaveBeenCalled()
  })

  it('tells a lost call from one that was answered', async () => {
    text.mockRejectedValueOnce(new Error('No connection'))
    expect(await ajax({ url: '/x' })).toMatchObject({ done: false, refused: false, isLost: true })
    expect(feedback.toast.text).toBe('No connection')
    answers({ code: 500 })
    expect(await ajax({ url: '/x' })).toMatchObject({ isLost: false })
  })
})

describe('signing in', () => {
  const signIn = () => login({ url: '/biz/user/mbLogin', data: { username: 'a', password: 'b', deviceType: 'mobile', code: '' } })

  it('sends who asks from which phone, without a token', async () => {
    answers({ code: 200, data: { token: 'fresh' } })
    expect(await signIn()).toMatchObject({ done: true, data: 'fresh' })
    const { headers, body } = text.mock.lastCall![0]
    expect(headers).not.toHaveProperty('Authorization')
    expect(body).toMatchObject({ username: 'a', cid: '', clientinfo: expect.stringContaining('"platform"') })
  })

  it.each([
    [{ code: 10001, message: 'Wrong; try again' }, 'Wrong; try again', false],
    [{ code: 10001, message: null }, WORDLESS, false],
    [{ code: 200, data: {} }, expect.stringContaining('Sign-in failed'), false],
    ['<html>', expect.stringContaining('HR server'), true],
    [{ error: 'Not found' }, WORDLESS, true],
  ])('tells why %o gives no session', async (envelope, toast, isLost) => {
    answers(envelope)
    expect(await signIn()).toMatchObject({ done: false, isLost })
    expect(feedback.toast.text).toEqual(toast)
    expect(feedback.masks).toEqual([])
  })
})

it('tells of an upload that was refused without a word', async () => {
  answers({ code: 10000, message: null })
  expect(await upload({ url: '/x', file: new File(['a'], 'a.txt') })).toMatchObject({ refused: true, text: WORDLESS })
})

it('settles an upload that a proxy answers', async () => {
  answers('413 Request Entity Too Large')
  expect(await upload({ url: '/x', file: new File(['a'], 'a.txt') })).toMatchObject({ done: false, refused: false })
  expect(feedback.toast.text).not.toBe('')
  expect(feedback.masks).toEqual([])
})
