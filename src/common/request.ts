import { showLoading, tip } from '@/platform/feedback'
import { type HttpCall, http } from '@/platform/http'
import { relaunchOnce } from '@/platform/pageStack'
import { runtime } from '@/platform/runtime'
import { storage } from '@/platform/storage'
import { getTranslateContent, hasTexts, t, translateParts } from '@/session/messages'
import { forgetSession } from '@/session/personalData'
import { generalError } from './language'
import { toQuery } from './query'
import { findBaseUrl } from './server'

export interface RequestOptions {
  /** The path under the server's address. */
  url: string
  /** "POST" when absent. */
  type?: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** The query of a GET, the JSON body of a POST or PUT. */
  data?: object
  /** No loading mask. */
  noLoading?: boolean
}

interface RequestEnvelope<T> {
  code: number
  /** Never empty where something has gone wrong. */
  message: string
  data: T
  total: number
  isSilent: boolean
}

/** A call always settles, as one of these three. */
export type Answer<T> = Done<T> | Refused<T> | Failed

export interface Done<T> {
  done: true
  refused: false
  data: T
  total: number
  /** The message key as the server sent it; empty without one. */
  message: string
  /** The answer had no message at all, not even an empty one. */
  isSilent?: boolean
  isLost?: false
}

/** The server said no (code 10000). The page tells the user. */
export interface Refused<T = unknown> {
  done: false
  refused: true
  data: T | undefined
  message: string
  /** The translated message, a line for each key. */
  text: string
  isLost?: false
}

/** No answer, an error or an ended session. The user has been told already. */
export interface Failed {
  done: false
  refused: false
  ended: boolean
  /** No HR server answered, so it may have done what was asked. */
  isLost?: boolean
}

const WITHOUT_TOKEN = new Set([
  '/biz/user/mbMobileLogin',
  '/biz/user/mbMobileValCode',
  '/filemanage/filemanage/checkUpdate',
  '/biz/MbForgetPassword/sendCode',
  '/biz/MbForgetPassword/submitForget',
  '/biz/user/forgotPassword',
  '/biz/user/codeToOpenid',
])

/** The pages before the first sign-in are Chinese, as the app has no texts of its own. */
const waitingText = () => hasTexts() ? t('loading') : '加载中'

const failed = ({ ended = false, isLost = false } = {}): Failed => ({ done: false, refused: false, ended, isLost })

export const SERVER_SETUP = '/pages/scanCode/index'
export const LOGIN = '/pages/login/login'

function endSession(token: string): void {
  // A late answer to the previous session must not end the next one.
  if (storage.text('token') !== token)
    return
  forgetSession()
  void relaunchOnce(LOGIN)
}

function showFailure(reason: unknown, duration?: number): void {
  tip(t(reason instanceof Error ? reason.message : JSON.stringify(reason)), duration)
}

async function send<T>(call: HttpCall): Promise<RequestEnvelope<T>> {
  const text = await http.text(call)
  // Another server than ours, or a proxy on the way, answers with a page.
  if (!/^\s*\{/.test(text))
    throw new Error('服务器没有正确应答，请检查服务器地址\nThis is not the answer of an HR server')
  const { code, message, data, total } = JSON.parse(text)
  return { code, message: message || (code === 200 ? '' : generalError()), data, total: total ?? 0, isSilent: message == null }
}

export async function ajax<T = unknown>({ url, type = 'POST', data, noLoading }: RequestOptions): Promise<Answer<T>> {
  const baseUrl = findBaseUrl()
  if (!baseUrl) {
    void relaunchOnce(SERVER_SETUP)
    return failed()
  }
  const token = storage.text('token')
  if (!token && !WITHOUT_TOKEN.has(url)) {
    void relaunchOnce(LOGIN)
    return failed({ ended: true })
  }

  const closeMask = noLoading ? undefined : showLoading(waitingText())

  const query = type === 'GET' && data ? toQuery(data) : ''
  let envelope: RequestEnvelope<T>
  try {
    envelope = await send({
      url: baseUrl + url + (query && `?${query}`),
      method: type,
      headers: { Authorization: `Bearer ${token}` },
      body: type === 'POST' || type === 'PUT' ? data ?? {} : undefined,
    })
  }
  catch (reason) {
    showFailure(reason)
    return failed({ isLost: true })
  }
  finally {
    closeMask?.()
  }

  const { code, message, total, isSilent } = envelope
  if (code === 200)
    return { done: true, refused: false, data: envelope.data, total, message, isSilent }
  if (code === 10000)
    return { done: false, refused: true, data: envelope.data, message, text: getTranslateContent(message) }
  if (code === 10004) {
    endSession(token)
    return failed({ ended: true })
  }
  tip(translateParts(message).map(part => `${part}\r\n`).join(''))
  return failed()
}

export interface LoginFields {
  username: string
  password: string
  deviceType: 'mobile'
  code: ''
}

/** Signs in, which needs no token, and gives the new one. The messages come ready to read. */
export async function login({ url, data }: { url: string, data: LoginFields }): Promise<Done<string> | Failed> {
  const closeMask = showLoading(waitingText())
  try {
    const clientinfo = JSON.stringify(await runtime.systemInfo())
    const { code, message, total, data: session } = await send<{ token?: string } | undefined>({
      url: findBaseUrl() + url,
      method: 'POST',
      headers: { 'custom-header': 'application/json' },
      body: { ...data, cid: runtime.pushClientId(), clientinfo },
    })
    if (code === 200 && session?.token)
      return { done: true, refused: false, data: session.token, total, message }
    tip(code === 200 ? '登录失败 Sign-in failed' : message, 2000)
    return failed({ isLost: code === undefined })
  }
  catch (reason) {
    showFailure(reason, 2000)
    return failed({ isLost: true })
  }
  finally {
    closeMask()
  }
}

export interface UploadOptions {
  url: string
  file: File
  /** Further form fields. */
  data?: Record<string, string>
  /** No loading mask. */
  noLoading?: boolean
}

export async function upload<T>({ url, file, data = {}, noLoading }: UploadOptions): Promise<Answer<T>> {
  const closeMask = noLoading ? undefined : showLoading(waitingText())
  const form = new FormData()
  form.append('file', file, file.name)
  Object.entries(data).forEach(([key, value]) => form.append(key, value))
  const token = storage.text('token')
  try {
    const { code, message, total, data: result } = await send<T>({
      url: findBaseUrl() + url,
      method: 'POST',
      headers: { Authorization: `Bearer ${token}` },
      body: form,
    })
    if (code === 200)
      return { done: true, refused: false, data: result, total, message }
    if (code === 10004) {
      endSession(token)
      return failed({ ended: true })
    }
    return { done: false, refused: true, data: result, message, text: getTranslateContent(message) }
  }
  catch (reason) {
    showFailure(reason)
    return failed({ isLost: true })
  }
  finally {
    closeMask?.()
  }
}
