/*
 * Feeds the pickers for people, units and positions. The lists of people share one builder: a
 * function offers candidates for the user, the search word narrows them, and the result is paged
 * and put into the caller's language. The two trees are sent as flat rows that name their parent,
 * so the receiver has to join them.
 */
import { headAbove } from '../company/heads'
import { departmentOf, type Employee, findPeople, nameOf, people } from '../company/people'
import { type Unit, units, withSubunits } from '../company/units'
import { type Handler, ok } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { pageOfRows } from '../workflow/lists'

/**
 * Climbs from head to head until the given one turns up or nobody is left above. The climb starts
 * one step up, so people are not below themselves. It relies on a chain of heads without a loop.
 */
const isBelow = (person: Employee, head: Employee): boolean => {
  const above = headAbove(person)
  return above === head || Boolean(above && isBelow(above, head))
}

/** Whom a picker offers, by the word that it sends. */
const scopes: Record<string, (user: Employee) => Employee[]> = {
  org: () => people,
  underling: ({ unitId }) => people.filter(person => withSubunits(unitId).includes(person.unitId)),
  // Follows the chain of heads, whereas the entry before it goes by units.
  branch: user => people.filter(person => isBelow(person, user)),
}

/** Those with whom everybody has to do: the head, and colleagues of the own team. */
const contactsOf = (user: Employee) => [headAbove(user), ...people.filter(person => person !== user && person.unitId === user.unitId)]
  .flatMap((person, index, all) => person && all.indexOf(person) === index ? person : [])

/**
 * The offer is made first and searched afterwards, so a search never reaches beyond the people
 * whom the scope allows.
 */
const listOf = (offered: (user: Employee, scope: string) => Employee[]): Handler => ({ user, query, lang }) =>
  pageOfRows(findPeople(query.simpleSearch, offered(user, query.virtualtype)), query, person => ({
    employeeNo: person.employeeNo,
    employeeName: nameOf(person, lang),
    departmentName: departmentOf(person, lang),
    positionName: inLang(person.position, lang),
  }))

/**
 * Without a scope in the query, the whole staff is offered.
 */
const everybody = listOf((user, scope) => (scopes[scope] ?? scopes.org)(user))

/**
 * Builds the path from the top down: a unit b below a gives /a/b, and a unit without a parent
 * gives /a.
 */
function pathOf({ id, parentId }: Unit): string {
  const parent = units.find(unit => unit.id === parentId)
  return `${parent ? pathOf(parent) : ''}/${id}`
}

/** Nobody may pick the company itself, so the departments stand without the row above them. */
const unitRows = (lang: Lang) => units.filter(({ parentId }) => parentId).map(unit => ({
  nodeId: unit.id,
  parentId: unit.parentId,
  level: pathOf(unit),
  orgNode: unit.id.toUpperCase(),
  orgNodeName: inLang(unit.name, lang),
}))

/**
 * Units come first, then the positions within them. A row hangs below the one whose hid equals its
 * phid; for the topmost unit, cutting the last part leaves nothing, so its phid becomes a slash.
 */
function positionRows(lang: Lang) {
  const organisation = units.map(unit => ({
    hid: pathOf(unit),
    phid: pathOf(unit).replace(/\/[^/]*$/, '') || '/',
    position_name: inLang(unit.name, lang),
    position_code: unit.id,
    flag: 'org',
  }))
  const positions = units.flatMap((unit) => {
    // People with the same position share one row, compared by the second text of its name. The
    // numbers follow the order of people, so reordering them changes position codes.
    const names = new Set(people.filter(({ unitId }) => unitId === unit.id).map(({ position }) => position[1]))
    return [...names].map((name, index) => ({
      hid: `${pathOf(unit)}/p${index + 1}`,
      phid: pathOf(unit),
      position_name: inLang(people.find(({ position }) => position[1] === name)!.position, lang),
      position_code: `${unit.id}-${index + 1}`,
      flag: 'position',
    }))
  })
  return [...organisation, ...positions]
}

/** People, units and positions for the pickers of designed forms. */
export const popUpCalls: Record<string, Handler> = {
  'GET /workflow/frmDesigHrPopUp/findListPage': everybody,
  'GET /workflow/frmDesigHrPopUp/selectHuman': everybody,
  'GET /workflow/frmDesigHrPopUp/recentContacts': listOf(contactsOf),
  'GET /workflow/frmDesigHrPopUp/getOrgTree': ({ lang }) => ok(unitRows(lang)),
  'GET /workflow/frmDesigHrPopUp/getMbOrgPositionTree': ({ lang }) => ok(positionRows(lang)),
}
