/*
 * Drives the overtime batch page as two people, each in a page of their own: an employee who files
 * a batch and a manager who corrects or returns it. The first test builds its batch through the
 * form, the second seeds one through the API with `post` and starts from its return. Both run as
 * one long sequence, so each step relies on the lines and totals left by the step before. Refusals
 * are staged with `refuse` on a URL pattern and must be lifted with `unroute` before the real
 * server can answer again.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, post, refuse, tab } from './requestPages'

const YEAR = new Date().getFullYear() + 2
/**
 * `day` is glued behind a 1, so `evening(1, ...)` falls on 05-11 and `evening(2, ...)` on 05-12. A
 * single digit is all it can take: 12 would give 05-112, which is no date.
 */
const evening = (day: number, otStartTime: string, otEndTime: string) =>
  ({ shiftDate: `${YEAR}-05-1${day}`, otStartTime, otEndTime, otApplyOptions: 'pay' })

/** The list of overtime, and the form that slides over it. */
const lines = (page: Page) => onTop(page).locator('.lines')
/**
 * Counts a popup only while it is visible, so `toHaveCount(0)` on this locator means the form has
 * closed, even if its element stays in the DOM.
 */
const form = (page: Page) => page.locator('.van-popup--top').filter({ visible: true })
/**
 * Resolves when the tap is done, not when the line is stored. Callers have to wait for a request,
 * a dialog or a new total themselves.
 */
const save = (page: Page) => form(page).getByRole('button', { name: '保存' }).tap()

test('a batch grows line by line, is put right by the team lead, and both see it', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  // The clock makes the remark unique to this run, so finding it later on either page proves that
  // this very batch is shown.
  const remark = `盘点 ${Date.now()}`
  await openAs(employee, 'employee', '/pages/clotbatch/clotbatch')
  await onTop(employee).getByPlaceholder('请填写加班事由').fill(remark)
  await button(employee, '提交').tap()
  await expect(employee.getByText('请先添加加班明细')).toBeVisible()

  await test.step('the first line', async () => {
    await button(employee, '添加').tap()
    await save(employee)
    await expect(employee.getByText('请选择加班时间')).toBeVisible()
    await form(employee).getByText('加班时间').tap()
    // `nth` counts from zero, so this is the sixth column of the picker. Choosing 02 there and
    // leaving the others alone makes the two hours checked below.
    await form(employee).locator('.van-picker-column').nth(5).getByText('02', { exact: true }).tap()
    await form(employee).getByRole('button', { name: '确定' }).tap()
    await form(employee).getByText('加班费').tap()

    // Two message keys joined by a semicolon stand for two reasons in one refusal. The dialog has
    // to show both, in that order and apart from each other, which is why the pattern asks for
    // white space between them.
    await refuse(employee, '**/addDetail', 'clotbatch_overlap;clotbatch_wrong-hours')
    await save(employee)
    await expect(dialog(employee)).toContainText(/时间重叠\s+时数与/)
    await answer(employee, '返回')
    await employee.unroute('**/addDetail')
    // The wait is set up before the tap, since a request sent before anyone listens would be
    // missed.
    const sent = employee.waitForRequest('**/addDetail')
    await save(employee)
    expect((await sent).postDataJSON()).toMatchObject({ otHours: '2.00', otApplyOptions: 'pay', bizTypeKey: 'OT', employeeName: '林晓雨' })
    await expect(lines(employee)).toContainText('总时数 : 2.00')
  })

  await test.step('the next one begins where the last one was, and the server tells that they overlap', async () => {
    await button(employee, '添加').tap()
    // No wheel is turned this time: the proposed time is simply confirmed. It takes the total from
    // 2.00 to 4.00, and saving goes through although the lines overlap, because that is found out
    // when the batch is submitted.
    await form(employee).getByText('加班时间').tap()
    await form(employee).getByRole('button', { name: '确定' }).tap()
    await save(employee)
    await expect(lines(employee)).toContainText('总时数 : 4.00')
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    await expect(dialog(employee)).toContainText('部分明细有问题')
    await answer(employee, '返回')
    // Each line of the overlapping pair carries the message, hence two. Deleting either one
    // settles it and takes the total back to 2.00.
    await expect(lines(employee).getByText('与另一条明细的时间重叠')).toHaveCount(2)
    await lines(employee).getByRole('button', { name: '删除' }).first().tap()
    await answer(employee, '确定')
    await expect(lines(employee)).toContainText('总时数 : 2.00')
  })

  await button(employee, '提交').tap()
  await answer(employee, '确定')
  await answer(employee, '查看详情')
  await expect(onTop(employee).getByText(remark)).toBeVisible()
  await expect(lines(employee).locator('article')).toHaveCount(1)
  // Once submitted, the line is still listed for the applicant but offers neither change nor
  // deletion.
  await expect(lines(employee).getByRole('button')).toHaveCount(0)

  await test.step('the manager corrects the hours and agrees', async () => {
    await openAs(manager, 'manager', '/pages/clotbatch/clotbatch')
    await tab(manager, '审批').last().tap()
    await card(manager, '林晓雨').first().getByRole('button').first().tap()
    await expect(onTop(manager).getByText(remark)).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('少算半小时')
    await expect(button(manager, '添加')).toHaveCount(0)

    // Here the refusal hits the loading of the line, before there is anything to edit. The reason
    // must appear and no form may be left open behind it.
    await refuse(manager, '**/findDetailInfo?*', 'workflow_not-allowed')
    await lines(manager).getByRole('button', { name: '修改' }).tap()
    await expect(dialog(manager)).toContainText('当前状态不能进行此操作')
    await answer(manager, '返回')
    await expect(form(manager)).toHaveCount(0)
    await manager.unroute('**/findDetailInfo?*')

    await lines(manager).getByRole('button', { name: '修改' }).tap()
    const hours = form(manager).getByRole('textbox', { name: '加班时数' })
    // More hours than a day has are cut down to 24 in the field itself, before anything is saved.
    await hours.fill('30')
    await expect(hours).toHaveValue('24')
    // Going back closes the form and discards the 24. The line is then opened afresh, and 1.5 is
    // the value that gets saved, shown as 1.50 in the total.
    await manager.goBack()
    await expect(form(manager)).toHaveCount(0)
    await lines(manager).getByRole('button', { name: '修改' }).tap()
    await hours.fill('1.5')
    await save(manager)
    await expect(lines(manager)).toContainText('总时数 : 1.50')
    await button(manager, '同意').tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已同意')
  })

  await employee.reload()
  await expect(onTop(employee).getByText('批量加班 (1.5小时)')).toBeVisible()
  await expect(onTop(employee).getByText('少算半小时')).toBeVisible()
  // A submitted batch takes its lines with it, so a new one starts at 0.00.
  await employee.goto('/#/pages/clotbatch/clotbatch')
  await expect(lines(employee)).toContainText('总时数 : 0.00')
})

