import { employeeByNo, nameOf } from '../company/people'
import { type Call, defineFeature, flag, type Handler, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, isUnderWay, rulesOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { hubApplicationRow, hubApprovalRow } from '../workflow/rows'
import { decidedBy } from '../workflow/wording'
import { hoursBetween } from '../overtime/types'
import { type ErrandForm, errandProcess } from './process'
import { seedErrands } from './seed'
import { texts } from './texts'

const HOME = '/workflow/mbPubrls'
const KEYS = { bizTypeKey: errandProcess.key, formKey: errandProcess.formKey }

const namesOf = (numbers: string, lang: Lang) => numbers.split(',').flatMap(no => employeeByNo(no) ?? []).map(person => nameOf(person, lang))

function loadDraft({ user, lang }: Call) {
  const draft = draftOf(user, errandProcess)
  const form = errandProcess.read({ ...draft?.form }, user)
  return ok({ ...form, ...KEYS, appId: draft?.appId ?? '', employeeNo: user.employeeNo, processInstance: '', colleaguesNameList: namesOf(form.colleaguesNos, lang) })
}

/** Answers with the id alone. */
const holdDraft: Handler = ({ user, body }) => {
  const { data, message } = saveDraft(errandProcess, user, body)
  return ok((data as { appId: string }).appId, undefined, message)
}

const detail = detailOf(errandProcess, ({ appId, processInstanceId, form }, { lang }, task) => ({
  ...KEYS,
  appId,
  processInstance: processInstanceId,
  colleaguesNameList: namesOf(form.colleaguesNos, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

/** Whom an application waits for, or who had the last word. */
function statusList(application: Application, waiting: object[], lang: Lang) {
  if (isUnderWay(application))
    return waiting
  const { by } = application.history.at(-1)!
  return [{ prefix: inLang(decidedBy.prefix, lang), employeename: nameOf(by, lang), suffix: inLang(decidedBy.suffix, lang) }]
}

function applicationRow(application: Application<ErrandForm>, lang: Lang) {
  const row = hubApplicationRow(application, lang)
  return {
    ...row,
    processInstance: application.processInstanceId,
    appstatus: application.status,
    statusList: statusList(application, row.statusList, lang),
  }
}

function approvalRow(found: TaskOfUser<ErrandForm>, lang: Lang) {
  const { application, task } = found
  const rules = rulesOf(task, application)
  return {
    ...hubApprovalRow(found, lang),
    processInstance: application.processInstanceId,
    appstatus: application.status,
    // Whether a row is decided without an opinion is told by a flag of its own.
    isApprove: flag(rules.agree),
    isReject: flag(rules.reject),
  }
}

const lists = homeCalls('', errandProcess, { application: applicationRow, approval: approvalRow })

/** One path serves two lists; `distinguish` 1 asks for what has ended. */
const listOf = (open: string, ended: string): Handler => call => lists[`GET ${call.query.distinguish === '1' ? ended : open}`](call)

defineFeature({
  texts,
  seed: seedErrands,

  routes: {
    [`GET ${HOME}/getLoadInitInfo`]: loadDraft,
    [`GET ${HOME}/calcHours`]: ({ query: { outStartTime, outEndTime } }) => ok(hoursBetween(outStartTime, outEndTime)),
    'POST /workflow/pubrls/tempDeposit': holdDraft,
    [`POST ${HOME}/submitApply`]: ({ user, body }) => submit(errandProcess, user, body),

    [`GET ${HOME}/queryApplyYear`]: lists['GET ApplyYear'],
    [`GET ${HOME}/queryUnderwayApplyList`]: listOf('UnderwayApplyList', 'CompletedApplyList'),
    [`GET ${HOME}/queryApprovePendingList`]: listOf('ApprovePendingList', 'ApprovalCompletedList'),

    [`GET ${HOME}/getMyApply`]: detail,
    [`POST ${HOME}/modifyMyApply`]: flatModify,
    [`POST ${HOME}/reSubmitProcess`]: flatResubmit,
    [`POST ${HOME}/recall`]: withdraw,

    [`GET ${HOME}/getMyApproval`]: detail,
    ...decisionCalls(HOME),
    'POST /workflow/pubrls/confirm': decision('confirm'),
    [`POST ${HOME}/rebut`]: rebut,
  },
})
