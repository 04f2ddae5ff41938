/*
 * Describes the equipment form as data: its fields, two approval steps, and functions that react
 * to what is filled in. Choosing a device sets the price through fillIns. The price then decides
 * whether the reason is shown, whether it is demanded, and whether the head of department approves
 * too; all three compare with EXPENSIVE. Steps, conditions and functions refer to fields by their
 * model names, so a renamed field has to change in all of them.
 */
import type { Text } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import type { Design, Say } from './design'

const devices: { value: string, name: Text, price: number }[] = [
  { value: 'air-13', name: ['轻薄本 13 寸', 'Light laptop 13"'], price: 5499 },
  { value: 'pro-14', name: ['开发本 14 寸', 'Developer laptop 14"'], price: 12999 },
  { value: 'studio-16', name: ['设计本 16 寸', 'Studio laptop 16"'], price: 18999 },
  { value: 'screen-27', name: ['27 寸显示器', 'Screen 27"'], price: 1899 },
]

/**
 * Compared with the price of one device, and 8000 itself does not exceed it. Of the devices above,
 * those at 12999 and 18999 do.
 */
const EXPENSIVE = 8000

const deviceOf = (value: unknown) => devices.find(device => device.value === value)
/**
 * A value that is not in the list gives an empty name instead of an error.
 */
const nameOf = (value: unknown, say: Say) => say(...deviceOf(value)?.name ?? ['', ''])

/** The everyday form: a device, its price, and accessories. */
export const equipment: Design = {
  key: 'equipment',
  name: ['设备领用', 'Equipment'],
  remarks: ['领用电脑与配件', 'Laptops and more'],
  icon: 'equipment',

  fields: say => [
    {
      type: 'radio', model: 'purpose', title: say('用途', 'What for'), required: true,
      options: {
        showLabel: true,
        defaultValue: 'new',
        options: [
          { value: 'new', label: say('新领用', 'Something new') },
          { value: 'swap', label: say('更换旧设备', 'Replaces an old device') },
        ],
      },
    },
    {
      type: 'input', model: 'oldDevice', title: say('旧设备编号', 'Old device number'), hint: say('贴在设备背面', 'It is on the back'), beside: true,
      options: { hidden: true, hiddenCondition: '${purpose} != \'swap\'' },
    },
    {
      type: 'selectsingle', model: 'device', title: say('设备', 'Device'), hint: say('请选择', 'Choose one'), required: true, beside: true,
      options: { remote: true, showLabel: true, autoSetValue: '{"fields":"price"}' },
    },
    {
      type: 'number', model: 'price', title: say('单价（元）', 'Price (CNY)'), beside: true,
      options: { thousandths: true, readonly: true },
    },
    {
      type: 'number', model: 'quantity', title: say('数量', 'Quantity'), required: true, beside: true,
      options: { decimalPlaces: 0, min: 1, max: 20, defaultValue: 1 },
    },
    {
      type: 'textarea', model: 'reason', title: say('申请理由', 'Why this one'), hint: say('单价较高，请说明理由', 'It is expensive: please say why'),
      options: { hidden: true, hiddenCondition: `!(\${price} > ${EXPENSIVE})` },
    },
    {
      type: 'dataTable', model: 'accessories', title: say('配件', 'Accessories'),
      options: { submitType: 'all', control: 'add,modify,delete' },
      row: [
        { type: 'input', model: 'accessory', title: say('配件', 'What'), hint: say('如：鼠标', 'Such as a mouse'), required: true },
        { type: 'number', model: 'count', title: say('数量', 'Quantity'), options: { decimalPlaces: 0, min: 1, defaultValue: 1 } },
      ],
    },
    {
      type: 'date', model: 'neededBy', title: say('希望领用日期', 'Needed by'), hint: say('请选择', 'Choose a day'), beside: true,
      options: { type: 'date', format: 'yyyy-MM-dd' },
    },
  ],

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      // Quantity, accessories and neededBy have no rule in this step, while the director's step
      // makes them readonly too.
      approvers: applicant => [leaderOf(applicant)],
      fields: { purpose: 'readonly', oldDevice: 'readonly', device: 'readonly', reason: 'readonly' },
    },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      // fillIns delivers the price as text, hence Number(). Quantity plays no part: two laptops at
      // 5499 cost 10998 but skip this step.
      when: ({ price }) => Number(price) > EXPENSIVE,
      fields: Object.fromEntries(['purpose', 'oldDevice', 'device', 'quantity', 'reason', 'accessories', 'neededBy'].map(model => [model, 'readonly'])),
    },
  ],

  choices: { device: (_, say) => devices.map(({ value, name }) => ({ value, label: say(...name) })) },
  fillIns: { device: ({ device }) => ({ price: String(deviceOf(device)?.price ?? '') }) },
  // The field's own condition only shows the reason; this is what demands it, and blanks alone do
  // not count. The key is "needs-reason" from texts with the form's key in front, as textsOf
  // builds it.
  refusals: ({ price, reason }) => Number(price) > EXPENSIVE && !String(reason ?? '').trim() ? ['equipment_needs-reason'] : [],
  // Asks the user to confirm rather than refusing: 5 passes quietly, 6 raises the question.
  doubts: ({ quantity }) => Number(quantity) > 5 ? ['equipment_many'] : [],

  // A missing quantity is shown as 1, the same value that the field starts with.
  summary: ({ device, quantity }, say) => [
    [say('设备', 'Device'), nameOf(device, say)],
    [say('数量', 'Quantity'), String(quantity ?? 1)],
  ],

  texts: {
    'needs-reason': ['单价较高，请填写申请理由', 'This device is expensive. Please say why you need it.'],
    'many': ['数量较多，库存可能不足，仍要提交吗？', 'That is a lot, and there may not be enough in stock. Go on?'],
  },
}
