import { ecb } from '@noble/ciphers/aes.js'

const aes = ecb(new TextEncoder().encode(process.env.VITE_HANDOVER_KEY || '0123456789abcdef'))

/** What a page of the app wrapped for us; nothing when the text is missing or of another key. */
export function unwrap(text = ''): Record<string, string> {
  try {
    // A "+" that travelled bare in a query arrives as a blank.
    const bytes = Buffer.from(text.replaceAll(' ', '+'), 'base64')
    return JSON.parse(new TextDecoder().decode(aes.decrypt(bytes))) ?? {}
  }
  catch {
    return {}
  }
}
