/*
 * Keeps the hours and type of an overtime line in step with its day and times. A new span is
 * written into the shared line, the server is asked with what the line then holds, and its answer
 * goes back into the same line.
 */
import type { Ref } from 'vue'
import { ajax } from '@/common/request'
import type { TimeSpan } from '@/components/TimeSpanField.vue'
import { useCalculation } from '../calculation'
import type { OvertimeLine } from './line'
import type { overtimeTypes } from './overtimeTypes'

/** When somebody works late. The server says how many hours that is, and of which type. */
export function useOvertimeSpan(line: Ref<OvertimeLine>, types: typeof overtimeTypes, writeHours = (hours: number): number | string => hours) {
  const { state, calculate, keep } = useCalculation<{ type: string, hour: number }>({
    ask() {
      const { shiftDate: eOverTime, otStartTime: startTime, otEndTime: endTime } = line.value
      return ajax({ url: '/biz/mbOT/CalculateHoursAndType', type: 'GET', data: { eOverTime, startTime, endTime }, noLoading: true })
    },
    take({ type, hour }) {
      line.value.otHours = writeHours(Number(hour))
      // If the answered type is not a known one, the line keeps the type it has.
      line.value.otType = types.known(type) || line.value.otType
    },
    evenRefused: true,
  })

  function setSpan({ day, start, end }: TimeSpan): void {
    // This must come before calculate, because ask reads the span from the line.
    Object.assign(line.value, { shiftDate: day, otStartTime: start, otEndTime: end })
    calculate()
  }

  return { state, setSpan, keep }
}
