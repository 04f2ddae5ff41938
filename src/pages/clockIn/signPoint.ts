import type { Position } from '@/platform/coordinates'
import type { Device } from '@/platform/device'

/** A place where to clock in, and one way to prove that the phone is there. */
export interface ClockSignPoint {
  /** "GPS", "WIFI" or "BHT", the Bluetooth beacons. */
  signAdsType: string
  signAdsKey: string
  signAdsName: string
  signAdsLongitude?: number | string
  signAdsLatitude?: number | string
  /** In metres around the position. */
  errorDistance?: number
  /** Of the network or the beacon. */
  signAdsMac?: string
}

/** The sign points of a day, by their ways. */
export interface SignPoints {
  gList?: ClockSignPoint[]
  wList?: ClockSignPoint[]
  bList?: ClockSignPoint[]
  /** The preferred one; without a type there is none. */
  priMap?: Partial<ClockSignPoint>
}

type Test = (point: Partial<ClockSignPoint>) => boolean

const never: Test = () => false

/** The radius of the earth, in kilometres. */
const EARTH = 6378.137

/** In kilometres, to the nearest 0.1 m. */
export function getDistance(longitude: number, latitude: number, otherLongitude: number, otherLatitude: number): number {
  const toRadians = (degrees: number) => degrees * Math.PI / 180
  const half = (one: number, other: number) => Math.sin(toRadians(one - other) / 2) ** 2
  const height = half(latitude, otherLatitude)
    + Math.cos(toRadians(latitude)) * Math.cos(toRadians(otherLatitude)) * half(longitude, otherLongitude)
  return Math.round(2 * Math.asin(Math.sqrt(height)) * EARTH * 10_000) / 10_000
}

/** A point without a place is near nothing. */
function isNear({ longitude, latitude }: Position): Test {
  return ({ signAdsLongitude, signAdsLatitude, errorDistance }) =>
    getDistance(longitude, latitude, Number(signAdsLongitude), Number(signAdsLatitude)) * 1000 < Number(errorDistance)
}

async function byPosition(device: Device): Promise<Test> {
  const position = await device.position()
  // Phones that know nothing yet may say 0.
  return position?.longitude && position.latitude ? isNear(position) : never
}

async function byNetwork(device: Device): Promise<Test> {
  const networks = (await device.networks()).map(bssid => bssid.toLowerCase())
  return ({ signAdsMac }) => Boolean(signAdsMac) && networks.includes(signAdsMac!.toLowerCase())
}

const ab2hex = (buffer: ArrayBuffer) =>
  Array.from(new Uint8Array(buffer), byte => byte.toString(16).padStart(2, '0')).join('')

async function byBeacon(device: Device): Promise<Test> {
  const beacons = await device.beacons()
  if (device.system === 'android') {
    const ids = beacons.map(({ deviceId }) => deviceId.toLowerCase())
    return ({ signAdsMac }) => Boolean(signAdsMac) && ids.includes(signAdsMac!.toLowerCase())
  }
  // An iPhone hides the ids, so the beacons send them along.
  const messages = beacons.flatMap(({ name, serviceData = {} }) => name ? Object.values(serviceData).slice(0, 1) : []).map(ab2hex)
  return ({ signAdsMac }) => {
    const id = signAdsMac?.toLowerCase().replaceAll(':', '')
    return Boolean(id) && messages.some(message => message.includes(id!))
  }
}

const ways = {
  GPS: { list: 'gList', look: byPosition },
  WIFI: { list: 'wList', look: byNetwork },
  BHT: { list: 'bList', look: byBeacon },
} as const

const orders = new Map<string, (keyof typeof ways)[]>([
  ['GPS', ['GPS', 'WIFI', 'BHT']],
  ['WIFI', ['WIFI', 'GPS', 'BHT']],
  ['BHT', ['BHT', 'GPS', 'WIFI']],
])

/**
 * The sign point where the phone stands, or nothing. The preferred way is tried first, and the preferred point is
 * looked at in every way. A preference for an unknown way proves nothing, so the point `known` before stays.
 */
export async function findSignPoint(points: SignPoints, device: Device, known?: ClockSignPoint): Promise<ClockSignPoint | undefined> {
  const preferred = points.priMap?.signAdsType ? points.priMap as ClockSignPoint : undefined
  const order = orders.get(preferred?.signAdsType ?? 'GPS')
  if (!order)
    return known
  for (const { list, look } of order.map(way => ways[way])) {
    const isHere = await look(device)
    const found = [...preferred ? [preferred] : [], ...points[list] ?? []].find(isHere)
    if (found)
      return found
  }
}
