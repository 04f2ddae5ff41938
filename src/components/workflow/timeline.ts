import { withoutNulls } from '@/common/readAnswer'

/** One step of a process, as the server composes it. */
export interface TimelineNode {
  appStatus?: string
  appStatusTran?: string
  approvalTime?: string
  taskFinishTime?: string
  isMultiapprove?: number
  name?: string
  employeeName?: string
  realEmployeeName?: string
  peopleNum?: number
  uuid?: string
  prefix?: string
  suffix?: string
  remark?: string
  taskMessageUuid?: string
  waitDay?: number | string
  waitHour?: number | string
  waitMinute?: number | string
  wfTaskApproveModeStran?: string
}

/** How a step is coloured and marked. */
export type Tone = 'started' | 'agreed' | 'refused' | 'recalled' | 'changed' | 'waiting' | 'coming' | 'closing'

const TONES: Record<string, Tone> = {
  'start': 'started',
  'resubmit': 'changed',
  'modify': 'changed',
  'agree': 'agreed',
  'approve': 'agreed',
  'approve cancel': 'agreed',
  'auto approval': 'agreed',
  'confirm': 'agreed',
  'reject': 'refused',
  'reject cancel': 'refused',
  'rebut': 'refused',
  'delete': 'refused',
  'recall': 'recalled',
  'endrecall': 'recalled',
  'processing': 'waiting',
  'cancel processing': 'waiting',
  'operationing': 'waiting',
  'process': 'closing',
  '': 'coming',
}

/** Steps that tell what was said at them. */
const WITH_REMARK = new Set(['start', 'agree', 'approve', 'approve cancel', 'auto approval', 'reject', 'rebut', 'confirm'])

export interface TimelineStep {
  node: TimelineNode
  tone: Tone | undefined
  /** Several people share the step. */
  isShared: boolean
  faces: { uuid: string, name: string }[]
  name: string
  prefix: string
  suffix: string
  status: string
  remark: string
  time: string
}

const listOf = (text?: string) => (text ?? '').split(',')

export function toStep(sent: TimelineNode): TimelineStep {
  const node = withoutNulls(sent)
  const status = (node.appStatus ?? '').toLowerCase()
  const tone = Object.hasOwn(TONES, status) ? TONES[status] : undefined
  const isShared = node.isMultiapprove === 1
  const { employeeName = '', prefix = '', suffix = '' } = node
  const isOpen = tone === 'waiting' || tone === 'closing'
  const isFramed = isOpen || (tone === 'coming' && prefix !== '' && suffix !== '')
  return {
    node,
    tone,
    isShared,
    faces: isShared
      ? listOf(employeeName).map((name, index) => ({ uuid: listOf(node.uuid)[index] ?? '', name }))
      : [{ uuid: node.uuid ?? '', name: employeeName }],
    name: nameOf(node, status, isFramed),
    prefix: isFramed ? prefix : '',
    suffix: isFramed ? suffix : '',
    status: tone && !isOpen && tone !== 'coming' && status !== 'delete' ? node.appStatusTran ?? '' : '',
    remark: WITH_REMARK.has(status) ? node.remark ?? '' : '',
    time: timeOf(node, status, tone),
  }
}

function nameOf(node: TimelineNode, status: string, isFramed: boolean): string {
  if (status === 'delete')
    return node.wfTaskApproveModeStran ?? ''
  if (status === '' && !isFramed)
    return node.name ?? ''
  return node.isMultiapprove === 1 ? listOf(node.employeeName)[0] : node.employeeName ?? ''
}

function timeOf({ taskFinishTime = '', approvalTime = '' }: TimelineNode, status: string, tone: Tone | undefined): string {
  if (tone === 'waiting')
    return taskFinishTime
  const hasTime = tone && tone !== 'coming' && tone !== 'closing' && status !== 'auto approval'
  return hasTime ? approvalTime : ''
}
