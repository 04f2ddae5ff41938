import { getUUID } from '@/common/uuid'
import type { Draft, Existing, RequestDefinition } from './definition'

type Fields = Record<string, string>

const hasValue = (value: unknown) => value === 0 || Boolean(value)

/** The calls of a feature whose form the workflow itself stores, under the feature's process key. */
export function genericRecord<Form extends Fields>(key: string): Pick<RequestDefinition<Form, Fields>, 'draft'> & {
  applicant: Omit<RequestDefinition<Form, Fields>['applicant'], 'load'>
} {
  const body = ({ form, start, appId, employeeNo }: Draft<Form>, exchangeUuid: string) => ({
    appId,
    appStatus: '',
    bizTypeKey: start.showname,
    exchangeUuid,
    formKey: start.applyname,
    employeeNo,
    bizData: { [key]: form },
  })

  const stored = ({ form, detail, task }: Existing<Form, Fields>) => ({
    appId: task.appId,
    appStatus: '',
    bizTypeKey: task.processDefinitionKey,
    exchangeUuid: detail.exchangeUuid,
    formKey: task.formKey,
    processInstance: String(task.processInstanceId),
    wfTaskApplyMode: task.wfTaskApplyMode,
    appResult: task.appresult,
    templateId: key,
    bizData: { [key]: form },
  })

  return {
    draft: {
      load: ({ start }) => ({ url: '/workflow/workflowTemp/getTempData', type: 'GET', data: { bizTypeKey: start.showname } }),
      read(draft, data: { appId: string, bizData?: Record<string, Partial<Form>> } | undefined, loaded) {
        const saved = data?.bizData?.[key]
        if (!saved)
          return
        draft.appId = data.appId
        // What the user has typed since the last load stays.
        for (const name of Object.keys(draft.form) as (keyof Form)[]) {
          if (draft.form[name] === loaded[name] && hasValue(saved[name]))
            draft.form[name] = saved[name]!
        }
      },
      save: draft => ({ url: '/workflow/workflowTemp/tempDeposit', data: body(draft, '') }),
      submit: draft => ({
        url: '/workflow/workflowTemp/submit',
        data: body({ ...draft, form: { ...draft.form, employee_no: draft.employeeNo } }, getUUID()),
      }),
      submitted(draft, { appId }: { appId: string }) {
        draft.appId = appId
        return { appId }
      },
    },
    applicant: {
      read(form, detail) {
        Object.assign(form, { ID: detail.ID })
        for (const name of Object.keys(form) as (keyof Form)[]) {
          if (hasValue(detail[name as string]))
            form[name] = String(detail[name as string]) as Form[keyof Form]
        }
      },
      modify: existing => ({ url: '/workflow/workflowTemp/modify', data: stored(existing) }),
      resubmit: existing => ({ url: '/workflow/workflowTemp/reSubmitProcess', data: stored(existing) }),
      recall({ task }) {
        const { appId, appresult, processDefinitionKey, processInstanceId } = task
        return {
          url: '/workflow/workflowTemp/recall',
          data: { appId, appResult: appresult, bizTypeKey: processDefinitionKey, processInstance: String(processInstanceId), templateId: key },
        }
      },
    },
  }
}
