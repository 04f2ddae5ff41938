/*
 * Describes contracts by their type, their dates and whether one is the current main contract. The
 * field table drives reading and saving, and one array of types feeds both the dictionary call and
 * the names in rows. The sample contracts are worked out from the day a person joined, so that the
 * second begins the day after the first ends.
 */
import { addDays, dayOf } from '../../kit/time'
import { defineSection, type Entry, fileFields, listOf } from '../section'

const types: Entry[] = [
  { key: 'fixed', name: ['固定期限', 'Fixed term'] },
  { key: 'open', name: ['无固定期限', 'Open-ended'] },
  { key: 'project', name: ['以完成任务为期限', 'For a project'] },
]

// contract_term is the key in stored rows and applications but the name in direct rows, which
// carry the key as contract_key. The main contract is kept as '1'; any other value reads as no. A
// direct row says 是 or 否 in either language, because flag words do not go through the translation.
defineSection({
  groupKey: 'contract-information',
  name: ['合同信息', 'Contracts'],
  paths: { direct: 'contractManagement', change: 'contract' },
  rowId: 'contract_id',
  fields: [
    {
      name: 'contract_term',
      direct: 'contract_key',
      body: 'contractTerm',
      choice: { entries: types, text: 'contract_term_name', directText: 'contract_term' },
    },
    { name: 'sign_address', body: 'signAddress' },
    { name: 'contract_start', body: 'contractStart', isDay: true },
    { name: 'contract_end', body: 'contractEnd', isDay: true },
    { name: 'confirm_date', body: 'confirmDate', isDay: true },
    { name: 'stop_date', body: 'stopDate', isDay: true },
    { name: 'is_current_primary_contract', body: 'isCurrentPrimaryContract', flag: ['是', '否'] },
    { name: 'remark', body: 'remark' },
    { name: 'contract_times_after2008', body: 'contractTimesAfter2008' },
    ...fileFields,
  ],
  // The name is called contract_name in this list, though rows have it as contract_term or
  // contract_term_name.
  choices: lang => listOf(types, 'contract_key', 'contract_name', lang),

  samples({ joined }) {
    // This counts days, not calendar years: whoever joined on 2021-03-01 has a first contract
    // until 2024-02-29, since a leap day falls within it, and the next one starts on 2024-03-01.
    const end = dayOf(addDays(new Date(joined), 3 * 365))
    // The joining day goes in as it is, so it must be text that Date can parse: isSound accepts
    // only strings in day fields.
    const first = { contract_start: joined, contract_end: end, confirm_date: joined, stop_date: end, contract_term: 'fixed', contract_times_after2008: 1 }
    const next = dayOf(addDays(new Date(end), 1))
    const current = { contract_start: next, contract_end: '2029-12-31', confirm_date: next, stop_date: '2029-12-31', contract_term: 'open', contract_times_after2008: 2 }
    return [
      { ...current, sign_address: '总部三楼', is_current_primary_contract: '1', remark: '续签', attachment: '现场照片.png', attachmentfile: 'sample-photo' },
      { ...first, sign_address: '总部一楼', is_current_primary_contract: '0', remark: '', attachment: '', attachmentfile: '' },
    ]
  },

  texts: {
    'personal-info_contractNochange': ['合同信息没有变化', 'Nothing has changed in your contracts.'],
    'personal-info_type_contract': ['合同类型', 'Type'],
    'personal-info_signing_place': ['签订地点', 'Signed at'],
    'personal-info_contract_begins': ['合同开始', 'Starts'],
    'personal-info_end_contract': ['合同结束', 'Ends'],
    'personal-info_confirmation_date': ['确认日期', 'Confirmed on'],
    'personal-info_expiration_date': ['到期日期', 'Expires on'],
    'personal-info_main_contract': ['当前主合同', 'Current main contract'],
    'personal-info_contract_type_empty': ['请选择合同类型', 'Please choose the type of contract.'],
    'personal-info_contractstart_date_empty': ['请选择合同开始日期', 'Please choose when the contract starts.'],
    'personal-info_contractend_date_empty': ['请选择合同结束日期', 'Please choose when the contract ends.'],
    'personal-info_confirmation_date_empty': ['请选择确认日期', 'Please choose the day of confirmation.'],
    'personal-info_expiration_date_empty': ['请选择到期日期', 'Please choose the day of expiry.'],
    'personal-info_confirmation_date_than': ['到期日期不能早于确认日期', 'It cannot expire before it is confirmed.'],
    'employeeNo_is_have_current_primary_contract': ['已有一份当前主合同', 'There is a current main contract already.'],
  },
})
