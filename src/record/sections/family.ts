/*
 * Describes the family members section, in which one field decides whether others appear and one
 * value is checked by its shape. The two welfare days depend on medical_welfare in the same row,
 * and the identity number is tested only when something was entered.
 */
import type { RecordSection, Row } from '../definition'

/** Six digits for the place, the day of birth, three digits and one that can be an X. */
const RESIDENT_ID = /^[1-9]\d{5}(?:18|19|20)\d{2}(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i

/**
 * Decides whether the two welfare days are shown; an empty, null or missing medical_welfare hides
 * them.
 */
const hasWelfare = (row: Row) => Boolean(row.medical_welfare)

/**
 * Unlike sections with attachments, this one has no file entry. The gender has no field of its own
 * and is carried along with the row.
 */
export const section: RecordSection = {
  groupKey: 'family-members',
  paths: { direct: 'familyMember', change: 'familyMbr' },
  titles: { section: 'personal-info_family_member', unchanged: 'personal-info_familyNochange' },
  rowId: 'family_id',
  fields: [
    { name: 'member_name', label: 'personal-info_member_name', kind: 'text', required: 'personal-info_member_name_empty' },
    {
      name: 'relationship',
      label: 'my-flow_relation',
      kind: 'choice',
      options: { list: 'relationship', key: 'relationship_key', text: 'relationship_name' },
    },
    { name: 'date_of_birth', label: 'personal-info_date_birth', kind: 'day' },
    { name: 'medical_welfare', label: 'personal-info_medical_benefits', kind: 'text' },
    { name: 'welfare_start_date', label: 'personal-info_benefit_start_date', kind: 'day', isShown: hasWelfare },
    { name: 'medical_start_date', label: 'personal-info_medical_start_date', kind: 'day', isShown: hasWelfare },
    {
      name: 'idNumber',
      label: 'personal-info_family-idnumber',
      kind: 'text',
      // An empty number passes, because the field is optional. The value is turned into a string
      // first, so a number is tested as well; 17 digits fail, while 17 digits in the right ranges
      // and a small x pass.
      check: value => !value || RESIDENT_ID.test(String(value)) ? undefined : 'personal-info_family-idnumer-error',
    },
    { name: 'remark', label: 'remark', kind: 'longText' },
  ],
  carried: { gender: 'gender' },
  // The day of birth joins them once it is picked.
  added: ['gender', 'medical_start_date', 'medical_welfare', 'member_name', 'relationship', 'remark', 'welfare_start_date', 'idNumber'],
  unsent: ['gender_name'],
}
