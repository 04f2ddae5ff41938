import { type Call, type Handler, ok, pageOf } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { applicationsOf, decidedTasks, isUnderWay, type TaskOfUser, waitingTasks } from './engine'
import { allProcesses, type Application, type ProcessDefinition } from './process'
import { applicationRow, decidedApplicationRow, hubApplicationRow, hubApprovalRow, matches, todoRow } from './rows'
import { statuses } from './wording'

/** One page of the rows that are drawn, so that the others cost nothing. */
export function pageOfRows<Item, Row>(items: Item[], query: Record<string, string>, draw: (item: Item) => Row) {
  const page = pageOf(items, query.page, query.pageSize)
  return { ...page, data: (page.data as Item[]).map(draw) }
}

/** The year in which it was filed. */
export const yearOf = ({ startedAt }: Application) => String(startedAt.getFullYear())
export const yearsOf = (applications: Application[]) => [...new Set(applications.map(yearOf))]

/** The user's applications of one kind that are under way ("UC") or have ended ("C"). */
export const applicationsByResult = <Form extends object>({ user, query }: Pick<Call, 'user' | 'query'>, process?: ProcessDefinition<Form>) =>
  applicationsOf(user, process).filter(application => isUnderWay(application) === (query.appResult !== 'C'))

/** The years of both lists of applications in one answer. */
export const yearLists = <Form extends object>(process: ProcessDefinition<Form>): Handler => ({ user }) => ok({
  underwayApplyYearList: yearsOf(applicationsByResult({ user, query: { appResult: 'UC' } }, process)),
  completedApplyYearList: yearsOf(applicationsByResult({ user, query: { appResult: 'C' } }, process)),
})

/** The user's tasks that wait ("UC") or are decided ("C"), narrowed as the query says. */
function tasksOf({ user, query, lang }: Pick<Call, 'user' | 'query' | 'lang'>): TaskOfUser[] {
  const tasks = query.myapprovalstatus === 'C' ? decidedTasks(user) : waitingTasks(user)
  return tasks.filter(({ application }) =>
    (!query.processDefinitionKey || application.process.key === query.processDefinitionKey)
    && (!query.searchStr || matches(application, query.searchStr, lang)))
}

function groupsOf(tasks: TaskOfUser[], iconStyle: string, lang: Lang) {
  return allProcesses().flatMap((process) => {
    const count = tasks.filter(({ application }) => application.process.key === process.key).length
    return count ? [{ icon: `${process.icon}-${iconStyle}`, type: inLang(process.name, lang), count, processDefinitionKey: process.key }] : []
  })
}

/** "Processing" also holds what came back to the applicant, who has to see it first. */
const hasStatus = (application: Application, status: string) =>
  !status || application.status === status || (status === 'Processing' && isUnderWay(application))

interface Rows<Form extends object> {
  application: (application: Application<Form>, lang: Lang) => object
  approval: (task: TaskOfUser<Form>, lang: Lang) => object
}

/**
 * The lists of a feature that keeps them under a home of its own, such as "/biz/MbSeal/query": the years,
 * and on pages the user's applications of a year and the tasks. Rows are those of every hub unless it has others.
 */
export function homeCalls<Form extends object>(home: string, process: ProcessDefinition<Form>, rows: Partial<Rows<Form>> = {}): Record<string, Handler> {
  const { application: drawApplication = hubApplicationRow, approval: drawApproval = hubApprovalRow } = rows

  const applications = (appResult: string): Handler => ({ user, query, lang }) => {
    const found = applicationsByResult({ user, query: { appResult } }, process).filter(application =>
      (!query.year || yearOf(application) === query.year)
      && (!query.searchStr || matches(application, query.searchStr, lang)))
    return pageOfRows(found, query, application => drawApplication(application, lang))
  }

  const tasks = (myapprovalstatus: string): Handler => ({ user, query, lang }) => {
    const { searchStr } = query
    const found = tasksOf({ user, lang, query: { myapprovalstatus, searchStr, processDefinitionKey: process.key } }) as TaskOfUser<Form>[]
    return pageOfRows(found, query, task => drawApproval(task, lang))
  }

  return {
    [`GET ${home}ApplyYear`]: yearLists(process),
    [`GET ${home}UnderwayApplyList`]: applications('UC'),
    [`GET ${home}CompletedApplyList`]: applications('C'),
    [`GET ${home}ApprovePendingList`]: tasks('UC'),
    [`GET ${home}ApprovalCompletedList`]: tasks('C'),
  }
}

/** The waiting or the decided tasks of one process, for features that search by `queryCondition`. */
export const searchedTasks = <Form extends object>(
  tasksOf: typeof waitingTasks,
  process: ProcessDefinition<Form>,
  draw: (task: TaskOfUser<Form>, lang: Lang) => object,
): Handler => ({ user, query, lang }) => {
  const found = tasksOf(user).filter(({ application }) =>
    application.process.key === process.key && matches(application, query.queryCondition ?? '', lang)) as TaskOfUser<Form>[]
  return pageOfRows(found, query, task => draw(task, lang))
}

export const listCalls: Record<string, Handler> = {
  'GET /workflow/workflow/getMbAgentBusType': ({ lang }) =>
    ok(allProcesses().map(({ key, name }) => ({ TYPE: key, VALUE: inLang(name, lang) }))),

  'GET /workflow/workflow/getMbSelfAgent': call => pageOfRows(tasksOf(call), call.query, task => todoRow(task, call.lang)),

  'GET /workflow/workflow/getMbSelfAgentGroup': (call) => {
    const tasks = tasksOf(call)
    return ok({ groupList: groupsOf(tasks, call.query.iconType || 'M', call.lang), total: tasks.length })
  },

  'GET /workflow/workflow/getMbSelfApply': ({ user, query, lang }) => {
    const found = applicationsOf(user).filter(application =>
      hasStatus(application, query.appStatus)
      && (!query.type || application.process.key === query.type)
      && (!query.searchStr || matches(application, query.searchStr, lang)))
    return pageOfRows(found, query, application => applicationRow(application, lang))
  },

  'GET /workflow/workflow/getMbApplyAdvancedSearchInfo': ({ lang }) => ok({
    appstatus: Object.entries(statuses).map(([appstatus, { text }]) => ({ appstatus, appstatuslang: inLang(text, lang) })),
    type: allProcesses().map(({ key, name }) => ({ type: key, value: inLang(name, lang) })),
  }),

  'GET /workflow/workflow/getMbCommonSelfApply': ({ user, query, lang }) => {
    // Hubs that ask by the status alone also want to know who decided.
    const byStatus = !query.appResult
    const appResult = byStatus && query.appstatus === 'Completed' ? 'C' : query.appResult
    const found = applicationsByResult({ user, query: { appResult } }).filter(application =>
      application.process.key === query.processDefinitionKey && (!query.year || yearOf(application) === query.year))
    return pageOfRows(found, query, application => (byStatus ? decidedApplicationRow : hubApplicationRow)(application, lang))
  },

  'GET /workflow/workflow/getMbCommonSelfApproval': call => pageOfRows(tasksOf(call), call.query, task => hubApprovalRow(task, call.lang)),
}
