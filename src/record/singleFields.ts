import type { Row } from './definition'

/** The sections that are one record. */
export type SingleGroup = 'base_info' | 'personInfo' | 'spouseInfo'

export interface SingleField {
  /** In the configuration and in a change application. */
  name: string
  /** Without its "personal-info_"; the name itself by default. */
  label?: string
  kind: 'text' | 'longText' | 'day' | 'choice' | 'lookUp' | 'person' | 'none'
  /** Where the record keeps what is shown; the name by default. */
  text?: string
  /** Where it keeps the key that belongs to it. */
  key?: string
  /** The list of a choice in the section's dictionary, and the columns of its entries. */
  list?: { name?: string, key: string, text: string }
  /** The table of a look-up. */
  table?: string
  /** In the body of a direct save. */
  body: string
  /** The number of a document: shown in full only on a tap. */
  isSecret?: boolean
}

const list = (name: string, column = name) => ({ name, key: `${column}_key`, text: `${column}_name` })

const text = (name: string, body: string): SingleField => ({ name, kind: 'text', body })
const secret = (name: string, body: string): SingleField => ({ name, kind: 'text', body, isSecret: true })
const longText = (name: string, body: string): SingleField => ({ name, kind: 'longText', body })
const day = (name: string, body: string): SingleField => ({ name, kind: 'day', body })
/** Most choices of the personal section keep their key beside their name. */
const choice = (name: string, body: string, from: SingleField['list']): SingleField => ({ name, key: `${name}_key`, kind: 'choice', body, list: from })

export const singleFields: Record<SingleGroup, SingleField[]> = {
  base_info: [
    { ...day('join_date', 'joinDate'), label: 'entry_date' },
    { name: 'category_desc', key: 'category', kind: 'choice', list: list('category'), body: 'category' },
    { name: 'rank_description', key: 'RANK', kind: 'choice', list: list('rank'), body: 'rank' },
    { name: 'grade_description', key: 'Grade', kind: 'choice', list: list('grade'), body: 'grade' },
    { name: 'supervisor_name', key: 'supervisor_no', kind: 'person', body: 'supervisorNo' },
    {
      name: 'working_location',
      label: 'work_place',
      text: 'working_location_description',
      key: 'working_location',
      kind: 'choice',
      list: list('workingLocation', 'working_location'),
      body: 'workingLocation',
    },
    text('work_tel_ext', 'orkTelExt'),
    text('work_email', 'workEmail'),
  ],
  personInfo: [
    choice('surname_title', 'call', list('ppSurnameTitle', 'surname_title')),
    text('surname', 'lastName'),
    text('official_name', 'englishName'),
    text('other_name', 'chineseName'),
    secret('id_number', 'idCardNum'),
    text('nick_name', 'nickName'),
    secret('hkid_no', 'hkidCardNum'),
    choice('gender', 'sex', list('ppGender', 'gender')),
    { name: 'race', key: 'race_key', kind: 'lookUp', table: 'ppRace', body: 'nation' },
    day('date_of_birth', 'birthDate'),
    choice('political_status', 'politicsStatus', list('ppPoliticStatus', 'politic_status')),
    { name: 'age_year', kind: 'none', body: 'age' },
    choice('place_of_birth', 'birthPlace', list('ppPlaceOfBirth', 'place_of_birth')),
    choice('nationality', 'nationality', list('ppNationality', 'nationality')),
    choice('ac_location', 'registeredPermanentResidence', list('ppAcLocation', 'ac_location')),
    { ...choice('address_city', 'city', list('ppCity', 'city')), key: 'city_key' },
    choice('file_location', 'fileLocation', list('ppFileLocation', 'file_location')),
    longText('address', 'residentialAddress'),
    text('passport_no', 'passportNumber'),
    text('address_zip_code', 'resAddressPostcode'),
    choice('passport_place_of_issue', 'placeOfIssue', list('ppPlaceIfIssue', 'place_of_issue')),
    longText('correspondence_address', 'contactAddress'),
    day('passport_validity_period', 'passportPeriodOfValidity'),
    text('correspondence_zip_code', 'conAddressPostcode'),
    { name: 'education_level', key: 'education_level_key', kind: 'lookUp', table: 'ppEducationLevel', body: 'educationalLevel' },
    text('home_tel_no', 'domicliePhoneNumber'),
    text('personal_email', 'personalEmail'),
    text('other_tel_no', 'elseContactPhoneNumber'),
    { ...choice('language', 'language', list('ppEELanguage', 'eelanguage')), text: 'eelanguage_name', key: 'eelanguage_key' },
    text('mobile_no', 'mobilePhoneNumber'),
  ],
  spouseInfo: [
    choice('marital_status', 'maritalStatus', { key: 'marital_status_key', text: 'marital_status_name' }),
    text('spouse_name', 'spouseName'),
    day('spouse_date_of_birth', 'spouseDateOfBirth'),
    text('spouse_passport_no', 'spousePassportNo'),
    secret('spouse_id_no', 'spouseIdNo'),
    text('spouse_profession', 'spouseProfession'),
    text('spouse_contact_tel', 'spouseContactTel'),
    text('no_of_children', 'noOfChildren'),
    text('emergency_contact_name1', 'emergencyContactName1'),
    text('emergency_contact_no1', 'emergencyContactNo1'),
    text('emergency_contact_name2', 'emergencyContactName2'),
    text('emergency_contact_no2', 'emergencyContactNo2'),
  ],
}