test('a batch that came back can be changed line by line, but not sent empty', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  await openAs(employee, 'employee')
  // Posted one after the other so that their order is fixed: two hours first, then three. Deleting
  // the first line later therefore leaves 3.00 of 5.00.
  for (const line of [evening(1, '18:00', '20:00'), evening(2, '18:00', '21:00')])
    await post(employee, '/biz/mbClOtBatch/addDetail', line)
  // The body names no lines. The batch is made of those added before, so the `addDetail` calls
  // have to come first.
  const { data: appId } = await post(employee, '/biz/mbClOtBatch/submitApply', { batchNumber: `B${Date.now()}`, remark: '搬家' })
  await openAs(manager, 'manager')
  await post(manager, '/biz/mbClOtBatch/rebut', { appId, wfTaskComment: '请核对' })

  await employee.goto('/#/pages/clotbatch/clotbatch')
  await tab(employee, '我的申请').tap()
  await button(employee, String(new Date().getFullYear())).tap()
  await onTop(employee).locator('.row', { hasText: '已退回' }).first().tap()
  await expect(onTop(employee).getByText('请核对')).toBeVisible()
  await expect(button(employee, '添加')).toHaveCount(0)

  await test.step('a line that cannot be deleted says why', async () => {
    await refuse(employee, '**/deleteDetail?*', 'workflow_not-allowed;clotbatch_last-line')
    await lines(employee).getByRole('button', { name: '删除' }).first().tap()
    await answer(employee, '确定')
    await expect(dialog(employee)).toContainText(/当前状态不能进行此操作\s+至少保留一条/)
    await answer(employee, '返回')
    await employee.unroute('**/deleteDetail?*')
  })

  await lines(employee).getByRole('button', { name: '删除' }).first().tap()
  await answer(employee, '确定')
  await expect(lines(employee)).toContainText('总时数 : 3.00')
  const sent = employee.waitForRequest('**/reApply')
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  const body = (await sent).postDataJSON()
  // `toMatchObject` ignores surplus fields, so the number of keys is checked as well. A field
  // added to or dropped from the request fails here.
  expect(Object.keys(body)).toHaveLength(11)
  expect(body).toMatchObject({ appId, bizTypeKey: 'clOtBatch', remark: '搬家', appResult: 'UC' })
  await expect(dialog(employee)).toContainText('已重新提交')
  await answer(employee, '确定')

  // Returned a second time under the same `appId`, which puts the batch back into an editable
  // state. The employee's page learns of it through the reload.
  await post(manager, '/biz/mbClOtBatch/rebut', { appId, wfTaskComment: '仍不对' })
  await employee.reload()
  await tab(employee, '我的申请').tap()
  await button(employee, String(new Date().getFullYear())).tap()
  await onTop(employee).locator('.row', { hasText: '已退回' }).first().tap()
  // No `first()` is needed: one line is left, and Playwright would reject the tap if the locator
  // matched two.
  await lines(employee).getByRole('button', { name: '删除' }).tap()
  await answer(employee, '确定')
  await expect(lines(employee)).toContainText('总时数 : 0.00')
  await button(employee, '提交').tap()
  await expect(employee.getByText('请先添加加班明细')).toBeVisible()

  // Nothing can be added here, so it can still be taken back.
  await button(employee, '撤回').tap()
  await answer(employee, '确定')
  await expect(dialog(employee)).toContainText('申请已撤回')
})
