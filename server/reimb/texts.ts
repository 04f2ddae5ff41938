/*
 * Holds the Chinese and English wording of the expense pages, keyed by the names that app and
 * server use.
 */
import type { Text } from '../language'

/**
 * The first five keys that end in "-empty" are the very strings that the check in process.ts
 * returns when a claim is incomplete. A change of one of them has to be made in both places, as
 * the compiler does not compare them.
 */
export const texts: Record<string, Text> = {
  'mb-reimb_reimb': ['报销', 'Expenses'],
  'mb-reimb_reimb-details': ['报销详情', 'Expense claim'],
  'messages_reimb': ['报销', 'Expenses'],

  'mb-reimb_form': ['报销明细', 'Expenses'],
  'mb-reimb_add-reimb': ['添加费用', 'Add an expense'],
  'mb-reimb_Reimbursement': ['金额', 'Amount'],
  'mb-reimb_type': ['类别', 'Category'],
  'mb-reimb_details': ['说明', 'Details'],
  'mb-reimb_yuan': ['元', 'yuan'],
  'mb-reimb_cancel': ['取消', 'Cancel'],
  'mb-reimb_delete': ['删除', 'Delete'],
  'mb-reimb_save': ['保存', 'Save'],
  'mb-reimb_total': ['合计', 'Total'],
  'mb-reimb_Total-amount': ['报销总额', 'Total'],
  'mb-reimb_time': ['申请日期', 'Date'],
  'mb-reimb_Remarks': ['备注', 'Remarks'],
  'mb-reimb_enter-remark': ['请填写备注', 'Anything else to know?'],

  'mb-reimb_details-empty': ['请填写费用说明', 'Please say what the expense was for.'],
  'mb-reimb_category-empty': ['请填写费用类别', 'Please enter a category.'],
  'mb-reimb_amount-empty': ['请填写金额', 'Please enter an amount.'],
  'mb-reimb_form-empty': ['请至少添加一笔费用', 'Please add at least one expense.'],
  'mb-reimb_attachment-empty': ['请上传发票或收据', 'Please attach the receipts.'],
  'personal-info_savetip': ['请先保存或取消正在编辑的内容', 'Please save or cancel what you are editing first.'],
}
