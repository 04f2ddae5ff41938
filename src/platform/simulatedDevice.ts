import type { Device } from './device'

/** A phone to try the app with. The browser's console moves and switches it, as `phone`. */
export const simulatedPhone = {
  system: 'android' as Device['system'],
  isLocationOn: true,
  longitude: 121.4988,
  latitude: 31.2352,
  isWifiOn: true,
  /** The networks around it; it uses the first one. */
  networks: ['8c:3b:ad:10:5e:01', '8c:3b:ad:10:5e:02', '60:a4:b7:2f:00:9d'],
  isBluetoothOn: true,
  /** The ids of the beacons around it. */
  beacons: ['C4:7B:1E:90:02:5A'],
}

/** How long a real phone takes to hear what is around it. */
const LISTENING = 2800

const bytesOf = (id: string) => Uint8Array.from(id.split(':'), byte => parseInt(byte, 16)).buffer

export const simulatedDevice: Device = {
  get system() {
    return simulatedPhone.system
  },

  isLocationOn: async () => simulatedPhone.isLocationOn,

  async position() {
    const { isLocationOn, longitude, latitude } = simulatedPhone
    return isLocationOn ? { longitude, latitude } : undefined
  },

  async networks() {
    const { system, isLocationOn, isWifiOn, networks } = simulatedPhone
    if (!isWifiOn)
      return []
    // An iPhone names its network only to those who may know where it is.
    return system === 'android' ? networks : networks.slice(0, isLocationOn ? 1 : 0)
  },

  async beacons() {
    if (!simulatedPhone.isBluetoothOn)
      return []
    await new Promise(resolve => setTimeout(resolve, LISTENING))
    return simulatedPhone.beacons.map((id, index) => ({
      // An iPhone calls them by names of its own, so a beacon tells its id itself.
      deviceId: simulatedPhone.system === 'android' ? id : `beacon-${index + 1}`,
      name: `Beacon ${index + 1}`,
      serviceData: { FEAA: bytesOf(id) },
    }))
  },
}
