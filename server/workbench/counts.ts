import type { Employee } from '../company/people'

type Counter = (user: Employee) => number

/** Each feature with tasks adds how many of them wait for a person, and how many that person has filed. */
export const todoCounters: Counter[] = []
export const applicationCounters: Counter[] = []

const total = (counters: Counter[], user: Employee) => counters.reduce((sum, count) => sum + count(user), 0)

export const countTodos = (user: Employee) => total(todoCounters, user)
export const countApplications = (user: Employee) => total(applicationCounters, user)
