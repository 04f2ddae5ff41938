/*
 * Describes an employee's children and the leave that a policy brings. A row keeps the policy's
 * key alone; days and period are worked out each time a row is given out, directly or in an
 * application, so a change to the policies shows in existing rows as well. Rows are numbered by
 * childNo, and a removal names its row by that number instead of the id.
 */
import { inLang, type Text } from '../../language'
import { defineSection, type Entry, fileFields, nameIn } from '../section'

const periods: Entry[] = [
  { key: 'year', name: ['每年', 'Each year'] },
  { key: 'once', name: ['一次性', 'Once'] },
]
/** Until which age parents have leave, and how many days. */
const policies: { key: string, name: Text, days: number, period: string }[] = [
  { key: 'baby', name: ['三周岁以下育儿假', 'Children under three'], days: 10, period: 'year' },
  { key: 'school', name: ['入学陪伴假', 'First day at school'], days: 1, period: 'once' },
  { key: 'none', name: ['不享受育儿假', 'No leave'], days: 0, period: 'year' },
]

defineSection({
  groupKey: 'parenting',
  name: ['子女福利', 'Children'],
  paths: { direct: 'parenting', change: 'parenting' },
  rowId: 'id',
  numbered: 'childNo',
  fields: [
    { name: 'childNo', body: 'childNo' },
    { name: 'name', body: 'name' },
    { name: 'birth', body: 'birth', isDay: true },
    ...fileFields,
    { name: 'remark', body: 'remark' },
    { name: 'policy', body: 'policy', choice: { entries: policies, text: 'policyname', directText: 'policyname' } },
  ],
  // listOf would give key and name only, so this list is built by hand to carry days and period
  // too. The name is policyName here but policyname in rows.
  choices: lang => policies.map(({ key, name, days, period }) => ({
    policy: key,
    policyName: inLang(name, lang),
    entitlement: days,
    periodtype: period,
    periodtypename: nameIn(periods, period, lang),
  })),
  complete(row, lang) {
    // baby gives 10 days and 'Each year', none gives 0 days, and a key that is missing or unknown
    // gives empty strings for all three values. They are spread over the row last, so they win
    // over anything kept under the same names.
    const { days = '', period = '' } = policies.find(({ key }) => key === row.policy) ?? {}
    return { entitle: days, periodtype: period, periodtypename: nameIn(periods, period, lang) }
  },
  // The query holds text while a row may hold a number, so the row's side is turned into a string.
  // Without childNo in the query no row matches.
  removed: (rows, { childNo }) => rows.find(row => String(row.childNo) === childNo),

  // childNo is not given here, and rowFromBody does not take it from a body either.
  samples: ({ name: [zh] }) => [
    { name: `${zh[0]}果`, birth: '2024-05-20', policy: 'baby', remark: '', attachment: '出生证明.png', attachmentfile: 'sample-photo' },
    { name: `${zh[0]}朵`, birth: '2019-08-02', policy: 'school', remark: '九月入学', attachment: '', attachmentfile: '' },
  ],

  texts: {
    'personal-info_patenting-nochange': ['子女福利没有变化', 'Nothing has changed about your children.'],
    'personal-info_child-name': ['子女姓名', 'Name'],
    'personal-info_parenting-policy': ['育儿假政策', 'Leave policy'],
    'personal-info_parenting-cycle': ['周期', 'Granted'],
    'personal-info_leave-entitlement': ['假期天数', 'Days of leave'],
    'personal-info_name-require': ['请填写子女姓名', 'Please enter the child\'s name.'],
    'personal-info_birth-require': ['请选择出生日期', 'Please choose the day of birth.'],
    'personal-info_policy-require': ['请选择育儿假政策', 'Please choose a leave policy.'],
    'personal-info_add-limit': ['最多可登记三名子女', 'No more than three children can be on file.'],
  },
})
