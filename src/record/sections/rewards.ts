/*
 * Describes the rewards and punishments section, where the content that can be picked depends on
 * the type picked before it.
 */
import type { RecordSection } from '../definition'

/**
 * The entries for rp_code are tied to rp_type through their rprecord_type column, so renaming
 * rp_type means changing that reference too. The direct record keeps the content under
 * rprecore_code_key, but a list entry has it under rprecord_code_key: two different strings, each
 * needed in its own place. The text of rp_code is named for the direct record only.
 */
export const section: RecordSection = {
  groupKey: 'rewards-punishment',
  paths: { direct: 'rewardAndPunishmentRecord', change: 'rewardPunRec' },
  titles: { section: 'personal-info_reward_punishment', unchanged: 'personal-info_rewardsPunishmentNochange' },
  rowId: 'rprecord_id',
  fields: [
    { name: 'rp_date', label: 'personal-info_reward_time', kind: 'day', required: 'personal-info_date_cant_be_empty' },
    {
      name: 'rp_type',
      direct: 'rprecore_type_key',
      label: 'personal-info_reward_punishment_type',
      kind: 'choice',
      options: { list: 'rerecoreType', key: 'rprecore_type_key', text: 'rprecore_type_name' },
      required: 'personal-info_type_empty',
    },
    {
      name: 'rp_code',
      direct: 'rprecore_code_key',
      text: { direct: 'rp_code_desc' },
      label: 'personal-info_reward_punishment_content',
      kind: 'choice',
      options: { list: 'rerecoreCode', key: 'rprecord_code_key', text: 'rprecord_code_name', within: { field: 'rp_type', column: 'rprecord_type' } },
      required: 'personal-info_reward_punishment_require',
    },
    { name: 'rp_reason', label: 'personal-info_reward_punishment_name', kind: 'text' },
    { name: 'rp_remark', label: 'remark', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_rewardPunRec', name: 'attachment', uuid: 'attachmentfile' },
  added: ['attachment', 'attachmentfile', 'rp_code', 'rp_date', 'rp_reason', 'rp_remark', 'rp_type'],
}
