import { showUnread } from '@/common/messageCount'
import { LOGIN, SERVER_SETUP } from '@/common/request'
import { findBaseUrl } from '@/common/server'
import { findMbMenuButton, installTexts, loadStartupRecord, unreadOf } from '@/common/startup'
import { openDialog } from '@/platform/feedback'
import { relaunch, relaunchOnce, replacePage, topPage } from '@/platform/pageStack'
import { runtime } from '@/platform/runtime'
import { storage } from '@/platform/storage'
import { HOME } from '@/platform/tabBar'
import { $isResolve, isLaunched } from '@/session/launched'
import { type StartupRecord, useSession } from '@/session/session'
import { checkInForeground } from './hotUpdate'

function install(record: StartupRecord): void {
  void findMbMenuButton(record.param.roleId)
  useSession().setLoad(record)
  installTexts(record)
  showUnread(unreadOf(record))
}

/** Whether there is a session now. */
async function launchInit(): Promise<boolean> {
  const missing = !findBaseUrl() ? SERVER_SETUP : !storage.text('token') ? LOGIN : undefined
  if (missing) {
    await relaunchOnce(missing)
    $isResolve()
    return false
  }
  const record = await loadStartupRecord()
  // The cover stays, and its button starts the launch again.
  if (useSession().loadingForGetLoad)
    return false
  if (record)
    install(record)
  else
    await relaunchOnce(LOGIN)
  $isResolve()
  return Boolean(record)
}

export async function launchCheck(): Promise<boolean> {
  while (await runtime.networkType() === 'none')
    await openDialog({ title: '温馨提示', text: '请检查您的网络，开启网络连接后，点击确认按钮', okTxt: '确定', single: true })
  return launchInit()
}

/** The button of the failure cover: launches from the first step and opens the page afresh, if it was open. */
export async function launchAgain(): Promise<void> {
  const hasPage = isLaunched.value
  useSession().setLoadingForGetLoad({ show: false })
  if (!await launchCheck() || !hasPage)
    return
  // The cover may have come up in the middle of signing in.
  const { path, address } = topPage.value
  await (path === LOGIN ? relaunch(HOME) : replacePage(address))
}

function onForeground(): void {
  checkInForeground()
  void findMbMenuButton(useSession().param.roleId)
}

export function watchForeground(): void {
  onForeground()
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'visible')
      onForeground()
  })
}
