import { ajax } from '@/common/request'
import type { Row } from './definition'

const columns = (name: string) => ({ text: `${name}_name`, key: `${name}_key` })

/** The long tables that a record picks from: where they are, and the columns with the text and the key of an entry. */
const TABLES: Record<string, { path: string, text: string, key: string }> = {
  ppRace: { path: 'nationEject', ...columns('race') },
  ppEducationLevel: { path: 'culLvEject', ...columns('education_level') },
  trainingCourse: { path: 'cozNameEject', ...columns('training_course_name') },
  lastPosition: { path: 'finPosEject', ...columns('last_position') },
  educationInsitute: { path: 'schNameEject', ...columns('education_insitute') },
  educationLineOfStudy: { path: 'stuSubEject', ...columns('education_line_of_study') },
  educationCertificate: { path: 'recogCertEject', ...columns('education_certificate') },
  educationProfessionalQual: { path: 'certEject', ...columns('education_professional_qual') },
}

/** An entry of such a table, whatever its columns are called. */
export interface LookUpEntry { text: string, key: string, row: Row }

export async function fetchEntries(table: string, search: string, page: number) {
  const { path, text, key } = TABLES[table]
  const answer = await ajax<Row[] | undefined>({
    url: `/biz/perInfoEject/${path}`,
    type: 'GET',
    data: { page, pageSize: 10, fzySrch: search, orderName: '', orderDir: '' },
    noLoading: true,
  })
  if (!answer.done)
    return answer as typeof answer & { data: undefined }
  return { ...answer, data: (answer.data ?? []).map((row): LookUpEntry => ({ text: String(row[text] ?? ''), key: String(row[key] ?? ''), row })) }
}
