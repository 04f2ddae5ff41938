import { ecb } from '@noble/ciphers/aes.js'

/** 16 characters, the same as the HR server's. */
export const encryptionWord = import.meta.env.VITE_HANDOVER_KEY || '0123456789abcdef'

/** One cipher encrypts a single text. */
const aes = () => ecb(new TextEncoder().encode(encryptionWord))

/** A text that holds a plain "%" is taken as it stands. */
function decodePercents(text: string): string {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}

/** Wraps a text for the next page and for the server, which reads the same form. */
export function Encrypt(text: string): string {
  const bytes = aes().encrypt(new TextEncoder().encode(decodePercents(text)))
  return btoa(String.fromCharCode(...bytes))
}

export function Decrypt(text: string): string {
  const bytes = Uint8Array.from(atob(text), character => character.charCodeAt(0))
  return new TextDecoder().decode(aes().decrypt(bytes))
}
