import type { RequestOptions } from '@/common/request'
import type { WorkflowTask } from '@/components/workflow/task'

// What many features ask for in the same way, each under an address of its own.

/** The record of an application, as its approver reads it. */
export const approvalRecord = (url: string) => ({ appId, taskId, processInstanceId }: WorkflowTask): RequestOptions =>
  ({ url, type: 'GET', data: { appId, taskId, processInstance: processInstanceId } })

/** Takes back an application that the workflow itself stores. */
export const recallCall = (url: string, templateId: string) => ({ task }: { task: WorkflowTask }): RequestOptions => {
  const { appId, appresult, processDefinitionKey, processInstanceId } = task
  return { url, data: { appId, appResult: appresult, bizTypeKey: processDefinitionKey, processInstance: processInstanceId, templateId } }
}

/** Where the decisions of the approvals tab go. */
export const decisionUrls = (home: string) => ({
  agree: `${home}/mbApprove`,
  reject: `${home}/mbReject`,
  batchAgree: `${home}/batchApprove`,
  batchReject: `${home}/batchReject`,
})
