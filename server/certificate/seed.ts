/*
 * Files sample certificate requests in several states of the workflow and saves one draft. Each
 * form starts from the template's presets, with the sample's own values laid over them, and is
 * sent as pairs of controlId and controlValue. Filing comes before settling, because settling
 * needs the id that filing returns.
 */
import type { Employee } from '../company/people'
import { saveDraft } from '../workflow/engine'
import { director, file, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { dayOf } from '../kit/time'
import { certificates } from './process'
import { type CertificateKey, presetsOf, type Values } from './templates'

/**
 * The later spread wins: INCOME with { income: '18500' } replaces the empty income, while period
 * stays '12' and delivery 'picture'.
 */
const form = (key: CertificateKey, who: Employee, reason: string, values: Values = {}) => ({
  reason,
  proveApplyDataList: Object.entries({ ...presetsOf(key, who), ...values }).map(([controlId, controlValue]) => ({ controlId, controlValue })),
})

const apply = (key: CertificateKey, who: Employee, minutes: number, reason: string, values?: Values) =>
  file(certificates[key], who, form(key, who, reason, values), minutesAgo(minutes))

const hr = person('E1004')

export function seedCertificates(): void {
  // What waits for the manager.
  apply('INCOME', person('E1011'), 85, '申请住房贷款', { recipient: '滨海银行', income: '21500' })
  apply('INCOME', person('E1008'), 1500, '孩子入学登记', { income: '16800.50', period: '6' })
  apply('INCUMBENCY', person('E1009'), 300, '办理居住证')
  apply('LEAVING', person('E1010'), 2600, '新单位入职', { leavingDay: dayOf(workday(20)), delivery: 'paper' })

  // And for HR.
  const visa = apply('INCUMBENCYEN', person('E1011'), 4400, 'Tourist visa', { recipient: 'The Consulate General' })
  // No confirm follows here, so the request is left after the manager's agreement.
  settle(visa, manager, 'agree', minutesAgo(4000))

  const unclear = apply('INCUMBENCY', lin, 5200, '个人使用')
  settle(unclear, manager, 'rebut', minutesAgo(5000), '请写明给哪个单位、办什么事。')

  const past: [key: CertificateKey, days: number, reason: string, values?: Values][] = [
    ['INCOME', 45, '申请信用卡', { income: '18500' }],
    ['INCOME', 400, '申请公租房', { income: '17200' }],
    ['INCOMEEN', 130, 'Language course abroad', { income: '18500' }],
  ]
  for (const [key, days, reason, values] of past) {
    const appId = apply(key, lin, days * 1440, reason, values)
    // Times count back from now: 45 days are 64800 minutes, so that request is agreed 64600
    // minutes ago, 200 after filing, and confirmed 64200 minutes ago.
    settle(appId, manager, 'agree', minutesAgo(days * 1440 - 200))
    settle(appId, hr, 'confirm', minutesAgo(days * 1440 - 600))
  }

  saveDraft(certificates.INCOMEEN, lin, { ...form('INCOMEEN', lin, 'Student visa', { income: '18500' }), otCc: `${director.employeeNo},E1011` })
}
