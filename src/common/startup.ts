import { loadLanguageAsync, translateTabBar } from '@/session/messages'
import { type PermissionMap, type StartupRecord, useSession } from '@/session/session'
import { ajax } from './request'

// The steps that install a start-up record. The launch takes them all; the login and the switches of
// role and language take those they need.

export const loadStartupRecord = () => ajax<StartupRecord>({ url: '/biz/user/mbGetLoad', type: 'GET', noLoading: true })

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
