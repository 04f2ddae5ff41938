// @vitest-environment node
import { beforeAll, expect, it } from 'vitest'
import { type Client, signIn, taskOf, wrap } from '../testClient'

/**
 * A form that passes every check, so a test can spoil or change a single field. The late date
 * keeps the leader's approval open, and the two time formats are both fine because times are
 * compared up to the minute.
 */
const trip = {
  CAR_GROUP: 'Mobile',
  CAR_APPLY_TELEPHONE: '1',
  CAR_DESTINATION: 'Airport',
  CAR_PLACE_OF_DEPT: 'Office',
  CAR_DEPT_TIME: '2049-03-01 08:30:00.0',
  CAR_RTN_FACTORY_TIME: '2049-03-01 12:00',
  CAR_RIDE_NUMBER: '2',
  CAR_RIDE_TELEPHONE: '2',
}
const record = (fields = {}) => ({ bizTypeKey: 'CAR', formKey: 'CAR', bizData: { CAR: { ...trip, ...fields } } })

let employee: Client
let manager: Client
let second: Client

beforeAll(async () => {
  // Promise.all keeps the order of the names, which ties each client to its account.
  [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
})

const apply = async (fields = {}) => (await employee.post('/workflow/workflowTemp/submit', record(fields))).data
/**
 * Gives the whole reply, so that refusals can be read from code and message; apply above hands on
 * just the data.
 */
const temp = (who: Client, operation: string, body: object) => who.post(`/workflow/workflowTemp/${operation}`, body)
/**
 * The large page keeps a request from slipping to a later page.
 */
const pending = async (who: Client) => (await who.get('/workflow/workflow/getMbCommonSelfApproval', { processDefinitionKey: 'CAR', myapprovalstatus: 'UC', pageSize: 10000, page: 1 })).data
const idsOf = (rows: { appId: string }[]) => rows.map(({ appId }) => appId)

it('goes from the start to a car', async () => {
  const start = (await employee.get('/workflow/workflow/getMbInitDetail', { processDefinitionKey: 'CAR' })).data
  const { processDefinitionId, taskDefKey } = start
  expect((await employee.get('/workflow/workflow/getStartDetail', { decrypt: wrap({ processDefinitionId, taskDefKey }) })).data)
    .toMatchObject({ showname: 'CAR', applyname: 'CAR' })

  // A draft may be saved with a blank destination, which a submit would be refused for.
  const { appId: draftId } = (await temp(employee, 'tempDeposit', record({ CAR_DESTINATION: '' }))).data
  expect((await employee.get('/workflow/workflowTemp/getTempData', { bizTypeKey: 'CAR' })).data)
    .toMatchObject({ appId: draftId, bizData: { CAR: { CAR_PLACE_OF_DEPT: 'Office' } } })

  // No id is sent here, and still the request takes over that of the draft.
  const { appId } = await apply()
  expect(appId).toBe(draftId)
  // Sent again, it is still the same request, and another one never writes over it.
  expect((await temp(employee, 'submit', { ...record(), appId })).data.appId).toBe(appId)
  expect((await temp(employee, 'submit', { ...record({ CAR_DESTINATION: 'Harbour' }), appId })).message).toBe('workflow_already-filed')

  // Changing a filed request goes through modify, and the approver then sees the new destination.
  expect((await temp(employee, 'modify', { ...record({ CAR_DESTINATION: 'Harbour' }), appId })).code).toBe(200)
  expect((await manager.get('/workflow/CAR/getSelfApproval', { appId })).data).toMatchObject({ CAR_DESTINATION: 'Harbour', employeeName: '林晓雨' })
  await temp(manager, 'approve', { appId })
  // After the leader's approval the request has moved on to the head of department.
  expect(idsOf(await pending(second))).toContain(appId)
  await second.post('/biz/Business/back', { appId, taskDefKey: '', wfTaskComment: 'Which gate?' })
  // Once sent back and sent again, the request starts over with the manager, who has to approve it
  // a second time.
  expect((await temp(employee, 'reSubmitProcess', { ...record(), appId })).code).toBe(200)
  // Allowed from the list because 2 passengers fit a car and the trip ends on the day it starts.
  await manager.post('/workflow/CAR/batchApprove', [{ appId }])
  await temp(second, 'approve', { appId })
  // With no bus needed, the director's approval is the last one.
  expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C', appStatus: 'Completed' })
})

it('is refused with everything that is missing', async () => {
  // An empty form gets its faults joined by semicolons in the order of check, from the group to
  // the number of passengers.
  expect(await temp(employee, 'submit', { bizTypeKey: 'CAR' })).toMatchObject({ code: 10000, message: expect.stringMatching(/^apply-car_group-empty;.*-least-one$/) })
  // The return equals the departure of 08:30:00.0 up to the minute, and that is already too early.
  expect((await temp(employee, 'submit', record({ CAR_RTN_FACTORY_TIME: '2049-03-01 08:30' }))).message).toBe('apply-car_start-later-end')
  expect((await temp(employee, 'submit', { bizTypeKey: 'Spaceship' })).message).toBe('workflow_not-found')
})

it('waits for whoever of the car pool acts first when it takes a bus', async () => {
  // Twelve passengers exceed the 6 seats, which bars the list approval and adds the car pool step.
  const { appId, processInstanceId } = await apply({ CAR_RIDE_NUMBER: '12' })
  expect((await manager.post('/workflow/CAR/batchApprove', [{ appId }])).message).toBe('workflow_not-allowed')
  await temp(manager, 'approve', { appId })
  await temp(second, 'approve', { appId })

  const timeline = (await employee.get('/workflow/workflow/getMbProcessApprovalDetail', { processInstanceId })).data
  // The last entry is the open step, one entry for both people of the pool.
  const shared = timeline.at(-1)
  expect(shared).toMatchObject({ appStatus: 'processing', isMultiapprove: 1, peopleNum: 2, employeeName: '鲁大海,马骏' })
  const list = (await employee.get('/workflow/workflow/getMbCheckList', { taskMessageUuid: shared.taskMessageUuid })).data
  expect(list.map((person: { employeeName: string }) => person.employeeName)).toEqual(['鲁大海', '马骏'])
})
