/*
 * Registers the seal requests as a feature with texts, seed and routes. The routes pass their
 * calls on to the workflow engine and its handlers; what is particular to seals comes from
 * `sealProcess` and from the small row and detail builders here. A request goes from draft or
 * submission through the lists and decisions to the keeper's confirmation, and may go back by
 * `reback` and return by `backAddApplication`.
 */
import { departmentOf } from '../company/people'
import { defineFeature, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw, withInstance } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { flaggedApprovalRow, hubApplicationRow } from '../workflow/rows'
import { type SealForm, sealProcess, sealTypes, typeName } from './process'
import { seedSeals } from './seed'
import { texts } from './texts'

/**
 * Serves both the applicant's and the approver's route. Without a task, or with one that is not
 * decided yet, the comment is an empty string instead of a missing field.
 */
const detail = detailOf(sealProcess, ({ applicant, appId, processInstanceId, form }, { lang }, task) => ({
  appId,
  processInstance: processInstanceId,
  level4Desc: departmentOf(applicant, lang),
  sealTypeName: typeName(form.sealType, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

function applicationRow(application: Application<SealForm>, lang: Lang) {
  const row = hubApplicationRow(application, lang)
  // The row keeps its own `date` and gives the same value once more as `inputDate`.
  return { ...row, processInstance: application.processInstanceId, inputDate: row.date, dataType: application.form.sealType }
}

function approvalRow(found: TaskOfUser<SealForm>, lang: Lang) {
  // Takes `isApprove` out of the shared row and returns its value as `isApproval`, so the flag
  // goes out under one name only.
  const { isApprove: isApproval, ...row } = flaggedApprovalRow(found, lang)
  return { ...row, isApproval }
}

defineFeature({
  texts,
  seed: seedSeals,

  routes: {
    'GET /biz/MbSeal/findAllType': ({ lang }) => ok(sealTypes.map(({ key, name }) => ({ sealType: key, sealTypeName: inLang(name, lang) }))),
    'GET /biz/MbSeal/getLoadData': ({ user }) => {
      const draft = draftOf(user, sealProcess)
      // Without a draft the answer is a success with no data, not a refusal.
      return ok(draft && { ...draft.form, appId: draft.appId })
    },
    'POST /biz/MbSeal/temporaryData': ({ user, body }) => saveDraft(sealProcess, user, body),
    'POST /biz/MbSeal/submitApply': ({ user, body }) => withInstance(submit(sealProcess, user, body)),

    ...homeCalls('/biz/MbSeal/query', sealProcess, { application: applicationRow, approval: approvalRow }),

    'GET /biz/MbSeal/getMyApply': detail,
    'POST /biz/MbSeal/updateMyApply': flatModify,
    'POST /biz/seal/backAddApplication': flatResubmit,
    'POST /biz/MbSeal/cancel': withdraw,

    'GET /biz/MbSeal/getMyApproval': detail,
    ...decisionCalls('/biz/MbSeal'),
    'POST /biz/seal/confirm': decision('confirm'),
    'POST /biz/seal/reback': rebut,
  },
})
