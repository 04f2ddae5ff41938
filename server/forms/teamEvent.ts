/*
 * Describes the form for a team event, mostly as data. Four functions build its fields in the
 * language of the given say; the design joins them and adds the approval steps, limits and
 * computed values. The parts refer to each other by model name, so renaming a field means
 * following it through triggers, conditions, companions, step rules and the functions at the end.
 */
import { directorOf, leaderOf } from '../workflow/approvers'
import type { Choice, Design, Field, Say } from './design'

/**
 * Used for both the allowance shown and the computed budget, so the two agree: 24 people give
 * 4800. A number of people that is missing or unreadable counts as zero.
 */
const COST_PER_HEAD = 200
/**
 * The limit itself is allowed: 300 people pass and 301 are refused. The message in texts and the
 * one for too many people repeat the figure, so they must change with it.
 */
const MOST_PEOPLE = 300
/**
 * From 101 people on, the form raises a question to think over, which is not a refusal.
 */
const MANY_PEOPLE = 100

/**
 * The first entry of each tuple is the value that gets stored, the other two are its label.
 * Changing a label is harmless to filed forms, changing a value is not.
 */
const choices = (say: Say, ...list: [value: string, zh: string, en: string][]): Choice[] =>
  list.map(([value, ...text]) => ({ value, label: say(...text) }))

/**
 * The keys have to equal the values of place, since the choices for activity are looked up by it.
 * With another value, the list is empty.
 */
const activities = (say: Say): Record<string, Choice[]> => ({
  outdoor: choices(say, ['hike', '徒步', 'Hike'], ['camp', '露营', 'Camping'], ['games', '趣味运动会', 'Games']),
  indoor: choices(say, ['dinner', '聚餐', 'Dinner'], ['cinema', '观影', 'Cinema'], ['workshop', '手工坊', 'Workshop']),
})

/**
 * Gives the key of a text, not the text: head-what becomes event_head-what. The prefix is the
 * design's key, and the rest needs an entry in texts.
 */
const heading = (model: string): Field => ({ type: 'titleline', model, options: { defaultValue: `event_${model}` } })

/**
 * Place and activity work as a pair. The selectTrigger of place names activity, which has no
 * options of its own and is marked remote, because its choices depend on the place. The plan for
 * rain is hidden once the place is indoor.
 */
const what = (say: Say): Field[] => [
  heading('head-what'),
  {
    type: 'html', model: 'guide',
    options: { defaultValue: say('<b>提前两周</b>申请，户外活动请准备雨天方案。', 'Ask <b>two weeks ahead</b>, and plan for rain if you go outdoors.') },
  },
  { type: 'input', model: 'topic', title: say('活动名称', 'Name'), hint: say('如：春季团建', 'Such as: spring outing'), beside: true },
  {
    type: 'radio', model: 'place', title: say('类型', 'Where'), required: true,
    options: { showLabel: true, defaultValue: 'outdoor', options: choices(say, ['outdoor', '户外', 'Outdoors'], ['indoor', '室内', 'Indoors']), selectTrigger: 'activity' },
  },
  { type: 'selectsingle', model: 'activity', title: say('活动', 'Activity'), hint: say('请选择', 'Choose one'), beside: true, options: { remote: true, showLabel: true, clearable: true } },
  {
    type: 'selectmulti', model: 'gear', title: say('所需物资', 'What we need'), hint: say('可多选', 'Choose any'), beside: true,
    options: { showLabel: true, clearable: true, options: choices(say, ['tents', '帐篷', 'Tents'], ['sound', '音响', 'Sound'], ['shirts', '文化衫', 'T-shirts'], ['first-aid', '急救包', 'First aid']) },
  },
  { type: 'textarea', model: 'plan', title: say('活动安排', 'Plan'), hint: say('简单说明当天的安排', 'What happens on the day') },
  { type: 'editor', model: 'rain', title: say('雨天方案', 'If it rains'), hint: say('下雨时怎么办', 'Plan B'), options: { hidden: true, hiddenCondition: '${place} == \'indoor\'' } },
]

/**
 * One picked venue serves three models: its code goes with venue, its name with venueName and its
 * seats with capacity, which is readonly for that reason. The number of people names budget as the
 * field to be set from it. It accepts up to 999, so the lower limit of 300 is left to refusals,
 * which can explain itself. Diets stay hidden until a meal is wanted.
 */
