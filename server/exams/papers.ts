/*
 * Holds three exam papers as plain data, with small builders for questions that have a key. A
 * paper is an array of dimensions, each with its questions. No question carries an id here,
 * because numbered() in marking.ts gives ids by position whenever a paper is read. scoreOf then
 * compares answers with each rightKey, and tasks.ts wraps the papers in exams. So order is part of
 * the data: moving a question changes ids, and moving an option changes what the key means.
 */
import type { Text } from '../language'

/**
 * Scored all or nothing: scoreOf adds the whole score when the chosen set equals the key, in any
 * order. With the key "A,C" worth 10, the answer "C,A" earns 10 and "A" earns 0.
 */
export interface Question {
  name: Text
  score: number
  /** A free text has neither options nor a key. */
  options?: Text[]
  /** The numbers of the right options, joined by ",". */
  rightKey?: string
}

export interface Dimension {
  name: Text
  /**
   * Marking does not look at this: whether a question can be scored depends on its rightKey alone.
   */
  type: 'single' | 'multiple' | 'text'
  /**
   * Numbering runs on from one dimension to the next: after three questions in the first, the
   * second begins with id 4.
   */
  questions: Question[]
}

export type Paper = Dimension[]

/** Options are lettered; a long list is numbered instead. */
export const optionNumber = (index: number, options: Text[]) =>
  options.length > 10 ? String(index + 1) : String.fromCharCode(65 + index)

/**
 * True has to stay first, since statement() writes "A" for a true sentence and "B" for a false
 * one.
 */
const YES_NO: Text[] = [['对', 'True'], ['错', 'False']]

/**
 * The key must name options the way optionNumber does: letters up to ten options, numbers from 1
 * for eleven or more. The key "C" means the third of the options passed.
 */
const choice = (name: Text, rightKey: string, score: number, ...options: Text[]): Question => ({ name, rightKey, score, options })
const statement = (isTrue: boolean, score: number, ...name: [string, string]) => choice(name, isTrue ? 'A' : 'B', score, ...YES_NO)

/**
 * Eleven questions worth 24 + 32 + 24 + 20 = 100. The two free texts have no key, so scoreOf
 * reaches 80 at most. The question with twelve options has its key in numbers; both sides are
 * sorted as text, "1,10,12,3,5,8", so they still match.
 */
export const informationSecurity: Paper = [
  {
    name: ['单选题', 'One answer'],
    type: 'single',
    questions: [
      choice(['收到陌生邮件，要求点击链接“重新验证账号”，您应当：', 'A mail from a stranger asks you to "verify your account" behind a link. You:'], 'C', 8,
        ['点击链接看看是否属实', 'Open the link to see whether it is true'],
        ['转发给同事确认', 'Forward it to a colleague'],
        ['不点击，并报告给信息安全组', 'Leave the link alone and report it'],
        ['回复邮件询问对方', 'Reply and ask who it is']),
      choice(['离开座位去开会，电脑应当：', 'You leave your desk for a meeting. Your computer:'], 'B', 8,
        ['保持原样', 'Stays as it is'], ['锁屏', 'Is locked'], ['关闭显示器', 'Has its screen switched off']),
      choice(['在地铁上处理客户资料时，最合适的做法是：', 'You look at customer data on the metro. Best is to:'], 'D', 8,
        ['调低屏幕亮度', 'Dim the screen'], ['坐在角落', 'Sit in a corner'],
        ['只看重要部分', 'Read the important parts only'], ['换到不被旁人看到的地方再处理', 'Wait until nobody can look on']),
    ],
  },
  {
    name: ['多选题', 'Several answers'],
    type: 'multiple',
    questions: [
      choice(['好的密码应当：', 'A good password:'], 'A,C', 10,
        ['足够长', 'Is long'], ['每个系统都相同', 'Is the same everywhere'], ['由密码管理器保存', 'Is kept by a password manager'], ['写在便签上', 'Is written on a note']),
      choice(['下列哪些属于需要保护的个人信息？', 'Which of these are personal data that need care?'], '1,3,5,8,10,12', 12,
        ['身份证号', 'ID card number'], ['公司官网地址', 'The company\'s web address'], ['家庭住址', 'Home address'],
        ['食堂菜单', 'The canteen\'s menu'], ['银行卡号', 'Bank account'], ['会议室编号', 'Room numbers'],
        ['产品宣传册', 'Product brochures'], ['体检报告', 'Medical reports'], ['公开的职位信息', 'Published positions'],
        ['手机号码', 'Mobile number'], ['办公楼层图', 'Floor plan'], ['薪资', 'Pay']),
      choice(['手机丢失后应当：', 'You have lost your phone. You:'], 'A,B', 10,
        ['马上通知信息安全组', 'Tell information security at once'], ['修改公司账号密码', 'Change your company password'], ['等几天再说', 'Wait a few days']),
    ],
  },
  {
    name: ['判断题', 'True or false'],
    type: 'single',
    questions: [
      statement(false, 8, '来源不明的 U 盘可以先插到电脑上看看内容。', 'You may plug in a USB stick of unknown origin to see what is on it.'),
      statement(true, 8, '访客在办公区应当有人陪同。', 'Visitors are accompanied in the office.'),
      statement(false, 8, '把客户名单发到私人邮箱，在家加班更方便。', 'It is fine to mail a customer list to your private address to work at home.'),
    ],
  },
  {
    name: ['问答题', 'In your own words'],
    type: 'text',
    questions: [
      { name: ['请举一个您在工作中遇到的信息安全风险，并说明如何应对。', 'Describe a risk that you met at work, and what you did about it.'], score: 10 },
      { name: ['您希望公司在信息安全方面改进什么？', 'What should the company do better?'], score: 10 },
    ],
  },
]

