/*
 * Registers the section for jobs held before the present one. The last position comes from a
 * longer list that also has a lookup route, and the relation to the present work from a short one.
 * The sample jobs have no fixed years; they are reckoned back from the day the employee joined.
 */
import { entries, lookUp } from '../lookUps'
import { defineSection, type Entry, listOf } from '../section'

const kinds: Entry[] = [
  { key: 'same', name: ['同类岗位', 'The same work'] },
  { key: 'near', name: ['相近行业', 'The same field'] },
  { key: 'other', name: ['无关', 'Something else'] },
]

/**
 * Only the names and the prefix W are given here. The samples refer to positions as W1 and W3, so
 * they depend on the keys the helper makes.
 */
const positions = entries('W', [
  ['实习生', 'Intern'], ['前端工程师', 'Front-end engineer'], ['后端工程师', 'Back-end engineer'], ['移动开发工程师', 'Mobile engineer'],
  ['测试工程师', 'Tester'], ['运维工程师', 'Operations engineer'], ['架构师', 'Architect'], ['交互设计师', 'Designer'], ['产品经理', 'Product manager'],
  ['项目经理', 'Project manager'], ['客户经理', 'Account manager'], ['销售助理', 'Sales assistant'], ['会计', 'Accountant'], ['人事专员', 'HR officer'],
  ['行政专员', 'Office assistant'], ['司机', 'Driver'], ['教师', 'Teacher'],
])

defineSection({
  groupKey: 'work-experience',
  name: ['工作经历', 'Earlier jobs'],
  paths: { direct: 'workExperience', change: 'workExp' },
  rowId: 'work_experience_id',
  fields: [
    { name: 'start_date', body: 'startDate', isDay: true },
    { name: 'end_date', body: 'endDate', isDay: true },
    {
      name: 'last_position',
      direct: 'last_position_key',
      body: 'lastPosition',
      choice: { entries: positions, text: 'last_position_name', directText: 'last_position' },
    },
    {
      name: 'related_work_experience',
      direct: 'related_work_experience_key',
      body: 'relatedWorkExperience',
      choice: { entries: kinds, text: 'related_work_experience_name', directText: 'related_work_experience' },
    },
    { name: 'co_name', body: 'coName' },
    { name: 'salary', body: 'salary' },
    { name: 'description', body: 'description' },
  ],
  unseen: ['relevant_experience', 'to_agree'],
  // The columns are the direct and text names of the two choice fields, which lets a chosen row
  // fill its field without renaming.
  choices: lang => ({
    workExperience: listOf(kinds, 'related_work_experience_key', 'related_work_experience_name', lang),
    lastPosition: listOf(positions, 'last_position_key', 'last_position_name', lang),
  }),
  routes: { 'GET /biz/perInfoEject/finPosEject': lookUp('last_position', positions) },

  samples({ joined }) {
    // Relies on the day starting with a four-digit year: '2019-03-18' gives 2019.
    const year = Number(joined.slice(0, 4))
    // For somebody who joined in 2019 the newer job runs from 2017-07-01 to 2019-01-31 and the
    // older from 2016-09-01 to 2017-06-30, so one begins the day after the other ends. The newer
    // job is over before the present one starts if that was in February or later. The older
    // salary, 12.5, is paid by the hour, as its description says.
    return [
      {
        start_date: `${year - 2}-07-01`, end_date: `${year}-01-31`, last_position: 'W3', related_work_experience: 'near', co_name: '海棠软件',
        salary: 9800, description: '订单系统',
      },
      {
        start_date: `${year - 3}-09-01`, end_date: `${year - 2}-06-30`, last_position: 'W1', related_work_experience: '', co_name: '滨江书店',
        salary: 12.5, description: '时薪',
      },
    ]
  },

  texts: {
    'personal-info_workexperienceNochange': ['工作经历没有变化', 'Nothing has changed in your earlier jobs.'],
    'personal-info_final_position': ['最后职位', 'Last position'],
    'personal-info_relevant_work_experience': ['相关经验', 'Related experience'],
    'personal-info_company_name': ['公司名称', 'Company'],
    'personal-info_final_salary': ['最后薪资', 'Last salary'],
    'personal-info_service_company_empty': ['请填写公司名称', 'Please enter the company.'],
    'personal-info_salary_empty': ['请填写最后薪资', 'Please enter the last salary.'],
  },
})
