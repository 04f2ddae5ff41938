import { runtime } from '@/platform/runtime'
import { storage } from '@/platform/storage'
import { tabBar } from '@/platform/tabBar'
import { ajax } from './request'

/** Asks for the unread count and keeps it until a page shows it with `setBadge`. */
export async function updateMessageNum(): Promise<void> {
  const answer = await ajax<{ pushUnRead: number }>({ url: '/biz/user/getMbPushUnRead', type: 'GET', noLoading: true })
  const count = answer.done || answer.refused ? answer.data?.pushUnRead : undefined
  if (count !== undefined)
    storage.write('pushUnRead', count)
}

export function showOnTab(count: number): void {
  tabBar.items[0].badge = count > 0 ? String(count) : ''
}

/** Shows a count on the messages tab and on the app's icon. */
export function showUnread(count: number): void {
  showOnTab(count)
  runtime.setIconBadge(count > 0 ? count : runtime.isIos ? 0 : -1)
}

/** Moves a waiting count onto both badges. */
export function setBadge(): void {
  const count = storage.text('pushUnRead')
  if (!count)
    return
  storage.remove('pushUnRead')
  showUnread(Number(count))
}
