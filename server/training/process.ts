/*
 * Describes how a training request is read, checked and approved. Whatever is sent first passes
 * through read, which turns unusable amounts into empty strings; check then reports those as
 * missing. The company's share decides the rest: how much the team lead must say and whether the
 * head of department is asked.
 */
import { day, text } from '../kit/read'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

/** In the order in which a missing one is named. */
const REQUIRED = [
  'trainingLocation',
  'trainingInstitution',
  'trainingCourse',
  'trainingSettlementTime',
  'trainingContent',
  'startDate',
  'endDate',
  'trainingSupportSelf',
  'trainingSupportCompany',
] as const

/**
 * The required names come from REQUIRED, so a field added there also becomes part of this type and
 * of the check. Amounts stay strings; only the number of days is numeric.
 */
export type TrainingForm = Record<typeof REQUIRED[number] | 'trainingRemark' | 'trainingAttachment' | 'otCc', string> & { trainingDayNum: number }

/** What the company pays without a word, and without the head of department. */
const SMALL = 3000
/**
 * Above this the head of department must confirm as well. Exactly 10,000 does not count as above.
 */
const LARGE = 10_000

/**
 * Accepts "2600", "12.5" and "12.50" and keeps them as written; "-5", "1,200" and "12.345" become
 * empty.
 */
const amount = (value: unknown) => /^\d+(?:\.\d{0,2})?$/.test(String(value)) ? String(value) : ''

export const trainingProcess = defineProcess<TrainingForm>({
  key: 'trainingout',
  formKey: 'trainingout',
  name: ['外出培训', 'Training'],
  icon: 'training',
  approveUrl: 'biz/mbtrainingout/mbApprove',
  rejectUrl: 'biz/mbtrainingout/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // With 3000 the lead may agree without a word; from 3000.01 on an opinion is needed.
      rules: ({ trainingSupportCompany }) => ({ needsOpinion: Number(trainingSupportCompany) > SMALL }),
    },
    {
      key: 'director',
      name: ['部门负责人确认', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      when: ({ trainingSupportCompany }) => Number(trainingSupportCompany) > LARGE,
      confirms: true,
    },
  ],

  read: sent => ({
    trainingLocation: text(sent.trainingLocation),
    trainingInstitution: text(sent.trainingInstitution),
    trainingCourse: text(sent.trainingCourse),
    trainingSettlementTime: day(sent.trainingSettlementTime),
    trainingContent: text(sent.trainingContent),
    startDate: day(sent.startDate),
    endDate: day(sent.endDate),
    trainingSupportSelf: amount(sent.trainingSupportSelf),
    trainingSupportCompany: amount(sent.trainingSupportCompany),
    trainingDayNum: Number(sent.trainingDayNum) || 0,
    trainingRemark: text(sent.trainingRemark),
    trainingAttachment: text(sent.trainingAttachment),
    otCc: text(sent.otCc),
  }),

  // An amount of "0" is a non-empty string and passes, so somebody may state that they pay
  // nothing. Each missing field gives its own message key, in the order of REQUIRED.
  check: form => REQUIRED.filter(field => !form[field]).map(field => `apply-trainingout_${field}-empty`),

  summary: ({ trainingCourse, startDate, endDate, trainingSupportCompany }, lang) => [
    [inLang(['课程', 'Course'], lang), trainingCourse],
    [inLang(['日期', 'Dates'], lang), [...new Set([startDate, endDate])].join(' ~ ')],
    [inLang(['公司承担', 'Company pays'], lang), trainingSupportCompany],
  ],

  informed: form => form.otCc,
})
