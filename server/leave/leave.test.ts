// @vitest-environment node
import { beforeAll, describe, expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

// A year without sample data.
const YEAR = new Date().getFullYear() + 3

/** The Monday of a week of that year. */
function monday(week: number): string {
  // 4 January lies in the first ISO week of any year, so week 0 gives that week's Monday. The
  // remainder is the number of days since Monday: 0 for a Monday, 6 for a Sunday. In 2028, 4
  // January is a Tuesday, so the result is 3 January.
  const date = new Date(Date.UTC(YEAR, 0, 4 + week * 7))
  date.setUTCDate(date.getUTCDate() - (date.getUTCDay() + 6) % 7)
  return date.toISOString().slice(0, 10)
}
/**
 * A bare day is parsed as midnight UTC and written back in UTC, so whole days can be added without
 * a clock change shifting the date.
 */
const after = (day: string, days: number) => new Date(Date.parse(day) + days * 86_400_000).toISOString().slice(0, 10)

/**
 * The days are calendar days from Monday on, so up to five of them are all working days. The tests
 * take weeks of their own, because leaves stay in place from one test to the next and would
 * overlap.
 */
const leave = (week: number, days = 1, more = {}) => ({
  leaveCode: 'AL',
  startDate: `${monday(week)} 09:00:00.0`,
  endDate: `${after(monday(week), days - 1)} 18:00:00.0`,
  remark: 'Rest',
  ...more,
})

let employee: Client
let manager: Client
let second: Client

beforeAll(async () => {
  [employee, manager, second] = await Promise.all(['employee', 'manager', 'second'].map(signIn))
})

const apply = async (form: object) => (await employee.post('/biz/mbLeave/mbSubmitApply', form)).data
/**
 * This call works out figures without saving anything, so the tests use it to look at the balance.
 * The form handed in matters just for its type and year.
 */
const figuresOf = async (form: object) => (await employee.post('/biz/Leave/getChangeDate', form)).data
const approve = (who: Client, reference: object) => who.post('/biz/mbLeave/mbApprove', reference)

describe('a leave', () => {
  it('goes from the draft to the balance', async () => {
    await employee.post('/biz/Leave/tempSave', leave(2, 2))
    const draft = (await employee.get('/biz/Leave/getLoadLeave', { bizTypeKey: 'Leave' })).data
    // The draft has a length already, but its two days are not pending until it is submitted.
    expect(draft).toMatchObject({ isOTL: 1, duration: 2, leaveTimeUnit: 'D', unApprovalLeaveDays: 0 })

    const { appId, processInstanceId } = await apply(draft)
    expect((await employee.get('/biz/Leave/getLoadLeave')).data).toMatchObject({ appId: '', startDate: '', isOTL: 0 })
    // Submitting empties the draft and makes the two days pending, while the available days stay
    // as they were. They drop by two after the approval below.
    expect(await figuresOf(leave(4))).toMatchObject({ unApprovalLeaveDays: 2, availableBalanceDays: draft.availableBalanceDays })

    const rows = (await manager.get('/biz/mbLeave/mbGetMyApproveUC')).data
    const row = rows.find((row: { appId: string }) => row.appId === appId)
    expect(row).toMatchObject({ isAgree: 1, isReject: 1, isOptionEmpty: 1, leaveCount: 2 })
    // The row from the list goes back as the reference to the task, with the opinion added.
    expect(await approve(manager, { ...row, wfTaskComment: 'Enjoy' })).toMatchObject({ code: 200, message: 'agreed' })

    expect(await taskOf(employee, { appId })).toMatchObject({ appresult: 'C', isRecall: 0, isChange: 0 })
    expect(await figuresOf(leave(4))).toMatchObject({ unApprovalLeaveDays: 0, availableBalanceDays: draft.availableBalanceDays - 2 })
    const timeline = (await employee.get('/workflow/workflow/getMbProcessApprovalDetail', { processInstanceId })).data
    expect(timeline.map((node: Record<string, string>) => [node.appStatus, node.remark])).toEqual([['start', ''], ['agree', 'Enjoy']])
  })

  // Missing type and time are reported together, but they end the check before the later rules.
  // The 26 calendar days from a Monday hold 20 working days, more than the balance allows. The
  // last case starts in week 11 and runs across week 12, so it breaks two rules at once, and the
  // keys come in the order in which check lists them.
  it.each([
    ['no type, no time', {}, 'leave_no-type;leave_no-time'],
    ['no readable time', leave(10, 1, { endDate: 'later' }), 'leave_no-time'],
    ['its end before its start', leave(10, 1, { endDate: leave(9).endDate }), 'leave_end-before-start'],
    ['a weekend', leave(10, 1, { startDate: `${after(monday(10), 5)} 09:00:00.0`, endDate: `${after(monday(10), 6)} 18:00:00.0` }), 'leave_no-working-time'],
    ['more days than are left', leave(40, 26), 'leave_balance-too-low'],
    ['days that are taken', leave(12, 1, { startDate: leave(12).startDate.replace('09:', '14:') }), 'leave_overlap'],
    ['both', leave(11, 26), 'leave_balance-too-low;leave_overlap'],
  ])('is refused with %s', async (_, form, message) => {
    // Puts a leave into week 12 for the cases about taken days. From the second case on this is
    // itself refused as an overlap, and the first one stays.
    await apply(leave(12))
    expect(await employee.post('/biz/mbLeave/mbSubmitApply', form)).toMatchObject({ code: 10000, message })
  })

  it('is decided by two when it is long, and goes back as they say', async () => {
    // Four working days are more than a manager decides alone, so the director's step follows the
    // leader's.
    const { appId, processInstanceId } = await apply(leave(20, 4))
    const reference = { appId, processInstance: processInstanceId }
    // The second approver has no say until the manager has approved, and the manager has none
    // afterwards.
    expect((await approve(second, reference)).message).toBe('workflow_not-yours')
    await approve(manager, reference)
    expect((await approve(manager, reference)).message).toBe('workflow_not-yours')

    const task = await taskOf(second, { appId })
    expect(task).toMatchObject({ isCusRebut: 1, taskDefKey: 'director' })
    const steps = (await second.get('/workflow/workflow/getRebutTaskDefKey', { processInstance: processInstanceId })).data
    // The steps to go back to are those before the current one, beginning with the application
    // itself.
    expect(steps.map((step: { taskDefKey: string }) => step.taskDefKey)).toEqual(['apply', 'leader'])
    expect((await second.post('/biz/Leave/back', { ...reference, taskDefKey: 'elsewhere' })).message).toBe('please-select-node')
    await second.post('/biz/Leave/back', { ...reference, taskDefKey: 'leader', wfTaskComment: 'Who stands in?' })
    // The leave went back to the leader, not to the applicant, so there is nothing to resubmit
    // yet.
    expect(await taskOf(employee, { appId })).toMatchObject({ isReSubmit: 0, isChange: 0 })

    // With an empty step the leave goes back to the applicant, who may now resubmit it but not
    // modify it.
    expect((await manager.post('/biz/Leave/back', { ...reference, taskDefKey: '' })).code).toBe(200)
    expect(await taskOf(employee, { appId })).toMatchObject({ isReSubmit: 1, isRecall: 1, appresult: 'UC' })
    expect((await employee.post('/biz/mbLeave/mbModifyMyApply', { ...leave(20, 4), appId })).message).toBe('workflow_not-allowed')
    // Cut to three days, the leave is no longer long. The director's step falls away, and the
    // manager's approval below completes it.
    expect((await employee.post('/biz/Leave/backAddApplication', { ...leave(20, 3), appId })).message).toBe('workflow_resubmitted')

    await approve(manager, reference)
    expect((await employee.get('/biz/Leave/getMyApply', reference)).data).toMatchObject({ duration: 3, appStatusName: '已通过' })
  })

  it('is changed until somebody has decided, and then the approver reads it anew', async () => {
    const { appId } = await apply(leave(24))
    // Keeps the task from before the change, to show that a decision on the old version is
    // refused.
    const before = await taskOf(manager, { appId })
    expect((await employee.post('/biz/mbLeave/mbModifyMyApply', { ...leave(24, 2), appId })).code).toBe(200)
    expect((await approve(manager, { appId, taskId: before.taskId })).message).toBe('workflow_already-handled')
    expect((await manager.get('/biz/Leave/getMyApproval', { appId })).data.duration).toBe(2)

    expect((await manager.post('/biz/mbLeave/mbCancel', { appId })).message).toBe('workflow_not-yours')
    expect((await employee.post('/biz/mbLeave/mbCancel', { appId })).message).toBe('workflow_withdrawn')
    expect((await approve(manager, { appId })).message).toBe('workflow_already-handled')
    // A withdrawn leave frees its days, so the same week can be applied for again, under a new
    // appId.
    expect((await apply(leave(24))).appId).not.toBe(appId)
  })

  it('without pay needs an opinion, so it is not decided from a list', async () => {
    const unpaid = await apply(leave(30, 1, { leaveCode: 'PL' }))
    const plain = await apply(leave(31))
    // With nothing in the batch that can be decided, the whole call is refused. In the mixed batch
    // below, the plain leave is rejected and the unpaid one stays open.
    expect(await manager.post('/biz/mbLeave/batchReject', [unpaid])).toMatchObject({ code: 10000, message: 'approval_opinions' })
    expect((await manager.post('/biz/mbLeave/batchReject', [plain, unpaid])).message).toBe('workflow_some-left')
    expect(await taskOf(employee, plain)).toMatchObject({ appStatus: 'Reject' })
    // An opinion of blanks counts as none.
    expect((await approve(manager, { ...unpaid, wfTaskComment: ' ' })).message).toBe('approval_opinions')
    expect((await approve(manager, { ...unpaid, wfTaskComment: 'Fine' })).code).toBe(200)
  })
})

it('lists leave by year, page by page', async () => {
  const years = (await employee.get('/biz/mbLeave/mbGetMyApplyYear', { appResult: 'C' })).data
  const applyYear = String(new Date().getFullYear() - 1)
  expect(years).toContainEqual({ applyYear })
  // Three pages of ten are asked for, so at most 30 rows come back; with a total of 27 the pages
  // would hold 10, 10 and 7. Ids that differ throughout show that no row is on two pages.
  const pages = await Promise.all([1, 2, 3].map(page => employee.get('/biz/mbLeave/mbGetMyApply', { appResult: 'C', applyYear, page, pageSize: 10 })))
  const ids = pages.flatMap(({ data }) => data.map((row: { appId: string }) => row.appId))
  expect(new Set(ids).size).toBe(ids.length)
  expect(ids.length).toBeGreaterThanOrEqual(25)
  expect(ids.length).toBe(Math.min(30, pages[0].total!))
})
