import type { Text } from '../language'
import type { Status, Step } from './process'

/** Texts that the server chooses. Beside a name, the English carries its own blanks. */
export const statuses: Record<Status, { text: Text, color: string }> = {
  Processing: { text: ['审批中', 'In approval'], color: '#b45309' },
  Rebut: { text: ['已退回', 'Sent back'], color: '#c2410c' },
  Completed: { text: ['已通过', 'Approved'], color: '#15803d' },
  Reject: { text: ['已驳回', 'Rejected'], color: '#dc2626' },
  Recall: { text: ['已撤回', 'Withdrawn'], color: '#64748b' },
}

export const steps: Record<Step['kind'], { text: Text, color: string }> = {
  start: { text: ['发起申请', 'Submitted'], color: '#2563eb' },
  modify: { text: ['修改申请', 'Changed'], color: '#2563eb' },
  resubmit: { text: ['重新提交', 'Submitted again'], color: '#2563eb' },
  recall: { text: ['撤回申请', 'Withdrawn'], color: '#64748b' },
  rebut: { text: ['已退回', 'Sent back'], color: '#c2410c' },
  agree: { text: ['已同意', 'Approved'], color: '#15803d' },
  reject: { text: ['已驳回', 'Rejected'], color: '#dc2626' },
  confirm: { text: ['已确认', 'Confirmed'], color: '#15803d' },
}

export const waitingFor = { prefix: ['等待 ', 'With '], suffix: [' 处理', ' now'] } satisfies Record<string, Text>
export const comingNext = { prefix: ['随后由 ', 'Then '], suffix: [' 处理', ' decides'] } satisfies Record<string, Text>
export const decidedBy = { prefix: ['由 ', 'Decided by '], suffix: [' 处理', ''] } satisfies Record<string, Text>

export const applicantStep: Text = ['申请人', 'Applicant']
