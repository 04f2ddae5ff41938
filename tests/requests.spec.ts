/*
 * Exercises leave, car and overtime requests together with the lists in which they are approved.
 * Most tests put a request or draft on the server with post, then open the page and work on it as
 * a user would, often with an approver in a second browser context. Requests are refused, held
 * back or counted in the browser to see what the page does on failures, repeated taps and steps
 * back. Leave is recognised by the Monday it falls on, so a week number should not be used by two
 * tests.
 */
import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

// Leave is filed for years without sample data, each test in weeks of its own.
const YEAR = new Date().getFullYear() + 2

/** The Monday of a week of that year. */
function monday(week: number): string {
  // 4 January lies in the first ISO week, so week 0 starts there. Days past the end of a month
  // roll over: week 6 gives 4 + 42 = 46 January, which is 15 February.
  const date = new Date(Date.UTC(YEAR, 0, 4 + week * 7))
  // Goes back to the Monday: getUTCDay() is 1 on a Monday, which gives 0 days, and 0 on a Sunday,
  // which gives 6. UTC is used throughout, so the time zone of the machine cannot shift the date.
  date.setUTCDate(date.getUTCDate() - (date.getUTCDay() + 6) % 7)
  return date.toISOString().slice(0, 10)
}

/**
 * A leave of one working day. What is given in more comes last and therefore replaces the
 * defaults, as leaveCode 'PL' does.
 */
const leaveIn = (week: number, more = {}) =>
  ({ leaveCode: 'AL', startDate: `${monday(week)} 09:00:00.0`, endDate: `${monday(week)} 18:00:00.0`, ...more })

test('a leave is asked for, approved, and taken from the balance', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  await openAs(employee, 'employee')
  // The draft must be stored before the page is opened, as the form is filled from it.
  await post(employee, '/biz/Leave/tempSave', leaveIn(6, { attachment: 'sample-photo' }))
  await employee.goto('/#/pages/leave/leave')

  const balance = onTop(employee).locator('.balance strong')
  await expect(onTop(employee).locator('.period strong')).toHaveText('1天')
  // parseFloat stops at the first character that is not part of the number, so '10天' gives 10.
  const before = Number.parseFloat(await balance.innerText())

  await test.step('what was typed outlives a look at the balance', async () => {
    await onTop(employee).getByPlaceholder('请填写请假事由').fill('看海')
    await tab(employee, '余额').tap()
    await expect(onTop(employee).getByRole('heading', { name: '年假' })).toBeVisible()
    await tab(employee, '申请').first().tap()
    await expect(onTop(employee).getByPlaceholder('请填写请假事由')).toHaveValue('看海')
  })

  await test.step('two taps send it once', async () => {
    let sent = 0
    // Number turns the comparison into 1 or 0, so sent counts the submissions.
    employee.on('request', request => sent += Number(request.url().endsWith('/mbSubmitApply')))
    // Both clicks happen in one call inside the page, with no time to redraw between them. Two
    // taps from the test would leave the page time to react to the first.
    await button(employee, '提交').evaluate((submit: HTMLElement) => (submit.click(), submit.click()))
    await expect(employee.getByRole('dialog')).toHaveCount(1)
    await dialog(employee).getByRole('button', { name: '确定' }).evaluate((ok: HTMLElement) => (ok.click(), ok.click()))
    await expect(dialog(employee)).toContainText('年假')
    // Read after the result has appeared, when a second request would have been started too.
    expect(sent).toBe(1)
    await answer(employee, '查看详情')
    await expect(onTop(employee).getByText('看海')).toBeVisible()
  })

  await test.step('the manager writes an opinion, looks at the picture and agrees', async () => {
    await openAs(manager, 'manager', '/pages/myApproval/myApproval')
    await card(manager, monday(6)).getByRole('button').first().tap()
    const opinion = onTop(manager).getByPlaceholder('填写审批意见')
    await opinion.fill('玩得开心')
    await onTop(manager).getByRole('button', { name: /现场照片/ }).first().tap()
    await expect(manager.locator('.van-image-preview')).toBeVisible()
    // The step back has to close the picture and not the page under it, or the opinion would be
    // lost.
    await manager.goBack()
    await expect(manager.locator('.van-image-preview')).toBeHidden()
    await expect(opinion).toHaveValue('玩得开心')
    await button(manager, '同意').tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已同意')
    await answer(manager, '确定')
    await expect(onTop(manager).getByRole('tab', { name: /待处理/ })).toBeVisible()
    await expect(card(manager, monday(6))).toHaveCount(0)
  })

  await employee.reload()
  await expect(onTop(employee).getByText('玩得开心')).toBeVisible()
  await expect(onTop(employee).getByText('已通过')).toBeVisible()
  // A new draft for another week makes the form show the balance again.
  await post(employee, '/biz/Leave/tempSave', leaveIn(7))
  await employee.goto('/#/pages/leave/leave')
  // One day has been used: a balance of 10 before must now read 9天. The locator finds the new
  // element although the page has changed since.
  await expect(balance).toHaveText(`${before - 1}天`)
})

