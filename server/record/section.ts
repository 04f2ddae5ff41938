import type { Employee } from '../company/people'
import { flag, type Handler } from '../kit/feature'
import { inLang, type Lang, type Text } from '../language'

/** A row as it is kept: under the names of a change application, choices by their keys. */
export type StoredRow = { id: string } & Record<string, unknown>

export interface Entry {
  key: string
  name: Text
  /** Some rows still have it, but nobody can pick it any more. */
  isPast?: boolean
}

export interface StoredField {
  name: string
  /** In a direct row, where that is another name. */
  direct?: string
  /** In the body of a direct save. */
  body: string
  /** What a choice is picked from; its text stands in the row beside the key, under these names, or in applications alone. */
  choice?: { entries: Entry[], text: string, directText?: string }
  /** Yes and no as a direct row says them. */
  flag?: [yes: string, no: string]
  isDay?: boolean
  /** A change application knows nothing of it. */
  isDirectOnly?: boolean
}

/** A section of the employee record that holds rows. */
export interface StoredSection {
  groupKey: string
  name: Text
  /** Under "/biz/personalInformation/" and "/biz/personalInfoResume/". */
  paths: { direct: string, change: string }
  rowId: string
  fields: StoredField[]
  /** Names that applications alone have, and nobody fills in. */
  unseen?: string[]
  /** Ready-made names for the app's checks, titles and labels. */
  texts: Record<string, Text>
  /** The answer to the section's dictionary call. */
  choices?: (lang: Lang) => unknown
  editMethod?: 'PUT' | 'POST'
  /** The row that a removal names; by default the one with the `id`. */
  removed?: (rows: StoredRow[], query: Record<string, string>) => StoredRow | undefined
  /** What rows show beside what is kept, because it follows from it. */
  complete?: (row: Record<string, unknown>, lang: Lang) => Record<string, unknown>
  /** The field that counts the rows, without gaps and from the oldest. */
  numbered?: string
  routes?: Record<string, Handler>
  /** Without an id. */
  samples: (person: Employee) => Record<string, unknown>[]
}

/** The one file of a row, by its name and uuid. */
export const fileFields: StoredField[] = ['attachment', 'attachmentfile'].map(name => ({ name, body: name }))

export const sections: StoredSection[] = []

export function defineSection(section: StoredSection): void {
  sections.push(section)
}

export const sectionByKey = (groupKey: string) => sections.find(section => section.groupKey === groupKey)

/** A key that its list lacks has no name either. */
export const nameIn = (entries: Entry[], key: unknown, lang: Lang) => {
  const entry = entries.find(entry => entry.key === String(key ?? ''))
  return entry ? inLang(entry.name, lang) : ''
}

/** A list as the app picks from it, under the names that the section gives key and text. */
export const listOf = (entries: Entry[], keyName: string, textName: string, lang: Lang) =>
  entries.filter(({ isPast }) => !isPast).map(({ key, name }) => ({ [keyName]: key, [textName]: inLang(name, lang) }))

/** As the card editor of one's own record has it. */
export function directRow(section: StoredSection, row: StoredRow, lang: Lang): object {
  // The two shapes use some names for different things, so only what the section knows is given out.
  const result: Record<string, unknown> = { [section.rowId]: row.id }
  for (const { name, direct = name, choice, flag } of section.fields) {
    result[direct] = flag ? flag[row[name] === '1' ? 0 : 1] : row[name] ?? ''
    if (choice?.directText)
      result[choice.directText] = nameIn(choice.entries, row[name], lang)
  }
  return { ...result, ...section.complete?.(row, lang) }
}

/** As a change application has it. */
export function changeRow(section: StoredSection, row: Record<string, unknown>, lang: Lang): Record<string, unknown> {
  const texts = section.fields.flatMap(({ name, choice }) => choice ? [[choice.text, nameIn(choice.entries, row[name], lang)]] : [])
  const unknown = section.fields.filter(({ isDirectOnly }) => isDirectOnly).map(({ name }) => name)
  const known = Object.entries(row).filter(([name]) => !unknown.includes(name))
  const unseen = section.unseen?.map(name => [name, '']) ?? []
  return { ...Object.fromEntries([...unseen, ...known, ...texts]), ...section.complete?.(row, lang) }
}

const isPlain = (value: unknown) => typeof value !== 'object' || value === null

/** Whether the app could read the row again; any other would close its section to its owner. */
export const isSound = ({ fields }: StoredSection, row: Record<string, unknown>) =>
  Object.values(row).every(isPlain) && fields.every(({ name, isDay }) => !isDay || typeof (row[name] ?? '') === 'string')

/** The row that a direct save asks for. */
export function rowFromBody(section: StoredSection, body: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(section.fields
    .filter(({ name, body: bodyName }) => body[bodyName] !== undefined && name !== section.numbered)
    .map(({ name, body: bodyName, flag: isFlag }) => [name, isFlag ? String(flag(Number(body[bodyName]) === 1)) : body[bodyName]]))
}
