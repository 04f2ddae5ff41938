/*
 * Supplies sample requests in different states: agreed, refused, sent back, kept as a draft and
 * still waiting. They go through the same process as real ones, with times counted back from now.
 * Tests rely on some of this, such as E1008 living in "east".
 */
import type { Employee } from '../company/people'
import { SAMPLE_PDF, SAMPLE_PICTURE } from '../files/samples'
import { dayOf } from '../kit/time'
import { saveDraft } from '../workflow/engine'
import { file, lin, manager, minutesAgo, person, settle, workday } from '../workflow/sample'
import { type DormitoryForm, dormitoryProcess } from './process'
import { moveIn } from './rooms'

/**
 * The form is spread last, so a request can replace the default phone number and building.
 */
const apply = (who: Employee, minutes: number, form: Partial<DormitoryForm>) =>
  file(dormitoryProcess, who, { contactk_number: '13800138000', building_key: 'east', ...form }, minutesAgo(minutes))

/**
 * Minutes in a day, because `apply` takes ages in minutes: 400 * DAY is 576000.
 */
const DAY = 1440

/**
 * The requests of `lin` run from the oldest to the newest, and each decision is dated one day
 * after its request: filed 400 days ago, agreed 399 days ago.
 */
export function seedDormitories(): void {
  const movedIn = apply(lin, 400 * DAY, { apply_type: '1', current_address: '清河路 18 号', building_key: 'lake', apply_reason: '离公司近一些' })
  settle(movedIn, manager, 'agree', minutesAgo(399 * DAY))
  const refused = apply(lin, 60 * DAY, { apply_type: '2', apply_reason: '想住高一点的楼层' })
  settle(refused, manager, 'reject', minutesAgo(59 * DAY), '目前没有空房间，下季度再看。')

  // Sent back instead of refused, so this one returns to the applicant with a question.
  const unclear = apply(lin, 3 * DAY, { apply_type: '2', building_key: 'south', apply_reason: '调换' })
  settle(unclear, manager, 'rebut', minutesAgo(2 * DAY), '请写明调换的原因。')

  // A draft skips `apply` and its defaults, so the phone number is given here, and no building is
  // chosen. The attachment shows two uuids joined by a comma.
  saveDraft(dormitoryProcess, lin, {
    apply_type: '3',
    check_out_time: dayOf(workday(40)),
    contactk_number: '13800138000',
    apply_reason: '已在附近租房',
    attachment: `${SAMPLE_PICTURE},${SAMPLE_PDF}`,
  })

  // What waits for the manager.
  apply(person('E1010'), 70, { apply_type: '1', current_address: '建设路 5 号 302 室', apply_reason: '房东收回房屋', attachment: SAMPLE_PICTURE })
  // A type 2 request, so the manager cannot agree to it without an opinion.
  apply(person('E1011'), 420, { apply_type: '2', building_key: 'south', apply_reason: '与夜班同事作息不同' })
  const leaver = person('E1008')
  // The bed is assigned directly, without a request for it, so that the move out below has one to
  // give up.
  moveIn(leaver, 'east')
  apply(leaver, 2000, { apply_type: '3', check_out_time: dayOf(workday(14)), apply_reason: '购房入住' })
}
