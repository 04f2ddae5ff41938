/*
 * Keeps one shared list of the server's seal types as choices of value and text.
 */
import { serverChoices } from '../serverChoices'

export const sealTypes = serverChoices(
  { url: '/biz/MbSeal/findAllType', type: 'GET' },
  ({ sealType, sealTypeName }: { sealType: string, sealTypeName: string }) => ({ value: sealType, text: sealTypeName }),
)
