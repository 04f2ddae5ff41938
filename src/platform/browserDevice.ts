import { toGcj02 } from './coordinates'
import type { Device } from './device'
import { runtime } from './runtime'
import { settle } from './settle'

/** Time for the browser's question to the user, and for the satellites. */
const PATIENCE = 20_000

async function permission(): Promise<PermissionState> {
  return (await navigator.permissions.query({ name: 'geolocation' })).state
}

const locate = () => new Promise<GeolocationPosition>((resolve, reject) =>
  navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: PATIENCE }))

/** A browser has no location switch: who has denied it the position has switched it off. */
export const browserDevice: Device = {
  system: runtime.isIos ? 'ios' : 'android',
  isLocationOn: async () => await settle(permission(), 'prompt', 1000) !== 'denied',

  async position() {
    const found = await settle<GeolocationPosition | undefined>(locate(), undefined, PATIENCE)
    return found && toGcj02(found.coords)
  },

  // No page is told of them.
  networks: async () => [],
  beacons: async () => [],
}
