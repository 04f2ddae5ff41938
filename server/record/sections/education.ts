/*
 * Describes the schools and courses of an employee. Four of its choices come from longer lists and
 * follow one naming pattern, so small helpers build their fields and column names from the keys of
 * `lists`; the type of education has names of its own and is written out. The lists are given out
 * twice, together by the dictionary call and one by one through the lookup routes, and both must
 * use the same arrays as the fields, or a picked key would have no name in a row.
 */
import { entries, lookUp } from '../lookUps'
import { defineSection, type Entry, fileFields, listOf } from '../section'

const types: Entry[] = [
  { key: 'full', name: ['全日制', 'Full time'] },
  { key: 'part', name: ['在职', 'Beside work'] },
  { key: 'distance', name: ['远程教育', 'Distance learning'] },
  { key: 'evening', name: ['夜校', 'Evening school'], isPast: true },
]

/**
 * The samples name schools by keys that begin with this letter, such as S2 and S8, so the letter
 * and the samples have to change together. The same goes for subjects and certificates.
 */
const schools = entries('S', [
  ['滨江大学', 'Binjiang University'], ['海棠理工大学', 'Haitang Institute of Technology'], ['南山师范大学', 'Nanshan Normal University'],
  ['东湖财经学院', 'Donghu College of Finance'], ['云岭农业大学', 'Yunling Agricultural University'], ['青石美术学院', 'Qingshi Academy of Art'],
  ['北岸医学院', 'Bei\'an Medical College'], ['长堤职业技术学院', 'Changdi Vocational College'], ['白塔外国语学院', 'Baita College of Languages'],
  ['松林交通大学', 'Songlin Transport University'], ['河口海洋大学', 'Hekou Ocean University'], ['星桥开放大学', 'Xingqiao Open University'],
])
const subjects = entries('T', [
  ['计算机科学', 'Computer science'], ['软件工程', 'Software engineering'], ['工业设计', 'Industrial design'], ['数学', 'Mathematics'],
  ['会计学', 'Accounting'], ['法学', 'Law'], ['市场营销', 'Marketing'], ['人力资源管理', 'Human resources'],
  ['英语', 'English'], ['机械工程', 'Mechanical engineering'], ['物流管理', 'Logistics'], ['心理学', 'Psychology'],
])
const certificates = entries('D', [
  ['毕业证书', 'Diploma'], ['学士学位证书', 'Bachelor\'s degree'], ['硕士学位证书', 'Master\'s degree'], ['博士学位证书', 'Doctorate'], ['结业证书', 'Certificate of completion'],
])
const qualifications = entries('Q', [
  ['工程师', 'Engineer'], ['高级工程师', 'Senior engineer'], ['会计师', 'Accountant'], ['经济师', 'Economist'], ['律师', 'Lawyer'], ['教师', 'Teacher'],
])

/**
 * The keys are the names under which rows are kept, and the direct and application names are built
 * from them. The spelling `insitute` is therefore part of what is sent, and changing it here
 * changes all of those names.
 */
const lists = { insitute: schools, line_of_study: subjects, certificate: certificates, professional_qual: qualifications }

/**
 * For line_of_study this gives the direct key education_line_of_study_key, the application text
 * education_line_of_study_name and the direct text line_of_study. So the plain name holds the key
 * in stored rows and the readable name in direct ones. The body name follows no such pattern and
 * has to be passed in.
 */
const choice = (name: keyof typeof lists, body: string) =>
  ({ name, direct: `education_${name}_key`, body, choice: { entries: lists[name], text: `education_${name}_name`, directText: name } })

/**
 * These must match the names that `choice` builds. `as const` makes the pair a tuple, without
 * which TypeScript would not let it be spread into two parameters of listOf.
 */
const columns = (name: string) => [`education_${name}_key`, `education_${name}_name`] as const

defineSection({
  groupKey: 'educational-background',
  name: ['教育背景', 'Education'],
  paths: { direct: 'educationBackground', change: 'eduBkgnd' },
  rowId: 'education_id',
  fields: [
    choice('insitute', 'insitute'),
    {
      name: 'education_type',
      direct: 'education_type_key',
      body: 'educationType',
      choice: { entries: types, text: 'education_type_name', directText: 'education_type' },
    },
    { name: 'start_date', body: 'startDate', isDay: true },
    { name: 'complete_date', body: 'completeDate', isDay: true },
    choice('line_of_study', 'lineOfStudy'),
    { name: 'highest_degree', body: 'highestDegree', flag: ['Y', 'N'] },
    choice('certificate', 'certificate'),
    choice('professional_qual', 'professionalQual'),
    ...fileFields,
  ],
  unseen: ['education_record_country', 'education_record_major', 'educationf_record_id'],
  // The answer is an object with one list for each choice, so the app has to find a list by its
  // name here. The past evening school is left out of educationType.
  choices: lang => ({
    educationType: listOf(types, 'education_type_key', 'education_type_name', lang),
    educationInsitute: listOf(schools, ...columns('insitute'), lang),
    educationLineOfStudy: listOf(subjects, ...columns('line_of_study'), lang),
    educationCertificate: listOf(certificates, ...columns('certificate'), lang),
    educationProfessionalQual: listOf(qualifications, ...columns('professional_qual'), lang),
  }),
  routes: {
    'GET /biz/perInfoEject/schNameEject': lookUp('education_insitute', schools),
    'GET /biz/perInfoEject/stuSubEject': lookUp('education_line_of_study', subjects),
    'GET /biz/perInfoEject/recogCertEject': lookUp('education_certificate', certificates),
    'GET /biz/perInfoEject/certEject': lookUp('education_professional_qual', qualifications),
  },

  samples({ born }) {
    // The second argument is month and day together. For someone born in 1990, yearsOld(18,
    // '09-01') gives 2008-09-01 and yearsOld(22, '06-30') gives 2012-06-30. The earlier school
    // then runs from 2005-09-01 to 2008-06-30 and ends before the later one starts.
    const yearsOld = (years: number, month: string) => `${Number(born.slice(0, 4)) + years}-${month}`
    return [
      {
        insitute: 'S2', education_type: 'full', start_date: yearsOld(18, '09-01'), complete_date: yearsOld(22, '06-30'), line_of_study: 'T2',
        highest_degree: '1', certificate: 'D2', professional_qual: '', attachment: '学位证书.png', attachmentfile: 'sample-photo',
      },
      {
        insitute: 'S8', education_type: 'evening', start_date: yearsOld(15, '09-01'), complete_date: yearsOld(18, '06-30'), line_of_study: '',
        highest_degree: '0', certificate: 'D1', professional_qual: '', attachment: '', attachmentfile: '',
      },
    ]
  },

  texts: {
    'personal-info_educationNochange': ['教育背景没有变化', 'Nothing has changed in your education.'],
    'personal-info_school_name': ['学校名称', 'School'],
    'personal-info_subjects_taken': ['所学专业', 'Subject'],
    'personal-info_highest_education': ['最高学历', 'Highest degree'],
    'personal-info_accreditation_certificate': ['学历证书', 'Certificate'],
    'personal-info_professional_certificate': ['专业资格', 'Qualification'],
  },
})
