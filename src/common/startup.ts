import { loadLanguageAsync, translateTabBar } from '@/session/messages'
import { type PermissionMap, type StartupRecord, useSession } from '@/session/session'
import { ajax } from './request'
import { LOAD_FAILED } from './usePage'

// The steps that install a start-up record. The launch takes them all; the login and the switches of
// role and language take those they need.

/** Covers the whole app: without the record there is nothing to go on with. Its button launches again. */
const coverApp = (error: string) => useSession().setLoadingForGetLoad({ show: true, error })

/**
 * The record, under the full-screen wait. `fail` says why it did not come.
 * An ended session leads to the login page instead.
 */
export async function loadStartupRecord(fail = coverApp): Promise<StartupRecord | undefined> {
  const { setLoadingForGetLoad } = useSession()
  setLoadingForGetLoad({ show: true })
  const answer = await ajax<StartupRecord | undefined>({ url: '/biz/user/mbGetLoad', type: 'GET', noLoading: true })
  setLoadingForGetLoad({ show: false })
  // A start without a record is no start.
  if (answer.done && answer.data?.param)
    return answer.data
  if (answer.done || answer.refused || !answer.ended)
    fail(answer.isLost ? LOAD_FAILED : '网络请求失败,请检查您的网络')
  return undefined
}

export async function findMbMenuButton(roleId?: string): Promise<void> {
  if (!roleId)
    return
  const answer = await ajax<PermissionMap>({ url: '/biz/user/findMbMenuButton', type: 'GET', data: { roleId }, noLoading: true })
  if (answer.done || answer.refused)
    useSession().changePermission(answer.data || {})
}

export function installTexts({ param, i18n }: StartupRecord): void {
  loadLanguageAsync(param.langId, i18n)
  translateTabBar()
}

/** The unread count of a record, whatever form it has. */
export const unreadOf = (record: StartupRecord) => Number.parseInt(String(record.pushUnRead)) || 0
