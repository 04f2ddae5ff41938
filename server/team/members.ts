/*
 * Shows a manager the people of the team: as a searchable list in pages, as a tree of who reports
 * to whom, and one by one with a card or labels. List and tree start from the caller. The requests
 * about a single person pass through one shared check, which refuses before the answer is built.
 */
import { headAbove } from '../company/heads'
import { departmentOf, type Employee, employeeByNo, initialsOf, nameOf } from '../company/people'
import { type Handler, ok, pageOf, refuse } from '../kit/feature'
import { inLang, type Lang, type Text } from '../language'
import { personInfo } from '../profile/person'
import { findInTeam, teamOf } from './team'

const memberRow = (person: Employee, lang: Lang) => ({
  employeeNo: person.employeeNo,
  employeeName: nameOf(person, lang),
  nameFirst: initialsOf(person, lang),
  uuid: person.photo,
  department: departmentOf(person, lang),
  positionName: inLang(person.position, lang),
})

interface TreeNode {
  id: string
  /**
   * Empty for the head the tree starts from.
   */
  parentId: string
  employeeNo: string
  employeeName: string
  uuid: string
  department: string
  /** Everybody below. */
  employeeNumber: number
  /**
   * Left out altogether for somebody without reports, not sent as an empty list.
   */
  childTree?: TreeNode[]
}

function treeOf(head: Employee, lang: Lang, parentId = ''): TreeNode {
  // The team holds everybody below the head, at whatever depth, and gives the count. The children
  // are just those whose direct head this is, and each builds their own branch. The recursion ends
  // at people without reports, so the chain of heads must not contain a loop.
  const team = teamOf(head)
  const reports = team.filter(person => headAbove(person) === head)
  return {
    id: head.userId,
    parentId,
    employeeNo: head.employeeNo,
    employeeName: nameOf(head, lang),
    uuid: head.photo,
    department: departmentOf(head, lang),
    employeeNumber: team.length,
    ...reports.length > 0 && { childTree: reports.map(person => treeOf(person, lang, head.userId)) },
  }
}

function cardOf(person: Employee, lang: Lang) {
  // The two formatted dates are taken out so that they can go back under the names dateOfBirth and
  // joinDate.
  const { dateOfBirthFormat, joinDateFormat, ...info } = personInfo(person, lang)
  return {
    ...info,
    gender: person.gender === 'f' ? 'F' : 'M',
    department: departmentOf(person, lang),
    year: new Date().getFullYear() - Number(person.joined.slice(0, 4)),
    uuid: person.photo,
    dateOfBirth: dateOfBirthFormat,
    joinDate: joinDateFormat,
  }
}

/**
 * The position decides who gets a label: the first goes to numbers divisible by 2, the second to
 * those divisible by 3, and so on up to 6. E1012 gets the first and the third, E1001 none.
 * Reordering the list changes everybody's labels.
 */
const labels: Text[] = [['乐于助人', 'Helpful'], ['技术能手', 'Expert'], ['新人导师', 'Mentor'], ['文笔好', 'Writes well'], ['擅长演讲', 'Speaker']]

/** Nobody has all of them, and some have none. */
const labelsOf = ({ employeeNo }: Employee) => labels.filter((_, index) => Number(employeeNo.slice(1)) % (index + 2) === 0)

/** A manager may read about the team, and is at the top of its tree. */
const about = (answer: (person: Employee, lang: Lang) => unknown): Handler => ({ user, lang, query }) => {
  // An unknown number and somebody outside the team get the same refusal, so the answer doesn't
  // tell them apart.
  const person = employeeByNo(query.employeeNo)
  return person && [user, ...teamOf(user)].includes(person) ? ok(answer(person, lang)) : refuse('my-team_not-yours')
}

export const memberRoutes: Record<string, Handler> = {
  'GET /biz/myAppTeam/getMyTeam': ({ user, lang, query }) =>
    pageOf(findInTeam(user, query.filterColumn).map(person => memberRow(person, lang)), query.page, query.pageSize),
  'GET /biz/myAppTeam/getMyTeamTree': ({ user, lang }) => ok(treeOf(user, lang)),
  'GET /biz/myAppTeam/getMyTeamTreeInfo': about(cardOf),
  'GET /biz/hrOrgPer/selectLabel': about((person, lang) => labelsOf(person).map(label => ({ labelKey: inLang(label, lang) }))),
}
