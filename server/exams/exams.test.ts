// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

/**
 * Reading a paper and handing it in are tested together, since the client sends back the paper it
 * was given.
 */
const FIND = '/biz/trEmExamination/findExamInfo'
const SUBMIT = '/biz/trEmExamination/submitExam'

interface Question { questionUuid: string, empAnswers: string | null, rightKey?: string }
/**
 * Questions are grouped by dimension; flattening keeps their order, which the answers below depend
 * on.
 */
const questionsOf = (paper: { dimensions: { details: Question[] }[] }) => paper.dimensions.flatMap(({ details }) => details)

it('marks a paper by its answers alone, and closes it', async () => {
  const person = await signIn('second')
  const other = await signIn('admin')
  const rowOf = async (id: string) =>
    (await person.get('/biz/trEmExamination/findList')).data.find((row: { empExaminationUuid: string }) => row.empExaminationUuid === id)
  const id = 'u3-safety'
  const paper = (await person.get(FIND, { empExaminationUuid: id, showRightKeyFlag: true })).data
  // The keys were asked for, but are left out while the paper is open. The field itself must be
  // missing, not just empty.
  expect(questionsOf(paper).some(question => 'rightKey' in question)).toBe(false)

  // The first three are right and earn the 70 points. "D,A,B" counts as "A,B,D", so the order of
  // letters does not matter; the last two are wrong.
  const answers = ['A', 'C', 'D,A,B', 'B', 'A']
  // Claims a pass, full scores and matching keys, none of which may influence the marking.
  const submission = {
    ...paper,
    isPass: 1,
    answersList: questionsOf(paper).map((question, index) => ({ ...question, empAnswers: answers[index], rightKey: answers[index], score: 100 })),
  }
  // The same id sent by somebody else is not found, because tasks are looked up among the caller's
  // own.
  expect((await other.post(SUBMIT, submission)).message).toBe('test-task_not-found')
  // A temporary submission saves the answers, leaves the task open and shows no score.
  expect((await person.post(SUBMIT, { ...submission, temporaryFlag: true })).code).toBe(200)
  expect(await rowOf(id)).toMatchObject({ emExStatus: 'continue', showScoreFlag: false })
  expect((await person.post(SUBMIT, { ...submission, temporaryFlag: false })).code).toBe(200)
  expect(await rowOf(id)).toMatchObject({ emExStatus: 'completed', lastScore: 70, totalScore: 100, isPass: 1, showScoreFlag: true })

  // An empty list would wipe the answers if it were accepted; the checks that follow show that
  // they are still there.
  expect((await person.post(SUBMIT, { ...submission, answersList: [], temporaryFlag: true })).message).toBe('test-task_closed')
  // Now that the task is completed, the same request does return the keys.
  const result = (await person.get(FIND, { empExaminationUuid: id, showRightKeyFlag: true })).data
  expect(result).toMatchObject({ isPass: 1, usedTime: 1 })
  expect(questionsOf(result).map(({ empAnswers, rightKey }) => [empAnswers, rightKey]))
    .toEqual([['A', 'A'], ['C', 'C'], ['D,A,B', 'A,B,D'], ['B', 'A'], ['A', 'B']])
})

it('has tasks in each state, and finds them by it', async () => {
  const person = await signIn('admin')
  const statesOf = async (exStatus: string) =>
    (await person.get('/biz/trEmExamination/findList', { exStatus })).data.map(({ emExStatus }: { emExStatus: string }) => emExStatus)
  // Each state must be present, and none from the other group. "running" as a filter covers all
  // three unfinished states.
  expect(new Set(await statesOf('running'))).toEqual(new Set(['start', 'continue', 'running']))
  expect(new Set(await statesOf('end'))).toEqual(new Set(['completed', 'undone']))
  // An empty filter leaves out nothing.
  expect((await statesOf('')).length).toBeGreaterThan(20)
})
