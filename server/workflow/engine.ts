/*
 * Runs requests through the approval steps of their process and keeps applications, drafts and
 * listeners in memory. submit stores an application and enters its first node, which opens a task;
 * a decision settles that task and then enters the next node or ends the application. Recall and
 * sending back close the task too, so an application has at most one open task. Operations check
 * who is asking and what is allowed before they change anything, and answer with a Reply.
 * Listeners hear of each change through tell.
 */
import { isDeepStrictEqual } from 'node:util'
import { type Employee, employeeByNo } from '../company/people'
import { ok, refuse, type Reply } from '../kit/feature'
import type { Application, Decision, ProcessDefinition, ProcessNode, Status, Step, Task, TaskRules } from './process'

export interface TaskEvent {
  kind: 'created' | 'reminded' | 'decided' | 'sentBack' | 'ended' | 'informed'
  application: Application
  task?: Task
  /** Whom it concerns. */
  to: Employee[]
}

/** What an approver's page or list row names a task by; the application alone is enough. */
export interface TaskAddress { appId: string, taskId?: string }

const applications = new Map<string, Application>()
const drafts = new Map<string, { appId: string, form: object }>()
const listeners: ((event: TaskEvent) => void)[] = []
/**
 * One counter serves all prefixes, so no two ids share a number. A first request without a draft
 * takes A10001, P10002 and T10003.
 */
let lastId = 10_000

const newId = (prefix: string) => `${prefix}${++lastId}`
/**
 * Runs the listeners at once, in the order they registered, so they finish before the operation
 * returns its reply. Callers change the application first and tell afterwards.
 */
const tell = (event: TaskEvent) => listeners.forEach(listener => listener(event))

/** Hears of every task that is created or decided and of every application that comes back or ends. */
export const onTaskEvent = (listener: (event: TaskEvent) => void) => listeners.push(listener)

const newestFirst = (a: Application, b: Application) => b.startedAt.getTime() - a.startedAt.getTime()

/**
 * Finds nothing while the applicant has the request back or after it has ended.
 */
export const openTask = ({ tasks }: Application) => tasks.find(task => task.isOpen)
/**
 * Rebut counts as under way although no task is open: the applicant can still resubmit or recall
 * it.
 */
export const isUnderWay = ({ status }: Application) => status === 'Processing' || status === 'Rebut'

/** Nobody decides on a request of their own. */
export const approversAt = (node: ProcessNode, { applicant, form }: Application) =>
  node.approvers(applicant, form).filter(person => person !== applicant)

/** The nodes that this application passes. */
export const nodesOf = (application: Application) => application.process.nodes.filter(node =>
  (node.when?.(application.form) ?? true) && approversAt(node, application).length > 0)

/**
 * The process names the informed people as comma-separated employee numbers. Numbers without an
 * employee drop out, and a process that informs nobody gives an empty list.
 */
export const informedOf = ({ process, form }: Application) => process.informed?.(form).split(',').flatMap(no => employeeByNo(no) ?? []) ?? []

export const applicationById = (appId: string) => applications.get(appId)
export const applicationByInstance = (id: string) => [...applications.values()].find(({ processInstanceId }) => processInstanceId === id)

/**
 * Without a process it returns the user's applications of every kind. The spread makes a new
 * array, so sorting leaves the stored order alone.
 */
export const applicationsOf = <Form extends object = object>(user: Employee, process?: ProcessDefinition<Form>) =>
  [...applications.values()]
    .filter(application => application.applicant === user && (!process || application.process.key === process.key))
    .sort(newestFirst) as Application<Form>[]

export interface TaskOfUser<Form extends object = object> { application: Application<Form>, task: Task }

const tasksWhere = (condition: (task: Task) => boolean): TaskOfUser[] =>
  [...applications.values()].flatMap(application => application.tasks.filter(condition).map(task => ({ application, task })))

export const taskById = (taskId: string): TaskOfUser | undefined => tasksWhere(task => task.taskId === taskId)[0]

export const waitingTasks = (user: Employee) =>
  tasksWhere(task => task.isOpen && task.approvers.includes(user))
    .sort((a, b) => b.task.createdAt.getTime() - a.task.createdAt.getTime())

/**
 * Goes by who decided, so fellow approvers of the same task do not get it. Tasks closed by a
 * recall or a change have no decision and are left out.
 */
export const decidedTasks = (user: Employee) =>
  tasksWhere(task => task.decision?.by === user)
    .sort((a, b) => b.task.decision!.at.getTime() - a.task.decision!.at.getTime())

export const countTodos = (user: Employee) => waitingTasks(user).length
export const countApplications = (user: Employee) => applicationsOf(user).filter(isUnderWay).length