const whenAndWhere = (say: Say): Field[] => [
  heading('head-when'),
  { type: 'date', model: 'day', title: say('日期', 'Day'), hint: say('请选择', 'Choose one'), beside: true, required: true, options: { type: 'date', format: 'yyyy-MM-dd' } },
  { type: 'time', model: 'begins', title: say('开始时间', 'Begins'), hint: say('请选择', 'Choose one'), beside: true, options: { startTime: '08:30', endTime: '20:00', timeInterval: '00:30' } },
  {
    type: 'popradio', model: 'venue', title: say('场地', 'Venue'), hint: say('请选择', 'Choose one'), beside: true,
    options: {
      dataSource: 'venues',
      displayColumn: [{ value: 'code' }, { value: 'district' }, { value: 'seats' }],
      realValue: 'code',
      displayValue: 'venue',
      initDisplayFiled: 'venueName',
      sortOrder: [{ orderName: 'seats', orderDir: 'desc' }],
      assignmentFields: [{ originFiled: 'seats', targetFiled: 'capacity' }],
    },
  },
  { type: 'input', model: 'capacity', title: say('可容纳人数', 'Seats'), beside: true, options: { readonly: true } },
  {
    type: 'popcheckbox', model: 'spare', title: say('备选场地', 'Other venues'), hint: say('可多选', 'Choose any'), beside: true,
    options: { dataSource: 'venues', displayColumn: [{ value: 'district' }, { value: 'seats' }], realValue: 'code', displayValue: 'venue', initDisplayFiled: 'spareNames' },
  },
  { type: 'number', model: 'people', title: say('人数', 'People'), beside: true, required: true, options: { decimalPlaces: 0, min: 2, max: 999, autoSetValue: '{"fields":"budget"}' } },
  { type: 'textwidget', model: 'cost', title: say('费用标准', 'Allowance'), beside: true, options: { defaultValue: say(`每人 ${COST_PER_HEAD} 元`, `CNY ${COST_PER_HEAD} each`) } },
  { type: 'number', model: 'budget', title: say('预算', 'Budget'), beside: true, options: { decimalPlaces: 2, min: 0, thousandths: true } },
  { type: 'switchwidget', model: 'meal', title: say('安排用餐', 'With a meal'), beside: true, options: { defaultValue: false } },
  {
    type: 'checkbox', model: 'diets', title: say('饮食要求', 'Diets'),
    options: { showLabel: true, hidden: true, hiddenCondition: '!${meal}', options: choices(say, ['vegetarian', '素食', 'Vegetarian'], ['halal', '清真', 'Halal'], ['no-nuts', '坚果过敏', 'No nuts']) },
  },
  { type: 'rate', model: 'priority', title: say('重要程度', 'Priority'), beside: true, options: { max: 5, allowHalf: true, showScore: true } },
]

/**
 * Each picker here has a second model for the display name, given as initDisplayFiled. Those
 * models are no fields, so each must also stand in the design's hidden list; otherwise filing
 * drops the name and keeps only the code.
 */
const whoIsIn = (say: Say): Field[] => [
  heading('head-who'),
  { type: 'singleemployee', model: 'host', title: say('负责人', 'Host'), hint: say('请选择', 'Choose one'), beside: true, required: true, options: { initDisplayFiled: 'hostName' } },
  { type: 'multiemployee', model: 'helpers', title: say('协助人员', 'Helpers'), hint: say('可多选', 'Choose any'), beside: true, options: { initDisplayFiled: 'helperNames' } },
  { type: 'relateman', model: 'guests', title: say('特邀嘉宾', 'Guests'), hint: say('可多选', 'Choose any'), beside: true, options: { initDisplayFiled: 'guestNames' } },
  { type: 'organizationstucture', model: 'unit', title: say('参加部门', 'Department'), hint: say('请选择', 'Choose one'), beside: true, options: { initDisplayFiled: 'unitName' } },
  { type: 'positionstucture', model: 'role', title: say('现场联系岗位', 'Contact on site'), hint: say('请选择', 'Choose one'), beside: true, options: { initDisplayFiled: 'roleName' } },
]

/**
 * The two tables are stored differently. Program is submitted whole, as one of the form's values,
 * while the rows of checklist are sent one at a time and kept on the server under the
 * application's number. That is why only checklist has prepared rows in the design.
 */
