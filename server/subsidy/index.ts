/*
 * Connects the subsidy process to its HTTP calls, texts and sample data. The module exports
 * nothing; importing it registers the feature. Most calls go straight to the shared workflow
 * handlers, and only the type list, the draft and the detail are shaped here.
 */
import { defineFeature, ok } from '../kit/feature'
import { inLang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, submit } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, holdDraft, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import { decidedApplicationRow, flaggedApprovalRow } from '../workflow/rows'
import { subsidyProcess, subsidyTypes, typeName } from './process'
import { seedSubsidies } from './seed'
import { texts } from './texts'

/**
 * Applicant and approver get the same answer. Without a task, its id and comment are empty
 * strings.
 */
const detail = detailOf(subsidyProcess, ({ appId, processInstanceId, form }, { lang }, task) => ({
  appId,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  bizTypeKey: 'subsidy',
  formKey: 'subsidy',
  subsidyItemName: typeName(form.subsidyItem, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

// The type list leaves out those with `isGone`, though old applications still show their names.
// The prefix for `homeCalls` ends in "get" because paths such as `getCompletedApplyList` run on
// from it.
defineFeature({
  texts,
  seed: seedSubsidies,

  routes: {
    'GET /biz/mbsubsidy/getSubsidyType': ({ lang }) => ok(subsidyTypes
      .filter(({ isGone }) => !isGone)
      .map(({ key, name }) => ({ subsidyType: key, subsidyTypeName: inLang(name, lang) }))),
    'GET /biz/mbsubsidy/getHoldData': ({ user }) => {
      // Without a draft the answer holds just an empty `appId`.
      const draft = draftOf(user, subsidyProcess)
      return ok({ ...draft?.form, appId: draft?.appId ?? '' })
    },
    'POST /biz/mbsubsidy/hold': holdDraft(subsidyProcess),
    'POST /biz/mbsubsidy/startApply': ({ user, body }) => submit(subsidyProcess, user, body),

    ...homeCalls('/biz/mbsubsidy/get', subsidyProcess, { application: decidedApplicationRow, approval: flaggedApprovalRow }),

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
