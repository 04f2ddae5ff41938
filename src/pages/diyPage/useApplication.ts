/*
 * Loads a filed application in three steps that depend on each other: the handed-over text gives
 * the task, the task's form key gives the design, and both together give the filled form. The task
 * and the design are kept for the life of the page, while the form and its values are fetched
 * afresh on each reload. Both sides share this path and differ in the storage key, the call's name
 * and a few extra fields.
 */
import { shallowRef } from 'vue'
import { usePage } from '@/common/usePage'
import { loadTask, type WorkflowTask } from '@/components/workflow/task'
import type { Side } from '@/common/formRoutes'
import { t } from '@/session/messages'
import { storage } from '@/platform/storage'
import { tellLeft } from '@/request/signals'
import { type Design, fillForm, loadDesign, type PageInfo, useFilledForm } from './designedForm'

interface HandOver { pageInfo: PageInfo, decrypt: string }

/** What both pages of a filed form have in common: they find it, load it and tell the lists when they are left. */
export function useApplication(side: Side, call: string) {
  const { pageInfo, decrypt } = storage.record<HandOver>(`my${side.toLowerCase()}-diy`) ?? { pageInfo: { label: '' }, decrypt: '' }
  const task = shallowRef<WorkflowTask>()
  let design: Design | undefined

  const { filled, hasFailed, refusal, reload } = useFilledForm(async () => {
    // `??=` keeps what an earlier load found, so a reload after a failure asks only for the
    // missing part.
    task.value ??= await loadTask(decrypt)
    design ??= task.value && await loadDesign(task.value.formKey)
    if (!task.value || !design)
      return undefined
    const { appId, taskId, applyname, processInstanceId, appresult } = task.value
    const { employeeNo } = task.value as { employeeNo?: string }
    // `appresult` goes into a copy, which leaves the kept design as it was loaded.
    const info = side === 'Approve' ? { ...design.info, appresult } : design.info
    const fresh = await fillForm({ ...design, info }, task.value, {
      name: call,
      data: { appId, itemKey: '', bizTypeKey: applyname, ...(side === 'Approve' && { taskId }) },
    })
    // An empty record counts as a failed load, since there would be no application to show.
    if (!fresh || Object.keys(fresh.record).length === 0)
      return undefined
    const { record, form } = fresh
    // `||=` fills in a value only where the server's is missing or empty.
    for (const [name, value] of Object.entries({ employeeNo, appId, processInstance: processInstanceId }))
      record[name] ||= value
    // `fillForm` copied the record before these values were added, so it is copied once more.
    Object.assign(form.values, record)
    return fresh
  })

  usePage({
    title: () => pageInfo.label || t('form_untitled'),
    load: reload,
    leave: () => tellLeft('designed', side),
  })

  return { task, filled, hasFailed, refusal, reload }
}
