/*
 * Keeps the parts of an employee's record that have one value per field instead of rows:
 * employment, personal details, and family with emergency contacts. The table of fields says under
 * which names a value travels and which list it is chosen from. A person's values are made up on
 * first request and then kept in memory, where later changes are written to the same object.
 * Choices are stored as keys, and their texts are looked up in the reader's language each time a
 * section is read.
 */
import { departmentOf, type Employee, employeeByNo, nameOf, people } from '../company/people'
import { monthsSince } from '../kit/time'
import { inLang, type Lang } from '../language'
import { leaderOf } from '../workflow/approvers'
import { educationLevels, races } from './lookUps'
import { type Entry, listOf, nameIn } from './section'

export type SingleGroup = 'base_info' | 'personInfo' | 'spouseInfo'

/**
 * One value goes by up to four names, and mixing them up loses it: the stored values are found by
 * name alone, while key and text are names in the answer.
 */
interface StoredField {
  /** In the configuration and in applications; also where the record keeps the text. */
  name: string
  body: string
  /** Where the record keeps a key, and where its text when that isn't the name. */
  key?: string
  text?: string
  /**
   * Present for a choice. Without it the value is free text and is neither looked up nor checked.
   */
  entries?: Entry[]
}

const plain = (name: string, body: string): StoredField => ({ name, body })
/**
 * With the defaults, gender gives its text as gender and its key as gender_key. Where the app
 * expects other names they are passed in: the rank gives its text as rank_description and its key
 * as RANK.
 */
const chosen = (name: string, body: string, entries: Entry[], key = `${name}_key`, text = name): StoredField => ({ name, body, entries, key, text })

/**
 * Turns rows of key, Chinese and English into entries, in that order.
 */
const some = (...rows: [key: string, zh: string, en: string][]): Entry[] => rows.map(([key, zh, en]) => ({ key, name: [zh, en] }))

const categories = some(['full', '全职', 'Full time'], ['part', '兼职', 'Part time'], ['intern', '实习', 'Intern'])
const ranks = some(['P4', 'P4', 'P4'], ['P5', 'P5', 'P5'], ['P6', 'P6', 'P6'], ['M1', 'M1', 'M1'], ['M2', 'M2', 'M2'])
const grades = some(['G1', '一级', 'Grade 1'], ['G2', '二级', 'Grade 2'], ['G3', '三级', 'Grade 3'])
const places = some(['hq', '总部', 'Head office'], ['north', '北京', 'Beijing'], ['south', '深圳', 'Shenzhen'])
const titles = some(['ms', '女士', 'Ms'], ['mr', '先生', 'Mr'])
const genders = some(['f', '女', 'Female'], ['m', '男', 'Male'])
const parties = some(['none', '群众', 'None'], ['league', '共青团员', 'Youth League'], ['party', '党员', 'Party member'])
/**
 * Shared by the place of birth, the registered residence, the city and the place where the
 * passport was issued, so a province added here is offered for all four.
 */
const provinces = some(['zj', '浙江', 'Zhejiang'], ['js', '江苏', 'Jiangsu'], ['sh', '上海', 'Shanghai'], ['gd', '广东', 'Guangdong'], ['bj', '北京', 'Beijing'])
const nations = some(['cn', '中国', 'China'], ['sg', '新加坡', 'Singapore'], ['my', '马来西亚', 'Malaysia'])
const files = some(['centre', '人才中心', 'Talent centre'], ['company', '公司', 'The company'])
const languages = some(['zh', '中文', 'Chinese'], ['en', '英文', 'English'])
/**
 * These keys are capitalised, and valuesOf stores them like that; they are compared letter by
 * letter.
 */
const marital = some(['Single', '未婚', 'Single'], ['Married', '已婚', 'Married'], ['Divorced', '离异', 'Divorced'])

/**
 * The names are fixed by the app and often differ from the body names without a pattern, as
 * surname and lastName do. The supervisor is written out in full because the list is the staff
 * itself, keyed by employee number. For the place of work the key takes the field's own name, so
 * the text needs another one, or the two would overwrite each other in singleRecord.
 */
