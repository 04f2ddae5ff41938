/*
 * Checks the three figures of the message groups: the preview line, the time of the latest message
 * and the sum of unread ones. The texts are loaded under 'en' first, because the preview takes its
 * fixed phrases from the session's messages.
 */
import { beforeAll, describe, expect, it } from 'vitest'
import { loadLanguageAsync } from '@/session/messages'
import { latestTimeOf, type MessageGroupSummary, previewOf, unreadSum } from './summary'

beforeAll(() => loadLanguageAsync('en', {
  'messages_no-latest-news': 'nothing',
  'messages_today-is-birthday': 'employeeName has a birthday',
  'messages_today-is-induction': 'employeeName stays',
}))

const plain = JSON.stringify({ en: [{ title: 'Leave approved' }] })
const notice = JSON.stringify({ noticeType: 'Event', en: [{ noticeTitle: 'Open day' }] })

describe('the line of a group', () => {
  // A company notice is shown even with nothing unread, while the other groups fall back to
  // 'nothing' at 0. Texts that are broken or lack the language leave an empty line. The name '$&
  // Li' must come out unchanged, although '$&' has a special meaning in a replacement string.
  it.each<[string, MessageGroupSummary | undefined, string]>([
    ['company_notice', { showJson: notice, notReadNumber: 0 }, '【Event】Open day'],
    ['company_notice', { showJson: '{"noticeType":"Event","zh":[{}]}' }, '【Event】'],
    ['company_notice', { notReadNumber: 2 }, 'nothing'],
    ['workflow', { showJson: plain, notReadNumber: 1 }, 'Leave approved'],
    ['workflow', { showJson: plain, notReadNumber: 0 }, 'nothing'],
    ['workflow', { showJson: '{"zh":[{"title":"假"}]}', notReadNumber: 1 }, ''],
    ['workflow', { showJson: '{broken', notReadNumber: 1 }, ''],
    ['employee_care', { reminderType: 'birth_reminder', employeeName: '$& Li', notReadNumber: 1 }, '$& Li has a birthday'],
    ['employee_care', { reminderType: 'induction_reminder', employeeName: 'Li', notReadNumber: 1 }, 'Li stays'],
    ['collaboration_message', { showJson: plain, notReadNumber: 3 }, 'Leave approved'],
    ['collaboration_message', undefined, 'nothing'],
  ])('of %s with %j is "%s"', (group, summary, line) => {
    expect(previewOf(group, summary, 'en')).toBe(line)
  })
})

// `today` is passed in, so the result does not depend on the clock. '2026-03-05 09:07:00.0' is cut
// to 16 characters, and as its day matches, only '09:07' remains; the day before keeps its date.
it('shortens the time of today, in the field of each group', () => {
  const today = '2026-03-05'
  expect(latestTimeOf('company_notice', { receivedDate: '2026-03-05 09:07:00.0' }, today)).toBe('09:07')
  expect(latestTimeOf('employee_care', { latestTime: '2026-03-04 09:07:00.0' }, today)).toBe('2026-03-04 09:07')
  expect(latestTimeOf('collaboration_message', { newMessageTime: '2026-03-05 23:59:59' }, today)).toBe('23:59')
  expect(latestTimeOf('workflow', {}, today)).toBe('')
})

it('adds up what is unread', () => {
  // A group without a count adds 0, so 3 + 0 + 2 gives 5.
  expect(unreadSum({ WORKFLOW: { notReadNumber: 3 }, EMPLOYEE_CARE: {}, COMPANY_NOTICE: { notReadNumber: 2 } })).toBe(5)
  expect(unreadSum({})).toBe(0)
})
