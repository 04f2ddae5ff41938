/*
 * Works out whether today is a person's birthday or joining day, and holds the greetings for both
 * in two languages. The day checks and the greeting lookup share no state, so either can be used
 * alone.
 */
import type { Employee } from '../company/people'
import { inLang, type Lang, type Text } from '../language'

const isToday = (day: string) => {
  const today = new Date()
  return Number(day.slice(5, 7)) === today.getMonth() + 1 && Number(day.slice(8)) === today.getDate()
}

/**
 * Counts calendar years only: a joined of 2021-11-02 gives 4 all through 2025. The 0 of the first
 * year keeps the joining day itself from counting as an anniversary.
 */
const yearsWithUs = (user: Employee) => new Date().getFullYear() - Number(user.joined.slice(0, 4))

/** What the start-up record says about today's celebrations. */
export const remindersOf = (user: Employee) => ({
  birthdayRemind: isToday(user.born),
  inductionRemind: isToday(user.joined) && yearsWithUs(user) > 0,
  joinDateRange: { joinYearRange: yearsWithUs(user) },
})

const greetings: Record<string, Text> = {
  birth_reminder: [
    '<p>今天是属于你的日子，生日快乐！</p><p>谢谢你把认真和好心情带到每一个工作日。愿新的一岁里，想去的地方都能到达，想做的事都有回响。</p><p>行政部为你留了一块蛋糕，下午三点在十二楼茶水间，记得来拿。</p>',
    '<p>Today belongs to you. Happy birthday!</p><p>Thank you for the care and the good spirits you bring to work. May the new year take you where you want to go.</p><p>The office team has kept a piece of cake for you: 3 pm in the kitchen on the twelfth floor.</p>',
  ],
  induction_reminder: [
    '感谢你一路同行。从第一天的工位，到今天大家遇到难题时想起的那个人，每一步我们都记得。<br>愿接下来的日子，依然有好伙伴、好作品，和准时的晚饭。',
    ' thank you for coming all this way with us. From your first desk to being the one people turn to, we remember every step.<br>Here is to more good company, good work, and dinner on time.',
  ],
}

export function greetingOf(careType: string, lang: Lang): string | undefined {
  // Looks at own keys only, so a careType such as toString gives undefined and not an inherited
  // member.
  return Object.hasOwn(greetings, careType) ? inLang(greetings[careType], lang) : undefined
}
