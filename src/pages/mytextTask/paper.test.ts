import { expect, it } from 'vitest'
import { countAnswered, type ExamPaper, type ExamQuestion, mark, prepare, questionsOf, submissionOf } from './paper'

const options = JSON.stringify([{ number: 1, description: 'Yes' }, { number: '10', description: 'No' }])

const question = (displaySeq: string | number, more: Partial<ExamQuestion> = {}): ExamQuestion =>
  ({ displaySeq, questionName: `Question ${displaySeq}`, score: '5', questionOptions: options, ...more })

const paperOf = (...dimensions: [questionType: string | number, ...details: ExamQuestion[]][]): ExamPaper => ({
  examinationName: 'Safety',
  employeeName: 'Mira',
  passScore: 6,
  totalScore: 10,
  questionNum: 2,
  empExaminationUuid: 'own',
  dimensions: dimensions.map(([questionType, ...details]) => ({ dimensionName: 'Group', questionType, details })),
})

it.each([
  [['10', 9, '2'], ['2', 9, '10']],
  [['b', 'a', 'B'], ['B', 'a', 'b']],
  [['2', '', '1'], ['', '1', '2']],
  // A number and a word are equal, so the server's order stays.
  [[3, 'x'], [3, 'x']],
])('sorts %j as %j', (given, expected) => {
  const sheet = prepare(paperOf(['0', ...given.map(displaySeq => question(displaySeq))]))
  expect(questionsOf(sheet).map(({ displaySeq }) => displaySeq)).toEqual(expected)
})

it('survives options that cannot be read', () => {
  const broken = [undefined, '', '[{"number"', 'null', '{}'].map((questionOptions, index) => question(index, { questionOptions }))
  const sheet = prepare(paperOf([0, ...broken, question(9)]))
  expect(questionsOf(sheet).map(({ questionOptions }) => questionOptions?.length)).toEqual([0, 0, 0, 0, 0, 2])
})

it('sends each question twice, with all that came along', () => {
  const paper = { ...paperOf(['1', question(1, { empAnswers: '10,1' }), question(2)], ['2', question(3, { empAnswers: ' ' })]), version: 7 }
  const sheet = prepare(paper)
  expect(countAnswered(sheet)).toBe(2)
  const sent = submissionOf(sheet, '2024-3-5 9:07:03', true)
  expect(sent).toMatchObject({ version: 7, examStarttime: '2024-3-5 9:07:03', temporaryFlag: true, dimensions: [{ num: 2, totalScore: 10 }, { num: 1 }] })
  expect(sent.answersList).toEqual(sent.dimensions.flatMap(({ details }) => details))
  expect(sent.answersList).toMatchObject([
    { empExaminationUuid: 'own', empAnswers: '10,1', rightKeys: ['10', '1'] },
    { empAnswers: '', rightKeys: [] },
    { empAnswers: ' ', questionOptions: options },
  ])
})

it.each<[type: string, answer: string | null, key: string | undefined, isRight: boolean]>([
  ['0', 'B', 'B', true],
  ['0', '10', '1', false],
  ['1', 'B,A', 'A,B', true],
  ['1', 'A, B', 'A,B', false],
  ['1', 'A', 'A,B', false],
  ['0', null, undefined, false],
  ['0', 'A', undefined, false],
  ['2', 'A', 'A', false],
])('marks type %s, answer %j with the key %j as right: %s', (type, empAnswers, rightKey, isright) => {
  const marked = mark(prepare(paperOf([type, question(1, { empAnswers, rightKey })])))
  expect(marked.dimensions[0].details[0].isright).toBe(isright)
})
