// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

// Follows the requests of one employee through approval and back to an empty bed, with the other
// accounts acting as approvers or as somebody with no right to look.
it('keeps a room until HR has its keys back', async () => {
  const [employee, manager, admin, second] = await Promise.all(['employee', 'manager', 'admin', 'second'].map(signIn))
  const file = async (form: object) => (await employee.post('/workflow/workflowTemp/submit', { bizTypeKey: 'dormitory', bizData: { dormitory: form } })).data
  const room = async (employeeNo: string) => (await manager.get('/workflow/dormitory/getDormitoryResult', { employeeNo })).data

  // Building "east" already houses E1008 through the seed, so the newcomer can be compared with
  // somebody in the same building. No building is given for the change, but the approval stops
  // earlier, at the missing opinion.
  const moveIn = await file({ apply_type: '1', building_key: 'east' })
  const change = await file({ apply_type: '2' })
  // A change of rooms needs an opinion, which no batch has.
  expect((await manager.post('/workflow/dormitory/batchApprove', [moveIn, change])).message).toBe('workflow_some-left')
  const home = await room('E1001')
  // Who has no request of theirs to read need not know where somebody lives.
  expect((await second.get('/workflow/dormitory/getDormitoryResult', { employeeNo: 'E1001' })).message).toBe('workflow_not-yours')
  const neighbour = await room('E1008')
  expect(home.dormitory_name).toBe(neighbour.dormitory_name)
  expect([home.room_no, home.bed_no]).not.toEqual([neighbour.room_no, neighbour.bed_no])

  // Type 3 needs a leaving date to pass the check, and it is the only type that goes on to the
  // keys step.
  const moveOut = await file({ apply_type: '3', check_out_time: '2049-03-01' })
  await manager.post('/workflow/workflowTemp/approve', moveOut)
  // The team lead's approval alone must leave the bed as it was; only the confirmation below frees
  // it.
  expect(await room('E1001')).toEqual(home)
  await admin.post('/workflow/workflowTemp/confirm', moveOut)
  expect(await room('E1001')).toBeUndefined()
})
