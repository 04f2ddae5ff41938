import { departmentOf, employeeByAccount } from '../company/people'
import { day, text } from '../kit/read'
import { dayOf } from '../kit/time'
import { inLang, type Lang, type Text } from '../language'
import { leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

export interface ProbationForm {
  /** How it ends, and when: as planned, and the changed day if there is one. Days as "yyyy-MM-dd". */
  probationOption: string
  oldProbationDate: string
  newProbationDate: string
  remark: string
  attachment: string
  otcc: string
}

export const probationOptions: Record<string, Text> = {
  regular: ['按期转正', 'On time'],
  early: ['提前转正', 'Early'],
  extended: ['延长试用', 'Extended'],
}
export const optionName = (key: string, lang: Lang) => inLang(probationOptions[key] ?? ['', ''], lang)

const endOf = ({ oldProbationDate, newProbationDate }: ProbationForm) => newProbationDate || oldProbationDate

/** Who is taken on early or kept waiting deserves a reason; once the probation has run out it is too late to refuse. */
const rules = (form: ProbationForm, at: Date) => ({
  needsOpinion: form.probationOption !== 'regular',
  fromList: !form.newProbationDate,
  reject: endOf(form) >= dayOf(at),
})

export const probationProcess = defineProcess<ProbationForm>({
  key: 'period',
  formKey: 'period',
  name: ['转正', 'Probation'],
  icon: 'probation',
  approveUrl: 'biz/mbperiod/mbApprove',
  rejectUrl: 'biz/mbperiod/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      rules,
      // The planned day stays; a list sends neither.
      record(form, sent) {
        const chosen = day(text(sent.newProbationDate).slice(0, 10)) || day(text(sent.oldProbationDate).slice(0, 10))
        return {
          ...form,
          probationOption: text(sent.probationOption) || form.probationOption,
          newProbationDate: chosen === form.oldProbationDate ? '' : chosen || form.newProbationDate,
        }
      },
      check: ({ probationOption }) => Object.hasOwn(probationOptions, probationOption) ? [] : ['mb-period_no-type'],
    },
    {
      key: 'hr',
      name: ['人事审批', 'HR'],
      approvers: () => [employeeByAccount('admin')!],
      // It can go back to the team lead; the employee has no page for it.
      rules: (form, at) => ({ ...rules(form, at), choosesStep: true }),
    },
    {
      key: 'confirm',
      name: ['上级确认', 'Team lead takes note'],
      approvers: applicant => [leaderOf(applicant)],
      when: ({ probationOption }) => probationOption === 'extended',
      confirms: true,
    },
  ],

  read: sent => ({
    probationOption: text(sent.probationOption),
    oldProbationDate: day(sent.oldProbationDate),
    newProbationDate: day(sent.newProbationDate),
    remark: text(sent.remark),
    attachment: text(sent.attachment),
    otcc: text(sent.otcc),
  }),

  summary: (form, lang) => [
    [inLang(['转正类型', 'Outcome'], lang), optionName(form.probationOption, lang)],
    [inLang(['转正日期', 'Ends on'], lang), [form.oldProbationDate, form.newProbationDate].filter(Boolean).join(' -> ')],
  ],

  rowFields: (_, lang, applicant) => ({ secondDetail: departmentOf(applicant, lang) }),
})
