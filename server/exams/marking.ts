import type { Paper, Question } from './papers'

/** Answers by the id of their question. */
export type Answers = Record<string, string>

export interface PlacedQuestion extends Question {
  /** Its place in the paper, from 1, is its id. */
  id: string
}

/** Each dimension with its questions, numbered through the whole paper. */
export function numbered(paper: Paper) {
  let count = 0
  return paper.map(dimension => ({
    ...dimension,
    questions: dimension.questions.map((question): PlacedQuestion => ({ ...question, id: String(++count) })),
  }))
}

export const questionsOf = (paper: Paper) => numbered(paper).flatMap(({ questions }) => questions)

const sumOf = (questions: Question[]) => questions.reduce((sum, { score }) => sum + score, 0)

export const fullMarks = (paper: Paper) => sumOf(questionsOf(paper))

const sorted = (answer = '') => answer.split(',').sort().join()

/** Only choices can be marked without a reader. */
export const scoreOf = (paper: Paper, answers: Answers) =>
  sumOf(questionsOf(paper).filter(({ id, rightKey }) => rightKey && sorted(answers[id]) === sorted(rightKey)))
