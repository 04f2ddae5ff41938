/*
 * Decides which workflow buttons a task shows and builds what is sent when one is used.
 * `defaultButtons` gives the starting record, and `applyRules` lays the server's rules over it,
 * with the task's own flags able to hide a button but not to show one. Running an operation then
 * takes its question and address from `OPERATIONS` and its body from `bodyOf`, or from `rebutBody`
 * for sending an application back. Nothing here keeps state: each function returns a new value.
 */
import type { WorkflowTask } from './task'

/** The names under which the server's rules switch operations on. Some operations have two. */
export type RuleName =
  | 'agree' | 'Approve' | 'reject' | 'Reject' | 'Rebut' | 'Cancel' | 'startRecall' | 'Modify' | 'Transfer'
  | 'AddMultiInstance' | 'DeleteMultiInstance' | 'Urging' | 'Submit' | 'start' | 'Confirm' | 'Claim' | 'TemporaryStorage'

export type Operation =
  | 'agree' | 'reject' | 'rebut' | 'cancel' | 'transfer' | 'addMultiInstance' | 'deleteMultiInstance'
  | 'urging' | 'resubmit' | 'realModify' | 'submit' | 'confirm' | 'claim' | 'temporary'

export interface OperationRule {
  operation: string
  show: boolean
}

export interface RuleButton { label: string, show: boolean }
export type Buttons = Record<RuleName, RuleButton>

export const LABELS: Record<RuleName, string> = {
  agree: 'approval',
  Approve: 'approval',
  reject: 'reject',
  Reject: 'reject',
  Rebut: 'rebut',
  Cancel: 'revoke',
  startRecall: 'revoke',
  Modify: 'modify',
  Transfer: 'transfer',
  AddMultiInstance: 'add_sign',
  DeleteMultiInstance: 'delete_sign',
  Urging: 'urging',
  Submit: 'SUBMIT',
  start: 'SUBMIT',
  Confirm: 'affirm',
  Claim: 'claim',
  TemporaryStorage: 'tempora_save',
}

/** A task's flag that hides an operation whatever the rule says. */
const MASKS: Record<string, keyof WorkflowTask> = {
  Urging: 'isUrge',
  Cancel: 'isRecall',
  startRecall: 'isRecall',
  Confirm: 'isConfirm',
  confirm: 'isConfirm',
  Rebut: 'isRebut',
  rebut: 'isRebut',
  Modify: 'isChange',
  Approve: 'isApprove',
  agree: 'isApprove',
  Reject: 'isReject',
  reject: 'isReject',
}

/** 0 in any of the forms that the server uses; an absent flag is none of them. */
export const isZero = (flag: unknown) => flag === 0 || flag === '0' || flag === '' || flag === false
/**
 * Takes 1, "1" and true alike; an absent flag becomes NaN and so is not one.
 */
export const isOne = (flag: unknown) => Number(flag) === 1

/** Whether there is still something to decide on a task. */
export const isUndecided = (task: WorkflowTask) =>
  (['isApprove', 'isReject', 'isConfirm', 'isRebut'] as const).some(flag => !isZero(task[flag]))

/**
 * `appStatus` counts in both spellings, `appstatus` only with the capital letter.
 */
const isDeleted = ({ appStatus, appstatus }: WorkflowTask) =>
  appStatus === 'Delete' || appStatus === 'delete' || appstatus === 'Delete'

/** What the bar shows until a rule has come: a new application can be saved and submitted. */
export function defaultButtons(label: (name: RuleName) => string): Buttons {
  // `LABELS` must name every `RuleName`, so the cast holds, and its order becomes the order of the
  // buttons.
  return Object.fromEntries(Object.keys(LABELS).map(name => [name, {
    label: label(name as RuleName),
    show: name === 'start' || name === 'TemporaryStorage',
  }])) as Buttons
}

/**
 * Rules are applied in turn, so the last one for a name decides. A button that no rule names keeps
 * the state it came with.
 */
