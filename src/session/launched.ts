import { ref } from 'vue'

let release = () => {}

/** Settles once, when the launch has decided where the session starts. Pages wait for it before they load. */
export const $onLaunched = new Promise<void>(resolve => release = resolve)

/** Nothing but the waiting is drawn before: the texts come with the launch. */
export const isLaunched = ref(false)

export function $isResolve(): void {
  isLaunched.value = true
  release()
}
