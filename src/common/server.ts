import { storage } from '@/platform/storage'

/** The HR server's address, as it was scanned or typed. */
export const server = { baseUrl: '' }

/** The address to call, without what was scanned or typed around it, and without the page that a copied one names. */
export function addressIn(text: string): string {
  return /https?:\/\/[\w.][!-~]*/i.exec(text)?.[0].split(/[#?]/)[0].replace(/\/+$/, '') ?? ''
}

export function findBaseUrl(): string {
  server.baseUrl ||= storage.text('baseUrl')
  return addressIn(server.baseUrl)
}

/** The address under which a stored file can be shown. */
export function previewUrl(uuid: string): string {
  return `${findBaseUrl()}/filemanage/filemanage/preview?uuid=${uuid}`
}
