import { randomUUID } from 'node:crypto'
import type { Employee } from '../company/people'
import type { Text } from '../language'
import { applicationById, mayRead } from '../workflow/engine'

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

function threadOf(appId: string): Thread {
  const thread = threads.get(appId) ?? { exchangeUuid: randomUUID(), comments: [] }
  threads.set(appId, thread)
  return thread
}

/**
 * The thread of an application, which begins with the first look at it, for those who may read the application.
 * Samples that belong to none are for everybody.
 */
export function threadFor(user: Employee, appId: string): Thread | undefined {
  const application = applicationById(appId)
  const isOpen = application ? mayRead(user, application) : threads.has(appId)
  return isOpen ? threadOf(appId) : undefined
}

export function threadByUuid(user: Employee, uuid: string): Thread | undefined {
  const [appId] = [...threads].find(([, { exchangeUuid }]) => exchangeUuid === uuid) ?? []
  return appId === undefined ? undefined : threadFor(user, appId)
}

/** Lets the people of the sample data talk about an application, most recently some minutes ago. */
export function startThread(appId: string, talk: [employeeNo: string, content: Text, minutesAgo: number][]): void {
  threadOf(appId).comments = talk.map(([employeeNo, content, minutesAgo]) =>
    ({ employeeNo, content, date: new Date(Date.now() - minutesAgo * 60_000).toLocaleString('sv') }))
}
