/*
 * Defines the errand process: the form, its checks and who has to see it. `read` works out the
 * hours from the two times, and these then decide whether the request can be approved from the
 * list and whether the head of department is involved. The day decides whether an opinion is
 * needed.
 */
import { dayOf } from '../kit/time'
import { inLang } from '../language'
import { hoursBetween } from '../overtime/types'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

/**
 * Both the type and `read` are built from this list, so a new field is added here once. What is
 * not listed is dropped from the form.
 */
const FIELDS = [
  'outDate',
  'outStartTime',
  'outEndTime',
  'outPlace',
  'longitude',
  'latitude',
  'colleaguesNos',
  'ccEmployeeNos',
  'remark',
  'attachment',
] as const

type Fields = Record<typeof FIELDS[number], string>
export type ErrandForm = Fields & { outHours: number }

/** Hours that an approver wants to read about, and hours that leave nothing of the day. */
const LONG = 4
/**
 * Reached at exactly 7 hours, while `LONG` has to be exceeded: 4 hours can still be approved from
 * the list.
 */
const WHOLE_DAY = 7

export const errandProcess = defineProcess<ErrandForm>({
  key: 'pubrls',
  formKey: 'pubrls',
  name: ['公出', 'Errand'],
  icon: 'errand',
  acceptsBlanks: true,
  approveUrl: 'workflow/mbPubrls/mbApprove',
  rejectUrl: 'workflow/mbPubrls/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // Days compare as text, which works for "yyyy-MM-dd". An errand dated before the day of `at`
      // needs an opinion; one on that same day does not.
      rules: ({ outDate, outHours }, at) => ({ fromList: outHours <= LONG, needsOpinion: outDate < dayOf(at) }),
    },
    {
      key: 'director',
      name: ['部门负责人确认', 'Head of department takes note'],
      approvers: applicant => [directorOf(applicant)],
      // 09:00 to 14:30 is 5.5 hours and ends with the team lead; 09:00 to 18:00 is 9 and goes on
      // to this step.
      when: ({ outHours }) => outHours >= WHOLE_DAY,
      confirms: true,
    },
  ],

  read(sent) {
    // Missing and null values become "", so later code can rely on strings.
    const form = Object.fromEntries(FIELDS.map(field => [field, String(sent[field] ?? '')])) as Fields
    const hasTimes = form.outStartTime && form.outEndTime
    // Hours are computed again on each read, so a number sent by the client has no effect. An
    // unfinished draft has 0.
    return { ...form, outHours: hasTimes ? hoursBetween(form.outStartTime, form.outEndTime) : 0 }
  },

  check({ outDate, outStartTime, outEndTime, outHours, outPlace }) {
    const faults = []
    // Hours are judged only when day and times are present, as they would be 0 anyway. `!(outHours
    // > 0)` also catches NaN.
    if (!outDate || !outStartTime || !outEndTime)
      faults.push('apply-pubrls_date-empty')
    else if (!(outHours > 0))
      faults.push('apply-pubrls_no-hours')
    // Checked apart from the time, so one answer can name both faults.
    if (!outPlace)
      faults.push('apply-pubrls_location-empty')
    return faults
  },

  summary: ({ outDate, outStartTime, outEndTime, outPlace, remark }, lang) => [
    [inLang(['时间', 'Time'], lang), `${outDate} ${outStartTime} ~ ${outEndTime}`],
    [inLang(['地点', 'Place'], lang), outPlace],
    [inLang(['事由', 'Reason'], lang), remark],
  ],

  informed: form => form.ccEmployeeNos,
})