test('a leave that came back says why, and is sent again', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  await openAs(employee, 'employee')
  const { data } = await post(employee, '/biz/mbLeave/mbSubmitApply', leaveIn(10, { remark: '有事' }))

  await openAs(manager, 'manager', '/pages/leave/leave')
  await tab(manager, '审批').last().tap()
  await card(manager, monday(10)).getByRole('button').first().tap()
  await onTop(manager).getByPlaceholder('填写审批意见').fill('请写明事由')
  await button(manager, '更多').tap()
  await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已退回')
  await answer(manager, '确定')
  await expect(card(manager, monday(10))).toHaveCount(0)

  await employee.goto('/#/pages/myApply/myApply')
  await card(employee, monday(10)).getByRole('button').tap()
  await expect(onTop(employee).getByText('请写明事由')).toBeVisible()
  // The returned leave is open for changes at once, without a 返回 button.
  await expect(button(employee, '返回')).toHaveCount(0)
  await onTop(employee).getByPlaceholder('请填写请假事由').fill('办理签证')

  await test.step('a refusal is shown in full and costs nothing', async () => {
    // Two codes joined by a semicolon: the dialog has to show a message for each, with white space
    // between them.
    await refuse(employee, '**/backAddApplication', 'leave_no-type;leave_overlap')
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    await expect(dialog(employee).locator('.dialog-text')).toHaveText(/请选择请假类型\s+该时间段已有请假/)
    await answer(employee, '返回')
    // The refused form keeps its text, so the same request can be sent again once the route is
    // gone.
    await expect(onTop(employee).getByPlaceholder('请填写请假事由')).toHaveValue('办理签证')
    await employee.unroute('**/backAddApplication')
  })

  const sent = employee.waitForRequest('**/backAddApplication')
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  const body = (await sent).postDataJSON()
  expect(Object.keys(body)).toHaveLength(25)
  // The same appId shows that the old application is sent again and no new one is made. The times
  // are cut from the stored dates: '09:00:00.0' becomes '09:00'.
  expect(body).toMatchObject({ appId: data.appId, remark: '办理签证', startTime: '09:00', endTime: '18:00' })
  await expect(dialog(employee)).toContainText('已重新提交')
  await answer(employee, '确定')
  await expect(card(employee, monday(10))).toContainText('审批中')
})

test('a leave under way is changed and withdrawn', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/biz/mbLeave/mbSubmitApply', leaveIn(14, { remark: '休息' }))
  await page.goto('/#/pages/leave/leave')
  await tab(page, '我的申请').tap()
  await button(page, String(YEAR)).tap()
  await onTop(page).getByRole('button', { name: monday(14) }).tap()

  const reason = onTop(page).getByPlaceholder('请填写请假事由')
  await button(page, '修改').tap()
  // This text is thrown away by 返回. The next 修改 has to start from the filed 休息.
  await reason.fill('不算数')
  await onTop(page).locator('.action-bar').getByRole('button', { name: '返回' }).tap()
  await expect(onTop(page).getByText('休息')).toBeVisible()
  await button(page, '修改').tap()
  await expect(reason).toHaveValue('休息')
  await reason.fill('远足')
  await button(page, '提交').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('修改已提交')
  await answer(page, '确定')

  // The hub shows its applications again, with the year still open.
  await onTop(page).getByRole('button', { name: monday(14) }).tap()
  await expect(onTop(page).getByText('远足')).toBeVisible()
  // The first withdrawal fails and must leave the application as it is, so that the second one can
  // succeed.
  await refuse(page, '**/mbCancel', 'workflow_not-allowed')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('当前状态不能进行此操作')
  await answer(page, '返回')
  await page.unroute('**/mbCancel')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请已撤回')
  await answer(page, '确定')
  // A withdrawn leave counts as finished and is looked for under that tab, where the year has to
  // be opened again.
  await tab(page, '已结束').tap()
  await button(page, String(YEAR)).tap()
  await expect(onTop(page).getByRole('button', { name: monday(14) })).toContainText('已撤回')
})

