/*
 * Carries a designed form from opening to decision. A call that names a form gets its design
 * through withDesign; later ones rely on the application's number. Values arrive grouped by table
 * and are flattened before a design or the engine sees them. The handlers themselves store
 * nothing: drafts, filing and decisions are left to the engine, and the design answers for checks,
 * choices and computed values.
 */
import { type Call, type Handler, ok, refuse, type Reply } from '../kit/feature'
import { inLang } from '../language'
import { startNode } from '../workflow/detail'
import { applicationById, decide, draftOf, mayRead, modify, openTask, recall, resubmit, saveDraft, sendBack, submit } from '../workflow/engine'
import type { Application, Decision } from '../workflow/process'
import { statuses } from '../workflow/wording'
import { type Design, sayIn, type Values } from './design'
import { designByKey, processOf } from './process'

/** The values of a record that the app has laid out table by table. */
export const flat = (bizData: Record<string, Values> = {}): Values => Object.assign({}, ...Object.values(bizData))

type Work = (design: Design, call: Call) => Reply

/** Runs a call with the design that it names. */
export const withDesign = (work: Work): Handler => (call) => {
  // The key may come in the body or the query, so calls of both kinds share this lookup. An
  // unknown or absent key ends in a refusal before any work is done.
  const design = designByKey(call.body.formKey ?? call.query.formKey)
  return design ? work(design, call) : refuse('workflow_not-found')
}

/** A new application has a number from the start, since the rows of its tables are kept under it. */
function newApplication(design: Design, { user, lang }: Call): Reply {
  const process = processOf(design)
  // Only a user without a draft gets a new one. Opening the form again continues the old draft
  // under the same number, along with its table rows.
  if (!draftOf(user, process))
    saveDraft(process, user, {})
  const { appId, form } = draftOf(user, process)!
  // Saved values replace proposals, and the number comes last so that no value of the form can
  // take its place.
  return ok({ ...design.proposals?.(user, sayIn(lang)), ...form, appId })
}

const storedValues: Handler = ({ user, body, lang }) => {
  const application = applicationById(body.appId) as Application<Values> | undefined
  // The same answer covers an unknown number, a process that is not designed and a missing right
  // to read.
  if (!application?.process.isDesigned || !mayRead(user, application))
    return refuse('workflow_not-found')
  const { text, color } = statuses[application.status]
  // The form is spread first, so a field of the same name cannot hide the application's own
  // number, applicant or status.
  return ok({
    ...application.form,
    appId: application.appId,
    employeeNo: application.applicant.employeeNo,
    processInstance: application.processInstanceId,
    appStatusLang: inLang(text, lang),
    appstatusColor: color,
  })
}

/** The two checks of each operation: what speaks against it, and what to think over. */
const OPERATIONS = ['submit', 'modify', 'cancel', 'approve', 'reject', 'confirm', 'rebut']
/**
 * Only these two bring values that the applicant has filled in. For the other operations both
 * checks answer with an empty string, which means no objection.
 */
const FILLED_IN = ['submit', 'modify']

/**
 * Several messages are joined with semicolons. A team event for 301 people gives event_too-many as
 * refusal and event_many as doubt; a design without such a function gives an empty string.
 */
const checkOf = (operation: string, kind: 'refusals' | 'doubts'): Handler => withDesign((design, { body }) =>
  ok(FILLED_IN.includes(operation) ? design[kind]?.(flat(body.bizData)).join(';') ?? '' : ''))

/**
 * Each operation gets two routes, one for refusals and one for doubts, which makes fourteen.
 */
const checks = Object.fromEntries(OPERATIONS.flatMap(operation => [
  [`POST /workflow/frmDesignEcho/${operation}Validate`, checkOf(operation, 'refusals')],
  [`POST /workflow/frmDesignEcho/${operation}SelectValidate`, checkOf(operation, 'doubts')],
]))

/**
 * The function of the design sees the whole form, as the choices of one field can depend on
 * another. A field without a function gets an empty list.
 */
