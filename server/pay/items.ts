/*
 * Works out what a person is paid in a month, as groups of items whose amounts are functions of
 * salary and month. Small functions build these amounts: some give a figure, others wrap one to
 * limit it to certain months or turn its sign. No result is stored, so the same Month gives the
 * same figures again. amountOf rounds one item to cents, totalOf adds the rounded items of a
 * group, and netPay adds up the groups other than benefits.
 */
import type { Text } from '../language'

/** What an amount depends on. */
export interface Month {
  /** The person's monthly salary. */
  salary: number
  /** 1 to 12 */
  month: number
}

/**
 * May give a negative number or fractions of a cent, so read it through amountOf.
 */
type Amount = (month: Month) => number

/** The key is the same in every period. */
export interface Item {
  /**
   * Unique across the groups, not just within one: slips.ts puts items, net pay and totals side by
   * side and sends this key as saveToFig.
   */
  key: number
  name: Text
  amount: Amount
  /** Shown though nothing was paid. */
  isAlwaysShown?: boolean
}

export interface Group {
  name: Text
  color: string
  /** The total's own key; a total without one is not shown. */
  totalKey: number | null
  /**
   * The order is the one on the slip; the tests count on base salary being first in earnings.
   */
  items: Item[]
}

const nothing: Amount = () => 0
const fixed = (amount: number): Amount => () => amount
const share = (part: number): Amount => ({ salary }) => salary * part
/** Paid in some months only. */
const inMonths = (months: number[], amount: Amount): Amount => at => months.includes(at.month) ? amount(at) : 0
/** Goes up and down over the year. */
const varying = (amount: number, step: number): Amount => ({ month }) => amount + (month * 7 % 5 - 2) * step
/**
 * Goes inside inMonths, as for unpaid absence: the other months then give 0, where negating their
 * 0 would give -0.
 */
const minus = (amount: Amount): Amount => at => -amount(at)

/**
 * For March and a salary of 16,000, varying has 3 * 7 % 5 - 2 = -1, so performance pay is 2,800
 * and overtime 645. With 9,600, 4,000 and 350, less 1,280 for absence, the total is 16,115.
 */
export const earnings: Group = {
  name: ['固定工资', 'Basic pay'],
  color: '#2e82ff',
  totalKey: 101,
  items: [
    { key: 1, name: ['基本工资', 'Base salary'], amount: share(0.6) },
    { key: 2, name: ['岗位工资', 'Position pay'], amount: share(0.25) },
    { key: 3, name: ['绩效工资', 'Performance pay'], amount: varying(3200, 400) },
    { key: 4, name: ['工龄工资', 'Seniority pay'], amount: fixed(350) },
    { key: 5, name: ['加班工资', 'Overtime pay'], amount: varying(860, 215) },
    { key: 6, name: ['夜班补贴', 'Night shifts'], amount: nothing },
    { key: 7, name: ['补发工资', 'Back pay'], amount: inMonths([7], fixed(1280)) },
    { key: 8, name: ['病事假扣款', 'Unpaid absence'], amount: inMonths([3, 9], minus(share(0.08))), isAlwaysShown: true },
  ],
}

export const allowances: Group = {
  name: ['津贴补贴', 'Allowances'],
  color: '#0a9d78',
  totalKey: 102,
  items: [
    { key: 11, name: ['餐饮补贴', 'Meals'], amount: varying(440, 20) },
    { key: 12, name: ['交通补贴', 'Transport'], amount: fixed(300) },
    { key: 13, name: ['通讯补贴', 'Phone'], amount: fixed(100) },
    { key: 14, name: ['住房补贴', 'Housing'], amount: fixed(1200) },
    { key: 15, name: ['高温津贴', 'Hot weather'], amount: inMonths([6, 7, 8, 9], fixed(300)) },
    { key: 16, name: ['出差补贴', 'Travel days'], amount: inMonths([2, 4, 5, 8, 10, 11], varying(480, 120)) },
    { key: 17, name: ['外派补贴', 'Posting abroad'], amount: nothing },
    { key: 18, name: ['证书津贴', 'Certificates'], amount: fixed(200) },
  ],
}

