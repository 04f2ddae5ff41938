/*
 * Describes the request to give one person another shift on one day. The constant shiftChange
 * covers an application that is already filed, for applicant and approver. To file a new one,
 * newShiftChange spreads that constant and adds a draft, a check and a form prefilled with the
 * person and the day. Its start and submit share an exchangeUuid through a closure, so each new
 * application needs its own call.
 */
import { attempt } from '@/common/loading'
import { getUUID } from '@/common/uuid'
import { loadStart, type WorkflowTask } from '@/components/workflow/task'
import { recallCall } from '../calls'
import type { ApplyDefinition, NewApplication, RequestDefinition } from '../definition'
import { fieldsOf, genericApprover } from '../genericRecord'
import ShiftChangeForm from './ShiftChangeForm.vue'
import ShiftChangeView from './ShiftChangeView.vue'

const KEY = 'appAdminscheduling'
const HOME = '/workflow/appAdminscheduling'

/** A person of the day list, and the day. */
export interface ShiftOfDay {
  employeeNo: string
  employeeName: string
  uuid: string
  department?: string
  /** "yyyy-MM-dd" */
  targetDate: string
}

/**
 * Holds the fields of the change without the person, so that emptyForm and newShiftChange can each
 * combine them with person data.
 */
const change = () => ({
  shiftDate: '',
  shiftPolicy: '',
  shiftPolicyName: '',
  oldShiftPolicyName: '',
  oldShiftPolicy: '',
  remark: '',
  attachment: '',
})

type Change = ReturnType<typeof change>

/** The person is the one whose shift changes. */
export interface ShiftChangeForm extends Change, Omit<ShiftOfDay, 'targetDate'> {}

export interface ShiftChangeDetail extends ShiftChangeForm {
  exchangeUuid?: string
  wfTaskComment?: string
  confirmationNote?: string
}

const emptyForm = (): ShiftChangeForm => ({ employeeNo: '', employeeName: '', uuid: '', ...change() })

/** The application as it was loaded; what its record leaves open comes from the task. */
function filed(detail: ShiftChangeDetail, task: WorkflowTask): object {
  // Used twice: as the fallback values and as the template handed to fieldsOf. In the result the
  // loaded fields are spread last and win over those from the task, so the order of the two
  // spreads matters.
  const record = {
    appId: task.appId,
    appStatus: '',
    bizTypeKey: task.processDefinitionKey,
    exchangeUuid: '',
    formKey: task.formKey,
    processInstance: task.processInstanceId,
    wfTaskApplyMode: task.wfTaskApplyMode,
    appResult: task.appresult,
    templateId: KEY,
    ...emptyForm(),
  }
  return { ...record, ...fieldsOf(detail, record) }
}

type Definition = Pick<RequestDefinition<ShiftChangeForm, ShiftChangeDetail>, 'processKey' | 'formKey' | 'titles' | 'form' | 'emptyForm' | 'applicant' | 'approver' | 'view'>

/** Another shift for one person's day. */
export const shiftChange: Definition = {
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'adminscheduling_adminscheduling', applicant: 'adminscheduling_adminscheduling', approver: 'adminscheduling_adminscheduling' },
  form: ShiftChangeForm,
  emptyForm,

  applicant: {
    load: ({ appId }) => ({ url: `${HOME}/getMyApply`, type: 'GET', data: { appId } }),
    read: detail => fieldsOf(detail, emptyForm()),
    isFixed: true,
    // The body is built from the loaded detail and the task; the form is not consulted, here or
    // when resubmitting.
    modify: ({ detail, task }) => ({ url: `${HOME}/modifyMyApply`, data: filed(detail, task) }),
    resubmit: ({ detail, task }) => ({ url: `${HOME}/reSubmitProcess`, data: filed(detail, task) }),
    recall: recallCall(`${HOME}/recall`, KEY),
  },

  approver: {
    ...genericApprover<ShiftChangeDetail>(`${HOME}/getMyApproval`, ({ detail }) => ({ confirmationNote: detail.confirmationNote })),
    agree: `${HOME}/approve`,
    reject: `${HOME}/reject`,
    confirm: `${HOME}/confirm`,
    rebut: `${HOME}/rebut`,
  },

  view: { more: ShiftChangeView, files: ({ attachment }) => attachment },
}

/** The same, to be filed for somebody of the day list. */
export function newShiftChange({ targetDate, ...person }: ShiftOfDay): ApplyDefinition {
  // Filled by start and read by submit. It remains empty until the start record has loaded, and
  // also if loading fails, so a submit in that state sends an empty exchangeUuid.
  let exchangeUuid = ''

  const draft: NewApplication<ShiftChangeForm> = {
    button: 'adminscheduling_update-schedul',
    // Two people may be involved: employeeNo comes from the draft, while the principal fields name
    // the person in the form, whose shift changes.
    submit: ({ form, appId, employeeNo }) => ({
      url: `${HOME}/submitApply`,
      data: {
        appId,
        bizTypeKey: KEY,
        employeeNo,
        principalEmployeeNo: form.employeeNo,
        principalEmployeeName: form.employeeName,
        attachment: form.attachment,
        remark: form.remark,
        shiftDate: form.shiftDate,
        shiftPolicy: form.shiftPolicy,
        shiftPolicyName: form.shiftPolicyName,
        oldShiftPolicy: form.oldShiftPolicy,
        oldShiftPolicyName: form.oldShiftPolicyName,
        exchangeUuid,
        formKey: KEY,
      },
    }),
  }

  return {
    ...shiftChange,
    // The form waits for nothing, and works without a start record too.
    async start() {
      // Not awaited, so start resolves at once with an empty record and the form can open. The
      // loaded record itself is not used; its success merely decides whether a uuid is drawn.
      void attempt(loadStart(KEY)).then(({ loaded }) => exchangeUuid = loaded ? getUUID() : '')
      return {}
    },
    // The later spreads fill in the blanks: a person "E1001" with targetDate "2026-05-04" opens
    // with employeeNo "E1001" and shiftDate "2026-05-04". The targetDate itself was split off
    // above and does not enter the form.
    emptyForm: () => ({ ...emptyForm(), ...person, shiftDate: targetDate }),
    filesField: 'attachment',
    // The new shift is the one field demanded here; remark and attachment may stay empty.
    check: (form: ShiftChangeForm) => form.shiftPolicy ? undefined : 'adminscheduling_choose-schedul',
    draft,
  }
}
