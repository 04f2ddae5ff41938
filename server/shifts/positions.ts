import { type Employee, people } from '../company/people'
import { unitById } from '../company/units'
import { inLang, type Lang } from '../language'

/** A post of a team, with everybody who holds it. Its month is planned as a whole. */
export interface Position { id: string, people: Employee[] }

const idOf = ({ unitId, position }: Employee) => `${unitId}/${position[1]}`

export const positions: Position[] = [...new Set(people.map(idOf))].map(id => ({ id, people: people.filter(person => idOf(person) === id) }))

export const positionById = (id: string) => positions.find(position => position.id === id)

export const titleOf = ({ people: [{ unitId, position }] }: Position, lang: Lang) =>
  `${inLang(unitById(unitId)!.name, lang)} · ${inLang(position, lang)}`