export const singleFields: Record<SingleGroup, StoredField[]> = {
  base_info: [
    plain('join_date', 'joinDate'),
    chosen('category_desc', 'category', categories, 'category'),
    chosen('rank_description', 'rank', ranks, 'RANK'),
    chosen('grade_description', 'grade', grades, 'Grade'),
    { name: 'supervisor_name', body: 'supervisorNo', key: 'supervisor_no', text: 'supervisor_name', entries: people.map(({ employeeNo, name }) => ({ key: employeeNo, name })) },
    chosen('working_location', 'workingLocation', places, 'working_location', 'working_location_description'),
    plain('work_tel_ext', 'orkTelExt'),
    plain('work_email', 'workEmail'),
  ],
  personInfo: [
    chosen('surname_title', 'call', titles),
    plain('surname', 'lastName'),
    plain('official_name', 'englishName'),
    plain('other_name', 'chineseName'),
    plain('id_number', 'idCardNum'),
    plain('nick_name', 'nickName'),
    plain('hkid_no', 'hkidCardNum'),
    chosen('gender', 'sex', genders),
    chosen('race', 'nation', races),
    plain('date_of_birth', 'birthDate'),
    chosen('political_status', 'politicsStatus', parties),
    plain('age_year', 'age'),
    chosen('place_of_birth', 'birthPlace', provinces),
    chosen('nationality', 'nationality', nations),
    chosen('ac_location', 'registeredPermanentResidence', provinces),
    chosen('address_city', 'city', provinces, 'city_key'),
    chosen('file_location', 'fileLocation', files),
    plain('address', 'residentialAddress'),
    plain('passport_no', 'passportNumber'),
    plain('address_zip_code', 'resAddressPostcode'),
    chosen('passport_place_of_issue', 'placeOfIssue', provinces),
    plain('correspondence_address', 'contactAddress'),
    plain('passport_validity_period', 'passportPeriodOfValidity'),
    plain('correspondence_zip_code', 'conAddressPostcode'),
    chosen('education_level', 'educationalLevel', educationLevels),
    plain('home_tel_no', 'domicliePhoneNumber'),
    plain('personal_email', 'personalEmail'),
    plain('other_tel_no', 'elseContactPhoneNumber'),
    chosen('language', 'language', languages, 'eelanguage_key', 'eelanguage_name'),
    plain('mobile_no', 'mobilePhoneNumber'),
  ],
  spouseInfo: [
    chosen('marital_status', 'maritalStatus', marital),
    plain('spouse_name', 'spouseName'),
    plain('spouse_date_of_birth', 'spouseDateOfBirth'),
    plain('spouse_passport_no', 'spousePassportNo'),
    plain('spouse_id_no', 'spouseIdNo'),
    plain('spouse_profession', 'spouseProfession'),
    plain('spouse_contact_tel', 'spouseContactTel'),
    plain('no_of_children', 'noOfChildren'),
    plain('emergency_contact_name1', 'emergencyContactName1'),
    plain('emergency_contact_no1', 'emergencyContactNo1'),
    plain('emergency_contact_name2', 'emergencyContactName2'),
    plain('emergency_contact_no2', 'emergencyContactNo2'),
  ],
}

/**
 * Asks for own keys, so a word such as 'constructor', which objects inherit, does not pass for a
 * group. A true answer also narrows the type, which lets the caller index the tables here.
 */
export const isSingle = (groupKey: string): groupKey is SingleGroup => Object.hasOwn(singleFields, groupKey)

/** The dictionary answers, whose lists have columns of their own. */
export const singleChoices: Record<SingleGroup, (lang: Lang) => unknown> = {
  base_info: lang => ({
    category: listOf(categories, 'category_key', 'category_name', lang),
    rank: listOf(ranks, 'rank_key', 'rank_name', lang),
    grade: listOf(grades, 'grade_key', 'grade_name', lang),
    workingLocation: listOf(places, 'working_location_key', 'working_location_name', lang),
  }),
  // The provinces appear four times under different columns, because the app reads a separate list
  // for each field.
  personInfo: lang => ({
    ppSurnameTitle: listOf(titles, 'surname_title_key', 'surname_title_name', lang),
    ppGender: listOf(genders, 'gender_key', 'gender_name', lang),
    ppPoliticStatus: listOf(parties, 'politic_status_key', 'politic_status_name', lang),
    ppPlaceOfBirth: listOf(provinces, 'place_of_birth_key', 'place_of_birth_name', lang),
    ppNationality: listOf(nations, 'nationality_key', 'nationality_name', lang),
    ppAcLocation: listOf(provinces, 'ac_location_key', 'ac_location_name', lang),
    ppCity: listOf(provinces, 'city_key', 'city_name', lang),
    ppFileLocation: listOf(files, 'file_location_key', 'file_location_name', lang),
    ppPlaceIfIssue: listOf(provinces, 'place_of_issue_key', 'place_of_issue_name', lang),
    ppEELanguage: listOf(languages, 'eelanguage_key', 'eelanguage_name', lang),
  }),
  // A bare list, unlike the other two groups, which answer with an object of lists.
  spouseInfo: lang => listOf(marital, 'marital_status_key', 'marital_status_name', lang),
}

type Values = Record<string, unknown>

