/*
 * Defines the subsidy request, in which nearly the whole record travels to the server and back.
 * Loaded data first passes through complete, which loads the subsidy types for every side but the
 * approver's and brings files and amount into one shape; the read methods build on that. The form
 * keeps the amount as text, and newBody gives it three decimals on sending. A stored application
 * goes out through storedBody, which extends newBody with a plain list of its files.
 */
import { extend } from '@/common/extend'
import { periodText } from '@/common/period'
import { getUUID } from '@/common/uuid'
import type { RemarkedFile } from '@/components/files/QorvFileUpload2.vue'
import { t } from '@/session/messages'
import { applicantOf } from '../applicantOf'
import { approvalRecord, decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { isSet } from '../flags'
import { type HubApprovalRow, hubApprovalRow, readBothYears } from '../genericLists'
import { type MyRow, myRow, taskRefOf } from '../myRows'
import { toAmount } from './amount'
import SubsidyForm from './SubsidyForm.vue'
import { subsidyTypes } from './subsidyTypes'

/** The record as it travels both ways. */
const emptyForm = (employeeNo: string) => ({
  appId: '',
  appStatus: '',
  attachmentList: [] as RemarkedFile[],
  bizTypeKey: 'subsidy',
  employeeNo,
  exchangeUuid: '',
  formKey: 'subsidy',
  id: 0,
  otCc: '',
  otCcList: [],
  processInstance: '',
  remark: '',
  /** With three decimals once it is sent. */
  subsidyAmount: '',
  /** "yyyy-MM-dd"; either may stay empty. */
  subsidyStart: '',
  subsidyEnd: '',
  subsidyItem: '',
  subsidyItemName: '',
  wfTaskComment: '',
})

export type SubsidyApplication = ReturnType<typeof emptyForm>

/** A stored application, as far as it is filled in. */
export type SubsidyDetail = Partial<SubsidyApplication> & Pick<SubsidyApplication, 'attachmentList' | 'subsidyAmount'>

/**
 * The record before readStored has run: files and amount may be absent, null or in another form
 * than the rest of the code expects.
 */
interface StoredSubsidy extends Omit<SubsidyDetail, 'attachmentList' | 'subsidyAmount'> {
  /** Files without a remark may be nothing but their uuid. */
  attachmentList?: (RemarkedFile | string)[] | null
  subsidyAmount?: string | number | null
}

/**
 * A bare "a1" becomes { attachment: "a1" }, a missing list becomes an empty one, and an amount of
 * 12.5 becomes "12.500".
 */
const readStored = ({ attachmentList, subsidyAmount, ...rest }: StoredSubsidy): SubsidyDetail => ({
  ...rest,
  attachmentList: (attachmentList ?? []).map(file => typeof file === 'string' ? { attachment: file } : file),
  subsidyAmount: toAmount(subsidyAmount),
})

/** The first thing that is missing or wrong, as a message key. */
export function checkSubsidy({ subsidyAmount, subsidyStart, subsidyEnd }: SubsidyApplication): string | undefined {
  // Tests the normalised text, not the number, so "0" passes as "0.000" while "abc" yields an
  // empty text and is reported.
  if (!toAmount(subsidyAmount))
    return 'subsidy_amount-require'
  // Days written as "yyyy-MM-dd" sort as text in date order, so no parsing is needed. Equal days
  // pass, and so does a period with one end open.
  if (subsidyStart && subsidyEnd && subsidyStart > subsidyEnd)
    return 'end_date_small_start_date'
}

/**
 * Works on a copy, so the text typed in the form stays as it is: "12.5" is sent as "12.500".
 */
const newBody = (form: SubsidyApplication) => ({ ...form, subsidyAmount: toAmount(form.subsidyAmount) })
/**
 * Adds the file ids as one text beside attachmentList: files "a1" and "b2" give "a1,b2".
 */
const storedBody = (form: SubsidyApplication) =>
  ({ ...newBody(form), attachment: form.attachmentList.map(({ attachment }) => attachment).join(',') })

const IDS = { __menukey: 'subsidy', processDefinitionKey: 'subsidy' }

type SubsidyApprovalRow = MyRow & HubApprovalRow & { isCommentEmpty: number }

/**
 * Serves both waiting and decided rows. The buttons need isCommentEmpty to be 1, whereas canSelect
 * ignores it, so a row can be open to selection without having buttons of its own.
 */
function approvalRow(row: SubsidyApprovalRow): ApprovalRow {
  const { appId, taskId = '', processInstanceId: processInstance } = row
  const mayDecide = row.isApprove === 1 || row.isReject === 1
  const decision = { appId, bizTypeKey: 'subsidy', processInstance, taskId }
  return {
    ...hubApprovalRow(row),
    formKey: 'subsidy',
    taskRef: taskRefOf(row),
    canAgree: row.isCommentEmpty === 1 && row.isApprove === 1,
    canReject: row.isCommentEmpty === 1 && row.isReject === 1,
    canSelect: mayDecide && isSet(row.isBatchApprove),
    decision,
    batchItem: decision,
  }
}

export const subsidy = defineRequest<SubsidyApplication, SubsidyDetail>({
  processKey: 'subsidy',
  formKey: 'subsidy',
  titles: { hub: 'subsidy_subsidy', applicant: 'subsidy_subsidy-detail', approver: 'subsidy_subsidy-detail' },
  tabKey: 'scheduleToOt',

  form: SubsidyForm,
  emptyForm,
  peopleField: 'otCc',
  check: checkSubsidy,
  // The types are awaited before the data is returned, because draft.read may need the first of
  // them. The data is normalised for the approver as well.
  async complete(data: StoredSubsidy, { side }) {
    if (side !== 'Approve')
      await subsidyTypes.load()
    return readStored(data)
  },

  draft: {
    load: ({ start }) => ({ url: '/biz/mbsubsidy/getHoldData', type: 'GET', data: { bizTypeKey: start.showname } }),
    read(data: SubsidyDetail, { employeeNo, start }) {
      // The formKey comes last, so the key of the start record replaces both the default and the
      // stored one.
      const form = extend(emptyForm(employeeNo), data, { formKey: start.showname })
      // The exchangeUuid is drawn here and not in newBody, so saves and submits from the same
      // loaded form share it. A stored item is kept even if it is not on offer; an empty one takes
      // the first option, or stays empty without options.
      return {
        ...form,
        exchangeUuid: getUUID(),
        subsidyItem: form.subsidyItem || (subsidyTypes.options.value[0]?.value ?? ''),
      }
    },
    save: ({ form }) => ({ url: '/biz/mbsubsidy/hold', data: newBody(form) }),
    submit: ({ form }) => ({ url: '/biz/mbsubsidy/startApply', data: newBody(form) }),
    // Just the appId comes from the server's answer; there are no task or process ids to pass on
    // yet, so they are left empty.
    submitted: ({ appId }: { appId: string }) => ({ appId, taskId: '', processInstance: '' }),
    receipt: ({ form }) => [{ label: t('subsidy_project'), value: subsidyTypes.nameOf(form.subsidyItem) }],
  },

  applicant: {
    load: ({ appId, appstatus }, isAgain) => ({
      url: '/biz/mbsubsidy/getApplyData',
      type: 'GET',
      data: { appId, appStatus: isAgain ? '' : appstatus },
    }),
    // Lists the fields that the form takes over, with empty texts for absent ones. The appId is
    // the task's, not the detail's.
    read: (detail, { appId = '' }) => ({
      appId,
      attachmentList: detail.attachmentList,
      employeeNo: detail.employeeNo ?? '',
      otCc: detail.otCc ?? '',
      processInstance: detail.processInstance ?? '',
      remark: detail.remark ?? '',
      subsidyAmount: detail.subsidyAmount,
      subsidyStart: detail.subsidyStart ?? '',
      subsidyEnd: detail.subsidyEnd ?? '',
      subsidyItem: detail.subsidyItem ?? '',
    }),
    modify: ({ form }) => ({ url: '/biz/mbsubsidy/editApply', type: 'PUT', data: storedBody(form) }),
    resubmit: ({ form }) => ({ url: '/biz/mbsubsidy/backAddApplication', data: storedBody(form) }),
    // Unlike the ids alone, this sends the full body with the current content of the form.
    recall: ({ form }) => ({ url: '/biz/mbsubsidy/cancel', data: storedBody(form) }),
  },

  approver: {
    load: approvalRecord('/biz/mbsubsidy/getApproveData'),
    // The detail is spread first, so the task's ids and the new opinion replace what was loaded.
    body: ({ detail, task: { appId, taskId, appstatusColor }, opinion }) =>
      ({ ...detail, appId, taskId, appstatusColor, wfTaskComment: opinion }),
    agree: '/biz/mbsubsidy/mbApprove',
    reject: '/biz/mbsubsidy/mbReject',
    confirm: '/biz/mbsubsidy/confirm',
    rebut: '/biz/mbsubsidy/reback',
    acceptsBlanks: true,
    leavesWhenRefused: true,
  },

  view: {
    applicant: (detail, task) => ({ ...applicantOf(detail, task), type: detail.subsidyItemName ?? '' }),
    // The name is read from the record and not looked up in subsidyTypes, which complete does not
    // load for an approver.
    lines: detail => [
      { label: t('subsidy_project'), value: detail.subsidyItemName ?? '' },
      { label: t('subsidy_amount'), value: detail.subsidyAmount ?? '' },
      { label: t('subsidy_dateRange'), value: periodText(detail.subsidyStart, detail.subsidyEnd) },
      { label: t('subsidy_description'), value: detail.remark ?? '' },
    ],
    files: detail => detail.attachmentList,
    people: detail => detail.otCc,
  },

  applications: {
    years: () => ({ url: '/biz/mbsubsidy/getApplyYear', type: 'GET', data: { processDefinitionKey: 'subsidy' } }),
    readYears: readBothYears,
    // The result "UC" leads to getUnderwayApplyList, and any other to getCompletedApplyList.
    call: ({ appResult, year }, page) => ({
      url: `/biz/mbsubsidy/get${appResult === 'UC' ? 'Underway' : 'Completed'}ApplyList`,
      type: 'GET',
      data: { ...IDS, page, pageSize: 5, searchStr: '', status: '', year },
    }),
    row: myRow,
  },

  approvals: {
    pending: {
      // The page is fixed at 1 here, while the decided rows below are fetched page by page, ten at
      // a time.
      call: () => ({ url: '/biz/mbsubsidy/getApprovePendingList', type: 'GET', data: { ...IDS, page: 1, pageSize: 0 } }),
      row: approvalRow,
    },
    done: {
      call: (_, page) => ({ url: '/biz/mbsubsidy/getApprovalCompletedList', type: 'GET', data: { ...IDS, page, pageSize: 10 } }),
      row: approvalRow,
    },
    ...decisionUrls('/biz/mbsubsidy'),
  },
})
