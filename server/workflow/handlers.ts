import { type Handler, refuse } from '../kit/feature'
import { decide, decideAll, type Decision, modify, recall, resubmit, sendBack } from './engine'

// The operations that every request has, whatever its paths are called.

export const decision = (kind: Decision): Handler => ({ user, body }) => decide(user, body, kind, body.wfTaskComment)

export const batchDecision = (kind: Decision): Handler => ({ user, body }) =>
  Array.isArray(body) ? decideAll(user, body, kind) : refuse('workflow_nothing-selected')

export const rebut: Handler = ({ user, body }) => sendBack(user, body, body.taskDefKey, body.wfTaskComment)

export const withdraw: Handler = ({ user, body }) => recall(user, body.appId)

/** For features that send their form as the body itself. */
export const flatModify: Handler = ({ user, body }) => modify(user, body.appId, body)
export const flatResubmit: Handler = ({ user, body }) => resubmit(user, body.appId, body)
