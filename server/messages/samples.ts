/*
 * Gives each person with an account a set of sample messages: notices, care, comments and
 * attendance. The four senders build times with daysAgo and hand everything to sendMessage. Text
 * is passed as a function and produced when a message is read, in the language asked for. Older
 * messages are marked as read, so that each group starts with a few new ones at most.
 */
import { type Employee, nameOf, people } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import { inLang, type Text } from '../language'
import { noticeMessage, notices } from '../notices/notices'
import { showJsonOf, type MessageGroup, sendMessage } from './store'

/**
 * Gives local text such as "2025-03-10 14:20:00"; the senders below cut the month and day out of
 * it by position.
 */
const daysAgo = (count: number, time: string) => `${dayOf(addDays(new Date(), -count))} ${time}:00`

function sendNotices(to: Employee): void {
  // The first two notices start unread. The time is read from the Chinese version, as a message
  // has one time for both languages.
  notices.forEach((notice, index) => sendMessage({
    id: notice.code,
    userId: to.userId,
    group: 'company_notice',
    sentAt: noticeMessage(notice, 'zh').newMessageTime,
    isRead: index > 1,
    fields: lang => noticeMessage(notice, lang),
  }))
}

const WISHES: Record<string, Text> = {
  birth_reminder: [
    '<p>生日快乐！</p><p>愿新的一岁平安喜乐，所愿皆成。感谢你一直以来的陪伴与付出。</p><p>晨岸科技 全体同事</p>',
    '<p>Happy birthday!</p><p>May the new year of your life bring you health and joy. Thank you for being with us.</p><p>Everybody at Harbour Light Tech</p>',
  ],
  induction_reminder: [
    '<p>又一年同舟共济，感谢有你！</p><p>晨岸科技因你而更好，期待与你一起驶向下一站。</p><p>人力资源部</p>',
    '<p>Another year in the same boat: thank you!</p><p>Harbour Light Tech is better with you aboard. We look forward to the next stretch together.</p><p>The People team</p>',
  ],
}

/** The birthdays and work anniversaries of the last four months. */
function sendCare(to: Employee): void {
  // Walks back day by day and compares everybody's dates with each day, so a recipient also gets a
  // message about their own birthday.
  for (let ago = 0; ago < 120; ago++) {
    const sentAt = daysAgo(ago, '00:00')
    const monthAndDay = sentAt.slice(5, 10)
    for (const person of people) {
      // Compares month and day without the year: a birth date of 1990-05-17 ends with "05-17" and
      // matches every 17 May.
      const occasions = [
        ['birth_reminder', person.born],
        ['induction_reminder', person.joined],
      ].filter(([, day]) => day.endsWith(monthAndDay))
      for (const [type] of occasions) {
        sendMessage({
          userId: to.userId,
          group: 'employee_care',
          sentAt,
          isRead: ago > 10,
          // Runs later, when the message is read. Person and type are fresh constants in each
          // round of the loops, so each message keeps its own.
          fields: lang => ({
            type,
            employeeName: nameOf(person, lang),
            showJson: showJsonOf(each => ({ uuid: person.photo, content: inLang(WISHES[type], each) })),
          }),
        })
      }
    }
  }
}

/**
 * For messages whose text is fixed beforehand; both languages are packed into showJson, so the
 * language passed to fields isn't needed.
 */
function sendPlain(to: Employee, group: MessageGroup, sentAt: string, isRead: boolean, title: Text, content: Text): void {
  sendMessage({
    userId: to.userId,
    group,
    sentAt,
    isRead,
    fields: () => ({ showJson: showJsonOf(lang => ({ title: inLang(title, lang), content: inLang(content, lang) })) }),
  })
}

const COMMENTS: [author: string, title: Text, words: Text][] = [
  ['蒋欣怡', ['评论了你的日程', 'commented on your event'], ['评审会改到 3 楼大会议室，记得带上原型。', 'The review moves to the large room on floor 3. Please bring the prototype.']],
  ['郑思涵', ['评论了你的出差申请', 'commented on your trip'], ['我也在那几天去，可以一起订酒店。', 'I am there on the same days. Shall we book the hotel together?']],
  ['潘安宁', ['评论了你的报销单', 'commented on your claim'], ['出租车发票还缺一张，补上后我就可以付款了。', 'One taxi receipt is missing. I can pay as soon as you add it.']],
  ['施雨桐', ['评论了你的加班申请', 'commented on your overtime'], ['回归测试已经全部通过，谢谢支持！', 'All regression tests have passed. Thank you for your help!']],
]

function sendComments(to: Employee): void {
  COMMENTS.forEach(([author, [zh, en], words], index) => {
    // Found by Chinese name, so renaming somebody in people means changing COMMENTS too, or this
    // line throws.
    const person = people.find(({ name }) => name[0] === author)!
    // Comments are 1, 4, 7 and 10 days old, and just the newest is unread. The English title needs
    // a blank after the name, the Chinese one doesn't.
    sendPlain(to, 'collaboration_message', daysAgo(index * 3 + 1, '14:20'), index > 0, [`${person.name[0]}${zh}`, `${person.name[1]} ${en}`], words)
  })
}

/** A word about the hours of each of the last working days. */
function sendAttendance(to: Employee): void {
  for (let ago = 1; ago <= 42; ago++) {
    const sentAt = daysAgo(ago, '20:00')
    // The text includes a time, so it is parsed as local time and the weekday fits the date shown;
    // a bare date would be taken as UTC.
    const weekday = new Date(sentAt).getDay()
    if (weekday === 0 || weekday === 6)
      continue
    const day = sentAt.slice(5, 10)
    // Picks days 4, 13, 22, 31 and 40 for a missing clock-out, unless they fall on a weekend. On
    // other days the minutes follow from the distance: yesterday gives 08:51 and 18:11. The
    // remainders keep them between 50 and 58 and between 10 and 49, so they need no padding and
    // stay within the hour.
    if (ago % 9 === 4)
      sendPlain(to, 'attendance_reminder', sentAt, ago > 4, [`${day} 缺少下班打卡`, `${day}: no clock-out`], ['如已正常下班，请在三个工作日内提交补签。', 'If you left as usual, please file a card make-up within three working days.'])
    else
      sendPlain(to, 'attendance_reminder', sentAt, ago > 4, [`${day} 考勤正常`, `${day}: all in order`], [`上班 08:${50 + ago % 9}，下班 18:${10 + ago % 40}，辛苦了。`, `In at 08:${50 + ago % 9}, out at 18:${10 + ago % 40}. Thank you for today.`])
  }
}

export function sendSamples(): void {
  // People without an account get no messages, but can still appear in those of others.
  for (const person of people.filter(({ account }) => account)) {
    sendNotices(person)
    sendCare(person)
    sendComments(person)
    sendAttendance(person)
  }
}
