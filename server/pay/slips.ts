import type { Employee } from '../company/people'
import { dayOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { amountOf, groups, type Item, type Month, netPay, totalOf } from './items'

const MONTHS = 24

/** Those who have fewer slips than the others. */
const newcomers: Record<string, number> = { second: 1, admin: 0 }

/** The last days of the months that are paid out, newest first: all before the last month. */
export function periodsOf({ account = '' }: Employee, at = new Date()): string[] {
  return Array.from({ length: newcomers[account] ?? MONTHS }, (_, index) => dayOf(new Date(at.getFullYear(), at.getMonth() - 1 - index, 0)))
}

/** One month's figures were lost when the pay office moved. */
const LOST = 7

export const hasFigures = (person: Employee, period: string) => {
  const place = periodsOf(person).indexOf(period)
  return place >= 0 && place !== LOST
}

/** Salaries differ from person to person, and rise each January. */
export function monthOf({ employeeNo, joined }: Employee, period: string): Month {
  const [year, month] = period.split('-').map(Number)
  return { month, salary: 16_000 + Number(employeeNo.slice(-2)) * 500 + (year - Number(joined.slice(0, 4))) * 600 }
}

export const money = (amount: number) => amount.toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

const figure = ({ key, name, isAlwaysShown = false }: Pick<Item, 'name' | 'isAlwaysShown'> & { key: number | null }, amount: number, lang: Lang) => ({
  figureName: inLang(name, lang),
  // Sums of cents may come to a hair less than nothing.
  figValue: money(Math.round(amount * 100) / 100 || 0),
  saveToFig: key,
  isDisplayZero: isAlwaysShown,
})

/** The change against the month before. */
function changeOf(person: Employee, period: string): string {
  const periods = periodsOf(person)
  const before = periods[periods.indexOf(period) + 1]
  const change = before ? amountOf(netPay, monthOf(person, period)) - amountOf(netPay, monthOf(person, before)) : 0
  return change > 0 ? `+${money(change)}` : money(change)
}

export function slipOf(person: Employee, period: string, lang: Lang) {
  const month = monthOf(person, period)
  const memo = lang === 'zh'
    ? '本月含季度奖金。\n如有疑问，请在 5 个工作日内联系 <薪酬组>。'
    : 'With your quarterly bonus.\nQuestions? Ask <Payroll> within five working days.'
  return {
    headerAmount: figure(netPay, amountOf(netPay, month), lang),
    payEndList: periodsOf(person),
    memo: month.month === 9 ? memo : '',
    groupShowList: groups.map(group => ({
      valueMap: { zh: group.name[0], en: group.name[1] },
      iconColor: group.color,
      totalFigInfo: figure({ key: group.totalKey, name: ['合计', 'Total'] }, totalOf(group, month), lang),
      flatColFigList: group.items.map(item => figure(item, amountOf(item, month), lang)),
    })),
    diffPayValue: changeOf(person, period),
    showInfoFlag: true,
  }
}

const allItems = [netPay, ...groups.flatMap(({ items }) => items)]

/** The same items in the same order for each period. */
export const figuresOf = (person: Employee, period: string, lang: Lang) =>
  allItems.map(item => figure(item, amountOf(item, monthOf(person, period)), lang))

export function findFigures(person: Employee, period: string, sought: string, lang: Lang) {
  const text = sought.trim().toLowerCase()
  return figuresOf(person, period, lang).filter(({ figureName }) => figureName.toLowerCase().includes(text))
}