const program = (say: Say): Field[] => [
  heading('head-program'),
  {
    type: 'dataTable', model: 'program', title: say('流程', 'Program'),
    options: { submitType: 'all', control: 'add,modify,delete' },
    row: [
      { type: 'time', model: 'at', title: say('时间', 'At'), hint: say('请选择', 'Choose one'), required: true, options: { timeInterval: '00:15' } },
      { type: 'input', model: 'item', title: say('环节', 'What'), hint: say('做什么', 'What happens'), required: true },
    ],
  },
  {
    type: 'dataTable', model: 'checklist', title: say('准备清单', 'Checklist'),
    options: { submitType: 'one', control: 'add,modify,delete' },
    row: [
      { type: 'input', model: 'duty', title: say('事项', 'To do'), hint: say('要做什么', 'What is to be done'), required: true },
      { type: 'switchwidget', model: 'isDone', title: say('已完成', 'Done'), options: { defaultValue: false } },
    ],
  },
  { type: 'fileupload', model: 'documents', title: say('方案附件', 'Documents'), options: { limit: 3 } },
  { type: 'imgupload', model: 'poster', title: say('海报', 'Poster'), options: { limit: 1, tip: say('最多一张图片', 'One picture') } },
]

/**
 * The checklist cycles through these by index % 8, so the count of eight must match. Index 8 takes
 * the first again, numbered 2, and index 22, the last, takes the seventh, numbered 3.
 */
const duties = (say: Say) => [
  say('确认场地', 'Book the venue'), say('预订车辆', 'Book the bus'), say('购买保险', 'Buy insurance'), say('通知同事', 'Tell everybody'),
  say('采购物资', 'Buy supplies'), say('准备急救包', 'Pack first aid'), say('安排摄影', 'Find a photographer'), say('准备奖品', 'Get prizes'),
]

/** An outing of a team: everything that a form can ask for. */
export const teamEvent: Design = {
  key: 'event',
  name: ['团队活动', 'Team event'],
  remarks: ['团建、聚餐与户外活动', 'Outings and dinners'],
  icon: 'event',
  // The groups are joined in this order, and a model name must be unique across all four, since
  // the values share one flat record.
  fields: say => [...what(say), ...whenAndWhere(say), ...whoIsIn(say), ...program(say)],
  hidden: ['venueName', 'spareNames', 'hostName', 'helperNames', 'guestNames', 'unitName', 'roleName'],
  texts: {
    'head-what': ['活动内容', 'What we do'],
    'head-when': ['时间与场地', 'When and where'],
    'head-who': ['人员', 'Who is in'],
    'head-program': ['流程与准备', 'Program and preparation'],
    'code': ['编号', 'Number'],
    'district': ['区域', 'District'],
    'seats': ['可容纳人数', 'Seats'],
    'too-many': ['人数超过 300，请分批组织', 'More than 300 people: please plan two events.'],
    'many': ['人数较多，请确认场地能容纳。仍要提交吗？', 'That is a crowd. Does it fit the venue? Go on?'],
  },

  startRules: { topic: 'required' },
  nodes: [
    { key: 'leader', name: ['直属上级审批', 'Team lead'], approvers: applicant => [leaderOf(applicant)], fields: { topic: 'readonly', checklist: 'readonly' } },
    {
      key: 'director',
      name: ['部门负责人审批', 'Head of department'],
      // This step locks program and day on top of what the team lead could not change. People and
      // budget stay open, so the head of department can still cut them.
      approvers: applicant => [directorOf(applicant)],
      fields: { topic: 'readonly', checklist: 'readonly', program: 'readonly', day: 'readonly' },
      rules: () => ({ needsOpinion: true, choosesStep: true }),
    },
  ],

  // The applicant is proposed as host, with code and name together, because the name is not
  // derived from the code later. A host already saved in the draft takes precedence over this.
  proposals: ({ employeeNo, name }, say) => ({ host: employeeNo, hostName: say(...name) }),
  choices: { activity: ({ place }, say) => activities(say)[String(place)] ?? [] },
  fillIns: { people: ({ people }) => ({ budget: String((Number(people) || 0) * COST_PER_HEAD) }) },
  rows: { checklist: say => Array.from({ length: 23 }, (_, index) => ({ duty: `${duties(say)[index % 8]} ${Math.floor(index / 8) + 1}`, isDone: index < 4 })) },
  // A missing number becomes NaN, and no comparison with it is true, so nothing is refused here.
  // The gap is reported by the check for required fields instead.
  refusals: ({ people }) => Number(people) > MOST_PEOPLE ? ['event_too-many'] : [],
  // More than 300 people satisfy this condition as well, so such a form has both a refusal and a
  // doubt.
  doubts: ({ people }) => Number(people) > MANY_PEOPLE ? ['event_many'] : [],

  // A day is stored with a time, so 2030-01-02 00:00:00.0 is cut to its first ten characters.
  // Values not filled in yet show as empty text.
  summary: ({ topic, day, people }, say) => [
    [say('活动', 'Event'), String(topic ?? '')],
    [say('日期', 'Day'), String(day ?? '').slice(0, 10)],
    [say('人数', 'People'), String(people ?? '')],
  ],
}
