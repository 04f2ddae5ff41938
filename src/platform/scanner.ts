import { shallowReactive } from 'vue'

/** The open scan, drawn by the app over its pages. */
export const scanner = shallowReactive<{ answer?: (text: string) => void }>({})

/** The text of a scanned QR code; empty when the user gives up. */
export function scanQrCode(): Promise<string> {
  scanner.answer?.('')
  return new Promise((resolve) => {
    scanner.answer = (text) => {
      scanner.answer = undefined
      resolve(text)
    }
  })
}
