import type { Component } from 'vue'
import type { DetailLine } from '@/common/applyDetail'
import type { Side } from '@/common/formRoutes'
import type { RequestOptions } from '@/common/request'
import type { RemarkedFile } from '@/components/files/QorvFileUpload2.vue'
import type { Status } from '@/components/workflow/StatusTag.vue'
import type { WorkflowTask } from '@/components/workflow/task'

/** Under way or completed, as the server asks for it. */
export type AppResult = 'UC' | 'C'

/** What an applicant does with a form. */
export type Filing = 'submit' | 'modify' | 'resubmit' | 'recall'
/** What an approver can say from a list; the task's own page also confirms. */
export type Decision = 'agree' | 'reject'
export type Approval = Decision | 'confirm'

/** Who asks, and for what: stands on top of an application. */
export interface Applicant {
  uuid?: string
  employeeNo?: string
  employeeName?: string
  department?: string
  /** The kind of request, or what it comes to. */
  type: string
  status?: Status
}

/** A new application while it is written. */
export interface Draft<Form> {
  form: Form
  /** The server's record of the process that is to be started. */
  start: WorkflowTask
  /** Empty until the server knows a draft, or the application. */
  appId: string
  employeeNo: string
}

/** An application that exists, as its applicant sees it. */
export interface Existing<Form, Detail> {
  form: Form
  detail: Detail
  task: WorkflowTask
}

/** A task before its approver. */
export interface Decided<Detail, Input> {
  detail: Detail
  task: WorkflowTask
  opinion: string
  /** What the approver has filled in besides. */
  input: Input
}

/** What a page of an application is told; features add what their pages need. */
export interface TaskRef { appId?: string, [name: string]: unknown }

/** The page that shows a row, and what it is told. */
interface Opens {
  /** The definition's own when absent. */
  formKey?: string
  taskRef: object
}

/** A row of the user's own applications. */
export interface ApplicationRow extends Opens {
  heading: string
  lines: DetailLine[]
  /** "Waiting for … to approve". */
  waiting?: { prefix: string, names: string, suffix: string }
  status: Status
}

/** A row of what the user has to decide, or has decided. */
export interface ApprovalRow extends Opens {
  uuid: string
  employeeName: string
  type: string
  /** The application's day, and how long it waits or when it was decided. */
  dates: string[]
  lines: DetailLine[]
  status: Status
  /** The buttons on the row. */
  canAgree: boolean
  canReject: boolean
  /** Whether the row can be chosen for a batch; the buttons have no say in it. */
  canSelect: boolean
  /** Whether "select all" takes a row that can be chosen; yes when absent. */
  isInAll?: boolean
  /** The bodies of a decision on this row alone, and as one of a batch. */
  decision: object
  batchItem: object
  /** Without this a chosen row is left out of the batch. */
  isInBatch?: (decision: Decision) => boolean
}

interface Page { total: number, shown: number, lastCount: number }

/** A paged list of the server and the rows that it makes. */
interface Rows<Query, Row> {
  call(query: Query, page: number): RequestOptions
  /** Whether the server has more. */
  hasMore?(page: Page): boolean
  row(record: object, query: Query): Row
}

export interface Search {
  /** The message key in the empty field. */
  placeholder: string
  /** Searches this long after the last key, in ms; without it only on the glyph or the keyboard's own key. */
  delay?: number
  /** The same while rows are being chosen for a batch. */
  batchDelay?: number
}

export interface ApplicationsQuery { appResult: AppResult, year: string, start: WorkflowTask, search: string }
export interface ApprovalsQuery { start: WorkflowTask, search: string }

/** A message key, or the ready text from a function. */
type Title<Shown> = string | ((shown: Shown) => string)

/** What a component in `view.more` is given. */
export interface MoreProps<Detail = object> { detail: Detail, task: WorkflowTask, side: Side }

/** Where `complete` stands: a new application, or one side of an existing one. `isForm` when it opens to be changed. */
export interface LoadContext { side: 'start' | Side, task: WorkflowTask, isForm?: boolean }

interface Identity {
  processKey: string
  /** Finds the pages of the feature and names its hand-over keys. */
  formKey: string
  titles: {
    hub: Title<{ start?: WorkflowTask, tab: number }>
    applicant?: Title<{ detail?: object, task?: WorkflowTask }>
    approver?: Title<{ detail?: object, task?: WorkflowTask }>
  }
  /** Where the feature starts its process by a call of its own. */
  start?(): Promise<WorkflowTask | undefined>
  /** Opens a row of the lists, where its page does not go by the form key. */
  open?(side: Side, taskRef: object): unknown
  /**
   * A second call after each load of a draft or an application: names of types, rules of fields.
   * The record that it gives takes the place of the first; without one the load has failed.
   */
  complete?(data: object, context: LoadContext): Promise<object | undefined>
}

