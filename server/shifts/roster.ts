import { matching, text } from '../kit/read'
import { dayOf } from '../kit/time'
import { inLang } from '../language'
import { leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'
import { isClosed } from './days'
import { isPlanner } from './planners'
import { adoptDays, carryOut } from './plans'
import { positionById, titleOf } from './positions'

/** A month of everybody who holds a position. The days themselves are kept beside it. */
export interface RosterForm {
  position: string
  /** "yyyy-MM" */
  month: string
  remark: string
  attachment: string
}

export const peopleOf = ({ position }: Pick<RosterForm, 'position'>) => positionById(position)?.people ?? []

export const rosterProcess = defineProcess<RosterForm>({
  key: 'adminscheduling',
  formKey: 'adminscheduling',
  name: ['月度排班', 'Monthly plan'],
  icon: 'roster',
  approveUrl: 'workflow/adminscheduling/approve',
  rejectUrl: 'workflow/adminscheduling/reject',

  nodes: [{
    key: 'leader',
    name: ['员工上级审批', 'Team lead'],
    approvers: (_, form) => [...new Set(peopleOf(form).map(leaderOf))],
    // Nobody agrees to a month unseen, and one that has begun takes a reason.
    rules: ({ month }, at) => ({ fromList: false, needsOpinion: month <= dayOf(at).slice(0, 7) }),
  }],

  read: sent => ({
    position: text(sent.position),
    month: matching(sent.month, /20\d\d-(?:0[1-9]|1[0-2])/),
    remark: text(sent.remark),
    attachment: text(sent.attachment),
  }),

  check({ position, month }, applicant) {
    if (!isPlanner(applicant))
      return ['adminscheduling_not-planner']
    return [
      !positionById(position) && 'adminscheduling_no-position',
      isClosed(month) && 'adminscheduling_month-closed',
    ].filter(key => typeof key === 'string')
  },

  summary: ({ position, month }, lang) => [
    [inLang(['岗位', 'Position'], lang), titleOf(positionById(position)!, lang)],
    [inLang(['月份', 'Month'], lang), month],
  ],

  completed({ appId, applicant, form }) {
    // Without an approver this comes before the submit is over.
    adoptDays(appId, applicant, peopleOf(form))
    carryOut(appId, form.month, peopleOf(form))
  },
})