export const bonuses: Group = {
  name: ['奖金', 'Bonuses'],
  color: '#d9601a',
  totalKey: 103,
  items: [
    { key: 21, name: ['季度奖金', 'Quarterly bonus'], amount: inMonths([3, 6, 9, 12], share(0.3)) },
    { key: 22, name: ['年终奖金', 'Year-end bonus'], amount: inMonths([1], share(2)) },
    { key: 23, name: ['项目奖金', 'Project bonus'], amount: inMonths([5, 10], fixed(3000)) },
    { key: 24, name: ['节日福利金', 'Festive gift'], amount: inMonths([2, 6, 9], fixed(800)) },
    { key: 25, name: ['内推奖金', 'Referral bonus'], amount: nothing, isAlwaysShown: true },
  ],
}

const shares: Group = {
  name: ['股权激励', 'Company shares'],
  color: '#8b6ad9',
  totalKey: 104,
  items: [
    { key: 31, name: ['股票归属', 'Shares vested'], amount: nothing },
    { key: 32, name: ['股票分红', 'Dividends'], amount: nothing },
  ],
}

/**
 * Amounts here are negative, which is why net pay can simply add this group. A salary of 16,000
 * gives -3,360 of income tax in January and -960 in other months.
 */
const deductions: Group = {
  name: ['扣款项目', 'Deductions'],
  color: '#d6404a',
  totalKey: 105,
  items: [
    { key: 41, name: ['养老保险（个人）', 'Pension (you)'], amount: minus(share(0.08)) },
    { key: 42, name: ['医疗保险（个人）', 'Health insurance (you)'], amount: minus(share(0.02)) },
    { key: 43, name: ['失业保险（个人）', 'Unemployment (you)'], amount: minus(share(0.005)) },
    { key: 44, name: ['住房公积金（个人）', 'Housing fund (you)'], amount: minus(share(0.07)) },
    { key: 45, name: ['个人所得税', 'Income tax'], amount: minus(at => at.salary * (at.month === 1 ? 0.21 : 0.06)) },
    { key: 46, name: ['工会会费', 'Union fee'], amount: fixed(-20) },
    { key: 47, name: ['宿舍费用', 'Dormitory'], amount: nothing },
  ],
}

/** Paid on top, and no part of what reaches the person's account. */
export const benefits: Group = {
  name: ['公司缴纳', 'Paid by the company'],
  color: '#5b6b82',
  totalKey: null,
  items: [
    { key: 51, name: ['养老保险（公司）', 'Pension (company)'], amount: share(0.16) },
    { key: 52, name: ['医疗保险（公司）', 'Health insurance (company)'], amount: share(0.09) },
    { key: 53, name: ['失业保险（公司）', 'Unemployment (company)'], amount: share(0.005) },
    { key: 54, name: ['工伤保险（公司）', 'Accident insurance'], amount: share(0.002) },
    { key: 55, name: ['住房公积金（公司）', 'Housing fund (company)'], amount: share(0.07) },
    { key: 56, name: ['补充医疗保险', 'Extra health cover'], amount: fixed(180) },
    { key: 57, name: ['企业年金', 'Company pension'], amount: share(0.05) },
  ],
}

/**
 * Slips show the groups in this order. A group added here counts towards net pay unless the filter
 * in netPay leaves it out.
 */
export const groups = [earnings, allowances, bonuses, shares, deductions, benefits]

export const netPay: Item = {
  key: 100,
  name: ['实发工资', 'Net pay'],
  // Compares by identity, so benefits must stay the same object as in groups. March with a salary
  // of 16,000: 16,115 + 2,220 + 4,800 + 0 - 3,780 = 19,355. totalOf is declared further down,
  // which works because this runs only when called.
  amount: month => groups.filter(group => group !== benefits).reduce((sum, group) => sum + totalOf(group, month), 0),
}

/** In whole cents, so that totals are the sum of what is shown. */
export const amountOf = (item: Item, month: Month) => Math.round(item.amount(month) * 100) / 100

/**
 * Adding cents as floating-point numbers can leave a tiny remainder, so callers round again or
 * format to two decimals. A group without items gives 0.
 */
export const totalOf = (group: Group, month: Month) => group.items.reduce((sum, item) => sum + amountOf(item, month), 0)
