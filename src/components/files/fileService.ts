import { toQuery } from '@/common/query'
import { ajax, upload } from '@/common/request'
import { findBaseUrl } from '@/common/server'
import { openDialog, showLoading, tip } from '@/platform/feedback'
import { chooseFile, openDocument, previewPictures } from '@/platform/files'
import { http } from '@/platform/http'
import { storage } from '@/platform/storage'
import { t } from '@/session/messages'
import { type FileInfo, isPicture } from './fileInfo'

/** What the service knows of these files; nothing at all when it did not answer. */
export async function findFiles(uuids: string[]): Promise<FileInfo[] | undefined> {
  const answer = await ajax<FileInfo[] | null>({
    url: '/filemanage/filemanage/getfilenames',
    type: 'GET',
    data: { uuid: uuids.join(',') },
    noLoading: true,
  })
  return answer.done ? answer.data ?? [] : undefined
}

/** Stores a file of the user's choice. Without a result the user has given up or been told. */
export async function uploadChosen(operation: 'upload' | 'mbUpload', data?: Record<string, string>): Promise<FileInfo | undefined> {
  const file = await chooseFile()
  if (!file)
    return undefined
  const answer = await upload<{ uuid: string, fileName?: string }>({ url: `/filemanage/filemanage/${operation}`, file, data })
  if (answer.done)
    return { uuid: answer.data.uuid, oldName: answer.data.fileName || file.name, fileSize: file.size }
  if (answer.refused)
    tip(answer.text)
}

/** Removing takes a file out of its list only; the service keeps it. */
export const confirmRemoval = () => openDialog({ type: 'warn', text: t('mb-card_are_you_delete') })

/** Names the file, and where it is kept when that matters. */
type FileAddress = { uuid: string } & Record<string, string>

const addressOf = (operation: 'preview' | 'download', address: FileAddress) =>
  `${findBaseUrl()}/filemanage/filemanage/${operation}?${toQuery(address)}`

async function download(address: FileAddress): Promise<Blob | undefined> {
  const closeMask = showLoading(t('loading'))
  try {
    const { status, file } = await http.download(addressOf('download', address), { Authorization: `Bearer ${storage.text('token')}` })
    return status === 200 ? file : undefined
  }
  catch {
    return undefined
  }
  finally {
    closeMask()
  }
}

/** Shows a picture full screen; any other file is downloaded and opened. False when it did not come. */
export async function openFile(name: string, asPicture: boolean, address: FileAddress): Promise<boolean> {
  if (asPicture) {
    await previewPictures([addressOf('preview', address)])
    return true
  }
  const file = await download(address)
  if (!file)
    return false
  tip(t('mb-card_downloaded_to') + name + t('mb-card_under_path'))
  openDocument(file, name)
  return true
}

/** Opens a file by its name, and says so when it did not come. */
export async function showFile(name: string, address: FileAddress): Promise<void> {
  if (!await openFile(name, isPicture(name), address))
    tip(t('policyConfirm_failed_open'))
}
