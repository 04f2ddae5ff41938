/*
 * Turns card applications into the flat rows of two lists, one of applications and one of a user's
 * tasks. Both builders start from the same base row, then add wording in the caller's language and
 * how long something has waited. Nothing is stored or changed here.
 */
import { departmentOf, nameOf } from '../company/people'
import { flag } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { isUnderWay, rulesOf, type TaskOfUser } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { waitedFor } from '../workflow/rows'
import { waitSince } from '../workflow/timeline'
import { statuses, steps } from '../workflow/wording'
import type { CardForm } from './process'

/**
 * Dates are padded to one shape with fixed zeros: a form date of 2049-01-31 becomes "2049-01-31
 * 00:00:00.0".
 */
const rowOf = ({ appId, processInstanceId, startedAt, form, status }: Application<CardForm>) => ({
  appId,
  processInstance: processInstanceId,
  inputDate: `${minuteOf(startedAt)}:00.0`,
  dataType: form.dataType,
  cardDate: `${form.date} 00:00:00.0`,
  cardTimeOld: form.cardTimeOld,
  cardTimeNew: form.cardTimeNew,
  cardMachineKey: form.machine,
  appStatus: status,
})

export function applicationRow(application: Application<CardForm>, lang: Lang) {
  const { text, color } = statuses[application.status]
  return { ...rowOf(application), statusTran: inLang(text, lang), color, bizStatusDtoList: waitedFor(application, lang) }
}

export function approvalRow({ application, task }: TaskOfUser<CardForm>, lang: Lang) {
  const { applicant, status } = application
  const { waitDay, waitHour, waitMinute } = waitSince(task.createdAt)
  const rules = rulesOf(task, application)
  // A decided task shows its own decision, even while the application goes on; an open one shows
  // the application's status.
  const { text, color } = task.decision ? steps[task.decision.kind] : statuses[status]
  // appResult follows the whole application, so a task already decided can still carry 'UC'.
  return {
    ...rowOf(application),
    taskId: task.taskId,
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    level5Desc: departmentOf(applicant, lang),
    stayTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute },
    statusTran: inLang(text, lang),
    color,
    appResult: isUnderWay(application) ? 'UC' : 'C',
    isCommentEmpty: flag(!rules.needsOpinion),
    isBatchApprove: flag(rules.fromList),
    isApprove: flag(rules.agree),
    isReject: flag(rules.reject),
  }
}
