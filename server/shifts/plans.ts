import { planOn, planShift, type Shift } from '../attendance/shifts'
import { type Employee, employeeByNo } from '../company/people'
import { dayOf } from '../kit/time'

/** Days that are to change, by employee number and day. They take effect when their roster is approved. */
type Plan = Map<string, Shift>

/** By the roster's `appId`; days without a roster yet are kept for the user who chose them. */
const plans = new Map<string, Plan>()

const ownerOf = (appId: string, user: Employee) => appId || user.userId

export function changeDay(appId: string, user: Employee, { employeeNo }: Employee, day: string, shift: Shift): void {
  const owner = ownerOf(appId, user)
  plans.set(owner, new Map(plans.get(owner)).set(`${employeeNo} ${day}`, shift))
}

/** What a roster says of somebody's day. Without an `appId`, not even an empty one, only what is valid counts. */
export const plannedDay = (appId: string | undefined, user: Employee, person: Employee, day: string): Shift | undefined =>
  (appId === undefined ? undefined : plans.get(ownerOf(appId, user))?.get(`${person.employeeNo} ${day}`)) ?? planOn(person, day)

const belongsTo = (people: Employee[]) => ([key]: [string, Shift]) => people.some(({ employeeNo }) => key.startsWith(`${employeeNo} `))

/** Hands the days that the user chose beforehand to the roster of these people. */
export function adoptDays(appId: string, user: Employee, people: Employee[]): void {
  const isTheirs = belongsTo(people)
  const loose = [...plans.get(user.userId) ?? []]
  plans.set(appId, new Map([...plans.get(appId) ?? [], ...loose.filter(isTheirs)]))
  plans.set(user.userId, new Map(loose.filter(entry => !isTheirs(entry))))
}

/** The days that a month's calendar shows; those of its neighbours can be planned there as well. */
function isShownIn(month: string, day: string): boolean {
  const first = new Date(`${month}-01T00:00`)
  const cell = (index: number) => dayOf(new Date(first.getFullYear(), first.getMonth(), 1 + index - first.getDay()))
  return day >= cell(0) && day <= cell(41)
}

/** Makes an approved roster valid, for its month and its people. */
export function carryOut(appId: string, month: string, people: Employee[]): void {
  for (const [key, shift] of [...plans.get(appId) ?? []].filter(belongsTo(people))) {
    const [employeeNo, day] = key.split(' ')
    if (isShownIn(month, day))
      planShift(employeeByNo(employeeNo)!, day, shift)
  }
}
