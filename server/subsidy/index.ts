import { defineFeature, flag, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, isUnderWay, rulesOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { hubApplicationRow, hubApprovalRow } from '../workflow/rows'
import { decidedBy } from '../workflow/wording'
import { type SubsidyForm, subsidyProcess, subsidyTypes, typeName } from './process'
import { seedSubsidies } from './seed'
import { texts } from './texts'

const detail = detailOf(subsidyProcess, ({ appId, processInstanceId, form }, { lang }, task) => ({
  appId,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  bizTypeKey: 'subsidy',
  formKey: 'subsidy',
  subsidyItemName: typeName(form.subsidyItem, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

/** Once it has ended, a row names those who decided. */
function deciders({ tasks }: Application<SubsidyForm>, lang: Lang) {
  const people = new Set(tasks.flatMap(({ decision }) => decision?.by ?? []))
  return [...people].map(({ name }) => ({
    prefix: inLang(decidedBy.prefix, lang),
    employeename: inLang(name, lang),
    suffix: inLang(decidedBy.suffix, lang),
  }))
}

function applicationRow(application: Application<SubsidyForm>, lang: Lang) {
  const row = hubApplicationRow(application, lang)
  return {
    ...row,
    processInstance: application.processInstanceId,
    appstatus: application.status,
    statusList: isUnderWay(application) ? row.statusList : deciders(application, lang),
  }
}

function approvalRow(found: TaskOfUser<SubsidyForm>, lang: Lang) {
  const { agree, reject } = rulesOf(found.task, found.application)
  return {
    ...hubApprovalRow(found, lang),
    processInstance: found.application.processInstanceId,
    // Whether it can be decided without an opinion, the app reads from a flag of its own.
    isApprove: flag(agree),
    isReject: flag(reject),
  }
}

defineFeature({
  texts,
  seed: seedSubsidies,

  routes: {
    'GET /biz/mbsubsidy/getSubsidyType': ({ lang }) => ok(subsidyTypes
      .filter(({ isGone }) => !isGone)
      .map(({ key, name }) => ({ subsidyType: key, subsidyTypeName: inLang(name, lang) }))),
    'GET /biz/mbsubsidy/getHoldData': ({ user }) => {
      const draft = draftOf(user, subsidyProcess)
      return ok({ ...draft?.form, appId: draft?.appId ?? '' })
    },
    'POST /biz/mbsubsidy/hold': ({ user, body }) => {
      const reply = saveDraft(subsidyProcess, user, body)
      return { ...reply, data: draftOf(user, subsidyProcess)?.appId }
    },
    'POST /biz/mbsubsidy/startApply': ({ user, body }) => submit(subsidyProcess, user, body),

    ...homeCalls('/biz/mbsubsidy/get', subsidyProcess, { application: applicationRow, approval: approvalRow }),

    'GET /biz/mbsubsidy/getApplyData': detail,
    'PUT /biz/mbsubsidy/editApply': flatModify,
    'POST /biz/mbsubsidy/backAddApplication': flatResubmit,
    'POST /biz/mbsubsidy/cancel': withdraw,

    'GET /biz/mbsubsidy/getApproveData': detail,
    ...decisionCalls('/biz/mbsubsidy'),
    'POST /biz/mbsubsidy/confirm': decision('confirm'),
    'POST /biz/mbsubsidy/reback': rebut,
  },
})
