import type { Employee } from '../company/people'
import { type Call, defineFeature, type Handler, inLang, type Lang, ok, refuse } from '../kit/feature'
import { headerOf } from '../workflow/detail'
import { type Application, applicationById, applicationByInstance, applicationsOf, decidedTasks, draftOf, mayRead, saveDraft, submit, taskFor, type TaskOfUser, waitingTasks } from '../workflow/engine'
import { batchDecision, decision, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { applicationsByResult, pageOfRows, yearOf, yearsOf } from '../workflow/lists'
import { balanceOf } from './balance'
import { type LeaveForm, leaveProcess } from './process'
import { applicationRow, approvalRow } from './rows'
import { seedLeave } from './seed'
import { texts } from './texts'
import { leaveTypes, unitNames } from './types'

/** Length and balance of a leave that is being written. */
function figures(user: Employee, form: LeaveForm, lang: Lang) {
  const type = leaveTypes.find(({ code }) => code === form.leaveCode) ?? leaveTypes[0]
  const year = form.startDate.slice(0, 4) || String(new Date().getFullYear())
  const balance = balanceOf(applicationsOf(user, leaveProcess), type.code, year)
  return {
    approvalLeaveDays: balance.used,
    availableBalanceDays: balance.available,
    unApprovalLeaveDays: balance.pending,
    recentBalanceDays: balance.allowance,
    lastYearBalanceDays: balance.fromLastYear,
    periodStartDate: `${year}-01-01`,
    periodEndDate: `${year}-12-31`,
    duration: form.length || '',
    leaveTimeUnit: type.unit,
    leaveTimeUnitName: inLang(unitNames[type.unit], lang),
    is_apply_year_entitlement: 0,
    randomId: '',
  }
}

function loadDraft({ user, lang }: Call) {
  const draft = draftOf(user, leaveProcess)
  const form = (draft?.form ?? leaveProcess.read({}, user)) as LeaveForm
  return ok({
    ...form,
    ...figures(user, form, lang),
    appId: draft?.appId ?? '',
    employeeNo: user.employeeNo,
    bizTypeKey: leaveProcess.key,
    isOTL: form.length > 0 ? 1 : 0,
  })
}

/** An application as the applicant's and the approver's page show it. */
function detailOf({ user, query, lang }: Call, application: Application | undefined) {
  if (!application || application.process.key !== leaveProcess.key || !mayRead(user, application))
    return refuse('workflow_not-found')
  const { applicant, appId, processInstanceId } = application
  const form = application.form as LeaveForm
  const task = taskFor(user, application, query.taskId)
  const header = headerOf(application, lang)
  return ok({
    ...form,
    ...figures(applicant, form, lang),
    ...header,
    headPhotoUuid: header.uuid,
    appStatusName: header.appStatusLang,
    leaveCodeName: inLang(leaveTypes.find(({ code }) => code === form.leaveCode)!.name, lang),
    leavePolicy: '',
    appId,
    taskId: task?.taskId ?? '',
    processInstance: processInstanceId,
    comment: task?.decision?.comment ?? '',
  })
}

const balances: Handler = ({ user, lang }) => {
  const applications = applicationsOf(user, leaveProcess)
  return ok(leaveTypes.map(({ code, name, unit, about, color }) => {
    const balance = balanceOf(applications, code, String(new Date().getFullYear()))
    return {
      leaveCodeKey: code,
      leaveCodeName: inLang(name, lang),
      leaveCodeDesc: about,
      leaveCodeColor: color,
      leaveUnitName: inLang(unitNames[unit], lang),
      availableBalanceDays: balance.available,
      lastYearBalanceDays: balance.fromLastYear,
      recentBalanceDays: balance.allowance,
      leaveUse: balance.used,
      unApprovalLeaveDays: balance.pending,
    }
  }))
}

const isLeave = ({ application }: TaskOfUser) => application.process.key === leaveProcess.key

export const leave = defineFeature({
  texts,

  routes: {
    'GET /biz/Leave/getLoadLeave': loadDraft,
    'GET /biz/Leave/findLeaveCode': ({ lang }) => ok(leaveTypes.map(({ code, name }) => ({ leaveCode: code, leaveName: inLang(name, lang) }))),
    'POST /biz/Leave/getChangeDate': ({ user, body, lang }) => ok(figures(user, leaveProcess.read(body, user), lang)),
    'POST /biz/Leave/tempSave': ({ user, body }) => saveDraft(leaveProcess, user, body),
    'POST /biz/mbLeave/mbSubmitApply': ({ user, body }) => submit(leaveProcess, user, body),

    'GET /biz/mbLeave/mbGetLeaveBalance': balances,
    'GET /biz/mbLeave/mbGetMyApplyYear': call =>
      ok(yearsOf(applicationsByResult(call, leaveProcess)).map(applyYear => ({ applyYear }))),
    'GET /biz/mbLeave/mbGetMyApply': (call) => {
      const found = applicationsByResult(call, leaveProcess).filter(application => yearOf(application) === call.query.applyYear)
      return pageOfRows(found, call.query, application => applicationRow(application, call.lang))
    },

    'GET /biz/Leave/getMyApply': call => detailOf(call, applicationByInstance(call.query.processInstance)),
    'POST /biz/mbLeave/mbModifyMyApply': flatModify,
    'POST /biz/Leave/backAddApplication': flatResubmit,
    'POST /biz/mbLeave/mbCancel': withdraw,

    'GET /biz/mbLeave/mbGetMyApproveUC': ({ user, query, lang }) =>
      pageOfRows(waitingTasks(user).filter(isLeave), query, task => approvalRow(task, lang)),
    'GET /biz/mbLeave/mbGetMyApproveC': ({ user, query, lang }) =>
      pageOfRows(decidedTasks(user).filter(isLeave), query, task => approvalRow(task, lang)),
    'GET /biz/Leave/getMyApproval': call => detailOf(call, applicationById(call.query.appId)),
    'POST /biz/mbLeave/mbApprove': decision('agree'),
    'POST /biz/mbLeave/mbReject': decision('reject'),
    'POST /biz/Leave/confirm': decision('confirm'),
    'POST /biz/Leave/back': rebut,
    'POST /biz/mbLeave/batchApprove': batchDecision('agree'),
    'POST /biz/mbLeave/batchReject': batchDecision('reject'),
  },
})

seedLeave()
