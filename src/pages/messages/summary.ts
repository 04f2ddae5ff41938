import { about, parseShowJson, textsOf } from '@/components/messages/message'
import { t } from '@/session/messages'

/** The state of a message group. */
export interface MessageGroupSummary {
  notReadNumber?: number
  /** JSON of the latest message's texts. */
  showJson?: string
  /** Times of the latest message; each group has its own. */
  receivedDate?: string
  latestTime?: string
  newMessageTime?: string
  /** Of a care message. */
  reminderType?: string
  employeeName?: string
}

/** By the group's name in upper case. */
export type MessageGroupSummaries = Record<string, MessageGroupSummary>

export function unreadSum(summaries: MessageGroupSummaries): number {
  return Object.values(summaries).reduce((sum, { notReadNumber = 0 }) => sum + notReadNumber, 0)
}

/** The latest message of a group in a line. */
export function previewOf(group: string, summary: MessageGroupSummary = {}, langId: string): string {
  const { notReadNumber, reminderType, employeeName } = summary
  const showJson = parseShowJson(summary.showJson)
  const texts = textsOf(showJson, langId)

  if (group === 'company_notice' && showJson)
    return `【${showJson.noticeType ?? ''}】${texts?.noticeTitle ?? ''}`
  if (!notReadNumber || group === 'company_notice')
    return t('messages_no-latest-news')
  if (group === 'employee_care')
    return about(reminderType === 'birth_reminder' ? 'messages_today-is-birthday' : 'messages_today-is-induction', employeeName)
  return texts?.title ?? ''
}

const TIME_FIELDS: Record<string, 'receivedDate' | 'latestTime'> = { company_notice: 'receivedDate', employee_care: 'latestTime' }

/** When the latest message came; today's has only its time. */
export function latestTimeOf(group: string, summary: MessageGroupSummary, today: string): string {
  const time = (summary[TIME_FIELDS[group] ?? 'newMessageTime'] ?? '').slice(0, 16)
  return time.startsWith(today) ? time.slice(11) : time
}
