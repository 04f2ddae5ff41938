import { wrap } from '@/common/handover'
import { loadAnswer } from '@/common/loading'

type Flag = number | string | boolean

/** What the server tells of a process: one about to be started, or an application with the user's task. */
export interface WorkflowTask {
  showname?: string
  applyname?: string
  processDefinitionId?: string
  taskDefKey?: string
  applyTaskDefKey?: string
  appId?: string
  employeeNo?: string
  taskId?: string
  processInstanceId?: string
  processDefinitionKey?: string
  formKey?: string
  type?: string
  appresult?: string
  appStatus?: string
  appstatus?: string
  appstatusColor?: string
  isReSubmit?: Flag
  isCommentEmpty?: Flag
  isUrge?: Flag
  isRecall?: Flag
  isConfirm?: Flag
  isRebut?: Flag
  isChange?: Flag
  isApprove?: Flag
  isReject?: Flag
  isCusRebut?: Flag
  isCusRebutApply?: Flag
  /** What the user has done with the task, where the server tells; absent while it is open. */
  taskApproveOpera?: string | null
  wfTaskApproveMode?: string
  wfTaskApplyMode?: string
  workflowSelfApplyRuleDto?: { formKey?: string }
}

/** The record of a process that is about to be started. */
export async function loadStart(processDefinitionKey: string): Promise<WorkflowTask | undefined> {
  const init = await loadAnswer<WorkflowTask | undefined>({
    url: '/workflow/workflow/getMbInitDetail',
    type: 'GET',
    data: { processDefinitionKey },
    noLoading: true,
  })
  if (!init.done || !init.data)
    return undefined
  const { processDefinitionId, taskDefKey } = init.data
  const start = await loadAnswer<WorkflowTask>({
    url: '/workflow/workflow/getStartDetail',
    type: 'GET',
    data: { decrypt: wrap({ processDefinitionId, taskDefKey }) },
    noLoading: true,
  })
  return start.done ? start.data : undefined
}

/** The application and the task behind a wrapped reference. */
export async function loadTask(decrypt: string): Promise<WorkflowTask | undefined> {
  const answer = await loadAnswer<WorkflowTask | undefined>({ url: '/workflow/workflow/getBusDetail', type: 'GET', data: { decrypt }, noLoading: true })
  return answer.done ? answer.data : undefined
}
