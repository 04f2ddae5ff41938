import { showRefusal } from '@/common/operation'
import { ajax, LOGIN } from '@/common/request'
import { acceptScan } from '@/common/serverAddress'
import { openDialog } from '@/platform/feedback'
import { relaunch } from '@/platform/pageStack'
import { scanQrCode } from '@/platform/scanner'
import { storage } from '@/platform/storage'

// The servers' message tables have no text for this.
const CONFIRM_WEB_LOGIN = '要在电脑上登录您的账号吗？\nSign in to your account on a computer?'

/** Lets a waiting computer in. A code can come from anywhere, so the user decides. */
async function confirmWebLogin(uuid: string): Promise<void> {
  if (!await openDialog({ type: 'warn', text: CONFIRM_WEB_LOGIN }))
    return
  const answer = await ajax({
    url: '/biz/rolePermission/checkIsPassed',
    data: { token: `Bearer ${storage.text('token')}`, uuid },
  })
  if (answer.refused)
    await showRefusal(answer)
}

/** Takes the code of a web login, or the address of another server. */
export async function scan(): Promise<void> {
  const text = await scanQrCode()
  if (!text)
    return
  const [kind, uuid] = text.split(':')
  if (kind === 'QRcode' && uuid)
    await confirmWebLogin(uuid)
  else if (await acceptScan(text))
    await relaunch(LOGIN)
}
