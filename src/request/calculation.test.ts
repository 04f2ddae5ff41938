import { expect, it, vi } from 'vitest'
import { http } from '@/platform/http'
import { useCalculation } from './calculation'
import { objection } from './checks'

it('a form is checked and sent with what the server was still working out', async () => {
  localStorage.token = 'own'
  localStorage.baseUrl = 'http://hr.example.com'
  const answers: ((text: string) => void)[] = []
  vi.spyOn(http, 'text').mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  const form = { hours: 1 }
  const { calculate } = useCalculation<number>(hours => form.hours = hours)
  calculate('/hours', { end: '12:00' })
  calculate('/hours', { end: '17:00' })

  const sent = objection({}, form, 'submit').then(() => form.hours)
  answers[0](JSON.stringify({ code: 200, data: 3 }))
  setTimeout(() => answers[1](JSON.stringify({ code: 200, data: 8 })))
  expect(await sent).toBe(8)
})
