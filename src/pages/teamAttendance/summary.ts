import { countPeople } from '@/common/language'
import { type AttendanceStatus, statuses } from '@/components/team/attendance'
import { t } from '@/session/messages'

/** How many people are in which status; further fields may come with them. */
export type AttendanceCounts = Record<string, number | undefined>

const NO_PART = ['totalCount', 'realCount', 'shouldCount']

export interface Part { status: AttendanceStatus, count: number, percent: number | '-' }

/** A share of the base in percent, with two decimals at most. */
function percentOf(count: number, base: number): number | '-' {
  if (Number.isNaN(count) || Number.isNaN(base))
    return '-'
  return base > 0 ? Math.round(count / base * 10_000) / 100 : 0
}

/** The statuses that somebody is in, in the order of the answer. All its other counts belong to the whole, too. */
export function partsOf(counts: AttendanceCounts): Part[] {
  const base = Object.entries(counts).reduce((sum, [field, count]) => NO_PART.includes(field) ? sum : sum + Number(count ?? 0), 0)
  return Object.entries(counts).flatMap(([field, count]) => {
    const status = statuses.find(status => status.count === field)
    return status && Number(count) !== 0 && count != null ? { status, count: Number(count), percent: percentOf(Number(count), base) } : []
  })
}

/** Two rings over each other: the counts with their names outside, the percentages inside; and the text in their middle. */
export function chartOf(counts: AttendanceCounts, weekday: string, fontSize: number) {
  const parts = partsOf(counts)
  const slice = ({ status: { label, color, sliceColor = color } }: Part, value: number | string) => ({ value, name: t(label), itemStyle: { color: sliceColor } })
  const ring = { type: 'pie', center: ['50%', '50%'], radius: ['40%', '70%'], emphasis: { disabled: true }, labelLayout: { hideOverlap: false } }
  return {
    tooltip: { trigger: 'item', show: false },
    series: [
      {
        ...ring,
        data: parts.map(part => ({ ...slice(part, part.count), label: { formatter: `${countPeople(part.count)} ${t(part.status.label)}` } })),
        label: { alignTo: 'edge', fontSize, lineHeight: 20, minMargin: 5, edgeDistance: 0, overflow: 'break' },
        // On a narrow screen not all long names find room; the bars below have them all.
        labelLayout: { hideOverlap: true },
        labelLine: { length: 10, length2: 6, maxSurfaceAngle: 0 },
      },
      {
        ...ring,
        data: parts.map(part => slice(part, part.percent)),
        // White alone could not be read on yellow.
        label: { position: 'inside', formatter: '{c}%', color: '#fff', textBorderColor: 'rgb(0 0 0 / 60%)', textBorderWidth: 2, fontSize },
      },
      {
        ...ring,
        radius: ['40%', '40%'],
        z: 10,
        data: [{ value: counts.normal, name: '总人数' }],
        label: {
          position: 'center',
          formatter: `${weekday}\n${counts.realCount ?? '–'}/${counts.shouldCount ?? '–'}\n${t('team-attendance_actual')}`,
          color: '#000',
          fontSize,
        },
      },
    ],
  }
}
