import type { Call } from '../kit/feature'
import { type MenuItem, menuOf } from './menu'

type Who = Pick<Call, 'user' | 'roleId'>

interface Choice {
  /** All functions, as the user has sorted them. */
  order: string[]
  chosen: Set<string>
}

/** What most people need, until their visits tell more. */
const POPULAR = ['myteam', 'adminscheduling', 'leave', 'card', 'payslip', 'overtime', 'reimb', 'business', 'schedule']
const LENGTH = 7

// Somebody with two roles has two workbenches.
const visits = new Map<string, number>()
const choices = new Map<string, Choice>()

const keyOf = ({ user, roleId }: Who) => `${user.userId} ${roleId}`

const allFunctions = ({ roleId, lang, query }: Call) => menuOf(roleId, lang, query.type).flatMap(group => group.children)

/** The place in a list; what it lacks comes last. */
const placeIn = (list: string[], key: string) => list.includes(key) ? list.indexOf(key) : list.length

export function recordVisit(who: Who, menuKey: string): void {
  const key = `${keyOf(who)} ${menuKey}`
  visits.set(key, (visits.get(key) ?? 0) + 1)
}

/** The functions that the user opens most. */
export function automaticFunctions(call: Call): MenuItem[] {
  const visitsOf = ({ menuKey }: MenuItem) => visits.get(`${keyOf(call)} ${menuKey}`) ?? 0
  return allFunctions(call)
    .sort((a, b) => visitsOf(b) - visitsOf(a) || placeIn(POPULAR, a.menuKey) - placeIn(POPULAR, b.menuKey))
    .slice(0, LENGTH)
}

/** Everything that can be chosen, in the user's order. */
export function selectableFunctions(call: Call): (MenuItem & { check: boolean })[] {
  const { order, chosen } = choices.get(keyOf(call)) ?? defaultChoice(call)
  return allFunctions(call)
    .sort((a, b) => placeIn(order, a.menuKey) - placeIn(order, b.menuKey))
    .map(item => ({ ...item, check: chosen.has(item.menuKey) }))
}

function defaultChoice(call: Call): Choice {
  const order = automaticFunctions(call).map(item => item.menuKey)
  return { order, chosen: new Set(order) }
}

export const oftenUsedFunctions = (call: Call): MenuItem[] => selectableFunctions(call).filter(item => item.check)

export function choose(who: Who, chosen: string[], order: string[]): void {
  choices.set(keyOf(who), { order, chosen: new Set(chosen) })
}
