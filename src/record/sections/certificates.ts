/*
 * Describes a row made of a certificate type, a certificate, a level, two days and a remark. The
 * type decides which certificates can be picked: its key is sent along, and each answer is kept
 * under path and parameter, so the lists of different types stay apart. Both days go through
 * readDay as a row is read, before they are checked or compared.
 */
import type { RecordSection } from '../definition'
import { readDay } from '../readRow'

/**
 * With sendsOnlyAdded, only names in `added` enter a change, so a text such as comcer_type stays
 * out; addedInTable must hold the same names, as it just reorders a new table row. The modules
 * import each other in a circle, so readDay must stay a hoisted function declaration to be usable
 * here.
 */
export const section: RecordSection = {
  groupKey: 'qualification-certificate',
  paths: { direct: 'qualificationCertificate', change: 'certComp' },
  titles: { section: 'personal-info_qualification_certificate', unchanged: 'personal-info_qualificationNochange' },
  rowId: 'comcer_id',
  fields: [
    {
      name: 'type',
      direct: 'comcerTypeKey',
      body: 'comcerTypeKey',
      text: { direct: 'comcerType', change: 'comcer_type' },
      label: 'personal-info_certificate-type',
      kind: 'choice',
      options: { path: 'qualificationCertificateTypeSelect', key: 'comcerTypeKey', text: 'comcerType' },
      required: 'personal-info_certificatetype-require',
    },
    {
      name: 'comcer',
      direct: 'comcer_comcer_key',
      label: 'personal-info_certificate',
      kind: 'choice',
      options: {
        path: 'qualificationCertificateSelect',
        key: 'comcer_comcer_key',
        text: 'comcer_comcer_name',
        sentWith: { field: 'type', parameter: 'comcerType' },
      },
      required: 'personal-info_certificate_empty',
    },
    {
      name: 'comcer_class',
      // A direct row has no text for the level.
      direct: 'comcerClass',
      text: { direct: 'comcerClass' },
      label: 'personal-info_certificate-level',
      kind: 'choice',
      options: { path: 'qualificationCertificateClassSelect', key: 'comcerClassKey', text: 'comcerClass' },
      required: 'personal-info_certificatelevel-require',
    },
    { name: 'evaluate_time', label: 'personal-info_assessment_time', kind: 'day', required: 'personal-info_date_cant_be_empty', read: readDay },
    { name: 'expire_date', direct: 'expireDate', label: 'personal-info_expiring_date', kind: 'day', read: readDay },
    { name: 'remark', label: 'remark', kind: 'longText' },
  ],
  added: ['comcer', 'comcer_class', 'type', 'evaluate_time', 'expire_date', 'remark'],
  addedInTable: ['comcer', 'comcer_class', 'evaluate_time', 'expire_date', 'remark', 'type'],
  sendsOnlyAdded: true,
}
