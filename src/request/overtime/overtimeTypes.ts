import { serverChoices } from '../serverChoices'

/** The types of overtime that the user can ask for. */
export const overtimeTypes = serverChoices(
  { url: '/biz/mbOT/getType', type: 'GET' },
  ({ atOtCodeKey, atOtCodeName }: { atOtCodeKey: string, atOtCodeName: string }) => ({ value: atOtCodeKey, text: atOtCodeName }),
)
