// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

// Draft and submission are tested in one go, because the submitted claims are variations of the
// stored draft.
it('adds up a claim itself, keeps its expenses whole, and says all that is missing', async () => {
  const employee = await signIn('employee')
  // isSet and costCentre are not fields the server knows, yet they must come back unchanged.
  const taxi = { expenseAmount: '45.5', reimbursementedType: 'Taxi', reimbursementedDetail: 'Airport', isSet: true, costCentre: 'C7' }
  // The false total must give way to 45.5 + 0.5 = 46.00. A draft may lack its attachment.
  await employee.post('/biz/mbReimb/tempDeposit', { list: [taxi, { ...taxi, expenseAmount: '.5' }], expenseTotal: '9999.00' })
  const draft = (await employee.get('/biz/mbReimb/getLoadInitInfo')).data
  expect(draft).toMatchObject({ list: [taxi, { expenseAmount: '.5' }], expenseTotal: '46.00' })

  // "-5" is worth 0 and so counts as a missing amount.
  const incomplete = { ...draft, list: [taxi, { ...taxi, expenseAmount: '-5' }] }
  expect(await employee.post('/biz/mbReimb/submitApply', incomplete)).toMatchObject({
    code: 10000,
    message: 'mb-reimb_amount-empty;mb-reimb_attachment-empty',
  })
  expect((await employee.post('/biz/mbReimb/submitApply', { ...draft, list: 'none' })).message).toBe('mb-reimb_form-empty')
})