/** Applicant, approvers and informed people may read an application. */
export const mayRead = (user: Employee, application: Application) =>
  application.applicant === user
  || application.tasks.some(({ approvers }) => approvers.includes(user))
  || (application.status === 'Completed' && informedOf(application).includes(user))

/** The task that a user means: the named one, else the waiting one, else the last one decided. */
export function taskFor(user: Employee, application: Application, taskId?: string): Task | undefined {
  const own = application.tasks.filter(({ approvers }) => approvers.includes(user))
  // A taskId that is not among the user's own tasks is passed over, not refused. Somebody who
  // decided T1 and now has T5 waiting gets T5 when no id is given, and the last of their tasks
  // once none is open.
  return own.find(task => task.taskId === taskId) ?? own.find(task => task.isOpen) ?? own.at(-1)
}

const asksForFields = ({ fields = {} }: ProcessNode) => Object.values(fields).includes('required')

export function rulesOf({ node }: Task, { form }: Application, at = new Date()): TaskRules {
  const decides = !node.confirms
  // The node's own rules come last and override the defaults. A node that only confirms starts
  // with agree and reject both false.
  const rules = { agree: decides, reject: decides, fromList: true, needsOpinion: false, choosesStep: false, ...node.rules?.(form, at) }
  // Worked out after the overrides, so a node cannot allow deciding from a list while it needs an
  // opinion or has a required field: a list sends neither.
  return { ...rules, fromList: rules.fromList && !rules.needsOpinion && !asksForFields(node) }
}

/** Whether the applicant may still change it: once somebody has decided, the others rely on what they read. */
export const isChangeable = ({ status, history }: Application) =>
  status === 'Rebut' || (status === 'Processing' && ['start', 'modify', 'resubmit'].includes(history.at(-1)!.kind))

function end(application: Application, status: Status): void {
  // The status must be set before anybody is told, because informed people may read the
  // application only once it is Completed.
  application.status = status
  if (status === 'Completed')
    application.process.completed?.(application)
  tell({ kind: 'ended', application, to: [application.applicant] })
  if (status === 'Completed')
    tell({ kind: 'informed', application, to: informedOf(application) })
}

function enter(application: Application, node: ProcessNode | undefined, at: Date): void {
  // No node left means everybody has agreed or confirmed. A request whose nodes are all skipped
  // therefore completes on submission.
  if (!node)
    return end(application, 'Completed')
  const approvers = approversAt(node, application)
  // The approvers are fixed when the task opens; a form that changes later does not alter who may
  // act on it.
  const task = { taskId: newId('T'), node, approvers, createdAt: at, isOpen: true }
  application.status = 'Processing'
  application.tasks.push(task)
  tell({ kind: 'created', application, task, to: approvers })
}

function nodeAfter(application: Application, node: ProcessNode) {
  // Takes the position from the full node list, since the form may have changed at this step and
  // the node itself may no longer be among those that apply. With lead, HR and finance, and nobody
  // to approve at HR, finance follows lead.
  const following = application.process.nodes.slice(application.process.nodes.indexOf(node) + 1)
  return nodesOf(application).find(other => following.includes(other))
}

/**
 * Closes the task without a decision, for changes and recalls by the applicant. After a send-back
 * to the applicant there is no open task and nothing happens.
 */
function closeTask(application: Application): void {
  const task = openTask(application)
  if (task)
    task.isOpen = false
}

const keyOfDraft = (user: Employee, process: ProcessDefinition) => `${user.userId} ${process.key}`

export const draftOf = (user: Employee, process: ProcessDefinition) => drafts.get(keyOfDraft(user, process))

export function saveDraft(process: ProcessDefinition, user: Employee, sent: Record<string, unknown>): Reply {
  // Saving again keeps the appId, so a user has one draft per process under a steady id. The form
  // is read but not checked, so a draft may be incomplete.
  const appId = draftOf(user, process)?.appId ?? newId('A')
  drafts.set(keyOfDraft(user, process), { appId, form: process.read(sent, user) })
  return ok({ appId }, undefined, 'save_success')
}

const receipt = ({ appId, processInstanceId }: Application) => ok({ appId, processInstanceId }, undefined, 'submitted_success')

