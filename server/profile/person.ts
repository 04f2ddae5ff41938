/*
 * Gathers an employee's own data, contacts, department, site and supervisor into one flat answer,
 * with two-language texts reduced to the language asked for.
 */
import { contactsOf } from '../company/contacts'
import { headAbove } from '../company/heads'
import { departmentOf, type Employee, nameOf } from '../company/people'
import { unitById } from '../company/units'
import { inLang, type Lang, type Text } from '../language'

interface Site { area: Text, city: Text }

const HEAD_OFFICE: Site = { area: ['华东区', 'East China'], city: ['上海', 'Shanghai'] }
const sites: Record<string, Site> = {
  'sa-n': { area: ['华北区', 'North China'], city: ['北京', 'Beijing'] },
  'sa-s': { area: ['华南区', 'South China'], city: ['广州', 'Guangzhou'] },
}

export function personInfo(person: Employee, lang: Lang) {
  // Units without an entry of their own count as head office: sa-n gives Beijing, a unit that is
  // not in the table gives Shanghai.
  const { area, city } = sites[person.unitId] ?? HEAD_OFFICE
  const { mobileNo, homeTelNo, workEmail } = contactsOf(person)
  // There may be nobody above this person; the supervisor's number is then undefined, and the name
  // is whatever empty value came back.
  const supervisor = headAbove(person)
  return {
    uuId: person.photo,
    employeeName: nameOf(person, lang),
    employeeNo: person.employeeNo,
    gender: inLang(person.gender === 'f' ? ['女', 'Female'] : ['男', 'Male'], lang),
    dateOfBirthFormat: person.born,
    workingLocation: inLang(city, lang),
    mobileNo,
    homeTelNo,
    workEmail,
    positionName: inLang(person.position, lang),
    level5Desc: departmentOf(person, lang),
    level2Desc: inLang(area, lang),
    level1Desc: inLang(unitById('c')!.name, lang),
    supervisorName: supervisor && nameOf(supervisor, lang),
    supervisorNo: supervisor?.employeeNo,
    joinDateFormat: person.joined,
  }
}
