// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn, taskOf } from '../testClient'

/**
 * Most calls share this path, but saving a draft and confirming live under "/workflow/pubrls".
 */
const HOME = '/workflow/mbPubrls'

it('takes note of a whole day out at a second step, and lists it by what became of it', async () => {
  const [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
  // 09:00 to 17:30 makes 8.5 hours, past the 7 that call for the second step. The day lies far
  // ahead, so no opinion is needed.
  const day = { outDate: '2031-05-08', outStartTime: '09:00', outEndTime: '17:30', outPlace: 'Pier', colleaguesNos: 'E1008' }
  // Both faults come back at once, joined by ";". A missing end time counts as an empty date, not
  // as zero hours.
  expect((await employee.post(`${HOME}/submitApply`, { ...day, outEndTime: '', outPlace: '' })).message)
    .toBe('apply-pubrls_date-empty;apply-pubrls_location-empty')

  const appId = (await employee.post('/workflow/pubrls/tempDeposit', day)).data
  const draft = (await employee.get(`${HOME}/getLoadInitInfo`)).data
  expect(draft).toMatchObject({ ...day, appId, outHours: 8.5, colleaguesNameList: ['吴俊杰'] })
  // Submitting the loaded draft keeps its id, so the draft becomes the request.
  expect((await employee.post(`${HOME}/submitApply`, draft)).data.appId).toBe(appId)

  const find = async (distinguish: number) =>
    (await manager.get(`${HOME}/queryApprovePendingList`, { distinguish, page: 1, pageSize: 10 })).data.find((row: { appId: string }) => row.appId === appId)
  // More than 4 hours cannot be approved from the list, hence `isBatchApprove` 0.
  expect(await find(0)).toMatchObject({ isApprove: 1, isBatchApprove: 0, isCommentEmpty: 1 })
  expect((await manager.post(`${HOME}/mbApprove`, { appId })).code).toBe(200)
  expect(await find(0)).toBeUndefined()
  expect(await find(1)).toBeDefined()

  // The head of department is asked to confirm, not to approve.
  expect(await taskOf(second, { appId })).toMatchObject({ isConfirm: 1, isApprove: 0 })
  expect((await second.post('/workflow/pubrls/confirm', { appId })).code).toBe(200)
  const ended = (await employee.get(`${HOME}/queryUnderwayApplyList`, { distinguish: 1, year: new Date().getFullYear(), page: 1, pageSize: 5 })).data
  // Both people who acted are listed, in the order of the steps.
  expect(ended[0]).toMatchObject({ appId, appstatus: 'Completed', statusList: [{ employeename: '陈志远' }, { employeename: '周雅琴' }] })
})
