import { reactive } from 'vue'

export type DialogType = '' | 'error' | 'success' | 'warn'

export interface DialogRequest {
  type?: DialogType
  title?: string
  text: string
  /** Texts of the buttons; the dialog has its own defaults. */
  okTxt?: string
  closeTxt?: string
  /** One button that closes, instead of a question. */
  single?: boolean
}

interface OpenDialog extends DialogRequest {
  id: number
  answer: (ok: boolean) => void
}

/** What the app draws over its pages. */
export const feedback = reactive({
  toast: { id: 0, text: '', visible: false },
  masks: [] as { id: number, text: string, delay: number }[],
  dialogs: [] as OpenDialog[],
})

let lastId = 0
let toastTimer: ReturnType<typeof setTimeout> | undefined

export function tip(text: string, duration = 3000): void {
  clearTimeout(toastTimer)
  feedback.toast = { id: ++lastId, text, visible: true }
  toastTimer = setTimeout(() => feedback.toast.visible = false, duration)
}

/** Ends the toast, which would lie over what comes next. */
export function endTip(): void {
  feedback.toast.visible = false
}

/**
 * Covers the page with a mask that takes the touches; call the result to lift this one, `hideLoading` to lift all.
 * Its text waits for `delay` ms, so that a quick answer shows no flicker.
 */
export function showLoading(text: string, delay = 250): () => void {
  const id = ++lastId
  feedback.masks.push({ id, text, delay })
  return () => {
    feedback.masks = feedback.masks.filter(mask => mask.id !== id)
  }
}

export function hideLoading(): void {
  feedback.masks = []
}

/** Resolves with true for the OK button, with false for the other one; a step back counts as that one. */
export function openDialog(request: DialogRequest): Promise<boolean> {
  return new Promise((resolve) => {
    const id = ++lastId
    feedback.dialogs.push({
      ...request,
      id,
      answer(ok) {
        feedback.dialogs = feedback.dialogs.filter(dialog => dialog.id !== id)
        resolve(ok)
      },
    })
  })
}
