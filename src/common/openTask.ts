import { goPage } from '@/platform/pageStack'
import { storage } from '@/platform/storage'
import { getFormRoute, type Side } from './formRoutes'
import { wrap } from './handover'

/** The key under which a task's page finds its reference. */
export const taskKey = (side: Side, formKey: string) => `data-${side.toLowerCase()}-${formKey.toLowerCase()}`

/** Opens the page that shows a task; a form without one opens nothing. */
export async function openTask(side: Side, formKey: string, taskRef: object): Promise<void> {
  if (!formKey)
    return
  storage.write(taskKey(side, formKey), wrap(taskRef))
  // The certificate forms share one page, which asks for the form.
  storage.write('incumbency-formkey', formKey)
  const route = getFormRoute(formKey, side)
  if (route)
    await goPage(route)
}

/** The same for a form that was designed on the server; its pages are titled with the label. */
export async function openDesignedForm(side: Side, pageInfo: { label: string }, taskRef: object): Promise<void> {
  const view = `my${side.toLowerCase()}`
  storage.write(`${view}-diy`, { pageInfo, decrypt: wrap(taskRef) })
  await goPage(`/pages/diyPage/${view}View`)
}
