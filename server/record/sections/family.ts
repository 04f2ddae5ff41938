/*
 * Describes the relatives of an employee, with their benefits and identity numbers. Relation and
 * gender are both kept by key but given out differently: the relation has a name in direct rows
 * and applications, the gender in applications alone. Only relations are offered by the dictionary
 * call. The samples include a relation that the list lacks, which shows what becomes of such a
 * row.
 */
import { defineSection, type Entry, listOf } from '../section'

/**
 * Rows keep these keys, so an entry that is taken out leaves rows with a key and an empty name.
 * Marking it isPast withdraws it from the choice and keeps the name.
 */
const relations: Entry[] = [
  { key: 'father', name: ['父亲', 'Father'] },
  { key: 'mother', name: ['母亲', 'Mother'] },
  { key: 'spouse', name: ['配偶', 'Spouse'] },
  { key: 'child', name: ['子女', 'Child'] },
  { key: 'sibling', name: ['兄弟姐妹', 'Brother or sister'] },
]
const genders: Entry[] = [
  { key: 'm', name: ['男', 'Male'] },
  { key: 'f', name: ['女', 'Female'] },
]

// In a direct row `relationship` is the name and relationship_key the key. Gender has neither a
// direct name nor a directText, so the same row says just gender 'm'; an application adds
// gender_name 'Male'.
defineSection({
  groupKey: 'family-members',
  name: ['家庭成员', 'Family members'],
  paths: { direct: 'familyMember', change: 'familyMbr' },
  rowId: 'family_id',
  fields: [
    { name: 'member_name', body: 'memberName' },
    {
      name: 'relationship',
      direct: 'relationship_key',
      body: 'relationship',
      choice: { entries: relations, text: 'relationship_name', directText: 'relationship' },
    },
    { name: 'date_of_birth', body: 'dateOfBirth', isDay: true },
    { name: 'medical_welfare', body: 'medicalWelfare' },
    { name: 'welfare_start_date', body: 'welfareStartDate', isDay: true },
    { name: 'medical_start_date', body: 'medicalStartDate', isDay: true },
    { name: 'idNumber', body: 'idNumber' },
    { name: 'remark', body: 'remark' },
    { name: 'gender', body: 'gender', choice: { entries: genders, text: 'gender_name' } },
  ],
  // The list stands under a name of its own inside an object, not as a bare array, so a reader has
  // to take it out by that name.
  choices: lang => ({ relationship: listOf(relations, 'relationship_key', 'relationship_name', lang) }),

  // The father shares the first character of the employee's Chinese name. The key aunt is in no
  // entry, so nameIn gives an empty string for it while the key itself stays in the row and
  // survives another save.
  samples: ({ name: [zh] }) => [
    {
      member_name: `${zh[0]}建华`,
      relationship: 'father',
      gender: 'm',
      date_of_birth: '1963-02-11',
      medical_welfare: '补充医疗保险',
      welfare_start_date: '2020-01-01',
      medical_start_date: '2020-02-01',
      idNumber: '310104196302110035',
      remark: '',
    },
    // A relation that is no longer offered.
    { member_name: '方秀兰', relationship: 'aunt', gender: 'f', date_of_birth: '', medical_welfare: '', welfare_start_date: '', medical_start_date: '', idNumber: '', remark: '紧急时可联系' },
  ],

  texts: {
    'personal-info_familyNochange': ['家庭成员没有变化', 'Nothing has changed about your family.'],
    'personal-info_member_name': ['成员姓名', 'Name'],
    'my-flow_relation': ['关系', 'Relation'],
    'personal-info_date_birth': ['出生日期', 'Born on'],
    'personal-info_medical_benefits': ['医疗福利', 'Medical benefit'],
    'personal-info_benefit_start_date': ['福利开始日期', 'Benefit since'],
    'personal-info_medical_start_date': ['医疗开始日期', 'Treatment since'],
    'personal-info_family-idnumber': ['身份证号', 'Identity number'],
    'personal-info_member_name_empty': ['请填写成员姓名', 'Please enter a name.'],
    'personal-info_family-idnumer-error': ['身份证号格式不正确', 'This is not an identity number.'],
  },
})
