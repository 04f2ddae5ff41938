/*
 * Offers the calls for errands, most of them by handing `errandProcess` to the shared workflow
 * handlers. What is particular to errands is the flat shape: form fields sit at the top level of
 * requests and answers, beside the ids. Drafts and details also carry the names of the colleagues,
 * looked up from stored employee numbers.
 */
import { employeeByNo, nameOf } from '../company/people'
import { type Call, defineFeature, type Handler, ok } from '../kit/feature'
import type { Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, submit } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, holdDraft, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import { decidedApplicationRow, flaggedApprovalRow } from '../workflow/rows'
import { hoursBetween } from '../overtime/types'
import { errandProcess } from './process'
import { seedErrands } from './seed'
import { texts } from './texts'

const HOME = '/workflow/mbPubrls'
/**
 * The client finds these in drafts and details alike, which tell it the process that a form
 * belongs to.
 */
const KEYS = { bizTypeKey: errandProcess.key, formKey: errandProcess.formKey }

/**
 * Numbers are joined by commas. One that finds nobody is dropped, so the list can be shorter than
 * what was stored.
 */
const namesOf = (numbers: string, lang: Lang) => numbers.split(',').flatMap(no => employeeByNo(no) ?? []).map(person => nameOf(person, lang))

/**
 * Without a draft, `read` gets an empty object and fills in blanks, so a new form has the same
 * fields as a saved one, with `appId` empty and 0 hours.
 */
function loadDraft({ user, lang }: Call) {
  const draft = draftOf(user, errandProcess)
  const form = errandProcess.read({ ...draft?.form }, user)
  return ok({ ...form, ...KEYS, appId: draft?.appId ?? '', employeeNo: user.employeeNo, processInstance: '', colleaguesNameList: namesOf(form.colleaguesNos, lang) })
}

/**
 * The names are added beside the numbers, in the reader's language; the comment is empty until the
 * task has a decision.
 */
const detail = detailOf(errandProcess, ({ appId, processInstanceId, form }, { lang }, task) => ({
  ...KEYS,
  appId,
  processInstance: processInstanceId,
  colleaguesNameList: namesOf(form.colleaguesNos, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

/**
 * The empty prefix gives keys such as "GET ApplyYear". They are not served as they stand, but
 * looked up below and by `listOf`, which chooses between two of them on each call.
 */
const lists = homeCalls('', errandProcess, { application: decidedApplicationRow, approval: flaggedApprovalRow })

/** One path serves two lists; `distinguish` 1 asks for what has ended. */
const listOf = (open: string, ended: string): Handler => call => lists[`GET ${call.query.distinguish === '1' ? ended : open}`](call)

defineFeature({
  texts,
  seed: seedErrands,

  routes: {
    [`GET ${HOME}/getLoadInitInfo`]: loadDraft,
    // Uses the function that `read` uses, so the hours shown while filling in match those stored.
    [`GET ${HOME}/calcHours`]: ({ query: { outStartTime, outEndTime } }) => ok(hoursBetween(outStartTime, outEndTime)),
    'POST /workflow/pubrls/tempDeposit': holdDraft(errandProcess),
    // The body is the form itself, together with the id of a draft if there is one.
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
