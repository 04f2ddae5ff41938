import { randomUUID } from 'node:crypto'
import type { Employee } from '../company/people'
import { minuteOf } from '../kit/time'
import type { Lang } from '../language'

export type MessageGroup = 'company_notice' | 'employee_care' | 'workflow' | 'collaboration_message' | 'attendance_reminder'

export interface Message {
  id: string
  userId: string
  group: MessageGroup
  /** "yyyy-MM-dd HH:mm:ss" */
  sentAt: string
  isRead: boolean
  /** What the app reads of it; `showJson` holds its texts. */
  fields: (lang: Lang) => { showJson: string, [field: string]: unknown }
}

const messages: Message[] = []

export const stamp = (date: Date) => `${minuteOf(date)}:00`

type NewMessage = Pick<Message, 'userId' | 'group' | 'fields'> & Partial<Message>

export function sendMessage(message: NewMessage): void {
  messages.push({ id: randomUUID(), sentAt: stamp(new Date()), isRead: false, ...message })
}

/** Newest first. */
export function messagesOf(user: Employee, group?: MessageGroup): Message[] {
  return messages
    .filter(message => message.userId === user.userId && (!group || message.group === group))
    .reverse()
    .sort((a, b) => b.sentAt.localeCompare(a.sentAt))
}

/** The texts of a message as every group sends them: a list of one for each language. */
export const showJsonOf = (textsIn: (lang: Lang) => object) => JSON.stringify({ zh: [textsIn('zh')], en: [textsIn('en')] })
