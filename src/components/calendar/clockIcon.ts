import { Bluetooth, MapPin, Wifi } from '@lucide/vue'

const icons = new Map([['BHT', Bluetooth], ['WIFI', Wifi]])

/** Tells how somebody clocked in; every way but these two goes by the place. */
export const clockIcon = (clockType?: string | null) => icons.get(clockType ?? '') ?? MapPin