test('leave types that did not arrive are asked for again by a tap', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/biz/Leave/tempSave', leaveIn(18, { leaveCode: '' }))
  // The failure comes without a message code, so the page falls back on its general text.
  await page.route('**/findLeaveCode', route => route.fulfill({ json: { code: 10000, message: null } }))
  await page.goto('/#/pages/leave/leave')
  const toast = page.locator('.toast')
  await expect(toast).toHaveText('操作未成功，请稍后再试')
  // Waits for the first message to go, so that the next one can come only from the tap on the
  // field.
  await expect(toast).toBeHidden()
  await field(page, '请假类型').tap()
  await expect(toast).toBeVisible()

  // A dialog does not share the screen with an old message.
  await button(page, '提交').tap()
  await expect(dialog(page)).toBeVisible()
  // The message would also vanish by itself in time. The short limit is there to see that the
  // dialog removes it.
  await expect(toast).toBeHidden({ timeout: 1000 })
  await answer(page, '取消')

  await page.unroute('**/findLeaveCode')
  await field(page, '请假类型').tap()
  await onTop(page).getByRole('button', { name: '事假' }).tap()
  await onTop(page).getByRole('button', { name: '确定' }).tap()
  await expect(field(page, '请假类型')).toHaveValue('事假')
})

test('a car is asked for and passes two approvers, once by a detour', async ({ page: employee }) => {
  const { manager, second } = await colleagues(employee, 'manager', 'second')
  const place = `码头 ${Date.now()}`
  await openAs(employee, 'employee')
  await post(employee, '/workflow/workflowTemp/tempDeposit', {
    bizTypeKey: 'CAR',
    bizData: { CAR: { CAR_GROUP: '移动组', CAR_DEPT_TIME: `${monday(3)} 08:30:00.0`, CAR_RTN_FACTORY_TIME: `${monday(3)} 12:00:00.0`, CAR_RIDE_NUMBER: '2' } },
  })
  await employee.goto('/#/pages/car/car')
  await expect(field(employee, '用车部门')).toHaveValue('移动组')

  await button(employee, '提交').tap()
  await expect(employee.getByText('请填写申请人电话')).toBeVisible()
  await field(employee, '申请人电话').fill('13800138000')
  await field(employee, '目的地').fill(place)
  await field(employee, '出发地').fill('公司东门')
  await field(employee, '乘车人电话').fill('13800138000')
  // The unit is dropped while filling: '3人' leaves 3.
  await field(employee, '乘车人数').fill('3人')
  await expect(field(employee, '乘车人数')).toHaveValue('3')

  // The draft above was posted to the same address, so the refusal may be set only after it.
  await refuse(employee, '**/tempDeposit', 'workflow_not-allowed')
  await button(employee, '存草稿').tap()
  await expect(dialog(employee)).toContainText('当前状态不能进行此操作')
  await answer(employee, '返回')

  // The refusal of tempDeposit is still in force, so this also shows that submitting does not
  // depend on saving a draft.
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  await expect(dialog(employee)).toContainText('提交成功')
  await answer(employee, '查看详情')
  await expect(onTop(employee).getByText(place)).toBeVisible()

  await openAs(manager, 'manager', '/pages/car/car')
  // Agrees from the list without opening the car request. It runs twice, as the request returns to
  // the manager after the detour.
  const agreeFromList = async () => {
    await tab(manager, '审批').last().tap()
    await card(manager, place).getByRole('button', { name: '同意' }).tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已同意')
    await answer(manager, '确定')
    await expect(card(manager, place)).toHaveCount(0)
  }
  await agreeFromList()

  await openAs(second, 'second', '/pages/myApproval/myApproval')
  await card(second, place).getByRole('button').first().tap()
  await button(second, '更多').tap()
  await onTop(second).getByRole('menuitem', { name: '退回' }).tap()
  // The second approver chooses the step to which the request goes back, here that of the manager.
  await dialog(second).getByText('直属上级审批').tap()
  await dialog(second).getByRole('textbox').fill('需要两辆车吗？')
  // Two confirmations: the first for the chosen step and the question, the second for the return
  // itself.
  await answer(second, '确定')
  await answer(second, '确定')
  await expect(dialog(second)).toContainText('已退回')
  await answer(second, '确定')

  // The manager still stands on 审批. Going to 申请 first makes the tap in agreeFromList a real change
  // of tab.
  await tab(manager, '申请').first().tap()
  await agreeFromList()
  // This page has been open since before the manager agreed again, so it is reloaded to get the
  // request back.
  await second.reload()
  await card(second, place).getByRole('button', { name: '同意' }).tap()
  await answer(second, '确定')
  await answer(second, '确定')
  await expect(card(second, place)).toHaveCount(0)

  await employee.reload()
  await expect(onTop(employee).getByText('已通过')).toBeVisible()
  await expect(onTop(employee).getByText('需要两辆车吗？')).toBeVisible()
})

