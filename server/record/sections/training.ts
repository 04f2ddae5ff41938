/*
 * Registers the section for training, whose rows hold a type, a course, dates, costs, a result and
 * remarks. The types are a short list written out with keys, while the courses get theirs from a
 * helper and can also be looked up through a route of their own. Both ways of offering courses
 * draw on one array, so a course picked in either has a key that the field definition knows.
 */
import { entries, lookUp } from '../lookUps'
import { defineSection, type Entry, listOf } from '../section'

const types: Entry[] = [
  { key: 'inside', name: ['内部培训', 'In-house'] },
  { key: 'outside', name: ['外部培训', 'External'] },
  { key: 'online', name: ['线上课程', 'Online'] },
]

/**
 * The pairs hold a Chinese and an English name but no key; the prefix C is handed over beside
 * them. The samples name courses as C1, C7 and C14, so a change to the prefix has to be carried
 * over to them.
 */
const courses = entries('C', [
  ['新员工入职培训', 'First weeks'], ['信息安全基础', 'Information security'], ['消防安全', 'Fire safety'], ['急救', 'First aid'],
  ['项目管理', 'Project management'], ['敏捷开发', 'Agile development'], ['移动端性能优化', 'Fast mobile apps'], ['无障碍设计', 'Accessible design'],
  ['数据库设计', 'Database design'], ['数据分析入门', 'Data analysis'], ['软件测试', 'Software testing'], ['代码评审', 'Code review'],
  ['公文写作', 'Business writing'], ['商务英语', 'Business English'], ['演讲与表达', 'Public speaking'], ['跨部门沟通', 'Working across teams'],
  ['冲突处理', 'Handling conflict'], ['绩效面谈', 'Appraisal talks'], ['招聘面试', 'Interviewing'], ['团队领导', 'Leading a team'],
  ['时间管理', 'Managing time'], ['客户服务', 'Customer service'], ['销售谈判', 'Negotiation'], ['合同法基础', 'Contract law'],
  ['财务报表', 'Financial statements'], ['税务更新', 'Tax update'], ['安全驾驶', 'Safe driving'], ['档案管理', 'Keeping records'],
])

// The names go by the spelling used on the wire. The type is trainging_type as a field and as
// direct text, but training_type_key as a direct key, and the samples must use the field name. The
// first remark also goes by two names: remark within the section, remark_t1 and remarkT1 outside
// it.
defineSection({
  groupKey: 'training-courses',
  name: ['培训经历', 'Training'],
  paths: { direct: 'trainingExperience', change: 'trngExp' },
  rowId: 'training_id',
  fields: [
    { name: 'start_date', body: 'startDate', isDay: true },
    { name: 'complete_date', body: 'completeDate', isDay: true },
    {
      name: 'trainging_type',
      direct: 'training_type_key',
      body: 'traingingType',
      choice: { entries: types, text: 'training_type_name', directText: 'trainging_type' },
    },
    {
      name: 'course_name',
      direct: 'training_course_name_key',
      body: 'courseName',
      choice: { entries: courses, text: 'training_course_name_name', directText: 'course_name' },
    },
    { name: 'result', body: 'result' },
    { name: 'duration_of_course', body: 'durationOfCourse' },
    { name: 'sponsorship', body: 'sponsorship' },
    { name: 'course_fee', body: 'courseFee' },
    { name: 'travel_cost', body: 'travelCost' },
    { name: 'attendance_rate', body: 'attendanceRate' },
    { name: 'remark', direct: 'remark_t1', body: 'remarkT1' },
    { name: 'remark_t2', body: 'remarkT2', isDirectOnly: true },
    { name: 'remark_t3', body: 'remarkT3', isDirectOnly: true },
  ],
  // The columns repeat the direct and text names of the two choice fields above, so an entry taken
  // from a list fits the field it is meant for.
  choices: lang => ({
    trainingType: listOf(types, 'training_type_key', 'training_type_name', lang),
    courseName: listOf(courses, 'training_course_name_key', 'training_course_name_name', lang),
  }),
  routes: { 'GET /biz/perInfoEject/cozNameEject': lookUp('training_course_name', courses) },

  // The rows run from the newest to the oldest, and none is completed before it starts. The last
  // one begins and ends on the day the employee joined, so its place at the end holds for people
  // who joined before April 2024. Costs are numbers, with 612.5 and 680.5 as cases that have a
  // fraction, and a sponsorship of 0 is a real amount, not a gap.
  samples: ({ joined }) => [
    {
      start_date: '2025-09-08', complete_date: '2025-09-12', trainging_type: 'outside', course_name: 'C7', result: '通过', duration_of_course: '5 天',
      sponsorship: 2400, course_fee: 3000, travel_cost: 612.5, attendance_rate: 100, remark: '已在组内分享', remark_t2: '发票已归档', remark_t3: '',
    },
    {
      start_date: '2024-04-15', complete_date: '2024-05-17', trainging_type: 'online', course_name: 'C14', result: 'B', duration_of_course: '20 小时',
      sponsorship: 0, course_fee: 680.5, travel_cost: '', attendance_rate: 85, remark: '', remark_t2: '', remark_t3: '',
    },
    {
      start_date: joined, complete_date: joined, trainging_type: 'inside', course_name: 'C1', result: '', duration_of_course: '6 小时',
      sponsorship: '', course_fee: 100, travel_cost: '', attendance_rate: 100, remark: '', remark_t2: '', remark_t3: '',
    },
  ],

  texts: {
    'personal-info_trainNochange': ['培训经历没有变化', 'Nothing has changed in your training.'],
    'personal-info_course_title': ['课程名称', 'Course'],
    'personal-info_grades': ['成绩', 'Result'],
    'personal-info_course_time': ['课时', 'Duration'],
    'personal-info_company_sponsor': ['公司赞助', 'Company\'s share'],
    'personal-info_tuition_amount': ['学费', 'Tuition'],
    'personal-info_travel_expenses': ['差旅费', 'Travel costs'],
    'personal-info_attendance': ['出勤率', 'Attendance'],
    'personal-info_begin_finish_than': ['完成日期不能早于开始日期', 'It cannot be completed before it began.'],
    'personal-info_course_name_empty': ['请选择课程', 'Please choose a course.'],
    'personal-info_course_fee_empty': ['请填写学费', 'Please enter the tuition.'],
  },
})
