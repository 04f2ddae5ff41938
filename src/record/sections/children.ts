/*
 * Describes the section for an employee's children: its fields, its names for a direct save and
 * for a change, and the rules for adding a row. A new row gets its number from the rows already
 * there, and the limit is checked against those same rows.
 */
import type { RecordSection, RowState } from '../definition'
import { readDay } from '../readRow'

/**
 * Rows marked for deletion don't count towards this.
 */
const MOST = 3

/** Gaps in the numbers must not lead to two children with the same one. */
const nextNumber = (others: RowState[]) => Math.max(others.length, ...others.map(({ data }) => Number(data.childNo) || 0)) + 1

export const section: RecordSection = {
  groupKey: 'parenting',
  paths: { direct: 'parenting', change: 'parenting' },
  titles: { section: 'personal-info_parenting-info', unchanged: 'personal-info_patenting-nochange' },
  rowId: 'id',
  fields: [
    { name: 'name', label: 'personal-info_child-name', kind: 'text', required: 'personal-info_name-require' },
    { name: 'birth', label: 'personal-info_date_birth', kind: 'day', required: 'personal-info_birth-require', read: readDay },
    {
      name: 'policy',
      direct: 'policy',
      text: { direct: 'policyname', change: 'policyname' },
      label: 'personal-info_parenting-policy',
      kind: 'choice',
      options: { key: 'policy', text: 'policyName' },
      required: 'personal-info_policy-require',
      brings: { entitle: 'entitlement', periodtype: 'periodtype', periodtypename: 'periodtypename' },
    },
    { name: 'periodtypename', label: 'personal-info_parenting-cycle', kind: 'derived' },
    { name: 'entitle', label: 'personal-info_leave-entitlement', kind: 'derived' },
    { name: 'remark', label: 'remark', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_parenting', name: 'attachment', uuid: 'attachmentfile' },
  carried: { childNo: 'childNo', periodtype: 'periodtype' },
  added: ['childNo', 'name', 'birth', 'attachment', 'attachmentfile', 'remark', 'policy', 'entitle', 'periodtype'],
  unsent: ['periodtypename'],
  // A removal carries the child's number alone, so childNo has to survive in the row data although
  // no field shows it.
  removal: ({ childNo }) => ({ childNo }),
  // With children numbered 1 and 3 the next is max(2, 1, 3) + 1 = 4, and with none it is 1. A
  // childNo that is missing or not a number counts as 0.
  blank: others => ({ childNo: nextNumber(others) }),
  // With three live rows besides this one the answer is the limit message; if one of them is
  // marked 'delete', two remain and the row is admitted.
  admits: (_, others) => others.filter(({ status }) => status !== 'delete').length >= MOST ? 'personal-info_add-limit' : undefined,
}