export const allSingleFields = Object.values(singleFields).flat()

export const labelOf = ({ name, label = name }: SingleField) => `personal-info_${label}`

/** A field's value: the key of a choice, and what is shown of it. */
export interface SingleValue { value: unknown, text: string }
export type SingleValues = Record<string, SingleValue>

export function valuesOf(fields: SingleField[], record: Row): SingleValues {
  return Object.fromEntries(fields.map(({ name, text = name, key = name }) => [name, { value: record[key], text: String(record[text] ?? '') }]))
}

/** What an application says of a value; a choice without a key is known by its text. */
export const sentValue = ({ value, text }: SingleValue) => value || text

const isSpouse = (field: SingleField) => field.name.startsWith('spouse_') || field.name === 'no_of_children'

/** Nobody asks the single for a spouse. */
export const isShownWith = (values: SingleValues) => (field: SingleField) =>
  !isSpouse(field) || values.marital_status?.value !== 'Single'

/** How a field may be changed: with approval, at once, not to be seen, or only read. */
type FieldAccessCode = 'A' | 'B' | 'C' | 'D'

export interface SingleAccess { map: Record<string, FieldAccessCode>, map3: Record<string, unknown> }

const markOf = ({ map3 }: SingleAccess, name: string) => String(map3[`${name}_processing`] ?? '')

type FieldMode = 'hidden' | 'text' | 'pending' | 'direct' | 'approved'

/** How a field stands on the screen: as text, as text under way, or as a control for a change at once or after approval. */
export function modeOf(access: SingleAccess, { name, kind }: SingleField, isEditing: boolean): FieldMode {
  const code = access.map[name]
  const mark = markOf(access, name)
  if (code === 'C')
    return 'hidden'
  if (mark === '1')
    return 'pending'
  if (!isEditing || code === 'D')
    return 'text'
  if ((code !== 'A' && code !== 'B') || mark !== '0' || kind === 'none')
    return 'hidden'
  return code === 'A' ? 'approved' : 'direct'
}

/** What a section allows, as its fields add up to it. */
export function flagsOf(access: SingleAccess) {
  const fields = Object.entries(access.map).map(([name, code]) => ({ code, mark: markOf(access, name) }))
  return {
    needsApplication: fields.some(({ code, mark }) => code === 'A' && mark === '0'),
    canEdit: fields.some(({ code, mark }) => (code === 'A' || code === 'B') && mark === '0'),
    isUnderWay: fields.some(({ mark }) => mark === '1'),
    hasDirectPart: fields.some(({ code }) => code !== 'A'),
    isAllDirect: fields.every(({ code }) => code !== 'A'),
  }
}
