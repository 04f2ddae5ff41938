import { departmentOf, nameOf } from '../company/people'
import { type Call, defineFeature, flag, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { decidedTasks, draftOf, rulesOf, saveDraft, submit, type TaskOfUser, waitingTasks } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { applicationsByResult, pageOfRows, yearOf, yearsOf } from '../workflow/lists'
import type { Application } from '../workflow/process'
import { waitedFor } from '../workflow/rows'
import { waitSince } from '../workflow/timeline'
import { statuses, steps } from '../workflow/wording'
import { overtimeProcess } from './process'
import { seedOvertime } from './seed'
import { texts } from './texts'
import { hoursBetween, optionsFor, type OvertimeForm, overtimeTypes, typeName, typeOn } from './types'

function loadDraft({ user }: Call) {
  const draft = draftOf(user, overtimeProcess)
  return ok({ ...draft?.form, appId: draft?.appId ?? '', ...optionsFor(user) })
}

const detail = detailOf(overtimeProcess, ({ applicant, appId, processInstanceId, status }, { lang }, task) => ({
  ...optionsFor(applicant),
  appId,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  realEmployeeNo: applicant.employeeNo,
  realUserId: applicant.userId,
  level5Desc: departmentOf(applicant, lang),
  statusTran: inLang(statuses[status].text, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

const rowOf = ({ appId, processInstanceId, form }: Application<OvertimeForm>, lang: Lang) => ({
  appId,
  processInstance: processInstanceId,
  shiftDate: form.shiftDate,
  atOtCodeName: inLang(typeName(form.otType), lang),
  otStartTime: form.otStartTime,
  otEndTime: form.otEndTime,
  otHours: form.otHours,
})

function applicationRow(application: Application<OvertimeForm>, lang: Lang) {
  const { text, color } = statuses[application.status]
  const waiting = waitedFor(application, lang)
  return {
    ...rowOf(application, lang),
    appStatus: application.status,
    statusTran: inLang(text, lang),
    color,
    prefix: waiting[0]?.prefix,
    suffix: waiting[0]?.suffix,
    approveList: waiting.map(({ employeeName }) => ({ assigneeEmployeeName: employeeName })),
  }
}

function approvalRow({ application, task }: TaskOfUser<OvertimeForm>, lang: Lang) {
  const { applicant, startedAt, status } = application
  const { waitDay, waitHour, waitMinute } = waitSince(task.createdAt)
  const rules = rulesOf(task, application)
  const { text, color } = task.decision ? steps[task.decision.kind] : statuses[status]
  return {
    ...rowOf(application, lang),
    taskId: task.taskId,
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    i18nValue: inLang(overtimeProcess.name, lang),
    inputDate: minuteOf(startedAt),
    level5Desc: departmentOf(applicant, lang),
    color,
    statusTran: inLang(text, lang),
    ...task.decision
      ? { taskApproveOperaTran: inLang(text, lang) }
      : {
          stayTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute },
          isAgree: flag(rules.agree),
          isReject: flag(rules.reject),
          isOptionEmpty: flag(rules.fromList),
        },
  }
}

const isOvertime = (found: TaskOfUser): found is TaskOfUser<OvertimeForm> => found.application.process.key === overtimeProcess.key

defineFeature({
  texts,
  seed: seedOvertime,

  routes: {
    'GET /biz/mbOT/getEmployeePeople': loadDraft,
    'GET /biz/mbOT/getType': ({ lang }) => ok(overtimeTypes.map(({ key, name }) => ({ atOtCodeKey: key, atOtCodeName: inLang(name, lang) }))),
    'GET /biz/mbOT/CalculateHoursAndType': ({ query: { eOverTime, startTime, endTime } }) =>
      ok({ type: typeOn(eOverTime), hour: hoursBetween(startTime, endTime) }),
    'POST /biz/mbOT/tempDeposit': ({ user, body }) => saveDraft(overtimeProcess, user, body),
    'POST /biz/mbOT/addEoverApplication': ({ user, body }) => submit(overtimeProcess, user, body),

    'GET /biz/mbOT/mbGetMyApplyYear': call => ok(yearsOf(applicationsByResult(call, overtimeProcess))),
    'GET /biz/mbOT/mbGetMyApply': (call) => {
      const found = applicationsByResult(call, overtimeProcess).filter(application => yearOf(application) === call.query.applyYear)
      return pageOfRows(found, call.query, application => applicationRow(application, call.lang))
    },
    'GET /biz/mbOT/editApplication': detail,
    'POST /biz/mbOT/updateApprove': flatModify,
    'POST /biz/OT/backAddEoverApplication': flatResubmit,
    'POST /biz/mbOT/mbCancel': withdraw,

    'GET /biz/mbOT/mbGetMyApproveProcess': ({ user, lang }) =>
      pageOfRows(waitingTasks(user).filter(isOvertime), {}, task => approvalRow(task, lang)),
    'GET /biz/mbOT/mbGetMyApproveOver': ({ user, query, lang }) =>
      pageOfRows(decidedTasks(user).filter(isOvertime), query, task => approvalRow(task, lang)),
    'GET /biz/mbOT/editApprove': detail,
    ...decisionCalls('/biz/mbOT'),
    'POST /biz/OT/confirm': decision('confirm'),
    'POST /biz/OT/back': rebut,
  },
})
