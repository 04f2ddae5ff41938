import { inLang, type Text } from '../language'
import { showJsonOf, type Message, sendMessage } from './store'

/** "AE" in front tells people about their own application; without it, they have a part in somebody else's. */
export type WorkflowMessageType = `${'' | 'AE'}${'W' | 'O' | 'C' | 'WU' | 'CU'}`

interface WorkflowMessage {
  /** The user id of who gets it. */
  to: string
  type: WorkflowMessageType
  /** "D" for a designed form. */
  formflag?: string
  formKey: string
  appId: string
  taskId?: string
  processInstance?: string
  wfName: Text
  title: Text
  /** Marked-up text. */
  content: Text
}

/** Tells somebody about a task; the message opens it. */
export function sendWorkflowMessage({ to, wfName, title, content, ...task }: WorkflowMessage, sent: Partial<Message> = {}): void {
  sendMessage({
    userId: to,
    group: 'workflow',
    fields: lang => ({
      formflag: 'S',
      ...task,
      wfName: inLang(wfName, lang),
      showJson: showJsonOf(each => ({ title: inLang(title, each), content: inLang(content, each) })),
    }),
    ...sent,
  })
}
