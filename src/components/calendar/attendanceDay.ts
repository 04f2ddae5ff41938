import { ref, shallowRef } from 'vue'
import { ajax } from '@/common/request'

/** A time that somebody clocked in or out. */
export interface CardRecord {
  flagTitle: string
  /** "BHT", "WIFI", or anything else for a place. */
  clockType?: string
  addressCar: string
  cardTimeShow: string
  /** How the last request about the card stands. */
  appStatus?: string | null
  cardDate: string
  cardMachine: string
  remark?: string
  appId?: string
  uuId?: string
  annex?: string
  otcc?: string
  cardNumber?: string
  cardRecId?: string
}

type Figure = number | string | null

/** A day's shift, and what came of it. */
export interface DayAttendance {
  at_shift_policy_name?: string
  time_in?: string
  time_out?: string
  work_hours?: Figure
  actual_working_hours?: Figure
  missing_cards?: Figure
  minutes_late?: Figure
  leave_early_minutes?: Figure
  ot?: Figure
}

/** The user's cards and shift of one day. What is on screen stays until the next day has answered. */
export function useAttendanceDay() {
  const cards = shallowRef<CardRecord[]>([])
  const summary = shallowRef<DayAttendance>()
  const isKnown = ref(false)
  let last = 0

  async function load<T>(url: string, date: string, take: (data?: T) => void): Promise<void> {
    const asked = last
    const answer = await ajax<T | undefined>({ url, type: 'GET', data: { date }, noLoading: true })
    if (asked === last)
      take(answer.done || answer.refused ? answer.data : undefined)
  }

  async function show(day: string): Promise<void> {
    last += 1
    await Promise.all([
      load<CardRecord[]>('/biz/mbCRA/findByDate', day, data => cards.value = data ?? []),
      load<DayAttendance>('/biz/mbCRA/attendanceScheduling', day, (data) => {
        summary.value = data ?? undefined
        isKnown.value = true
      }),
    ])
  }

  return { cards, summary, isKnown, show }
}
