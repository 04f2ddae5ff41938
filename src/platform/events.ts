/**
 * Keeps one set of listeners per event name, so a function registered twice under a name is called
 * once, and an event without listeners passes silently.
 */
type Listener = (payload?: unknown) => void

const listeners = new Map<string, Set<Listener>>()

/** The app-wide event bus. */
export const events = {
  on(name: string, listener: Listener): void {
    if (!listeners.has(name))
      listeners.set(name, new Set())
    listeners.get(name)!.add(listener)
  },

  /** Without a listener, everybody stops hearing the event. */
  off(name: string, listener?: Listener): void {
    if (listener)
      listeners.get(name)?.delete(listener)
    else
      listeners.delete(name)
  },

  emit(name: string, payload?: unknown): void {
    // The copy fixes who hears this round: a listener added meanwhile waits for the next event.
    for (const listener of [...listeners.get(name) ?? []])
      listener(payload)
  },
}
