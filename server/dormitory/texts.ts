/*
 * Holds the wording of the dormitory pages, the messages of failed checks and the rules for each
 * type of request. `index.ts` registers the table with the feature, and other code refers to an
 * entry by its key. Each entry is a pair, Chinese first and English second.
 */
import type { Text } from '../language'

/**
 * Keys are plain strings, so the compiler does not notice a renamed one: `check` in `process.ts`
 * returns "dormitory_apply_type_empty" and "dormitory_select-time" literally. The three remarks
 * end in the value of `apply_type`: 1 for moving in, 2 for changing rooms, 3 for moving out. They
 * contain HTML, unlike the other entries, and so must be shown as markup. What they promise should
 * follow the code: two people to a room is `BEDS_PER_ROOM`, and the opinion of the team lead is a
 * rule of the first node.
 */
export const texts: Record<string, Text> = {
  'dormitory_dormitory-application': ['宿舍申请', 'Dormitory'],
  'dormitory_apply_type': ['申请类型', 'Request'],
  'dormitory_explain': ['申请说明', 'Rules'],
  'dormitory_current-address': ['现居住地址', 'Current address'],
  'dormitory_checkout-time': ['退宿日期', 'Leaving on'],
  'prove-apply_Input_telno': ['联系电话', 'Phone'],
  'dormitory_dormitory-type': ['宿舍楼', 'Building'],
  'dormitory_confirm-read': ['我已阅读申请说明', 'I have read the rules'],

  'dormitory_dormitory_result': ['当前住宿', 'Current room'],
  'dormitory_dormitory': ['宿舍', 'Building'],
  'dormitory_room-no': ['房间号', 'Room'],
  'dormitory_bed-no': ['床位号', 'Bed'],
  'dormitory_floor': ['楼层', 'Floor'],
  'dormitory_no-room': ['目前没有宿舍', 'None at present'],

  'dormitory_apply_type_empty': ['请选择申请类型', 'Please choose what to ask for.'],
  'dormitory_select-time': ['请选择退宿日期', 'Please choose the day of leaving.'],
  'dormitory_confirm-read-require': ['请先阅读申请说明并勾选', 'Please read the rules and tick the box.'],

  'dormitory_dormitory-explain': ['宿舍申请说明', 'Dormitory rules'],
  'apply-dormitory_remark_1': [
    '<h3>入住说明</h3><ol><li>入职满一个月，且在本市没有住房的员工可以申请。</li><li>请填写现居住地址，并选择希望入住的宿舍楼。</li><li>批准后三个工作日内到行政部领取钥匙。</li><li>每间两人，<b>不得留宿他人</b>。</li></ol><p>水电费按房间平摊，每月从工资中扣除。</p>',
    '<h3>Moving in</h3><ol><li>Open to everybody who has been here for a month and has no home in the city.</li><li>Tell us your current address and the building you would like.</li><li>Fetch the keys at the office within three working days of the approval.</li><li>Two people share a room. <b>Guests cannot stay overnight.</b></li></ol><p>The room shares the cost of water and power, which is taken from the monthly pay.</p>',
  ],
  'apply-dormitory_remark_2': [
    '<h3>调换说明</h3><ol><li>住满三个月后可以申请调换。</li><li>请写明原因，并由直属上级出具意见。</li><li>搬入新房间当天交还原房间钥匙。</li></ol>',
    '<h3>Changing rooms</h3><ol><li>Possible after three months in a room.</li><li>Say why; your team lead adds an opinion.</li><li>Hand in the old keys on the day you move.</li></ol>',
  ],
  'apply-dormitory_remark_3': [
    '<h3>退宿说明</h3><ol><li>请至少提前一周申请，并选择退宿日期。</li><li>退宿前清空个人物品并打扫房间。</li><li>人事部收到钥匙后确认退宿，押金随下月工资退还。</li></ol>',
    '<h3>Moving out</h3><ol><li>Ask at least a week ahead and choose the day.</li><li>Take everything with you and leave the room clean.</li><li>HR confirms once the keys are back; the deposit comes with the next pay.</li></ol>',
  ],
}
