/*
 * Checks both ways of handing over a task, for built-in and for designed forms: the returned
 * route, the storage key and the unwrapped content.
 */
import { beforeEach, expect, it } from 'vitest'
import { unwrap } from '@/common/handover'
import { storage } from '@/platform/storage'
import { handOverTask } from './taskHandover'

beforeEach(() => localStorage.clear())

const message = { id: '1', isRead: 0, appId: 'a', taskId: 't', processInstance: 'p', wfName: 'Visit' }

// The storage key takes the form key in lower case, while 'incumbency-formkey' keeps its spelling,
// as 'clOtBatch' shows. A form without a route still has its task stored, and only the returned
// route is undefined.
it.each([
  ['W', 'Leave', 'data-approve-leave', '/pages/leaveApprove/leaveApprove', { appId: 'a', taskId: 't', processInstance: 'p' }],
  ['AEC', 'clOtBatch', 'data-apply-clotbatch', '/pages/clotbatchApply/clotbatchApply', { appId: 'a', processInstance: 'p' }],
  ['WU', 'unknown', 'data-approve-unknown', undefined, { appId: 'a', taskId: 't', processInstance: 'p' }],
])('hands a task of type %s and form %s to its page', (type, formKey, key, route, task) => {
  expect(handOverTask({ ...message, type, formKey, formflag: 'S' })).toBe(route)
  expect(unwrap(storage.text(key))).toEqual(task)
  expect(storage.text('incumbency-formkey')).toBe(formKey)
})

// 'AEW' contains 'AE' and so counts as the user's own application, which is handed over without a
// `taskId`. Missing ids arrive as empty strings.
it.each([
  ['AEW', 'myapply-diy', '/pages/diyPage/myapplyView', { appId: 'a', processInstance: '' }],
  ['W', 'myapprove-diy', '/pages/diyPage/myapproveView', { appId: 'a', taskId: '', processInstance: '' }],
])('hands a designed form of type %s over with its name', (type, key, route, task) => {
  expect(handOverTask({ ...message, taskId: undefined, processInstance: undefined, type, formKey: 'visit', formflag: 'D' })).toBe(route)
  const { pageInfo, decrypt } = storage.record<{ pageInfo: object, decrypt: string }>(key)!
  expect(pageInfo).toEqual({ label: 'Visit' })
  expect(unwrap(decrypt)).toEqual(task)
})
