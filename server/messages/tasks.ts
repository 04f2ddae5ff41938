/*
 * Turns events of the workflow engine into workflow messages. A single listener looks up the event
 * kind in a table that gives the message type and wording, dates the news, and sends one message
 * to each person the event names. Kinds without an entry send nothing, nor does an application in
 * status `Recall`. Title and summary are built in both languages here, because the reader's
 * language is unknown when the event fires.
 */
import { nameOf } from '../company/people'
import { inLang, type Lang, type Text } from '../language'
import { onTaskEvent, type TaskEvent } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { statuses } from '../workflow/wording'
import { stamp } from './store'
import { sendWorkflowMessage, type WorkflowMessageType } from './workflow'

const DAY = 86_400_000

type Wording = (who: string, request: string, status: string) => string

interface News {
  type: WorkflowMessageType
  title: readonly [zh: Wording, en: Wording]
}

/**
 * Both wordings skip the name, as the reader is the applicant.
 */
const outcome: News['title'] = [(_who, request, status) => `你的${request}${status}`, (_who, request, status) => `${request}: ${status}`]

/** What is worth a message. A decision in the middle of the way is not. */
const NEWS: Partial<Record<TaskEvent['kind'], News>> = {
  created: { type: 'W', title: [(who, request) => `${who}的${request}等待你处理`, (who, request) => `${who}: ${request} waits for you`] },
  reminded: { type: 'WU', title: [(who, request) => `${who}提醒你处理${request}`, (who, request) => `${who} reminds you: ${request}`] },
  informed: { type: 'C', title: [(who, request, status) => `${who}的${request}${status}`, (who, request, status) => `${who}: ${request}, ${status}`] },
  sentBack: { type: 'AEO', title: outcome },
  ended: { type: 'AEC', title: outcome },
}

/**
 * The ampersand has to go first: in the other order, the `&lt;` made from `<` would turn into
 * `&amp;lt;`.
 */
const escape = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

const inBoth = (textIn: (lang: Lang) => string): Text => [textIn('zh'), textIn('en')]

/**
 * Each line is escaped before the join, so the `<br>` stays markup while form values show as plain
 * text.
 */
function summaryOf({ process, form }: Application, lang: Lang): string {
  return process.summary(form, lang).map(([label, value]) => escape(`${label}${lang === 'zh' ? '：' : ': '}${value}`)).join('<br>')
}

function titleOf({ title: [zh, en] }: News, { applicant, process, status }: Application, lang: Lang): string {
  return (lang === 'zh' ? zh : en)(nameOf(applicant, lang), inLang(process.name, lang), inLang(statuses[status].text, lang))
}

/**
 * Except for new tasks and reminders, the date comes from the last history entry, so the engine
 * must write that entry before it fires the event.
 */
function timeOf({ kind, task, application }: TaskEvent): Date {
  if (kind === 'reminded')
    return new Date()
  return kind === 'created' ? task!.createdAt : application.history.at(-1)!.at
}

onTaskEvent((event) => {
  const { kind, application, task, to } = event
  const news = NEWS[kind]
  if (!news || application.status === 'Recall')
    return
  // One date serves all recipients: news 25 hours old arrives as read, news 23 hours old as
  // unread.
  const at = timeOf(event)
  to.forEach(person => sendWorkflowMessage({
    to: person.userId,
    type: news.type,
    formflag: application.process.isDesigned ? 'D' : 'S',
    formKey: application.process.formKey,
    appId: application.appId,
    taskId: task?.taskId,
    processInstance: application.processInstanceId,
    wfName: application.process.name,
    title: inBoth(lang => titleOf(news, application, lang)),
    content: inBoth(lang => summaryOf(application, lang)),
    // The sample requests reach far back, and their news have been read.
  }, { sentAt: stamp(at), isRead: Date.now() - at.getTime() > DAY }))
})
