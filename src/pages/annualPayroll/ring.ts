/** Sizes of the drawing, in its own units. */
export const SIZE = 460
export const BAND = 88
/** Of the line in the middle of the band. */
export const RADIUS = (SIZE - BAND) / 2

const between = (value: number, most: number) => Math.min(Math.max(value, 0), most)

/** A point of the middle line, by its way round from 12 o'clock, counter-clockwise. */
export function pointAt(percent: number): { x: number, y: number } {
  const angle = percent / 50 * Math.PI
  return { x: SIZE / 2 - RADIUS * Math.sin(angle), y: SIZE / 2 - RADIUS * Math.cos(angle) }
}

const label = (share: number, place: number) => ({ text: `${Number(share.toFixed(2))}%`, ...pointAt(place) })

/**
 * Two arcs that follow each other, and the labels of the three shares, all in percent.
 * Negative amounts bring shares that no circle has: the arcs stay within it, the labels tell them as they are.
 */
export function ringOf([first = 0, second = 0, third = 0]: number[]) {
  const firstArc = between(first, 100)
  const secondArc = between(second, 100 - firstArc)
  return {
    firstArc,
    secondArc,
    labels: [
      ...first ? [label(first, firstArc / 2)] : [],
      ...second ? [label(second, firstArc + secondArc / 2)] : [],
      // All the rest, placed by the third share alone.
      ...third ? [label(100 - first - second, -between(third, 100) / 2)] : [],
    ],
  }
}
