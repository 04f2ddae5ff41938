/*
 * Answers the address book and the pickers that choose people. Most calls take the same path: a
 * group of employees is narrowed by a search text, each person is turned into a row or an entry in
 * the caller's language, and the result may be cut into pages. Two further calls return trees, one
 * of units alone and one of units with their people. Nothing here changes any data.
 */
import type { AddressBookEntry, AddressBookOrgNode } from '../../src/components/people/addressBook'
import type { OrgTreeNode, PersonRow } from '../../src/components/people/person'
import { contactsOf } from '../company/contacts'
import { departmentOf, type Employee, employeeByNo, findPeople, initialsOf, nameOf, people } from '../company/people'
import { childrenOf } from '../company/units'
import { type Call, defineFeature, ok, pageOf } from '../kit/feature'
import { inLang, type Lang } from '../language'

/**
 * Also supplies the fields of the person nodes in staffTree. The photo goes out as uuId here but
 * as uuid in toEntry, so the two shapes can't stand in for each other.
 */
const toRow = (person: Employee, lang: Lang): PersonRow => ({
  employeeNo: person.employeeNo,
  employeeName: nameOf(person, lang),
  departmentName: departmentOf(person, lang),
  positionName: inLang(person.position, lang),
  uuId: person.photo,
  initials: initialsOf(person, lang),
})

/**
 * A gender other than "m" is sent as "F". The contact details are spread last and would win over a
 * field of the same name.
 */
const toEntry = (person: Employee, lang: Lang): AddressBookEntry => ({
  employeeName: nameOf(person, lang),
  department: departmentOf(person, lang),
  positionName: inLang(person.position, lang),
  uuid: person.photo,
  nameFirst: initialsOf(person, lang),
  gender: person.gender === 'm' ? 'M' : 'F',
  ...contactsOf(person),
})

/**
 * Calls itself for each unit and ends at units that have none below them. Starting with the empty
 * id gives the whole tree. A unit that was its own ancestor would make this run without end.
 */
const unitsBelow = (id: string, lang: Lang): AddressBookOrgNode[] =>
  childrenOf(id).map(unit => ({ id: unit.id, pid: unit.parentId, name: inLang(unit.name, lang), children: unitsBelow(unit.id, lang) }))

/** The matching nodes with all below them, and the way that leads there. */
function findInTree(nodes: OrgTreeNode[], text: string): OrgTreeNode[] {
  // flatMap lets each node answer for itself: a returned node stays, an empty array removes it.
  return nodes.flatMap((node) => {
    // The text must already be in lower case, as only the name is converted here. A match keeps
    // its whole branch without a further search inside it. An empty text is part of every name, so
    // it returns the full tree.
    if (node.nodeName!.toLowerCase().includes(text))
      return node
    const children = findInTree(node.children ?? [], text)
    // The node is copied with just the children that lead to a match. If one person in a unit
    // matches, the unit stays with that person alone and the colleagues disappear.
    return children.length > 0 ? { ...node, children } : []
  })
}

/**
 * Takes people who belong directly to the given units: asking for "rd" does not bring those of
 * "rd-app". The order is that of the people list, and a repeated id gives nobody twice, which
 * matters when the user is in HR.
 */
const ofUnits = (ids: string[]) => people.filter(person => ids.includes(person.unitId))
/**
 * Includes the user, unlike contactsInUse.
 */
const colleaguesOf = (user: Employee) => ofUnits([user.unitId])

/** Each unit with its own people first, then the units below it. */
const staffTree = (parentId: string, lang: Lang): OrgTreeNode[] => [
  ...ofUnits([parentId]).map(person => ({ nodeId: person.userId, parentId, nodeName: nameOf(person, lang), ...toRow(person, lang) })),
  ...childrenOf(parentId).map(unit => ({ nodeId: unit.id, parentId, nodeName: inLang(unit.name, lang), children: staffTree(unit.id, lang) })),
]

/** The own team and the people of HR: whom one calls most. */
const contactsInUse = (user: Employee) => ofUnits([user.unitId, 'hr']).filter(person => person !== user)

