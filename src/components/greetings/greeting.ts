import { ref } from 'vue'
import { ajax } from '@/common/request'
import { usePage } from '@/common/usePage'

/** The words that the server has for an occasion, asked for on every show; empty while it has none. */
export function useGreeting(careType: 'birth_reminder' | 'induction_reminder') {
  const content = ref('')
  usePage({
    async show() {
      const answer = await ajax<{ content?: string } | undefined>({
        url: '/biz/MbEmployeeCareController/queryEmployeeCareRemind',
        type: 'GET',
        data: { careType },
      })
      if (answer.done)
        content.value = answer.data?.content ?? ''
    },
  })
  return content
}
