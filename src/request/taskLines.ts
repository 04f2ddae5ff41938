import { type DetailLine, detailLines } from '@/common/applyDetail'
import { periodText } from '@/common/period'
import { withoutNulls } from '@/common/readAnswer'
import { t } from '@/session/messages'

/** The summary that the server sends with a task. Leave and overtime have fields of their own. */
export interface TaskSummary {
  processDefinitionKey: string
  firstDetail?: string
  secondDetail?: string
  thirdDetail?: string
  fourthDetail?: string
  fifDetail?: string
  sixDetail?: string
  seventhDetail?: string
  eighthDetail?: string
}

/** The two shared lists word the same fields differently. */
export interface TaskLabels {
  department: string
  leaveType: string
  leaveDate: string
  overtimeType: string
  overtimeDate: string
  /** Stands for a missing department. */
  nobody?: string
  /** An amount as the list shows it. */
  amount: (text: string) => string
}

/** The number at the start of a text, without closing zeros. */
export const plainNumber = (text: string) => String(Number.parseFloat(text) || 0)

/** The number at the start of a text, cut after two decimals. */
export const cutNumber = (text: string) => /^\d+(?:\.\d{1,2})?/.exec(text)?.[0] ?? ''

export function taskLines(task: TaskSummary, labels: TaskLabels): DetailLine[] {
  const { firstDetail = '', secondDetail = '', thirdDetail = '', fourthDetail = '', fifDetail = '', sixDetail = '', seventhDetail = '', eighthDetail = '' } = withoutNulls(task)
  const department = { label: t(labels.department), value: secondDetail || (labels.nobody ? t(labels.nobody) : '') }
  switch (task.processDefinitionKey.toLowerCase()) {
    case 'leave':
      return [
        department,
        { label: t(labels.leaveType), value: firstDetail },
        {
          label: t(labels.leaveDate),
          value: periodText(`${thirdDetail} ${fourthDetail}`, `${fifDetail} ${sixDetail}`, labels.amount(seventhDetail) + eighthDetail),
        },
      ]
    case 'ot':
      return [
        department,
        { label: t(labels.overtimeType), value: firstDetail },
        { label: t(labels.overtimeDate), value: periodText(`${thirdDetail} ${fourthDetail}`, `${thirdDetail} ${fifDetail}`, labels.amount(sixDetail) + t('hour')) },
      ]
    case 'appadminscheduling':
      return scheduleLines(detailLines(firstDetail).map(({ value }) => value), labels)
    default:
      return detailLines(firstDetail)
  }
}

/** A shift and the one that replaces it. */
function scheduleLines([department = '', type = '', day = '', start = '', end = '', newStart = '', newEnd = '']: string[], labels: TaskLabels): DetailLine[] {
  return [
    { label: t(labels.department), value: department },
    { label: t('adminscheduling_class-type'), value: type },
    { label: t('adminscheduling_class-time'), value: `${day} ${start || '--'} ${end || '--'}\n-> ${day} ${newStart} ${newEnd}` },
  ]
}