/** The user's draft becomes the application, unless the two have nothing to do with each other. */
export function submit(process: ProcessDefinition, user: Employee, sent: Record<string, unknown>, at = new Date(), takesDraft = true): Reply {
  const form = process.read(sent, user)
  // The first answer may have been lost on the way: the same again is no second request.
  const filed = applications.get(String(sent.appId))
  // The same form again gets the first receipt; a different one is refused. An id that belongs to
  // somebody else is ignored, and the request is filed under another id.
  if (filed?.applicant === user)
    return isDeepStrictEqual(filed.form, form) ? receipt(filed) : refuse('workflow_already-filed')
  const draft = takesDraft ? draftOf(user, process) : undefined
  // Needed before the check, which receives the id. If faults are found nothing is stored and the
  // draft stays.
  const appId = draft?.appId ?? newId('A')
  const faults = process.check?.(form, user, appId) ?? []
  if (faults.length > 0)
    return refuse(faults.join(';'))

  const application: Application = {
    appId,
    processInstanceId: newId('P'),
    process,
    applicant: user,
    form,
    status: 'Processing',
    startedAt: at,
    tasks: [],
    history: [{ kind: 'start', by: user, at, comment: '' }],
  }
  // Stored before the first node is entered, so that listeners told of the new task can already
  // look the application up.
  applications.set(appId, application)
  if (draft)
    drafts.delete(keyOfDraft(user, process))
  enter(application, nodesOf(application)[0], at)
  return receipt(application)
}

/** The user's own application, if it allows the operation. */
function ownApplication(user: Employee, appId: string, allowed: (application: Application) => boolean): Application | Reply {
  const application = applications.get(appId)
  if (!application)
    return refuse('workflow_not-found')
  if (application.applicant !== user)
    return refuse('workflow_not-yours')
  return allowed(application) ? application : refuse('workflow_not-allowed')
}

/** A changed request starts again at its first node. */
function change(user: Employee, appId: string, sent: Record<string, unknown>, kind: 'modify' | 'resubmit', at: Date): Reply {
  // A modify needs a Processing request that nobody has decided on, a resubmit one in Rebut; the
  // comparison refuses each in the other's state.
  const application = ownApplication(user, appId, app => isChangeable(app) && (app.status === 'Rebut') === (kind === 'resubmit'))
  if ('code' in application)
    return application
  const form = application.process.read(sent, user)
  const faults = application.process.check?.(form, user, appId) ?? []
  if (faults.length > 0)
    return refuse(faults.join(';'))
  application.form = form
  application.history.push({ kind, by: user, at, comment: '' })
  // The old task must close before the first node opens a new one, or two would be open. Approvers
  // are chosen afresh from the new form.
  closeTask(application)
  enter(application, nodesOf(application)[0], at)
  return ok(undefined, undefined, kind === 'modify' ? 'workflow_changed' : 'workflow_resubmitted')
}

export const modify = (user: Employee, appId: string, sent: Record<string, unknown>, at = new Date()) => change(user, appId, sent, 'modify', at)
export const resubmit = (user: Employee, appId: string, sent: Record<string, unknown>, at = new Date()) => change(user, appId, sent, 'resubmit', at)

export function recall(user: Employee, appId: string, at = new Date()): Reply {
  const application = ownApplication(user, appId, isUnderWay)
  if ('code' in application)
    return application
  application.history.push({ kind: 'recall', by: user, at, comment: '' })
  closeTask(application)
  end(application, 'Recall')
  return ok(undefined, undefined, 'workflow_withdrawn')
}

export function remind(user: Employee, processInstanceId: string): Reply {
  // An unknown instance becomes an empty id, which ends in the ordinary not-found refusal.
  const application = ownApplication(user, applicationByInstance(processInstanceId)?.appId ?? '', app => app.status === 'Processing')
  if ('code' in application)
    return application
  // Processing implies an open task, since enter sets the status and adds the task together.
  const task = openTask(application)!
  tell({ kind: 'reminded', application, task, to: task.approvers })
  return ok(undefined, undefined, 'workflow_reminded')
}

/** The waiting task that the user may act on, or the reason why not. */
function waitingTask(user: Employee, { appId, taskId }: TaskAddress): TaskOfUser | string {
  const application = applications.get(appId)
  if (!application)
    return 'workflow_not-found'
  const known = application.tasks.filter(task => !taskId || task.taskId === taskId)
  const task = known.find(task => task.isOpen)
  // With an open task the user must be one of its approvers. Without one, anybody who may read the
  // application learns that it is already handled; others are told that it is not theirs.
  if (task ? !task.approvers.includes(user) : !mayRead(user, application))
    return 'workflow_not-yours'
  return task ? { application, task } : 'workflow_already-handled'
}

