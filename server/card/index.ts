/*
 * Serves the calls for attendance cards, translating between what they send and return and the
 * shared workflow. Requests arrive as a draft, a missing card or a change of one, and all go
 * through cardProcess. These calls name a request by its process instance where the engine works
 * with an application id, so wrappers such as byInstance and changeWith stand between the two. The
 * lists are split into requests under way and completed ones.
 */
import { departmentOf } from '../company/people'
import { type Call, defineFeature, type Handler, ok, refuse } from '../kit/feature'
import { inLang } from '../language'
import { detailOf } from '../workflow/detail'
import { applicationByInstance, decidedTasks, draftOf, modify, resubmit, saveDraft, submit, waitingTasks } from '../workflow/engine'
import { batchDecision, byInstance, decision, eachByInstance, rebut, withdraw, withInstance } from '../workflow/handlers'
import { applicationsByResult, pageOfRows, searchedTasks, yearOf, yearsOf } from '../workflow/lists'
import { statuses } from '../workflow/wording'
import { cardProcess } from './process'
import { applicationRow, approvalRow } from './rows'
import { seedCards } from './seed'
import { texts } from './texts'

/**
 * The stored date is a bare day and goes out with midnight added; read cuts that off again when it
 * comes back. The comment is blank as long as the task has no decision.
 */
const detail = detailOf(cardProcess, ({ applicant, appId, processInstanceId, form, status }, { lang }, task) => ({
  date: `${form.date} 00:00:00.0`,
  id: appId,
  appId,
  cardNo: form.cardNumber,
  processInstance: processInstanceId,
  employeeNumber: applicant.employeeNo,
  level5Desc: departmentOf(applicant, lang),
  statusTran: inLang(statuses[status].text, lang),
  color: statuses[status].color,
  comment: task?.decision?.comment ?? '',
  bizTypeKey: cardProcess.key,
}))

/** Another time for a card leaves the draft of a missing one alone. */
function submitMove({ user, body }: Call) {
  // The id that it brings is that of the card's last request.
  const sent = { ...body, appId: '', dataType: 'modify', cardTimeNew: body.time, machine: body.cardMachine }
  // The form is read from cardTimeNew and machine, so the time and direction must have been copied
  // to those names first. A body with just time would otherwise give a blank new time and be
  // refused.
  return submit(cardProcess, user, sent, new Date(), false)
}

/** What the body leaves out, the card itself above all, stays as it is. */
const changeWith = (change: typeof modify): Handler => ({ user, body }) => {
  // The body names the process instance, while change wants the application id, hence the lookup;
  // an unknown instance is refused before anything changes.
  const application = applicationByInstance(body.processInstance)
  // The body is spread last and wins. Sending cardTimeNew "08:50" without a cardRecId replaces the
  // time and keeps the card, without which a change would fail its check.
  return application ? change(user, application.appId, { ...application.form, ...body }) : refuse('workflow_not-found')
}

/**
 * The route fixes the result, UC or C, and nothing else of the query is passed on.
 */
const years = (appResult: string): Handler => ({ user }) => ok(yearsOf(applicationsByResult({ user, query: { appResult } }, cardProcess)))

const applications = (appResult: string): Handler => ({ user, query, lang }) => {
  // The year is filtered before the paging, so that the pages are cut from that year's requests
  // alone.
  const found = applicationsByResult({ user, query: { appResult } }, cardProcess).filter(application => yearOf(application) === query.year)
  return pageOfRows(found, query, application => applicationRow(application, lang))
}

defineFeature({
  texts,
  seed: seedCards,

  routes: {
    'GET /biz/mbCRA/findTemp': ({ user }) => {
      // Without a draft the data stays undefined rather than becoming an object with a blank id.
      const draft = draftOf(user, cardProcess)
      return ok(draft && { ...draft.form, appId: draft.appId })
    },
    'POST /biz/mbCRA/tempDeposit': ({ user, body }) => {
      // The shared reply wraps the id in an object, but this call answers with the bare id as its
      // data.
      const reply = saveDraft(cardProcess, user, body)
      return { ...reply, data: (reply.data as { appId: string }).appId }
    },
    'POST /biz/mbCRA/addSupplementCard': ({ user, body }) => withInstance(submit(cardProcess, user, { ...body, dataType: 'add' })),
    'PUT /biz/mbCRA/modifyStaffCard': call => withInstance(submitMove(call)),

    'GET /biz/mbCRA/findCardUnderwayYear': years('UC'),
    'GET /biz/mbCRA/findCardCompletedYear': years('C'),
    'GET /biz/mbCRA/findCardUnderway': applications('UC'),
    'GET /biz/mbCRA/findCardCompleted': applications('C'),
    'GET /biz/mbCRA/findProcess': detail,
    'PUT /biz/mbCRA/modifyApplication': changeWith(modify),
    'POST /biz/CRA/backAddApplication': changeWith(resubmit),
    'POST /biz/mbCRA/mbCancel': withdraw,

    'GET /biz/mbCRA/findUCProcess': searchedTasks(waitingTasks, cardProcess, approvalRow),
    'GET /biz/mbCRA/findCProcess': searchedTasks(decidedTasks, cardProcess, approvalRow),
    'POST /biz/mbCRA/mbApprove': byInstance(decision('agree')),
    'POST /biz/mbCRA/mbReject': byInstance(decision('reject')),
    'POST /biz/mbCRA/batchApprove': eachByInstance(batchDecision('agree')),
    'POST /biz/mbCRA/batchReject': eachByInstance(batchDecision('reject')),
    'POST /biz/CRA/confirm': byInstance(decision('confirm')),
    'POST /biz/CRA/back': rebut,
  },
})
