import { openDialog, tip } from '@/platform/feedback'
import { t } from '@/session/messages'
import { untilCounted } from './calculation'
import type { ApplyDefinition, Filing } from './definition'

/** What is wrong, for the user to close. */
export const showFault = (message: string) => openDialog({ type: 'error', text: t(message), okTxt: t('return'), single: true })

type Checks = Pick<ApplyDefinition, 'check' | 'unfinished' | 'checksInDialog'>

/** Tells what speaks against sending a form, and whether anything does. A draft may miss what an application needs. */
export async function objection(definition: Checks, form: object, filing?: Filing): Promise<boolean> {
  // Who takes an application back gives up what was begun in it.
  const isKept = filing !== 'recall'
  if (isKept && !await untilCounted())
    return true
  const message = (isKept && definition.unfinished?.(form)) || (filing && definition.check?.(form, filing))
  if (!message)
    return false
  if (definition.checksInDialog)
    await showFault(message)
  else
    tip(t(message))
  return true
}
