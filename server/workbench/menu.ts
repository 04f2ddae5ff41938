/*
 * Holds the table of functions the app offers and turns it into the menu of one role in one
 * language. The table is the single source: menuOf filters and translates it on each call, and the
 * tips are derived from it once, when the module loads. Other modules identify a function by its
 * key alone, for visits, favourites and tip texts, so a key has to stay unique across all groups
 * and stable once it is in use.
 */
import { inLang, type Lang, type Text } from '../language'

/**
 * One entry of the table, with its texts still in both languages. menuOf turns it into a MenuItem
 * for the reader's language and leaves the roles out of the result.
 */
interface MenuFunction {
  /** Also names its icon. */
  key: string
  name: Text
  /**
   * Used twice: as the remark of the menu item, and in tips as the text named home_click- plus the
   * key.
   */
  tip: Text
  /**
   * May carry a query, which lets several functions share one page: incumbency and income differ
   * only in their proKey.
   */
  path: string
  /** The roles that see it; everybody without. */
  roles?: string[]
}

/**
 * A group has no roles of its own. It shows up for a role as soon as one of its functions does.
 */
interface MenuGroup {
  name: Text
  /**
   * Set once for the group and copied onto each of its items, so an item keeps its colour when the
   * groups are flattened into one list.
   */
  cardColor: string
  functions: MenuFunction[]
}

/**
 * Role ids are strings because menuOf looks for the caller's roleId with includes, which compares
 * strictly: the number 2 would not match '2'.
 */
const LEAD = '2'
const HR = '3'
const HEAD = '4'

/**
 * The order here is the order shown, for groups and for functions. It also settles ties in the
 * often-used lists, since their sort is stable and starts from this order. A new function without
 * roles is visible to everybody, so a restricted one must name its roles.
 */
const menu: MenuGroup[] = [
  {
    name: ['团队管理', 'My people'],
    cardColor: '#eeebfb',
    functions: [
      { key: 'myteam', name: ['我的团队', 'My team'], tip: ['团队今天的情况', 'How the team is doing'], path: '/pages/myteam/myteam', roles: [LEAD, HEAD] },
      { key: 'adminscheduling', name: ['员工排班', 'Shifts'], tip: ['调整某一天的班次', 'Change a shift'], path: '/pages/adminscheduling/adminscheduling', roles: [HR] },
      { key: 'roster', name: ['月度排班', 'Monthly plan'], tip: ['按岗位安排整月', 'Plan a whole month'], path: '/pages/adminscheduling/index', roles: [HR] },
    ],
  },
  {
    name: ['考勤与假期', 'Time'],
    cardColor: '#e3f5f2',
    functions: [
      { key: 'leave', name: ['休假', 'Leave'], tip: ['年假、病假等', 'Ask for time off'], path: '/pages/leave/leave' },
      { key: 'leave-balance', name: ['假期结余', 'Leave balance'], tip: ['还剩几天假', 'Days you have left'], path: '/pages/leave-balance/leave-balance' },
      { key: 'overtime', name: ['加班', 'Overtime'], tip: ['登记加班时间', 'Report extra hours'], path: '/pages/overtime/overtime' },
      { key: 'clotbatch', name: ['批量加班', 'Batch overtime'], tip: ['一次登记多段加班', 'Several at once'], path: '/pages/clotbatch/clotbatch' },
      { key: 'card', name: ['补签卡', 'Missed card'], tip: ['忘记打卡时补签', 'Forgot to clock in?'], path: '/pages/punchCard/punchCard' },
      { key: 'attendance', name: ['考勤记录', 'Attendance'], tip: ['每天的打卡情况', 'Your days at work'], path: '/pages/punchCard/punchCard?type=clockin' },
      { key: 'schedule', name: ['我的日程', 'Calendar'], tip: ['会议与提醒', 'Meetings and plans'], path: '/pages/schedule/schedule' },
    ],
  },
  {
    name: ['差旅与费用', 'Travel and expenses'],
    cardColor: '#e6effd',
    functions: [
      { key: 'business', name: ['出差', 'Business trip'], tip: ['申请出差行程', 'Plan a trip'], path: '/pages/businessTrip/businessTrip' },
      { key: 'errand', name: ['公出', 'Errand'], tip: ['短时外出办事', 'Out for a few hours'], path: '/pages/officialTravel/index' },
      { key: 'reimb', name: ['报销', 'Expenses'], tip: ['提交发票与费用', 'Get your money back'], path: '/pages/reimb/reimb' },
      { key: 'subsidy', name: ['补贴', 'Subsidy'], tip: ['餐补、交通补等', 'Meals and transport'], path: '/pages/subsidy/subsidy' },
    ],
  },
  {
    name: ['办公服务', 'Office'],
    cardColor: '#fdf1e2',
    functions: [
      { key: 'seal', name: ['用章', 'Company seal'], tip: ['申请使用印章', 'Have a paper sealed'], path: '/pages/seal/approve' },
      { key: 'car', name: ['用车', 'Company car'], tip: ['预约公司车辆', 'Book a car'], path: '/pages/car/car' },
      { key: 'car-entry', name: ['车辆出入库', 'Car register'], tip: ['登记车辆进出', 'Cars in and out'], path: '/pages/carEntryExit/carEntryExit' },
      { key: 'dormitory', name: ['宿舍', 'Dormitory'], tip: ['申请员工宿舍', 'Ask for a room'], path: '/pages/dormitory/dormitory' },
      { key: 'equipment', name: ['设备领用', 'Equipment'], tip: ['领用电脑与配件', 'Laptops and more'], path: '/pages/diyPage/diyPage?processDefinitionKey=equipment' },
      { key: 'event', name: ['团队活动', 'Team event'], tip: ['团建、聚餐与户外', 'Outings and dinners'], path: '/pages/diyPage/diyPage?processDefinitionKey=event' },
      { key: 'visitor', name: ['访客登记', 'Visitors'], tip: ['为来访客人登记', 'Announce a guest'], path: '/pages/diyPage/diyPage?processDefinitionKey=visitor' },
    ],
  },
  {
    name: ['人事与薪资', 'Me and my pay'],
    cardColor: '#fbe9ec',
    functions: [
      { key: 'payslip', name: ['薪资单', 'Pay slip'], tip: ['查看每月工资', 'What you earned'], path: '/pages/paySlip/paySlip' },
      { key: 'record', name: ['员工档案', 'My record'], tip: ['查看个人档案', 'What is on file'], path: '/pages/personalInformation/index' },
      { key: 'epersonal', name: ['信息变更', 'Record changes'], tip: ['申请修改档案', 'Correct your record'], path: '/pages/epersonal/epersonal' },
      { key: 'incumbency', name: ['在职证明', 'Work certificate'], tip: ['开具在职证明', 'Proof of employment'], path: '/pages/incumbency/incumbency?proKey=INCUMBENCY' },
      { key: 'income', name: ['收入证明', 'Pay certificate'], tip: ['开具收入证明', 'Proof of income'], path: '/pages/incumbency/incumbency?proKey=INCOME' },
      { key: 'incumbency-en', name: ['英文在职证明', 'Work cert. (EN)'], tip: ['签证、留学等使用', 'The English version'], path: '/pages/incumbency/incumbency?proKey=INCUMBENCYEN' },
      { key: 'income-en', name: ['英文收入证明', 'Pay cert. (EN)'], tip: ['签证、贷款等使用', 'The English version'], path: '/pages/incumbency/incumbency?proKey=INCOMEEN' },
      { key: 'leaving', name: ['离职证明', 'Leaving certificate'], tip: ['开具离职证明', 'Proof for a next job'], path: '/pages/incumbency/incumbency?proKey=LEAVING' },
      { key: 'probation', name: ['试用期', 'Probation'], tip: ['审批同事转正', 'Whose ends soon?'], path: '/pages/regularList/regularList', roles: [LEAD, HR] },
      { key: 'policy', name: ['制度确认', 'Policies'], tip: ['阅读并确认制度', 'Read and confirm'], path: '/pages/policyConfirm/policyConfirm' },
    ],
  },
  {
    name: ['学习与成长', 'Learning'],
    cardColor: '#e8f6e5',
    functions: [
      { key: 'courseware', name: ['培训课件', 'Courses'], tip: ['随时学习', 'Learn at your pace'], path: '/pages/trainingCourseware/trainingCourseware' },
      { key: 'exam', name: ['我的考试', 'Exams'], tip: ['参加考试、看成绩', 'Take one, see results'], path: '/pages/mytextTask/mytesttask' },
      { key: 'training', name: ['外出培训', 'Outside training'], tip: ['申请外部课程', 'Ask for a course'], path: '/pages/utwardTraining/index' },
      { key: 'referral', name: ['内部推荐', 'Referrals'], tip: ['推荐朋友加入', 'Bring a friend in'], path: '/pages/internalRecommendation/recommendationPosition' },
    ],
  },
]

