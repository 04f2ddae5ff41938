/*
 * Tests how amounts are normalised, which message the form check gives, and that a stored draft
 * survives the way through read into the submit body.
 */
import { expect, it } from 'vitest'
import { toAmount } from './amount'
import { checkSubsidy, subsidy } from './subsidy'

it.each([
  ['12', '12.000'],
  ['.5', '0.500'],
  ['1.2.3', '1.200'],
  [0, '0.000'],
  ['.', ''],
  [null, ''],
])('writes the amount %j as %j', (text, amount) => {
  expect(toAmount(text)).toBe(amount)
})

it.each([
  ['subsidy_amount-require', { subsidyAmount: '' }],
  [undefined, { subsidyAmount: '0' }],
  [undefined, { subsidyEnd: '2026-05-01' }],
  [undefined, { subsidyStart: '2026-05-01', subsidyEnd: '2026-05-01' }],
  ['end_date_small_start_date', { subsidyStart: '2026-05-02', subsidyEnd: '2026-05-01' }],
])('answers %s to %o', (message, fields) => {
  // The default amount "5" lets the date cases get past the amount check, which comes first.
  expect(checkSubsidy({ ...subsidy.emptyForm('E1001'), subsidyAmount: '5', ...fields })).toBe(message)
})

it('sends a draft back with what the form does not know', async () => {
  const draft = { form: subsidy.emptyForm('E1001'), appId: '', employeeNo: 'E1001', start: { showname: 'subsidy' } }
  const stored = { appId: '7', remark: '', subsidyItem: 'old', costCentre: 'C4', attachmentList: [] }
  // The form starts without costCentre, so finding it in the body proves that read passes unknown
  // fields on. The item "old" must also survive, although no types have been loaded.
  const form = { ...draft.form, ...subsidy.draft.read!(stored, draft) }
  expect(subsidy.draft.submit({ ...draft, form }).data).toMatchObject({ appId: '7', subsidyItem: 'old', costCentre: 'C4', employeeNo: 'E1001' })
})
