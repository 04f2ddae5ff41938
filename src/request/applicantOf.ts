import { withoutNulls } from '@/common/readAnswer'
import type { WorkflowTask } from '@/components/workflow/task'
import type { Applicant } from './definition'

/** Who asks, as the server adds it to a record or, where it does not, to the task. */
export function applicantOf(detail: object, task: WorkflowTask): Applicant {
  const { uuid, employeeNo, employeeName, department, type, appStatusLang, appstatusLang, appstatusColor } = { ...withoutNulls(task), ...withoutNulls(detail) } as Record<string, string>
  return { uuid, employeeNo, employeeName, department, type: type ?? '', status: { text: appStatusLang || appstatusLang, color: appstatusColor } }
}
