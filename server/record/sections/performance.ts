/*
 * Describes yearly ratings with a score, a comment and a file. Edits of this section are sent by
 * POST, unlike sections that leave editMethod out, whose edits the record tests send by PUT. The
 * ratings array feeds the dictionary call and the names in rows.
 */
import { defineSection, type Entry, fileFields, listOf } from '../section'

const ratings: Entry[] = [
  { key: 'A', name: ['优秀', 'Outstanding'] },
  { key: 'B', name: ['良好', 'Good'] },
  { key: 'C', name: ['合格', 'Meets expectations'] },
  { key: 'D', name: ['待改进', 'Needs to improve'] },
]

// `rating` is the key, such as 'A', in stored rows and applications. In a direct row it is the
// name, 'Outstanding', and the key is performance_rating_key.
defineSection({
  groupKey: 'performance',
  name: ['工作绩效', 'Performance'],
  paths: { direct: 'workingPerformance', change: 'workPerf' },
  rowId: 'performance_id',
  editMethod: 'POST',
  fields: [
    {
      name: 'rating',
      direct: 'performance_rating_key',
      body: 'rating',
      choice: { entries: ratings, text: 'rating_name', directText: 'rating' },
    },
    { name: 'remark_p1', body: 'remarkP1' },
    { name: 'complete_date', body: 'completeDate', isDay: true },
    { name: 'comment', body: 'comment' },
    ...fileFields,
  ],
  choices: lang => listOf(ratings, 'performance_rating_key', 'performance_rating_name', lang),

  // The key trial has no entry, so its row shows an empty rating name but keeps the key. Its score
  // of 0 is given out as 0, not as an empty string.
  samples: () => [
    { rating: 'A', remark_p1: 92.5, complete_date: '2026-01-15', comment: '新版考勤按时上线', attachment: '评估表.png', attachmentfile: 'sample-photo' },
    { rating: 'B', remark_p1: 84, complete_date: '2025-01-17', comment: '', attachment: '评估表.png', attachmentfile: 'sample-photo' },
    // Nobody scored the first months.
    { rating: 'trial', remark_p1: 0, complete_date: '2024-01-12', comment: '试用期', attachment: '', attachmentfile: '' },
  ],

  texts: {
    'personal-info_performanceNochange': ['工作绩效没有变化', 'Nothing has changed in your performance.'],
    'personal-info_rating': ['评级', 'Rating'],
    'personal-info_fraction': ['分数', 'Score'],
    'personal-info_comment': ['评语', 'Comment'],
    'personal-info_rat_empty': ['请选择评级', 'Please choose a rating.'],
    'personal-info_remark_p1-empty': ['请填写分数', 'Please enter a score.'],
  },
})
