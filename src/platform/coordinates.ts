/** In degrees, and in "gcj02" unless it says otherwise. */
export interface Position {
  longitude: number
  latitude: number
}

/** The ellipsoid that "gcj02" is drawn on: its longer half axis in metres, and its eccentricity squared. */
const AXIS = 6378245
const ECCENTRICITY = 0.00669342162296594323

const { PI, abs, cos, sin, sqrt } = Math

/** Waves of different lengths, in metres: [amplitude, half turns per unit]. */
const waves = (value: number, ...parts: [amplitude: number, frequency: number][]) =>
  parts.reduce((sum, [amplitude, frequency]) => sum + amplitude * 2 / 3 * sin(value * frequency * PI), 0)

function metresEast(x: number, y: number): number {
  return 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * sqrt(abs(x))
    + waves(x, [20, 6], [20, 2], [20, 1], [40, 1 / 3], [150, 1 / 12], [300, 1 / 30])
}

function metresNorth(x: number, y: number): number {
  return -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * sqrt(abs(x))
    + waves(x, [20, 6], [20, 2]) + waves(y, [20, 1], [40, 1 / 3], [160, 1 / 12], [320, 1 / 30])
}

const isInChina = ({ longitude, latitude }: Position) =>
  longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271

/** Moves a "wgs84" position to where maps of China show it, some hundred metres away; elsewhere the two agree. */
export function toGcj02({ longitude, latitude }: Position): Position {
  if (!isInChina({ longitude, latitude }))
    return { longitude, latitude }
  const x = longitude - 105
  const y = latitude - 35
  const angle = latitude * PI / 180
  const flatness = 1 - ECCENTRICITY * sin(angle) ** 2
  const metresPerRadianEast = AXIS / sqrt(flatness) * cos(angle)
  const metresPerRadianNorth = AXIS * (1 - ECCENTRICITY) / flatness ** 1.5
  return {
    longitude: longitude + metresEast(x, y) / metresPerRadianEast * 180 / PI,
    latitude: latitude + metresNorth(x, y) / metresPerRadianNorth * 180 / PI,
  }
}
