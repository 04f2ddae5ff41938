/*
 * Decides whether a row of the to-do list can be agreed to or rejected there, and builds the
 * request that does it. The row carries all that is needed, so nothing is fetched or stored here.
 * Each kind of form has its own address and its own names for the same ids.
 */
import type { RequestOptions } from '@/common/request'
import type { TaskSummary } from '@/request/taskLines'

/** A task of the to-do list. */
export interface ApprovalRow extends TaskSummary {
  employeeName: string
  uuid?: string
  wfName: string
  applyDate: string
  /** Set once the user has decided. */
  approvalStatus?: string
  approvalStatusLang?: string
  approvalStatusColor?: string
  approvalDate?: string
  waitDay?: number
  waitHour?: number
  waitMinute?: number
  formKey: string
  /** A built-in form, a designed form or a certificate. */
  formFlag: 'S' | 'D' | 'Z'
  approveUrl?: string
  rejectUrl?: string
  appId: string
  taskId: string
  processInstanceId: string
  isApprove: number
  isReject: number
  isBatchApprove: number
}

type Decision = 'agree' | 'reject'

/**
 * Only an explicit 0 forbids. With `isBatchApprove` 1, `isApprove` 1 and `isReject` 0, agreeing is
 * possible and rejecting is not.
 */
export const canDecide = (row: ApprovalRow, decision: Decision) =>
  row.isBatchApprove !== 0 && (decision === 'agree' ? row.isApprove : row.isReject) !== 0

/** How a decision is sent depends on the kind of form. */
export function decisionCall(row: ApprovalRow, decision: Decision): RequestOptions | undefined {
  const { appId, taskId, formKey, processDefinitionKey, processInstanceId } = row
  const shared = { appId, taskId, formKey, processDefinitionKey, wfTaskComment: '' }
  const isAgreed = decision === 'agree'
  switch (row.formFlag) {
    // Built-in forms bring their own addresses in the row; the other kinds have fixed ones.
    case 'S':
      return {
        url: `/${isAgreed ? row.approveUrl : row.rejectUrl}`,
        data: { ...shared, processInstance: processInstanceId, templateId: formKey },
      }
    case 'D':
      return {
        url: `/workflow/frmDesignWorkflow/${isAgreed ? 'approve' : 'reject'}`,
        data: { ...shared, processInstance: processInstanceId, bizTypeKey: processDefinitionKey, bizData: {} },
      }
    // Here the id is sent as `processInstanceId`, not as `processInstance`.
    case 'Z':
      return {
        url: `/biz/mbProveApply/${isAgreed ? 'mbApprove' : 'mbReject'}`,
        data: { ...shared, processInstanceId, templateId: formKey },
      }
  }
}
