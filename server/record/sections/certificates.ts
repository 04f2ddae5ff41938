/*
 * Describes certificates by a type, a certificate of that type and a level, each kept by its key.
 * Routes of its own answer the lists, because the certificates on offer depend on the type in the
 * query, while a `choices` function is given the language alone. Rows get their names from the
 * same arrays, so past certificates have to stay in them.
 */
import { ok } from '../../kit/feature'
import { defineSection, type Entry, listOf } from '../section'

const types: Entry[] = [
  { key: 'language', name: ['语言', 'Languages'] },
  { key: 'computer', name: ['计算机', 'Computing'] },
  // Nothing belongs to it yet.
  { key: 'sport', name: ['体育', 'Sports'] },
]
/**
 * Names are looked up by key alone, whatever the type, so a key must be unique across the whole
 * array. The German entry is no longer offered but still gives old rows their name.
 */
const certificates: (Entry & { type: string })[] = [
  { type: 'language', key: 'english', name: ['英语等级证书', 'English examination'] },
  { type: 'language', key: 'japanese', name: ['日语等级证书', 'Japanese examination'] },
  { type: 'language', key: 'german', name: ['德语证书', 'German examination'], isPast: true },
  { type: 'computer', key: 'network', name: ['网络工程师', 'Network engineer'] },
  { type: 'computer', key: 'database', name: ['数据库工程师', 'Database engineer'] },
  { type: 'computer', key: 'security', name: ['信息安全工程师', 'Security engineer'] },
]
// Direct rows show the key itself.
const levels: Entry[] = [
  { key: 'A', name: ['A 级', 'Level A'] },
  { key: 'B', name: ['B 级', 'Level B'] },
  { key: 'C', name: ['C 级', 'Level C'] },
]

// comcer is the key in stored rows and the name in direct rows, which carry the key as
// comcer_comcer_key. The level has no directText: a direct row says only comcerClass 'B', while an
// application also gets comcer_class_name 'Level B'. Asked for the type language, the last route
// offers english and japanese but not the past german; for sport, or without a type, it gives an
// empty list.
defineSection({
  groupKey: 'qualification-certificate',
  name: ['资格证书', 'Certificates'],
  paths: { direct: 'qualificationCertificate', change: 'certComp' },
  rowId: 'comcer_id',
  fields: [
    { name: 'type', direct: 'comcerTypeKey', body: 'comcerTypeKey', choice: { entries: types, text: 'comcer_type', directText: 'comcerType' } },
    { name: 'comcer', direct: 'comcer_comcer_key', body: 'comcer', choice: { entries: certificates, text: 'comcer_name', directText: 'comcer' } },
    { name: 'comcer_class', direct: 'comcerClass', body: 'comcerClass', choice: { entries: levels, text: 'comcer_class_name' } },
    { name: 'evaluate_time', body: 'evaluateTime', isDay: true },
    { name: 'expire_date', direct: 'expireDate', body: 'expireDate', isDay: true },
    { name: 'remark', body: 'remark' },
  ],
  routes: {
    'GET /biz/personalInformation/qualificationCertificateTypeSelect': ({ lang }) => ok(listOf(types, 'comcerTypeKey', 'comcerType', lang)),
    'GET /biz/personalInformation/qualificationCertificateClassSelect': ({ lang }) => ok(listOf(levels, 'comcerClassKey', 'comcerClass', lang)),
    'GET /biz/personalInformation/qualificationCertificateSelect': ({ query, lang }) =>
      ok(listOf(certificates.filter(({ type }) => type === query.comcerType), 'comcer_comcer_key', 'comcer_comcer_name', lang)),
  },

  // The second row has a choice that is past and no day of expiry. An empty string still counts as
  // a day for isSound, which asks only for text.
  samples: () => [
    { type: 'computer', comcer: 'network', comcer_class: 'B', evaluate_time: '2024-05-25', expire_date: '2027-05-24', remark: '' },
    { type: 'language', comcer: 'german', comcer_class: 'A', evaluate_time: '2014-12-20', expire_date: '', remark: '大学期间' },
  ],

  texts: {
    'personal-info_qualificationNochange': ['资格证书没有变化', 'Nothing has changed in your certificates.'],
    'personal-info_certificate-type': ['证书类型', 'Type'],
    'personal-info_certificate': ['证书', 'Certificate'],
    'personal-info_certificate-level': ['证书等级', 'Level'],
    'personal-info_assessment_time': ['评定日期', 'Awarded on'],
    'personal-info_expiring_date': ['到期日期', 'Expires on'],
    'personal-info_certificatetype-require': ['请选择证书类型', 'Please choose the type of certificate.'],
    'personal-info_certificate_empty': ['请选择证书', 'Please choose a certificate.'],
    'personal-info_certificatelevel-require': ['请选择证书等级', 'Please choose a level.'],
  },
})