/**
 * Five questions, 40 + 30 + 30 = 100 marks. Missing one of the options A, B and D costs the whole
 * 30 and leaves 70, still above the pass mark of 60.
 */
export const safety: Paper = [
  {
    name: ['单选题', 'One answer'],
    type: 'single',
    questions: [
      choice(['听到火警警报，首先应当：', 'The fire alarm rings. First you:'], 'A', 20,
        ['放下手头工作，沿绿色标志撤离', 'Stop work and follow the green signs'], ['保存文件，收拾物品', 'Save your files and pack'], ['乘电梯下楼', 'Take the lift']),
      choice(['集合点在哪里？', 'Where is the meeting point?'], 'C', 20,
        ['地下车库', 'In the garage'], ['大堂', 'In the lobby'], ['南门广场', 'On the square at the south gate']),
    ],
  },
  {
    name: ['多选题', 'Several answers'],
    type: 'multiple',
    questions: [
      choice(['下列哪些会堵塞逃生通道？', 'What blocks an escape route?'], 'A,B,D', 30,
        ['楼梯间的纸箱', 'Boxes on the stairs'], ['锁住的防火门', 'A locked fire door'], ['墙上的指示牌', 'A sign on the wall'], ['停在门前的自行车', 'A bicycle in front of the door']),
    ],
  },
  {
    name: ['判断题', 'True or false'],
    type: 'single',
    questions: [
      statement(true, 15, '灭火器每年都要检查。', 'Fire extinguishers are checked every year.'),
      statement(false, 15, '带电的设备着火时可以用水扑灭。', 'Water puts out a fire in a device that is plugged in.'),
    ],
  },
]

/**
 * Four questions of 25 marks each: one mistake leaves 75 and passes, two leave 50 and fail.
 */
export const conduct: Paper = [
  {
    name: ['单选题', 'One answer'],
    type: 'single',
    questions: [
      choice(['供应商送您一张 800 元的购物卡，您应当：', 'A supplier gives you a voucher worth 800 yuan. You:'], 'B', 25,
        ['收下并与同事分享', 'Take it and share it'], ['婉拒并告知主管', 'Decline, and tell your lead'], ['收下，但不告诉别人', 'Take it quietly']),
      choice(['您的亲戚应聘您负责面试的职位，您应当：', 'A relative applies for a job that you interview for. You:'], 'A', 25,
        ['说明关系并退出面试', 'Say so, and leave the interviews to others'], ['照常面试', 'Carry on as usual'], ['给出最高分', 'Give the best mark']),
    ],
  },
  {
    name: ['判断题', 'True or false'],
    type: 'single',
    questions: [
      statement(true, 25, '发现违规行为可以匿名举报。', 'You can report a breach of the rules without giving your name.'),
      statement(false, 25, '离职后可以带走自己写的客户方案。', 'Whoever leaves may take along the proposals that they wrote for customers.'),
    ],
  },
]
