import { departmentOf, type Employee, nameOf } from '../company/people'
import { type Call, flag, type Handler, ok, refuse } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { APPLICANT_STEP, applicationById, applicationByInstance, earlierNodes, isChangeable, isUnderWay, mayRead, rulesOf, taskFor } from './engine'
import { allProcesses, type Application, type ProcessDefinition, type Task } from './process'
import { applicantStep, statuses } from './wording'

const START_STEP = 'start'
const idOf = (process: ProcessDefinition) => `${process.key}:1`

/** The node at which a request begins. */
export const startNode = (process: ProcessDefinition) =>
  ({ processDefinitionId: idOf(process), taskDefKey: START_STEP, formKey: process.formKey })

export function startRecord({ processDefinitionId }: Record<string, string>, lang: Lang) {
  const process = allProcesses().find(process => idOf(process) === processDefinitionId)
  return process && {
    ...startNode(process),
    showname: process.key,
    applyname: process.formKey,
    applyTaskDefKey: '',
    processDefinitionKey: process.key,
    type: inLang(process.name, lang),
  }
}

/** What the head of a request's page says about it. */
export function headerOf({ applicant, process, status }: Application, lang: Lang) {
  const { text, color } = statuses[status]
  return {
    employeeNo: applicant.employeeNo,
    employeeName: nameOf(applicant, lang),
    department: departmentOf(applicant, lang),
    uuid: applicant.photo,
    type: inLang(process.name, lang),
    appStatusLang: inLang(text, lang),
    appstatusColor: color,
  }
}

/**
 * Answers a feature's own details call, for applicant and approver alike: the form, the head of the page,
 * and what the feature adds. `task` is the reader's own, as the address names it.
 */
export const detailOf = <Form extends object>(
  process: ProcessDefinition<Form>,
  extra: (application: Application<Form>, call: Call, task?: Task) => object = () => ({}),
): Handler => (call) => {
  const { user, query, lang } = call
  const application = applicationById(query.appId) ?? applicationByInstance(query.processInstance ?? query.processInstanceId)
  if (application?.process.key !== process.key || !mayRead(user, application))
    return refuse('workflow_not-found')
  return ok({
    ...application.form,
    ...headerOf(application, lang),
    ...extra(application as Application<Form>, call, taskFor(user, application, query.taskId)),
  })
}

function applicantFlags(application: Application) {
  return {
    taskId: '',
    taskDefKey: APPLICANT_STEP,
    isReSubmit: flag(application.status === 'Rebut'),
    isRecall: flag(isUnderWay(application)),
    isChange: flag(isChangeable(application)),
    isUrge: flag(application.status === 'Processing'),
    isApprove: 0,
    isReject: 0,
    isConfirm: 0,
    isRebut: 0,
    isCommentEmpty: 1,
    isCusRebut: 0,
  }
}

function approverFlags(user: Employee, application: Application, taskId?: string) {
  const task = taskFor(user, application, taskId)
  const rules = task?.isOpen ? rulesOf(task, application) : undefined
  return {
    taskId: task?.taskId ?? '',
    taskDefKey: task?.node.key ?? '',
    isReSubmit: 0,
    isRecall: 0,
    isChange: 0,
    isUrge: 0,
    isApprove: flag(!!rules?.agree),
    isReject: flag(!!rules?.reject),
    isConfirm: flag(!!rules && !!task?.node.confirms),
    isRebut: flag(!!rules),
    isCommentEmpty: flag(!rules?.needsOpinion),
    isCusRebut: flag(!!rules?.choosesStep),
    // Tells a step that records something from those that only decide.
    appstatus: task?.node.record ? 'Operationing' : application.status,
    // Absent while the user may still act.
    taskApproveOpera: task?.isOpen ? undefined : task?.decision?.kind ?? '',
  }
}

/** An application as the user's side of it sees it. */
export function taskRecord(user: Employee, application: Application, lang: Lang, taskId?: string) {
  const { appId, processInstanceId, process, status } = application
  return {
    ...headerOf(application, lang),
    ...(application.applicant === user ? applicantFlags(application) : approverFlags(user, application, taskId)),
    appId,
    processInstanceId,
    processDefinitionId: idOf(process),
    processDefinitionKey: process.key,
    applyTaskDefKey: START_STEP,
    formKey: process.formKey,
    applyname: process.formKey,
    appresult: isUnderWay(application) ? 'UC' : 'C',
    appStatus: status,
    isCusRebutApply: 1,
    wfTaskApproveMode: '',
    wfTaskApplyMode: '',
    workflowSelfApplyRuleDto: { formKey: process.formKey },
  }
}

const findNode = ({ processDefinitionId, taskDefKey }: Record<string, string>) =>
  allProcesses().find(process => idOf(process) === processDefinitionId)?.nodes.find(({ key }) => key === taskDefKey)

/** The operations that a step knows; the flags of the task hide what is not allowed at the moment. */
export function operationRule(query: Record<string, string>) {
  const known: Record<string, string[]> = {
    [START_STEP]: ['TemporaryStorage', 'start'],
    [APPLICANT_STEP]: ['Cancel', 'Modify', 'start', 'Urging'],
  }
  const node = findNode(query)
  const operations = known[query.taskDefKey] ?? (node ? [...(node.confirms ? ['Confirm'] : ['reject', 'agree']), 'Rebut'] : [])
  return { ruleJson: JSON.stringify(operations.map(operation => ({ operation, show: true }))) }
}

export function fieldRules(query: Record<string, string>) {
  const fields = Object.entries(findNode(query)?.fields ?? {})
  return { formValue: JSON.stringify(fields.map(([key, attr]) => ({ key, attr }))) }
}

/** The steps that a request can go back to, the nearest last. */
export const stepsBack = (application: Application, lang: Lang) => [
  { taskDefKey: APPLICANT_STEP, taskDefValue: `${inLang(applicantStep, lang)} · ${nameOf(application.applicant, lang)}` },
  ...earlierNodes(application).map(({ key, name }) => ({ taskDefKey: key, taskDefValue: inLang(name, lang) })),
]
