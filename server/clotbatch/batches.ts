import { headAbove } from '../company/heads'
import { type Employee, people } from '../company/people'
import { applicationById, applicationsOf, mayRead, waitingTasks } from '../workflow/engine'
import type { Application } from '../workflow/process'
import type { BatchLine } from './lines'
import { type BatchForm, batchProcess, keepNextLines, nextLinesOf } from './process'

/** The lines of an application, or of one that is being written. */
export interface Batch {
  owner: Employee
  lines: BatchLine[]
  keep(lines: BatchLine[]): void
  /** Whoever decides on a batch cannot empty it. */
  needsOne?: boolean
}

export const isBatch = (application?: Application): application is Application<BatchForm> =>
  application?.process.key === batchProcess.key

const nextBatch = (user: Employee): Batch => ({ owner: user, lines: nextLinesOf(user), keep: lines => keepNextLines(user, lines) })

const filedBatch = (application: Application<BatchForm>): Batch => ({
  owner: application.applicant,
  lines: application.form.lines,
  keep: lines => application.form = { ...application.form, lines },
})

/** The lines that a page of the app lists; those of the next batch while there is no application of that id. */
export function batchToRead(user: Employee, appId: string): Batch | undefined {
  const application = applicationById(appId)
  if (!application)
    return nextBatch(user)
  return isBatch(application) && mayRead(user, application) ? filedBatch(application) : undefined
}

/** Team leads put their people's hours right; those above them rely on it. */
export const mayCorrect = (user: Employee) => user.unitId.includes('-') && people.some(person => headAbove(person) === user)

/** Where the user may change this line now: in a new batch, in one that came back, or in one to decide on. */
export function batchToChange(user: Employee, lineId: string): Batch | undefined {
  const ownBack = applicationsOf(user, batchProcess).filter(({ status }) => status === 'Rebut').map(filedBatch)
  const toDecide = mayCorrect(user)
    ? waitingTasks(user).flatMap(({ application }) => isBatch(application) ? { ...filedBatch(application), needsOne: true } : [])
    : []
  return [nextBatch(user), ...ownBack, ...toDecide].find(({ lines }) => lines.some(({ id }) => id === lineId))
}
