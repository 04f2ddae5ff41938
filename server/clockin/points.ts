/*
 * Defines the clock-in points and says which ones an account may use. The app gets them sorted
 * into one list per type, along with the preferred point; adding a card looks the sent key up
 * among the same points. Both go through pointsOf, so what is shown and what is accepted agree.
 */
import type { Employee } from '../company/people'
import { inLang, type Lang, type Text } from '../language'

/** A place where people clock in, and how their phone proves that it is there. */
interface SignPoint {
  /**
   * The app sends it back as signAdsKey when somebody clocks in.
   */
  key: string
  type: 'GPS' | 'WIFI' | 'BHT'
  name: Text
  longitude?: number
  latitude?: number
  /** In metres. */
  radius?: number
  mac?: string
}

const tower: SignPoint = { key: 'tower', type: 'GPS', name: ['晨岸大厦', 'Harbour Light Tower'], longitude: 121.4988, latitude: 31.2353, radius: 200 }
const network: SignPoint = { key: 'office-network', type: 'WIFI', name: ['办公区无线网络', 'Office Wi-Fi'], mac: '8C:3B:AD:10:5E:01' }
const gate: SignPoint = { key: 'gate', type: 'BHT', name: ['大堂闸机', 'Lobby gate'], mac: 'c4:7b:1e:90:02:5a' }

/** The preferred point comes first. */
const pointsByAccount: Record<string, SignPoint[]> = {
  manager: [network, tower, gate],
  second: [gate],
  admin: [],
}

/**
 * Only an account without an entry falls back to the tower. The admin's empty list is an entry, so
 * it stays empty.
 */
export const pointsOf = ({ account = '' }: Employee): SignPoint[] => pointsByAccount[account] ?? [tower]

/** A point as the app reads it. */
const toRow = ({ key, type, name, longitude, latitude, radius, mac }: SignPoint, lang: Lang) => ({
  signAdsType: type,
  signAdsKey: key,
  signAdsName: inLang(name, lang),
  signAdsLongitude: longitude,
  signAdsLatitude: latitude,
  errorDistance: radius,
  signAdsMac: mac,
})

export function signPointsOf(person: Employee, lang: Lang) {
  const points = pointsOf(person)
  const rows = (type: SignPoint['type']) => points.filter(point => point.type === type).map(point => toRow(point, lang))
  // For the manager each list has one row and priMap is the network, the first of the three.
  // Without points the lists are empty and priMap is {}.
  return {
    gList: rows('GPS'),
    wList: rows('WIFI'),
    bList: rows('BHT'),
    priMap: points.length ? toRow(points[0], lang) : {},
  }
}