/** A function as the app receives it. */
export interface MenuItem {
  /**
   * The identity of the function: visits are counted and favourites saved under it, and it does
   * not depend on language or style.
   */
  menuKey: string
  /**
   * Already in the reader's language, so a list has to be built again when the language changes.
   */
  menuValue: string
  remark: string
  /**
   * Key and style joined by a hyphen: leave in style M gives leave-M.
   */
  icon: string
  path: string
  iconType: string
  cardColor: string
}

/**
 * A group after filtering. It carries no colour because each child has its own, and menuOf returns
 * it only when it has children.
 */
export interface MenuSection {
  menuValue: string
  children: MenuItem[]
}

/** The menu of a role, with the icons of a style: "L", "M" or "X". */
export function menuOf(roleId: string, lang: Lang, style: string): MenuSection[] {
  // Functions are filtered first and empty groups dropped last, so no bare heading remains. Role
  // '4' gets My people with myteam alone; a role that is none of '2', '3' or '4' does not get that
  // group at all, since its three functions all name roles. Arrays and items are new on each call,
  // so a caller may sort them without disturbing the table.
  return menu
    .map(({ name, cardColor, functions }) => ({
      menuValue: inLang(name, lang),
      children: functions
        .filter(({ roles }) => !roles || roles.includes(roleId))
        .map(({ key, name, tip, path }) => ({
          menuKey: key,
          menuValue: inLang(name, lang),
          remark: inLang(tip, lang),
          icon: `${key}-${style}`,
          path,
          iconType: style,
          cardColor,
        })),
    }))
    .filter(({ children }) => children.length > 0)
}

/** The line on each function's card. */
export const tips: Record<string, Text> = Object.fromEntries(
  menu.flatMap(({ functions }) => functions.map(({ key, tip }) => [`home_click-${key}`, tip])),
)
