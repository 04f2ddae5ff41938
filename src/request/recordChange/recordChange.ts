/*
 * Lets people change their own record and lets approvers decide on the change. A group key decides
 * between two shapes: a single record, whose fields are edited one by one, and a section of rows,
 * whose changes arrive as a ready list. The loaded detail is read into the form, and changeBody
 * turns the form back into what modify and resubmit send. The hub and the pages of a single change
 * are separate definitions that share their keys and titles.
 */
import type { TypedFile } from '@/components/files/QorvFileUpload3.vue'
import { isOne } from '@/components/workflow/operations'
import { t } from '@/session/messages'
import type { ChangeEntry } from '@/record/changeSet'
import { sectionOf } from '@/record/definition'
import RecordShell from '@/record/RecordShell.vue'
import type { SingleValues } from '@/record/singleFields'
import { applicantOf } from '../applicantOf'
import type { ApplicantDefinition, ApplicantSide, ApproverDefinition, ApproverSide, Decided, Existing, HubDefinition, View } from '../definition'
import { homeLists, hubApprovalRow, type HubApprovalRow, taskIds } from '../genericLists'
import { type RowFlags, rowRights } from '../rowRights'
import ChangeDetails from './ChangeDetails.vue'
import ChangeForm from './ChangeForm.vue'

/** A field of a single record, as people read it and as it is stored. */
export interface ChangedField { fieldName: string, oldValue: string, newValue: string, oldKey: unknown, newKey: unknown }

/**
 * Which of the optional parts are filled depends on the kind of section that groupKey names.
 */
export interface RecordChangeDetail {
  groupKey: string
  /** Empty for a section of rows, whose table loads them itself. */
  valueList?: ChangedField[]
  /** Typed files of a single record; uuids joined by "," for rows. */
  attachment?: TypedFile[] | string
  remark?: string
  wfTaskComment?: string
}

/**
 * The changes begin as a message key, so a form of rows counts as unfinished until a real list
 * takes its place.
 */
const emptyForm = () => ({
  groupKey: '',
  values: {} as SingleValues,
  fields: [] as ChangedField[],
  /** The changes of rows, or the message key that says why they cannot be sent. */
  changes: 'common_load-again' as ChangeEntry[][] | string,
  files: [] as TypedFile[],
  attachment: '',
  remark: '',
})

export type RecordChangeForm = ReturnType<typeof emptyForm>

/**
 * A group key for which sectionOf finds nothing means a single record.
 */
const isRows = ({ groupKey }: { groupKey: string }) => Boolean(sectionOf(groupKey))

/**
 * Sends stored keys, not the texts that people read. A field with oldKey "1", whose chosen value
 * is "2", goes out as oldValue "1" and newValue "2". Each entry of fields needs an entry in values
 * under its fieldName, otherwise reading its value throws; read fills both from the same
 * valueList.
 */
function changeBody({ form, task }: Existing<RecordChangeForm, RecordChangeDetail>) {
  const { groupKey, fields, values, files, changes, attachment, remark } = form
  const change = isRows(form)
    ? { valueList: changes, attachment }
    : {
        valueList: fields.map(({ fieldName, oldKey }) => ({ fieldName, oldValue: oldKey, newValue: values[fieldName].value })),
        attachment: files.map(({ fieldKey, fieldName, name, uuid }) => ({ fieldKey, fieldName, name, uuid })),
      }
  return { processInstance: task.processInstanceId, appId: task.appId, groupKey, ...change, remark }
}

const applicant: ApplicantSide<RecordChangeForm, RecordChangeDetail> = {
  load: ({ appId }) => ({ url: '/workflow/epersonal/getSelfApply', type: 'GET', data: { appId } }),
  // The type of the attachment tells the two kinds apart: an array goes to files, a string to
  // attachment, and the other one stays empty.
  read: ({ groupKey, valueList, attachment, remark }) => ({
    groupKey,
    fields: valueList ?? [],
    values: Object.fromEntries((valueList ?? []).map(({ fieldName, newKey, newValue }) => [fieldName, { value: newKey, text: newValue }])),
    files: Array.isArray(attachment) ? attachment : [],
    attachment: typeof attachment === 'string' ? attachment : '',
    remark: remark ?? '',
  }),
  modify: existing => ({ url: '/workflow/epersonal/modify', data: changeBody(existing) }),
  // Sends what modify sends, plus the task's own ids and mode.
  resubmit(existing) {
    const { processDefinitionKey, wfTaskApproveMode, taskId } = existing.task
    return { url: '/workflow/epersonal/reSubmit', data: { ...changeBody(existing), processDefinitionKey, wfTaskApproveMode, taskId } }
  },
  // Recalling needs only the ids and the apply mode; nothing of the form is sent.
  recall: ({ task: { appId, processInstanceId, wfTaskApplyMode } }) =>
    ({ url: '/workflow/epersonal/recall', data: { appId, processInstance: processInstanceId, wfTaskApplyMode } }),
}

