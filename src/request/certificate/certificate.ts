/*
 * Builds the definition of a certificate request for the form key it is given, and finds that key
 * again in storage for a detail page. The template's controls are the variable part of the form: a
 * load brings them in through readForm, entriesOf turns them into the entries of a new request,
 * and changedEntries lays them over the stored entries of an existing one. A detail page reads the
 * plain record, and complete adds the editing data when the form is opened to be changed. Both
 * approval lists and the batch list make their rows with approvalRow.
 */
import { onBeforeUnmount } from 'vue'
import type { Side } from '@/common/formRoutes'
import { loadAnswer } from '@/common/loading'
import { taskKey } from '@/common/openTask'
import { getUUID } from '@/common/uuid'
import type { WorkflowTask } from '@/components/workflow/task'
import { storage } from '@/platform/storage'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { defineRequest, type Draft, type Existing } from '../definition'
import { homeLists, type HubApprovalRow, hubApprovalRow } from '../genericLists'
import { peopleIn } from '../peopleIn'
import { rowRights } from '../rowRights'
import CertificateFields from './CertificateFields.vue'
import CertificatePicture from './CertificatePicture.vue'
import { changedEntries, entriesOf, type StoredEntry, type TemplateControl } from './controls'

/**
 * Each call makes a new exchangeUuid, so two forms do not share one. No load replaces it, because
 * readForm leaves the field out.
 */
const emptyForm = () => ({
  controls: [] as TemplateControl[],
  /** What the certificate is for. */
  reason: '',
  otCc: '',
  exchangeUuid: getUUID(),
})

export type CertificateForm = ReturnType<typeof emptyForm>

interface Template { controlList?: TemplateControl[], reason?: string, otCcList?: { employeeNo: string }[] | null }

export interface CertificateDetail extends Template {
  employeeNo?: string
  level5Desc?: string
  /** The certificate as a PNG, and the id of the one in full size. */
  base64Str?: string
  imageUuid?: string
  wfTaskComment?: string
  /** Known once the form is open. */
  proveApplyDataList?: StoredEntry[]
}

interface PendingRow extends HubApprovalRow {
  /**
   * Flattened by approvalRow into waitDay, waitHour and waitMinute; without it all three are
   * undefined.
   */
  diffTime?: { Day: number, Hour: number, Minute: number }
  workflowSelfApplyRuleDto?: { formKey?: string }
  appstatus?: string
  isCommentEmpty?: number
}

const HOME = '/biz/mbProveApply'

/** For the head of the page; the whole stands below. */
const brief = (reason: string) => reason.length > 40 ? `${reason.slice(0, 40)}…` : reason

/**
 * Missing or null fields become empty values, so the form's controls can be mapped and its texts
 * bound without a test for null.
 */
const readForm = (data: Template): Partial<CertificateForm> =>
  ({ controls: data.controlList ?? [], reason: data.reason ?? '', otCc: peopleIn(data) })

/**
 * The controls are taken out of the form and sent as entries instead. The start record's applyname
 * goes out twice, as templateId and as formKey, and its showname as bizTypeKey. The appId stands
 * after the spread, so that of the draft counts.
 */
const newBody = ({ form: { controls, ...form }, start: { applyname, showname }, appId }: Draft<CertificateForm>) =>
  ({ ...form, appId, proveApplyDataList: entriesOf(controls), templateId: applyname, formKey: applyname, bizTypeKey: showname })

/**
 * What the task calls formKey these calls expect as templateId.
 */
const keyOf = ({ appId, processInstanceId, formKey }: WorkflowTask) => ({ appId, processInstanceId, templateId: formKey })

/**
 * Needs a detail that complete has extended: without proveApplyDataList the list goes out empty,
 * whatever the controls hold. Unlike in newBody, bizTypeKey is the task's applyname here.
 */
const changedBody = ({ form: { controls, reason, otCc }, detail, task }: Existing<CertificateForm, CertificateDetail>) =>
  ({ ...keyOf(task), formKey: task.formKey, bizTypeKey: task.applyname, reason, otCc, proveApplyDataList: changedEntries(detail.proveApplyDataList ?? [], controls) })

/**
 * Serves as the query that loads a task, with an empty comment, and as the body that decides it.
 * The template comes from the task's rule and not from its own formKey as in keyOf.
 */
const decision = ({ appId, taskId, processInstanceId, workflowSelfApplyRuleDto }: WorkflowTask, wfTaskComment: string) =>
  ({ appId, taskId, processInstanceId, templateId: workflowSelfApplyRuleDto?.formKey, wfTaskComment })

/**
 * The order of the spreads matters: what follows them replaces fields of the same name. An
 * undefined formKey lets the row open with the definition's own, and canSelect depends on
 * isBatchApprove being exactly the number 1.
 */
function approvalRow(record: PendingRow) {
  const { appId, taskId, processInstanceId, diffTime, workflowSelfApplyRuleDto } = record
  const ids = { processInstanceId, appId, taskId }
  return {
    ...hubApprovalRow({ ...record, waitDay: diffTime?.Day, waitHour: diffTime?.Hour, waitMinute: diffTime?.Minute, myapprovalstatusLang: '', myapprovalstatusColor: '' }),
    ...rowRights(record, ids),
    formKey: undefined,
    canSelect: record.isBatchApprove === 1,
    isInAll: true,
    decision: { ...ids, templateId: workflowSelfApplyRuleDto?.formKey ?? '', wfTaskComment: '' },
  }
}

