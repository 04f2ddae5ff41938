import { ref } from 'vue'
import { getDateToday } from '@/common/dates'
import { useFigures } from '@/common/figures'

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

/** A day of the calendar, with the user's cards and shift. */
export function useAttendanceDay() {
  const day = ref(getDateToday())
  const request = (call: string) => () => ({ url: `/biz/mbCRA/${call}`, data: { date: day.value } })
  const cards = useFigures<CardRecord[]>({ request: request('findByDate'), takesRefused: true })
  const summary = useFigures<DayAttendance>({ request: request('attendanceScheduling'), takesRefused: true })

  async function select(selected: string): Promise<void> {
    day.value = selected
    await Promise.all([cards.load(), summary.load()])
  }

  return { day, cards, summary, select }
}
