/*
 * Connects the overtime pages to the shared workflow. Drafts, submissions and decisions go to the
 * engine and the common handlers, while the code here supplies what is special to overtime:
 * compensation options, types, hours and the columns of a row. `overtimeLists` contributes the
 * list routes from the row and rights functions passed to it.
 */
import { type Call, defineFeature, flag, type Handler, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, rulesOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import type { Application } from '../workflow/process'
import { detailHead, overtimeLists } from './lists'
import { overtimeProcess } from './process'
import { seedOvertime } from './seed'
import { texts } from './texts'
import { hoursBetween, optionsFor, type OvertimeForm, overtimeTypes, typeName, typeOn } from './types'

/**
 * Without a draft the answer still has an empty `appId` and the user's compensation options,
 * enough to start a blank form.
 */
function loadDraft({ user }: Call) {
  const draft = draftOf(user, overtimeProcess)
  return ok({ ...draft?.form, appId: draft?.appId ?? '', ...optionsFor(user) })
}

const loadTypes: Handler = ({ lang }) => ok(overtimeTypes.map(({ key, name }) => ({ atOtCodeKey: key, atOtCodeName: inLang(name, lang) })))

/**
 * The options are those of the applicant, not of the person looking, so an approver sees the
 * choices the applicant had.
 */
const detail = detailOf(overtimeProcess, (application, { lang }, task) =>
  ({ ...optionsFor(application.applicant), ...detailHead(application, lang, task) }))

/**
 * Adds the form's own columns to a list row, with the type key turned into its name.
 */
const rowOf = ({ form }: Application<OvertimeForm>, lang: Lang) => ({
  shiftDate: form.shiftDate,
  atOtCodeName: inLang(typeName(form.otType), lang),
  otStartTime: form.otStartTime,
  otEndTime: form.otEndTime,
  otHours: form.otHours,
})

/**
 * Tells a waiting row which buttons it may offer. For the team lead's step, 7 hours exceed the
 * limit of 6, so `fromList` is false and `isOptionEmpty` becomes 0.
 */
function rightsOf({ application, task }: TaskOfUser<OvertimeForm>) {
  const { agree, reject, fromList } = rulesOf(task, application)
  return { isAgree: flag(agree), isReject: flag(reject), isOptionEmpty: flag(fromList) }
}

defineFeature({
  texts,
  seed: seedOvertime,

  routes: {
    'GET /biz/mbOT/getEmployeePeople': loadDraft,
    'GET /biz/mbOT/getType': loadTypes,
    // The lines of a batch ask by this name.
    'GET /biz/OT/getType': loadTypes,
    'GET /biz/mbOT/CalculateHoursAndType': ({ query: { eOverTime, startTime, endTime } }) =>
      ok({ type: typeOn(eOverTime), hour: hoursBetween(startTime, endTime) }),
    'POST /biz/mbOT/tempDeposit': ({ user, body }) => saveDraft(overtimeProcess, user, body),
    'POST /biz/mbOT/addEoverApplication': ({ user, body }) => submit(overtimeProcess, user, body),

    ...overtimeLists('/biz/mbOT', overtimeProcess, rowOf, rightsOf),
    'GET /biz/mbOT/editApplication': detail,
    'POST /biz/mbOT/updateApprove': flatModify,
    'POST /biz/OT/backAddEoverApplication': flatResubmit,
    'POST /biz/mbOT/mbCancel': withdraw,

    'GET /biz/mbOT/editApprove': detail,
    ...decisionCalls('/biz/mbOT'),
    'POST /biz/OT/confirm': decision('confirm'),
    'POST /biz/OT/back': rebut,
  },
})
