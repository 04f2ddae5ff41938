import type { Employee } from '../company/people'
import { inLang, type Lang, type Text } from '../language'
import { allowances, amountOf, benefits, bonuses, earnings, type Item, type Month } from './items'
import { hasFigures, money, monthOf, periodsOf } from './slips'

interface YearGroup {
  /** A message key. */
  nameKey: string
  name: Text
  image: string
  items: Item[]
}

/** Money that went back and forth long after its month. */
const corrections: Item[] = [
  { key: 61, name: ['多发工资退回', 'Overpaid salary returned'], amount: ({ month }) => month === 4 ? -1500 : 0 },
  { key: 62, name: ['报销尾款', 'Late expenses'], amount: ({ month }) => month === 5 ? 620 : 0 },
]

const yearGroups: YearGroup[] = [
  { nameKey: 'annual-bill_group-earnings', name: earnings.name, image: 'bills_image1', items: earnings.items },
  { nameKey: 'annual-bill_group-allowances', name: allowances.name, image: 'bills_image2', items: allowances.items },
  { nameKey: 'annual-bill_group-bonuses', name: bonuses.name, image: 'bills_image3', items: bonuses.items },
  { nameKey: 'annual-bill_group-benefits', name: benefits.name, image: 'bills_image4', items: benefits.items },
  { nameKey: 'annual-bill_group-corrections', name: ['往来更正', 'Corrections'], image: 'bills_image5', items: corrections },
]

export const groupTexts: Record<string, Text> = Object.fromEntries(yearGroups.map(({ nameKey, name }) => [nameKey, name]))

/** How much of a year is on file: all of the last one, and less or more of those before it. */
const KEPT_GROUPS = [4, 1, 3, 5, 0]

/** In January the slip of December is not out yet. */
const lastYear = (at = new Date()) => at.getMonth() === 0 ? at.getFullYear() - 2 : at.getFullYear() - 1

/** The full years, newest first, of somebody who has pay slips. */
export function yearsOf(person: Employee): number[] {
  const joined = Number(person.joined.slice(0, 4))
  return periodsOf(person).length > 1 ? Array.from({ length: lastYear() - joined + 1 }, (_, index) => lastYear() - index) : []
}

export function groupsOf(person: Employee, year: string): YearGroup[] {
  const age = yearsOf(person).indexOf(Number(year))
  return yearGroups.slice(0, KEPT_GROUPS[age % KEPT_GROUPS.length] ?? 0)
}

/** The months of the last year are those with a slip; of the others only the sums are left. */
function monthsOf(person: Employee, year: string): Month[] {
  const months = Array.from({ length: 12 }, (_, index) => `${year}-${String(index + 1).padStart(2, '0')}`)
  const slips = periodsOf(person).filter(period => hasFigures(person, period)).map(period => period.slice(0, 7))
  const hasPay = (month: string) => Number(year) < lastYear() ? month >= person.joined.slice(0, 7) : slips.includes(month)
  return months.filter(hasPay).map(month => monthOf(person, month))
}

const sumOf = (items: Item[], months: Month[]) =>
  Math.round(items.flatMap(item => months.map(month => amountOf(item, month))).reduce((sum, amount) => sum + amount, 0) * 100) / 100

const line = (name: Text, payValue: number, lang: Lang) => ({ itemName: inLang(name, lang), payValue, westPayValue: money(payValue) })

export function statisticsOf(person: Employee, year: string, lang: Lang) {
  const months = monthsOf(person, year)
  return groupsOf(person, year).map(({ name, items }) => line(name, sumOf(items, months), lang))
}

export function billOf(person: Employee, year: string, group: YearGroup | undefined, lang: Lang) {
  const months = monthsOf(person, year)
  return (group?.items ?? [])
    .map(item => line(item.name, sumOf([item], months), lang))
    .filter(({ payValue }) => payValue !== 0)
}
