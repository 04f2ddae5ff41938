import type { Employee } from '../company/people'
import { applicationsOf, openTask } from '../workflow/engine'
import type { Application, ProcessDefinition } from '../workflow/process'

/** Nobody may refuse it any more; at most it is still to be taken note of. */
const isGranted = (application: Application) =>
  application.status === 'Completed' || (application.status === 'Processing' && Boolean(openTask(application)?.node.confirms))

/** What these people have filed of a kind, as far as it was granted. */
export const grantedTo = <Form extends object>(team: Employee[], process: ProcessDefinition<Form>): Application<Form>[] =>
  team.flatMap(person => applicationsOf(person, process)).filter(isGranted)
