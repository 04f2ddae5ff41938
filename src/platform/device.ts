import { browserDevice } from './browserDevice'
import type { Position } from './coordinates'
import { simulatedDevice, simulatedPhone } from './simulatedDevice'

/** What the phone knows of the place where it is. Each call settles, also when the phone never answers. */
export interface Device {
  /** False when the phone, or its user, keeps the position to itself. */
  isLocationOn(): Promise<boolean>
  /** Nothing when the phone cannot tell. */
  position(): Promise<Position | undefined>
  // The networks and beacons around the phone have their place here.
}

export const device: Device = __SIMULATED_PHONE__ ? simulatedDevice : browserDevice

if (__SIMULATED_PHONE__)
  Object.assign(window, { phone: simulatedPhone })
