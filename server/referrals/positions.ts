/*
 * Builds the list of open positions once, when the module loads, by turning each row of a compact
 * table into a full record. A row names its unit by id, and the unit's name becomes the
 * department. Id, code and publication day are not written in the table: they follow from the
 * place of the row, so the order of the rows is itself data.
 */
import type { Text } from '../language'
import { addDays, dayOf } from '../kit/time'
import { unitById } from '../company/units'

export interface Position {
  id: string
  code: string
  name: Text
  department: Text
  published: string
  /**
   * The lower figure comes first, as in [28000, 42000].
   */
  pay: [least: number, most: number]
  education: Text
  experience: Text
  /** "1" part-time, "2" full-time, "4" internship, "5" campus hire. */
  type: string
  /**
   * Made from the name, Chinese text first. The English text puts the name in lower case because
   * it stands inside a sentence: "Senior mobile engineer" becomes "senior mobile engineer". Line
   * breaks are part of the text.
   */
  description: Text
}

/**
 * These pairs hold Chinese first and English second, and the rows share them, so a change here
 * reaches every position that uses the pair.
 */
const BACHELOR: Text = ['本科及以上', 'Bachelor\'s degree']
const COLLEGE: Text = ['大专及以上', 'College']
const ANY: Text = ['学历不限', 'Any education']
const NO_YEARS: Text = ['经验不限', 'No experience needed']
const SOME_YEARS: Text = ['3-5 年经验', '3 to 5 years']
const MANY_YEARS: Text = ['5 年以上经验', 'More than 5 years']

/**
 * Add new rows at the end. A row put in earlier moves the id, code and day of all rows below it,
 * and the referral test counts on P2001 and P2002 being the first two. The first row is dated one
 * day back, the second five, the last of these 22 rows 85. The unit id has to exist: the "!" after
 * the lookup is gone at run time, so an id that finds nothing would break the loading of the
 * module.
 */
const rows: [name: Text, unitId: string, type: string, least: number, most: number, education: Text, experience: Text][] = [
  [['高级移动开发工程师', 'Senior mobile engineer'], 'rd-app', '2', 28000, 42000, BACHELOR, MANY_YEARS],
  [['后端工程师', 'Back-end engineer'], 'rd-srv', '2', 22000, 35000, BACHELOR, SOME_YEARS],
  [['测试工程师', 'Tester'], 'rd-qa', '2', 15000, 24000, BACHELOR, SOME_YEARS],
  [['交互设计实习生', 'Design intern'], 'rd-app', '4', 4000, 5000, BACHELOR, NO_YEARS],
  [['客户经理', 'Account manager'], 'sa-n', '2', 12000, 26000, COLLEGE, SOME_YEARS],
  [['招聘助理', 'Recruiting assistant'], 'hr', '1', 3500, 4500, COLLEGE, NO_YEARS],
  [['管理培训生', 'Trainee'], 'op', '5', 9000, 11000, BACHELOR, NO_YEARS],
  [['班车司机', 'Shuttle driver'], 'op-car', '2', 7000, 9000, ANY, SOME_YEARS],
  [['会计', 'Accountant'], 'fi', '2', 11000, 16000, BACHELOR, SOME_YEARS],
  [['售前工程师', 'Presales engineer'], 'sa-s', '2', 16000, 28000, BACHELOR, SOME_YEARS],
  [['数据分析师', 'Data analyst'], 'rd-srv', '2', 20000, 32000, BACHELOR, SOME_YEARS],
  [['前台接待', 'Receptionist'], 'op', '1', 3000, 4000, ANY, NO_YEARS],
  [['软件开发（校园招聘）', 'Software engineer, graduate'], 'rd', '5', 14000, 18000, BACHELOR, NO_YEARS],
  [['产品经理', 'Product manager'], 'rd-app', '2', 25000, 38000, BACHELOR, MANY_YEARS],
  [['自动化测试实习生', 'Test automation intern'], 'rd-qa', '4', 4000, 5500, BACHELOR, NO_YEARS],
  [['区域销售经理', 'Regional sales manager'], 'sa-s', '2', 20000, 40000, BACHELOR, MANY_YEARS],
  [['税务专员', 'Tax officer'], 'fi', '2', 13000, 18000, BACHELOR, SOME_YEARS],
  [['运维工程师', 'Operations engineer'], 'rd-srv', '2', 18000, 30000, BACHELOR, SOME_YEARS],
  [['销售助理', 'Sales assistant'], 'sa-n', '1', 3500, 5000, COLLEGE, NO_YEARS],
  [['培训专员', 'Trainer'], 'hr', '2', 12000, 17000, BACHELOR, SOME_YEARS],
  [['架构师', 'Architect'], 'rd-srv', '2', 45000, 60000, BACHELOR, MANY_YEARS],
  [['财务实习生', 'Finance intern'], 'fi', '4', 3500, 4500, BACHELOR, NO_YEARS],
]

/** Newest first. */
export const positions: Position[] = rows.map(([name, unitId, type, least, most, education, experience], index) => ({
  id: `position-${index + 1}`,
  code: `P${2001 + index}`,
  name,
  department: unitById(unitId)!.name,
  published: dayOf(addDays(new Date(), -4 * index - 1)),
  pay: [least, most],
  education,
  experience,
  type,
  description: [
    `岗位职责：\n1. 承担${name[0]}的日常工作，对结果负责；\n2. 与相邻团队协作，持续改进流程。\n\n我们希望您：\n· 认真、坦诚，乐于学习；\n· 能清楚地表达自己的想法。`,
    `What you will do:\n1. Take on the daily work as ${name[1].toLowerCase()} and answer for its results.\n2. Work with the teams around you and improve how things are done.\n\nWhat we hope for:\n· Care, openness and a wish to learn.\n· Thoughts that others can follow.`,
  ],
}))
