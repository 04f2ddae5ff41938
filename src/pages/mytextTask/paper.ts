import type { DetailLine } from '@/common/applyDetail'
import { readList } from '@/common/readAnswer'
import type { Choice } from '@/components/choices/choice'
import { t } from '@/session/messages'

export interface ExamOption {
  number: string
  description: string
}

/** Whatever else the server sends with a question, a dimension or a paper goes back with it. */
export interface ExamQuestion {
  displaySeq: number | string
  questionName: string
  score: number | string
  /** The options of a choice, as JSON. */
  questionOptions?: string
  /** The number of the chosen option, several joined by ",", or the typed text. */
  empAnswers?: string | null
  /** The same as `empAnswers`, only when asked for. */
  rightKey?: string
}

export interface ExamDimension<Question = ExamQuestion> {
  dimensionName: string
  /** "0" one choice, "1" several, "2" a text. */
  questionType: string | number
  details: Question[]
}

export interface ExamPaper<Dimension = ExamDimension> {
  examinationName: string
  employeeName: string
  passScore: number
  totalScore: number
  questionNum: number
  empExaminationUuid: string
  dimensions: Dimension[]
  isPass?: number | boolean
  /** When it was handed in. */
  examEndtime?: string
  /** In minutes. */
  usedTime?: number
}

/** A question as it stands on the screen. */
export interface SheetQuestion extends Omit<ExamQuestion, 'questionOptions'> {
  /** Read for a choice only. */
  questionOptions?: string | ExamOption[]
  empAnswers: string
  /** The chosen numbers where several can be. */
  rightKeys?: string[]
}

export interface SheetDimension<Question = SheetQuestion> extends ExamDimension<Question> {
  num: number
  totalScore: number
}

export type Sheet = ExamPaper<SheetDimension>

/** By number where both are numbers; otherwise texts by their characters. */
export function compare({ displaySeq: a }: Pick<ExamQuestion, 'displaySeq'>, { displaySeq: b }: Pick<ExamQuestion, 'displaySeq'>): number {
  const areNumbers = !Number.isNaN(Number(a)) && !Number.isNaN(Number(b))
  const [first, second] = areNumbers ? [Number(a), Number(b)] : [a, b]
  return first < second ? -1 : first > second ? 1 : 0
}

/** A question whose options cannot be read has none; the rest of the paper works. */
const readOptions = (json?: string) =>
  readList<ExamOption>(json).map(({ number, description }) => ({ number: String(number), description: description ?? '' }))

export const toChoices = (options: ExamOption[]): Choice[] =>
  options.map(({ number, description }) => ({ key: number, label: `${number}. ${description}` }))

const splitAnswer = (answer: string) => answer ? answer.split(',') : []

function prepareDimension(dimension: ExamDimension): SheetDimension {
  const type = String(dimension.questionType)
  const details = (dimension.details ?? []).toSorted(compare).map((question): SheetQuestion => ({
    ...question,
    empAnswers: question.empAnswers ?? '',
    ...type === '1' && { rightKeys: splitAnswer(question.empAnswers ?? '') },
    ...type !== '2' && { questionOptions: readOptions(question.questionOptions) },
  }))
  return { ...dimension, details, num: details.length, totalScore: details.reduce((sum, { score }) => sum + Number(score ?? 0), 0) }
}

export const prepare = (paper: ExamPaper): Sheet => ({ ...paper, dimensions: (paper.dimensions ?? []).map(prepareDimension) })

/** All questions in the order of the sheet. */
export const questionsOf = (sheet: Sheet) => sheet.dimensions.flatMap(({ details }) => details)

export const countAnswered = (sheet: Sheet) => questionsOf(sheet).filter(({ empAnswers }) => empAnswers !== '').length

/** What is sent to save a paper, or to hand it in. */
export function submissionOf(sheet: Sheet, examStarttime: string, temporaryFlag: boolean) {
  const dimensions = sheet.dimensions.map(dimension => ({
    ...dimension,
    details: dimension.details.map(question => ({ ...question, empExaminationUuid: sheet.empExaminationUuid })),
  }))
  return { ...sheet, dimensions, examStarttime, temporaryFlag, answersList: dimensions.flatMap(({ details }) => details) }
}

export interface MarkedQuestion extends SheetQuestion {
  isright: boolean
}

const sorted = (answer: string) => answer.split(',').sort().join()

/** Texts are for a reader to judge. */
const isRight = ({ empAnswers, rightKey }: SheetQuestion) => Boolean(empAnswers && rightKey) && sorted(empAnswers) === sorted(rightKey!)

export const mark = (sheet: Sheet): ExamPaper<SheetDimension<MarkedQuestion>> => ({
  ...sheet,
  dimensions: sheet.dimensions.map(dimension => ({
    ...dimension,
    details: dimension.details.map(question => ({ ...question, isright: String(dimension.questionType) !== '2' && isRight(question) })),
  })),
})

const points = (score?: number) => `${score ?? '–'}${t('test-task_score')}`

/** What the head of a paper says on the sheet and on the result. */
export const headLines = ({ employeeName, passScore, totalScore, questionNum }: ExamPaper<unknown>): DetailLine[] => [
  { label: t('name'), value: employeeName },
  { label: t('test-task_qualified-score'), value: points(passScore) },
  { label: t('test-task_total-score'), value: points(totalScore) },
  { label: t('test-task_question-num'), value: String(questionNum ?? '') },
]
