import { type Call, type Handler, ok, refuse, type Reply } from '../kit/feature'
import { draftOf, modify, resubmit, saveDraft, submit } from './engine'
import { decision, formIn, rebut, withdraw } from './handlers'
import { processByKey, type ProcessDefinition } from './process'

type Work = (process: ProcessDefinition, form: Record<string, unknown>, call: Call) => Reply

/** Runs a call with the process of its record and the form in it. */
const withForm = (work: Work): Handler => (call) => {
  const process = processByKey(call.body.bizTypeKey)
  return process ? work(process, formIn(call.body) ?? {}, call) : refuse('workflow_not-found')
}

/** Calls of the requests that keep their form in the generic record. */
export const genericCalls: Record<string, Handler> = {
  'GET /workflow/workflowTemp/getTempData': ({ user, query }) => {
    const process = processByKey(query.bizTypeKey)
    const draft = process && draftOf(user, process)
    return ok(draft ? { appId: draft.appId, bizData: { [process.formKey]: draft.form } } : { appId: '', bizData: {} })
  },

  'POST /workflow/workflowTemp/tempDeposit': withForm((process, form, { user }) => saveDraft(process, user, form)),
  'POST /workflow/workflowTemp/submit': withForm((process, form, { user, body }) => submit(process, user, { ...form, appId: body.appId })),
  'POST /workflow/workflowTemp/modify': withForm((_, form, { user, body }) => modify(user, body.appId, form)),
  'POST /workflow/workflowTemp/reSubmitProcess': withForm((_, form, { user, body }) => resubmit(user, body.appId, form)),
  'POST /workflow/workflowTemp/recall': withdraw,

  'POST /workflow/workflowTemp/approve': decision('agree'),
  'POST /workflow/workflowTemp/reject': decision('reject'),
  'POST /workflow/workflowTemp/confirm': decision('confirm'),
  'POST /workflow/workflowTemp/rebut': rebut,
  // Trips, cars and dormitories send back by this path.
  'POST /biz/Business/back': rebut,
}
