import type { Side } from '@/common/formRoutes'
import { events } from '@/platform/events'

type Listener = (side: Side) => void

const nameOf = (formKey: string) => `request ${formKey}`

/** A detail page says that it was left; the hub of its feature shows its lists afresh. */
export function tellLeft(formKey: string, side: Side): void {
  events.emit(nameOf(formKey), side)
}

/** Call the result to stop listening. */
export function onLeft(formKey: string, listener: Listener): () => void {
  const hear = (side: unknown) => listener(side as Side)
  events.on(nameOf(formKey), hear)
  return () => events.off(nameOf(formKey), hear)
}
