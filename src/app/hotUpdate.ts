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

const THIS_MACHINE = /^(?:localhost|127\.0\.0\.1|\[::1\])$/

let downloads = 0
/** Raised by each download and each change of server: only the newest download may install. */
let generation = 0

/** Code that replaces the app's own comes from the HR server itself, and nobody on the way can have changed it. */
function isTrusted(address: string): boolean {
  const { protocol, hostname, origin } = new URL(address)
  return origin === new URL(findBaseUrl()).origin && (protocol === 'https:' || THIS_MACHINE.test(hostname))
}

async function download(address: string): Promise<Blob | undefined> {
  try {
    const { status, file } = await http.download(address)
    return status === 200 ? file : undefined
  }
  catch {
    return undefined
  }
}

async function downloadWgt(path: string): Promise<void> {
  if (!runtime.canInstall || !isTrusted(findBaseUrl() + path))
    return
  const closeMask = showLoading(t('loading'))
  const own = ++generation
  downloads += 1
  const file = await download(findBaseUrl() + path)
  downloads -= 1
  closeMask()
  if (file && own === generation && await runtime.install(file))
    runtime.restart()
}

/** The system checks an installer itself and asks the user. */
async function downloadApk(url: string): Promise<void> {
  if (runtime.isIos) {
    const store = import.meta.env.VITE_STORE_URL
    return store ? runtime.openStore(store) : undefined
  }
  const file = runtime.canInstall && await download(url)
  if (file)
    runtime.openInstaller(file)
}

async function checkUpdate(): Promise<void> {
  const asked = generation
  const answer = await ajax<UpdateCheck | undefined>({
    url: '/filemanage/filemanage/checkUpdate',
    type: 'GET',
    data: { verNo: runtime.version, name: runtime.name },
    noLoading: true,
  })
  // The answer of the server before names nothing that this one has.
  if (!answer.done || !answer.data?.update || asked !== generation)
    return
  const { wgtUrl, pkgUrl } = answer.data
  if (wgtUrl)
    await downloadWgt(wgtUrl)
  else if (pkgUrl)
    await downloadApk(pkgUrl)
}

export function checkInForeground(): void {
  if (downloads === 0)
    void checkUpdate()
}

export function startHotUpdate(): void {
  events.on('checkUpdate', () => {
    generation += 1
    void checkUpdate()
  })
}
