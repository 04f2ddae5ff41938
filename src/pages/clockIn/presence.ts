import { ref, shallowRef } from 'vue'
import { useOperation } from '@/common/operation'
import { useIsOnTop } from '@/common/usePage'
import { type Beacon, device } from '@/platform/device'
import { openDialog, showLoading } from '@/platform/feedback'
import { t } from '@/session/messages'
import { type ClockSignPoint, findSignPoint, type SignPoints } from './signPoint'

const wayNames = [['gList', 'clockIn_gps-clock'], ['wList', 'clockIn_wifi-clock'], ['bList', 'clockIn_bluetooth-clock']] as const

/** The names of the ways in which somebody can clock in. */
export const waysOf = (points: SignPoints) => wayNames.filter(([list]) => points[list]?.length).map(([, name]) => t(name))

/** Tells at which sign point the user stands. */
export function usePresence() {
  const isOnTop = useIsOnTop()
  const notice = useOperation()
  const point = shallowRef<ClockSignPoint>()
  const isChecking = ref(false)
  /** A check has ended, so that having no point means being nowhere near one. */
  const isKnown = ref(false)
  let latest = 0
  let listening: Promise<Beacon[]> | undefined

  async function listen(): Promise<Beacon[]> {
    const closeMask = isOnTop() ? showLoading(t('loading'), 0) : undefined
    try {
      return await device.beacons()
    }
    finally {
      closeMask?.()
      listening = undefined
    }
  }

  async function askForLocation(points: SignPoints): Promise<void> {
    const text = [...waysOf(points), t('clockin_need-gps-tip')].join(',')
    // The phone may ask for its own permission now.
    if (await openDialog({ title: '提示', text }) && await device.position())
      void check(points)
  }

  /** Looks where the phone is now. */
  async function check(points: SignPoints): Promise<ClockSignPoint | undefined> {
    const asked = ++latest
    isChecking.value = true
    try {
      if (waysOf(points).length > 0 && !await device.isLocationOn()) {
        void notice.run(() => askForLocation(points))
        return undefined
      }
      // Two checks at once listen together.
      const beacons = () => listening ??= listen()
      const found = await findSignPoint(points, { ...device, beacons }, point.value)
      if (asked === latest)
        point.value = found
      return found
    }
    finally {
      if (asked === latest) {
        isChecking.value = false
        isKnown.value = true
      }
    }
  }

  return { point, isChecking, isKnown, check }
}
