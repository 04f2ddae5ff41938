import { onBeforeUnmount, shallowRef } from 'vue'
import { format, getDateToday } from '@/common/dates'

/** The time, second by second, as long as the page lives. */
export function useClock() {
  const now = shallowRef(new Date())
  const timer = setInterval(() => now.value = new Date(), 1000)
  onBeforeUnmount(() => clearInterval(timer))
  return now
}

/** Calls back each time the app comes from the background, as long as the page lives. */
export function useForeground(callback: () => void): void {
  const listen = () => document.visibilityState === 'visible' && callback()
  document.addEventListener('visibilitychange', listen)
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', listen))
}

/** Lets a tap through unless another one came in the second before it. */
export function useTapGuard(): () => boolean {
  let last = -Infinity
  return () => {
    const pause = performance.now() - last
    last = performance.now()
    return pause >= 1000
  }
}

/** The hour and minute of a time as the server writes it, "yyyy-MM-dd HH:mm:ss.0". */
export const hourOf = (time: string) => time.slice(11, 16)

/** The time of a clock record, by the phone's clock. */
export const timeOfRecord = () => ({
  shiftDate: getDateToday(),
  signTime: format(new Date(), 'yyyy-MM-dd hh:mm:ss.0'),
})
