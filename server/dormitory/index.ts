/*
 * Joins the dormitory process and the bed register to the routes of the server. Requests pass
 * through the workflow engine, and when one is completed the process changes the register in
 * `rooms.ts`, which `room` reads here. The draft and detail calls add readable names to the stored
 * keys, while lists and batch decisions come from shared helpers that are given the same process.
 */
import { employeeByNo } from '../company/people'
import { type Call, defineFeature, ok, refuse } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { applicationsOf, draftOf, mayRead } from '../workflow/engine'
import { batchDecision } from '../workflow/handlers'
import { homeCalls, yearLists } from '../workflow/lists'
import { type DormitoryForm, dormitoryProcess, typeName, types } from './process'
import { buildingName, buildings, roomOf } from './rooms'
import { seedDormitories } from './seed'
import { texts } from './texts'

/**
 * A form stores keys only, so the names are looked up on each read, in the language of the caller.
 * An empty or unknown key gives an empty name.
 */
const namesIn = ({ apply_type, building_key }: DormitoryForm, lang: Lang) =>
  ({ apply_type_name: typeName(apply_type, lang), building_value: buildingName(building_key, lang) })

/**
 * The draft comes back only if the caller names its id; with no draft, or another id, the answer
 * succeeds without data. The id is sent under both spellings, `appId` and `app_id`.
 */
function loadDraft({ user, query, lang }: Call) {
  const draft = draftOf(user, dormitoryProcess)
  if (!draft || draft.appId !== query.appId)
    return ok()
  const form = draft.form as DormitoryForm
  return ok({ ...form, ...namesIn(form, lang), appId: draft.appId, app_id: draft.appId })
}

/** Where somebody lives is known to them, and to those who read a request of theirs. */
function room({ user, query, lang }: Call) {
  // An unknown number is refused with the same message as a person whose requests the caller may
  // not read. Somebody who may look but finds no bed gets a success with no data, because `roomOf`
  // returns undefined then.
  const person = employeeByNo(query.employeeNo)
  const isKnown = person && (person === user || applicationsOf(person, dormitoryProcess).some(application => mayRead(user, application)))
  return isKnown ? ok(roomOf(person.employeeNo, lang)) : refuse('workflow_not-yours')
}

/**
 * The comment belongs to the task that `detailOf` hands over; without a task or a decision it is
 * an empty string rather than undefined.
 */
const detail = detailOf(dormitoryProcess, ({ appId, form }, { lang }, task) =>
  ({ ...namesIn(form, lang), appId, app_id: appId, exchangeUuid: '', wfTaskComment: task?.decision?.comment ?? '' }))

// Drafts, submits and single decisions go to the shared calls.
defineFeature({
  texts,
  seed: seedDormitories,

  routes: {
    'GET /workflow/dormitory/getdormitorApplyType': ({ lang }) =>
      ok(types.map(({ key, name }) => ({ apply_type: key, apply_type_name: inLang(name, lang) }))),
    'GET /biz/dormitory/findAllDormType': ({ lang }) =>
      ok(buildings.map(({ key, name }) => ({ BUILDING_KEY: key, BUILDING_VALUE: inLang(name, lang) }))),
    'GET /workflow/dormitory/getDormitoryResult': room,

    'GET /workflow/dormitory/getTempData': loadDraft,
    'GET /workflow/dormitory/getMyApply': detail,
    'GET /workflow/dormitory/getMyApproval': detail,

    ...homeCalls('/biz/MbDormitory/query', dormitoryProcess),
    'GET /workflow/dormitory/queryApplyYear': yearLists(dormitoryProcess),
    'POST /workflow/dormitory/batchApprove': batchDecision('agree'),
    'POST /workflow/dormitory/batchReject': batchDecision('reject'),
  },
})
