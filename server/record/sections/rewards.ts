/*
 * Registers the section for rewards and penalties in an employee's record. Two lists of choices
 * stand behind it: the type of an entry, and the content, which belongs to one type. The field
 * definitions, the lists sent to the app and the sample rows rest on the same keys, so a key that
 * changes in one place has to change in the others.
 */
import { inLang } from '../../language'
import { defineSection, type Entry, fileFields, listOf } from '../section'

const types: Entry[] = [
  { key: 'reward', name: ['奖励', 'Reward'] },
  { key: 'penalty', name: ['处分', 'Penalty'] },
  // Nothing belongs to it yet.
  { key: 'note', name: ['备案', 'Note'] },
]
/**
 * The type repeats a key of the list above and ties a content to it: 'idea' goes with 'reward',
 * 'talk' with 'penalty'.
 */
const contents: (Entry & { type: string })[] = [
  { type: 'reward', key: 'year', name: ['年度优秀员工', 'Employee of the year'] },
  { type: 'reward', key: 'idea', name: ['合理化建议奖', 'Best suggestion'] },
  { type: 'reward', key: 'help', name: ['互助奖', 'Helping hand'] },
  { type: 'penalty', key: 'warning', name: ['书面警告', 'Written warning'] },
  { type: 'penalty', key: 'talk', name: ['诫勉谈话', 'Formal talk'] },
]

defineSection({
  groupKey: 'rewards-punishment',
  name: ['奖惩记录', 'Rewards and penalties'],
  paths: { direct: 'rewardAndPunishmentRecord', change: 'rewardPunRec' },
  rowId: 'rprecord_id',
  fields: [
    { name: 'rp_date', body: 'rpDate', isDay: true },
    { name: 'rp_type', direct: 'rprecore_type_key', body: 'rpType', choice: { entries: types, text: 'rp_type_name', directText: 'rp_type' } },
    { name: 'rp_code', direct: 'rprecore_code_key', body: 'rpCode', choice: { entries: contents, text: 'rp_code_name', directText: 'rp_code_desc' } },
    { name: 'rp_reason', body: 'rpReason' },
    { name: 'rp_remark', body: 'rpRemark' },
    ...fileFields,
  ],
  // The contents are mapped by hand because their rows need a third column, the type, beside key
  // and name. With it the contents can be narrowed to the type that was chosen.
  choices: lang => ({
    rerecoreType: listOf(types, 'rprecore_type_key', 'rprecore_type_name', lang),
    rerecoreCode: contents.map(({ type, key, name }) => ({ rprecord_type: type, rprecord_code_key: key, rprecord_code_name: inLang(name, lang) })),
  }),

  // Choices are given as keys, and the code has to belong to the type of the same row, as 'idea'
  // does to 'reward'.
  samples: () => [
    { rp_date: '2025-12-20', rp_type: 'reward', rp_code: 'idea', rp_reason: '简化报销流程', rp_remark: '', attachment: '证书.png', attachmentfile: 'sample-photo' },
    { rp_date: '2023-04-06', rp_type: 'penalty', rp_code: 'talk', rp_reason: '未按时提交周报', rp_remark: '已改正', attachment: '', attachmentfile: '' },
  ],

  texts: {
    'personal-info_rewardsPunishmentNochange': ['奖惩记录没有变化', 'Nothing has changed in your rewards and penalties.'],
    'personal-info_reward_time': ['奖惩日期', 'Date'],
    'personal-info_reward_punishment_type': ['奖惩类型', 'Type'],
    'personal-info_reward_punishment_content': ['奖惩内容', 'Kind'],
    'personal-info_reward_punishment_name': ['奖惩事由', 'Reason'],
    'personal-info_reward_punishment_require': ['请选择奖惩内容', 'Please choose the reward or penalty.'],
  },
})
