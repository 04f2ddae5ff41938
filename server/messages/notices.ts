/*
 * Holds the company notices, each in Chinese and English, along with the two files they refer to.
 * The files are stored while the module loads, ahead of the list, because the notices take over
 * the uuids that storeFile returns. The days are worked out at the same moment, so they stay fixed
 * for as long as the process runs.
 */
import { storeFile } from '../files/store'
import type { Text } from '../kit/feature'

/**
 * The body is ready-made HTML, so characters such as "<" or "&" in new wording must be escaped
 * there.
 */
export interface Notice {
  id: string
  type: Text
  title: Text
  html: Text
  /** "yyyy-MM-dd" */
  day: string
  /** The uuid of its picture. */
  picture?: string
  /** Uuids of files, joined by ",". */
  attachments?: string
}

/**
 * The drawing has a viewBox but no width or height, so it scales to the space it is shown in, at
 * 640 to 260.
 */
const banner = storeFile('open-day.svg', 'image/svg+xml', `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 260"><rect width="640" height="260" fill="#d9f0ee"/><circle cx="520" cy="74" r="34" fill="#ffd37a"/><path d="M0 190q80-50 160-14t160-6 160 6 160-16v100H0z" fill="#7fcfc6"/><path d="M0 218q90-34 180-8t180-6 280 2v54H0z" fill="#4fb0a8"/><path d="M236 176h150l-22 34H258z" fill="#f2785c"/><path d="M306 66v104h-58zM314 84l52 86h-52z" fill="#fff"/></svg>`, 'notice-open-day')

/**
 * Everything between the backticks goes into the file, line breaks and blanks included, so
 * indenting these lines would show in the download. The charset is named so that the Chinese text
 * is read correctly.
 */
const calendar = storeFile('calendar.txt', 'text/plain; charset=utf-8', `晨岸科技 放假安排 / Harbour Light Tech, days off

春节 Spring Festival: 8 天 days
清明节 Qingming: 3 天 days
劳动节 Labour Day: 5 天 days
端午节 Dragon Boat Festival: 3 天 days
国庆节 National Day: 8 天 days
`, 'notice-calendar')

/**
 * Goes back in steps of 24 hours and takes the date in UTC: at 07:00 on the 10th in China it is
 * still the 9th there, so a count of 1 gives the 8th.
 */
const daysAgo = (count: number) => new Date(Date.now() - count * 86_400_000).toISOString().slice(0, 10)

/** Newest first. */
export const notices: Notice[] = [
  {
    id: 'open-day',
    type: ['活动', 'Event'],
    title: ['家庭开放日：带家人来看看你的工位', 'Family open day: show them where you work'],
    html: [
      '<p>本月最后一个周六 10:00–16:00，欢迎大家带家人来公司参观。</p><ul><li>上午：各部门开放参观</li><li>中午：食堂准备了家庭餐</li><li>下午：亲子帆船模型工坊</li></ul><p>请于周四前向<strong>行政部郎月</strong>报名。</p>',
      '<p>On the last Saturday of this month, from 10:00 to 16:00, your family is welcome at the office.</p><ul><li>Morning: a tour of the departments</li><li>Noon: family lunch in the canteen</li><li>Afternoon: a model boat workshop for children</li></ul><p>Please sign up with <strong>Lang Yue</strong> in the office team by Thursday.</p>',
    ],
    day: daysAgo(1),
    picture: banner.uuid,
  },
  {
    id: 'holidays',
    type: ['通知', 'Notice'],
    title: ['全年放假安排已发布', 'This year\'s days off are set'],
    html: [
      '<p>全年法定节假日及公司调休安排已经确定，详见附件。请各团队据此安排项目计划。</p>',
      '<p>The public holidays and the company\'s own days off are set; see the attached list. Please plan your projects around them.</p>',
    ],
    day: daysAgo(6),
    attachments: calendar.uuid,
  },
  {
    id: 'lift',
    type: ['行政', 'Office'],
    title: ['周末电梯检修', 'Lift maintenance at the weekend'],
    html: [
      '<p>本周六 8:00–18:00 东侧电梯停用检修，请使用西侧电梯。</p>',
      '<p>The east lift is out of service this Saturday from 8:00 to 18:00. Please take the west lift.</p>',
    ],
    day: daysAgo(13),
  },
  {
    id: 'health',
    type: ['福利', 'Benefits'],
    title: ['年度体检开始预约', 'Book your yearly health check'],
    html: [
      '<p>年度体检预约已开放，每位同事可选择一天带薪前往。体检前一天 22:00 后请勿进食。</p>',
      '<p>You can now book your yearly health check, with a paid morning off. Please do not eat after 22:00 the evening before.</p>',
    ],
    day: daysAgo(27),
  },
]
