/*
 * Holds the source code against the message table by searching the files for keys with regular
 * expressions. Folders are given relative to the working directory, so the tests must run from the
 * folder that holds src and server. Most checks collect the offenders and expect an empty list, so
 * a failure shows the keys or calls at fault.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { describe, expect, it } from 'vitest'
import { features } from './features'
import { tableOf } from './kit/texts'

const zh = tableOf('zh')

/** Matches of a pattern's first group, with the file they stand in. */
function findAll(pattern: RegExp, folder: string): [text: string, file: string][] {
  // Test files are left out, so keys that occur only in tests need no text.
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(?:ts|vue)$/.test(file) && !file.includes('.test.'))
    .map(file => join(folder, file))
    .flatMap(file => [...readFileSync(file, 'utf8').matchAll(pattern)].map(match => [match[1], file] as [string, string]))
}

it('answers each call in one place', () => {
  const calls = features.flatMap(({ routes, openRoutes }) => Object.keys({ ...routes, ...openRoutes }))
  // indexOf finds the first occurrence, so what remains are the later repeats of a call.
  expect(calls.filter((call, index) => calls.indexOf(call) !== index)).toEqual([])
})

describe('the message table', () => {
  it('has every key that the app or the server uses', () => {
    // The refuse pattern stops at a semicolon: of a message made of two keys it takes the first.
    const used = [
      ...findAll(/\bt\('([^']+)'\)/g, 'src'),
      // Keys in definitions: "feature_text", wherever they stand.
      ...findAll(/'([a-z][\w.]*-?[\w-]*_[\w-]+)'/gi, 'src'),
      ...findAll(/refuse\('([\w.-]+)/g, 'server'),
    ]
    // These look like keys, with an underscore between words, but are not messages. Any new string
    // of that shape in src must have a text or be added here.
    const notKeys = new Set(['password_carry', 'birth_reminder', 'induction_reminder', 'is_apply_year_entitlement', 'company_notice', 'employee_care', 'cc_employee_nos'])
    // The server's own field names are in capitals; those of the employee record have no hyphen, as its keys do.
    const isKey = (text: string, file: string) =>
      text !== text.toUpperCase() && !notKeys.has(text) && (text.includes('-') || !file.includes('src/record/'))
    expect(used.filter(([key, file]) => isKey(key, file) && !Object.hasOwn(zh, key))).toEqual([])
  })

  it('has texts for every composed key', () => {
    // Only the part before the first placeholder is known from the source, so one key that begins
    // with it is enough.
    const prefixes = findAll(/\bt\(`([^`$]+)\$\{/g, 'src')
    expect(prefixes.filter(([prefix]) => !Object.keys(zh).some(key => key.startsWith(prefix)))).toEqual([])
  })

  it('says each text once, in both languages', () => {
    const keys = features.flatMap(({ texts = {} }) => Object.keys(texts))
    expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([])
    // An empty string in either language counts as blank.
    const blank = features.flatMap(({ texts = {} }) => Object.entries(texts)).filter(([, text]) => text.some(part => !part))
    expect(blank).toEqual([])
  })
})