/**
 * Made once and shared by every kind of certificate, so the definition spreads these lists into
 * new objects and does not assign to them.
 */
const lists = homeLists(HOME)
const SAID = { agree: 'agreed', reject: 'rejected' }

/** One of the company's certificates: of employment or income, in Chinese or English, or of leaving. */
export const certificate = (formKey: string) => defineRequest<CertificateForm, CertificateDetail>({
  processKey: formKey,
  formKey,
  titles: {
    // A function has to give ready text, so the fallback key is translated here. It stands in
    // until the record is loaded.
    hub: ({ start }) => start?.type ?? t('prove-apply_view'),
    applicant: ({ task }) => task?.type ?? t('prove-apply_view'),
    approver: ({ task }) => task?.type ?? t('prove-apply_view'),
  },

  form: CertificateFields,
  emptyForm,
  peopleField: 'otCc',

  // Reading needs no second call, so the record passes through unchanged. For a change the
  // template's editing data is fetched as well.
  async complete(data, { task, isForm }) {
    if (!isForm)
      return data
    const { appId, formKey: templateId } = task
    const answer = await loadAnswer<object | undefined>({ url: `${HOME}/getEditApplyData`, type: 'GET', data: { appId, templateId } })
    // Fields of the second answer win over those of the first. A refused or empty answer gives
    // undefined, which makes the whole load fail, so no form opens without its controls.
    return answer.done && answer.data ? { ...data, ...answer.data } : undefined
  },

  draft: {
    load: ({ start: { applyname, showname } }) => ({ url: `${HOME}/queryTempHtml`, type: 'GET', data: { tempId: applyname, processDefinitionKey: showname } }),
    read: readForm,
    save: draft => ({ url: `${HOME}/hold`, data: newBody(draft) }),
    submit: draft => ({ url: `${HOME}/startApply`, data: newBody(draft) }),
  },

  applicant: {
    load: task => ({ url: `${HOME}/getApplyData`, type: 'GET', data: keyOf(task) }),
    read: readForm,
    modify: existing => ({ url: `${HOME}/editApply`, type: 'PUT', data: changedBody(existing) }),
    resubmit: existing => ({ url: '/biz/proveApply/backAddApplication', data: changedBody(existing) }),
    recall: ({ task }) => ({ url: `${HOME}/mbCancel`, data: keyOf(task) }),
    success: { modify: 'edit_success', resubmit: 'edit_success', recall: 'revocation_success' },
  },

  approver: {
    // Nothing has been said yet when the task is loaded, hence the empty comment.
    load: task => ({ url: `${HOME}/getApproveApplyData`, type: 'GET', data: decision(task, '') }),
    body: ({ task, opinion }) => decision(task, opinion),
    agree: `${HOME}/mbApprove`,
    reject: `${HOME}/mbReject`,
    confirm: '/biz/proveApply/confirm',
    rebut: '/biz/proveApply/reback',
    rebutBody: body => ({ ...body, bizTypeKey: undefined }),
    sendsWithoutOpinion: true,
    // Undefined leaves the usual question in place for the other decisions.
    question: approval => approval === 'confirm' ? 'are_you_agree' : undefined,
    success: { ...SAID, confirm: 'agreed' },
  },

  view: {
    applicant(detail, task) {
      const applicant = applicantOf(detail, task)
      // The start of the reason follows the type in brackets: of 41 characters the first 40 and an
      // ellipsis are shown, while 40 appear in full. Without a reason the type stands alone.
      return { ...applicant, department: detail.level5Desc, type: detail.reason ? `${applicant.type}（${brief(detail.reason)}）` : applicant.type }
    },
    more: CertificatePicture,
    people: peopleIn,
  },

  applications: { ...lists.applications, hasMore: undefined },
  approvals: {
    pending: { ...lists.approvals.pending, row: approvalRow },
    done: { ...lists.approvals.done, row: approvalRow, hasMore: undefined },
    batchList: {
      // Has no page in its query. Its rows come from approvalRow too, so the same rule for
      // canSelect holds here.
      call: ({ start, search }) => ({ url: `${HOME}/queryApprovePendingList`, type: 'GET', data: { processDefinitionKey: start.showname, searchStr: search } }),
      row: approvalRow,
    },
    search: { placeholder: 'prove-apply_enter_keywords' },
    saysItems: true,
    agree: '/biz/proveApply/approve',
    reject: '/biz/proveApply/reject',
    batchAgree: `${HOME}/batchApprove`,
    batchReject: `${HOME}/batchReject`,
    // The template is that of this definition, so a batch holds certificates of one kind.
    batchBody: proveApplyList => ({ templateId: formKey, proveApplyList }),
    nothingChosen: 'prove-apply_least_one',
    success: SAID,
    batchSuccess: SAID,
    returnsToPending: true,
  },
})

/** The kind that whoever opens a detail page has left for it. Leaving the page removes what was handed over. */
export function useOpenedCertificate(side: Side) {
  // Read once, so that leaving the page removes the task under the same key even if the stored
  // form key has changed meanwhile. Call this during a component's setup, where onBeforeUnmount
  // can register.
  const formKey = storage.text('incumbency-formkey')
  onBeforeUnmount(() => storage.remove('incumbency-formkey', taskKey(side, formKey)))
  return certificate(formKey)
}
