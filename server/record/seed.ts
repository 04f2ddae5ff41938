import { addDays, dayOf } from '../kit/time'
import { file, lin, manager, minutesAgo, person, settle } from '../workflow/sample'
import { recordProcess } from './process'

const field = (fieldName: string, oldValue: string, newValue: string) => ({ fieldName, oldValue, newValue })

const strengths = (day: Date, strength: string) =>
  [['description', 'skill'], ['record_date', dayOf(day)], ['strength', strength], ['weakness', '']]
    .map(([fieldName, newValue]) => ({ ppid: 0, status: 'add', fieldName, oldValue: '', newValue }))

/** What waits for the manager, and one that came back. */
export function seedRecord(): void {
  const contacts = [field('emergency_contact_name1', '林建华', '林美'), field('emergency_contact_no1', '13900139000', '13700137000')]
  file(recordProcess, person('E1009'), { groupKey: 'spouseInfo', valueList: contacts, attachment: [], remark: '父亲换了号码' }, minutesAgo(140))
  const moved = [field('address', '滨江路 18 号 3 幢 602 室', '海棠路 5 号 1201 室'), field('address_city', 'zj', 'sh')]
  file(recordProcess, person('E1010'), { groupKey: 'personInfo', valueList: moved, attachment: [], remark: '搬家' }, minutesAgo(420))
  file(recordProcess, person('E1011'), { groupKey: 'expertise-shortcomings', valueList: [strengths(addDays(new Date(), -3), 'talks')], attachment: '', remark: '' }, minutesAgo(800))

  const unclear = file(recordProcess, lin, { groupKey: 'base_info', valueList: [field('working_location', 'hq', 'south')], attachment: [], remark: '' }, minutesAgo(3000))
  settle(unclear, manager, 'rebut', minutesAgo(2500), '请写明从哪天起在深圳办公。')
}
