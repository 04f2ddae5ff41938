import { findBaseUrl } from '@/common/server'
import { http } from '@/platform/http'
import type { Position } from '@/platform/coordinates'

/** A place suggested for a keyword, with whatever else the map service knows of it. */
export interface PlaceTip {
  name: string
  address: string
  /** "longitude,latitude" */
  location: string
}

export interface Place {
  name: string
  address: string
  longitude: number | string
  latitude: number | string
}

/** What the map service does not know comes as an empty list. */
type Known<T> = { [Field in keyof T]: T[Field] | unknown[] }
const isKnown = (value: unknown) => (value ?? '') !== '' && !Array.isArray(value)

const TILES = import.meta.env.VITE_MAP_TILES_URL || '/biz/map/tile/{z}/{x}/{y}'
const SEARCH = import.meta.env.VITE_MAP_SEARCH_URL || '/biz/map/tips?keywords={keywords}'
const AROUND = import.meta.env.VITE_MAP_AROUND_URL || '/biz/map/around?location={location}'
const KEY = import.meta.env.VITE_MAP_KEY || ''

/** Fills in an address of the settings; without a host it is one of the HR server. */
function addressOf(template: string, values: Record<string, string> = {}): string {
  const filled = Object.entries({ ...values, key: KEY })
    .reduce((address, [name, value]) => address.replaceAll(`{${name}}`, () => encodeURIComponent(value)), template)
  return filled.startsWith('/') ? findBaseUrl() + filled : filled
}

async function ask<T>(template: string, values: Record<string, string>): Promise<T | undefined> {
  try {
    return JSON.parse(await http.text({ url: addressOf(template, values), method: 'GET' }))
  }
  catch {
    return undefined
  }
}

export const tilesUrl = () => addressOf(TILES)

/** The places that fit the keywords; nothing when the search failed. */
export async function findTips(keywords: string): Promise<PlaceTip[] | undefined> {
  const answer = await ask<{ tips?: Known<PlaceTip>[] }>(SEARCH, { keywords })
  return answer?.tips?.filter((tip): tip is PlaceTip => isKnown(tip.address) && isKnown(tip.location))
}

/** The places around a position, the nearest first; nothing when the search failed. */
export async function findPlacesAround({ longitude, latitude }: Position): Promise<Place[] | undefined> {
  const answer = await ask<{ places?: Known<Place>[] }>(AROUND, { location: `${longitude},${latitude}` })
  return answer?.places?.filter((place): place is Place => isKnown(place.address) && isKnown(place.name))
}
