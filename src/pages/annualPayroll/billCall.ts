import { ref, shallowRef } from 'vue'
import { withoutNulls } from '@/common/readAnswer'
import { ajax } from '@/common/request'

/** One amount of a year. */
export interface AnnualPayStatistic {
  itemName: string
  payValue: number
  /** The amount, ready to read. */
  westPayValue: string
}

export interface PayStatistics { annularStatistics?: AnnualPayStatistic[] }

export const sumOf = (lines: AnnualPayStatistic[]) => lines.reduce((sum, { payValue }) => sum + payValue, 0)

/** Asks for figures of the annual pay. What has come once stays until there is something newer. */
export function useBillCall<T>(call: string, query: object = {}, noLoading = true) {
  const data = shallowRef<T>()
  const state = ref<'loading' | 'known' | 'failed'>('loading')
  /** Why there are no figures. */
  const refusal = ref('')

  async function load(): Promise<void> {
    if (!data.value)
      state.value = 'loading'
    const answer = await ajax<T | undefined>({ url: `/biz/mbAnnualHrPayslip/${call}`, type: 'GET', data: query, noLoading })
    refusal.value = answer.refused ? answer.text : ''
    if (answer.done || answer.refused)
      data.value = withoutNulls(answer.data) ?? data.value
    if (state.value !== 'known')
      state.value = answer.done || answer.refused ? 'known' : 'failed'
  }

  return { data, state, refusal, load }
}

export type BillCall = Pick<ReturnType<typeof useBillCall>, 'state' | 'refusal' | 'load'>
