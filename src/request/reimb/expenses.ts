import { t } from '@/session/messages'

/** One expense of a claim; whatever else the server keeps with it travels along. */
export interface Expense {
  /** In yuan, as typed: "12", "12.5" or ".5". */
  expenseAmount: string
  reimbursementedType: string
  reimbursementedDetail: string
  /** It is open for a change. */
  isSet: boolean
}

export interface ExpenseTable {
  list: Expense[]
  /** The expense that is being added. */
  added?: Expense
  /** What the open expense becomes once it is saved. */
  edited?: Expense
}

export const emptyExpense = (): Expense => ({ expenseAmount: '', reimbursementedType: '', reimbursementedDetail: '', isSet: false })

/** What of a typed text can begin an amount: digits, a point and two more digits. */
export const amountIn = (text: string) => /^\d*(?:\.\d{0,2})?/.exec(text)![0]

/** A lone point counts as nothing. */
const valueOf = ({ expenseAmount }: Expense) => Number(expenseAmount) || 0

export const totalOf = (expenses: Expense[]) => expenses.reduce((sum, expense) => sum + valueOf(expense), 0).toFixed(2)

export const yuan = (amount: string | undefined) => `${amount ?? ''} ${t('mb-reimb_yuan')}`

/** The first thing that an expense lacks, as a message key. */
export function missingIn(expense: Expense): string | undefined {
  if (!expense.reimbursementedDetail)
    return 'mb-reimb_details-empty'
  if (!expense.reimbursementedType)
    return 'mb-reimb_category-empty'
  if (!valueOf(expense))
    return 'mb-reimb_amount-empty'
}

const wordsOf = ({ expenseAmount, reimbursementedType, reimbursementedDetail }: Expense) =>
  [expenseAmount, reimbursementedType, reimbursementedDetail].map(value => String(value ?? ''))

export const isBlank = (expense: Expense) => wordsOf(expense).every(word => !word.trim())

/** Whether something is typed that no saved expense holds yet. */
export function hasUnsaved({ list, added, edited }: ExpenseTable): boolean {
  const open = list.find(({ isSet }) => isSet)
  return Boolean(added && !isBlank(added)) || Boolean(open && edited && wordsOf(open).join('\n') !== wordsOf(edited).join('\n'))
}

/** A table as it is loaded. An expense that was open stays so. */
export function tableOf(list: Expense[] | undefined): ExpenseTable {
  const open = list?.find(({ isSet }) => isSet)
  return { list: list ?? [], added: undefined, edited: open && { ...open } }
}
