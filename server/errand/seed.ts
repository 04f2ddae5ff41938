/*
 * Supplies sample errands: a dozen waiting for the manager, one sent back, and agreed ones from
 * the two previous years. `form` turns a short description into the fields of the process, taking
 * address and coordinates from the map's list of places. Days and filing times are relative to the
 * present, so the samples do not grow old.
 */
import type { Employee } from '../company/people'
import { SAMPLE_PICTURE } from '../files/samples'
import { dayOf } from '../kit/time'
import { places } from '../map/places'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { errandProcess } from './process'

/**
 * A shorthand for the samples. The hours are missing because the process works them out from
 * `span`.
 */
interface Errand {
  day: Date
  span: [from: string, to: string]
  /** The beginning of the place's name. */
  to: string
  /**
   * `with` holds employee numbers joined by commas, as the form stores them.
   */
  remark: string
  with?: string
  attachment?: string
}

/**
 * `with` is a reserved word and cannot name a variable, so it is renamed while being unpacked.
 */
function form({ day, span: [outStartTime, outEndTime], to, remark, with: colleaguesNos = '', attachment = '' }: Errand) {
  // The first place whose name begins with `to` is taken, so the beginning has to be distinct. The
  // `!` expects a match: renaming a place on the map without changing it here makes the seeding
  // throw.
  const { address, longitude, latitude } = places.find(({ name }) => name.startsWith(to))!
  return { outDate: dayOf(day), outStartTime, outEndTime, outPlace: address, longitude, latitude, colleaguesNos, remark, attachment }
}

/** What waits for the manager: some to agree to at once, some to read first, and two that ask for an opinion. */
const waiting = (): [who: Employee, minutes: number, errand: Errand][] => [
  [person('E1008'), 25, { day: workday(1), span: ['09:30', '11:30'], to: '会展中心', remark: '布置展台', with: 'E1009' }],
  [person('E1009'), 70, { day: workday(1), span: ['14:00', '16:00'], to: '科技园东门', remark: '看用户怎么用新版首页' }],
  [lin, 120, { day: workday(2), span: ['10:00', '12:00'], to: '南岸客户中心', remark: '客户现场验收', with: 'E1011' }],
  [person('E1010'), 200, { day: workday(2), span: ['09:00', '14:30'], to: '科技园西门', remark: '参加开发者沙龙' }],
  [person('E1011'), 310, { day: workday(3), span: ['13:30', '15:30'], to: '市民中心', remark: '办理软件著作权登记' }],
  [person('E1008'), 480, { day: workday(-1), span: ['15:00', '17:00'], to: '南岸客户中心', remark: '客户现场紧急排障，事后补报' }],
  [person('E1009'), 700, { day: workday(4), span: ['10:00', '11:00'], to: '旧仓库书店', remark: '取设计书' }],
  [person('E1010'), 1500, { day: workday(3), span: ['09:00', '18:00'], to: '会展中心', remark: '展台值守一天', with: 'E1008,E1009' }],
  [person('E1011'), 1600, { day: workday(5), span: ['14:00', '17:00'], to: '南岸客户中心', remark: '需求评审' }],
  [person('E1008'), 1750, { day: workday(6), span: ['09:30', '10:30'], to: '码头地铁站', remark: '接应聘者' }],
  [person('E1009'), 2900, { day: workday(-3), span: ['13:00', '18:00'], to: '银杏公园', remark: '拍摄宣传照片，事后补报' }],
  [person('E1010'), 3000, { day: workday(7), span: ['16:00', '17:30'], to: '灯塔咖啡', remark: '与外包团队碰头' }],
]

/**
 * `waiting` is a function, so its days are worked out when the seeding runs and not when the
 * module loads. Its lengths cover the cases of the process: 2 hours can be agreed to from the
 * list, 5.5 have to be opened first, and 9 also need the head of department. The days before today
 * are those that want an opinion.
 */
export function seedErrands(): void {
  for (const [who, minutes, errand] of waiting())
    file(errandProcess, who, form(errand), minutesAgo(minutes))

  // Filed 5800 minutes ago and sent back 300 minutes later.
  const unclear = file(errandProcess, lin, form({ day: workday(4), span: ['13:00', '17:00'], to: '第二医院', remark: '外出', attachment: SAMPLE_PICTURE }), minutesAgo(5800))
  settle(unclear, manager, 'rebut', minutesAgo(5500), '去医院做什么？看病请走请假。')

  const thisYear = new Date().getFullYear()
  // Twelve requests for last year and two for the year before give the list by year something to
  // show, with enough in one year for several short pages.
  for (const [year, count] of [[thisYear - 1, 12], [thisYear - 2, 2]]) {
    for (let index = 0; index < count; index++) {
      // Months count from 0, so the series starts on 5 February at 09:40. The index moves it on in
      // steps of 21: 0, 21, 42 and so on.
      const filed = workday(index * 21, new Date(year, 1, 5, 9, 40))
      // Each third errand lasts 3.5 hours and the others 2. All stay below 7, so the manager's
      // decision is enough and no second step is left waiting.
      const errand = { day: workday(1, filed), span: ['14:00', index % 3 ? '16:00' : '17:30'] as [string, string], to: index % 2 ? '南岸客户中心' : '科技园东门', remark: '客户回访' }
      settle(file(errandProcess, lin, form(errand), filed), manager, 'agree', later(filed, 90))
    }
  }
}
