import { fileNew, showRefusal } from '@/common/operation'
import { ajax } from '@/common/request'
import { getTranslateContent } from '@/session/messages'
import type { ChangeEntry } from './changeSet'

/** What is filed to have a section of the record changed. */
export interface RecordChange {
  groupKey: string
  valueList: ChangeEntry[][] | { fieldName: string, oldValue: unknown, newValue: unknown }[]
  attachment: unknown
  remark: string
}

/** What the server says of a change before it is filed: an empty text is a go-ahead, any other speaks against it. */
export async function validate(change: RecordChange): Promise<string | undefined> {
  const answer = await ajax({ url: '/workflow/epersonal/validate', data: change })
  if (answer.refused)
    await showRefusal(answer)
  if (!answer.done)
    return undefined
  return getTranslateContent(answer.isSilent ? 'server_error' : answer.message)
}

/** Files a change that the server has no objection to; whether it is under way now. */
export async function file(change: RecordChange): Promise<boolean> {
  const answer = await fileNew({ url: '/workflow/epersonal/submit', data: change })
  return answer.done
}
