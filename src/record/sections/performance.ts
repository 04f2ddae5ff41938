/*
 * Describes the work performance section: a rating picked from a list, a score, a day and a
 * comment, with names for both ways of saving.
 */
import type { RecordSection } from '../definition'

/**
 * The rating is kept as performance_rating_key in the direct record, the same column that
 * identifies an entry of its list. The score is required and has zeroCounts set, so 0 is meant as
 * an answer and not as a blank. This section sets its own editMethod, POST.
 */
export const section: RecordSection = {
  groupKey: 'performance',
  paths: { direct: 'workingPerformance', change: 'workPerf' },
  titles: { section: 'personal-info_work_performance', unchanged: 'personal-info_performanceNochange' },
  rowId: 'performance_id',
  fields: [
    {
      name: 'rating',
      direct: 'performance_rating_key',
      label: 'personal-info_rating',
      kind: 'choice',
      options: { key: 'performance_rating_key', text: 'performance_rating_name' },
      required: 'personal-info_rat_empty',
    },
    { name: 'remark_p1', label: 'personal-info_fraction', kind: 'number', required: 'personal-info_remark_p1-empty', zeroCounts: true, isNumber: true },
    { name: 'complete_date', label: 'personal-info_completion_date', kind: 'day', required: 'personal-info_date_cant_be_empty' },
    { name: 'comment', label: 'personal-info_comment', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_workPerf', name: 'attachment', uuid: 'attachmentfile' },
  added: ['attachment', 'attachmentfile', 'comment', 'complete_date', 'rating', 'remark_p1'],
  editMethod: 'POST',
}
