/*
 * Keeps the staff in memory and finds people by id, number, account or part of a name. Short rows
 * are expanded once, when the module loads, into Employee objects whose ids and photo follow from
 * their place in the list. The lookups hand out these same objects, so a photo changed on one
 * shows wherever that person is looked up afterwards. Names and positions are held in both
 * languages, and the language is chosen only when a text is read.
 */
import { inLang, type Lang, type Text } from '../language'
import { unitById } from './units'

export interface Employee {
  userId: string
  /**
   * "E" and four digits, counted from E1001 in the order of the rows. contactsOf cuts off the
   * first character and calculates with the rest, so the form matters.
   */
  employeeNo: string
  /**
   * The English name is the family name, one space, then the given name; contactsOf splits it at
   * the space to build the mail address.
   */
  name: Text
  /**
   * Has to be the id of an entry in units, because departmentOf asserts that the unit is found.
   */
  unitId: string
  position: Text
  gender: 'm' | 'f'
  /** Days as "yyyy-MM-dd". */
  joined: string
  born: string
  /** The name to sign in with. */
  account?: string
  /** Changed by the person; empty without a photo. */
  photo: string
}

/**
 * One person in short form. The values are told apart by place alone, so this order has to match
 * both the rows and the destructuring that builds people. The account stands last because it can
 * be left out.
 */
type Row = [zh: string, en: string, unitId: string, position: Text, gender: 'm' | 'f', joined: string, born: string, account?: string]

/** Two people have something to celebrate whenever the server starts. */
const today = `${String(new Date().getMonth() + 1).padStart(2, '0')}-${String(new Date().getDate()).padStart(2, '0')}`

/** Some are still on probation. */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString().slice(0, 10)

/**
 * The place of a row decides who a person is: the first becomes u1 and E1001, the fourth u4 and
 * E1004. Heads of units, contributors of courses and the sample conversation refer to people by
 * these numbers, so new rows belong at the end; one put in earlier would hand every later number
 * to somebody else. The two years joined with today's month and day, 1992 and 2012, are leap
 * years, so a start on the 29th of February still gives real dates.
 */
