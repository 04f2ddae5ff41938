/*
 * Draws one map tile as SVG text. Places, park and river are projected from longitude and latitude
 * to pixels of the tile, while the streets follow from the tile numbers alone. Later shapes cover
 * earlier ones: ground, park, streets, river, labels. Neighbouring tiles fit together because each
 * computes the same world and shifts it by its own column and row.
 */
import { places } from './places'

const SIDE = 256

/** Streets lie where the tiles of these zooms meet: from wide roads, 2 km apart, to lanes. */
const STREETS = [
  { zoom: 14, width: 14, color: '#ffe3a3' },
  { zoom: 16, width: 9, color: '#ffffff' },
  { zoom: 17, width: 5, color: '#ffffff' },
]

const RIVER = [[121.3, 31.219], [121.47, 31.221], [121.485, 31.2265], [121.498, 31.2295], [121.509, 31.2265], [121.53, 31.2275], [121.7, 31.24]]
const PARK = [[121.4904, 31.2388], [121.4937, 31.2388], [121.4937, 31.242], [121.4904, 31.242]]

/** A square of the drawn map, numbered as map tiles are. */
export function drawTile(zoom: number, column: number, row: number): string {
  // Width of the whole world in pixels: 256 at zoom 0, doubling with each zoom.
  const size = 2 ** zoom * SIDE
  const project = ([longitude, latitude]: number[]) => {
    // Web Mercator: 0 at the equator and 1 at the northern edge, so the next line turns it round
    // to count down from the top.
    const north = Math.asinh(Math.tan(latitude * Math.PI / 180)) / Math.PI
    return [(longitude + 180) / 360 * size - column * SIDE, (1 - north) / 2 * size - row * SIDE].map(value => value.toFixed(1))
  }
  const scale = 2 ** (zoom - 16)

  // Reversed so that the widest roads are drawn last and lie over the lanes.
  const streets = STREETS.toReversed().map(({ zoom: level, width, color }) => {
    const gap = 2 ** (zoom - level) * SIDE
    // Leaves out streets less than 32 pixels apart: lanes are still drawn at zoom 14 (gap 32) but
    // not at 13 (gap 16).
    if (gap < SIDE / 8)
      return ''
    // Within the tile, or the nearest ones when it is smaller than a block.
    const first = (index: number) => Math.floor(index * SIDE / gap) * gap - index * SIDE
    const lines = (start: number, line: (at: number) => string) =>
      Array.from({ length: Math.floor(SIDE / gap) + 2 }, (_, index) => line(start + index * gap)).join('')
    const path = lines(first(column), x => `M${x} 0V${SIDE}`) + lines(first(row), y => `M0 ${y}H${SIDE}`)
    return `<path d="${path}" stroke="${color}" stroke-width="${Math.max(1.5, width * Math.min(2, scale))}"/>`
  })

  // Every tile gets all the labels; those outside are clipped, and a name across an edge is
  // completed by the next tile.
  const labels = zoom < 15 ? [] : places.map(({ name, longitude, latitude }) => {
    const [x, y] = project([longitude, latitude])
    const [chinese, ...english] = name.split(' ')
    return `<circle cx="${x}" cy="${y}" r="3.5" fill="#5b7fb5"/>`
      + `<text x="${x}" y="${y}" dy="16">${chinese}</text><text x="${x}" y="${y}" dy="28" font-size="10">${english.join(' ')}</text>`
  })

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}" fill="none">`
    + `<rect width="${SIDE}" height="${SIDE}" fill="#eceae4"/>`
    + `<polygon points="${PARK.map(project).join(' ')}" fill="#cfe8c6"/>`
    + streets.join('')
    + `<polyline points="${RIVER.map(project).join(' ')}" stroke="#a9d3ee" stroke-width="${80 * scale}" stroke-linejoin="round"/>`
    + `<g font-family="sans-serif" font-size="12" text-anchor="middle" fill="#45526a" stroke="#ffffff" stroke-width="3" paint-order="stroke">${labels.join('')}</g>`
    + '</svg>'
}
