export interface NoticeDetails {
  id: string
  /** The texts in all languages; the server sends them as JSON text. */
  showJson: unknown
}

/** The notice with its texts as a record; nothing when they cannot be read. */
export function parseNotice(notice: NoticeDetails | undefined): NoticeDetails | undefined {
  if (!notice)
    return undefined
  try {
    const showJson = typeof notice.showJson === 'string' ? JSON.parse(notice.showJson) : notice.showJson
    return showJson instanceof Object ? { ...notice, showJson } : undefined
  }
  catch {
    return undefined
  }
}
