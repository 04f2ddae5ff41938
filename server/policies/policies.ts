/*
 * Builds the policies and the rules for request forms, and stores their PDF files while the module
 * loads. Each row of names becomes a Policy, with storeDocument making one file per language and
 * returning the pair of uuids. The routes then only pick a uuid by language and create no
 * documents themselves. The order of declarations matters: policies needs names, and
 * requestPolicies takes one of its files from policies.
 */
import { createPdf } from '../files/documents'
import { storeFile } from '../files/store'
import { inLang, type Text } from '../language'

export interface Policy {
  /**
   * Comes from the position in names, so it holds only while the rows before it stay in place.
   */
  id: string
  name: Text
  version: string
  /**
   * False for rows of names that leave it out.
   */
  confirmRequired: boolean
  /** The uuid of its file in each language. */
  attachment: Text
}

/** Stores a document in each language. */
function storeDocument(uuid: string, title: Text, lines: Text[]): Text {
  // The Chinese file is made first and the English one second, the order in which a Text is read.
  const [zh, en] = (['zh', 'en'] as const).map((lang) => {
    const document = createPdf(inLang(title, lang), lines.map((line, index) => `${index + 1}. ${inLang(line, lang)}`))
    // The language is added to keep the two files apart: "policy-file-1" becomes
    // "policy-file-1-zh" and "policy-file-1-en".
    return storeFile(`${inLang(title, lang)}.pdf`, 'application/pdf', document, `${uuid}-${lang}`).uuid
  })
  // map returns an array of unknown length, so the pair is put together again to fit Text.
  return [zh, en]
}

/**
 * Add new rows at the end. The position gives both the policy's id and its file's uuid, so the
 * third row is "policy-3" with "policy-file-3-zh", and the leave rules fetch that same row as
 * policies[2]. A row put in before it would shift the ids, and leave requests would show another
 * policy.
 */
const names: [zh: string, en: string, version: string, confirmRequired?: boolean][] = [
  ['员工手册', 'Employee handbook', 'V6.0', true],
  ['信息安全管理规定', 'Information security', 'V3.2', true],
  ['考勤与休假制度', 'Working time and leave', 'V4.1', true],
  ['差旅管理办法', 'Business travel', 'V2.5'],
  ['费用报销制度', 'Expenses', 'V3.0'],
  ['商业行为准则', 'Code of conduct', 'V2.0', true],
  ['公务用车管理办法', 'Company cars', 'V1.4'],
  ['印章管理规定', 'Company seals', 'V1.2'],
  ['宿舍管理规定', 'Dormitories', 'V1.1'],
  ['绩效管理办法', 'Performance reviews', 'V2.3'],
  ['培训与发展制度', 'Training and growth', 'V1.6'],
  ['内部推荐奖励办法', 'Referral rewards', 'V1.3'],
  ['远程办公指引', 'Working from home', 'V1.0', true],
  ['个人信息保护政策', 'Personal data', 'V2.1', true],
  ['职业健康与安全', 'Health and safety', 'V1.8'],
  ['反舞弊与举报制度', 'Fraud and reporting it', 'V1.5', true],
  ['知识产权管理办法', 'Intellectual property', 'V1.2'],
  ['离职交接规定', 'Leaving and handing over', 'V1.1'],
]

/** In the order in which they were published. */
export const policies: Policy[] = names.map(([zh, en, version, confirmRequired = false], index) => ({
  id: `policy-${index + 1}`,
  name: [zh, en],
  version,
  confirmRequired,
  attachment: storeDocument(`policy-file-${index + 1}`, [`${zh} ${version}`, `${en} ${version}`], [
    ['本制度适用于晨岸科技全体员工。', 'These rules hold for everybody at Harbour Light Tech.'],
    ['各部门负责人负责本制度在团队内的落实。', 'The head of each department sees to them in the team.'],
    ['如有疑问，请联系人力资源部。', 'Please ask the People team if anything is unclear.'],
  ]),
}))

/** The rules beside a request form, by the kind of request. */
export const requestPolicies: Record<string, { content: Text, files: Text[] }> = {
  Leave: {
    content: [
      '<h3>休假说明</h3><ol><li>年假请至少提前 <strong>3 个工作日</strong>申请。</li><li>病假超过 1 天请附医院证明。</li><li>当年未休年假可顺延至次年 3 月底。</li></ol><h3>审批</h3><p>3 天以内由直属主管审批，3 天以上另需部门负责人审批。</p>',
      '<h3>Taking leave</h3><ol><li>Ask for annual leave at least <strong>3 working days</strong> ahead.</li><li>Sick leave of more than a day needs a doctor\'s note.</li><li>Days left at the end of the year can be taken until the end of March.</li></ol><h3>Approval</h3><p>Your manager approves up to 3 days; longer leave also goes to the head of your department.</p>',
    ],
    files: [
      policies[2].attachment,
      storeDocument('leave-days', ['各类假期天数', 'Days of each kind of leave'], [
        ['年假 5 至 15 天', 'Annual leave: 5 to 15 days'],
        ['婚假 10 天', 'Marriage leave: 10 days'],
        ['陪产假 15 天', 'Paternity leave: 15 days'],
      ]),
    ],
  },
  OT: {
    content: [
      '<h3>加班说明</h3><ol><li>加班须事先申请，经主管同意后方可计入。</li><li>工作日加班可换调休，周末加班可选调休或加班费。</li><li>每月加班累计不超过 <strong>36 小时</strong>。</li></ol>',
      '<h3>Working overtime</h3><ol><li>Ask first: only approved overtime counts.</li><li>Overtime on working days gives time off; at weekends you may choose time off or pay.</li><li>No more than <strong>36 hours</strong> in a month.</li></ol>',
    ],
    files: [],
  },
}
