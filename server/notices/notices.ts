/*
 * Holds the company notices and prepares what the message centre needs to show them. On import, a
 * loop draws one banner per notice and language and stores it, together with the attachment text
 * where there is one. Later, `noticeMessage` builds the answer for a request and refers to those
 * files by key instead of carrying their content. The two key functions are shared by both steps,
 * so a stored file and the reference to it match as long as keys are built nowhere else.
 */
import { storeFile } from '../files/store'
import { inLang, type Lang, type Text } from '../language'
import { type Banner, drawBanner } from './pictures'

/**
 * One notice with its texts in Chinese and English. Dates and file keys are not part of it; they
 * are derived from `daysAgo` and `id`.
 */
export interface Notice {
  /**
   * Becomes part of the file keys, so two notices with the same id would claim the same picture
   * and attachment keys.
   */
  id: string
  /** Under this code the message centre marks it read. */
  code: string
  /**
   * Sent in the language of the request, unlike title and body, which go out in both.
   */
  type: Text
  /**
   * Appears in the message, is drawn on the banner and also names the stored picture file.
   */
  title: Text
  /** The short line on the picture. */
  line: Text
  /**
   * Goes into the message as it stands, with no escaping, so the markup and any special characters
   * must already be right here.
   */
  html: Text
  /**
   * Age in days, counted back from the day of the request, so the notices keep their age however
   * long the data stays unchanged. Nothing sorts by it: a new entry has to be put at the right
   * place in the list by hand.
   */
  daysAgo: number
  /**
   * Motif and colours for the drawing; the words on it come from `title` and `line`.
   */
  banner: Banner
  /** The file in each language. */
  attachment?: { name: Text, content: Text }
}

/**
 * The types are shared constants, so that notices of one type carry exactly the same wording.
 */
const company: Text = ['公司公告', 'Company']
const office: Text = ['行政通知', 'Office']
const life: Text = ['员工活动', 'Together']

