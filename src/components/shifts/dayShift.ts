import { computed, ref, shallowRef } from 'vue'
import { ajax } from '@/common/request'
import { storage } from '@/platform/storage'
import { t } from '@/session/messages'
import { boundsOf } from './month'

export interface ShiftType { shiftPolicy: string, shiftPolicyName: string }

export interface DayShiftInfo {
  atPeriodName?: string
  atShiftGroupName?: string
  /** Empty on a day without a shift. */
  shiftPolicy?: string
}

/** The tag of somebody's day. */
export const shiftStatus = ({ shiftPolicy, shiftPolicyName }: Partial<ShiftType>) => shiftPolicy
  ? { text: shiftPolicyName ?? '', color: '#21d96a' }
  : { text: t('adminscheduling_not-scheduling'), color: '#fb8929' }

/** Whose shift it is, and the roster that counts; without one, what is valid. */
export interface Whose { employeeNo: string, appId?: string }

const read = <T>(call: string, data: object) =>
  ajax<T | undefined>({ url: `/workflow/appAdminscheduling/${call}`, type: 'GET', data, noLoading: true })

/** Somebody's shift of the selected day, and the one that is picked in its place. */
export function useDayShift(whose: () => Whose) {
  const day = ref('')
  const info = shallowRef<DayShiftInfo>({})
  const types = shallowRef<ShiftType[]>([])
  /** The day's shift as the server spells it; empty while nobody knows. */
  const current = ref('')
  const picked = shallowRef<ShiftType>()

  const currentType = computed(() => types.value.findLast(({ shiftPolicy }) => shiftPolicy.toLowerCase() === current.value.toLowerCase()))
  const chosen = computed(() => picked.value ?? currentType.value)

  function open(selected: string): void {
    day.value = selected
    // The calendar opens on this day.
    storage.write('schedule', { targetDate: selected })
    current.value = ''
    picked.value = undefined
  }

  /** Asks for the shift of the open day. */
  async function loadShift() {
    const shiftDate = day.value
    const { employeeNo, ...roster } = whose()
    const answer = await read<DayShiftInfo>('findAppShift', { employeeNo, shiftDate, ...roster })
    if (answer.done && day.value === shiftDate) {
      info.value = answer.data ?? {}
      current.value = info.value.shiftPolicy ?? ''
    }
    return answer
  }

  async function select(selected: string): Promise<void> {
    open(selected)
    await loadShift()
  }

  async function loadTypes(month: string): Promise<void> {
    const { startDate, endDate } = boundsOf(month)
    const answer = await read<ShiftType[]>('findShiftTypeList', { employeeNo: whose().employeeNo, startDate, endDate })
    if (answer.done)
      types.value = answer.data ?? []
  }

  const pick = (key: string) => picked.value = types.value.find(({ shiftPolicy }) => shiftPolicy === key)

  return { day, info, types, current, currentType, picked, chosen, open, loadShift, select, loadTypes, pick }
}
