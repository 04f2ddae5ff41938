import { ajax } from '@/common/request'
import { findBaseUrl } from '@/common/server'
import { events } from '@/platform/events'
import { showLoading } from '@/platform/feedback'
import { http } from '@/platform/http'
import { runtime } from '@/platform/runtime'
import { t } from '@/session/messages'

interface UpdateCheck {
  update: boolean
  /** A package under the server's address that replaces the app's own code. */
  wgtUrl?: string
  /** The full address of an installer. */
  pkgUrl?: string
}

let isDownloading = false
/** Raised by each download and each change of server: only the newest download may install. */
let generation = 0

async function download(url: string): Promise<Blob | undefined> {
  try {
    const { status, file } = await http.download(url)
    return status === 200 ? file : undefined
  }
  catch {
    return undefined
  }
}

async function downloadWgt(path: string): Promise<void> {
  const closeMask = showLoading(t('loading'))
  const own = ++generation
  isDownloading = true
  const file = await download(findBaseUrl() + path)
  isDownloading = false
  closeMask()
  if (file && own === generation && await runtime.install(file))
    runtime.restart()
}

async function downloadApk(url: string): Promise<void> {
  if (runtime.isIos)
    return runtime.openStore(import.meta.env.VITE_STORE_URL ?? '')
  const file = await download(url)
  if (file)
    runtime.openInstaller(file)
}

async function checkUpdate(): Promise<void> {
  const answer = await ajax<UpdateCheck | undefined>({
    url: '/filemanage/filemanage/checkUpdate',
    type: 'GET',
    data: { verNo: runtime.version, name: runtime.name },
    noLoading: true,
  })
  if (!answer.done || !answer.data?.update)
    return
  const { wgtUrl, pkgUrl } = answer.data
  if (wgtUrl)
    await downloadWgt(wgtUrl)
  else if (pkgUrl)
    await downloadApk(pkgUrl)
}

export function checkInForeground(): void {
  if (!isDownloading)
    void checkUpdate()
}

export function startHotUpdate(): void {
  events.on('checkUpdate', () => {
    generation += 1
    void checkUpdate()
  })
}
