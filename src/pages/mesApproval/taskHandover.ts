/*
 * Passes a task from a message to its page through storage, then returns the route for the caller
 * to open. The type decides between the user's own application and one to approve, and `formflag`
 * decides between the shared pages of designed forms and a page of the form's own.
 */
import { getFormRoute } from '@/common/formRoutes'
import { wrap } from '@/common/handover'
import type { Message } from '@/components/messages/message'
import { storage } from '@/platform/storage'

export interface WorkflowMessage extends Message {
  /** "D" for a designed form. */
  formflag?: string
  formKey?: string
  appId: string
  taskId?: string
  processInstance?: string
  wfName?: string
}

/** Leaves the task of a message to the page that shows it, and names that page. */
export function handOverTask(message: WorkflowMessage): string | undefined {
  const { type = '', formflag, formKey = '', wfName: label, appId, taskId = '', processInstance = '' } = message
  // 'AE' may stand anywhere in the type: 'AEC' and 'AEW' are the user's own, 'W' and 'WU' are to
  // be approved.
  const isOwn = type.includes('AE')
  const decrypt = wrap(isOwn ? { appId, processInstance } : { appId, taskId, processInstance })

  if (formflag === 'D') {
    storage.write(isOwn ? 'myapply-diy' : 'myapprove-diy', { pageInfo: { label }, decrypt })
    return isOwn ? '/pages/diyPage/myapplyView' : '/pages/diyPage/myapproveView'
  }
  // The page's key depends on the form, for example 'data-approve-leave' for 'Leave'.
  storage.write(`data-${isOwn ? 'apply' : 'approve'}-${formKey.toLowerCase()}`, decrypt)
  storage.write('incumbency-formkey', formKey)
  return getFormRoute(formKey, isOwn ? 'Apply' : 'Approve')
}
