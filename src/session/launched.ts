let release = () => {}

/** Settles once, when the launch has decided where the session starts. Pages wait for it before they load. */
export const $onLaunched = new Promise<void>(resolve => release = resolve)

export function $isResolve(): void {
  release()
}
