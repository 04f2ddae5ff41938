import { events } from '@/platform/events'
import { showLoading } from '@/platform/feedback'
import { storage } from '@/platform/storage'
import { forgetSession } from '@/session/personalData'
import { server } from './server'

const ADDRESS = /https?:\/\/[\w.]/i

/** Takes a typed or scanned text as the new server, which ends the session with the old one. */
export function acceptAddress(text: string): boolean {
  if (!ADDRESS.test(text)) {
    setTimeout(showLoading('地址不正确', 0), 500)
    return false
  }
  // The old server's token must not reach the new server, not even with the update check.
  forgetSession()
  storage.write('baseUrl', text)
  server.baseUrl = text
  events.emit('checkUpdate')
  return true
}
