import { ref } from 'vue'
import { ajax } from '@/common/request'

/** Only office staff get meal stickers for their overtime, and see those of others. */
export const isOfficeStaff = ref(false)

/** The server names the category in Chinese, whatever the user's language. */
const OFFICE = '办公室'

export async function askCategory(): Promise<void> {
  const answer = await ajax<{ a07?: string } | undefined>({ url: '/biz/mbClOtBatch/findEmployeeCategory', type: 'GET', noLoading: true })
  isOfficeStaff.value = answer.done && answer.data?.a07 === OFFICE
}
