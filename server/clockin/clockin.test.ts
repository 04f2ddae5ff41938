// @vitest-environment node
import { expect, it } from 'vitest'
import { minuteOf } from '../kit/time'
import { signIn } from '../testClient'

/**
 * Today's date matters: findClockInfo lists the cards of the current day.
 */
const now = `${minuteOf(new Date())}:07.0`
const point = { isLegwork: 0, clockType: 'GPS', signAdsKey: 'tower', signAddress: 'Tower', isPubrls: 0, signTime: now }
const field = { isLegwork: 1, signAddress: '77 South Bank Street', isPubrls: 0, signTime: now }

it('keeps the records of somebody\'s day, and refuses what proves nothing', async () => {
  const employee = await signIn('employee')
  const add = async (record: object) => (await employee.post('/biz/mbHrClockCard/addMbHrClockCard', record)).message
  // This account has no entry of its own in the points, so it gets the tower alone and the gate is
  // unknown to it.
  expect(await add({ ...point, signAdsKey: 'gate' })).toBe('clockin_unknown-point')
  expect(await add({ ...point, signTime: 'soon' })).toBe('server_unreadable')
  // A remark of blanks counts as none, and both message keys come back joined by a semicolon.
  expect(await add({ ...field, isPubrls: 1, legRemark: ' ' })).toBe('clockin_errand-without-reason;clockin_write-remark')
  expect([await add(point), await add(field)]).toEqual(['success', 'success'])

  const { recordList } = (await employee.get('/biz/mbHrClockCard/findClockInfo')).data
  // Two rows in the order of adding; toMatchObject also compares the length, so the three refused
  // records must have left nothing.
  expect(recordList).toMatchObject([
    { signTime: now, isLegwork: 0, clockType: 'GPS', signAddress: 'Tower' },
    { signTime: now, isLegwork: 1, clockType: '', signAddress: '77 South Bank Street' },
  ])
})
