/*
 * Registers outside training as a feature, with its texts, sample data and routes. Nearly all
 * handlers come ready from the workflow modules and are bound to trainingProcess where they need
 * to know the form. Only the detail answer and the reading of a held draft are shaped here.
 */
import { defineFeature, ok } from '../kit/feature'
import { detailOf } from '../workflow/detail'
import { draftOf, submit } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, holdDraft, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import { flaggedApprovalRow } from '../workflow/rows'
import { trainingProcess } from './process'
import { seedTrainings } from './seed'
import { texts } from './texts'

/**
 * Serves the applicant's and the approver's route alike. The stored list "E1007,E1009" becomes two
 * entries; an empty one would split into a single empty string, which the filter drops.
 */
const detail = detailOf(trainingProcess, ({ appId, processInstanceId, form }, _, task) => ({
  appId,
  processInstance: processInstanceId,
  bizTypeKey: trainingProcess.key,
  otCcList: form.otCc.split(',').filter(Boolean).map(employeeNo => ({ employeeNo })),
  wfTaskComment: task?.decision?.comment ?? '',
}))

defineFeature({
  texts,
  seed: seedTrainings,

  routes: {
    'GET /biz/mbtrainingout/getHoldData': ({ user }) => {
      const draft = draftOf(user, trainingProcess)
      // The appId stands after the form's fields so that it wins over one of the same name.
      // Without a draft the answer is just an empty appId, not an error.
      return ok({ ...draft?.form, appId: draft?.appId ?? '' })
    },
    'POST /biz/mbtrainingout/hold': holdDraft(trainingProcess),
    'POST /biz/mbtrainingout/startApply': ({ user, body }) => submit(trainingProcess, user, body),

    ...homeCalls('/biz/mbtrainingout/get', trainingProcess, { approval: flaggedApprovalRow }),

    'GET /biz/mbtrainingout/getApplyData': detail,
    'PUT /biz/mbtrainingout/editApply': flatModify,
    'POST /biz/trainingout/backAddApplication': flatResubmit,
    'POST /biz/mbtrainingout/cancel': withdraw,

    'GET /biz/mbtrainingout/getApproveData': detail,
    ...decisionCalls('/biz/mbtrainingout'),
    'POST /biz/trainingout/confirm': decision('confirm'),
    'POST /biz/trainingout/reback': rebut,
  },
})
