import { showRefusal } from '@/common/operation'
import { ajax } from '@/common/request'
import { loadStartupRecord } from '@/common/startup'
import { storage } from '@/platform/storage'
import { type StartupRecord, useSession } from '@/session/session'

/** Goes on as another role or in another language, under a token of its own. */
export async function switchSession(url: string, data: object): Promise<StartupRecord | undefined> {
  const switched = await ajax<{ token: string }>({ url, data })
  if (switched.refused)
    await showRefusal(switched)
  if (!switched.done || !switched.data?.token)
    return undefined
  storage.write('token', switched.data.token)
  const record = await loadStartupRecord()
  if (record)
    useSession().setLoad(record)
  return record
}