/**
 * Keyed by employee number and held in memory, so changes last as long as the process does.
 */
const store = new Map<string, Values>()

/** What is on file of somebody, choices by their keys. */
export function valuesOf(person: Employee): Values {
  const { employeeNo, name: [zh, en], gender, born, joined, account = employeeNo.toLowerCase() } = person
  if (!store.has(employeeNo)) {
    // Runs once for each employee; later calls must not overwrite what has been changed since. The
    // extension is an 8 and the last three characters of the number, so E1009 gets 8009. The age
    // is worked out here and then stays as stored. The nick name is left out on purpose of the
    // defaults: otherRecord tells by its absence that nothing is on record. The contact, address,
    // city and workplace are also the old values in the seeded applications.
    store.set(employeeNo, {
      join_date: joined,
      category_desc: 'full',
      rank_description: 'P6',
      grade_description: 'G2',
      supervisor_name: leaderOf(person).employeeNo,
      working_location: 'hq',
      work_tel_ext: `8${employeeNo.slice(-3)}`,
      work_email: `${account}@harbour.example`,
      surname_title: gender === 'f' ? 'ms' : 'mr',
      surname: zh[0],
      official_name: en,
      other_name: zh,
      id_number: `330106${born.replaceAll('-', '')}0024`,
      gender,
      race: 'N1',
      date_of_birth: born,
      political_status: 'none',
      age_year: String(Math.floor(monthsSince(born) / 12)),
      place_of_birth: 'zj',
      nationality: 'cn',
      ac_location: 'zj',
      address_city: 'zj',
      file_location: 'centre',
      address: '滨江路 18 号 3 幢 602 室',
      address_zip_code: '310051',
      education_level: 'L5',
      mobile_no: '13800138000',
      personal_email: `${account}@mail.example`,
      language: 'zh',
      marital_status: gender === 'f' ? 'Married' : 'Single',
      spouse_name: gender === 'f' ? '许安' : '',
      no_of_children: gender === 'f' ? '1' : '',
      emergency_contact_name1: '林建华',
      emergency_contact_no1: '13900139000',
    })
  }
  // Hands out the stored object, not a copy. That is how changeValue writes to the record, so a
  // caller that only reads must not alter it.
  return store.get(employeeNo)!
}

/**
 * For free text a missing value becomes an empty text, while a 0 stays '0'.
 */
export const textOf = ({ entries }: StoredField, value: unknown, lang: Lang) => entries ? nameIn(entries, value, lang) : String(value ?? '')

/** A section as the app reads it: texts, and the keys beside them. */
export function singleRecord(person: Employee, group: SingleGroup, lang: Lang): Values {
  const values = valuesOf(person)
  // A choice yields two entries and a plain field one, hence the flattening. For a woman read in
  // English, the gender gives 'Female' under gender and 'f' under gender_key. A field with nothing
  // stored, such as the passport number, is still in the answer, as an empty text.
  const record = Object.fromEntries(singleFields[group].flatMap((field) => {
    const value = values[field.name] ?? ''
    const text = [field.text ?? field.name, textOf(field, value, lang)]
    return field.key ? [text, [field.key, value]] : [text]
  }))
  // The length of service depends on today's date, so it is added on reading and not stored.
  return group === 'base_info' ? { ...record, employee_no: person.employeeNo, ...service(person, lang) } : record
}

/** How long somebody has been with the company. */
function service({ joined }: Employee, lang: Lang) {
  // Whole years and the months left over: 77 months are 6 years and 5 months.
  const months = monthsSince(joined)
  return {
    length_of_service: Math.floor(months / 12),
    show_y: inLang(['年', ' yr '], lang),
    date_month: months % 12,
    show_m: inLang(['个月', ' mo'], lang),
  }
}

/**
 * The nick name falls back only when it is missing. An emptied one is still a stored value and
 * wins over the fallback, which an or-operator would not allow.
 */
export const otherRecord = (person: Employee, lang: Lang) => ({
  employee_name: nameOf(person, lang),
  department: departmentOf(person, lang),
  position_name: inLang(person.position, lang),
  // Known here before it is on record; there it can also be emptied.
  nick_name: valuesOf(person).nick_name ?? (person.account === 'employee' ? 'Rain' : ''),
})

/** A field takes only what its list offers. */
export function changeValue(person: Employee, field: StoredField, value: unknown): void {
  // Keys are compared as text, so a number matches a key with the same digits. A value that fails
  // the check is dropped without an error, and the old one stays.
  const isKnown = !field.entries || value === '' || field.entries.some(({ key }) => key === String(value)) || Boolean(employeeByNo(String(value)))
  if (isKnown)
    valuesOf(person)[field.name] = value ?? ''
}
