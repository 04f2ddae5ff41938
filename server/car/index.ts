import { type Call, defineFeature, ok, refuse } from '../kit/feature'
import { headerOf } from '../workflow/detail'
import { applicationById, mayRead, taskFor } from '../workflow/engine'
import { batchDecision } from '../workflow/handlers'
import { applicationsByResult, yearsOf } from '../workflow/lists'
import { carProcess } from './process'
import { seedCars } from './seed'
import { texts } from './texts'

function detail({ user, query, lang }: Call) {
  const application = applicationById(query.appId)
  if (!application || application.process.key !== carProcess.key || !mayRead(user, application))
    return refuse('workflow_not-found')
  return ok({
    ...headerOf(application, lang),
    ...application.form,
    ID: application.appId,
    exchangeUuid: '',
    wfTaskComment: taskFor(user, application, query.taskId)?.decision?.comment ?? '',
  })
}

// Drafts, submits and decisions go to the shared calls.
export const car = defineFeature({
  texts,

  routes: {
    'GET /workflow/CAR/mbGetMyApplyYear': call => ok(yearsOf(applicationsByResult(call, carProcess))),
    'GET /workflow/CAR/getSelfApply': detail,
    'GET /workflow/CAR/getSelfApproval': detail,
    'POST /workflow/CAR/batchApprove': batchDecision('agree'),
    'POST /workflow/CAR/batchReject': batchDecision('reject'),
  },
})

seedCars()
