import type { Employee } from '../company/people'
import { SAMPLE_PASSWORD } from '../session/accounts'

const payPasswords = new Map<string, string>()

/** Opens the person's pay slips; separate from the password to sign in with. */
export const payPasswordOf = (person: Employee) => payPasswords.get(person.userId) ?? SAMPLE_PASSWORD
export const setPayPassword = (person: Employee, password: string) => payPasswords.set(person.userId, password)

/** The keys of all rules that a new password breaks. */
export function faultsOf(password: unknown): string[] {
  const text = typeof password === 'string' ? password : ''
  return [
    text.length < 8 && 'personal-info_password-length',
    !(/[a-z]/i.test(text) && /\d/.test(text)) && 'personal-info_password-characters',
  ].filter(fault => fault !== false)
}
