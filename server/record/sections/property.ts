/*
 * Describes things that the company has handed to an employee, with their value and the days of
 * issue and return. The field table drives reading and saving, and the kinds array feeds the
 * dictionary call and the names in rows. The samples depend on the person: one account gets an
 * empty list, the others a laptop in use and an earlier one that was given back on the day the new
 * one was issued.
 */
import { defineSection, type Entry, fileFields, listOf } from '../section'

/**
 * A key stays in rows after its entry is withdrawn, so an entry should be marked isPast rather
 * than deleted, or those rows lose their name.
 */
const kinds: Entry[] = [
  { key: 'laptop', name: ['笔记本电脑', 'Laptop'] },
  { key: 'phone', name: ['手机', 'Phone'] },
  { key: 'screen', name: ['显示器', 'Screen'] },
  { key: 'card', name: ['门禁卡', 'Access card'] },
]

// company_property is the key in stored rows and the name in direct rows. is_returned is kept as
// '1' or '0' and becomes 'Y' or 'N' in a direct row only; an application gives out the kept value.
defineSection({
  groupKey: 'company-finances',
  name: ['公司财物', 'Company property'],
  paths: { direct: 'companyProperty', change: 'comProp' },
  rowId: 'company_property_id',
  fields: [
    { name: 'issue_date', body: 'issueDate', isDay: true },
    { name: 'return_date', body: 'returnDate', isDay: true },
    { name: 'cost', body: 'cost' },
    {
      name: 'company_property',
      direct: 'com_property_com_property_key',
      body: 'companyProperty',
      choice: { entries: kinds, text: 'company_property_name', directText: 'company_property' },
    },
    { name: 'is_returned', body: 'isReturned', flag: ['Y', 'N'] },
    { name: 'description', body: 'description' },
    ...fileFields,
  ],
  // The key has the same name here as in a direct row, but the text does not:
  // com_property_com_property_name in this list, company_property in the row.
  choices: lang => listOf(kinds, 'com_property_com_property_key', 'com_property_com_property_name', lang),

  // The head of department has nothing of the company's.
  samples: ({ account, joined }) => account === 'second'
    ? []
    : [
        {
          issue_date: '2024-03-11', return_date: '2028-03-10', cost: 8999, company_property: 'laptop', is_returned: '0', description: '14 英寸，银色',
          attachment: '领用单.png', attachmentfile: 'sample-photo',
        },
        {
          issue_date: joined, return_date: '2024-03-11', cost: 6499, company_property: 'laptop', is_returned: '1', description: '', attachment: '', attachmentfile: '',
        },
      ],

  texts: {
    'personal-info_financeNochange': ['公司财物没有变化', 'Nothing has changed in your company property.'],
    'personal-info_Issue_date': ['发放日期', 'Issued on'],
    'personal-info_return_date': ['归还日期', 'Due back'],
    'personal-info_amount_value': ['金额', 'Value'],
    'personal-info_company_property': ['财物类型', 'Item'],
    'personal-info_whether_return': ['已归还', 'Returned'],
    'personal-info_return_date_empty': ['请选择归还日期', 'Please choose the day of return.'],
    'personal-info_return_opendate_than': ['归还日期不能早于发放日期', 'It cannot be returned before it is issued.'],
    'personal-info_cost_empty': ['请填写金额', 'Please enter the value.'],
    'personal-info_company_finance_empty': ['请选择财物类型', 'Please choose an item.'],
  },
})
