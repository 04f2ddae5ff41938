import { expect, it } from 'vitest'
import { type TimelineNode, type TimelineStep, toStep } from './timeline'

it.each<[string, TimelineNode, Partial<TimelineStep>]>([
  ['a status in capitals', { appStatus: 'Reject', employeeName: 'Lin', appStatusTran: 'Rejected', remark: 'No', approvalTime: '10:00' }, { tone: 'refused', name: 'Lin', status: 'Rejected', remark: 'No', time: '10:00' }],
  ['an automatic approval has no time', { appStatus: 'auto approval', approvalTime: '10:00' }, { tone: 'agreed', time: '' }],
  ['a finished waiting task', { appStatus: 'Processing', taskFinishTime: '11:00', prefix: 'waits for', employeeName: 'Lin' }, { tone: 'waiting', time: '11:00', prefix: 'waits for', status: '' }],
  ['a step to come is called by its node', { name: 'Finance', employeeName: 'Lin', prefix: 'then' }, { tone: 'coming', name: 'Finance', prefix: '' }],
  ['a step to come with a whole sentence', { name: 'Finance', employeeName: 'Lin', prefix: 'then', suffix: 'decides' }, { name: 'Lin', prefix: 'then', suffix: 'decides' }],
  ['a step of several people', { appStatus: 'agree', isMultiapprove: 1, employeeName: 'Lin,Chen', uuid: 'x,' }, { isShared: true, name: 'Lin', faces: [{ uuid: 'x', name: 'Lin' }, { uuid: '', name: 'Chen' }] }],
  ['an unknown status shows its face only', { appStatus: 'cancel', employeeName: 'Lin', remark: 'x' }, { tone: undefined, status: '', remark: '', time: '' }],
])('%s', (_, node, expected) => {
  expect(toStep(node)).toMatchObject(expected)
})
