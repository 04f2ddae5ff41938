/*
 * Defines overtime as a workflow process: who approves it, how a sent form is read and checked,
 * and what summaries and rows show. `read` works out type and hours from date and times, and the
 * approval steps then depend on those results.
 */
import { departmentOf } from '../company/people'
import { day, text, time } from '../kit/read'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess, type ProcessDefinition } from '../workflow/process'
import { hoursBetween, optionsFor, type OvertimeForm, typeName, typeOn } from './types'

/**
 * Up to and including 6 hours the team lead is enough; from 6.5 hours the head of department
 * decides too.
 */
const LONG_HOURS = 6

export const overtimeProcess: ProcessDefinition<OvertimeForm> = defineProcess({
  key: 'OT',
  formKey: 'OT',
  name: ['加班', 'Overtime'],
  icon: 'overtime',
  approveUrl: 'biz/mbOT/mbApprove',
  rejectUrl: 'biz/mbOT/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // A public holiday asks the team lead for a written opinion, however short the overtime is.
      rules: ({ otType, otHours }) => ({ fromList: otHours <= LONG_HOURS, needsOpinion: otType === 'HD' }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      when: ({ otHours }) => otHours > LONG_HOURS,
      rules: () => ({ choosesStep: true }),
    },
  ],

  // The hours are computed from the times, and a sent `otHours` is ignored. A type that was sent
  // wins over the one the calendar gives. If a time is missing, the hours are 0.
  read(sent) {
    const shiftDate = day(sent.shiftDate)
    const otStartTime = time(sent.otStartTime)
    const otEndTime = time(sent.otEndTime)
    return {
      otType: text(sent.otType) || (shiftDate && typeOn(shiftDate)),
      otHours: otStartTime && otEndTime ? hoursBetween(otStartTime, otEndTime) : 0,
      shiftDate,
      otStartTime,
      otEndTime,
      otApplyOptions: text(sent.otApplyOptions),
      otReason: text(sent.otReason),
      attachment: text(sent.attachment),
      ccEmployeeNos: text(sent.ccEmployeeNos),
    }
  },

  // Returns early when date or time is missing, since the hours would then be 0 and raise a
  // second, misleading message.
  check(form, applicant) {
    if (!form.shiftDate || !form.otStartTime || !form.otEndTime)
      return ['mb-ot_select_overtime']
    // A rule that is met leaves false or null, which the filter removes.
    return [
      form.otHours === 0 && 'ot_no-hours',
      optionsFor(applicant).otApplyOptionsType && !form.otApplyOptions && 'mb-ot_select_option',
    ].filter(key => typeof key === 'string')
  },

  summary: (form, lang) => [
    [inLang(['类型', 'Type'], lang), inLang(typeName(form.otType), lang)],
    [inLang(['时间', 'Period'], lang), `${form.shiftDate} ${form.otStartTime} ~ ${form.otEndTime}`],
  ],

  rowFields: (form, lang, applicant) => ({
    firstDetail: inLang(typeName(form.otType), lang),
    secondDetail: departmentOf(applicant, lang),
    thirdDetail: form.shiftDate,
    fourthDetail: form.otStartTime,
    fifDetail: form.otEndTime,
    sixDetail: String(form.otHours),
  }),

  informed: form => form.ccEmployeeNos,
})
