import type { Employee } from '../company/people'
import { changedFields, running } from './process'
import { sections } from './section'
import { singleFields, type SingleGroup } from './single'

type AccessCode = 'A' | 'B' | 'C' | 'D'

/** What only HR changes, and what this company does not keep. */
const READ_ONLY = ['join_date', 'category_desc', 'rank_description', 'grade_description', 'age_year']
const HIDDEN = ['hkid_no', 'passport_place_of_issue']
const AT_ONCE = ['work_tel_ext', 'mobile_no', 'personal_email', 'home_tel_no', 'other_tel_no', 'nick_name', 'language']

/**
 * Who may change what. The employee's and the manager's sections are each other's counterpart, and the head of
 * department only reads, so that every section can be seen in every way.
 */
function codeOf({ account }: Employee, group: SingleGroup, name: string): AccessCode {
  if (HIDDEN.includes(name))
    return 'C'
  if (account === 'second' || READ_ONLY.includes(name))
    return 'D'
  if (group === 'spouseInfo')
    return account === 'manager' ? 'A' : 'B'
  return AT_ONCE.includes(name) ? 'B' : 'A'
}

const WITH_APPROVAL = new Set(['contract-information', 'qualification-certificate', 'educational-background', 'family-members', 'parenting', 'company-finances', 'entry-file'])

export function editorOf({ account }: Employee, groupKey: string): 'editable' | 'readonly' | 'process' {
  if (account === 'second')
    return 'readonly'
  return WITH_APPROVAL.has(groupKey) === (account !== 'manager') ? 'process' : 'editable'
}

export const isRunning = (person: Employee, groupKey: string) => running(person, groupKey).length > 0

export function accessOf(person: Employee, group: SingleGroup): { map: Record<string, AccessCode>, map3: Record<string, number> } {
  const changed = running(person, group).flatMap(({ form }) => changedFields(form)).map(({ fieldName }) => fieldName)
  const names = singleFields[group].map(({ name }) => name)
  return {
    map: Object.fromEntries(names.map(name => [name, codeOf(person, group, name)])),
    map3: Object.fromEntries(names.map(name => [`${name}_processing`, Number(changed.includes(name))])),
  }
}

/** One entry for each section. "isHide" is true where it shows. */
export const configuration = (person: Employee) => [
  ...(Object.keys(singleFields) as SingleGroup[]).map(groupKey => ({ groupKey, isHide: true, ...accessOf(person, groupKey), map1: {} })),
  ...sections.map(({ groupKey }) => ({
    groupKey,
    isHide: true,
    map: {},
    map1: {},
    map3: {},
    mulit: editorOf(person, groupKey),
    mulit_processing: isRunning(person, groupKey),
  })),
]
