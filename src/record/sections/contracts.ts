/*
 * Describes the contracts section, with its fields, its names for a direct save and for a change,
 * and one rule that spans rows. That rule compares the row at hand with the others, so it needs
 * the whole list and can't be a check on a single field.
 */
import type { RecordSection, Row, RowState } from '../definition'

/**
 * A missing row counts as not primary, and so does one whose flag is empty, null or 0.
 */
const isPrimary = (row?: Row) => Boolean(row?.is_current_primary_contract)

/**
 * Two pairs of days are ordered separately: contract_end against contract_start, and stop_date
 * against confirm_date. The type of contract is contract_term in a change but contract_key in the
 * direct record. In admits, a row that isn't primary passes whatever the others hold, and a
 * primary one is refused only while another primary row is not marked 'delete', so deleting the
 * old primary contract makes room for a new one.
 */
export const section: RecordSection = {
  groupKey: 'contract-information',
  paths: { direct: 'contractManagement', change: 'contract' },
  titles: { section: 'personal-info_contract_info', unchanged: 'personal-info_contractNochange' },
  rowId: 'contract_id',
  fields: [
    {
      name: 'contract_term',
      direct: 'contract_key',
      label: 'personal-info_type_contract',
      kind: 'choice',
      options: { key: 'contract_key', text: 'contract_name' },
      required: 'personal-info_contract_type_empty',
    },
    { name: 'sign_address', label: 'personal-info_signing_place', kind: 'text' },
    { name: 'contract_start', label: 'personal-info_contract_begins', kind: 'day', required: 'personal-info_contractstart_date_empty' },
    {
      name: 'contract_end',
      label: 'personal-info_end_contract',
      kind: 'day',
      required: 'personal-info_contractend_date_empty',
      notBefore: { field: 'contract_start', message: 'personal-info_start_end_than' },
    },
    { name: 'confirm_date', label: 'personal-info_confirmation_date', kind: 'day', required: 'personal-info_confirmation_date_empty' },
    {
      name: 'stop_date',
      label: 'personal-info_expiration_date',
      kind: 'day',
      required: 'personal-info_expiration_date_empty',
      notBefore: { field: 'confirm_date', message: 'personal-info_confirmation_date_than' },
    },
    { name: 'is_current_primary_contract', label: 'personal-info_main_contract', kind: 'flag', no: '否', absentIsYes: true },
    { name: 'remark', label: 'personal-info_details', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_contract', name: 'attachment', uuid: 'attachmentfile' },
  carried: { contract_times_after2008: 'contractTimesAfter2008' },
  added: [
    'attachment', 'attachmentfile', 'confirm_date', 'contract_end', 'contract_start', 'contract_term', 'contract_times_after2008',
    'is_current_primary_contract', 'remark', 'sign_address', 'stop_date',
  ],
  /** Only one contract is the current primary one. */
  admits: (row, others: RowState[]) =>
    isPrimary(row) && others.some(({ data, status }) => status !== 'delete' && isPrimary(data))
      ? 'employeeNo_is_have_current_primary_contract'
      : undefined,
}
