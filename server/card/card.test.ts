// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

let employee: Client
let manager: Client
let admin: Client

beforeAll(async () => {
  // The clients come back in the order of the names.
  [employee, manager, admin] = await Promise.all(['employee', 'manager', 'admin'].map(signIn))
})

const now = new Date()
/**
 * January of last year is a whole month in the past, so no card in it can be refused for lying in
 * the future.
 */
const month = { firstDay: `${now.getFullYear() - 1}-01-01`, lastDay: `${now.getFullYear() - 1}-01-31` }
const daysMissing = async (): Promise<string[]> => (await employee.get('/biz/mbCRA/findNumberOfMissingCards', month)).data
const cardsOn = async (date: string) => (await employee.get('/biz/mbCRA/findByDate', { date })).data
/**
 * Finds nothing when the request does not wait for this person, and taking taskId from the result
 * then fails the test.
 */
const rowOf = async (who: Client, processInstance: string) =>
  (await who.get('/biz/mbCRA/findUCProcess')).data.find((row: { processInstance: string }) => row.processInstance === processInstance)

it('keeps sample months with every mark', async () => {
  for (const call of ['findMinutesLate', 'findLeaveEarly', 'findNumberOfMissingCards'])
    expect((await employee.get(`/biz/mbCRA/${call}`, month)).data).not.toEqual([])
})

it('lets an approved card stand in the record', async () => {
  const [day] = await daysMissing()
  // The day has one card, so an added one will be the second.
  expect(await cardsOn(day)).toHaveLength(1)
  // The time behind the date is cut off when the form is read.
  const form = { date: `${day} 00:00:00.0`, cardTimeNew: '18:20', machine: 'Exit', remark: 'Phone was empty' }

  const draftId = (await employee.post('/biz/mbCRA/tempDeposit', form)).data
  const { appId, processInstance } = (await employee.post('/biz/mbCRA/addSupplementCard', { ...form, appId: draftId })).data
  expect(appId).toBe(draftId)
  // Submitting used up the draft, whose id the request now carries.
  expect((await employee.get('/biz/mbCRA/findTemp')).data).toBeUndefined()
  // The day, direction and time are those of a request still under way, which makes this one a
  // duplicate.
  expect((await employee.post('/biz/mbCRA/addSupplementCard', form)).message).toBe('mb-card_asked-already')
  // Until the approval the record stays as it was.
  expect(await daysMissing()).toContain(day)

  const { taskId } = await rowOf(manager, processInstance)
  // A blank comment is enough because the request itself gives a reason.
  expect((await manager.post('/biz/mbCRA/mbApprove', { processInstance, taskId, wfTaskComment: '' })).code).toBe(200)
  expect(await daysMissing()).not.toContain(day)
  // The leader's approval alone completes an added card, as HR takes part just in changes.
  expect((await cardsOn(day))[1]).toMatchObject({ cardTimeShow: '18:20', cardMachine: 'Exit', appStatus: 'Approve' })
})

it('moves a card once HR has taken note', async () => {
  const day = (await employee.get('/biz/mbCRA/findMinutesLate', month)).data[0]
  const [card] = await cardsOn(day)
  const { cardRecId, cardNumber, cardTimeShow } = card
  // This draft belongs to another request and must outlive the change that follows.
  await employee.post('/biz/mbCRA/tempDeposit', { date: day, remark: 'Another day' })
  // A change is sent with time and cardMachine, where a missing card has cardTimeNew and machine.
  const move = { date: day, time: '08:55', cardMachine: 'Entry', remark: 'The gate was stuck', cardRecId, cardNumber, appId: card.appId }
  const { appId, processInstance } = (await employee.put('/biz/mbCRA/modifyStaffCard', move)).data
  expect((await employee.get('/biz/mbCRA/findTemp')).data.remark).toBe('Another day')

  const { data: detail } = await employee.get('/biz/mbCRA/findProcess', { processInstance })
  expect(detail).toMatchObject({ dataType: 'modify', cardTimeOld: cardTimeShow, cardTimeNew: '08:55' })
  // The card's own id is left out here, and the stored one has to be kept for the change to find
  // its card.
  const changed = { processInstance, appId, date: `${day} 00:00:00.0`, cardTimeNew: '08:50', machine: 'Entry', remark: 'Stuck' }
  expect((await employee.put('/biz/mbCRA/modifyApplication', changed)).code).toBe(200)

  const { taskId } = await rowOf(manager, processInstance)
  const items = [{ processInstanceId: processInstance, taskId }]
  expect((await manager.post('/biz/mbCRA/batchApprove', { proveApplyList: items })).code).toBe(200)
  // Between the two steps the card shows its old time and is marked as being processed.
  expect((await cardsOn(day))[0]).toMatchObject({ cardTimeShow, appStatus: 'Processing' })
  expect((await admin.post('/biz/CRA/confirm', { processInstance, wfTaskComment: '' })).code).toBe(200)
  expect((await cardsOn(day))[0]).toMatchObject({ cardTimeShow: '08:50', appStatus: 'Approve' })
  // With the approved 08:50 the day no longer counts as late.
  expect((await employee.get('/biz/mbCRA/findMinutesLate', month)).data).not.toContain(day)
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C' })
})