/** What the company has told everybody, the latest first. */
export const notices: Notice[] = [
  {
    id: 'n7',
    code: 'GG-107',
    type: company,
    title: ['年度体检开始预约', 'Book your health check'],
    line: ['全员可约，体检当天算出勤', 'For everybody, on paid time'],
    html: [
      '<p>今年的体检可以预约了，地点在公司旁的仁和体检中心，周一至周六上午开放。</p><h3>怎么预约</h3><ol><li>在人事部领取体检码</li><li>选择方便的一天</li><li>前一晚十点后请不要进食</li></ol><p>体检当天上午算正常出勤，<b>不需要请假</b>。检查项目与注意事项见附件。</p>',
      '<p>You can now book this year\'s health check, at the clinic next to our building, Monday to Saturday in the morning.</p><h3>How it works</h3><ol><li>Collect your code from the People team</li><li>Choose a day that suits you</li><li>Eat nothing after ten the evening before</li></ol><p>The morning counts as working time, <b>no leave needed</b>. What is checked stands in the attachment.</p>',
    ],
    daysAgo: 1,
    banner: { motif: 'health', colors: ['#f5a3a0', '#e9727f'] },
    attachment: {
      name: ['体检须知.txt', 'Health check.txt'],
      content: [
        '体检须知\n\n检查项目：血常规、肝肾功能、心电图、腹部彩超、视力。\n\n1. 体检前一天清淡饮食，晚十点后禁食。\n2. 当天携带身份证和体检码。\n3. 正在服药的同事请提前告诉医生。\n4. 报告约七个工作日后送达，只交给本人。\n',
        'Health check\n\nBlood count, liver and kidneys, ECG, ultrasound, eyesight.\n\n1. Eat lightly the day before, and nothing after ten in the evening.\n2. Bring your identity card and your code.\n3. Tell the doctor about any medicine you take.\n4. The report comes after about seven working days, to you only.\n',
      ],
    },
  },
  {
    id: 'n6',
    code: 'GG-106',
    type: office,
    title: ['十二楼新办公区启用', 'The 12th floor is open'],
    line: ['更多会议室，还有一间安静舱', 'Meeting rooms and quiet booths'],
    html: [
      '<p>装修了两个月的十二楼今天启用。研发中心的座位安排已经贴在电梯口。</p><ul><li>新增六间会议室，在前台扫码预约</li><li>四个安静舱，适合打电话和专注工作</li><li>茶水间有现磨咖啡，十点前免费</li></ul><p>搬运遇到问题，请找行政部郎月。</p>',
      '<p>After two months of work, the twelfth floor opens today. The seating plan for Engineering hangs by the lifts.</p><ul><li>Six more meeting rooms, to be booked at the front desk</li><li>Four quiet booths for calls and for work that needs focus</li><li>Fresh coffee in the kitchen, free before ten</li></ul><p>If something went missing on the way, ask Lang Yue in the office team.</p>',
    ],
    daysAgo: 4,
    banner: { motif: 'office', colors: ['#84b4f4', '#4f83dd'] },
  },
  {
    id: 'n5',
    code: 'GG-105',
    type: life,
    title: ['羽毛球友谊赛报名', 'Badminton with friends'],
    line: ['零基础也欢迎，场地和球拍都有', 'Beginners welcome, rackets provided'],
    html: [
      '<p>部门之间的友谊赛又来了！两人一组，可以跨部门搭档，赛制见附件。</p><p>冠军奖品是两张温泉票，<b>最佳配合奖</b>由现场观众投票选出。</p><p>想参加的同事请在下周三前告诉赵敏。</p>',
      '<p>Time again for a friendly match between departments. Play in pairs, with a partner from any team; the rules are attached.</p><p>The winners get two tickets for the hot springs, and the audience votes for the <b>best team play</b>.</p><p>Tell Zhao Min by next Wednesday if you want to join.</p>',
    ],
    daysAgo: 9,
    banner: { motif: 'sport', colors: ['#f9bd7b', '#ee8c4d'] },
    attachment: {
      name: ['友谊赛赛制.txt', 'Rules.txt'],
      content: [
        '羽毛球友谊赛赛制\n\n双打，每局 15 分，一局定胜负。\n小组前两名进入淘汰赛，决赛三局两胜。\n请穿软底运动鞋。\n',
        'Badminton rules\n\nDoubles, one game to 15 points.\nThe best two pairs of each group go on; the final is best of three.\nPlease wear soft-soled shoes.\n',
      ],
    },
  },
  {
    id: 'n4',
    code: 'GG-104',
    type: company,
    title: ['小心假冒的登录页面', 'Beware of false sign-ins'],
    line: ['公司不会在电话里问你的密码', 'We never ask for your password'],
    html: [
      '<p>最近有同事收到“薪资单更新”的短信，里面的链接是<b>假冒的登录页面</b>。</p><ul><li>薪资单只在本应用里查看</li><li>人事和 IT 都不会向你要密码或验证码</li><li>扫码登录电脑前，先确认页面是自己打开的</li></ul><p>如果已经输入了密码，请马上修改，并联系平台组许文博。</p>',
      '<p>Some of us have had a text message about a "new pay slip". Its link leads to a <b>false sign-in page</b>.</p><ul><li>Pay slips are shown in this app only</li><li>Neither People nor IT will ever ask for your password or a code</li><li>Before you scan a code to sign in on a computer, make sure you opened that page yourself</li></ul><p>If you did type your password there, change it now and call Xu Wenbo in Platform.</p>',
    ],
    daysAgo: 16,
    banner: { motif: 'security', colors: ['#a79cec', '#7566cf'] },
  },
  {
    id: 'n3',
    code: 'GG-103',
    type: life,
    title: ['每年两天带薪志愿日', 'Two days to help others'],
    line: ['种树、支教、陪伴老人，由你决定', 'Plant, teach or care: you decide'],
    html: [
      '<p>从今年起，每位同事都有两天<b>带薪志愿日</b>。在“休假”里选择“志愿日”即可，不占用年假。</p><p>还没有想法？城北苗圃每个周六都需要帮手。</p>',
      '<p>From this year on, everybody has two <b>paid days for volunteering</b>. They are a type of their own under "Leave" and cost you no holidays.</p><p>No idea yet? The tree nursery north of town needs hands every Saturday.</p>',
    ],
    daysAgo: 25,
    banner: { motif: 'trees', colors: ['#8fd19a', '#4ba877'] },
  },
  {
    id: 'n2',
    code: 'GG-102',
    type: office,
    title: ['图书角上新 120 本', '120 new books'],
    line: ['自助借阅，想看的书也可以点单', 'Or wish for one of your own'],
    html: [
      '<p>十一楼图书角添了 120 本新书，有技术、设计，也有小说和漫画。</p><p>借书只要在登记本上写下名字，一个月内归还。找不到想看的书？写在心愿墙上，我们每季度采购一次。</p>',
      '<p>There are 120 new books on the eleventh floor: technology and design, but also novels and comics.</p><p>Write your name in the book on the shelf and bring yours back within a month. If something is missing, pin it on the wall of wishes; we buy every quarter.</p>',
    ],
    daysAgo: 38,
    banner: { motif: 'books', colors: ['#6fcabd', '#379e94'] },
  },
  {
    id: 'n1',
    code: 'GG-101',
    type: company,
    title: ['年假记得提前安排', 'Plan your holidays early'],
    line: ['未休年假可以延到明年三月底', 'What is left lasts until March'],
    html: [
      '<p>忙碌之余，也要好好休息。今年没有休完的年假可以延到<b>明年三月底</b>，之后自动清零。</p><p>请和组里的同事商量好日期，在“休假”里提交申请。剩余天数在“假期结余”里查看。</p>',
      '<p>Good work needs good rest. Days that you do not take this year stay yours until the <b>end of March</b>.</p><p>Agree on the dates with your team and ask for them under "Leave". "Leave balance" shows what you have left.</p>',
    ],
    daysAgo: 52,
    banner: { motif: 'holiday', colors: ['#7cc6ea', '#4697cf'] },
  },
]