test('an approver asks again for missing buttons, and a step back while one is sent closes one page', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/biz/mbLeave/mbSubmitApply', leaveIn(30))
  await openAs(page, 'manager', '/pages/myApproval/myApproval')
  await refuse(page, '**/getMbOperationRule*', 'workflow_not-allowed')
  await card(page, monday(30)).getByRole('button').first().tap()
  await expect(page.getByText('当前状态不能进行此操作')).toBeVisible()
  // Without the rules the page cannot know what is allowed, so it offers no 同意 until they have
  // been loaded by the retry.
  await expect(button(page, '同意')).toHaveCount(0)
  await page.unroute('**/getMbOperationRule*')
  await button(page, /重试/).tap()
  await expect(button(page, '同意')).toBeVisible()

  let arrive = () => {}
  // The promise keeps the request on its way until arrive is called, so the step back falls
  // between sending and answer.
  const isBack = new Promise<void>(resolve => arrive = resolve)
  await page.route('**/back', async (route) => {
    await isBack
    await route.continue()
  })
  await onTop(page).getByPlaceholder('填写审批意见').fill('请写明事由')
  await button(page, '更多').tap()
  await onTop(page).getByRole('menuitem', { name: '退回' }).tap()
  const sent = page.waitForRequest('**/back')
  await answer(page, '确定')
  // Makes sure that the request has left the page; an earlier step back would test something else.
  await sent
  await page.goBack()
  await expect(page).toHaveURL(/myApproval/)
  arrive()
  // The result shows over the list, as the request page has been left already. Confirming it must
  // not go back once more, so the tabs of the list are checked at the end.
  await expect(dialog(page)).toContainText('已退回')
  await answer(page, '确定')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(onTop(page).getByRole('tab', { name: /待处理/ })).toBeVisible()
})

