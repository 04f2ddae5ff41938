import { isAbove } from '../company/heads'
import type { Employee } from '../company/people'
import { rolesOf } from '../session/roles'

const HR_ADMIN = '3'

/** HR administrators plan everybody's shifts. */
export const isPlanner = (user: Employee) => rolesOf(user).some(({ roleId }) => roleId === HR_ADMIN)

/** Whose shifts somebody may read: HR everybody's, the others their own and those of their people. */
export const maySee = (user: Employee, person: Employee) => isPlanner(user) || user === person || isAbove(user, person)
