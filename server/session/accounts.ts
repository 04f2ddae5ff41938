/*
 * Keeps changed passwords and last languages in memory by user id, so both are gone after a
 * restart, and issues the token of a new session.
 */
import type { Employee } from '../company/people'
import { issueToken } from '../kit/tokens'
import type { Lang } from '../language'
import { rolesOf } from './roles'

const passwords = new Map<string, string>()
export const SAMPLE_PASSWORD = 'demo1234'

export const passwordOf = (person: Employee) => passwords.get(person.userId) ?? SAMPLE_PASSWORD
export const setPassword = (person: Employee, password: string) => passwords.set(person.userId, password)

/** The language of each person's last choice. */
const languages = new Map<string, Lang>()

/**
 * Called with the user alone, it takes their first role and their last language, or `zh` the first
 * time.
 */
export function startSession(user: Employee, roleId = rolesOf(user)[0].roleId, lang = languages.get(user.userId) ?? 'zh') {
  languages.set(user.userId, lang)
  return { token: issueToken({ userId: user.userId, roleId, lang }) }
}
