import { findPlacesAround } from '@/components/map/mapService'
import type { Position } from '@/platform/coordinates'
import { t } from '@/session/messages'

/** A place as the map page hands it to the field clock-in. */
export interface MapLocation {
  name: string
  address: string
  longitude: number | string
  latitude: number | string
}

/** The known place nearest to a position, or the position itself; nothing when the search failed. */
export async function placeAt(position: Position): Promise<MapLocation | undefined> {
  const places = await findPlacesAround(position)
  if (!places)
    return undefined
  const unknown = t('clockin_unknow_location')
  const { name, address, longitude, latitude } = places[0] ?? { ...position, name: unknown, address: unknown }
  return { name, address, longitude, latitude }
}
