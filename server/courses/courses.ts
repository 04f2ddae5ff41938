/*
 * Builds the catalogue of courses when the module loads: categories linked by parentId, and
 * courses that each belong to one category. Short rows give category, kind and name, while id,
 * contributor, date and version follow from a row's place. The routes for courses read these lists
 * and keep the marks of who has read what apart from them.
 */
import { type Employee, employeeByNo } from '../company/people'
import { addDays, dayOf } from '../kit/time'
import type { Text } from '../language'
import type { Kind } from './files'

export interface Category {
  id: string
  parentId: string
  name: Text
  /** Its name travels in the older field alone. */
  isUnlabelled?: boolean
  /** Its categories are sent along with it; otherwise they are asked for. */
  isSentWhole?: boolean
}

export const categories: Category[] = [
  { id: 'start', parentId: '', name: ['新人起步', 'Getting started'], isSentWhole: true },
  { id: 'start-company', parentId: 'start', name: ['认识公司', 'The company'], isSentWhole: true },
  { id: 'start-company-people', parentId: 'start-company', name: ['团队与同事', 'Teams and people'] },
  { id: 'start-tools', parentId: 'start', name: ['工具与账号', 'Tools and accounts'], isSentWhole: true },
  { id: 'safety', parentId: '', name: ['安全', 'Safety'] },
  { id: 'safety-fire', parentId: 'safety', name: ['消防', 'Fire'] },
  { id: 'safety-fire-drill', parentId: 'safety-fire', name: ['疏散演练', 'Drills'] },
  { id: 'safety-data', parentId: 'safety', name: ['信息安全', 'Data'], isUnlabelled: true },
  { id: 'craft', parentId: '', name: ['专业技能', 'Craft'] },
]

/**
 * Direct children only, in the order of the list: "safety" gives safety-fire and safety-data,
 * while safety-fire-drill takes a call of its own.
 */
export const below = (id: string) => categories.filter(({ parentId }) => parentId === id)

export interface Course {
  id: string
  /**
   * Counts for this category alone, not for those above it: "safety" has one course, although four
   * more stand below it.
   */
  categoryId: string
  name: Text
  /**
   * Decides which stored file and which cover a course gets, so courses of one kind share their
   * file.
   */
  kind: Kind
  contributor: Employee
  from: string
  version: string
}

/**
 * The place of a row becomes the id of its course, and the marks of readers go by that id. A row
 * put in the middle gives all later courses another id, date and cover. The 22 rows of "start"
 * fill three pages of ten.
 */
const names: [categoryId: string, kind: Kind, zh: string, en: string][] = [
  ['start', 'mp4', '消防警报响起时', 'When the alarm rings'],
  ['start', 'JPG', '六楼疏散路线图', 'Way out from the 6th floor'],
  ['start', 'pdf', '第一周安排', 'Your first week'],
  ['start', 'docx', '沟通练习', 'Talking to each other: exercises'],
  ['start', 'pdf', '公司历史与愿景', 'Where we come from and where we go'],
  ['start', 'pdf', '考勤与休假', 'Working time and leave'],
  ['start', 'pdf', '如何报销', 'How to get your money back'],
  ['start', 'mp4', '办公区安全', 'Safe in the office'],
  ['start', 'pdf', '预订会议室', 'Booking a room'],
  ['start', 'JPG', '楼层平面图', 'Floor plan'],
  ['start', 'pdf', '高效开会', 'Meetings that work'],
  ['start', 'docx', '目标设定表', 'Setting your goals'],
  ['start', 'pdf', '试用期说明', 'Your time on probation'],
  ['start', 'pdf', '反馈的艺术', 'Giving and taking feedback'],
  ['start', 'pdf', '差旅须知', 'Before you travel'],
  ['start', 'mp4', '急救常识', 'First aid'],
  ['start', 'pdf', '福利一览', 'What the company offers you'],
  ['start', 'pdf', '食堂与班车', 'Canteen and shuttle bus'],
  ['start', 'docx', '入职清单', 'Checklist for new joiners'],
  ['start', 'pdf', '邮件礼仪', 'Writing good mails'],
  ['start', 'pdf', '远程办公指引', 'Working from home'],
  ['start', 'pdf', '职业发展路径', 'Where you can grow'],
  ['start-company', 'pdf', '组织架构说明', 'How we are organised'],
  ['start-company', 'pdf', '产品入门', 'Our products'],
  ['start-company-people', 'pdf', '找对人', 'Whom to ask'],
  ['start-tools', 'pdf', '账号与密码', 'Accounts and passwords'],
  ['start-tools', 'docx', '远程连接设置', 'Connecting from outside'],
  ['safety', 'pdf', '安全手册', 'Safety handbook'],
  ['safety-fire', 'mp4', '消防警报响起时', 'When the alarm rings'],
  ['safety-fire-drill', 'JPG', '集合点', 'Meeting point'],
  ['safety-data', 'pdf', '识别钓鱼邮件', 'Spotting phishing'],
  ['safety-data', 'pdf', '保护客户数据', 'Taking care of customer data'],
  ['craft', 'pdf', '代码评审', 'Reviewing code'],
  ['craft', 'docx', '需求访谈提纲', 'Asking users what they need'],
]

/**
 * Each number has to exist among the staff, as the assertion skips the check. The employees
 * themselves are kept, so a new photo shows up in the list of courses.
 */
const contributors = ['E1007', 'E1004', 'E1003', 'E1012'].map(number => employeeByNo(number)!)

/**
 * The remainders spread the values without chance: index 5 becomes course-6 by the second
 * contributor, E1004, from 9 * 5 + 5 = 50 days ago, in version V3.1. The dates are reckoned once,
 * at load.
 */
export const courses: Course[] = names.map(([categoryId, kind, zh, en], index) => ({
  id: `course-${index + 1}`,
  categoryId,
  name: [zh, en],
  kind,
  contributor: contributors[index % contributors.length],
  from: dayOf(addDays(new Date(), -9 * index - 5)),
  version: `V${1 + index % 3}.${index % 4}`,
}))
