/*
 * Pins down how stored records become editable rows, how these are checked, and how they turn into
 * a set of changes. Rows come from `stateOf` or `blankRow`, are altered as a user would alter
 * them, and go on to `changeSet`, which gives undefined when nothing differs, or to `faultOf`,
 * which gives the first fault. The editor, "direct", "request" or "table", is passed along because
 * it decides how amounts are read.
 */
import { describe, expect, it } from 'vitest'
import { changeSet, faultOf } from './changeSet'
import { type Editor, type Row, type RowState, sectionOf } from './definition'
import { blankRow, keepEdits, readDay, stateOf } from './readRow'

const contracts = sectionOf('contract-information')!
const strengths = sectionOf('expertise-shortcomings')!

const stored = { id: 7, employee_no: 'E1', record_date: '2026-01-05', description: 'skill', description_name: 'Skill', strength: 1, strength_name: 'Quick', weakness: '' }
/**
 * `data` overrides only the edited values; the row's `base` stays as read, which is what makes a
 * difference visible. `more` replaces parts of the row's state, such as its status.
 */
const kept = (data: Row = {}, more: Partial<RowState> = {}): RowState => {
  const row = stateOf(strengths, stored, 'request')
  return { ...row, data: { ...row.data, ...data }, ...more }
}
const added = (data: Row): RowState => ({ key: 'new', data: { ...blankRow(strengths, 'request', []), ...data }, status: 'add', isOpen: false })

/**
 * One line per row: id and status from its first entry, then each field as `name:old>new`. Since
 * the entries are joined, their order counts too.
 */
const inShort = (rows: RowState[]) => changeSet(strengths, rows)?.map(entries =>
  [entries[0].ppid, entries[0].status, ...entries.map(({ fieldName, oldValue, newValue }) => `${fieldName}:${oldValue}>${newValue}`)].join(' '))

describe('a change set', () => {
  // The text "1" equals the stored 1, and a new `strength_name` alone is no change. A removed row
  // drops its pending "late" and tells the stored values with nothing after them. An untouched row
  // is told, as "noedit", only beside one that changed.
  it.each<[string, RowState[], string[] | undefined]>([
    ['nothing new', [kept({ strength: '1', strength_name: 'Fast' })], undefined],
    ['one field, and the whole row tells of it', [kept({ weakness: 'late' })], ['7 edit record_date:2026-01-05>2026-01-05 description:skill>skill strength:1>1 weakness:>late']],
    ['a removed row is told as it was', [kept({ weakness: 'late' }, { status: 'delete' })], ['7 delete record_date:2026-01-05> description:skill> strength:1> weakness:>']],
    ['a new row, with the unchanged one', [added({ record_date: '2026-02-01', description: 'manner', description_name: 'Manner' }), kept()], ['0 add description:>manner record_date:>2026-02-01 strength:> weakness:>', '7 noedit record_date:2026-01-05>2026-01-05 description:skill>skill strength:1>1 weakness:>']],
  ])('%s', (_, rows, expected) => {
    expect(inShort(rows)).toEqual(expected)
  })

  it('writes flags as numbers and reads an application beside what it changes', () => {
    // The outer fields hold what is applied for and `v6` what it changes: "1" becomes `data` true,
    // "0" becomes `base` false, and they are written as 1 and 0. The row's key is the `batchId`,
    // while `ppid` is the record's id.
    const row = stateOf(contracts, { id: 3, status: 'edit', batchId: 'b', is_current_primary_contract: '1', v6: { id: 3, status: 'edit', is_current_primary_contract: '0' } }, 'table')
    expect(row).toMatchObject({ key: 'b', data: { is_current_primary_contract: true }, base: { is_current_primary_contract: false }, stored: 'edit' })
    expect(changeSet(contracts, [row])).toEqual([[{ ppid: 3, status: 'edit', fieldName: 'is_current_primary_contract', oldValue: 0, newValue: 1 }]])
  })
})

it('restores a removed row to what it was, with everything that was missing in it', () => {
  // The outer fields of this removal are empty, so the data has to come from `v6`. Its null
  // strength must count as equal to an empty text, or restoring the row would look like an edit.
  const row = stateOf(strengths, { id: 3, status: 'delete', record_date: '', strength: '', v6: { id: 3, status: 'delete', record_date: '2026-01-05', strength: null } }, 'table')
  expect(row.data.record_date).toBe('2026-01-05')
  expect(changeSet(strengths, [{ ...row, status: 'noedit' }])).toBeUndefined()
})

it('reads days in every form that the server sends', () => {
  // Local midnight on 1 May, as months count from 0. The day must be read in local time as well:
  // in UTC it would be 30 April for zones ahead of it.
  const moment = new Date(2019, 4, 1).getTime()
  expect([moment, String(moment), '2019-05-01 00:00:00', null].map(readDay)).toEqual(['2019-05-01', '2019-05-01', '2019-05-01', ''])
})

it('keeps what a pick brought along when the row is loaded again, and renews what nobody types', () => {
  const children = sectionOf('parenting')!
  const before = { childNo: 3, name: 'Lin', policy: 'baby', policyname: 'Baby', entitle: 10, periodtype: 'year' }
  const typed = { ...before, policy: 'school', policyname: 'School', entitle: 1, periodtype: 'once' }
  // The arguments are the row loaded again, the edited one, and the one loaded before. The pick
  // changed `policy`, so its name, `entitle` and `periodtype` stay with it, while `childNo` goes
  // from 3 to the new 2.
  expect(keepEdits(children, 'direct', { ...before, childNo: 2 }, typed, before)).toEqual({ ...typed, childNo: 2 })
})

