/*
 * Holds the wording of the training feature, each text as a pair with Chinese first and English
 * second. The feature's definition takes the table over whole. A key must not appear in another
 * feature's table as well, and neither half may be blank; the tests of the message table check
 * both.
 */
import type { Text } from '../language'

/**
 * The keys ending in "-empty" are put together in the process from the field name: a missing
 * trainingCourse asks for apply-trainingout_trainingCourse-empty. Renaming a required field, or
 * adding one, therefore needs a matching entry here.
 */
export const texts: Record<string, Text> = {
  'apply-trainingout_title': ['外出培训', 'Outside training'],
  'apply-trainingout_out-train': ['外出培训', 'Outside training'],

  'apply-trainingout_trainingLocation': ['培训地点', 'Place'],
  'apply-trainingout_trainingInstitution': ['培训机构', 'Institution'],
  'apply-trainingout_trainingCourse': ['课程名称', 'Course'],
  'apply-trainingout_trainingSettlementTime': ['结算日期', 'Settled on'],
  'apply-trainingout_trainingContent': ['培训内容', 'Contents'],
  'apply-trainingout_trainingSupportSelf': ['个人承担金额', 'Own share'],
  'apply-trainingout_trainingSupportCompany': ['公司承担金额', 'Company share'],
  'apply-trainingout_out-time': ['培训日期', 'Dates'],
  'apply-trainingout_startDate': ['开始日期', 'First day'],
  'apply-trainingout_endDate': ['结束日期', 'Last day'],
  'apply-trainingout_trainingDayNum': ['外出天数', 'Days out'],

  'apply-trainingout_trainingLocation-empty': ['请填写培训地点', 'Where does the training take place?'],
  'apply-trainingout_trainingInstitution-empty': ['请填写培训机构', 'Who holds the training?'],
  'apply-trainingout_trainingCourse-empty': ['请填写课程名称', 'Which course is it?'],
  'apply-trainingout_trainingSettlementTime-empty': ['请选择结算日期', 'When are the costs settled?'],
  'apply-trainingout_trainingContent-empty': ['请填写培训内容', 'What is the training about?'],
  'apply-trainingout_startDate-empty': ['请选择开始日期', 'When does the training begin?'],
  'apply-trainingout_endDate-empty': ['请选择结束日期', 'When does the training end?'],
  'apply-trainingout_trainingSupportSelf-empty': ['请填写个人承担金额', 'How much do you pay yourself?'],
  'apply-trainingout_trainingSupportCompany-empty': ['请填写公司承担金额', 'How much does the company pay?'],
}