const staff: Row[] = [
  ['林晓雨', 'Lin Xiaoyu', 'rd-app', ['移动开发工程师', 'Mobile engineer'], 'f', '2019-03-18', `1992-${today}`, 'employee'],
  ['陈志远', 'Chen Zhiyuan', 'rd-app', ['移动组经理', 'Mobile lead'], 'm', '2015-06-01', '1986-04-09', 'manager'],
  ['周雅琴', 'Zhou Yaqin', 'rd', ['研发总监', 'Head of engineering'], 'f', `2012-${today}`, '1980-08-15', 'second'],
  ['王立群', 'Wang Liqun', 'hr', ['人事主管', 'HR lead'], 'm', '2014-02-10', '1985-11-03', 'admin'],
  ['赵敏', 'Zhao Min', 'hr', ['人事专员', 'HR officer'], 'f', '2020-07-06', '1995-01-20'],
  ['孙浩然', 'Sun Haoran', 'hr', ['招聘专员', 'Recruiter'], 'm', '2021-04-12', '1996-05-17'],
  ['何静', 'He Jing', 'hr', ['培训专员', 'Trainer'], 'f', '2018-09-03', '1992-10-02'],
  ['吴俊杰', 'Wu Junjie', 'rd-app', ['移动开发工程师', 'Mobile engineer'], 'm', '2020-03-02', '1994-02-11'],
  ['郑思涵', 'Zheng Sihan', 'rd-app', ['交互设计师', 'Designer'], 'f', daysAgo(72), '1996-07-30'],
  ['冯宇航', 'Feng Yuhang', 'rd-app', ['移动开发工程师', 'Mobile engineer'], 'm', daysAgo(80), '1997-09-12'],
  ['蒋欣怡', 'Jiang Xinyi', 'rd-app', ['产品经理', 'Product manager'], 'f', '2017-11-20', '1991-03-08'],
  ['韩磊', 'Han Lei', 'rd-srv', ['平台组经理', 'Platform lead'], 'm', '2013-05-13', '1984-06-21'],
  ['杨帆', 'Yang Fan', 'rd-srv', ['后端工程师', 'Back-end engineer'], 'm', '2018-01-08', '1992-12-05'],
  ['朱婷婷', 'Zhu Tingting', 'rd-srv', ['后端工程师', 'Back-end engineer'], 'f', '2019-10-14', '1993-04-27'],
  ['秦朗', 'Qin Lang', 'rd-srv', ['数据库管理员', 'Database admin'], 'm', '2016-08-22', '1989-01-14'],
  ['许文博', 'Xu Wenbo', 'rd-srv', ['运维工程师', 'Operations engineer'], 'm', '2020-12-07', '1994-08-19'],
  ['何晓彤', 'He Xiaotong', 'rd-srv', ['后端工程师', 'Back-end engineer'], 'f', daysAgo(85), '1998-10-10'],
  ['吕建国', 'Lü Jianguo', 'rd-srv', ['架构师', 'Architect'], 'm', '2012-04-16', '1979-02-28'],
  ['施雨桐', 'Shi Yutong', 'rd-qa', ['测试组经理', 'Quality lead'], 'f', '2015-09-21', '1987-07-07'],
  ['张伟', 'Zhang Wei', 'rd-qa', ['测试工程师', 'Tester'], 'm', '2019-06-10', '1993-11-16'],
  ['孔令辉', 'Kong Linghui', 'rd-qa', ['测试工程师', 'Tester'], 'm', '2021-01-18', '1995-06-01'],
  ['曹雪', 'Cao Xue', 'rd-qa', ['测试工程师', 'Tester'], 'f', daysAgo(94), '1997-12-31'],
  ['严明', 'Yan Ming', 'rd-qa', ['自动化工程师', 'Automation engineer'], 'm', '2018-03-26', '1991-09-23'],
  ['华美玲', 'Hua Meiling', 'sa', ['销售总监', 'Head of sales'], 'f', '2012-10-08', '1981-05-05'],
  ['金城', 'Jin Cheng', 'sa-n', ['区域经理', 'Regional manager'], 'm', '2014-07-14', '1986-10-18'],
  ['魏然', 'Wei Ran', 'sa-n', ['客户经理', 'Account manager'], 'm', '2019-02-25', '1992-01-29'],
  ['陶欣', 'Tao Xin', 'sa-n', ['客户经理', 'Account manager'], 'f', '2020-11-02', '1994-04-04'],
  ['姜涛', 'Jiang Tao', 'sa-n', ['客户经理', 'Account manager'], 'm', '2021-06-21', '1995-08-08'],
  ['戚薇', 'Qi Wei', 'sa-n', ['销售助理', 'Sales assistant'], 'f', daysAgo(82), '1999-02-14'],
  ['谢东', 'Xie Dong', 'sa-n', ['客户经理', 'Account manager'], 'm', '2017-05-22', '1990-12-12'],
  ['邹凯', 'Zou Kai', 'sa-s', ['区域经理', 'Regional manager'], 'm', '2013-11-11', '1985-03-31'],
  ['喻晴', 'Yu Qing', 'sa-s', ['客户经理', 'Account manager'], 'f', '2018-08-13', '1992-06-06'],
  ['柏松', 'Bai Song', 'sa-s', ['客户经理', 'Account manager'], 'm', '2019-12-16', '1993-07-19'],
  ['水清', 'Shui Qing', 'sa-s', ['客户经理', 'Account manager'], 'f', '2020-04-20', '1994-11-11'],
  ['窦宇', 'Dou Yu', 'sa-s', ['售前工程师', 'Presales engineer'], 'm', '2021-10-25', '1996-03-03'],
  ['章子墨', 'Zhang Zimo', 'sa-s', ['客户经理', 'Account manager'], 'm', '2022-07-18', '1997-05-25'],
  ['云舒', 'Yun Shu', 'sa-s', ['销售助理', 'Sales assistant'], 'f', daysAgo(76), '2000-09-09'],
  ['苏慧', 'Su Hui', 'fi', ['财务总监', 'Head of finance'], 'f', '2012-06-04', '1979-12-01'],
  ['潘安宁', 'Pan Anning', 'fi', ['会计', 'Accountant'], 'f', '2016-02-29', '1988-08-28'],
  ['葛亮', 'Ge Liang', 'fi', ['会计', 'Accountant'], 'm', '2018-10-29', '1991-11-22'],
  ['奚悦', 'Xi Yue', 'fi', ['出纳', 'Cashier'], 'f', '2020-09-14', '1995-10-15'],
  ['范成', 'Fan Cheng', 'fi', ['税务专员', 'Tax officer'], 'm', '2019-05-27', '1990-07-01'],
  ['彭博文', 'Peng Bowen', 'op', ['行政经理', 'Office manager'], 'm', '2013-03-18', '1984-09-17'],
  ['郎月', 'Lang Yue', 'op', ['行政专员', 'Office assistant'], 'f', '2019-08-19', '1994-12-08'],
  ['鲁大海', 'Lu Dahai', 'op-car', ['车队队长', 'Car pool lead'], 'm', '2014-11-24', '1982-04-14'],
  ['韦强', 'Wei Qiang', 'op-car', ['司机', 'Driver'], 'm', '2017-07-31', '1987-02-02'],
  ['昌平', 'Chang Ping', 'op-car', ['司机', 'Driver'], 'm', '2020-06-15', '1989-06-16'],
  ['马骏', 'Ma Jun', 'op-car', ['调度员', 'Dispatcher'], 'm', '2021-12-06', '1992-05-13'],
  ['白露', 'Bai Lu', 'rd-app-cs', ['客服组长', 'Support lead'], 'f', '2016-05-16', '1988-09-07'],
  ['丁一鸣', 'Ding Yiming', 'rd-app-cs', ['客服工程师', 'Support engineer'], 'm', '2019-07-08', '1993-03-21'],
  ['顾盼', 'Gu Pan', 'rd-app-cs', ['客服工程师', 'Support engineer'], 'f', '2020-10-19', '1995-11-08'],
  ['侯磊', 'Hou Lei', 'rd-app-cs', ['客服工程师', 'Support engineer'], 'm', '2021-03-15', '1994-06-27'],
  ['康佳宁', 'Kang Jianing', 'rd-app-cs', ['客服专员', 'Support agent'], 'f', '2021-09-06', '1997-01-17'],
  ['雷鸣', 'Lei Ming', 'rd-app-cs', ['客服专员', 'Support agent'], 'm', '2022-02-21', '1996-04-11'],
  ['孟瑶', 'Meng Yao', 'rd-app-cs', ['客服专员', 'Support agent'], 'f', '2022-06-13', '1998-08-02'],
  ['欧阳静怡', 'Ouyang Jingyi', 'rd-app-cs', ['知识库编辑', 'Knowledge editor'], 'f', '2018-04-09', '1991-10-30'],
  ['钱程', 'Qian Cheng', 'rd-app-cs', ['值守工程师', 'On-call engineer'], 'm', '2017-12-11', '1990-05-24'],
  ['任重', 'Ren Zhong', 'rd-app-cs', ['值守工程师', 'On-call engineer'], 'm', '2019-11-04', '1992-07-15'],
  ['沈星', 'Shen Xing', 'rd-app-cs', ['值守工程师', 'On-call engineer'], 'f', '2020-08-24', '1995-02-09'],
  ['唐果', 'Tang Guo', 'rd-app-cs', ['值守工程师', 'On-call engineer'], 'f', '2023-04-17', '1999-06-12'],
  ['万里', 'Wan Li', 'rd-app-cs', ['值守工程师', 'On-call engineer'], 'm', '2024-03-04', '2000-12-19'],
]

