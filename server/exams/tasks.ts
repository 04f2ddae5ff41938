/*
 * Gives each employee a list of exam tasks, built from sample exams, and works out where each task
 * stands. tasksOf builds the list on the first request and keeps it in memory; later calls return
 * the same objects, so answers and results written to them last until the process ends. The state
 * is not stored: stateOf derives it from the result, the end time and the answers, and isOpen and
 * hasPassed build on it. handIn closes a task by writing its result.
 */
import { type Employee, employeeByNo } from '../company/people'
import { addDays, dayOf, minuteOf } from '../kit/time'
import type { Text } from '../language'
import { type Answers, fullMarks, questionsOf, scoreOf } from './marking'
import { conduct, informationSecurity, type Paper, safety } from './papers'

interface Exam {
  id: string
  name: Text
  paper: Paper
  isImportant?: boolean
  arranger: Employee
  arrangedAt: Date
  /** Minutes as "yyyy-MM-dd HH:mm". */
  start: string
  /**
   * Compared as text with the current minute, which works because the fixed-width format sorts by
   * time. The task is still open during this very minute.
   */
  end: string
  /** A person reads the texts first, so the result stays closed. */
  isRead?: boolean
}

interface Result {
  at: string
  minutes: number
  score: number
}

/** One employee's own record of an exam. */
export interface Task {
  id: string
  /**
   * Shared by the tasks of all employees, so a change to it reaches everyone.
   */
  exam: Exam
  isMakeUp: boolean
  answers: Answers
  /** When the paper was first looked at. */
  openedAt?: Date
  result?: Result
}

type State = 'start' | 'continue' | 'running' | 'completed' | 'undone'

const PASS = 0.6

/**
 * Counts the free texts too: the information security paper needs 60 of 100, although only 80 can
 * be marked from keys.
 */
export const passMark = ({ paper }: Exam) => fullMarks(paper) * PASS

/**
 * The order of the checks matters. A result comes first, so a task that was handed in does not
 * turn "undone" after its end. A task that was opened but has no answers is still "start".
 */
export function stateOf({ exam, answers, result }: Task): State {
  if (result)
    return exam.isRead ? 'running' : 'completed'
  if (exam.end < minuteOf(new Date()))
    return 'undone'
  return Object.keys(answers).length > 0 ? 'continue' : 'start'
}

export const isOpen = (task: Task) => ['start', 'continue'].includes(stateOf(task))

/** Neither passed nor failed before there is a result, or a last day gone by. */
export function hasPassed(task: Task): boolean | undefined {
  const state = stateOf(task)
  if (state === 'completed')
    return task.result!.score >= passMark(task.exam)
  return state === 'undone' ? false : undefined
}

/**
 * Time runs from openedAt, rounded to whole minutes and at least 1: 20 seconds give 1, 100 seconds
 * give 2, and a task without openedAt gives 1.
 */
export function handIn(task: Task, now = new Date()): void {
  const seconds = (now.getTime() - (task.openedAt ?? now).getTime()) / 1000
  task.result = { at: minuteOf(now), minutes: Math.max(1, Math.round(seconds / 60)), score: scoreOf(task.exam.paper, task.answers) }
}

const trainer = employeeByNo('E1007')!
const hrLead = employeeByNo('E1004')!

function exam(id: string, name: Text, paper: Paper, arrangedAt: Date, days: number, more: Partial<Exam> = {}): Exam {
  return { id, name, paper, arranger: trainer, arrangedAt, start: `${dayOf(arrangedAt)} 09:00`, end: `${dayOf(addDays(arrangedAt, days))} 18:00`, ...more }
}

const now = new Date()
const ago = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, 10)

const annual = exam('security', ['年度信息安全考试', 'Information security, yearly exam'], informationSecurity, ago(6), 30, { isImportant: true, arranger: hrLead })
const upcoming = exam('safety', ['本季度消防安全考试', 'Fire safety, this quarter'], safety, ago(3), 21, { isImportant: true })
const repeated = exam('conduct', ['商业行为准则考试', 'Code of conduct'], conduct, ago(12), 40)
const read = exam('security-read', ['信息安全专员认证', 'Information security officer'], informationSecurity, ago(20), 30, { isRead: true })

const SUBJECTS: [id: string, name: Text, paper: Paper][] = [
  ['safety', ['消防安全考试', 'Fire safety'], safety],
  ['conduct', ['商业行为准则考试', 'Code of conduct'], conduct],
]

/** Two in each of the last ten quarters, newest first. */
const past = Array.from({ length: 10 }, (_, index) => new Date(now.getFullYear(), Math.floor(now.getMonth() / 3) * 3 - 3 * (index + 1), 8, 10))
  .flatMap((day) => {
    // The month is the first of its quarter (0, 3, 6 or 9), so July, which is 6, gives 6 / 3 + 1 =
    // 3.
    const quarter = day.getMonth() / 3 + 1
    const period = `${day.getFullYear()}-${quarter}`
    return SUBJECTS.map(([id, [zh, en], paper]) =>
      exam(`${id}-${period}`, [`${day.getFullYear()} 年第 ${quarter} 季度${zh}`, `${en}, quarter ${quarter} of ${day.getFullYear()}`], paper, day, 30))
  })

/** All right, but for the questions of these places. */
const answersTo = (paper: Paper, wrong: number[] = []): Answers => Object.fromEntries(questionsOf(paper).map(({ id, rightKey }) => {
  if (!rightKey)
    return [id, '我会先核实对方身份，再决定是否提供资料。']
  // "A" is wrong for every key but "A" itself, where "B" is taken instead; against "A,C" a lone
  // "A" is wrong as well.
  return [id, wrong.includes(Number(id)) ? rightKey === 'A' ? 'B' : 'A' : rightKey]
}))

function samplesOf(user: Employee): Task[] {
  const task = (exam: Exam, more: Partial<Task> = {}): Task =>
    ({ id: `${user.userId}-${exam.id}${more.isMakeUp ? '-again' : ''}`, exam, isMakeUp: false, answers: {}, ...more })

  const done = (exam: Exam, wrong: number[], more: Partial<Task> = {}): Task => {
    const handed = task(exam, { answers: answersTo(exam.paper, wrong), ...more })
    const day = addDays(exam.arrangedAt, 2)
    // Three mistakes give 12 + 15 = 27 minutes, which handIn works out again from openedAt.
    handed.openedAt = new Date(day.getTime() - (12 + wrong.length * 5) * 60_000)
    handIn(handed, day)
    return handed
  }

  // Ids are whole numbers, which an object lists in ascending order, so these are questions 1 to 5
  // of 11 and the task is in the state "continue".
  const half = Object.fromEntries(Object.entries(answersTo(informationSecurity)).slice(0, 5))
  return [
    task(upcoming),
    task(annual, { answers: half, openedAt: ago(1) }),
    task(repeated, { isMakeUp: true }),
    done(repeated, [1, 2]),
    done(read, [4]),
    ...past.map((exam, index) => {
      // Their end has passed and they get no result, so these two count as undone.
      if (index === 3 || index === 14)
        return task(exam)
      // Even places are safety, odd ones conduct. At index 2 the mistakes cost 20 + 30 + 15 and
      // leave 35 of 100, a fail; at index 1 conduct keeps 75 and passes.
      return done(exam, [[], [2], [1, 3, 4], []][index % 4], { isMakeUp: index === 8 })
    }),
  ]
}

const tasks = new Map<Employee, Task[]>()

/** Newest first. */
export function tasksOf(user: Employee): Task[] {
  if (!tasks.has(user))
    tasks.set(user, samplesOf(user))
  return tasks.get(user)!
}
