/*
 * Registers the routes, texts and sample data of the company car. Both detail routes share one
 * handler, and the two batch routes differ just in the decision they pass on.
 */
import { defineFeature, ok } from '../kit/feature'
import { detailOf } from '../workflow/detail'
import { batchDecision } from '../workflow/handlers'
import { applicationsByResult, yearsOf } from '../workflow/lists'
import { carProcess } from './process'
import { seedCars } from './seed'
import { texts } from './texts'

/**
 * A task without a decision, or no task, gives a blank comment.
 */
const detail = detailOf(carProcess, ({ appId }, _call, task) => ({ ID: appId, exchangeUuid: '', wfTaskComment: task?.decision?.comment ?? '' }))

// Drafts, submits and decisions go to the shared calls.
defineFeature({
  texts,
  seed: seedCars,

  routes: {
    'GET /workflow/CAR/mbGetMyApplyYear': call => ok(yearsOf(applicationsByResult(call, carProcess))),
    'GET /workflow/CAR/getSelfApply': detail,
    'GET /workflow/CAR/getSelfApproval': detail,
    'POST /workflow/CAR/batchApprove': batchDecision('agree'),
    'POST /workflow/CAR/batchReject': batchDecision('reject'),
  },
})
