/*
 * Serves the exams of the signed-in person: the list of tasks, one paper, and the saving or
 * handing in of answers. Every call starts from `tasksOf` for the caller, and changes are written
 * to the task object itself, so a later call sees them. Marking and states are left to the
 * neighbouring modules; here their results are shaped for the client, and score and right keys are
 * held back until the task is completed.
 */
import { nameOf } from '../company/people'
import { type Call, defineFeature, flag, ok, pageOf, refuse } from '../kit/feature'
import { text } from '../kit/read'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { fullMarks, numbered, questionsOf } from './marking'
import { optionNumber } from './papers'
import { handIn, hasPassed, isOpen, passMark, stateOf, type Task, tasksOf } from './tasks'
import { texts } from './texts'

/**
 * The client knows question types by these digits, as strings.
 */
const TYPES = { single: '0', multiple: '1', text: '2' }

/** A result is shown once it is final. */
const isResultShown = (task: Task) => stateOf(task) === 'completed'

/**
 * Undefined means that there is no verdict yet and must not turn into a 0, which would read as
 * failed.
 */
function passFlag(task: Task): number | undefined {
  const passed = hasPassed(task)
  return passed === undefined ? undefined : flag(passed)
}

/**
 * The score is left undefined until the result is final, while the full marks can be seen from the
 * start. The `!` on the result rests on a completed task having one.
 */
const toRow = (task: Task, lang: Lang) => ({
  examinationUuid: task.exam.id,
  empExaminationUuid: task.id,
  examinationName: inLang(task.exam.name, lang),
  isImportant: flag(Boolean(task.exam.isImportant)),
  isSupplementary: flag(task.isMakeUp),
  username: nameOf(task.exam.arranger, lang),
  arrangeTime: minuteOf(task.exam.arrangedAt),
  examStarttime: task.exam.start,
  examEndtime: task.exam.end,
  questionNum: questionsOf(task.exam.paper).length,
  lastScore: isResultShown(task) ? task.result!.score : undefined,
  totalScore: fullMarks(task.exam.paper),
  isPass: passFlag(task),
  emExStatus: stateOf(task),
  showScoreFlag: isResultShown(task),
})

/**
 * The options travel as a JSON string inside the answer, and a question without an answer has
 * null. Spreading `false` adds nothing, so `rightKey` is absent, not undefined, when the keys are
 * withheld.
 */
function toPaper(task: Task, { user, lang, query }: Call) {
  const { exam, answers, result } = task
  // Asking is not enough: the result must be final too. Query values are strings, hence the
  // comparison with "true".
  const withKeys = query.showRightKeyFlag === 'true' && isResultShown(task)
  return {
    examinationUuid: exam.id,
    empExaminationUuid: task.id,
    examinationName: inLang(exam.name, lang),
    employeeName: nameOf(user, lang),
    passScore: passMark(exam),
    totalScore: fullMarks(exam.paper),
    questionNum: questionsOf(exam.paper).length,
    isPass: passFlag(task),
    examEndtime: result?.at,
    usedTime: result?.minutes,
    dimensions: numbered(exam.paper).map(({ name, type, questions }) => ({
      dimensionName: inLang(name, lang),
      questionType: TYPES[type],
      details: questions.map(({ id, name, score, options = [], rightKey }) => ({
        questionUuid: id,
        displaySeq: id,
        questionName: inLang(name, lang),
        score,
        questionOptions: JSON.stringify(options.map((option, index) => ({ number: optionNumber(index, options), description: inLang(option, lang) }))),
        empAnswers: answers[id] ?? null,
        ...withKeys && { rightKey },
      })),
    })),
  }
}

/**
 * Searching only the caller's tasks means that another person's id looks just like one that does
 * not exist.
 */
const taskOf = ({ user }: Call, id: unknown) => tasksOf(user).find(task => task.id === id)

/** Only the answers count; whatever else has travelled with them is ours to say. */
function readAnswers(task: Task, list: unknown): Task['answers'] {
  // Answers to questions that are not on this paper are ignored.
  const known = new Set(questionsOf(task.exam.paper).map(({ id }) => id))
  // Anything but an array counts as no answers. Blank ones are dropped, and if a question comes
  // twice the last one wins.
  const sent = Array.isArray(list) ? list : []
  return Object.fromEntries(sent
    .filter(question => known.has(question?.questionUuid) && text(question.empAnswers))
    .map(question => [question.questionUuid, question.empAnswers]))
}

defineFeature({
  texts,
  routes: {
    'GET /biz/trEmExamination/findList': ({ user, lang, query }) => {
      const { exStatus, searchValue = '', page, pageSize } = query
      // Matches part of the exam's name or the arranger's, in the caller's language and without
      // regard to case.
      const sought = searchValue.trim().toLowerCase()
      // The state filter compares two booleans: "end" keeps completed and undone tasks, and any
      // other value that is not empty keeps the rest. Both filters run before paging, so pages are
      // cut from the matches alone.
      const rows = tasksOf(user)
        .map(task => toRow(task, lang))
        .filter(({ emExStatus }) => !exStatus || (exStatus === 'end') === ['completed', 'undone'].includes(emExStatus))
        .filter(({ examinationName, username }) => `${examinationName} ${username}`.toLowerCase().includes(sought))
      return pageOf(rows, page, pageSize)
    },

    'GET /biz/trEmExamination/findExamInfo': (call) => {
      const task = taskOf(call, call.query.empExaminationUuid)
      if (!task)
        return refuse('test-task_not-found')
      // Reading an open paper changes the task: the first time is kept, and `??=` stops later
      // visits from moving it.
      if (isOpen(task))
        task.openedAt ??= new Date()
      return ok(toPaper(task, call))
    },

    'POST /biz/trEmExamination/submitExam': (call) => {
      const { empExaminationUuid, answersList, temporaryFlag } = call.body
      const task = taskOf(call, empExaminationUuid)
      if (!task)
        return refuse('test-task_not-found')
      // Has to come before the answers are replaced, or a closed paper could still be altered.
      if (!isOpen(task))
        return refuse('test-task_closed')
      // Replaces the whole set, so a question left out of the list loses the answer saved before.
      // It comes before `handIn`, which is given only the task.
      task.answers = readAnswers(task, answersList)
      // Only an explicit `false` hands the paper in. If the flag is missing, the answers are just
      // saved, which can still be followed by another submission.
      if (temporaryFlag === false)
        handIn(task)
      return ok()
    },
  },
})
