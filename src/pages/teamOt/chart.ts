/** Hours of one type of overtime, in the colour that the server gives it. */
export interface OvertimeHours { otTypeName: string, otHours: number, colour: string }

const ring = { type: 'pie', center: ['50%', '50%'], radius: ['29%', '56%'], clockwise: false, percentPrecision: 1, avoidLabelOverlap: false }

/** A ring of the hours by type: outside it the hours, which the chart labels itself, and their shares within. */
export function optionOf(details: OvertimeHours[], total: string, caption: string) {
  const data = details.map(detail => ({
    ...detail,
    value: detail.otHours,
    name: detail.otTypeName,
    // A drawing takes patterns and addresses for a fill as well.
    itemStyle: { color: CSS.supports('color', detail.colour) ? detail.colour : undefined },
  }))
  return {
    title: {
      text: total,
      subtext: caption,
      left: '50%',
      top: '44%',
      textAlign: 'center',
      textStyle: { fontSize: 18, color: '#2E2F48' },
      subtextStyle: { fontSize: 12, color: '#808080' },
    },
    legend: { type: 'scroll', bottom: 0, align: 'left', data: data.map(({ name }) => name), textStyle: { color: '#8C8C8C' } },
    series: [
      { ...ring, z: -1, data, label: { position: 'outside' }, labelLine: { smooth: true, length: 15, length2: 13 } },
      { ...ring, data, label: { position: 'inside', formatter: '{d}%', fontWeight: 400, fontSize: 14, color: '#fff' } },
    ],
  }
}
