import { ajax } from '@/common/request'
import type { DesignedForm } from '@/components/FormPreview/form'
import { openDialog, tip } from '@/platform/feedback'
import { t, translateParts } from '@/session/messages'

/** What a check of the server has to say, line by line; nothing at all when it did not answer. */
async function askServer(check: string, body: object): Promise<string[] | undefined> {
  const answer = await ajax<string | undefined>({ url: `/workflow/frmDesignEcho/${check}`, data: body })
  if (answer.done)
    return answer.data === '' ? [] : translateParts(answer.data || answer.message)
  return answer.refused ? translateParts(answer.data || answer.message) : undefined
}

/** Whether the server would take an operation; `show` tells the user why not. */
export async function isAllowed(operation: string, body: object, show: (lines: string[]) => unknown): Promise<boolean> {
  const refusal = await askServer(`${operation}Validate`, body)
  if (refusal?.length)
    show(refusal)
  return refusal?.length === 0
}

/** The server's doubts, which the user may put aside. */
export async function isUndoubted(operation: string, body: object): Promise<boolean> {
  const doubts = await askServer(`${operation}SelectValidate`, body)
  return Boolean(doubts) && (doubts!.length === 0 || openDialog({ type: 'warn', text: doubts!.join('\n') }))
}

/** Whether nothing in the form is still being written or wrong. A draft may miss what an application needs. */
export async function isReady(form: DesignedForm, isDraft = false): Promise<boolean> {
  await form.settle()
  if (form.hasOpenRow()) {
    tip(t('personal-info_savetip'))
    return false
  }
  return isDraft || form.isValid()
}
