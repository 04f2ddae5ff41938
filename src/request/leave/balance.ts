/*
 * Holds the shape of a leave balance and turns one into a line of translated text.
 */
import { t } from '@/session/messages'

export interface LeaveBalance {
  leaveCodeKey: string
  leaveCodeName: string
  leaveCodeDesc: string
  availableBalanceDays: number | string
  leaveUnitName: string
  leaveCodeColor: string
  lastYearBalanceDays?: number
  recentBalanceDays?: number
  leaveUse?: number
  unApprovalLeaveDays?: number
}

/** Annual leave says what its balance is made of; the other types say what they are for. */
export function describe(balance: LeaveBalance): string {
  // An empty description must not reach the translation, or it would look up the bare key
  // "mb-leave_".
  if (balance.leaveCodeKey !== 'AL')
    return balance.leaveCodeDesc ? t(`mb-leave_${balance.leaveCodeDesc}`) : ''
  const parts: [string, unknown][] = [
    ['mb-leave_lastYearBalanceDays', balance.lastYearBalanceDays],
    ['mb-leave_recentBalanceDays', balance.recentBalanceDays],
    ['mb-leave_leaveUse', balance.leaveUse],
    ['prove-apply_pendingApproval', balance.unApprovalLeaveDays],
  ]
  // Balances of 5, 3, nothing and 1 read as 5, 3, 0 and 1, each behind its label.
  return parts.map(([key, days]) => `${t(key)}:${days ?? 0}`).join('; ')
}