/**
 * Key of the banner in one language, such as `notice-n7-zh`. The message sends this key as
 * `imgAttachment`, so a change to the pattern must reach storing and sending together, which this
 * function ensures.
 */
export const pictureOf = ({ id }: Notice, lang: Lang) => `notice-${id}-${lang}`
/**
 * Key of the attachment in one language, such as `notice-n7-file-en`. The part `-file-` keeps it
 * apart from the key of the banner.
 */
const attachmentOf = ({ id }: Notice, lang: Lang) => `notice-${id}-file-${lang}`

/**
 * Drives both the storing of files and the language entries of the message. A language added here
 * needs its texts in each notice, or the two steps would have nothing to show for it.
 */
const languages: Lang[] = ['zh', 'en']

// Runs once when the module loads, so the files are stored before a route that imports `notices`
// can hand out their keys. Seven notices in two languages give fourteen banners.
for (const notice of notices) {
  for (const lang of languages) {
    // Picks title and line in the same language, because the words are drawn into the picture and
    // cannot be switched afterwards.
    const [title, line] = [notice.title, notice.line].map(text => inLang(text, lang))
    storeFile(`${title}.svg`, 'image/svg+xml', drawBanner(notice.banner, title, line), pictureOf(notice, lang))
    // Notices without an attachment store no file here, and `noticeMessage` sends an empty list
    // for them.
    if (notice.attachment)
      storeFile(inLang(notice.attachment.name, lang), 'text/plain; charset=utf-8', inLang(notice.attachment.content, lang), attachmentOf(notice, lang))
  }
}

/**
 * Publication time as "yyyy-MM-dd HH:mm:ss" in the server's local time zone. The time of day is
 * fixed; only the date moves with today.
 */
function publishedAt({ daysAgo }: Notice): string {
  const day = new Date()
  // `setDate` accepts zero and negative days and rolls into the month before. On 3 March, four
  // days back asks for day -1, which in a year without a leap day is 27 February.
  day.setDate(day.getDate() - daysAgo)
  // `getMonth` counts from 0, hence the added 1. The padding keeps two digits, so March is written
  // as 03.
  return `${day.getFullYear()}-${String(day.getMonth() + 1).padStart(2, '0')}-${String(day.getDate()).padStart(2, '0')} 09:30:00`
}

/** A notice in the form in which the message centre sends it: all languages, as one JSON text. */
export function noticeMessage(notice: Notice, lang: Lang) {
  // The inner JSON holds type and code once, then `zh` and `en`, each a list with a single entry.
  // `lang` therefore decides the type alone, and a reader can change language without another
  // request for title, details or files.
  return {
    id: notice.id,
    newMessageTime: publishedAt(notice),
    showJson: JSON.stringify({
      noticeType: inLang(notice.type, lang),
      noticeCode: notice.code,
      ...Object.fromEntries(languages.map(language => [language, [{
        noticeTitle: inLang(notice.title, language),
        noticeDetails: inLang(notice.html, language),
        imgAttachment: pictureOf(notice, language),
        attachmentList: notice.attachment ? attachmentOf(notice, language) : '',
      }]])),
    }),
  }
}
