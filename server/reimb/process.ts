/*
 * Defines the expense claim as a workflow process: how sent data becomes a form, what stops a
 * submission and who approves. The form's total is worked out from its expenses, and that total
 * then decides whether a second approver is needed and which rules the first one gets. Amounts
 * stay text as typed and are turned into numbers only for checking and adding.
 */
import { text } from '../kit/read'
import { inLang } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

/** One expense, with whatever else the app sent with it. */
interface Expense {
  /** As it was typed. */
  expenseAmount: string
  reimbursementedType: string
  reimbursementedDetail: string
}

export interface ClaimForm {
  list: Expense[]
  expenseTotal: string
  remark: string
  attachment: string
  ccEmployeeNos: string
}

const LARGE = 1000
const NEEDS_DIRECTOR = 3000

/**
 * Accepts digits with at most two decimals: "45.5" gives 45.5 and ".5" gives 0.5, while "-5",
 * "1e3" and "1.234" give 0. An empty text and a lone "." pass the pattern, and "|| 0" turns the
 * NaN of the latter into 0. So 0 also means "no usable amount".
 */
const valueOf = ({ expenseAmount }: Expense) => /^\d*\.?\d{0,2}$/.test(expenseAmount) ? Number(expenseAmount) || 0 : 0

/**
 * The spread comes first, so unknown fields survive a saved draft while the three known ones are
 * always text.
 */
const readExpense = (sent: Record<string, unknown>): Expense => ({
  ...sent,
  expenseAmount: String(sent.expenseAmount ?? ''),
  reimbursementedType: text(sent.reimbursementedType),
  reimbursementedDetail: text(sent.reimbursementedDetail),
})

const faultsOf = (expense: Expense) => [
  !expense.reimbursementedDetail && 'mb-reimb_details-empty',
  !expense.reimbursementedType && 'mb-reimb_category-empty',
  valueOf(expense) === 0 && 'mb-reimb_amount-empty',
].filter(key => typeof key === 'string')

export const claimProcess = defineProcess<ClaimForm>({
  key: 'reimb',
  formKey: 'reimb',
  name: ['报销', 'Expenses'],
  icon: 'reimb',
  approveUrl: 'biz/mbReimb/mbApprove',
  rejectUrl: 'biz/mbReimb/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // A total of 1000.00 still sets fromList, 2184.00 sets neither flag, and 3000.01 sets
      // needsOpinion.
      rules: ({ expenseTotal }) => ({ fromList: Number(expenseTotal) <= LARGE, needsOpinion: Number(expenseTotal) > NEEDS_DIRECTOR }),
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      // Exactly 3000.00 ends with the team lead. The limit is the same as for needsOpinion above,
      // so change both together.
      when: ({ expenseTotal }) => Number(expenseTotal) > NEEDS_DIRECTOR,
      rules: () => ({ choosesStep: true }),
    },
  ],

  read(sent) {
    // Anything but an array counts as an empty list, and entries such as null or plain text are
    // dropped before they are read.
    const list = Array.isArray(sent.list) ? sent.list.filter(expense => expense && typeof expense === 'object').map(readExpense) : []
    // A total sent by the app is ignored.
    return {
      list,
      expenseTotal: list.reduce((sum, expense) => sum + valueOf(expense), 0).toFixed(2),
      remark: text(sent.remark),
      attachment: text(sent.attachment),
      ccEmployeeNos: text(sent.ccEmployeeNos),
    }
  },

  check({ list, attachment }) {
    // An empty claim reports this alone, even if the attachment is missing as well.
    if (list.length === 0)
      return ['mb-reimb_form-empty']
    // Each fault is named once, however many expenses share it.
    return [...new Set(list.flatMap(faultsOf)), ...attachment ? [] : ['mb-reimb_attachment-empty']]
  },

  summary: ({ list, expenseTotal }, lang) => [
    [inLang(['合计', 'Total'], lang), `${expenseTotal} ${inLang(['元', 'yuan'], lang)}`],
    [inLang(['类别', 'For'], lang), [...new Set(list.map(({ reimbursementedType }) => reimbursementedType))].join(inLang(['、', ', '], lang))],
  ],

  informed: form => form.ccEmployeeNos,
})
