/*
 * Fills the workflow with sample car requests: some wait for the manager, one is sent back, some
 * have reached the director, one has passed both for a bus, and the rest are finished or refused.
 * A short tuple describes each trip, form expands it to a full form, and apply files it and gives
 * the id that settle needs. Decisions must follow in the order of the nodes.
 */
import type { Employee } from '../company/people'
import { dayOf } from '../kit/time'
import { director, file, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { type CarForm, carProcess } from './process'

/**
 * minutes says how long ago the request was filed, and day is the day of departure.
 */
type Trip = [who: Employee, minutes: number, day: Date, destination: string, reason: string, more?: Partial<CarForm>]

/**
 * The extra fields are spread last, so they win over the defaults: an outing can raise the 2
 * passengers to 14.
 */
const form = ([who, , day, destination, reason, more]: Trip): CarForm => ({
  EMPLOYEE_NO: who.employeeNo,
  CAR_GROUP: '移动组',
  CAR_APPLY_TELEPHONE: '13800138000',
  CAR_DESTINATION: destination,
  CAR_PLACE_OF_DEPT: '公司东门',
  CAR_DEPT_TIME: `${dayOf(day)} 09:30:00.0`,
  CAR_RTN_FACTORY_TIME: `${dayOf(day)} 17:00:00.0`,
  CAR_WAIT: '1',
  CAR_WAIT_DATE: '',
  CAR_RIDE_NUMBER: '2',
  CAR_RIDE_NAME: who.name[0],
  CAR_RIDE_TELEPHONE: '13800138000',
  CAR_APPLY_REASON: reason,
  REMARK: '',
  CC_EMPLOYEE_NOS: '',
  ...more,
})

const apply = (trip: Trip) => file(carProcess, trip[0], form(trip), minutesAgo(trip[1]))

/**
 * A return on another day than the departure makes the leader's approval need an opinion.
 */
const overnight = (offset: number): Partial<CarForm> => ({ CAR_RTN_FACTORY_TIME: `${dayOf(workday(offset))} 20:00:00.0` })

/** What waits for the manager. */
const waiting = (): Trip[] => [
  [person('E1011'), 25, workday(1), '滨海软件园', '客户需求评审'],
  [person('E1008'), 110, workday(2), '高铁南站', '接外地同事', { CAR_WAIT: '0', CAR_RIDE_NUMBER: '1' }],
  [person('E1009'), 170, workday(4), '城西设计中心', '参加设计展', { CAR_RIDE_NUMBER: '3' }],
  [person('E1010'), 350, workday(5), '国际机场', '送测试设备'],
  [person('E1011'), 640, workday(7), '会展中心', '产品发布会布展', { CAR_RIDE_NUMBER: '12', CAR_RIDE_NAME: '移动组全体' }],
  [person('E1008'), 1300, workday(8), '临江市', '客户现场部署', overnight(11)],
  [person('E1009'), 1650, workday(10), '印刷厂', '确认宣传册打样'],
  [person('E1010'), 2300, workday(-3), '维修中心', '送修手机'],
  [person('E1011'), 2700, workday(12), '科技馆', '团队参观', { CAR_RIDE_NUMBER: '9' }],
  [person('E1008'), 3400, workday(13), '软件学院', '校园宣讲'],
  [person('E1010'), 4100, workday(15), '客户服务中心', '用户访谈'],
  [lin, 560, workday(6), '高新区政务中心', '提交应用备案材料'],
]

export function seedCars(): void {
  // These cover the leader's rules: 12 or 9 passengers cannot be approved from the list, the
  // overnight trip needs an opinion, and the one whose day has passed can no longer be agreed to.
  waiting().forEach(apply)

  const unclear = apply([lin, 3000, workday(9), '市区', '办事'])
  settle(unclear, manager, 'rebut', minutesAgo(2600), '请写明具体地址和联系人。')

  const atDirector: Trip[] = [
    [lin, 4000, workday(11), '北湾科技园', '拜访合作伙伴'],
    [person('E1009'), 1900, workday(3), '摄影棚', '拍摄产品图片'],
    [person('E1010'), 800, workday(4), '检测中心', '设备送检'],
  ]
  // The manager agrees 300 minutes after the filing, 1900 becoming 1600 minutes ago, so each trip
  // here must have been filed longer ago than that.
  for (const trip of atDirector)
    settle(apply(trip), manager, 'agree', minutesAgo(trip[1] - 300))

  // Waits for whoever of the car pool has time first.
  const outing = apply([lin, 7000, workday(21), '云山营地', '移动组团建', { CAR_RIDE_NUMBER: '14', CAR_RIDE_NAME: '移动组全体' }])
  settle(outing, manager, 'agree', minutesAgo(6500), '大家玩得开心！')
  // With 14 passengers the pool's condition holds, so two approvals do not finish this request.
  settle(outing, director, 'agree', minutesAgo(5000))

  const past: [days: number, destination: string, reason: string][] = [
    [12, '滨海软件园', '项目验收'],
    [40, '国际机场', '接客户'],
    [75, '会展中心', '参加行业大会'],
  ]
  // For 12 days the filing lies 15 days back, which is 21600 minutes; the manager agrees 90
  // minutes after it and the director 400.
  for (const [days, destination, reason] of past) {
    const appId = apply([lin, (days + 3) * 1440, workday(-days), destination, reason])
    settle(appId, manager, 'agree', minutesAgo((days + 3) * 1440 - 90))
    settle(appId, director, 'agree', minutesAgo((days + 3) * 1440 - 400))
  }

  const refused = apply([lin, 20_000, workday(-10), '购物中心', '采购零食'])
  // The refusal comes 500 minutes after the filing.
  settle(refused, manager, 'reject', minutesAgo(19_500), '可以请行政部统一采购。')
}
