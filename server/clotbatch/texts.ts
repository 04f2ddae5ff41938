/*
 * Gives the wording of the batch overtime pages as pairs, Chinese first and English second, each
 * under the key that a page asks for.
 */
import type { Text } from '../language'

/**
 * The type accepts any string as a key, so the compiler does not notice a misspelt one. Keys that
 * differ by a letter or two are separate entries: total-hours reads "Total hours" and total-hour
 * just "Total", and total-mealstick and total-mealsticker differ likewise. Renaming or merging
 * them changes what a page shows.
 */
export const texts: Record<string, Text> = {
  'apply-clotbatch_ot-batch': ['批量加班', 'Batch overtime'],
  'apply-clotbatch_batch-number': ['批次号', 'Batch number'],
  'apply-clotbatch_input-batch-number': ['请填写批次号', 'Please enter the batch number.'],
  'apply-clotbatch_apply-list': ['加班明细', 'Overtime'],
  'apply-clotbatch_warning-tip': ['请先添加加班明细', 'Please add your overtime first.'],

  // Totals: of the lines, and on a card
  'apply-clotbatch_total-hours': ['总时数', 'Total hours'],
  'apply-clotbatch_total-mealstick': ['总餐贴', 'Total meal stickers'],
  'apply-clotbatch_total-hour': ['总时数', 'Total'],
  'apply-clotbatch_total-mealsticker': ['餐贴', 'Meal stickers'],

  // One line
  'applicant': ['申请人', 'Applicant'],
  'apply-clotbatch_ot-hours': ['加班时数', 'Hours'],
  'mb-ot_ot-meal-sticker': ['餐贴', 'Meal stickers'],
  'apply-clotbatch_reason': ['加班事由', 'Reason'],
  'apply-clotbatch_error-message': ['问题', 'Problem'],
  'apply-clotbatch_delete-confirm': ['确定删除这条明细吗？', 'Delete this overtime?'],
  'edit': ['修改', 'Edit'],
  'delete': ['删除', 'Delete'],
  '_ADD_SUCCESS': ['已添加', 'Added'],
  'edit_success': ['已保存', 'Saved'],
  'my-flow_edit_success': ['已更新', 'Updated'],

  // Why the server refuses
  'clotbatch_overlap': ['与另一条明细的时间重叠', 'Overlaps another one.'],
  'clotbatch_wrong-hours': ['时数与加班时间不符', 'The hours do not fit the time.'],
  'clotbatch_wrong-lines': ['部分明细有问题，请修改后再提交', 'Please correct the overtime marked below.'],
  'clotbatch_last-line': ['至少保留一条明细；如都不同意，请驳回申请', 'One has to remain. You can reject the request instead.'],
}
