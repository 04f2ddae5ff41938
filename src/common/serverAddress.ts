import { events } from '@/platform/events'
import { openDialog, showLoading } from '@/platform/feedback'
import { storage } from '@/platform/storage'
import { forgetSession } from '@/session/personalData'
import { addressIn, findBaseUrl, server } from './server'

/** The host that a call to the address in a text really reaches; empty without one. */
function hostIn(text: string): string {
  try {
    return new URL(addressIn(text)).host
  }
  catch {
    return ''
  }
}

/** Takes a typed text as the new server, which ends the session with the old one. */
export function acceptAddress(text: string): boolean {
  if (!hostIn(text)) {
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

/** Codes hang everywhere, and the next password goes where this one says: who has a server already is asked. */
export async function acceptScan(text: string): Promise<boolean> {
  const host = hostIn(text)
  const isAgreed = !host || !findBaseUrl() || await openDialog({
    type: 'warn',
    text: `要改用这台服务器并重新登录吗？\nChange to this server and sign in again?\n\n${host}`,
    // Before the first sign-in there are no texts.
    okTxt: '确定 OK',
    closeTxt: '取消 Cancel',
  })
  return isAgreed && acceptAddress(text)
}
