import type { Component } from 'vue'
import type { RequestOptions } from '@/common/request'
import type { DetailLine } from '@/common/applyDetail'
import type { Status } from '@/components/workflow/StatusTag.vue'
import type { WorkflowTask } from '@/components/workflow/task'

/** Under way or completed, as the server asks for it. */
export type AppResult = 'UC' | 'C'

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
  appId: string
  employeeNo: string
}

/** An application that exists, as its applicant sees it. */
export interface Existing<Form, Detail> {
  form: Form
  detail: Detail
  task: WorkflowTask
}

export type TaskRef = Partial<Record<'appId' | 'taskId' | 'processInstance', string>>

/** The page that shows a row, and what it is told. */
interface Opens {
  formKey: string
  taskRef: TaskRef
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
  canAgree: boolean
  canReject: boolean
  canSelect: boolean
  /** The bodies of a decision on this row alone, and as one of a batch. */
  decision: object
  batchItem: object
  /** Without this a chosen row is left out of the batch. */
  isInBatch?: (decision: Decision) => boolean
}

export type Decision = 'agree' | 'reject'

interface Page { total: number, shown: number, lastCount: number }

/** A paged list of the server and the rows that it makes. */
interface Rows<Query, Row> {
  call: (query: Query, page: number) => RequestOptions
  /** Whether the server has more; by default until the total is shown. */
  hasMore?: (page: Page) => boolean
  // Each feature's rows have fields of their own.
  row: (record: any) => Row // eslint-disable-line @typescript-eslint/no-explicit-any
}

/**
 * A kind of request: its form, its calls and its rules. The hub, the applicant's page and the approver's page
 * are drawn from it.
 */
export interface RequestDefinition<Form extends object = any, Detail extends object = any> { // eslint-disable-line @typescript-eslint/no-explicit-any
  processKey: string
  /** Finds the pages of the feature and names its hand-over keys. */
  formKey: string
  titles: { hub: string, applicant: string, approver: string }
  applyTab: string
  /** The storage key in which another page leaves the number of the tab to open. */
  tabKey?: string
  /** Tabs between the form and the applications. */
  extraTabs?: { title: string, component: Component }[]

  /** Draws the fields of a `Form`; used for a new application and for a change. */
  form: Component
  emptyForm: (employeeNo: string) => Form
  /** The field with the people to inform: employee numbers joined by ",". */
  peopleField: keyof Form & string
  /** The first thing that is missing or wrong, as a message key. */
  check?: (form: Form) => string | undefined

  draft: {
    load: (draft: Draft<Form>) => RequestOptions
    /** Lays a saved draft into the form. `loaded` is the form as the last load left it. */
    read: (draft: Draft<Form>, data: any, loaded: Form) => void // eslint-disable-line @typescript-eslint/no-explicit-any
    save: (draft: Draft<Form>) => RequestOptions
    submit: (draft: Draft<Form>) => RequestOptions
    /** Takes the ids of the new application. */
    submitted: (draft: Draft<Form>, data: any) => TaskRef // eslint-disable-line @typescript-eslint/no-explicit-any
    /** What the user has just asked for; by default a line of thanks. */
    receipt?: (draft: Draft<Form>) => DetailLine[]
  }

  applicant: {
    load: (task: WorkflowTask) => RequestOptions
    /** Fills the form from the stored application. */
    read: (form: Form, detail: Detail, task: WorkflowTask) => void
    modify: (existing: Existing<Form, Detail>) => RequestOptions
    resubmit: (existing: Existing<Form, Detail>) => RequestOptions
    recall: (existing: Existing<Form, Detail>) => RequestOptions
    /** Reminds the approvers without asking the user first. */
    urgesAtOnce?: boolean
  }

  approver: {
    load: (task: WorkflowTask) => RequestOptions
    /** The opinion that is stored with the task. */
    opinion: (detail: Detail) => string | undefined
    /** The body of agree, reject and confirm. */
    body: (detail: Detail, task: WorkflowTask, opinion: string) => object
    agree: string
    reject: string
    confirm: string
    rebut: string
    /** Whether blanks count as an opinion where one is required. */
    acceptsBlanks?: boolean
  }

  /** What both detail pages show. */
  view: {
    applicant: (detail: Detail, task: WorkflowTask) => Applicant
    lines: (detail: Detail) => DetailLine[]
    /** Uuids of attached files, joined by ",". */
    files?: (detail: Detail) => string | undefined
    people: (detail: Detail) => string | undefined
  }

  applications: Rows<{ appResult: AppResult, year: string, start: WorkflowTask }, ApplicationRow> & {
    years: (appResult: AppResult, start: WorkflowTask) => RequestOptions
    readYears: (data: any, appResult: AppResult) => string[] // eslint-disable-line @typescript-eslint/no-explicit-any
  }

  approvals: {
    /** Comes as a whole. */
    pending: { call: (start: WorkflowTask) => RequestOptions, row: Rows<WorkflowTask, ApprovalRow>['row'] }
    done: Rows<WorkflowTask, ApprovalRow>
    /** The message key of what stands behind the number of pending rows. */
    countUnit?: string
    agree: string
    reject: string
    batchAgree: string
    batchReject: string
  }

  /** Said by the detail pages when they are left, heard by the hub. */
  events: { applicant: string, approver: string, /** Empties the form. */ reset?: string }
}

/** Gives a definition its types. */
export function defineRequest<Form extends object, Detail extends object>(definition: RequestDefinition<Form, Detail>) {
  return definition
}