it('gives a new child a number of its own, also beside gaps', () => {
  const children = sectionOf('parenting')!
  // With 1 and 4 taken, the next number is 5, one above the highest; neither the gap at 2 nor the
  // count of rows decides it.
  const others = [1, 4].map(childNo => ({ key: String(childNo), data: { childNo }, status: '', isOpen: false }) as RowState)
  expect(blankRow(children, 'request', others).childNo).toBe(5)
})

/**
 * These two fill in the other fields that their sections ask for, so that only the number under
 * test can fail.
 */
const appraisal = { performance_rating_key: 'A', complete_date: '2026-01-05' }
const entry = { record_date: '2026-01-05', usrdtl_user_define_title_key: 'shoes' }

// A fault is a message key, or a pair of the field's label and a message. In `remark_p1` a 0
// counts as filled in, and blanks are a bad number, not an empty field; the optional `number` may
// be blank. An id number may end in a small x; month 13 and a leading space are refused.
it.each([
  ['performance', { ...appraisal, remark_p1: '' }, 'personal-info_remark_p1-empty'],
  ['performance', { ...appraisal, remark_p1: 0 }, undefined],
  ['performance', { ...appraisal, remark_p1: ' -7.5e1 ' }, undefined],
  ['performance', { ...appraisal, remark_p1: '7,5' }, ['personal-info_fraction', 'personal-info_number_please']],
  ['performance', { ...appraisal, remark_p1: '  ' }, ['personal-info_fraction', 'personal-info_number_please']],
  ['attached-files', { ...entry, number: '  ' }, undefined],
  ['attached-files', { ...entry, number: '12a' }, ['personal-info_digital', 'personal-info_number_please']],
  ['family-members', { member_name: 'Lin', idNumber: '31010419630231003x' }, undefined],
  ['family-members', { member_name: 'Lin', idNumber: '310104196313110035' }, 'personal-info_family-idnumer-error'],
  ['family-members', { member_name: 'Lin', idNumber: ' 310104196302110035' }, 'personal-info_family-idnumer-error'],
])('checks a row of %s: %j', (groupKey, row, message) => {
  expect(faultOf(sectionOf(groupKey)!, row, 'direct')).toEqual(message)
})

describe('amounts', () => {
  const training = sectionOf('training-courses')!
  const sent = { course_fee: 100, travel_cost: null, sponsorship: '7.126' }

  // The direct editor gets numbers, with null as 0 and "7.126" rounded to 7.13. The others get
  // only the fee formatted, as "100.00". `base` is read the same way as `data`, so that loading
  // alone makes no change.
  it.each<[Editor, Row]>([
    ['direct', { course_fee: 100, travel_cost: 0, sponsorship: 7.13 }],
    ['request', { ...sent, course_fee: '100.00' }],
    ['table', { ...sent, course_fee: '100.00' }],
  ])('are read for the editor: %s', (editor, expected) => {
    expect(stateOf(training, { ...sent, v6: sent }, editor)).toMatchObject({ data: expected, base: expected })
  })

  it('are compared as numbers', () => {
    const row = stateOf(training, sent, 'request')
    // The row holds "100.00", so 100 and "100" are no change, whereas an emptied fee is one.
    const withFee = (course_fee: unknown) => changeSet(training, [{ ...row, data: { ...row.data, course_fee } }])?.length
    expect([100, '100', '100.5', ''].map(withFee)).toEqual([undefined, undefined, 1, 1])
  })

  // A fee of 0 is missing in the request, while "0" passes in the table, which then asks for the
  // course name. "12abc" fails although it begins with digits.
  it.each<[Editor, Row, unknown]>([
    ['request', { course_fee: 0 }, 'personal-info_course_fee_empty'],
    ['request', { course_fee: 5, travel_cost: 'a lot' }, ['personal-info_travel_expenses', 'personal-info_number_please']],
    ['request', { course_fee: 5, attendance_rate: 150 }, undefined],
    ['table', { course_fee: '0' }, 'personal-info_course_name_empty'],
    ['table', { course_fee: '0', course_name: 'C1', travel_cost: '12abc' }, ['personal-info_travel_expenses', 'personal-info_number_please']],
  ])('are checked, in the %s: %j', (editor, row, fault) => {
    expect(faultOf(training, { start_date: '2026-05-02', complete_date: '2026-05-02', ...row }, editor)).toEqual(fault)
  })

  it('of a salary have two decimals on cards', () => {
    // In binary 1.005 lies just below its written value, so a plain `toFixed(2)` would give
    // "1.00". A salary of 0 is shown, a missing one stays empty.
    const salaries = [12.5, 1.005, 0, null, '950.5'].map(salary => stateOf(sectionOf('work-experience')!, { salary }, 'request').data.salary)
    expect(salaries).toEqual(['12.50', '1.01', '0.00', '', '950.50'])
  })
})

// Each row mends the fault of the one before, which shows the order of the checks: type, end date,
// then end against start. Dates on the same day pass.
it.each([
  [{}, 'personal-info_contract_type_empty'],
  [{ contract_key: 'a', contract_start: '2026-05-02' }, 'personal-info_contractend_date_empty'],
  [{ contract_key: 'a', contract_start: '2026-05-02', contract_end: '2026-05-01' }, 'personal-info_start_end_than'],
  [{ contract_key: 'a', contract_start: '2026-05-02', contract_end: '2026-05-02', confirm_date: '2026-05-02', stop_date: '2026-05-02' }, undefined],
])('finds what is wrong first: %j', (row, message) => {
  expect(faultOf(contracts, row, 'direct')).toBe(message)
})
