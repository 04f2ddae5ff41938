import { randomUUID } from 'node:crypto'
import type { Text } from '../language'

interface Comment {
  employeeNo: string
  /** Typed by a person, or a sample in both languages. */
  content: string | Text
  date: string
}

export interface Thread {
  exchangeUuid: string
  comments: Comment[]
}

const threads = new Map<string, Thread>()

/** The thread of an application, which begins with the first look at it. */
export function threadOf(appId: string): Thread {
  const thread = threads.get(appId) ?? { exchangeUuid: randomUUID(), comments: [] }
  threads.set(appId, thread)
  return thread
}

export const threadByUuid = (uuid: string) => [...threads.values()].find(thread => thread.exchangeUuid === uuid)

/** Lets the people of the sample data talk about an application, most recently some minutes ago. */
export function startThread(appId: string, talk: [employeeNo: string, content: Text, minutesAgo: number][]): void {
  threadOf(appId).comments = talk.map(([employeeNo, content, minutesAgo]) =>
    ({ employeeNo, content, date: new Date(Date.now() - minutesAgo * 60_000).toLocaleString('sv') }))
}
