import { departmentOf, type Employee, nameOf } from '../company/people'
import { flag } from '../kit/feature'
import { minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { approversAt, nodesOf, openTask } from './engine'
import type { Application, ProcessNode, Step, Task } from './process'
import { applicantStep, comingNext, steps, waitingFor } from './wording'

/** How long something has waited. */
export function waitSince(since: Date, now = new Date()) {
  const minutes = Math.max(0, Math.floor((now.getTime() - since.getTime()) / 60_000))
  return { waitDay: Math.floor(minutes / 1440), waitHour: Math.floor(minutes / 60) % 24, waitMinute: minutes % 60 }
}

/** A photo, or the short name that stands in for it. */
const shortName = (person: Employee, lang: Lang) => lang === 'zh' ? person.name[0].slice(-2) : nameOf(person, lang).slice(0, 1)

const peopleOf = (people: Employee[], lang: Lang) => ({
  isMultiapprove: flag(people.length > 1),
  peopleNum: people.length,
  employeeName: people.map(person => nameOf(person, lang)).join(','),
  realEmployeeName: nameOf(people[0], lang),
  uuid: people.map(({ photo }) => photo).join(','),
  substrEmployeeName: people.map(person => shortName(person, lang)).join(','),
})

const wordsOf = ({ prefix, suffix }: typeof waitingFor, lang: Lang) => ({ prefix: inLang(prefix, lang), suffix: inLang(suffix, lang) })

function done(step: Step, { tasks }: Application, lang: Lang) {
  const { kind, by, at, comment } = step
  const node = tasks.find(({ decision }) => decision === step)?.node.name ?? applicantStep
  return {
    ...peopleOf([by], lang),
    appStatus: kind,
    appStatusTran: inLang(steps[kind].text, lang),
    name: inLang(node, lang),
    approvalTime: minuteOf(at),
    remark: comment,
  }
}

const waiting = ({ node, approvers, createdAt, taskId }: Task, lang: Lang) => ({
  ...peopleOf(approvers, lang),
  ...wordsOf(waitingFor, lang),
  ...waitSince(createdAt),
  appStatus: 'processing',
  name: inLang(node.name, lang),
  taskFinishTime: '',
  taskMessageUuid: taskId,
})

const coming = (node: ProcessNode, application: Application, lang: Lang) => ({
  ...peopleOf(approversAt(node, application), lang),
  ...wordsOf(comingNext, lang),
  name: inLang(node.name, lang),
})

/** The course of an application: what was done, who has it now, and who follows. */
export function timelineOf(application: Application, lang: Lang) {
  const task = openTask(application)
  const nodes = nodesOf(application)
  return [
    ...application.history.map(step => done(step, application, lang)),
    ...(task ? [waiting(task, lang), ...nodes.slice(nodes.indexOf(task.node) + 1).map(node => coming(node, application, lang))] : []),
  ]
}

export const approverList = ({ approvers }: Task, lang: Lang) => approvers.map(person => ({
  uuid: person.photo,
  substrEmployeeName: shortName(person, lang),
  employeeName: nameOf(person, lang),
  departmentName: departmentOf(person, lang),
  positionName: inLang(person.position, lang),
}))