test('several requests are decided together, without those that have to be opened', async ({ page }) => {
  await openAs(page, 'employee')
  // Sent one after another and checked at once, so a request that was not accepted fails here and
  // not later in the list.
  for (const form of [leaveIn(20), leaveIn(21), leaveIn(22, { leaveCode: 'PL' })])
    expect((await post(page, '/biz/mbLeave/mbSubmitApply', form)).code).toBe(200)

  await openAs(page, 'manager', '/pages/leave/leave')
  await tab(page, '审批').last().tap()
  await button(page, '批量审批').tap()
  await button(page, '同意').tap()
  await expect(page.getByText('请先选择要审批的申请')).toBeVisible()

  const mark = (week: number) => card(page, monday(week)).getByRole('checkbox')
  await expect(mark(22)).toHaveAttribute('aria-disabled', 'true')
  // tap() normally waits for an element to be enabled, which this one never is. force skips the
  // wait, so the tap itself is shown to have no effect.
  await mark(22).tap({ force: true })
  await expect(mark(22)).not.toBeChecked()
  await mark(20).tap()
  await mark(21).tap()

  const sent = page.waitForRequest('**/batchReject')
  await button(page, '驳回').tap()
  await answer(page, '确定')
  // One pattern for each of the two marked weeks, with these four fields and no others. A third
  // entry, for week 22, would fail.
  expect((await sent).postDataJSON()).toEqual([20, 21].map(() => ({ appId: expect.any(String), bizTypeKey: 'Leave', processInstance: expect.any(String), taskId: expect.any(String) })))
  await expect(dialog(page)).toContainText('已驳回')
  await answer(page, '确定')
  await expect(card(page, monday(20))).toHaveCount(0)
  await expect(card(page, monday(21))).toHaveCount(0)

  await test.step('an opinion is asked for where it is needed', async () => {
    await card(page, monday(22)).getByRole('button').first().tap()
    // Blanks do not count as an opinion, so the rejection stops before any dialog opens.
    await onTop(page).getByPlaceholder('填写审批意见').fill('  ')
    await button(page, '驳回').tap()
    await expect(page.getByText('请填写审批意见')).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })
})

test('the shared lists are searched, filtered and grouped', async ({ page }) => {
  await openAs(page, 'manager', '/pages/myApproval/myApproval')
  // Looked up anew at each use, so it also serves for the other pages opened below.
  const rows = onTop(page).locator('article')
  await expect(rows).toHaveCount(10)
  await button(page, '加载更多').tap()
  await expect(rows).toHaveCount(20)
  await onTop(page).getByRole('searchbox').fill('国际机场')
  await onTop(page).getByRole('searchbox').press('Enter')
  await expect(rows).toHaveCount(1)

  await button(page, '按流程分组').tap()
  // The expression fits the start of the name, so text after it does not matter. Playwright
  // ignores exact when the name is an expression.
  await button(page, /^用车申请/).tap()
  await expect(rows.first()).toContainText('用车申请')
  await expect(rows.filter({ hasText: '请假' })).toHaveCount(0)

  // Groups that do not arrive leave none of the other tab.
  await page.route('**/getMbSelfAgentGroup?*', route => route.fulfill({ json: { code: 500, message: 'server_error' } }), { times: 1 })
  await onTop(page).getByText('已处理').tap()
  await expect(button(page, /没有加载成功/)).toBeVisible()
  await expect(button(page, /^用车申请/)).toHaveCount(0)
  await button(page, /没有加载成功/).tap()
  await expect(button(page, /^用车申请|^请假/).first()).toBeVisible()

  await openAs(page, 'employee', '/pages/myApply/myApply')
  await onTop(page).getByText('申请类型').tap()
  await onTop(page).getByRole('menuitem', { name: '用车申请' }).tap()
  await expect(rows.filter({ hasText: '请假' })).toHaveCount(0)
  await expect(rows.first()).toContainText('用车申请')
  // No Enter follows here: typing alone has to start the search.
  await onTop(page).getByRole('searchbox').fill('没有这样的地方')
  await expect(onTop(page).getByText('暂无数据')).toBeVisible()
  await page.getByRole('button', { name: '返回 Back' }).tap()
  await expect(page).toHaveURL(/pages\/index\/index/)
})

