/*
 * Turns applications and tasks into the flat rows that the lists send, with texts in the caller's
 * language and times as text. Small helpers supply the parts that rows share: the keys, the
 * details and the waiting time. The two hub rows are the base for the variants at the end, which
 * spread them and then replace single members, so a change to a hub row reaches its variant too.
 * The search looks through the same details that the shared lists show.
 */
import { nameOf } from '../company/people'
import { flag } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { isUnderWay, openTask, rulesOf, type TaskOfUser } from './engine'
import type { Application } from './process'
import { waitSince } from './timeline'
import { decidedBy, statuses, steps, waitingFor } from './wording'

/**
 * Pairs such as ["From", "A"] and ["To", "B"] become "From:A" and "To:B" with a line-break tag
 * between them; a process without pairs gives an empty string.
 */
const summaryOf = ({ process, form }: Application, lang: Lang) =>
  process.summary(form, lang).map(([label, value]) => `${label}:${value}`).join('<br>')

/**
 * The process's own members are spread last, so a `firstDetail` among them replaces the summary. A
 * process without `rowFields` adds nothing.
 */
const detailsOf = (application: Application, lang: Lang) => ({
  firstDetail: summaryOf(application, lang),
  ...application.process.rowFields?.(application.form, lang, application.applicant),
})

/**
 * `isDesigned` is tested first, so a process with both marks gets "D"; one with neither gets "S".
 */
const keysOf = ({ appId, processInstanceId, process }: Application) =>
  ({ appId, processInstanceId, processDefinitionKey: process.key, formKey: process.formKey, formFlag: process.isDesigned ? 'D' : process.isCertificate ? 'Z' : 'S' })

/** Whether a searched text stands in what a row shows. */
export function matches(application: Application, search: string, lang: Lang): boolean {
  // Names are taken in the caller's language, so a search finds what that user reads and not the
  // wording of another language.
  const shown = [nameOf(application.applicant, lang), inLang(application.process.name, lang), ...Object.values(detailsOf(application, lang))]
  // A search that is empty or only blanks matches every application, since each text includes the
  // empty string; `searchedTasks` relies on this when no condition is sent.
  return shown.join(' ').toLowerCase().includes(search.trim().toLowerCase())
}

/** A row of the to-do list. */
export function todoRow({ application, task }: TaskOfUser, lang: Lang) {
  const { process, applicant, startedAt } = application
  const rules = rulesOf(task, application)
  // Stays undefined while the task is open or when the applicant took the request back; the
  // approval members below then become empty strings.
  const decision = task.decision && steps[task.decision.kind]
  return {
    ...keysOf(application),
    ...detailsOf(application, lang),
    ...waitSince(task.createdAt),
    taskId: task.taskId,
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    wfName: inLang(process.name, lang),
    applyDate: minuteOf(startedAt),
    approvalStatus: task.decision?.kind ?? '',
    approvalStatusLang: decision ? inLang(decision.text, lang) : '',
    approvalStatusColor: decision?.color ?? '',
    approvalDate: task.decision ? minuteOf(task.decision.at) : '',
    approveUrl: process.approveUrl ?? 'workflow/workflowTemp/approve',
    rejectUrl: process.rejectUrl ?? 'workflow/workflowTemp/reject',
    isApprove: flag(rules.agree),
    isReject: flag(rules.reject),
    isBatchApprove: flag(rules.fromList),
  }
}

/** A row of the user's own applications of all kinds. */
export function applicationRow(application: Application, lang: Lang) {
  const { process, applicant, startedAt, status } = application
  // With no open task the waiting time counts from the last step in the history instead. That
  // needs at least one step there, or reading its time throws.
  const task = openTask(application)
  const shown = statuses[status]
  return {
    ...keysOf(application),
    ...detailsOf(application, lang),
    ...waitSince(task?.createdAt ?? application.history.at(-1)!.at),
    taskId: '',
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    type: inLang(process.name, lang),
    applyDate: minuteOf(startedAt),
    appStatusStran: inLang(shown.text, lang),
    appStatusColor: shown.color,
    appResult: isUnderWay(application) ? 'UC' : 'C',
    appResultStran: isUnderWay(application) ? '' : inLang(shown.text, lang),
  }
}

