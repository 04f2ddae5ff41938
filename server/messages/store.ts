import { randomUUID } from 'node:crypto'
import type { Employee } from '../company/people'
import type { Lang } from '../kit/feature'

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

const two = (value: number) => String(value).padStart(2, '0')

export function stamp(date: Date): string {
  const day = [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-')
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`
}

type NewMessage = Pick<Message, 'userId' | 'group' | 'fields'> & Partial<Message>

export function sendMessage(message: NewMessage): void {
  messages.push({ id: randomUUID(), sentAt: stamp(new Date()), isRead: false, ...message })
}

/** Newest first. */
export function messagesOf(user: Employee, group?: MessageGroup): Message[] {
  return messages
    .filter(message => message.userId === user.userId && (!group || message.group === group))
    .sort((a, b) => b.sentAt.localeCompare(a.sentAt))
}

/** The texts of a message as every group sends them: a list of one for each language. */
export const showJsonOf = (textsIn: (lang: Lang) => object) => JSON.stringify({ zh: [textsIn('zh')], en: [textsIn('en')] })
