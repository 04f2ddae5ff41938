/*
 * Describes the education section, where four fields are searched in tables and so share one
 * helper that derives their column names from the field name. For example, 'certificate' gives
 * education_certificate_key for the direct record and education_certificate_name for the text in a
 * change. A field whose columns don't follow that pattern has to be written out in full.
 */
import type { RecordField, RecordSection } from '../definition'

/** Each is searched in a long table of its own. */
const lookUp = (name: string, label: string, table: string): RecordField => ({
  name,
  direct: `education_${name}_key`,
  text: { change: `education_${name}_name` },
  label,
  kind: 'lookUp',
  table,
})

/**
 * The names given to lookUp become parts of column names, so correcting the spelling of 'insitute'
 * would also change education_insitute_key. The category is a choice from the educationType list
 * instead of a search. Both days are required, and complete_date is held against start_date.
 */
export const section: RecordSection = {
  groupKey: 'educational-background',
  paths: { direct: 'educationBackground', change: 'eduBkgnd' },
  titles: { section: 'personal-info_education_background', unchanged: 'personal-info_educationNochange' },
  rowId: 'education_id',
  fields: [
    lookUp('insitute', 'personal-info_school_name', 'educationInsitute'),
    {
      name: 'education_type',
      label: 'personal-info_category',
      kind: 'choice',
      options: { list: 'educationType', key: 'education_type_key', text: 'education_type_name' },
    },
    { name: 'start_date', label: 'seal_start_date', kind: 'day', required: 'personal-info_start_date_empty' },
    {
      name: 'complete_date',
      label: 'personal-info_completion_date',
      kind: 'day',
      required: 'personal-info_completion_empty',
      notBefore: { field: 'start_date', message: 'personal-info_start_end_than' },
    },
    lookUp('line_of_study', 'personal-info_subjects_taken', 'educationLineOfStudy'),
    { name: 'highest_degree', label: 'personal-info_highest_education', kind: 'flag', no: 'N' },
    lookUp('certificate', 'personal-info_accreditation_certificate', 'educationCertificate'),
    lookUp('professional_qual', 'personal-info_professional_certificate', 'educationProfessionalQual'),
  ],
  file: { category: 'sysFilev6Path_eduBkgnd', name: 'attachment', uuid: 'attachmentfile' },
  added: [
    'attachment', 'attachmentfile', 'certificate', 'complete_date', 'education_record_country', 'education_record_major', 'education_type',
    'educationf_record_id', 'highest_degree', 'insitute', 'line_of_study', 'professional_qual', 'start_date',
  ],
}
