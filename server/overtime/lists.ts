/*
 * Builds the list pages of an overtime kind: the years, a person's own applications, and the tasks
 * that wait for them or were decided by them. `overtimeLists` returns the four routes as a record
 * to be spread into a feature. Each row joins common workflow fields from the two row functions
 * here with the columns that the caller's `rowOf` adds.
 */
import { departmentOf, nameOf } from '../company/people'
import { type Handler, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { decidedTasks, isUnderWay, type TaskOfUser, waitingTasks } from '../workflow/engine'
import { applicationsByResult, pageOfRows, yearOf, yearsOf } from '../workflow/lists'
import type { Application, ProcessDefinition, Task } from '../workflow/process'
import { deciders, waitedFor } from '../workflow/rows'
import { waitSince } from '../workflow/timeline'
import { statuses, steps } from '../workflow/wording'

/** What a detail page of overtime learns besides the form. */
export const detailHead = ({ applicant, appId, processInstanceId, status }: Application, lang: Lang, task?: Task) => ({
  appId,
  taskId: task?.taskId ?? '',
  processInstance: processInstanceId,
  realEmployeeNo: applicant.employeeNo,
  realUserId: applicant.userId,
  level5Desc: departmentOf(applicant, lang),
  statusTran: inLang(statuses[status].text, lang),
  wfTaskComment: task?.decision?.comment ?? '',
})

/**
 * Row for somebody's own application. While it is under way the people shown are those it waits
 * for, afterwards those who decided.
 */
function applicationRow(application: Application, lang: Lang) {
  const { appId, processInstanceId, startedAt, status } = application
  const { text, color } = statuses[status]
  // `deciders` spells the field `employeename`, so it is renamed to give both branches the same
  // shape for the code below.
  const people = isUnderWay(application)
    ? waitedFor(application, lang)
    : deciders(application, lang).map(({ employeename, ...words }) => ({ ...words, employeeName: employeename }))
  // Prefix and suffix come from the first person; with nobody in the list they are undefined and
  // drop out of the JSON.
  return {
    appId,
    processInstance: processInstanceId,
    inputDate: minuteOf(startedAt),
    appStatus: status,
    statusTran: inLang(text, lang),
    color,
    prefix: people[0]?.prefix,
    suffix: people[0]?.suffix,
    approveList: people.map(({ employeeName }) => ({ assigneeEmployeeName: employeeName })),
  }
}

/**
 * Row for an approver's task, naming the applicant. A decided task adds the decision's wording, a
 * waiting one the application's status and the time since the task was created.
 */
function approvalRow({ application, task }: TaskOfUser, lang: Lang) {
  const { appId, processInstanceId, process, applicant, startedAt, status } = application
  const { waitDay, waitHour, waitMinute } = waitSince(task.createdAt)
  // A decided task shows the approver's own step, even if the application has moved on since; a
  // waiting task shows the state of the application.
  const { text, color } = task.decision ? steps[task.decision.kind] : statuses[status]
  return {
    appId,
    processInstance: processInstanceId,
    taskId: task.taskId,
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    i18nValue: inLang(process.name, lang),
    inputDate: minuteOf(startedAt),
    level5Desc: departmentOf(applicant, lang),
    color,
    statusTran: inLang(text, lang),
    ...task.decision
      ? { taskApproveOperaTran: inLang(text, lang) }
      : {
          appStatus: status,
          stayTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute },
        },
  }
}

/** The years, applications and tasks of one kind of overtime; `rowOf` adds what the kind shows of a form. */
export function overtimeLists<Form extends object>(
  home: string,
  process: ProcessDefinition<Form>,
  rowOf: (application: Application<Form>, lang: Lang) => object,
  rightsOf: (task: TaskOfUser<Form>) => object,
): Record<string, Handler> {
  // The engine returns a user's tasks of all processes. Comparing the key narrows them to this
  // one, and the type guard lets `rowOf` read the form with its proper type.
  const isOwn = (found: TaskOfUser): found is TaskOfUser<Form> => found.application.process.key === process.key
  // The caller's columns come after the common ones and win where names are equal. For a decided
  // task the condition is false, and spreading false adds nothing, so rights appear on waiting
  // rows alone.
  const drawTask = (found: TaskOfUser<Form>, lang: Lang) =>
    ({ ...approvalRow(found, lang), ...rowOf(found.application, lang), ...!found.task.decision && rightsOf(found) })

  return {
    [`GET ${home}/mbGetMyApplyYear`]: call => ok(yearsOf(applicationsByResult(call, process))),
    [`GET ${home}/mbGetMyApply`]: (call) => {
      // The year is filtered before paging, so that pages and totals refer to the chosen year.
      const found = applicationsByResult(call, process).filter(application => yearOf(application) === call.query.applyYear)
      return pageOfRows(found, call.query, application => ({ ...applicationRow(application, call.lang), ...rowOf(application, call.lang) }))
    },
    // The empty object means that no paging values from the request apply to the waiting tasks,
    // unlike the decided ones below.
    [`GET ${home}/mbGetMyApproveProcess`]: ({ user, lang }) =>
      pageOfRows(waitingTasks(user).filter(isOwn), {}, task => drawTask(task, lang)),
    [`GET ${home}/mbGetMyApproveOver`]: ({ user, query, lang }) =>
      pageOfRows(decidedTasks(user).filter(isOwn), query, task => drawTask(task, lang)),
  }
}
