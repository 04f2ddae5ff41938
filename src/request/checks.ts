import { openDialog, tip } from '@/platform/feedback'
import { t } from '@/session/messages'
import type { ApplyDefinition, Filing } from './definition'

type Checks = Pick<ApplyDefinition, 'check' | 'unfinished' | 'checksInDialog'>

/** Tells what speaks against sending a form, and whether anything does. A draft may miss what an application needs. */
export async function objection(definition: Checks, form: object, filing?: Filing): Promise<boolean> {
  const message = definition.unfinished?.(form) ?? (filing && definition.check?.(form, filing))
  if (!message)
    return false
  if (definition.checksInDialog)
    await openDialog({ type: 'error', text: t(message), okTxt: t('return'), single: true })
  else
    tip(t(message))
  return true
}
