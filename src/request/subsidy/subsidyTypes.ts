import { serverChoices } from '../serverChoices'

/** What the company pays for. */
export const subsidyTypes = serverChoices(
  { url: '/biz/mbsubsidy/getSubsidyType', type: 'GET' },
  ({ subsidyType, subsidyTypeName }: { subsidyType: string, subsidyTypeName: string }) => ({ value: subsidyType, text: subsidyTypeName }),
)
