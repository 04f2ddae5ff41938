/*
 * Serves the leave screens: it registers the routes to draft, submit, list, change, withdraw and
 * decide a leave, and puts balances into the field names that the answers use. The applications
 * come from the workflow engine and the rules from leaveProcess, so the handlers mostly choose
 * rows and reshape them. Figures are worked out anew for each call from the person's applications.
 * Importing the module is what registers the feature, because defineFeature runs at its top level.
 */
import type { Employee } from '../company/people'
import { type Call, defineFeature, flag, type Handler, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { applicationsOf, decidedTasks, draftOf, saveDraft, submit, type TaskOfUser, waitingTasks } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { applicationsByResult, pageOfRows } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { statuses } from '../workflow/wording'
import { balanceOf } from './balance'
import { leaveProcess } from './process'
import { applicationRow, approvalRow } from './rows'
import { seedLeave } from './seed'
import { texts } from './texts'
import { type LeaveForm, leaveTypeByCode, leaveTypes, unitNames } from './types'

/** Length and balance of a leave that is being written. */
function figures(user: Employee, form: LeaveForm, lang: Lang) {
  // A form without a type yet gets the figures and the unit of the first leave type, so an empty
  // draft still shows a balance.
  const type = leaveTypes.find(({ code }) => code === form.leaveCode) ?? leaveTypes[0]
  // An empty start date falls back to the current year. A leave that starts on "2026-01-02" gets
  // the balance of 2026, even when it is written in 2025.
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

/**
 * Without a draft, reading an empty body gives a blank form with the same fields, so the answer
 * has one shape in both cases. The blank one has an empty appId, an empty duration and isOTL 0.
 */
function loadDraft({ user, lang }: Call) {
  const draft = draftOf(user, leaveProcess)
  const form = (draft?.form ?? leaveProcess.read({}, user)) as LeaveForm
  return ok({
    ...form,
    ...figures(user, form, lang),
    appId: draft?.appId ?? '',
    employeeNo: user.employeeNo,
    bizTypeKey: leaveProcess.key,
    isOTL: flag(form.length > 0),
  })
}

/** An application as the applicant's and the approver's page show it. */
const detail = detailOf(leaveProcess, ({ applicant, appId, processInstanceId, form, status }, { lang }, task) => ({
  ...figures(applicant, form, lang),
  headPhotoUuid: applicant.photo,
  appStatusName: inLang(statuses[status].text, lang),
  leaveCodeName: inLang(leaveTypeByCode(form.leaveCode)!.name, lang),
  leavePolicy: '',
  appId,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  comment: task?.decision?.comment ?? '',
}))

/**
 * The applications are fetched once and shared by all types. The year is the current one, unlike
 * in figures, where the start date of the form decides.
 */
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

/**
 * The engine's task lists are asked for by user only, so other processes are dropped here. This
 * has to happen before paging, or pages would come out short.
 */
const isLeave = ({ application }: TaskOfUser) => application.process.key === leaveProcess.key

/** The rows are headed by the days of leave, so these also give their order and their year. */
const leavesOf = (call: Call) =>
  applicationsByResult(call, leaveProcess).sort((one, other) => other.form.startDate.localeCompare(one.form.startDate))
/**
 * A leave from 2025-12-30 to 2026-01-02 belongs to 2025, as it does in balanceOf. Since leavesOf
 * puts the latest start first and a Set keeps the order of insertion, the list of years also
 * begins with the latest.
 */
const yearOfLeave = ({ form }: Application<LeaveForm>) => form.startDate.slice(0, 4)

// Applicant and approver read an application through the same detail handler, under two paths. An
// entry written after the spread decision calls would replace one of them that has the same key.
defineFeature({
  texts,
  seed: seedLeave,

  routes: {
    'GET /biz/Leave/getLoadLeave': loadDraft,
    'GET /biz/Leave/findLeaveCode': ({ lang }) => ok(leaveTypes.map(({ code, name }) => ({ leaveCode: code, leaveName: inLang(name, lang) }))),
    'POST /biz/Leave/getChangeDate': ({ user, body, lang }) => ok(figures(user, leaveProcess.read(body, user), lang)),
    'POST /biz/Leave/tempSave': ({ user, body }) => saveDraft(leaveProcess, user, body),
    'POST /biz/mbLeave/mbSubmitApply': ({ user, body }) => submit(leaveProcess, user, body),

    'GET /biz/mbLeave/mbGetLeaveBalance': balances,
    'GET /biz/mbLeave/mbGetMyApplyYear': call =>
      ok([...new Set(leavesOf(call).map(yearOfLeave))].map(applyYear => ({ applyYear }))),
    'GET /biz/mbLeave/mbGetMyApply': (call) => {
      // Years are compared as text. Without applyYear in the query nothing matches, and the page
      // is empty.
      const found = leavesOf(call).filter(leave => yearOfLeave(leave) === call.query.applyYear)
      return pageOfRows(found, call.query, application => applicationRow(application, call.lang))
    },

    'GET /biz/Leave/getMyApply': detail,
    'POST /biz/mbLeave/mbModifyMyApply': flatModify,
    'POST /biz/Leave/backAddApplication': flatResubmit,
    'POST /biz/mbLeave/mbCancel': withdraw,

    'GET /biz/mbLeave/mbGetMyApproveUC': ({ user, query, lang }) =>
      pageOfRows(waitingTasks(user).filter(isLeave), query, task => approvalRow(task, lang)),
    'GET /biz/mbLeave/mbGetMyApproveC': ({ user, query, lang }) =>
      pageOfRows(decidedTasks(user).filter(isLeave), query, task => approvalRow(task, lang)),
    'GET /biz/Leave/getMyApproval': detail,
    ...decisionCalls('/biz/mbLeave'),
    'POST /biz/Leave/confirm': decision('confirm'),
    'POST /biz/Leave/back': rebut,
  },
})
