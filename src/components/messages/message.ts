import { t } from '@/session/messages'

/** A message in one language. Each group fills the fields it needs. */
export interface MessageTexts {
  title?: string
  /** Marked up, except in the groups without a page of their own. */
  content?: string
  noticeTitle?: string
  noticeDetails?: string
  /** The uuid of a notice's picture. */
  imgAttachment?: string
  /** Uuids of files, joined by ",". */
  attachmentList?: string
  /** The photo of whom a care message is about. */
  uuid?: string
}

export interface Message {
  id: string
  type?: string
  /** 0 while unread. */
  isRead: number
  /** Begins "yyyy-MM-dd HH:mm". */
  newMessageTime?: string
  employeeName?: string
  /** A list of texts for each language id; notices keep their type and code beside them. */
  showJson?: Record<string, unknown>
}

/** The texts travel as JSON. A message whose texts cannot be read has none. */
export function parseShowJson(json?: string | null): Message['showJson'] {
  try {
    const record = JSON.parse(json ?? '')
    return record !== null && typeof record === 'object' ? record : undefined
  }
  catch {
    return undefined
  }
}

export function textsOf(showJson: Message['showJson'], langId: string): MessageTexts | undefined {
  return (showJson?.[langId] as MessageTexts[] | undefined)?.[0]
}

/** A sentence about somebody, such as a birthday. */
export function about(key: string, employeeName?: string | null): string {
  return t(key).replace('employeeName', () => employeeName ?? '')
}
