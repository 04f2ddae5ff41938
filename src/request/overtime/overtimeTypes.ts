import { serverChoices } from '../serverChoices'

const toChoice = ({ atOtCodeKey, atOtCodeName }: { atOtCodeKey: string, atOtCodeName: string }) => ({ value: atOtCodeKey, text: atOtCodeName })

/** The types of overtime that the user can ask for. */
export const overtimeTypes = serverChoices({ url: '/biz/mbOT/getType', type: 'GET' }, toChoice)

/** The same for the lines of a batch. */
export const lineTypes = serverChoices({ url: '/biz/OT/getType', type: 'GET' }, toChoice)
