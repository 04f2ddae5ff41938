/*
 * Connects expense claims to the shared workflow code and gives them their addresses. Drafts,
 * submissions and decisions go straight to shared handlers, together with claimProcess where they
 * need it. What is special here is the shape of the answers: small functions rename and regroup
 * the shared fields for lists and details.
 */
import { departmentOf } from '../company/people'
import { defineFeature, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { hubApplicationRow, hubApprovalRow } from '../workflow/rows'
import { statuses } from '../workflow/wording'
import { type ClaimForm, claimProcess } from './process'
import { seedClaims } from './seed'
import { texts } from './texts'

/**
 * Serves the applicant's page and the approver's page alike. Without a task, taskId and
 * wfTaskComment become empty strings, so the fields are present in both cases.
 */
const detail = detailOf(claimProcess, ({ applicant, appId, processInstanceId, status, startedAt }, { lang }, task) => ({
  appId,
  bizTypeKey: claimProcess.key,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  uuId: applicant.photo,
  level5Desc: departmentOf(applicant, lang),
  appStatusName: inLang(statuses[status].text, lang),
  reimbursementedDate: minuteOf(startedAt),
  realEmployeeNo: applicant.employeeNo,
  realUserId: applicant.userId,
  wfTaskComment: task?.decision?.comment ?? '',
}))

/**
 * The fields after the spread win over fields of the same name in the shared row. An application
 * row belongs to no task, hence the empty taskId.
 */
const applicationRow = (application: Application<ClaimForm>, lang: Lang) => ({
  ...hubApplicationRow(application, lang),
  type: inLang(claimProcess.name, lang),
  taskId: '',
  processInstance: application.processInstanceId,
  appstatus: application.status,
})

function approvalRow(found: TaskOfUser<ClaimForm>, lang: Lang) {
  // Takes the three waiting times out of the row, so that they appear only inside diffTime and not
  // a second time beside it.
  const { waitDay, waitHour, waitMinute, ...row } = hubApprovalRow(found, lang)
  return { ...row, appStatus: found.application.status, diffTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute } }
}

// The addresses use two beginnings, /biz/mbReimb and /biz/reimb, so neither can be derived from
// the other.
defineFeature({
  texts,
  seed: seedClaims,

  routes: {
    'GET /biz/mbReimb/getLoadInitInfo': ({ user }) => {
      const draft = draftOf(user, claimProcess)
      // Without a draft the spread adds nothing and the answer is just an empty appId. The appId
      // stands last so that no field of the form can replace it.
      return ok({ ...draft?.form, appId: draft?.appId ?? '' })
    },
    'POST /biz/mbReimb/tempDeposit': ({ user, body }) => saveDraft(claimProcess, user, body),
    'POST /biz/mbReimb/submitApply': ({ user, body }) => submit(claimProcess, user, body),

    ...homeCalls('/biz/mbReimb/get', claimProcess, { application: applicationRow, approval: approvalRow }),
    'GET /biz/mbReimb/getMyApply': detail,
    'POST /biz/mbReimb/modifyMyApply': flatModify,
    'POST /biz/reimb/backAddApplication': flatResubmit,
    'POST /biz/mbReimb/cancel': withdraw,

    'GET /biz/mbReimb/getMyApproval': detail,
    ...decisionCalls('/biz/mbReimb'),
    'POST /biz/reimb/confirm': decision('confirm'),
    'POST /biz/reimb/reback': rebut,
  },
})
