import { storage } from '@/platform/storage'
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

/** Reads what the page before has left, once. */
export function take<T>(key: string): T | undefined {
  const record = storage.record<T>(key)
  storage.remove(key)
  return record
}