/** The task on which the user may decide so, or the reason why not. */
function decidable(user: Employee, address: TaskAddress, decision: Decision, comment: string, at: Date): TaskOfUser | string {
  const found = waitingTask(user, address)
  if (typeof found === 'string')
    return found
  const rules = rulesOf(found.task, found.application, at)
  // Confirming depends on the node, agreeing and rejecting on the rules in force at this moment.
  if (decision === 'confirm' ? !found.task.node.confirms : !rules[decision])
    return 'workflow_not-allowed'
  // An opinion of spaces counts as empty unless the process accepts blanks.
  const opinion = found.application.process.acceptsBlanks ? comment : comment.trim()
  return rules.needsOpinion && !opinion ? 'approval_opinions' : found
}

function settle({ application, task }: TaskOfUser, step: Step): void {
  task.isOpen = false
  task.decision = step
  application.history.push(step)
}

function carryOut(found: TaskOfUser, step: Step): void {
  const { application, task } = found
  // Settling comes first: the task has to be closed before enter opens the next. A rejection ends
  // the request at once, whatever nodes remain.
  settle(found, step)
  tell({ kind: 'decided', application, task, to: [application.applicant] })
  if (step.kind === 'reject')
    end(application, 'Reject')
  else
    enter(application, nodeAfter(application, task.node), step.at)
}

const outcomes = { agree: 'agreed', reject: 'rejected', confirm: 'workflow_confirmed' }

/** Keeps what the approver filled in, or says what is wrong with it. */
function record({ application, task: { node } }: TaskOfUser, sent: Record<string, unknown>): string[] {
  // The check sees the form with the approver's entries, and the application takes it over only
  // when there are no faults.
  const form = node.record?.(application.form, sent) ?? application.form
  const faults = node.check?.(form) ?? []
  if (faults.length === 0)
    application.form = form
  return faults
}

/** `sent` is the form as it stood on the approver's page. */
export function decide(user: Employee, address: TaskAddress, decision: Decision, comment = '', at = new Date(), sent: Record<string, unknown> = {}): Reply {
  const found = decidable(user, address, decision, comment, at)
  if (typeof found === 'string')
    return refuse(found)
  // Recording comes before the task is settled, because the next node is chosen from the updated
  // form. A rejection skips it, so missing entries do not stand in its way.
  const faults = decision === 'reject' ? [] : record(found, sent)
  if (faults.length > 0)
    return refuse(faults.join(';'))
  carryOut(found, { kind: decision, by: user, at, comment })
  return ok(undefined, undefined, outcomes[decision])
}

/** Decides what a list may decide so; the others keep waiting, and the user is told. */
export function decideAll(user: Employee, addresses: TaskAddress[], decision: Decision, at = new Date()): Reply {
  // A set, so ten requests refused for one reason give that reason once.
  const reasons = new Set<string>()
  let decided = 0
  for (const address of addresses) {
    const found = decidable(user, address, decision, '', at)
    if (typeof found === 'string') {
      reasons.add(found)
    }
    else if (!rulesOf(found.task, found.application, at).fromList) {
      reasons.add('workflow_not-allowed')
    }
    else {
      carryOut(found, { kind: decision, by: user, at, comment: '' })
      decided += 1
    }
  }
  // If two of three are decided, the reply is a success that says some are left. Only when none is
  // decided does it become a refusal, with a reason of its own for an empty selection.
  if (decided === 0)
    return refuse([...reasons].join(';') || 'workflow_nothing-selected')
  return ok(undefined, undefined, reasons.size > 0 ? 'workflow_some-left' : outcomes[decision])
}

/** The key of the applicant's side among the steps that a request can go back to. */
export const APPLICANT_STEP = 'apply'

/** The nodes that have decided before the one that waits. */
export function earlierNodes(application: Application): ProcessNode[] {
  const nodes = nodesOf(application)
  const current = openTask(application)?.node
  return current ? nodes.slice(0, nodes.indexOf(current)) : []
}

export function sendBack(user: Employee, address: TaskAddress, step = '', comment = '', at = new Date()): Reply {
  const found = waitingTask(user, address)
  if (typeof found === 'string')
    return refuse(found)
  const { application } = found
  // Looked up before settling, because earlierNodes needs the open task. An empty step or the
  // applicant's key finds no node and means the applicant; any other unmatched key is refused.
  const node = earlierNodes(application).find(({ key }) => key === step)
  if (!node && step && step !== APPLICANT_STEP)
    return refuse('please-select-node')
  settle(found, { kind: 'rebut', by: user, at, comment })
  // Going back to a node opens a new task there, and the steps after it are passed again. Going
  // back to the applicant leaves no task open until the request is resubmitted.
  if (node)
    enter(application, node, at)
  else
    application.status = 'Rebut'
  // The list is empty for a node because enter has already told its approvers of the new task.
  tell({ kind: 'sentBack', application, task: found.task, to: node ? [] : [application.applicant] })
  return ok(undefined, undefined, 'workflow_sent-back')
}
