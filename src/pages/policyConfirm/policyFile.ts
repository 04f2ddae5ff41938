/*
 * Fetches a policy file by its uuid under the stored token and hands it to the browser through a
 * temporary link. Each failure to get the file becomes `undefined` in `download`, so
 * `openPolicyFile` has one case to report.
 */
import { findBaseUrl } from '@/common/server'
import { showLoading, tip } from '@/platform/feedback'
import { http } from '@/platform/http'
import { storage } from '@/platform/storage'
import { t } from '@/session/messages'

async function download(uuid: string): Promise<Blob | undefined> {
  const closeMask = showLoading(t('loading'))
  try {
    const { status, file } = await http.download(
      `${findBaseUrl()}/filemanage/filemanage/download?uuid=${encodeURIComponent(uuid)}`,
      { Authorization: `Bearer ${storage.text('token')}` },
    )
    return status === 200 ? file : undefined
  }
  catch {
    return undefined
  }
  finally {
    // Runs on each way out, so the mask is gone before the caller shows its tip.
    closeMask()
  }
}

/** Leaves the file among the browser's downloads, which open it. */
export async function openPolicyFile(uuid: string, name: string): Promise<void> {
  const file = await download(uuid)
  if (!file)
    return tip(t('policyConfirm_failed_download'))
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  // The browser may still be reading the blob after the click; revoking the URL at once could
  // break the download.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  tip(t('mb-card_downloaded_to') + name + t('mb-card_under_path'))
}