/** The people whom an application waits for. */
export const waitedFor = (application: Application, lang: Lang) => (openTask(application)?.approvers ?? []).map(person => ({
  prefix: inLang(waitingFor.prefix, lang),
  employeeName: nameOf(person, lang),
  suffix: inLang(waitingFor.suffix, lang),
}))

/** A row of a request hub's applications. */
export function hubApplicationRow(application: Application, lang: Lang) {
  const shown = statuses[application.status]
  return {
    ...keysOf(application),
    date: minuteOf(application.startedAt),
    applydetail: summaryOf(application, lang),
    appstatusLang: inLang(shown.text, lang),
    appstatusColor: shown.color,
    statusList: waitedFor(application, lang),
  }
}

/** A row of a request hub's approvals. */
export function hubApprovalRow({ application, task }: TaskOfUser, lang: Lang) {
  const { process, applicant, startedAt, status } = application
  // The row offers a decision only where no opinion is needed. With `agree` true and
  // `needsOpinion` true, `isApprove` is flagged false and so is `isCommentEmpty`, while
  // `isBatchApprove` follows `fromList` alone.
  const rules = rulesOf(task, application)
  const decision = task.decision && steps[task.decision.kind]
  return {
    ...keysOf(application),
    ...waitSince(task.createdAt),
    taskId: task.taskId,
    applyname: process.formKey,
    employeename: nameOf(applicant, lang),
    uuid: applicant.photo,
    type: inLang(process.name, lang),
    date: minuteOf(startedAt),
    applydetail: summaryOf(application, lang),
    appstatusLang: inLang(statuses[status].text, lang),
    appstatusColor: statuses[status].color,
    myapprovalstatusLang: decision ? inLang(decision.text, lang) : '',
    myapprovalstatusColor: decision?.color ?? '',
    approvalDate: task.decision ? minuteOf(task.decision.at) : '',
    // These rows are decided without an opinion, so one that needs it is opened first.
    isApprove: flag(rules.agree && !rules.needsOpinion),
    isReject: flag(rules.reject && !rules.needsOpinion),
    isBatchApprove: flag(rules.fromList),
    isCommentEmpty: flag(!rules.needsOpinion),
  }
}

/** Those who decided on an application. */
export function deciders({ tasks }: Application, lang: Lang) {
  // Tasks without a decision contribute an empty list, which `flatMap` drops. The set keeps the
  // order of the tasks and names somebody who decided twice only once, provided both steps hold
  // the same employee object.
  const people = new Set(tasks.flatMap(({ decision }) => decision?.by ?? []))
  return [...people].map(person => ({
    prefix: inLang(decidedBy.prefix, lang),
    employeename: nameOf(person, lang),
    suffix: inLang(decidedBy.suffix, lang),
  }))
}

/** For hubs that also name, once an application has ended, who decided. */
export function decidedApplicationRow(application: Application, lang: Lang) {
  // `statusList` must come after the spread to take effect: under way it still names those waited
  // for, afterwards those who decided, and it is empty if no task carries a decision.
  const row = hubApplicationRow(application, lang)
  return {
    ...row,
    processInstance: application.processInstanceId,
    type: inLang(application.process.name, lang),
    appstatus: application.status,
    statusList: isUnderWay(application) ? row.statusList : deciders(application, lang),
  }
}

/** For hubs that read from a flag of its own whether a row can be decided without an opinion. */
export function flaggedApprovalRow(found: TaskOfUser, lang: Lang) {
  const { application, task } = found
  // These flags replace the narrower ones of the hub row. For a task that may be agreed to but
  // needs an opinion, `isApprove` is now flagged true, and `isCommentEmpty`, kept from the hub
  // row, still tells that an opinion is required.
  const { agree, reject } = rulesOf(task, application)
  return {
    ...hubApprovalRow(found, lang),
    processInstance: application.processInstanceId,
    appstatus: application.status,
    isApprove: flag(agree),
    isReject: flag(reject),
  }
}