/** Every fourth colleague never sent a photo in. */
export const people: Employee[] = staff.map(([zh, en, unitId, position, gender, joined, born, account], index) => ({
  userId: `u${index + 1}`,
  employeeNo: `E${String(1001 + index)}`,
  name: [zh, en],
  unitId,
  position,
  gender,
  joined,
  born,
  account,
  photo: index % 4 === 3 ? '' : `photo-${index + 1}`,
}))

/**
 * Gives undefined for an unknown id, so a caller has to check the result.
 */
export const employeeById = (userId: string) => people.find(person => person.userId === userId)
/**
 * Returns the very object in people, not a copy; isAbove compares two heads with === and depends
 * on that.
 */
export const employeeByNo = (employeeNo: string) => people.find(person => person.employeeNo === employeeNo)
/**
 * Somebody without an account has undefined here, which equals no string, so no typed name can
 * find them by accident.
 */
export const employeeByAccount = (account: string) => people.find(person => person.account === account)

export const nameOf = (person: Employee, lang: Lang) => inLang(person.name, lang)
/**
 * Names the person's own unit, which can be a team: for rd-app it is "Mobile", not "Engineering".
 */
export const departmentOf = (person: Employee, lang: Lang) => inLang(unitById(person.unitId)!.name, lang)

/** Stands in for a missing photo: the given name in Chinese, the initials in English. */
export function initialsOf(person: Employee, lang: Lang): string {
  const name = nameOf(person, lang)
  // The last two characters drop a family name of one character from a name of three, and one of
  // two characters from a name of four; a name of two stays whole. The English initials keep the
  // order of the name, family name first.
  return lang === 'zh' ? name.slice(-2) : name.split(' ').map(part => part[0]).join('')
}

/** People whose name holds the text, in either language. */
export function findPeople(text = '', among = people): Employee[] {
  // Blank input trims down to nothing, and every string includes the empty string, so a blank
  // search returns everybody in among.
  const sought = text.trim().toLowerCase()
  // A match may stand anywhere in one of the two names. The English name is compared as a whole,
  // so family name and given name typed together are found only in that order. The result keeps
  // the order of among.
  return among.filter(({ name }) => name.some(part => part.toLowerCase().includes(sought)))
}
