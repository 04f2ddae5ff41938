/*
 * Takes uploads, lists them by name and hands them back for viewing or download, all through the
 * store in memory. Importing pictures and samples runs them, which puts portraits and sample
 * attachments into that store. upload returns a uuid, and the other file routes find the file by
 * it. Preview and download share headersOf but differ in whether the browser may show the file in
 * place.
 */
import type { FileInfo } from '../../src/components/files/fileInfo'
import { type Call, defineFeature, ok, refuse, type Reply } from '../kit/feature'
import { readToken } from '../kit/tokens'
import './pictures'
import './samples'
import { fileByUuid, MOST_BYTES, type StoredFile, storeFile } from './store'
import { attachmentTypes } from './types'

async function upload({ body }: Call): Promise<Reply> {
  const { file } = body
  if (!(file instanceof File) || file.size === 0)
    return refuse('file_empty')
  // Checked before arrayBuffer() reads the content into memory. A file of exactly 20 MB is still
  // taken.
  if (file.size > MOST_BYTES)
    return refuse('file_too-large')
  // No uuid is passed, so storeFile makes a new one for each upload, even for the same file sent
  // twice.
  const { uuid, name } = storeFile(file.name, file.type, new Uint8Array(await file.arrayBuffer()))
  return ok({ uuid, fileName: name })
}

/** Anybody's upload may be a page with a script: it is neither guessed at nor run. */
function headersOf({ type, name }: StoredFile, isShown: boolean) {
  // The name is percent-encoded as UTF-8, so Chinese names and spaces fit into the header. A file
  // stored without a type goes out as plain bytes.
  return {
    'Content-Type': type || 'application/octet-stream',
    'X-Content-Type-Options': 'nosniff',
    'Content-Security-Policy': 'sandbox; default-src \'none\'; style-src \'unsafe-inline\'',
    'Content-Disposition': `${isShown ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(name)}`,
    'Cache-Control': 'private, max-age=3600',
  }
}

defineFeature({
  texts: {
    'mb-card_click_upload_attachment': ['点击上传附件', 'Add an attachment'],
    'mb-card_are_you_delete': ['确定要删除吗？', 'Remove this file?'],
    'mb-card_downloaded_to': ['已下载“', 'Downloaded “'],
    'mb-card_under_path': ['”', '”'],
    'subsidy_remark': ['备注', 'Remark'],
    'subsidy_enter-remark': ['请输入备注', 'Add a remark'],
    'personal-info_attachment-type': ['附件类型', 'Type'],
    'personal-info_change-reason': ['变更原因', 'Reason for the change'],
    'save': ['保存', 'Save'],
    'file_remove': ['删除', 'Remove'],
    'file_view': ['查看', 'View'],
    'file_not-found': ['文件不存在', 'This file does not exist.'],
    'file_empty': ['文件内容为空，无法上传', 'This file is empty.'],
    'file_too-large': ['文件不能超过 20MB', 'A file may have 20 MB at most.'],
  },

  routes: {
    'POST /filemanage/filemanage/upload': upload,
    'POST /filemanage/filemanage/mbUpload': upload,

    'GET /filemanage/filemanage/getfilenames': ({ query }) => ok(query.uuid.split(',').flatMap((uuid): FileInfo[] => {
      // Unknown uuids are left out: for "a,b" with only "a" stored, the answer has one entry.
      // Match entries by uuid, not by position.
      const file = fileByUuid(uuid)
      return file ? [{ uuid, oldName: file.name, fileSize: file.bytes.length }] : []
    })),

    'GET /biz/personalInformation/attachmentSelect': ({ query, lang }) => ok(attachmentTypes(lang, query.groupKey)),
    'GET /workflow/epersonal/getAttachmentList': ({ lang }) => ok(attachmentTypes(lang)),
  },

  openRoutes: {
    // Pictures are shown by their address alone, so no token comes with it.
    'GET /filemanage/filemanage/preview': ({ query, context }) => {
      const file = fileByUuid(query.uuid)
      if (!file)
        return context.json(refuse('file_not-found'), 404)
      // Only image types are shown in place; a PDF requested here comes as an attachment.
      return context.body(file.bytes, 200, headersOf(file, file.type.startsWith('image/')))
    },

    // Says no with a status: whatever comes with a 200 is taken for the file.
    'GET /filemanage/filemanage/download': ({ query, context }) => {
      // The token is read before the uuid is looked up, so a caller whose token is not accepted
      // gets 401 whether or not the file exists.
      if (!readToken((context.req.header('Authorization') ?? '').replace('Bearer ', '')))
        return context.body(null, 401)
      const file = fileByUuid(query.uuid)
      return file ? context.body(file.bytes, 200, headersOf(file, false)) : context.body(null, 404)
    },

    // The newest version is the one that this server hands out itself.
    'GET /filemanage/filemanage/checkUpdate': () => ok({ update: false }),
  },
})
