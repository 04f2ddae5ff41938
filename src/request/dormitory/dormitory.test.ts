/*
 * Pins down two behaviours of the dormitory request: which gap the check reports for a given
 * filing, and what a modify call sends for a stored request. Both tests start from one complete
 * moving-out form and change what the case needs.
 */
import { expect, it } from 'vitest'
import type { Filing } from '../definition'
import { checkDormitory, dormitory, type DormitoryApplication, type DormitoryDetail } from './dormitory'

const filled: DormitoryApplication = { ...dormitory.emptyForm('E1001'), apply_type: '3', check_out_time: '2049-03-01', isRead: true }

// Rows two and three leave isRead false as well, so they also prove the order: the type, then the
// day, then the rules.
it.each<[string | undefined, Partial<DormitoryApplication>, Filing]>([
  [undefined, {}, 'submit'],
  ['dormitory_apply_type_empty', { apply_type: '', isRead: false }, 'submit'],
  ['dormitory_select-time', { check_out_time: '', isRead: false }, 'modify'],
  [undefined, { apply_type: '1', check_out_time: '' }, 'submit'],
  ['dormitory_confirm-read-require', { isRead: false }, 'resubmit'],
  [undefined, { isRead: false }, 'recall'],
])('finds what is missing first: %s', (message, change, filing) => {
  expect(checkDormitory({ ...filled, ...change }, filing)).toBe(message)
})

it('sends a stored request back whole, without its ids and with what was emptied', () => {
  const detail = { ...filled, appId: '7', app_id: '7', cc_employee_nos: 'E1002', strange: 'kept', exchangeUuid: 'u' } as DormitoryDetail
  const room = { dormitory_name: 'East', room_no: '201', bed_no: '1', room_desc: '2' }
  const task = { appId: '7', processInstanceId: 'P1', taskDefKey: 'apply' }
  const call = dormitory.applicant.modify({ form: { ...filled, cc_employee_nos: '', room }, detail, task })
  // The JSON round trip drops keys set to undefined, which is how room and isRead vanish from the
  // block.
  const { bizData: { dormitory: block }, ...beside } = JSON.parse(JSON.stringify(call.data))
  expect(beside).toMatchObject({ appId: '7', processInstance: 'P1', exchangeUuid: 'u', templateId: 'dormitory', ...room })
  // The emptied cc_employee_nos has to win over the stored E1002.
  expect(block).toMatchObject({ check_out_time: '2049-03-01', cc_employee_nos: '', strange: 'kept', taskDefKey: 'apply' })
  for (const name of ['appId', 'app_id', 'room', 'isRead'])
    expect(block).not.toHaveProperty(name)
})
