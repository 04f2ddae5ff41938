/*
 * Tells the workflow engine how a leave behaves: who decides it, how a sent body becomes a form,
 * what stops it, and how lists show it. The read step blanks what it cannot use, and check then
 * reports the blanks before it compares the form with the applicant's other leaves. The form also
 * picks the steps: ML and BL pass through the notice alone, other types through the leader and,
 * when long, the director. Moments are kept in one fixed text format, so comparing them as text
 * compares them in time.
 */
import { departmentOf } from '../company/people'
import { text } from '../kit/read'
import { dayOf } from '../kit/time'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { applicationsOf, isUnderWay } from '../workflow/engine'
import { type Application, defineProcess, type ProcessDefinition } from '../workflow/process'
import { balanceOf } from './balance'
import { lengthOf } from './length'
import { type LeaveForm, leaveTypeByCode, unitNames } from './types'

/** A manager decides alone on as much. */
const SHORT_DAYS = 3

const isGranted = ({ leaveCode }: LeaveForm) => leaveCode === 'ML' || leaveCode === 'BL'
/**
 * Measured in days again, because form.length follows the unit of the type: one day taken in hours
 * has length 8. Exactly three days are not long yet.
 */
const isLong = ({ startDate, endDate }: LeaveForm) => lengthOf(startDate, endDate, 'D') > SHORT_DAYS

/** Pay slips are out for all months before the last one. */
const isPaidOut = ({ endDate }: LeaveForm, at: Date) => endDate < dayOf(new Date(at.getFullYear(), at.getMonth() - 1, 1))

/** A moment as it is kept; empty when it is none. */
const moment = (value: unknown) => /^20\d\d-\d\d-\d\d \d\d:\d\d/.test(text(value)) ? `${text(value).slice(0, 16)}:00.0` : ''

export const leaveProcess: ProcessDefinition<LeaveForm> = defineProcess({
  key: 'Leave',
  formKey: 'Leave',
  name: ['请假', 'Leave'],
  icon: 'leave',
  approveUrl: 'biz/mbLeave/mbApprove',
  rejectUrl: 'biz/mbLeave/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // The opposite of the condition of the notice step, so a leave passes through one of the two
      // and never both.
      when: form => !isGranted(form),
      rules: (form, at) => ({
        agree: !isPaidOut(form, at),
        reject: form.leaveCode !== 'SL',
        fromList: !isLong(form),
        needsOpinion: form.leaveCode === 'PL',
        choosesStep: isLong(form),
      }),
    },
    {
      // Nobody may refuse these; the manager only plans for them.
      key: 'notice',
      name: ['直属上级确认', 'Team lead takes note'],
      approvers: applicant => [leaderOf(applicant)],
      when: isGranted,
      confirms: true,
      rules: form => ({ fromList: !isLong(form) }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      when: form => !isGranted(form) && isLong(form),
      rules: () => ({ choosesStep: true }),
    },
  ],

  // The length is worked out here and not taken from the body, and stays 0 while the type or a
  // moment is missing. An unknown type becomes an empty code.
  read(sent) {
    const startDate = moment(sent.startDate)
    const endDate = moment(sent.endDate)
    const type = leaveTypeByCode(sent.leaveCode)
    return {
      leaveCode: type?.code ?? '',
      startDate,
      endDate,
      length: type && startDate && endDate ? lengthOf(startDate, endDate, type.unit) : 0,
      remark: text(sent.remark),
      attachment: text(sent.attachment),
      leaveCc: text(sent.leaveCc),
    }
  },

  // Returns the message keys of what is wrong; an empty list lets the form pass. The early returns
  // matter, since the balance can be looked up only for a known type and a start date.
  check(form, applicant, appId) {
    const missing = [!form.leaveCode && 'leave_no-type', !(form.startDate && form.endDate) && 'leave_no-time'].filter(key => key !== false)
    if (missing.length > 0)
      return missing
    if (form.endDate <= form.startDate)
      return ['leave_end-before-start']
    if (form.length === 0)
      return ['leave_no-working-time']
    // A changed application is among the applicant's own already. Left in, it would overlap itself
    // and its days would count twice.
    const others = applicationsOf(applicant, leaveProcess).filter(other => other.appId !== appId)
    // Pending days are still part of what is available, so they come off here: with 7 available
    // and 2 pending, 5 may be asked for.
    const { available, pending } = balanceOf(others, form.leaveCode, form.startDate.slice(0, 4))
    return [
      form.length > available - pending && 'leave_balance-too-low',
      others.some(other => overlaps(form, other)) && 'leave_overlap',
    ].filter(key => key !== false)
  },

  // Needs a known type, as rowFields does; check refuses a form without one.
  summary: (form, lang) => [
    [inLang(['类型', 'Type'], lang), inLang(leaveTypeByCode(form.leaveCode)!.name, lang)],
    [inLang(['时间', 'Period'], lang), `${form.startDate.slice(0, 16)} ~ ${form.endDate.slice(0, 16)}`],
  ],

  rowFields(form, lang, applicant) {
    const type = leaveTypeByCode(form.leaveCode)!
    return {
      firstDetail: inLang(type.name, lang),
      secondDetail: departmentOf(applicant, lang),
      thirdDetail: form.startDate.slice(0, 10),
      fourthDetail: form.startDate.slice(11, 16),
      fifDetail: form.endDate.slice(0, 10),
      sixDetail: form.endDate.slice(11, 16),
      seventhDetail: String(form.length),
      eighthDetail: inLang(unitNames[type.unit], lang),
    }
  },

  informed: form => form.leaveCc,
})

/**
 * Touching is not overlapping: one leave may end at 12:00 and the next begin at 12:00. Leaves that
 * are neither under way nor completed do not block their days.
 */
const overlaps = ({ startDate, endDate }: LeaveForm, other: Application<LeaveForm>) =>
  (isUnderWay(other) || other.status === 'Completed')
  && startDate < other.form.endDate && other.form.startDate < endDate
