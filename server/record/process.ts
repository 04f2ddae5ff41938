/*
 * Defines the approval process for changes to a personal record, and the helpers that tell which
 * changes are pending. An application passes through read, which shapes the request, then check,
 * which returns the keys of what is wrong; once approved, completed writes it to the record. One
 * form type serves both single records and rows of a section, and groupKey decides which of the
 * two valueList holds, so the helpers test it before they cast.
 */
import type { Employee } from '../company/people'
import { inLang, type Lang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { applicationsOf, isUnderWay } from '../workflow/engine'
import { defineProcess, type ProcessDefinition } from '../workflow/process'
import { applyChange, recordRows, type SentEntry } from './rows'
import { isSound, sectionByKey, type StoredSection } from './section'
import { changeValue, isSingle, singleFields } from './single'
import { texts } from './texts'

interface SingleChange { fieldName: string, oldValue: unknown, newValue: unknown }

export interface ChangeForm {
  groupKey: string
  /** Fields of a single record, or rows of them. */
  valueList: SingleChange[] | SentEntry[][]
  /** Typed files of a single record; uuids joined by "," for rows. */
  attachment: unknown
  remark: string
}

const SINGLE_NAMES = { base_info: ['公司信息', 'Company data'], personInfo: ['个人资料', 'Personal data'], spouseInfo: ['配偶与联系人', 'Spouse and contacts'] } as const

/**
 * Relies on a known key: check refuses an unknown section before anything is filed.
 */
const sectionName = (groupKey: string, lang: Lang) =>
  inLang(isSingle(groupKey) ? [...SINGLE_NAMES[groupKey]] : sectionByKey(groupKey)!.name, lang)

/**
 * Gives no rows for a single record, so the row checks and counts below pass over it without a
 * case of their own.
 */
const rowsIn = (form: ChangeForm) => isSingle(form.groupKey) ? [] : form.valueList as SentEntry[][]
/** Applications also list the fields that stay as they are. */
export const changedFields = ({ groupKey, valueList }: ChangeForm) =>
  isSingle(groupKey) ? (valueList as SingleChange[]).filter(({ oldValue, newValue }) => oldValue !== newValue) : []

/** What of a section waits for approval, beside this application. */
export const running = (applicant: Employee, groupKey: string, appId = '') => applicationsOf(applicant, recordProcess)
  .filter(other => other.appId !== appId && isUnderWay(other) && other.form.groupKey === groupKey)

/** Rows are changed by one application at a time, single records field by field. */
function isTaken(form: ChangeForm, applicant: Employee, appId: string): boolean {
  const others = running(applicant, form.groupKey, appId)
  if (!isSingle(form.groupKey))
    return others.length > 0
  // Only fields that really change are taken. If a pending application changes one field and
  // merely lists a second, another application may still change the second.
  const taken = others.flatMap(other => changedFields(other.form)).map(({ fieldName }) => fieldName)
  return changedFields(form).some(({ fieldName }) => taken.includes(fieldName))
}

/**
 * Puts the entries together into two whole rows, before and after, and both must be sound, since
 * an application shows the old row beside the new one.
 */
const isReadable = (section: StoredSection, entries: SentEntry[]) =>
  (['oldValue', 'newValue'] as const).every(side => isSound(section, Object.fromEntries(entries.map(entry => [entry.fieldName, entry[side]]))))

export const recordProcess: ProcessDefinition<ChangeForm> = defineProcess({
  key: 'epersonal',
  formKey: 'epersonal',
  name: ['档案变更', 'Record change'],
  icon: 'epersonal',
  acceptsBlanks: true,
  approveUrl: 'workflow/epersonal/approve',
  rejectUrl: 'workflow/epersonal/reject',

  nodes: [
    { key: 'leader', name: ['直属上级审批', 'Team lead'], approvers: applicant => [leaderOf(applicant)], rules: ({ groupKey }) => ({ needsOpinion: groupKey === 'contract-information' }) },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      // Contract changes therefore take two approvals, team lead and then head of department; all
      // other groups end with the team lead.
      when: ({ groupKey }) => groupKey === 'contract-information',
      rules: () => ({ choosesStep: true }),
    },
  ],

  // Missing or misshapen parts become empty values instead of failing here; an empty groupKey is
  // then refused by check as an unknown section.
  read: ({ groupKey, valueList, attachment, remark }) => ({
    groupKey: String(groupKey ?? ''),
    valueList: Array.isArray(valueList) ? valueList : [],
    attachment: attachment ?? '',
    remark: String(remark ?? ''),
  }),

  check(form, applicant, appId) {
    const { groupKey } = form
    const section = sectionByKey(groupKey)
    if (!section && !isSingle(groupKey))
      return ['record_unknown-section']
    if (isTaken(form, applicant, appId))
      return ['record_under-way']
    const ids = section ? recordRows(applicant, section).map(({ id }) => id) : []
    // The first entry speaks for its row, as it does in applyChange. Ids on file are texts such as
    // R3, hence the String. A row without entries matches no id and is refused.
    const isKnown = rowsIn(form).every(([entry]) => entry?.status === 'add' || ids.includes(String(entry?.ppid)))
    if (!isKnown)
      return ['record_unknown-row']
    // The section is missing only for single records, which have no rows, so the callback never
    // runs without it.
    return rowsIn(form).every(entries => isReadable(section!, entries)) ? [] : ['record_unreadable']
  },

  summary(form, lang) {
    const counts = (status: string) => rowsIn(form).filter(([entry]) => entry.status === status).length
    // Counts of zero are left out: two new rows and one deleted read as 2 added, 1 removed.
    const changes = [
      [counts('add'), inLang(['新增', 'added'], lang)],
      [counts('edit'), inLang(['修改', 'changed'], lang)],
      [counts('delete'), inLang(['删除', 'removed'], lang)],
    ].filter(([count]) => count).map(([count, what]) => `${count} ${what}`)
    const fields = changedFields(form).map(({ fieldName }) => inLang(texts[`personal-info_${fieldName}`] ?? [fieldName, fieldName], lang))
    return [
      [inLang(['信息类别', 'Section'], lang), sectionName(form.groupKey, lang)],
      [inLang(['变更', 'Changes'], lang), [...changes, ...fields].join(inLang(['、', ', '], lang))],
      ...form.remark ? [[inLang(['变更原因', 'Reason'], lang), form.remark] as [string, string]] : [],
    ]
  },

  completed({ applicant, form }) {
    const { groupKey } = form
    if (!isSingle(groupKey))
      return applyChange(applicant, groupKey, rowsIn(form))
    // Fields that were only listed are not written, as their values date from the filing and would
    // undo a direct change made since.
    for (const { fieldName, newValue } of changedFields(form)) {
      const field = singleFields[groupKey].find(({ name }) => name === fieldName)
      if (field)
        changeValue(applicant, field, newValue)
    }
  },
})
