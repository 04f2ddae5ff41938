/*
 * Sends sample workflow messages through sendWorkflowMessage: open tasks to two approvers, and
 * results to an employee. The recipients are looked up by account first, so the people must be
 * available before this runs. Times are counted back from the moment of the call.
 */
import { employeeByAccount } from '../company/people'
import type { Text } from '../kit/feature'
import { stamp } from './store'
import { sendWorkflowMessage } from './workflow'

const LEAVE: Text = ['休假申请', 'Leave']
const CAR: Text = ['用车申请', 'Car request']

const hoursAgo = (count: number) => stamp(new Date(Date.now() - count * 3_600_000))

/** Stands in until the workflow reports its own tasks. */
export function sendSampleTasks(): void {
  // The three accounts must exist, since a missing one throws here before anything is sent.
  const [employee, manager, second] = ['employee', 'manager', 'second'].map(account => employeeByAccount(account)!.userId)
  // Both approvers get messages about the same applications, with the same task ids.
  for (const to of [manager, second]) {
    sendWorkflowMessage({
      to, type: 'W', formKey: 'Leave', appId: 'sample-leave-2', taskId: 'sample-task-2', processInstance: 'sample-process-2', wfName: LEAVE,
      title: ['林晓雨的休假申请待你审批', 'Lin Xiaoyu asks for leave'],
      content: ['<p>年假 2 天，事由：<strong>陪父母体检</strong></p>', '<p>Annual leave, 2 days: <strong>health check with my parents</strong></p>'],
    }, { sentAt: hoursAgo(2) })
    sendWorkflowMessage({
      to, type: 'W', formKey: 'car', appId: 'sample-car-1', taskId: 'sample-task-3', processInstance: 'sample-process-3', wfName: CAR,
      title: ['吴俊杰的用车申请待你审批', 'Wu Junjie asks for a car'],
      content: ['<p>前往高铁站接客户，3 人</p>', '<p>To fetch guests at the station, 3 people</p>'],
    }, { sentAt: hoursAgo(27) })
  }
  // The employee's messages report an outcome, so they carry no taskId, unlike the approvers' open
  // tasks.
  sendWorkflowMessage({
    to: employee, type: 'AEC', formKey: 'Leave', appId: 'sample-leave-1', processInstance: 'sample-process-1', wfName: LEAVE,
    title: ['你的休假申请已通过', 'Your leave is approved'],
    content: ['<p>年假 1 天，<strong>陈志远</strong>已同意。祝假期愉快！</p>', '<p>Annual leave, 1 day, approved by <strong>Chen Zhiyuan</strong>. Enjoy your day off!</p>'],
  }, { sentAt: hoursAgo(5) })
  // Marked as read, so the employee starts with one read and one unread result.
  sendWorkflowMessage({
    to: employee, type: 'AEO', formKey: 'car', appId: 'sample-car-2', processInstance: 'sample-process-4', wfName: CAR,
    title: ['你的用车申请被退回', 'Your car request came back'],
    content: ['<p>请补充返程时间后重新提交。</p>', '<p>Please add when you will be back, and send it again.</p>'],
  }, { sentAt: hoursAgo(51), isRead: true })
}