interface SentBack { taskDefKey?: string, wfTaskComment?: string }

/**
 * The ids and the opinion are the common part of every body that the approver sends.
 */
const idsOf = ({ task: { appId, processInstanceId, taskId }, opinion }: Decided<RecordChangeDetail, object>) =>
  ({ appId, processInstance: processInstanceId, taskId, wfTaskComment: opinion })

const approver: ApproverSide<RecordChangeDetail, object> = {
  load: ({ appId, taskId }) => ({ url: '/workflow/epersonal/getSelfApproval', type: 'GET', data: { appId, taskId } }),
  body: decided => ({ ...idsOf(decided), wfTaskApproveMode: decided.task.wfTaskApproveMode }),
  agree: '/workflow/epersonal/approve',
  reject: '/workflow/epersonal/reject',
  confirm: '/workflow/epersonal/confirm',
  rebut: '/workflow/epersonal/rebut',
  // If isCusRebut is one, the step and the comment come from the body passed in, and that comment
  // replaces the opinion because it stands after the spread. Otherwise the task's own step is sent
  // with the opinion.
  rebutBody({ taskDefKey, wfTaskComment }: SentBack, decided) {
    const { isCusRebut, taskDefKey: ownStep } = decided.task
    return isOne(isCusRebut)
      ? { ...idsOf(decided), taskDefkey: taskDefKey, wfTaskComment }
      : { ...idsOf(decided), taskDefkey: ownStep }
  },
  acceptsBlanks: true,
  leavesWhenRefused: true,
}

const view: View<RecordChangeDetail> = {
  // The type is a fixed title here, so it must follow the spread to win over one from applicantOf.
  applicant: (detail, task) => ({ ...applicantOf(detail, task), type: t('personal-info_information') }),
  more: ChangeDetails,
}

/**
 * The order of the spreads matters: the rights override equal names of the general row, then
 * canSelect is put back to the row's own value. The approve mode of a decision is blanked while
 * its other fields stay.
 */
function approvalRow(record: HubApprovalRow & RowFlags) {
  const row = hubApprovalRow(record)
  return {
    ...row,
    ...rowRights(record, taskIds(record)),
    canSelect: row.canSelect,
    decision: { ...row.decision, wfTaskApproveMode: '' },
  }
}

const { applications, approvals } = homeLists('/biz/mbepersonal')

/**
 * Shared so that the hub and the single pages keep the same processKey and formKey.
 */
const identity = {
  processKey: 'epersonal',
  formKey: 'epersonal',
  titles: { hub: 'personal-info_information', applicant: 'personal-info_my-personinfo', approver: 'personal-info_my-person-approval' },
}

/** The record itself is where a change begins, so there is no form for a new one. */
export const recordHub: HubDefinition = {
  ...identity,
  extraTabs: [{ title: 'business-trip_application', component: RecordShell }],
  applications,
  approvals: {
    pending: { ...approvals.pending, row: approvalRow },
    done: approvals.done,
    agree: '/workflow/epersonal/approve',
    reject: '/workflow/epersonal/reject',
    batchAgree: '/workflow/epersonal/batchApprove',
    batchReject: '/workflow/epersonal/batchReject',
  },
}

export const recordChange: ApplicantDefinition & ApproverDefinition = {
  ...identity,
  form: ChangeForm,
  emptyForm,
  // A string in changes is the message key itself and is handed on as the reason; a list, or a
  // single record, gives undefined and holds nothing up.
  unfinished: (form: RecordChangeForm) => isRows(form) && typeof form.changes === 'string' ? form.changes : undefined,
  applicant,
  approver,
  view,
}