test('overtime waits for its draft, and what was typed outlives every look elsewhere', async ({ page }) => {
  await openAs(page, 'employee')
  await refuse(page, '**/getEmployeePeople?*', 'workflow_not-allowed')
  await page.goto('/#/pages/overtime/overtime')
  const again = button(page, /没有加载成功/)
  await expect(again).toBeVisible()
  // The form stays away until the draft has arrived, so nothing can be typed that a late draft
  // would overwrite.
  await expect(onTop(page).getByPlaceholder('请填写加班事由')).toHaveCount(0)

  // Counted from here on: the retry makes 1, and each return to 申请 adds one, which gives 2 and 3
  // in the loop.
  let drafts = 0
  page.on('request', request => drafts += Number(request.url().includes('/getEmployeePeople')))
  await page.unroute('**/getEmployeePeople?*')
  await again.tap()
  const reason = onTop(page).getByPlaceholder('请填写加班事由')
  await reason.fill('盘点')
  for (const look of [1, 2]) {
    await tab(page, '我的申请').tap()
    await tab(page, '申请').first().tap()
    await expect.poll(() => drafts).toBe(1 + look)
    // The draft was asked for again, yet it must not replace what was typed.
    await expect(reason).toHaveValue('盘点')
  }

  await button(page, '提交').tap()
  await expect(page.getByText('请选择加班时间')).toBeVisible()
  await onTop(page).getByText('加班时间').tap()
  const wheels = onTop(page).locator('.van-picker-column')
  // With the sixth wheel at 02 and the others left as they stand, the duration shown later is 2小时.
  await wheels.nth(5).getByText('02', { exact: true }).tap()
  // The hours are counted when the sheet is confirmed, so the refusal has to be in place before
  // that tap.
  await refuse(page, '**/CalculateHoursAndType?*', 'ot_no-hours')
  await button(page, '确定').last().tap()
  await onTop(page).getByText('调休').tap()

  await test.step('hours that were not counted are counted before it is sent, or nothing is', async () => {
    // Submitting tries the count again. While it is refused, the reason is shown and no
    // confirmation to send may follow.
    await button(page, '提交').tap()
    await expect(dialog(page)).toContainText('开始和结束时间相同')
    await answer(page, '返回')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.unroute('**/CalculateHoursAndType?*')
  })

  await button(page, '提交').tap()
  await expect(onTop(page).getByText('2小时')).toBeVisible()
  await answer(page, '确定')
  await answer(page, '查看详情')
  await expect(onTop(page).getByText('盘点')).toBeVisible()

  // The application is sent now, so the kept text is obsolete: the next visit loads one new draft
  // and shows an empty reason.
  drafts = 0
  await page.getByRole('button', { name: '返回 Back' }).tap()
  await expect(tab(page, '我的申请')).toHaveAttribute('aria-selected', 'true')
  await tab(page, '申请').first().tap()
  await expect(reason).toHaveValue('')
  expect(drafts).toBe(1)
})

test('a step back closes what is open over a page, and what was typed stays', async ({ page }) => {
  await openAs(page, 'employee')
  await onTop(page).getByText('加班', { exact: true }).tap()
  await field(page, '加班事由').fill('上线')
  for (const label of ['加班时间', '加班类型']) {
    await onTop(page).getByText(label, { exact: true }).tap()
    const sheet = page.locator('.van-picker').filter({ visible: true })
    await expect(sheet).toHaveCount(1)
    // The step back must be used up by the open sheet. If it closed the page instead, the typed 上线
    // would be gone.
    await page.goBack()
    await expect(sheet).toHaveCount(0)
  }
  await expect(field(page, '加班事由')).toHaveValue('上线')

  // A made-up approval step shared by two people, whose names arrive joined by a comma. The button
  // with the first name opens the dialog.
  await page.route('**/getMbProcessApprovalDetail?*', route => route.fulfill({ json: {
    code: 200,
    data: [{ appStatus: 'processing', isMultiapprove: 1, peopleNum: 2, employeeName: '鲁大海,马骏', taskMessageUuid: 'shared' }],
  } }))
  await page.goto('/#/pages/myApply/myApply')
  await onTop(page).locator('article').first().getByRole('button').first().tap()
  // Twice, because closing by a step back must leave the history in a state from which the dialog
  // can open and close again.
  for (let openings = 0; openings < 2; openings++) {
    await onTop(page).getByRole('button', { name: '鲁大海' }).tap()
    await expect(dialog(page)).toBeVisible()
    await page.goBack()
    await expect(dialog(page)).toHaveCount(0)
  }
})

test('the wheels of a sheet come once the connection is back', async ({ page }) => {
  await openAs(page, 'employee', '/pages/leave/leave')
  await page.route('**/assets/WheelPicker*.js', route => route.abort())
  await button(page, '开始时间').tap()
  // The failed loading leaves no sign to wait for, so a fixed pause lets it happen before the
  // connection returns.
  await page.waitForTimeout(500)
  await page.unroute('**/assets/WheelPicker*.js')
  // No further tap is made: the open sheet has to fetch its wheels by itself, and 确定 is visible
  // once they are there.
  await expect(page.getByRole('button', { name: '确定' }).filter({ visible: true })).toBeVisible()
})
