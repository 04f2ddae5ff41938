/*
 * Plays the server by hand to test how a form waits for figures that are still being counted.
 * `open` sets up a calculation whose questions pile up in `answers`, a test resolves them in the
 * order it wants, and `send` asks whether the form may go. The open figures live in a set shared
 * by the whole module, so each test has to close what it opened, or a later `send` would wait for
 * it too.
 */
import { beforeEach, expect, it } from 'vitest'
import { createApp, effectScope } from 'vue'
import type { Answer } from '@/common/request'
import { type PageFrame, pageFrame } from '@/common/usePage'
import { feedback } from '@/platform/feedback'
import { topPage } from '@/platform/pageStack'
import { useCalculation } from './calculation'
import { objection } from './checks'

/**
 * The three outcomes that matter: a result, a refusal with a text for the user, and a failure with
 * neither.
 */
const done = (hours: number): Answer<number> => ({ done: true, refused: false, data: hours, total: 0, message: '' })
const refused: Answer<number> = { done: false, refused: true, data: undefined, message: 'closed', text: 'The month is closed.' }
const failed: Answer<number> = { done: false, refused: false, ended: false }

/**
 * The resolvers of the questions not yet answered, oldest first.
 */
let answers: ((answer: Answer<number>) => void)[]
let form: { hours: number }

/** A form on the open page, whose hours the server counts. */
function open(options = {}) {
  // Takes the place of a component: stopping the scope runs the clean-up that removes the figure.
  const scope = effectScope()
  const app = createApp({}).provide(pageFrame, { page: topPage.value } as PageFrame)
  const ask = () => new Promise<Answer<number>>(resolve => answers.push(resolve))
  // Run within the app, so that the provided page frame can be injected outside a component.
  const figure = app.runWithContext(() => scope.run(() => useCalculation<number>({ ask, take: hours => form.hours = hours, ...options })))!
  return { ...figure, close: () => scope.stop() }
}

/** The form goes to the server: true once nothing speaks against it. */
const send = async (filing: 'submit' | 'recall' = 'submit') => !await objection({}, form, filing)

/** Answers the next question once it is asked. */
async function answer(result: Answer<number>): Promise<void> {
  await expect.poll(() => answers.length).toBeGreaterThan(0)
  answers.shift()!(result)
  // A timer fires after the pending promise steps, so the state has settled when the test goes on.
  await new Promise(resolve => setTimeout(resolve))
}

beforeEach(() => {
  answers = []
  form = { hours: 1 }
})

it('a form is sent with what was picked last, though an older answer is late', async () => {
  const { calculate, close } = open()
  calculate()
  calculate()
  // Both questions are open at once, and the newer is answered first. The 3 that arrives later
  // carries an old number and must not replace the 8.
  const [older, newer] = answers
  const sent = send()
  newer(done(8))
  expect(await sent).toBe(true)
  older(done(3))
  await Promise.resolve()
  expect(form.hours).toBe(8)
  close()
})

it('a failed figure is marked, and counted once more before it is sent', async () => {
  const { state, calculate, close } = open()
  calculate()
  expect(state.value).toBe('outdated')
  await answer(failed)
  expect(state.value).toBe('uncounted')
  // Taking an application back does not wait.
  expect(await send('recall')).toBe(true)

  // The figure is "uncounted", so sending asks a second time. That refusal has a text, which is
  // shown, and the send ends only after the dialog is answered.
  const refusal = send()
  await answer(refused)
  expect(feedback.dialogs.map(({ text }) => text)).toEqual(['The month is closed.'])
  feedback.dialogs[0].answer(true)
  expect(await refusal).toBe(false)

  const sent = send()
  await answer(done(8))
  expect(await sent).toBe(true)
  expect([form.hours, state.value]).toEqual([8, 'known'])
  close()
})

it('a failure holds nothing up where the figure can be missing, was typed, or went with its form', async () => {
  // Both the first question and the repeat go wrong here, and the form is still sent.
  const optional = open({ isOptional: true })
  optional.calculate()
  await answer(failed)
  const sent = send()
  await answer(refused)
  expect(await sent).toBe(true)
  optional.close()

  const typed = open()
  typed.calculate()
  // Moves the count on, so the 8 that follows is ignored and the hours stay at 1.
  typed.keep()
  await answer(done(8))
  expect([await send(), form.hours]).toEqual([true, 1])

  typed.calculate()
  await answer(failed)
  // Closing takes the failed figure out of the set, so the next send has nothing to ask again.
  typed.close()
  expect(await send()).toBe(true)
})