function rowsPage(found: Employee[], { query, lang }: Call) {
  // The page length is read from pagesize, while entriesPage reads pageSize. The spelling belongs
  // to each group of addresses.
  return pageOf(found.map(person => toRow(person, lang)), query.page, query.pagesize)
}

function entriesPage(found: Employee[], { query, lang }: Call) {
  return pageOf(found.map(person => toEntry(person, lang)), query.page, query.pageSize)
}

// In findAddressBook the body itself is the array of unit ids, while the search text comes in the
// query. mbGetNotifierName keeps the order of the numbers asked for and leaves out those that
// match no employee.
defineFeature({
  texts: {
    'address-book_enter_your_name': ['请输入姓名', 'Search by name'],
    'address-book_enter_the_organization': ['请输入组织或姓名', 'Search by unit or name'],
    'address-book_organization': ['组织架构', 'Organisation'],
    'address-book_all': ['全部成员', 'Everybody'],
    'address-book_my_department': ['我的部门', 'My department'],
    'address-book_frequent_contacts': ['常用联系人', 'Frequent contacts'],
    'address-book_open-unit': ['展开或收起', 'Show or hide units'],
    'address-book_landline_number': ['座机', 'Desk phone'],
    'address-book_email_address': ['邮箱', 'Email'],
    'address-book_phone': ['手机', 'Mobile'],
    'address-book_we_chat': ['微信', 'WeChat'],
    'address-book_tag': ['标签', 'Tags'],
    'address-book_male': ['男', 'Male'],
    'address-book_female': ['女', 'Female'],
    'address-book_add-people': ['添加人员', 'Add people'],
    'personal-info_choose-supervisor': ['请选择主管', 'Choose a supervisor'],
    'mb-ot_frequently_people': ['常用联系人', 'Frequent contacts'],
    'apply-trip_field': ['同行人', 'Fellow travellers'],
    'un_all': ['取消全选', 'Clear all'],
  },

  routes: {
    'GET /biz/bizAddressBook/mobile/frequentContacts': ({ query, user, lang }) =>
      ok(findPeople(query.queryCondition, contactsInUse(user)).map(person => toEntry(person, lang))),
    'GET /biz/bizAddressBook/mobile/allTheMembers': call => entriesPage(findPeople(call.query.queryCondition), call),
    'GET /biz/bizAddressBook/mobile/myDepartment': call =>
      entriesPage(findPeople(call.query.queryCondition, colleaguesOf(call.user)), call),
    'GET /biz/bizAddressBook/mobile/findOrganization': ({ lang }) => ok(unitsBelow('', lang)),
    'POST /biz/bizAddressBook/mobile/findAddressBook': call =>
      entriesPage(findPeople(call.query.queryCondition, ofUnits(call.body)), call),

    'GET /biz/hrOrgPer/mbGetNotifierName': ({ query, lang }) =>
      ok(query.employeeNo.split(',').map(employeeByNo).filter(person => person !== undefined).map(person => toRow(person, lang))),
    'GET /biz/hrOrgPer/mbCommUsed': ({ query, user, lang }) =>
      ok(findPeople(query.employeeName, contactsInUse(user)).map(person => toRow(person, lang))),
    'GET /biz/hrOrgPer/mbFindHrList': call => rowsPage(findPeople(call.query.employeeName), call),
    'GET /biz/hrOrgPer/mbSameDepart': call => rowsPage(findPeople(call.query.employeeName, colleaguesOf(call.user)), call),
    'GET /biz/hrOrgPer/findListPage': call => rowsPage(findPeople(call.query.simpleSearch), call),
    'GET /biz/hrOrgPer/mbHrOrgTreeInfo': ({ query, lang }) => {
      // A missing search text becomes an empty one and so yields everything. Trimming and lower
      // case prepare the text as findInTree needs it.
      const found = findInTree(staffTree('', lang), (query.nodeName ?? '').trim().toLowerCase())
      // No match is answered with null, not with an empty list.
      return ok(found.length > 0 ? found : null)
    },
  },
})
