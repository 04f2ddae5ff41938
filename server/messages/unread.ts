import type { Employee } from '../company/people'

export interface Message {
  id: string
  userId: string
  type: string
  isRead: boolean
}

export const messages: Message[] = []

export const unreadCount = (user: Employee) => messages.filter(message => message.userId === user.userId && !message.isRead).length
