/*
 * Describes the section for company property handed to an employee, from the day of issue to the
 * day of return, with its names for both ways of saving.
 */
import type { RecordSection } from '../definition'

/**
 * Both days are required whatever is_returned says, and return_date is held against issue_date by
 * a message of its own. The property is called company_property in a change, while the direct
 * record and the list entries use com_property_com_property_key. The name in added is the former,
 * so the two must not be swapped.
 */
export const section: RecordSection = {
  groupKey: 'company-finances',
  paths: { direct: 'companyProperty', change: 'comProp' },
  titles: { section: 'personal-info_corporate_finance', unchanged: 'personal-info_financeNochange' },
  rowId: 'company_property_id',
  fields: [
    { name: 'issue_date', label: 'personal-info_Issue_date', kind: 'day', required: 'personal-info_start_date_empty' },
    {
      name: 'return_date',
      label: 'personal-info_return_date',
      kind: 'day',
      required: 'personal-info_return_date_empty',
      notBefore: { field: 'issue_date', message: 'personal-info_return_opendate_than' },
    },
    { name: 'cost', label: 'personal-info_amount_value', kind: 'number', required: 'personal-info_cost_empty', isNumber: true },
    {
      name: 'company_property',
      direct: 'com_property_com_property_key',
      label: 'personal-info_company_property',
      kind: 'choice',
      options: { key: 'com_property_com_property_key', text: 'com_property_com_property_name' },
      required: 'personal-info_company_finance_empty',
    },
    { name: 'is_returned', label: 'personal-info_whether_return', kind: 'flag', no: 'N' },
    { name: 'description', label: 'personal-info_details', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_comProp', name: 'attachment', uuid: 'attachmentfile' },
  added: ['attachment', 'attachmentfile', 'company_property', 'cost', 'description', 'is_returned', 'issue_date', 'return_date'],
}
