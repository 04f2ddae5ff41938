import { parseShowJson } from '@/components/messages/message'

export interface NoticeDetails {
  id: string
  /** The texts in all languages; the server sends them as JSON text. */
  showJson: unknown
}

/** The notice with its texts as a record; nothing when they cannot be read. */
export function parseNotice(notice: NoticeDetails | undefined): NoticeDetails | undefined {
  const showJson = typeof notice?.showJson === 'string' ? parseShowJson(notice.showJson) : notice?.showJson
  return notice && showJson instanceof Object ? { ...notice, showJson } : undefined
}
