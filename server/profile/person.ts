import { contactsOf } from '../company/contacts'
import { departmentOf, type Employee, employeeByNo, nameOf } from '../company/people'
import { unitById } from '../company/units'
import { inLang, type Lang, type Text } from '../kit/feature'

const leads: Record<string, string> = {
  'hr': 'E1004',
  'rd': 'E1003',
  'rd-app': 'E1002',
  'rd-srv': 'E1012',
  'rd-qa': 'E1019',
  'sa': 'E1024',
  'sa-n': 'E1025',
  'sa-s': 'E1031',
  'fi': 'E1038',
  'op': 'E1043',
  'op-car': 'E1045',
}

interface Site { area: Text, city: Text }

const HEAD_OFFICE: Site = { area: ['华东区', 'East China'], city: ['上海', 'Shanghai'] }
const sites: Record<string, Site> = {
  'sa-n': { area: ['华北区', 'North China'], city: ['北京', 'Beijing'] },
  'sa-s': { area: ['华南区', 'South China'], city: ['广州', 'Guangzhou'] },
}

/** Who leads the person's unit, or the one above it for the lead. Heads of departments have nobody. */
function supervisorOf(person: Employee): Employee | undefined {
  let unit = unitById(person.unitId)
  while (unit && leads[unit.id] === person.employeeNo)
    unit = unitById(unit.parentId)
  return unit && employeeByNo(leads[unit.id])
}

export function personInfo(person: Employee, lang: Lang) {
  const { area, city } = sites[person.unitId] ?? HEAD_OFFICE
  const { mobileNo, homeTelNo, workEmail } = contactsOf(person)
  const supervisor = supervisorOf(person)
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
