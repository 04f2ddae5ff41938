import type { Employee } from '../company/people'
import type { Lang, Text } from '../language'

/** What an approver may do with a task. */
export interface TaskRules {
  agree: boolean
  reject: boolean
  /** May be decided from a list, without opening the request. */
  fromList: boolean
  needsOpinion: boolean
  /** Sending back asks for the step to return to. */
  choosesStep: boolean
}

// Methods below, so that a definition knows its own form and the engine any.

export interface ProcessNode<Form extends object = object> {
  key: string
  name: Text
  /** Whoever of them acts first decides. */
  approvers(applicant: Employee, form: Form): Employee[]
  /** Only some requests pass this node. */
  when?(form: Form): boolean
  /** The approvers take note; there is nothing to agree or reject. */
  confirms?: boolean
  rules?(form: Form, at: Date): Partial<TaskRules>
  /** Fields that the approver fills in: "visible", "required" or "readonly". */
  fields?: Record<string, string>
  /** The form with what the approver filled in; what was not sent stays. */
  record?(form: Form, sent: Record<string, unknown>): Form
  /** Keys of everything that speaks against what the approver filled in. */
  check?(form: Form): string[]
}

/** A kind of request. */
export interface ProcessDefinition<Form extends object = object> {
  key: string
  /** The form's name in the app's table of pages. */
  formKey: string
  name: Text
  icon: string
  nodes: ProcessNode<Form>[]
  /** The form was drawn by an administrator, and the app opens it in the pages for such forms. */
  isDesigned?: boolean
  /** The to-do list decides on it by the calls for certificates. */
  isCertificate?: boolean
  /** Blanks count as an opinion where one is required, as on the approver's page. */
  acceptsBlanks?: boolean
  /** Where the to-do list sends its decisions; the shared calls when absent. */
  approveUrl?: string
  rejectUrl?: string
  /** The form to keep, from what the app sent. */
  read(sent: Record<string, unknown>, applicant: Employee): Form
  /** Keys of everything that speaks against the request. */
  check?(form: Form, applicant: Employee, appId: string): string[]
  /** Label and value of what an approver wants to know first. */
  summary(form: Form, lang: Lang): [label: string, value: string][]
  /** Members of a row in the shared lists, where they are more than the summary. */
  rowFields?(form: Form, lang: Lang, applicant: Employee): Record<string, string>
  /** Employee numbers of the people to inform, joined by ",". */
  informed?(form: Form): string
  /** Carries out what has been approved. */
  completed?(application: Application<Form>): void
}

export type Status = 'Processing' | 'Rebut' | 'Completed' | 'Reject' | 'Recall'
export type Decision = 'agree' | 'reject' | 'confirm'

/** One thing that somebody did with an application. */
export interface Step {
  kind: 'start' | 'modify' | 'resubmit' | 'recall' | 'rebut' | Decision
  by: Employee
  at: Date
  comment: string
}

export interface Task {
  taskId: string
  node: ProcessNode
  approvers: Employee[]
  createdAt: Date
  isOpen: boolean
  /** Absent while the task is open, and when the applicant took the request back. */
  decision?: Step
}

export interface Application<Form extends object = object> {
  appId: string
  processInstanceId: string
  process: ProcessDefinition
  applicant: Employee
  form: Form
  status: Status
  startedAt: Date
  tasks: Task[]
  history: Step[]
}

const processes = new Map<string, ProcessDefinition>()

export function defineProcess<Form extends object>(definition: ProcessDefinition<Form>): ProcessDefinition<Form> {
  processes.set(definition.key, definition)
  return definition
}

export const processByKey = (key: string) => processes.get(key)
export const allProcesses = () => [...processes.values()]
