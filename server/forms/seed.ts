/*
 * Fills the workflow with sample applications: one team event, equipment requests that are still
 * open or sent back, and a series settled last year. Each is filed first and, where it has an
 * outcome, settled with what filing returned. The processes must have been defined by then, since
 * they are looked up by key.
 */
import type { Employee } from '../company/people'
import { dayOf } from '../kit/time'
import { processByKey } from '../workflow/process'
import { file, later, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import type { Values } from './design'
import { equipment } from './equipment'
import { teamEvent } from './teamEvent'

const colleagues = ['E1008', 'E1009', 'E1010', 'E1011'].map(person)

/**
 * Later entries win: values derived from the device replace the defaults, and those passed in
 * replace both, as with a quantity of 2 instead of 1.
 */
const device = (device: string, more: Values = {}): Values =>
  ({ purpose: 'new', quantity: '1', neededBy: `${dayOf(workday(7))} 00:00:00.0`, device, ...equipment.fillIns!.device({ device }), ...more })

/**
 * Derived values are written out, as no picker fills them here. They have to agree with the rest:
 * V105 has 80 seats, and 24 people at 200 each make 4800.
 */
const hike = (): Values => ({
  topic: '秋季徒步',
  place: 'outdoor',
  activity: 'hike',
  gear: 'shirts,first-aid',
  plan: '沿湖徒步十公里，中午野餐。',
  day: `${dayOf(workday(20))} 00:00:00.0`,
  begins: '09:00',
  venue: 'V105',
  venueName: '浦东湖畔营地',
  capacity: 80,
  people: '24',
  budget: '4800',
  meal: true,
  diets: 'vegetarian',
  priority: 3.5,
  host: 'E1010',
  hostName: '冯宇航',
  program: [{ at: '09:00', item: '集合出发', editFlag: false }, { at: '12:00', item: '野餐', editFlag: false }],
  documents: 'sample-itinerary',
  poster: 'sample-photo',
})

export function seedForms(): void {
  file(processByKey(teamEvent.key)!, person('E1010'), hike(), minutesAgo(700))

  const process = processByKey(equipment.key)!
  const ask = (who: Employee, form: Values, at: Date) => file(process, who, form, at)

  ask(colleagues[0], device('screen-27', { quantity: '2' }), minutesAgo(50))
  ask(colleagues[1], device('studio-16', { reason: '需要剪辑产品视频' }), minutesAgo(300))
  ask(lin, device('screen-27', { purpose: 'swap', oldDevice: 'SC-0417' }), minutesAgo(1300))
  const unclear = ask(lin, device('pro-14', { reason: '电脑太慢' }), minutesAgo(9000))
  settle(unclear, manager, 'rebut', minutesAgo(8000), '请说明主要用来做什么。')

  const lastYear = new Date().getFullYear() - 1
  // Month 1 is February. The first twelve requests have one applicant, and the other eleven rotate
  // among four colleagues. Adding the index gives each a different wait for its decision.
  for (let index = 0; index < 23; index++) {
    const at = workday(index * 12, new Date(lastYear, 1, 6, 10, 20))
    const applicant = index < 12 ? lin : colleagues[index % 4]
    settle(ask(applicant, device('screen-27'), at), manager, 'agree', later(at, 200 + index))
  }
}
