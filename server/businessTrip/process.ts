/*
 * Describes the approval of a business trip: its steps, who decides them, and what the form must
 * hold. read builds a form from what was sent, check names its faults by message key, and the when
 * conditions of the nodes read that form to choose the steps. Of the two actualTrip nodes exactly
 * one applies, split at one day; the cost recorded there is what the overrun condition compares
 * with the budget.
 */
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess, type ProcessDefinition, type ProcessNode } from '../workflow/process'
import { ACTUAL, daysBetween, PLANNED, textsOf, type TripForm } from './types'

/**
 * The leader's rules and the director's condition must share this limit: 10000 stays with the
 * leader and may be decided from the list, 10001 also goes to the director.
 */
const COSTLY = 10_000

/** In the order in which the user fills them in. */
const REQUIRED: [field: keyof TripForm, message: string][] = [
  ['cityKey', 'apply-trip_trip_pos_empty'],
  ['vehicle', 'apply-trip_vehicle_empty'],
  ['singleBudget', 'apply-trip_single_budget_empty'],
  ['totalBudget', 'apply-trip_total_budget_empty'],
]

const minute = (moment: string) => moment.slice(0, 16)

/** Here the traveller's lead writes down what the trip came to. */
const actualTrip = (key: string, fields: Record<string, string>, when: (form: TripForm) => boolean): ProcessNode<TripForm> => ({
  key,
  name: ['实际行程确认', 'Actual trip'],
  approvers: applicant => [leaderOf(applicant)],
  when,
  confirms: true,
  rules: () => ({ fromList: false }),
  fields,
  // Names outside ACTUAL are dropped from what was sent, so this step cannot alter the plan.
  record(form, sent) {
    const written = textsOf(ACTUAL, { ...form, ...sent })
    // The day count is worked out from the dates, whatever count was sent: 1 March 08:30 to 3
    // March 18:00 gives 3.
    const days = daysBetween(written.practicalStartDate, written.practicalEndDate)
    return { ...form, ...written, practicalDays: days ? String(days) : '' }
  },
  check(form) {
    // Both dates with a blank count means that record got 0 days. This goes first, or the required
    // practicalDays would be reported as empty instead.
    if (form.practicalStartDate && form.practicalEndDate && !form.practicalDays)
      return ['business-trip_end-before-start']
    // Fields marked visible may stay blank; messages follow the key order of fields.
    return Object.keys(fields)
      .filter(field => fields[field] === 'required' && !form[field as keyof TripForm])
      .map(field => `apply-quit_${field}-empty`)
  },
})

export const tripProcess: ProcessDefinition<TripForm> = defineProcess({
  key: 'Business',
  formKey: 'business',
  name: ['出差', 'Business trip'],
  icon: 'business',
  acceptsBlanks: true,
  approveUrl: 'biz/MbBusiness/mbApprove',
  rejectUrl: 'biz/MbBusiness/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      rules: ({ totalBudget }) => ({ fromList: Number(totalBudget) <= COSTLY }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      when: ({ totalBudget }) => Number(totalBudget) > COSTLY,
      rules: () => ({ needsOpinion: true, choosesStep: true }),
    },
    actualTrip('actuals', {
      practicalStartDate: 'required',
      practicalEndDate: 'required',
      practicalDays: 'required',
      practicalTotalExpenditure: 'required',
    }, ({ days }) => days > 1),
    actualTrip('dayActuals', {
      practicalStartDate: 'visible',
      practicalEndDate: 'visible',
      practicalDays: 'visible',
      practicalTotalExpenditure: 'visible',
    }, ({ days }) => days <= 1),
    {
      key: 'overrun',
      name: ['超预算确认', 'Over budget'],
      approvers: applicant => [directorOf(applicant)],
      // A blank cost counts as 0, and a cost equal to the budget is no overrun.
      when: ({ practicalTotalExpenditure, totalBudget }) => Number(practicalTotalExpenditure) > Number(totalBudget),
      confirms: true,
      fields: {
        practicalStartDate: 'readonly',
        practicalEndDate: 'readonly',
        practicalDays: 'readonly',
        practicalTotalExpenditure: 'readonly',
      },
    },
  ],

  // The actual fields start blank even if the applicant sends them.
  read(sent) {
    const planned = textsOf(PLANNED, sent)
    return { ...planned, ...textsOf(ACTUAL, {}), days: daysBetween(planned.startDate, planned.endDate) }
  },

  check: form => [
    ...REQUIRED.filter(([field]) => !form[field]).map(([, message]) => message),
    ...form.days ? [] : ['business-trip_end-before-start'],
  ],

  summary: (form, lang) => [
    [inLang(['目的地', 'Destination'], lang), form.cityKey],
    [inLang(['时间', 'Time'], lang), `${minute(form.startDate)} ~ ${minute(form.endDate)}`],
    [inLang(['总预算', 'Budget'], lang), form.totalBudget],
  ],

  informed: form => form.meetCCRcvr,
})
