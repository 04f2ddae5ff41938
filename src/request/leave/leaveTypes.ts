import { serverChoices } from '../serverChoices'

/** The types of leave that the user can ask for. */
export const leaveTypes = serverChoices(
  { url: '/biz/Leave/findLeaveCode', type: 'GET' },
  ({ leaveCode, leaveName }: { leaveCode: string, leaveName: string }) => ({ value: leaveCode, text: leaveName }),
)
