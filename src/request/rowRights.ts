import type { ApprovalRow, Decision } from './definition'
import { isSet } from './flags'

/** What may be done with a waiting row from the list. */
export interface RowFlags {
  isApprove?: number
  isReject?: number
  isBatchApprove?: unknown
  isCommentEmpty?: unknown
  appStatus?: string
  appstatus?: string
}

type Rights = Pick<ApprovalRow, 'canAgree' | 'canReject' | 'canSelect' | 'isInAll' | 'decision' | 'batchItem' | 'isInBatch'>

/** For lists whose batches carry the flags of each row, and only the rows that allow the decision. */
export function rowRights({ appStatus, appstatus = appStatus, ...row }: RowFlags, decision: object): Rights {
  const { isApprove, isReject, isBatchApprove, isCommentEmpty } = row
  const may: Record<Decision, boolean> = { agree: isApprove === 1, reject: isReject === 1 }
  const hasButtons = isSet(isCommentEmpty) && isSet(isBatchApprove) && appstatus !== 'Delete'
  return {
    canAgree: hasButtons && may.agree,
    canReject: hasButtons && may.reject,
    canSelect: may.agree || may.reject,
    isInAll: isBatchApprove === 1 && (may.agree || may.reject),
    decision,
    batchItem: { ...decision, isBatchApprove, isCommentEmpty, isReject, isApprove },
    isInBatch: kind => isBatchApprove === 1 && may[kind],
  }
}
