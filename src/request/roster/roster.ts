/*
 * Supplies the form defaults, request calls and approval settings for a roster request, which is
 * filed for a month, an organisational unit and a position. A new application is sent through
 * newBody, which works from the draft alone; once a workflow task exists, storedBody combines the
 * form with that task and the loaded detail. Before most steps a shortfall check may put a
 * question to the user, but a recall and a rejection skip it.
 */
import { getDateToday } from '@/common/dates'
import { getUUID } from '@/common/uuid'
import { hasShortfall, type RosterQuery } from '@/components/shifts/rosterRows'
import type { WorkflowTask } from '@/components/workflow/task'
import type { Draft, RequestDefinition } from '../definition'
import { fieldsOf } from '../genericRecord'
import RosterForm from './RosterForm.vue'
import RosterView from './RosterView.vue'

const KEY = 'adminscheduling'
const HOME = '/workflow/adminscheduling'

/**
 * A function, so each new form takes its month from the current day: "2026-05-14" is cut to
 * "2026-05".
 */
const emptyForm = () => ({
  /** Empty until the server knows the application. */
  appId: '',
  remark: '',
  month: getDateToday().slice(0, 7),
  orgUnitName: '',
  position: '' as string | number,
  attachment: '',
})

export type RosterForm = ReturnType<typeof emptyForm>

/**
 * Beside the form fields, the record carries employee data that the form has no place for;
 * storedBody takes it from the loaded detail and sends it back.
 */
export interface RosterDetail extends RosterForm {
  employeeNo?: string
  realEmployeeNo?: string
  realUserId?: string
  wfTaskComment?: string
}

const readFields = (data: object) => fieldsOf(data, emptyForm())

/**
 * The appId comes from the draft, not from the form field of the same name. Each call draws a new
 * exchangeUuid, so a save and a later submit carry different ones.
 */
const newBody = ({ form, appId, employeeNo }: Draft<RosterForm>) => ({
  appId,
  bizTypeKey: KEY,
  remark: form.remark,
  exchangeUuid: getUUID(),
  formKey: KEY,
  month: form.month,
  orgUnitName: form.orgUnitName,
  position: form.position,
  employeeNo,
  attachment: form.attachment,
})

const storedBody = (form: RosterForm, { employeeNo, realEmployeeNo, realUserId }: RosterDetail, task: WorkflowTask) => ({
  appId: task.appId,
  bizTypeKey: KEY,
  remark: form.remark,
  month: form.month,
  orgUnitName: form.orgUnitName,
  position: form.position,
  employeeNo,
  attachment: form.attachment,
  processInstance: task.processInstanceId,
  wfTaskApplyMode: task.wfTaskApplyMode,
  realEmployeeNo,
  realUserId,
})

type Definition = Omit<RequestDefinition<RosterForm, RosterDetail>, 'applications' | 'approvals' | 'applyTab'>

/**
 * Gives the message key when the query has a shortfall and undefined otherwise, which stands for
 * "no question".
 */
const warn = async (query: RosterQuery, question: string) => await hasShortfall(query) ? question : undefined

/** The shifts of everybody who holds a position, for a month. */
export const roster: Definition = {
  processKey: KEY,
  formKey: KEY,
  titles: { hub: 'adminscheduling_adminscheduling', applicant: 'adminscheduling_adminscheduling', approver: 'adminscheduling_adminscheduling' },

  form: RosterForm,
  emptyForm,
  filesField: 'attachment',
  question: async (filing, form) => filing === 'recall' ? undefined : warn(form, 'adminscheduling_warn-tip'),

  draft: {
    load: ({ start }) => ({ url: `${HOME}/getLoadInitInfo`, type: 'GET', data: { bizTypeKey: start.showname } }),
    read: readFields,
    save: draft => ({ url: `${HOME}/tempDeposit`, data: newBody(draft) }),
    submit: draft => ({ url: `${HOME}/submitApply`, data: newBody(draft) }),
  },

  applicant: {
    load: ({ appId }) => ({ url: `${HOME}/getMyApply`, type: 'GET', data: { appId } }),
    // The task's appId is spread last, so it wins over whatever the loaded record holds.
    read: (detail, { appId }) => ({ ...readFields(detail), appId }),
    modify: ({ form, detail, task }) => ({ url: `${HOME}/modifyMyApply`, data: storedBody(form, detail, task) }),
    resubmit: ({ form, detail, task }) => ({ url: `${HOME}/reSubmitProcess`, data: storedBody(form, detail, task) }),
    // What was picked and not sent is no part of what is taken back.
    recall: ({ form, detail, task }) => {
      // With "2026-05" loaded and "2026-06" picked since, the recall sends "2026-05"; remark and
      // attachment still come from the form.
      const { month, orgUnitName, position } = detail
      return { url: `${HOME}/recall`, data: storedBody({ ...form, month, orgUnitName, position }, detail, task) }
    },
    urgesAtOnce: true,
  },

  approver: {
    load: ({ appId, taskId, processInstanceId, wfTaskApproveMode }) =>
      ({ url: `${HOME}/getMyApproval`, type: 'GET', data: { appId, taskId, processInstance: processInstanceId, wfTaskApproveMode } }),
    // The whole detail goes back. The opinion and the task's ids follow the spread, so they
    // replace the loaded values of the same name.
    body: ({ detail, task, opinion }) => ({
      ...detail,
      wfTaskComment: opinion,
      appId: task.appId,
      taskId: task.taskId,
      processInstance: task.processInstanceId,
      wfTaskApproveMode: task.wfTaskApproveMode,
    }),
    agree: `${HOME}/approve`,
    reject: `${HOME}/reject`,
    confirm: `${HOME}/confirm`,
    rebut: `${HOME}/rebut`,
    leavesWhenRefused: true,
    question: async (approval, { detail }) => approval === 'reject' ? undefined : warn(detail, 'adminscheduling_approve-tip'),
  },

  view: { more: RosterView, files: ({ attachment }) => attachment },
}
