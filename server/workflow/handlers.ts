import { type Handler, refuse, type Reply } from '../kit/feature'
import { applicationByInstance, decide, decideAll, modify, recall, resubmit, saveDraft, sendBack } from './engine'
import { type Decision, processByKey, type ProcessDefinition } from './process'

/** The form of a generic record, which stands in it under its own name. */
export const formIn = ({ bizTypeKey, bizData }: Record<string, any>): Record<string, unknown> | undefined => // eslint-disable-line @typescript-eslint/no-explicit-any
  bizData?.[processByKey(bizTypeKey)?.formKey ?? '']

// The operations that every request has, whatever its paths are called.

export const decision = (kind: Decision): Handler => ({ user, body }) =>
  decide(user, body, kind, body.wfTaskComment, new Date(), formIn(body) ?? body)

export const batchDecision = (kind: Decision): Handler => ({ user, body }) =>
  Array.isArray(body) ? decideAll(user, body, kind) : refuse('workflow_nothing-selected')

/** For features that name an application by its process instance alone. */
const withAppId = <Body extends { processInstance?: string, processInstanceId?: string }>(body: Body) =>
  ({ appId: applicationByInstance(body.processInstance ?? body.processInstanceId ?? '')?.appId, ...body })

export const byInstance = (handler: Handler): Handler => call => handler({ ...call, body: withAppId(call.body) })

/** The same for a batch, whose items stand in `proveApplyList`. */
export const eachByInstance = (handler: Handler): Handler => call =>
  handler({ ...call, body: Array.isArray(call.body.proveApplyList) ? call.body.proveApplyList.map(withAppId) : undefined })

/** The answer to a submit, for features that name the process instance as they do elsewhere. */
export function withInstance(reply: Reply): Reply {
  const { appId, processInstanceId } = (reply.data ?? {}) as Record<string, string>
  return reply.code === 200 ? { ...reply, data: { appId, processInstance: processInstanceId } } : reply
}

export const rebut: Handler = ({ user, body }) => sendBack(user, body, body.taskDefKey, body.wfTaskComment)

export const withdraw: Handler = ({ user, body }) => recall(user, body.appId)

/** Keeps a draft and answers with nothing but its id. */
export const holdDraft = <Form extends object>(process: ProcessDefinition<Form>): Handler => ({ user, body }) => {
  const { data, ...reply } = saveDraft(process, user, body)
  return { ...reply, data: (data as { appId: string }).appId }
}

/** For features that send their form as the body itself. */
export const flatModify: Handler = ({ user, body }) => modify(user, body.appId, body)
export const flatResubmit: Handler = ({ user, body }) => resubmit(user, body.appId, body)

/** The decisions of the features that take them under a home of their own. */
export const decisionCalls = (home: string): Record<string, Handler> => ({
  [`POST ${home}/mbApprove`]: decision('agree'),
  [`POST ${home}/mbReject`]: decision('reject'),
  [`POST ${home}/batchApprove`]: batchDecision('agree'),
  [`POST ${home}/batchReject`]: batchDecision('reject'),
})
