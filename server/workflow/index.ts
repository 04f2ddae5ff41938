/*
 * Registers the shared workflow routes as one feature together with their texts. The list and
 * generic calls are spread in first, and the handlers written here add the detail, rule, timeline
 * and reminder calls. The detail handlers find a process, an application or a task from the query,
 * then hand it to a builder that shapes the answer. Where an application's content is shown,
 * `mayRead` has to agree before the builder runs.
 */
import { departmentOf, employeeByNo, nameOf } from '../company/people'
import { defineFeature, type Handler, ok, refuse } from '../kit/feature'
import { unwrap } from '../kit/handover'
import { fieldRules, operationRule, startNode, startRecord, stepsBack, taskRecord } from './detail'
import { applicationById, applicationByInstance, mayRead, remind, taskById } from './engine'
import { genericCalls } from './generic'
import { listCalls } from './lists'
import { processByKey } from './process'
import { texts } from './texts'
import { approverList, timelineOf } from './timeline'

const startOf: Handler = ({ query }) => {
  const process = processByKey(query.processDefinitionKey)
  return process ? ok(startNode(process)) : refuse('workflow_not-found')
}

defineFeature({
  texts,

  routes: {
    ...listCalls,
    ...genericCalls,

    'GET /workflow/workflow/getMbInitDetail': startOf,
    'GET /workflow/workflow/getInitDetail': startOf,

    'GET /workflow/workflow/getStartDetail': ({ query, lang }) => {
      // The parameters come packed in the one query value `decrypt`, so they are unwrapped before
      // a record can be built from them.
      const record = startRecord(unwrap(query.decrypt), lang)
      return record ? ok(record) : refuse('workflow_not-found')
    },

    'GET /workflow/workflow/getBusDetail': ({ user, query, lang }) => {
      const { appId, taskId } = unwrap(query.decrypt)
      const application = applicationById(appId)
      // An unknown application and one the user may not read get the same refusal, so the answer
      // does not tell which it was.
      return application && mayRead(user, application) ? ok(taskRecord(user, application, lang, taskId)) : refuse('workflow_not-found')
    },

    'GET /workflow/workflow/getMbOperationRule': ({ query }) => ok(operationRule(query)),

    'GET /workflow/workflow/getFormRule': ({ query }) => ok(fieldRules(query)),

    'GET /workflow/workflow/getRebutTaskDefKey': ({ user, query, lang }) => {
      const application = applicationByInstance(query.processInstance)
      return application && mayRead(user, application) ? ok(stepsBack(application, lang)) : refuse('workflow_not-found')
    },

    'GET /workflow/workflow/getMbProcessApprovalDetail': ({ user, query, lang }) => {
      const application = applicationByInstance(query.processInstanceId)
      return application && mayRead(user, application) ? ok(timelineOf(application, lang)) : refuse('workflow_not-found')
    },

    'GET /workflow/workflow/getMbCheckList': ({ user, query, lang }) => {
      const found = taskById(query.taskMessageUuid)
      // The task is found together with its application, because the right to read is judged on
      // the application and not on the task.
      return found && mayRead(user, found.application) ? ok(approverList(found.task, lang)) : refuse('workflow_not-found')
    },

    'GET /workflow/workflow/getEmployeBaseInfo': ({ query, lang }) => {
      const person = employeeByNo(query.employeeNo)
      // The answer is a list even for one person, and an unknown number gives an empty list
      // instead of a refusal.
      return ok(person ? [{ employeeName: nameOf(person, lang), departmentName: departmentOf(person, lang), uuid: person.photo }] : [])
    },

    'POST /workflow/workflow/urgingEmail': ({ user, body }) => remind(user, body.processInstanceId),
  },
})
