import { browserDevice } from './browserDevice'
import type { Position } from './coordinates'
import { simulatedDevice, simulatedPhone } from './simulatedDevice'

/** A Bluetooth device that makes itself heard. */
export interface Beacon {
  deviceId: string
  name?: string
  /** What it sends along, by the service's id. */
  serviceData?: Record<string, ArrayBuffer>
}

/** What the phone knows of the place where it is. Each call settles, also when the phone never answers. */
export interface Device {
  /** The two tell of networks and beacons in ways of their own. */
  readonly system: 'android' | 'ios'
  /** False when the phone, or its user, keeps the position to itself. */
  isLocationOn(): Promise<boolean>
  /** Nothing when the phone cannot tell. */
  position(): Promise<Position | undefined>
  /** The BSSIDs that place a phone on Wi-Fi: on Android of all networks around it, on iOS of the one it uses. */
  networks(): Promise<string[]>
  /** Listens for almost three seconds. */
  beacons(): Promise<Beacon[]>
}

export const device: Device = __SIMULATED_PHONE__ ? simulatedDevice : browserDevice

if (__SIMULATED_PHONE__)
  Object.assign(window, { phone: simulatedPhone })
