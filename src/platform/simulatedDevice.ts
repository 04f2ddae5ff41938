import type { Device } from './device'

/** A phone to try the app with. The browser's console moves and switches it, as `phone`. */
export const simulatedPhone = {
  isLocationOn: true,
  longitude: 121.4988,
  latitude: 31.2352,
}

export const simulatedDevice: Device = {
  isLocationOn: async () => simulatedPhone.isLocationOn,

  async position() {
    const { isLocationOn, longitude, latitude } = simulatedPhone
    return isLocationOn ? { longitude, latitude } : undefined
  },
}
