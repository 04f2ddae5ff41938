/*
 * Serves a user's messages by group: a summary for each group, a paged list, and the routes that
 * mark one or all as read. The messages come from messagesOf, and their text is produced by
 * calling fields with the language of the request, so one stored message reads in either language.
 * Marking sets isRead on the message objects themselves, and summaries and lists take their state
 * from that same flag. Loading this module also loads './tasks' for its effects and registers
 * sendSamples as the seed.
 */
import type { Employee } from '../company/people'
import { defineFeature, flag, ok, pageOf, refuse, type Reply } from '../kit/feature'
import type { Lang } from '../language'
import { sendSamples } from './samples'
import './tasks'
import { type Message, type MessageGroup, messagesOf } from './store'

/**
 * This order is the one in which getPushMessage lists the groups.
 */
const GROUPS: MessageGroup[] = ['company_notice', 'workflow', 'employee_care', 'collaboration_message', 'attendance_reminder']

/**
 * The fields are spread first, so id, isRead and newMessageTime win over fields of the same name.
 */
const toRow = ({ id, isRead, sentAt, fields }: Message, lang: Lang) =>
  ({ ...fields(lang), id, isRead: flag(isRead), newMessageTime: sentAt })

/** Each group names the time of its latest message in its own way. */
const TIME_FIELDS: Partial<Record<MessageGroup, string>> = { company_notice: 'receivedDate', employee_care: 'latestTime' }

/**
 * Counts the unread messages and shows the first one. A care summary, for example, has
 * notReadNumber, showJson, reminderType, employeeName and latestTime.
 */
function summaryOf(user: Employee, group: MessageGroup, lang: Lang) {
  const messages = messagesOf(user, group)
  const notReadNumber = messages.filter(({ isRead }) => !isRead).length
  // An empty group has no first message to read from, so it reports just a count of 0.
  if (messages.length === 0)
    return { notReadNumber }
  const { showJson, type, employeeName } = messages[0].fields(lang)
  const care = group === 'employee_care' ? { reminderType: type, employeeName } : {}
  // Takes messages[0] as the latest, so it depends on messagesOf returning the newest first.
  // Groups without an entry in TIME_FIELDS use newMessageTime.
  return { notReadNumber, showJson, ...care, [TIME_FIELDS[group] ?? 'newMessageTime']: messages[0].sentAt }
}

function readAll(user: Employee, group: MessageGroup): Reply {
  messagesOf(user, group).forEach(message => message.isRead = true)
  return ok()
}

/**
 * Searches among the user's own messages, which matters because ids can repeat between users:
 * sample notices use the notice code as id for everybody. The group isn't checked, so the
 * single-message routes all work alike and differ just in the name of the query parameter.
 */
function readOne(user: Employee, id: string): Reply {
  const message = messagesOf(user).find(message => message.id === id)
  if (!message)
    return refuse('message_not-found')
  message.isRead = true
  return ok()
}

// The summary's keys are the group names in capitals, such as COMPANY_NOTICE, while the query
// parameter "type" expects them in small letters.
defineFeature({
  seed: sendSamples,

  texts: {
    'messages_no-latest-news': ['暂无新消息', 'Nothing new'],
    'messages_today-is-birthday': ['今天是employeeName的生日', 'It\'s employeeName\'s birthday'],
    'messages_today-is-induction': ['今天是employeeName的入职纪念日', 'It\'s employeeName\'s work anniversary'],
    'message_company_notice': ['公司公告', 'Company notices'],
    'message_employee_care': ['员工关怀', 'Employee care'],
    'message_workflow': ['审批消息', 'Approvals'],
    'message_collaboration_message': ['协作消息', 'Comments'],
    'message_attendance_reminder': ['考勤提醒', 'Attendance'],
    'message_approval': ['审批', 'Approvals'],
    'message_sys-notice': ['系统公告', 'Notices'],
    'message_administrativeNotice': ['行政公告', 'Notice'],
    'message_detail': ['消息详情', 'Message'],
    'message_allRead': ['全部已读', 'Read all'],
    'message_unread': ['未读', 'Unread'],
    'message_welcomeToTa': ['入职祝福', 'Work anniversary'],
    'message_not-found': ['消息不存在', 'This message does not exist.'],
    'welcome_to_the_job': ['入职纪念', 'Work anniversary'],
    'WelcomeToTheOrvessaFamily': ['感谢同行，晨岸科技大家庭有你真好！', 'It is good to have you in the Harbour Light family!'],
    'birthday_reminder': ['生日提醒', 'Birthday'],
    'the_annual_birthday': ['一年一度的生日，送上你的祝福吧！', 'It comes once a year: send your wishes!'],
  },

  routes: {
    'GET /biz/wfMessagePush/getPushMessage': () => ok(GROUPS.map(messageGroup => ({ messageGroup }))),

    'GET /biz/wfMessagePush/pushMessageDisplay': ({ user, lang }) =>
      ok(Object.fromEntries(GROUPS.map(group => [group.toUpperCase(), summaryOf(user, group, lang)]))),

    'GET /biz/wfMessagePush/detailsMbPushMessage': ({ user, lang, query }) =>
      pageOf(messagesOf(user, query.type as MessageGroup).map(message => toRow(message, lang)), query.page, query.pageSize),

    'GET /biz/wfMessagePush/findPushMessageById': ({ user, query }) => readOne(user, query.id),
    'GET /biz/wfMessagePush/findPushMessageAll': ({ user }) => readAll(user, 'workflow'),
    'PUT /biz/wfMessagePush/transferNoticeRead': ({ user, query }) => readOne(user, query.code),
    'PUT /biz/wfMessagePush/transferNoticeAllRead': ({ user }) => readAll(user, 'company_notice'),
    'PUT /biz/wfMessagePush/transferRead': ({ user, query }) => readOne(user, query.id),
    'PUT /biz/wfMessagePush/transferAllRead': ({ user }) => readAll(user, 'employee_care'),
    'PUT /biz/wfMessagePush/transferOtherRead': ({ user, query }) => readOne(user, query.id),
    'PUT /biz/wfMessagePush/transferOtherAllRead': ({ user, query }) => readAll(user, query.type as MessageGroup),
  },
})