/** The form, for a new application and for a change. */
interface Written<Form extends object> {
  /**
   * Draws the fields of a `Form`, its model. It also gets `task` (the start record or the task), `isStored` for an
   * application that exists, and `answered`, which rises when the server has answered a submit, a refusal too.
   * The form may hold what no body sends.
   */
  form: Component
  emptyForm(employeeNo: string): Form
  /** The field with attached files, as their uuids joined by ",". A form with more than that draws them itself. */
  filesField?: string
  /** Marks the files as required. */
  needsFiles?: boolean
  /** Fields that the user sets for this visit and no server holds: a change that is begun again finds them as they were. */
  visitFields?: string[]
  /** The field with the people to inform, as employee numbers joined by ",". Without it nobody is. */
  peopleField?: string
  /** The first thing that is missing or wrong, as a message key. */
  check?(form: Form, filing: Filing): string | undefined
  /** What was begun and not closed, as a message key: until then nothing is sent, not even a draft. */
  unfinished?(form: Form): string | undefined
  /** Tells what is wrong in a dialog instead of in passing. */
  checksInDialog?: boolean
  /** The question before an operation, where it is not the usual one. */
  question?(filing: Filing, form: Form): string | undefined | Promise<string | undefined>
}

export interface NewApplication<Form extends object> {
  /** Without it the form opens empty. */
  load?(draft: Draft<Form>): RequestOptions
  /** The fields that the server holds. What the user has typed since the last load stays over them. */
  read?(data: object, draft: Draft<Form>): Partial<Form>
  /** Without it there are no drafts. */
  save?(draft: Draft<Form>): RequestOptions
  submit(draft: Draft<Form>): RequestOptions
  /** Asks whether to submit before anything is checked. */
  asksFirst?: boolean
  /** The message key of the one button that there is, whatever the process allows. */
  button?: string
  /** The reference of the new application; by default its `appId`. */
  submitted?(data: unknown, draft: Draft<Form>): TaskRef
  /** What the user has just asked for, or a text; by default a line of thanks. */
  receipt?(draft: Draft<Form>, message: string): DetailLine[] | string
  /** Where it goes from a saved draft or a closed receipt; by default a page back. */
  leave?(after: 'save' | 'submit'): unknown
}

export interface ApplicantSide<Form extends object, Detail extends object> {
  /** `isAgain` once the record was shown, to change what is stored now. */
  load(task: WorkflowTask, isAgain: boolean): RequestOptions
  /** The form's fields from the stored application. */
  read(detail: Detail, task: WorkflowTask): Partial<Form>
  modify(existing: Existing<Form, Detail>): RequestOptions
  resubmit(existing: Existing<Form, Detail>): RequestOptions
  recall(existing: Existing<Form, Detail>): RequestOptions
  /**
   * Draws what can be changed where the application is read; no other form opens then. Its model is the `Form`,
   * and it also gets `detail`, `task` and `answered`.
   */
  form?: Component
  /** Nothing can be changed: what is sent once more is what was loaded. */
  isFixed?: boolean
  /** A message key that stands before the server's reason when a change is refused. */
  refusal?: string
  /** Reminds the approvers without asking the user first. */
  urgesAtOnce?: boolean
  /** Message keys in place of the server's own words. */
  success?: Partial<Record<Filing, string>>
}

export interface ApproverSide<Detail extends object, Input extends object> {
  load(task: WorkflowTask): RequestOptions
  /** The opinion that is stored with the task; by default the record's `wfTaskComment`. */
  opinion?(detail: Detail): string | undefined
  /** Draws what the approver fills in; its model is the `Input`. It also gets `detail` and `task`. */
  form?: Component
  /** What the approver's form starts with; kept while the task is the same. */
  input?(detail: Detail, task: WorkflowTask): Input
  /** What speaks against a decision, as a message key. */
  check?(decided: Decided<Detail, Input>, approval: Approval): string | undefined
  /** The body of agree, reject and confirm. */
  body(decided: Decided<Detail, Input>, approval: Approval): object
  agree: string
  reject: string
  confirm: string
  rebut: string
  /** Changes the body that the action bar makes for sending back. */
  rebutBody?(body: object, decided: Decided<Detail, Input>): object
  /** Whether blanks count as an opinion where one is required. */
  acceptsBlanks?: boolean
  /** The server alone says whether an opinion is missing. */
  sendsWithoutOpinion?: boolean
  /** A refused decision leads back too. */
  leavesWhenRefused?: boolean
  /** The question before a decision, where it is not the usual one. */
  question?(approval: Approval, decided: Decided<Detail, Input>): string | undefined | Promise<string | undefined>
  success?: Partial<Record<Approval, string>>
}

