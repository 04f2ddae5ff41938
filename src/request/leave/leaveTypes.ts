import { shallowRef } from 'vue'
import { ajax } from '@/common/request'
import { tip } from '@/platform/feedback'

interface LeaveType { leaveCode: string, leaveName: string }

/** The types that the user can ask for, as last loaded. */
export const leaveTypes = shallowRef<LeaveType[]>([])

export async function findLeaveCode(): Promise<void> {
  const answer = await ajax<LeaveType[]>({ url: '/biz/Leave/findLeaveCode', type: 'GET', noLoading: true })
  if (answer.done)
    leaveTypes.value = answer.data ?? []
  else if (answer.refused)
    tip(answer.text)
}

export const leaveNameOf = (code: string) => leaveTypes.value.find(({ leaveCode }) => leaveCode === code)?.leaveName ?? ''