const choices = withDesign((design, { body, lang }) => ok(design.choices?.[body.itemKey]?.(body.formMap, sayIn(lang)) ?? []))

function fileApplication(design: Design, { user, body }: Call): Reply {
  // The number goes in after the values, so one hidden among them cannot redirect the filing to
  // another application.
  const reply = submit(processOf(design), user, { ...flat(body.bizData), appId: body.appId })
  if (reply.code !== 200)
    return reply
  const filed = reply.data as { appId: string }
  // The reply is extended by the first open task, or by an empty string if filing left none open.
  return { ...reply, data: { ...filed, taskId: openTask(applicationById(filed.appId)!)?.taskId ?? '' } }
}

/**
 * Values sent with a decision are passed on whole; what the approver may really change is settled
 * by the record function of the step.
 */
const decisionOf = (kind: Decision): Handler => ({ user, body }) => decide(user, body, kind, body.wfTaskComment, new Date(), flat(body.bizData))

export const valueCalls: Record<string, Handler> = {
  'POST /workflow/frmDesignEcho/queryApplyLoad': withDesign(newApplication),
  'POST /workflow/frmDesignEcho/queryMyapplyLoad': storedValues,
  'POST /workflow/frmDesignEcho/queryMyapproveLoad': storedValues,
  ...checks,

  'POST /workflow/frmDesignEcho/queryRadioLoad': choices,
  'POST /workflow/frmDesignEcho/queryCheckbox': choices,
  'POST /workflow/frmDesignEcho/queryComboxLoad': choices,
  'POST /workflow/frmDesignEcho/queryComboxMultiLoad': choices,
  'POST /workflow/frmDesignEcho/queryDefaultValue': withDesign((design, { body }) => ok(design.fillIns?.[body.itemKey]?.(body.formMap) ?? {})),
}

export const operationCalls: Record<string, Handler> = {
  'POST /workflow/frmDesignWorkflow/tempDeposit': withDesign((design, { user, body }) => {
    // The engine replies with an object, but this route answers with the bare number of the draft.
    const reply = saveDraft(processOf(design), user, flat(body.bizData))
    return { ...reply, data: (reply.data as { appId: string }).appId }
  }),
  'POST /workflow/frmDesignWorkflow/submit': withDesign(fileApplication),
  'POST /workflow/frmDesignWorkflow/modify': ({ user, body }) => modify(user, body.appId, flat(body.bizData)),
  'POST /workflow/frmDesignWorkflow/reSubmitProcess': ({ user, body }) => resubmit(user, body.appId, flat(body.bizData)),
  'POST /workflow/frmDesignWorkflow/recall': ({ user, body }) => recall(user, body.appId),
  'POST /workflow/frmDesignWorkflow/approve': decisionOf('agree'),
  'POST /workflow/frmDesignWorkflow/reject': decisionOf('reject'),
  'POST /workflow/frmDesignWorkflow/confirm': decisionOf('confirm'),
  'POST /workflow/frmDesignWorkflow/rebut': ({ user, body }) => sendBack(user, body, body.taskDefKey, body.wfTaskComment),
}

/** How a step treats the fields; the applicant's own steps share their rules. */
export const formRule: Handler = ({ query: { processDefinitionId, taskDefKey } }) => {
  // The part before the first colon is the design's key. The whole id is compared afterwards, so a
  // matching key with a different remainder is still refused.
  const design = designByKey(processDefinitionId?.split(':')[0])
  if (!design || startNode(processOf(design)).processDefinitionId !== processDefinitionId)
    return refuse('workflow_not-found')
  const node = design.nodes.find(({ key }) => key === taskDefKey)
  // A key that is no approval step gets the start rules, for the team event topic as required. A
  // step found without fields of its own gets an empty list, not the start rules.
  const rules = node ? node.fields : design.startRules
  return ok({ formKey: design.key, formValue: JSON.stringify(Object.entries(rules ?? {}).map(([key, attr]) => ({ key, attr }))) })
}

