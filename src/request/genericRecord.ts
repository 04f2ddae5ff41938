/*
 * Builds the requests by which a form is saved, submitted, changed and decided on through the
 * shared workflow addresses. The form travels inside bizData under the process key, and fieldsOf
 * takes it out again when a record is read. A new application gets its ids from the start of the
 * request, a stored one from its task. The caller has to add the applicant's load, which
 * genericRecord leaves out of its result.
 */
import { getUUID } from '@/common/uuid'
import type { WorkflowTask } from '@/components/workflow/task'
import { approvalRecord, recallCall } from './calls'
import type { ApplicantSide, ApproverSide, Decided, Draft, Existing, NewApplication } from './definition'

/**
 * Lets exchangeUuid be read from a detail whose type does not declare it.
 */
interface Fields { [name: string]: unknown }

/**
 * A new application calls block with the form alone, so an implementation must manage without
 * detail and task.
 */
interface RecordOptions<Form, Detail> {
  /** What is stored under the process key; by default the form. */
  block?(form: Form, detail?: Detail, task?: WorkflowTask): object
  /** What stands beside `bizData`. */
  beside?(form: Form): object
}

/**
 * Keeps 0, which is a real entry in a number field; false, "", null and undefined count as empty.
 */
const hasValue = (value: unknown) => value === 0 || Boolean(value)

/** The values of a stored record that a form has fields for; empty ones leave the form's defaults. */
export function fieldsOf<Form extends object>(record: object | undefined, empty: Form): Partial<Form> {
  // With the fields a = 1 and b = "x", a record of a = 0, b = "" and c = 5 yields just a = 0: b is
  // empty and c is no field of the form.
  const stored = Object.entries(record ?? {}).filter(([name, value]) => name in empty && hasValue(value))
  return Object.fromEntries(stored) as Partial<Form>
}

/** The calls of a feature whose form the workflow itself stores, under the feature's process key. */
export function genericRecord<Form extends object, Detail extends object>(
  key: string,
  emptyForm: (employeeNo: string) => Form,
  { block = form => form, beside = () => ({}) }: RecordOptions<Form, Detail> = {},
): { draft: NewApplication<Form>, applicant: Omit<ApplicantSide<Form, Detail>, 'load'> } {
  // The body for saving and for submitting, which differ in exchangeUuid. What beside returns is
  // spread last and can replace a key above it.
  const body = ({ form, start, appId, employeeNo }: Draft<Form>, exchangeUuid: string) => ({
    appId,
    appStatus: '',
    bizTypeKey: start.showname,
    exchangeUuid,
    formKey: start.applyname,
    employeeNo,
    bizData: { [key]: block(form) },
    ...beside(form),
  })

  // Modify and resubmit send this same body. Ids and modes come from the task; exchangeUuid comes
  // from the loaded detail, so the application keeps the one it has.
  const stored = ({ form, detail, task }: Existing<Form, Detail>) => ({
    appId: task.appId,
    appStatus: '',
    bizTypeKey: task.processDefinitionKey,
    exchangeUuid: (detail as Fields).exchangeUuid,
    formKey: task.formKey,
    processInstance: task.processInstanceId,
    wfTaskApplyMode: task.wfTaskApplyMode,
    appResult: task.appresult,
    templateId: key,
    bizData: { [key]: block(form, detail, task) },
    ...beside(form),
  })

  return {
    draft: {
      load: ({ start }) => ({ url: '/workflow/workflowTemp/getTempData', type: 'GET', data: { bizTypeKey: start.showname } }),
      // The empty form serves only for its field names here. Without a stored block the result is
      // empty.
      read: (data: { bizData?: Record<string, object> }, { employeeNo }) => fieldsOf(data.bizData?.[key], emptyForm(employeeNo)),
      // A draft is saved with an empty exchangeUuid; submitting makes a new one.
      save: draft => ({ url: '/workflow/workflowTemp/tempDeposit', data: body(draft, '') }),
      // The employee number is added to a copy of the form, so block and beside see it too while
      // the draft itself stays unchanged.
      submit: draft => ({
        url: '/workflow/workflowTemp/submit',
        data: body({ ...draft, form: { ...draft.form, employee_no: draft.employeeNo } }, getUUID()),
      }),
    },
    applicant: {
      // The fields lie directly in the detail here, not under bizData as in a draft.
      read: detail => fieldsOf(detail, emptyForm('')),
      modify: existing => ({ url: '/workflow/workflowTemp/modify', data: stored(existing) }),
      resubmit: existing => ({ url: '/workflow/workflowTemp/reSubmitProcess', data: stored(existing) }),
      recall: recallCall('/workflow/workflowTemp/recall', key),
    },
  }
}

/** The approver's side of such a request, with what a feature adds to each decision. */
export const genericApprover = <Detail extends { wfTaskComment?: string }, Input extends object = object>(
  loadUrl: string,
  extra: (decided: Decided<Detail, Input>) => object,
): ApproverSide<Detail, Input> => ({
  load: approvalRecord(loadUrl),
  // What extra returns comes last, so a feature can add keys or replace the common ones, the
  // opinion included.
  body(decided) {
    const { task: { processInstanceId, appId, taskId, applyname, wfTaskApproveMode }, opinion } = decided
    return {
      processInstance: processInstanceId,
      appId,
      wfTaskComment: opinion,
      taskId,
      templateId: applyname,
      wfTaskApproveMode,
      ...extra(decided),
    }
  },
  agree: '/workflow/workflowTemp/approve',
  reject: '/workflow/workflowTemp/reject',
  confirm: '/workflow/workflowTemp/confirm',
  rebut: '/biz/Business/back',
  acceptsBlanks: true,
})
