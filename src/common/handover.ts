import { Decrypt, Encrypt } from './cipher'

/** Wraps a record for the next page. A "%" in a value stays itself. */
export function wrap(record: object): string {
  return Encrypt(JSON.stringify(record).replaceAll('%', '%25'))
}

/** The record of a wrapped text; nothing when the text is missing or of another key. */
export function unwrap<T>(text: string): T | undefined {
  try {
    return JSON.parse(Decrypt(text)) as T
  }
  catch {
    return undefined
  }
}
