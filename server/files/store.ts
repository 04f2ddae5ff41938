/*
 * Keeps files in a map in memory, by uuid, so everything uploaded is gone when the process ends.
 */
import { randomUUID } from 'node:crypto'

export interface StoredFile {
  uuid: string
  name: string
  type: string
  bytes: Uint8Array<ArrayBuffer>
}

/** The largest file that is taken. */
export const MOST_BYTES = 20 * 1024 * 1024

const stored = new Map<string, StoredFile>()

export const fileByUuid = (uuid: string) => stored.get(uuid)

export function storeFile(name: string, type: string, content: string | Uint8Array<ArrayBuffer>, uuid: string = randomUUID()): StoredFile {
  const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content
  const file = { uuid, name, type, bytes }
  // A uuid that is already taken has its file replaced.
  stored.set(uuid, file)
  return file
}
