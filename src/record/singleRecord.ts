/*
 * Loads and saves the sections that are a single record. A group name selects its paths, the
 * loaders return data or undefined, and directBody builds the body that saveDirect then sends.
 */
import { ajax } from '@/common/request'
import { tip } from '@/platform/feedback'
import type { Row } from './definition'
import { type SingleAccess, type SingleField, type SingleGroup, type SingleValues } from './singleFields'

const HOME = '/biz/personalInformation/'

const PATHS: Record<SingleGroup, { record: string, save: string, choices: string }> = {
  base_info: { record: 'companyInformation', save: 'basicInformationEdit', choices: 'basicInformationSelect' },
  personInfo: { record: 'employeePersonalInformation', save: 'personalInformationEdit', choices: 'personalInformationSelect' },
  spouseInfo: { record: 'spouseInformation', save: 'spouseInformationEdit', choices: 'spouseInformationSelect' },
}

async function load<T>(path: string): Promise<T | undefined> {
  // The call runs without the loading indicator.
  const answer = await ajax<T>({ url: HOME + path, type: 'GET', noLoading: true })
  if (answer.refused)
    tip(answer.text)
  // A refusal shows its text first; any answer that isn't done gives undefined, so callers must
  // handle that.
  return answer.done ? answer.data : undefined
}

export const loadRecord = (group: SingleGroup) => load<Row>(PATHS[group].record)
export const loadChoices = (group: SingleGroup) => load<unknown>(PATHS[group].choices)
/** Name, department and post, which no section changes. */
export const loadOther = () => load<Row>('employeePersonalInformationOther')

/** The whole section goes back; what needs approval goes back as it is stored. */
export function directBody(fields: SingleField[], { map }: SingleAccess, stored: SingleValues, edited: SingleValues): Row {
  // If map.join_date is 'A', joinDate takes the stored value; with another code or none it takes
  // the edited one. The chosen set must have an entry for the field, or reading value throws.
  return Object.fromEntries(fields.map(({ name, body }) => [body, (map[name] === 'A' ? stored : edited)[name].value]))
}

/**
 * The answer is returned as it is, with no tip for a refusal, so the caller has to look at it.
 */
export const saveDirect = (group: SingleGroup, data: Row) => ajax({ url: HOME + PATHS[group].save, type: 'PUT', data })
