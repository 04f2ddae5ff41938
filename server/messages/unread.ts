/*
 * Counts a user's unread messages across all the message groups.
 */
import type { Employee } from '../company/people'
import { messagesOf } from './store'

export const unreadCount = (user: Employee) => messagesOf(user).filter(message => !message.isRead).length
