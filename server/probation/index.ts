/*
 * Serves the approval of probations: lists of waiting and decided tasks, the detail of one
 * application, and the decisions on it. Both lists build their rows with rowOf, so a row looks the
 * same before and after a decision. What may be done with a task comes from the rules of its step
 * in process.ts, and the decisions themselves are left to the shared workflow handlers.
 */
import { departmentOf, nameOf } from '../company/people'
import { defineFeature, flag, ok } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { decidedTasks, isUnderWay, rulesOf, type TaskOfUser, waitingTasks } from '../workflow/engine'
import { batchDecision, byInstance, decision, eachByInstance, rebut } from '../workflow/handlers'
import { searchedTasks } from '../workflow/lists'
import { waitSince } from '../workflow/timeline'
import { statuses, steps } from '../workflow/wording'
import { optionName, type ProbationForm, probationOptions, probationProcess } from './process'
import { seedProbations } from './seed'
import { texts } from './texts'

/**
 * In milliseconds. Dividing by it and rounding down counts full days, so 36 hours after joining is
 * 1.
 */
const DAY = 86_400_000
/**
 * An empty day stays empty instead of becoming a bare time. "2031-02-03" becomes "2031-02-03
 * 00:00:00.0", and the team lead's step cuts it back to ten characters when it is sent in again.
 */
const midnight = (day: string) => day && `${day} 00:00:00.0`

/**
 * An empty newProbationDate means that the planned day still holds.
 */
const daysOf = ({ oldProbationDate, newProbationDate }: ProbationForm) =>
  ({ oldProbationDate: midnight(oldProbationDate), newProbationDate: midnight(newProbationDate) })

/**
 * The task can be absent or undecided; the comment is then empty.
 */
const detail = detailOf(probationProcess, ({ applicant, appId, processInstanceId, form, status }, { lang }, task) => ({
  ...daysOf(form),
  appId,
  processInstance: processInstanceId,
  bizTypeKey: probationProcess.key,
  level4Desc: departmentOf(applicant, lang),
  statustran: inLang(statuses[status].text, lang),
  color: statuses[status].color,
  joinDate: midnight(applicant.joined),
  hasHired: Math.floor((Date.now() - Date.parse(applicant.joined)) / DAY),
  probationOptionName: optionName(form.probationOption, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

function rowOf({ application, task }: TaskOfUser<ProbationForm>, lang: Lang) {
  const { appId, processInstanceId, applicant, startedAt, form, status } = application
  // Counts from when this task was created, while inputDate is when the application started.
  const { waitDay, waitHour, waitMinute } = waitSince(task.createdAt)
  // A decided task shows its own decision, even if the application has moved on since; an open one
  // shows the application's status.
  const { text, color } = task.decision ? steps[task.decision.kind] : statuses[status]
  // isOptionEmpty below is the reverse of needsOpinion. An extended probation with a changed day
  // needs an opinion and can't be approved from the list, so isOptionEmpty and isBatchApprove are
  // both 0.
  const rules = rulesOf(task, application)
  return {
    ...daysOf(form),
    appId,
    processInstance: processInstanceId,
    taskId: task.taskId,
    employeeName: nameOf(applicant, lang),
    uuid: applicant.photo,
    level5Desc: departmentOf(applicant, lang),
    probationOptionName: optionName(form.probationOption, lang),
    inputDate: `${minuteOf(startedAt)}:00.0`,
    stayTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute },
    statusTran: inLang(text, lang),
    color,
    appResult: isUnderWay(application) ? 'UC' : 'C',
    isShow: flag(task.isOpen),
    isAgree: flag(rules.agree),
    isReject: flag(rules.reject),
    isOptionEmpty: flag(!rules.needsOpinion),
    isBatchApprove: flag(rules.fromList),
  }
}

// Single decisions go through byInstance and batches through eachByInstance. Only the last step,
// where the team lead takes note of an extension, is meant for confirm.
defineFeature({
  texts,
  seed: seedProbations,

  routes: {
    'GET /biz/mbperiod/findUCProcess': searchedTasks(waitingTasks, probationProcess, rowOf),
    'GET /biz/mbperiod/findCProcess': searchedTasks(decidedTasks, probationProcess, rowOf),
    'GET /biz/mbperiod/findByProcessInstance': detail,
    'GET /biz/mbperiod/findProbationOption': ({ lang }) => ok(Object.keys(probationOptions).map(key =>
      ({ probation_option_key: key, probation_option_name: optionName(key, lang) }))),

    'POST /biz/mbperiod/mbApprove': byInstance(decision('agree')),
    'POST /biz/mbperiod/mbReject': byInstance(decision('reject')),
    'POST /biz/mbperiod/batchApprove': eachByInstance(batchDecision('agree')),
    'POST /biz/mbperiod/batchReject': eachByInstance(batchDecision('reject')),
    'POST /biz/period/confirm': byInstance(decision('confirm')),
    'POST /biz/period/back': rebut,
  },
})
