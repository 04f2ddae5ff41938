/*
 * Files sample seal requests in different states: four waiting, one sent back, one that has
 * reached the keeper, one refused, fourteen older ones that are sealed, and a draft of the
 * manager. `request` builds the form, `apply` files it at a given time, and `settle` records a
 * decision on the id that `apply` returns. The manager's agreement has to be recorded before the
 * keeper's confirmation, as the process has its nodes in that order.
 */
import { type Employee, employeeByAccount } from '../company/people'
import { SAMPLE_PDF, SAMPLE_PICTURE } from '../files/samples'
import { dayOf } from '../kit/time'
import { saveDraft } from '../workflow/engine'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { type SealForm, sealProcess } from './process'

/**
 * Starts and returns on one day unless `more` says otherwise. `more` is spread last, so it can
 * also replace the attachment.
 */
const request = (sealType: string, start: Date, purpose: string, more: Partial<SealForm> = {}) => ({
  sealType,
  startDate: dayOf(start),
  returnDate: dayOf(start),
  purpose,
  attachment: SAMPLE_PDF,
  ...more,
})

/**
 * Takes the request day from `at`, so that the form and the time of filing agree.
 */
const apply = (who: Employee, form: ReturnType<typeof request>, at: Date) => file(sealProcess, who, { ...form, applyDate: dayOf(at) }, at)

const PAST: [sealType: string, purpose: string][] = [
  ['contract', '云服务器年度续费合同'],
  ['company', '应用商店资质材料'],
  ['contract', '外包测试合同'],
  ['company', '开具工作证明'],
]

export function seedSeals(): void {
  const keeper = employeeByAccount('admin')!

  const waiting: [employeeNo: string, minutes: number, form: ReturnType<typeof request>][] = [
    ['E1008', 35, request('contract', workday(1), '滨海软件园二期合作协议，一式三份')],
    ['E1009', 180, request('company', workday(2), '设计比赛报名表')],
    // Money needs a word from the manager.
    ['E1010', 420, request('finance', workday(3), '测试设备付款申请', { remark: '供应商要求周五前付款' })],
    ['E1011', 1500, request('contract', workday(4), '产品发布会场地合同', { returnDate: dayOf(workday(6)) })],
  ]
  for (const [employeeNo, minutes, form] of waiting)
    apply(person(employeeNo), form, minutesAgo(minutes))

  const vague = apply(lin, request('company', workday(5), '盖章', { attachment: '' }), minutesAgo(2900))
  // The minutes count back from now, so the filing at 2900 comes before this reply at 2500.
  settle(vague, manager, 'rebut', minutesAgo(2500), '请写明是哪份文件，并附上原文。')
  const atKeeper = apply(lin, request('contract', workday(1), '无障碍测试服务合同'), minutesAgo(1700))
  settle(atKeeper, manager, 'agree', minutesAgo(1400))
  const refused = apply(lin, request('finance', workday(-20), '团队聚餐发票'), minutesAgo(31_000))
  settle(refused, manager, 'reject', minutesAgo(30_500), '发票由财务部统一盖章。')

  // More than a page of them in one year.
  const lastYear = new Date().getFullYear() - 1
  for (const [year, count] of [[lastYear, 12], [lastYear - 1, 2]]) {
    for (let index = 0; index < count; index++) {
      // Month 1 is February, as `Date` counts months from 0.
      const day = workday(index * 25, new Date(year, 1, 10, 9))
      // Goes round the four samples: index 5 takes entry 1, since 5 % 4 is 1.
      const [sealType, purpose] = PAST[index % PAST.length]
      // The offsets -2820, -1200 and 60 keep the steps in order around `day`: filed and agreed
      // before it, sealed after it.
      const appId = apply(lin, request(sealType, day, purpose), later(day, -2820))
      settle(appId, manager, 'agree', later(day, -1200))
      settle(appId, keeper, 'confirm', later(day, 60))
    }
  }

  saveDraft(sealProcess, manager, request('contract', workday(3), '办公室租赁合同', { attachment: `${SAMPLE_PDF},${SAMPLE_PICTURE}` }))
}
