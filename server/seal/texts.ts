/*
 * Gives the seal pages their words, Chinese first and English second.
 */
import type { Text } from '../language'

/**
 * `seal_submit_verification` and `seal_no-type` are the keys that `check` in `sealProcess`
 * returns, so a new name has to be given in both places.
 */
export const texts: Record<string, Text> = {
  'seal_application': ['用章申请', 'Company seal'],
  'seal_seal_approval': ['用章审批', 'Seal request'],
  'mb-card_process': ['我的申请', 'My requests'],
  'mb-card_approve': ['审批', 'Approvals'],

  'seal_type_seal': ['印章类型', 'Seal'],
  'seal_date_application': ['申请日期', 'Requested on'],
  'seal_return_date': ['归还日期', 'Return'],
  'seal_purpose': ['用途', 'Purpose'],
  'seal_please_purpose': ['请填写用章用途', 'Which papers are to be sealed?'],

  'seal_submit_verification': ['请填写开始日期、归还日期和用途', 'Please enter both days and the purpose.'],
  'seal_no-type': ['请选择印章类型', 'Please choose the seal.'],
}
