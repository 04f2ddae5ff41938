import { onActivated, watch } from 'vue'

/** Loads a tab each time it is chosen, and when the hub asks for it. */
export function useTabLoad(reloads: () => number, load: () => unknown): void {
  onActivated(load)
  watch(reloads, load)
}
