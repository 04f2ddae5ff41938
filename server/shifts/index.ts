/*
 * Joins two kinds of application in one feature: a shift change for one person on one day, and a
 * roster of many chosen days. Both use `recordOf` for their common fields and `decisions` for
 * their approval routes. A change names its person once and keeps them when it is modified or sent
 * again. A roster is put together day by day through `rosterCalls`, and `withDays` ties those days
 * to its id when it is saved or submitted.
 */
import { departmentOf, employeeByNo, nameOf } from '../company/people'
import { defineFeature, type Handler, ok } from '../kit/feature'
import type { Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { applicationById, draftOf, modify, resubmit, saveDraft, submit } from '../workflow/engine'
import { decision, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import type { Application, Task } from '../workflow/process'
import { personCalls, rosterCalls } from './calls'
import { type ChangeForm, changeProcess, shiftName } from './change'
import { adoptDays } from './plans'
import { positionById, titleOf } from './positions'
import { peopleOf, type RosterForm, rosterProcess } from './roster'
import { seedShifts } from './seed'
import { texts } from './texts'

/** What both kinds of application tell besides their forms. */
const recordOf = <Form extends object>({ appId, process, processInstanceId }: Application<Form>, task?: Task) => ({
  appId,
  bizTypeKey: process.key,
  formKey: process.formKey,
  processInstance: processInstanceId,
  wfTaskComment: task?.decision?.comment ?? '',
})

/** Names the person whose shift changes, where other requests name who asks. */
const changeDetail = detailOf(changeProcess, (application, { lang }, task) => {
  const { person: employeeNo, shiftPolicy, oldShiftPolicy } = application.form
  // The assertion relies on `check` in `changeProcess`, which refuses unknown employee numbers
  // before a change is filed.
  const person = employeeByNo(employeeNo)!
  return {
    ...recordOf(application, task),
    employeeNo,
    employeeName: nameOf(person, lang),
    uuid: person.photo,
    department: departmentOf(person, lang),
    shiftPolicyName: shiftName(shiftPolicy, lang),
    oldShiftPolicyName: shiftName(oldShiftPolicy, lang),
    confirmationNote: '',
  }
})

/** A change sends no person of its own, and the one it names may not be replaced. */
const changeAgain = (work: typeof modify): Handler => ({ user, body }) => {
  // Undefined for an unknown id; the call still goes on to `work`, which gives the answer.
  const filed = applicationById(body.appId)?.form as ChangeForm | undefined
  // The filed person stands after the spread of the body, so a `principalEmployeeNo` that was sent
  // along is overwritten.
  return work(user, body.appId, { ...body, principalEmployeeNo: filed?.person })
}

/**
 * A form without a position, or with one that is not found, gives an empty name, so callers can
 * pass on what an absent draft leaves undefined.
 */
function orgUnitName(position = '', lang: Lang): string {
  const found = positionById(position)
  return found ? titleOf(found, lang) : ''
}

const rosterDetail = detailOf(rosterProcess, (application, { lang }, task) => {
  // A roster tells who applied for it, while a change tells whose shift it is about.
  const { applicant, form } = application
  return {
    ...recordOf(application, task),
    orgUnitName: orgUnitName(form.position, lang),
    realEmployeeNo: applicant.employeeNo,
    realUserId: applicant.userId,
  }
})

/** Keeps or files a roster, together with the days that were chosen for it. */
const withDays = (work: typeof saveDraft): Handler => ({ user, body }) => {
  // Has to run first, since its reply brings the id under which the days are to be kept.
  const reply = work(rosterProcess, user, body)
  // A refusal adopts nothing, and its reply is handed back unchanged.
  if (reply.code === 200)
    adoptDays((reply.data as { appId: string }).appId, user, peopleOf(body))
  return reply
}

/**
 * Builds the same five routes for either kind. The paths are put together from `home`, which
 * therefore has to come without a slash at its end.
 */
const decisions = (home: string): Record<string, Handler> => ({
  [`POST ${home}/recall`]: withdraw,
  [`POST ${home}/approve`]: decision('agree'),
  [`POST ${home}/reject`]: decision('reject'),
  [`POST ${home}/confirm`]: decision('confirm'),
  [`POST ${home}/rebut`]: rebut,
})

// Modifying or resubmitting a roster does not go through `withDays`: `addAppData` accepts the id
// of a filed roster that may be changed, so later choices are made under that id from the start.
defineFeature({
  texts,
  seed: seedShifts,

  routes: {
    ...personCalls,
    'POST /workflow/appAdminscheduling/submitApply': ({ user, body }) => submit(changeProcess, user, body),
    'GET /workflow/appAdminscheduling/getMyApply': changeDetail,
    'GET /workflow/appAdminscheduling/getMyApproval': changeDetail,
    'POST /workflow/appAdminscheduling/modifyMyApply': changeAgain(modify),
    'POST /workflow/appAdminscheduling/reSubmitProcess': changeAgain(resubmit),
    ...decisions('/workflow/appAdminscheduling'),

    ...rosterCalls,
    'GET /workflow/adminscheduling/getLoadInitInfo': ({ user, lang }) => {
      const draft = draftOf(user, rosterProcess)
      // Without a draft the spread adds nothing and `appId` is the empty string, the same value
      // that `mayReadPlan` and `addAppData` take for days of no roster yet.
      return ok({ ...draft?.form, appId: draft?.appId ?? '', orgUnitName: orgUnitName((draft?.form as RosterForm | undefined)?.position, lang) })
    },
    'POST /workflow/adminscheduling/tempDeposit': withDays(saveDraft),
    'POST /workflow/adminscheduling/submitApply': withDays(submit),
    'GET /workflow/adminscheduling/getMyApply': rosterDetail,
    'GET /workflow/adminscheduling/getMyApproval': rosterDetail,
    'POST /workflow/adminscheduling/modifyMyApply': flatModify,
    'POST /workflow/adminscheduling/reSubmitProcess': flatResubmit,
    ...decisions('/workflow/adminscheduling'),
  },
})
