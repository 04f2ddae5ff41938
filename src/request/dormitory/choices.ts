/*
 * Declares two lists of choices fetched by GET, each with a mapper that turns a server row into a
 * value and a text, forcing the key to a string.
 */
import { serverChoices } from '../serverChoices'

/** Moving in is type 1, moving out type 3. */
export const dormitoryTypes = serverChoices(
  { url: '/workflow/dormitory/getdormitorApplyType', type: 'GET' },
  (type: { apply_type: string | number, apply_type_name: string }) => ({ value: String(type.apply_type), text: type.apply_type_name }),
)

export const buildings = serverChoices(
  { url: '/biz/dormitory/findAllDormType', type: 'GET' },
  (building: { BUILDING_KEY: string | number, BUILDING_VALUE: string }) => ({ value: String(building.BUILDING_KEY), text: building.BUILDING_VALUE }),
)
