/*
 * Turns leave applications into flat rows in the reader's language. applicationRow shows one
 * application with a line on who holds it or who decided last; approvalRow shows one task of an
 * approver together with the applicant. Both spread periodOf first, so type, length and period
 * come out alike. An approval row then takes one of two shapes: a decided task tells when it was
 * decided, an open one how long it has waited and which actions its rules allow.
 */
import { departmentOf, nameOf } from '../company/people'
import { flag } from '../kit/feature'
import { addDays, dayOf, minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { rulesOf, type TaskOfUser } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { waitedFor } from '../workflow/rows'
import { waitSince } from '../workflow/timeline'
import { decidedBy, statuses, steps } from '../workflow/wording'
import { type LeaveForm, leaveTypeByCode, unitNames } from './types'

/**
 * Cuts the stored text by position: "2025-03-10 09:00:00.0" gives "2025-03-10" and "09:00:00",
 * leaving out the ".0". An empty date gives empty parts. The leave code must be one of leaveTypes,
 * or reading the name throws.
 */
function periodOf({ leaveCode, startDate, endDate, length }: LeaveForm, lang: Lang) {
  const type = leaveTypeByCode(leaveCode)!
  return {
    leaveCodeName: inLang(type.name, lang),
    leaveCount: length,
    leaveUnitName: inLang(unitNames[type.unit], lang),
    startDate: startDate.slice(0, 10),
    startTime: startDate.slice(11, 19),
    endDate: endDate.slice(0, 10),
    endTime: endDate.slice(11, 19),
  }
}

/** Who has the application now, or who had the last word. */
function approvalLine(application: Application<LeaveForm>, lang: Lang) {
  const waiting = waitedFor(application, lang)
  // Several people can hold it at once: their names are joined, while the other fields come from
  // the first entry.
  if (waiting.length > 0)
    return { ...waiting[0], approverName: waiting.map(({ employeeName }) => employeeName).join(', ') }
  // With nobody waiting, the last history entry counts, so the history must not be empty here.
  const { by } = application.history.at(-1)!
  return { prefix: inLang(decidedBy.prefix, lang), approverName: nameOf(by, lang), suffix: inLang(decidedBy.suffix, lang) }
}

export function applicationRow(application: Application<LeaveForm>, lang: Lang) {
  const { text, color } = statuses[application.status]
  return {
    ...periodOf(application.form, lang),
    ...approvalLine(application, lang),
    appId: application.appId,
    taskId: '',
    processInstance: application.processInstanceId,
    appStatus: inLang(text, lang),
    appStatusColor: color,
  }
}

/** Ending of the message key that says when a task was decided. */
function whenDecided(at: Date, now = new Date()): string {
  if (dayOf(at) === dayOf(now))
    return 'decided-today'
  // Compares calendar days, not hours: at 09:00, a decision made at 23:00 the evening before is
  // already "yesterday".
  if (dayOf(at) === dayOf(addDays(now, -1)))
    return 'decided-yesterday'
  return at > addDays(now, -7) ? 'decided-this-week' : 'decided-earlier'
}

export function approvalRow({ application, task }: TaskOfUser, lang: Lang) {
  const { applicant, startedAt, status } = application
  const { waitDay, waitHour, waitMinute } = waitSince(task.createdAt)
  const rules = rulesOf(task, application)
  // A decided task shows its own decision, even while the application as a whole is still under
  // way.
  const { text, color } = task.decision ? steps[task.decision.kind] : statuses[status]
  return {
    ...periodOf(application.form as LeaveForm, lang),
    appId: application.appId,
    taskId: task.taskId,
    processInstance: application.processInstanceId,
    employeeName: nameOf(applicant, lang),
    employeePhoto: applicant.photo,
    department: departmentOf(applicant, lang),
    applyDate: minuteOf(startedAt),
    shiftDate: '',
    appStatus: inLang(text, lang),
    appStatusColor: color,
    ...(task.decision
      ? { downTime: whenDecided(task.decision.at) }
      : {
          stayTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute },
          isAgree: flag(rules.agree),
          isReject: flag(rules.reject),
          isOptionEmpty: flag(rules.fromList),
        }),
  }
}