/** What both detail pages show. */
export interface View<Detail extends object> {
  applicant?(detail: Detail, task: WorkflowTask, side: Side): Applicant
  /** Those without a value are left out. */
  lines?(detail: Detail, task: WorkflowTask): DetailLine[]
  /** Whatever else there is to read, with `MoreProps`. */
  more?: Component
  /** Uuids of attached files, joined by ",", or files with a remark each. */
  files?(detail: Detail): string | RemarkedFile[] | undefined
  people?(detail: Detail): string | undefined
}

/** The user's own applications, year by year. */
export interface Applications extends Rows<ApplicationsQuery, ApplicationRow> {
  years(appResult: AppResult, start: WorkflowTask): RequestOptions
  readYears(data: unknown, appResult: AppResult): string[]
  /** One answer holds the years of both sub-tabs, and serves both until the list is next asked for. */
  keepsYears?: boolean
  /** A tap on a year leaves the others open. */
  opensSeveral?: boolean
  search?: Search
}

export interface Approvals {
  /** Comes as a whole, unless `hasMore` says otherwise. */
  pending: Rows<ApprovalsQuery, ApprovalRow>
  done: Rows<ApprovalsQuery, ApprovalRow>
  search?: Search
  /** One of the lists alone. */
  only?: 'pending' | 'done'
  /** Counts the pending rows that have been loaded, whatever the server's total. */
  countsLoaded?: boolean
  /** The number of pending rows says what it counts. */
  saysItems?: boolean
  agree: string
  reject: string
  /** Without these nobody takes a batch: each of its rows is sent like a single one. */
  batchAgree?: string
  batchReject?: string
  /** Changes the body of a decision on one row, where agree and reject do not send the same. */
  rowBody?(body: object, decision: Decision): object
  /** The rows to choose from, where they are not those of `pending`. */
  batchList?: Rows<ApprovalsQuery, ApprovalRow>
  /** The body of a batch; by default the list of its items. */
  batchBody?(items: object[], decision: Decision): object
  /** Said when nothing is chosen. */
  nothingChosen?: string
  /** Notices only after the question that nothing is chosen. */
  asksFirst?: boolean
  /** A tap on a card opens nothing while rows are being chosen. */
  staysInBatch?: boolean
  /** Message keys in place of the server's own words, for one row and for a batch. */
  success?: Partial<Record<Decision, string>>
  batchSuccess?: Partial<Record<Decision, string>>
  /** Whoever comes back from a decided row sees what still waits. */
  returnsToPending?: boolean
  /** A refusal may mean that somebody else was quicker. */
  reloadsWhenRefused?: boolean
}

/**
 * A kind of request: its form, its calls and its rules. The hub, the applicant's page and the approver's page
 * are drawn from it, and each takes only its part.
 */
export interface RequestDefinition<Form extends object = object, Detail extends object = object, Input extends object = object>
  extends Identity, Written<Form> {
  /** The message key of the tab with the form, where it is not the usual one. */
  applyTab?: string
  draft: NewApplication<Form>
  applicant: ApplicantSide<Form, Detail>
  approver: ApproverSide<Detail, Input>
  view: View<Detail>
  applications: Applications
  approvals: Approvals
  /** The storage key in which another page leaves the number of the tab to open. */
  tabKey?: string
  /** Tabs between the form and the applications. */
  extraTabs?: { title: string, component: Component }[]
}

/** The hub has a tab for each part that is there. */
export type HubDefinition = Identity & Partial<RequestDefinition>
export type ApplyDefinition = Identity & Written<object> & Pick<RequestDefinition, 'draft'>
export type ApplicantDefinition = Identity & Written<object> & Pick<RequestDefinition, 'applicant' | 'view'>
export type ApproverDefinition = Identity & Pick<RequestDefinition, 'approver' | 'view'>

/** Gives a definition its types. */
export function defineRequest<Form extends object, Detail extends object, Input extends object = object>(
  definition: RequestDefinition<Form, Detail, Input>,
) {
  return definition
}
