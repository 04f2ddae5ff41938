import { expect, it } from 'vitest'
import { ringOf, SIZE } from './ring'

/** Where on the ring a label stands, as on a clock. */
const hourOf = ({ x, y }: { x: number, y: number }) => Math.round((Math.atan2(x - SIZE / 2, SIZE / 2 - y) / Math.PI * 6 + 12) % 12 * 10) / 10

it.each([
  ['one share', [100], [100, 0], ['100% at 6']],
  ['two', [25, 75], [25, 75], ['25% at 10.5', '75% at 4.5']],
  ['three', [50, 25, 25], [50, 25], ['50% at 9', '25% at 4.5', '25% at 1.5']],
  ['more than three, whose rest stands where the third would', [50, 20, 10, 20], [50, 20], ['50% at 9', '20% at 4.8', '30% at 0.6']],
  ['none at first', [0, 33.333, 66.667], [0, 33.333], ['33.33% at 10', '66.67% at 4']],
  ['a negative one', [120, -20], [100, 0], ['120% at 6', '-20% at 0']],
  ['a negative one at first', [-50, 150], [0, 100], ['-50% at 0', '150% at 6']],
])('draws %s', (_, shares, arcs, labels) => {
  const ring = ringOf(shares)
  expect([ring.firstArc, ring.secondArc]).toEqual(arcs)
  expect(ring.labels.map(label => `${label.text} at ${hourOf(label)}`)).toEqual(labels)
})