export function applyRules(buttons: Buttons, rules: OperationRule[], task: WorkflowTask, temporaryShow: boolean): Buttons {
  // The copy is shallow: the entries still belong to the caller's record, so they have to be
  // replaced below, not changed.
  const result = { ...buttons }
  for (const { operation, show } of rules) {
    // The name comes from the server. An `in` test would let inherited names such as "constructor"
    // through and add a button that does not exist.
    if (!Object.hasOwn(result, operation))
      continue
    const name = operation as RuleName
    // One reason is enough to hide. With `isReject` "0", a rule that shows "reject" still gives
    // false; with the flag absent or null, the rule decides.
    const isHidden = isDeleted(task)
      || (name in MASKS && isZero(task[MASKS[name]]))
      || (name === 'TemporaryStorage' && !temporaryShow)
    result[name] = { ...result[name], show: show && !isHidden }
  }
  return result
}

interface OperationCall {
  /** The question before the operation runs. */
  question: string
  /** Where the bar sends it itself; without one only a page can run it. */
  url?: string
}

/**
 * An entry without `url` also has no body of its own in `bodyOf`, which gives an empty object for
 * it.
 */
export const OPERATIONS: Record<Operation, OperationCall> = {
  agree: { question: 'sure_agree', url: '/workflow/workflowTemp/approve' },
  reject: { question: 'sure_reject', url: '/workflow/workflowTemp/reject' },
  rebut: { question: 'sure_rebut', url: '/workflow/workflowTemp/rebut' },
  cancel: { question: 'sure_withdraw', url: '/workflow/workflowTemp/recall' },
  transfer: { question: 'sure_transfer' },
  addMultiInstance: { question: 'sure_sign' },
  deleteMultiInstance: { question: 'sure_signature' },
  urging: { question: 'want_confirm', url: '/workflow/workflow/urgingEmail' },
  resubmit: { question: 'want_submit', url: '/workflow/workflowTemp/reSubmitProcess' },
  realModify: { question: 'want_submit', url: '/workflow/workflowTemp/modify' },
  submit: { question: 'want_submit', url: '/workflow/workflowTemp/submit' },
  confirm: { question: 'you_sure', url: '/workflow/workflowTemp/confirm' },
  claim: { question: '' },
  temporary: { question: 'want_save', url: '/workflow/workflowTemp/tempDeposit' },
}

/** The page's form record, as far as the shared calls read it. */
export interface OperationForm {
  wfTaskComment?: string
  bizTypeKey?: string
  bizData?: unknown
  appStatus?: string
  exchangeUuid?: string
  formKey?: string
}

/** The body of an operation that the bar sends itself. */
export function bodyOf(operation: Operation, task: WorkflowTask, form: OperationForm): object {
  const { appId, taskId, wfTaskApproveMode, wfTaskApplyMode } = task
  const processInstance = task.processInstanceId
  const { wfTaskComment, bizTypeKey, bizData, appStatus, exchangeUuid, formKey } = form
  switch (operation) {
    case 'agree':
      return { processInstance, appId, wfTaskComment, taskId, wfTaskApproveMode, bizTypeKey, bizData }
    case 'reject':
    case 'confirm':
      return { processInstance, appId, wfTaskComment, taskId, wfTaskApproveMode, bizTypeKey }
    case 'cancel':
      return { processInstance, appId, bizTypeKey, wfTaskApplyMode }
    case 'submit':
    case 'temporary':
      return { appId, appStatus, bizTypeKey, exchangeUuid, formKey, processInstance, wfTaskComment, bizData }
    case 'realModify':
    case 'resubmit':
      // The page's whole record goes out, including fields that `OperationForm` does not list. The
      // task's mode comes last, so it replaces one of the same name in the form, even when the
      // task has none.
      return { ...form, wfTaskApplyMode }
    case 'urging':
      return { processInstanceId: processInstance }
    // `rebut` ends up here too, although it has a `url`: its body needs a node and a reason, which
    // only `rebutBody` takes.
    default:
      return {}
  }
}

export interface RebutNode { taskDefKey: string, taskDefValue: string }

/**
 * `node` is passed on as given, even when empty. `reason` replaces the form's comment only if
 * `isCusRebut` is one; the two are never joined.
 */
export function rebutBody(task: WorkflowTask, form: OperationForm, node: string, reason: string): object {
  return {
    processInstance: task.processInstanceId,
    taskId: task.taskId,
    taskDefKey: node,
    appId: task.appId,
    wfTaskApproveMode: task.wfTaskApproveMode,
    bizTypeKey: form.bizTypeKey,
    wfTaskComment: isOne(task.isCusRebut) ? reason : form.wfTaskComment,
    templateId: task.workflowSelfApplyRuleDto?.formKey,
  }
}
