/*
 * Defines how a batch of overtime is read, checked and approved, and holds the lines that wait for
 * everybody's next batch. The lines are not taken from the request: read finds them in the
 * applicant's filed batch or in the next one. Total hours and holidays among the lines then decide
 * which steps follow the team lead.
 */
import { type Employee, employeeByNo } from '../company/people'
import { text } from '../kit/read'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { applicationById } from '../workflow/engine'
import { type Application, defineProcess, type ProcessDefinition } from '../workflow/process'
import { type BatchLine, faultOf, totalsOf } from './lines'

export interface BatchForm {
  batchNumber: string
  remark: string
  attachment: string
  ccEmployeeNos: string
  lines: BatchLine[]
}

/**
 * Exactly 12 hours still stay with the team lead; 12.5 also go to the head of department.
 */
const LONG_HOURS = 12
const HR_LEAD = 'E1004'

/** The lines of everybody's next batch: they are sent one by one, before there is an application. */
const nextLines = new Map<string, BatchLine[]>()

/**
 * The empty array is not put into the map, so pushing to it would be lost; changes go through
 * keepNextLines.
 */
export const nextLinesOf = ({ userId }: Employee) => nextLines.get(userId) ?? []
export const keepNextLines = ({ userId }: Employee, lines: BatchLine[]) => nextLines.set(userId, lines)

const hasHoliday = (lines: BatchLine[]) => lines.some(({ otType }) => otType === 'HD')

export const batchProcess: ProcessDefinition<BatchForm> = defineProcess({
  key: 'clOtBatch',
  formKey: 'clOtBatch',
  name: ['批量加班', 'Batch overtime'],
  icon: 'overtime',
  approveUrl: 'biz/mbClOtBatch/approve',
  rejectUrl: 'biz/mbClOtBatch/reject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      rules: ({ lines }) => ({ fromList: totalsOf(lines).totalOtHours <= LONG_HOURS, needsOpinion: hasHoliday(lines) }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      when: ({ lines }) => totalsOf(lines).totalOtHours > LONG_HOURS,
      rules: () => ({ choosesStep: true }),
    },
    {
      key: 'hr',
      name: ['人事确认', 'HR'],
      approvers: () => [employeeByNo(HR_LEAD)!],
      when: ({ lines }) => hasHoliday(lines),
      confirms: true,
    },
  ],

  read(sent, applicant) {
    // An id of somebody else's application, or of another process, is passed over and the
    // applicant's next lines are used.
    const filed = applicationById(text(sent.appId)) as Application<BatchForm> | undefined
    return {
      batchNumber: text(sent.batchNumber),
      remark: text(sent.remark),
      attachment: text(sent.attachment),
      ccEmployeeNos: text(sent.ccEmployeeNos),
      lines: filed?.applicant === applicant && filed.process.key === 'clOtBatch' ? filed.form.lines : nextLinesOf(applicant),
    }
  },

  check({ batchNumber, lines }) {
    // One message at a time: the number first, then the missing lines, then their faults.
    if (!batchNumber)
      return ['apply-clotbatch_input-batch-number']
    if (lines.length === 0)
      return ['apply-clotbatch_warning-tip']
    // One key however many lines are wrong; the otMessage of each row tells which.
    return lines.some(line => faultOf(line, lines)) ? ['clotbatch_wrong-lines'] : []
  },

  summary({ batchNumber, lines }, lang) {
    // Dates written yyyy-MM-dd sort correctly as text. The Set below turns a batch of a single day
    // into one date instead of a range.
    const days = lines.map(({ shiftDate }) => shiftDate).sort()
    return [
      [inLang(['批次号', 'Batch'], lang), batchNumber],
      [inLang(['合计', 'Total'], lang), `${totalsOf(lines).totalOtHours}${inLang(['小时', ' h'], lang)}`],
      [inLang(['日期', 'Days'], lang), [...new Set([days[0], days.at(-1)])].join(' ~ ')],
    ]
  },

  informed: form => form.ccEmployeeNos,
})
