/*
 * Describes the two lists of one designed form as data and functions for shared list code to run:
 * which call fetches a page, whether more pages follow, and how a server record becomes a row. The
 * form's key and the process key are captured once and go into the calls and the decisions built
 * here. Applications and approvals use different endpoints and row builders, while pending and
 * done approvals share one builder and differ only in the status they ask for.
 */
import { detailLines } from '@/common/applyDetail'
import { openDesignedForm } from '@/common/openTask'
import { untilTotal } from '@/common/pagedList'
import type { FormInfo } from '@/components/FormPreview/form'
import type { ApplicationRow, RequestDefinition } from '@/request/definition'
import { firstOf, hubApprovalRow, type HubApprovalRow, readYears } from '@/request/genericLists'
import { rowRights } from '@/request/rowRights'
import type { PageInfo } from './designedForm'

interface DesignedApplicationRow {
  appId: string
  taskId?: string
  processInstanceId: string
  date: string
  type: string
  appstatus: string
  appstatusLang: string
  appstatusColor: string
  applydetail?: string
  /** Under way it names each approver as `employeeName`, afterwards as `employeename`. */
  statusList?: { prefix: string, employeeName?: string, employeename?: string, suffix: string }[]
}

/**
 * The statuses under which a row looks for the people it still waits for; under any other status
 * it names those found as `employeename`.
 */
const WAITING = ['Processing', 'Operationing']

function applicationRow({ appId, taskId = '', processInstanceId, date, type, appstatus, appstatusLang, appstatusColor, applydetail, statusList = [] }: DesignedApplicationRow): ApplicationRow {
  const waitingFor = WAITING.includes(appstatus) ? firstOf(statusList.map(({ employeeName = '' }) => employeeName)) : ''
  // An entry without `employeename` becomes an empty array, which `flatMap` drops, so the joined
  // names get no stray spaces.
  const decidedBy = statusList.flatMap(({ employeename }) => employeename ?? []).join(' ')
  return {
    taskRef: { appId, taskId, processInstanceId },
    heading: `${type} ${date}`,
    lines: detailLines(applydetail),
    waiting: statusList.length > 0 ? { prefix: statusList[0].prefix, names: waitingFor || decidedBy, suffix: statusList[0].suffix } : undefined,
    status: { text: appstatusLang, color: appstatusColor },
  }
}

const LIST = { __menukey: '', searchStr: '', orderName: 'STARTTIME', orderDir: 'desc' }

/** The two lists of a designed form, for the tabs that all requests share. */
export function listsOf(info: FormInfo, pageInfo: PageInfo): Pick<RequestDefinition, 'formKey' | 'open' | 'applications' | 'approvals'> {
  const { processDefinitionKey } = pageInfo

  // Builds either approval list; 'UC' asks for the pending tasks and 'C' for the done ones.
  const tasks = (myapprovalstatus: string): RequestDefinition['approvals']['pending'] => ({
    call: (_, page) => ({
      url: '/workflow/workflow/getMbCommonSelfApproval',
      type: 'GET',
      data: { ...LIST, page, pageSize: 10, processDefinitionKey, myapprovalstatus },
    }),
    hasMore: untilTotal,
    row(record) {
      const row = record as HubApprovalRow
      const { appId, taskId = '', processInstanceId } = row
      // The body that goes with a decision on this row. The process key is sent under two names,
      // and the comment and form data start out empty.
      const decision = {
        processInstance: processInstanceId,
        formKey: info.key,
        processDefinitionKey,
        bizTypeKey: processDefinitionKey,
        appId,
        taskId,
        wfTaskComment: '',
        bizData: {},
      }
      // `taskRef` comes last so that it wins over a property of that name from the spreads before
      // it.
      return { ...hubApprovalRow(row), ...rowRights(row, decision), taskRef: { appId, taskId, processInstanceId } }
    },
  })

  return {
    formKey: info.key,
    open: (side, taskRef) => openDesignedForm(side, pageInfo, taskRef),
    applications: {
      years: appResult => ({ url: '/workflow/frmDesignWorkflowMb/getApplyYear', type: 'GET', data: { processDefinitionKey, appResult } }),
      readYears,
      // The filter has its own codes, so it is translated here: 'UC' asks for 'Processing', any
      // other value for 'Completed'. The call for the years takes the filter's code unchanged.
      call: ({ appResult, year }, page) => ({
        url: '/workflow/workflow/getMbCommonSelfApply',
        type: 'GET',
        data: { ...LIST, page, pageSize: 5, processDefinitionKey, appstatus: appResult === 'UC' ? 'Processing' : 'Completed', year },
      }),
      row: record => applicationRow(record as DesignedApplicationRow),
    },
    approvals: {
      pending: tasks('UC'),
      done: tasks('C'),
      agree: '/workflow/frmDesignWorkflow/approve',
      reject: '/workflow/frmDesignWorkflow/reject',
    },
  }
}
