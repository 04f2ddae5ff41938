/*
 * Describes the form as plain data plus a few functions that get the applicant or the answers
 * handed in. The model names tie it together: each field stores its answer under its model, and
 * the tables and the summary pick answers by the same name, so a rename has to reach all of them.
 */
import { leaderOf } from '../workflow/approvers'
import type { Design } from './design'

/** A small form for the reception, which keeps the visit and the guest in tables of their own. */
export const visitor: Design = {
  key: 'visitor',
  name: ['访客登记', 'Visitors'],
  remarks: ['为来访客人登记', 'Announce a guest'],
  icon: 'visitor',
  fields: say => [
    { type: 'input', model: 'guest', title: say('访客姓名', 'Guest'), hint: say('请输入', 'Full name'), beside: true, required: true },
    { type: 'input', model: 'phone', title: say('手机号', 'Mobile'), hint: say('请输入', 'Eleven digits'), beside: true, required: true, options: { dataType: 'phone' }, rules: [{ validatorType: 'phone', message: say('请输入正确的手机号', 'please enter a mobile number') }] },
    { type: 'date', model: 'day', title: say('来访日期', 'Day'), hint: say('请选择', 'Choose one'), beside: true, required: true, options: { type: 'date', format: 'yyyy-MM-dd' } },
    { type: 'textarea', model: 'purpose', title: say('来访事由', 'Purpose'), hint: say('请输入', 'What brings them here') },
  ],
  tables: { visit: ['day', 'purpose'], visit_guest: ['guest', 'phone'] },
  tabs: ['myapprove', 'apply'],
  workinfoCard: false,
  nodes: [{ key: 'leader', name: ['直属上级审批', 'Team lead'], approvers: applicant => [leaderOf(applicant)] }],
  // A missing answer becomes an empty text instead of "undefined", and a day with a time behind
  // it, such as "2025-03-03T00:00", is cut to "2025-03-03".
  summary: ({ guest, day }, say) => [[say('访客', 'Guest'), String(guest ?? '')], [say('日期', 'Day'), String(day ?? '').slice(0, 10)]],
}
