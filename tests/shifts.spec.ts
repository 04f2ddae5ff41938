/*
 * Covers changing one person's shift for a day and planning a month's roster, from the pick to the
 * manager's approval. Much of it concerns timing: routes hold or delay an answer while the test
 * goes on tapping, then it checks that nothing is lost, overwritten or shown under the wrong day.
 * A held answer waits for release, which the test calls once it has seen the page in its waiting
 * state. Dates are computed from the clock, and expected hours are read from the page, so the
 * tests do not depend on the month in which they run.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, post, refuse } from './requestPages'

const DAYS = '/pages/adminscheduling/adminscheduling'
const ROSTER = '/pages/adminscheduling/index'

const person = (page: Page, name: string) => onTop(page).getByRole('button', { name })
/**
 * The name must match exactly. A day's button is named by its date alone, even when its text also
 * shows a shift.
 */
const day = (page: Page, text: string) => onTop(page).getByRole('button', { name: text, exact: true })

/** The day so many days or months from now. */
function dayAhead(days: number, months = 0): string {
  const now = new Date()
  // With months given, days is a day of the month, not a distance: on 15 March 2026, dayAhead(1,
  // 2) gives 2026-05-01. Date carries any overflow, so dayAhead(1) on 31 December gives 1 January
  // of the next year.
  const date = months ? new Date(now.getFullYear(), now.getMonth() + months, days) : new Date(now.getFullYear(), now.getMonth(), now.getDate() + days)
  // Built from local parts, as toISOString would convert to UTC and could give a neighbouring day.
  // getMonth counts from 0, hence the + 1.
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('-')
}

async function choose(page: Page, name: string): Promise<void> {
  await onTop(page).getByText('请选择班次').first().tap()
  // Only the open picker counts, since other pickers may be in the document but hidden.
  await onTop(page).locator('.van-picker-column').filter({ visible: true }).getByText(name).tap()
  await onTop(page).locator('.van-picker').filter({ visible: true }).getByRole('button', { name: '确定' }).tap()
}

const chosen = (page: Page) => onTop(page).getByRole('textbox', { name: '请选择班次' })

async function sent(page: Page, path: string, send: () => Promise<void>) {
  const request = page.waitForRequest(`**/${path}`)
  await send()
  return (await request).postDataJSON()
}

test('a shift is changed for tomorrow, and the day list knows when the manager has agreed', async ({ page: admin }) => {
  const { manager } = await colleagues(admin, 'manager')
  const tomorrow = dayAhead(1)
  await openAs(admin, 'admin', DAYS)
  await button(admin, '下一日').tap()
  await expect(day(admin, tomorrow)).toBeVisible()

  await test.step('the search waits for the last of several', async () => {
    const asked: string[] = []
    // The URL is decoded because the browser percent-encodes the Chinese search text, which the
    // comparison below has in plain form.
    admin.on('request', request => request.url().includes('findAppShiftList?page=1') && asked.push(decodeURIComponent(request.url())))
    await button(admin, '更多').tap()
    await onTop(admin).getByRole('searchbox').fill('冯')
    await admin.keyboard.press('Enter')
    await onTop(admin).getByRole('searchbox').fill('冯宇')
    await admin.keyboard.press('Enter')
    await expect(person(admin, '吴俊杰')).toHaveCount(0)
    await expect(person(admin, '冯宇航')).toBeVisible()
    // A single entry means that the search for 冯 alone was never sent, though Enter was pressed
    // for it too.
    expect(asked).toEqual([expect.stringContaining(`shiftDate=${tomorrow}&content=冯宇`)])
  })

  // The day's shift is slow, and the user is not.
  let release = () => {}
  // A promise runs its executor at once, so release is already the real resolver when the route
  // begins to wait.
  const held = new Promise<void>(resolve => release = resolve)
  await admin.route('**/findAppShift?*', async (route) => {
    await held
    await route.fulfill({ json: { code: 200, data: { atPeriodName: '', shiftPolicy: 'early' } } })
  })
  await person(admin, '冯宇航').tap()
  await choose(admin, '晚班')
  // The tap comes before the current shift is known. The page has to show that it is loading and
  // open its dialog only after release, without a second tap.
  await button(admin, '提交调班').tap()
  await expect(admin.getByText('加载中')).toBeVisible()
  await expect(admin.getByRole('dialog')).toHaveCount(0)
  release()
  await expect(dialog(admin)).toBeVisible()
  // The late answer names the early shift and must not overwrite what the user has picked
  // meanwhile.
  await expect(chosen(admin)).toHaveValue('晚班')
  // oldShiftPolicy is the early value from the held answer, which is why the submission had to
  // wait for it.
  expect(await sent(admin, 'submitApply', () => answer(admin, '确定'))).toMatchObject({
    appId: '', employeeNo: 'E1004', principalEmployeeNo: 'E1010', principalEmployeeName: '冯宇航', shiftDate: tomorrow,
    shiftPolicy: 'LATE', shiftPolicyName: '晚班', oldShiftPolicy: 'early', exchangeUuid: expect.stringMatching(/^[\da-f-]{36}$/), formKey: 'appAdminscheduling',
  })
  await answer(admin, '查看详情')
  await expect(onTop(admin).getByText('-> 晚班')).toBeVisible()

  await test.step('what is sent once more is what was filed', async () => {
    await button(admin, '修改').tap()
    await button(admin, '提交').tap()
    // Nothing was edited, so shift and date must be unchanged. employeeNo now holds E1010, which
    // the first filing sent as principalEmployeeNo.
    expect(await sent(admin, 'modifyMyApply', () => answer(admin, '确定')))
      .toMatchObject({ employeeNo: 'E1010', shiftPolicy: 'LATE', shiftDate: tomorrow, templateId: 'appAdminscheduling' })
    await answer(admin, '确定')
    await expect(admin).toHaveURL(/myApply\/myApply$/)
  })

  await openAs(manager, 'manager', '/pages/myApproval/myApproval')
  await card(manager, '移动组 · 冯宇航').getByRole('button').first().tap()
  await button(manager, '同意').tap()
  // Comparing arrays checks the order of the keys as well as their names.
  expect(Object.keys(await sent(manager, 'approve', () => answer(manager, '确定'))))
    .toEqual(['processInstance', 'appId', 'wfTaskComment', 'taskId', 'templateId', 'wfTaskApproveMode', 'confirmationNote'])
  await expect(dialog(manager)).toContainText('已同意')

  await openAs(admin, 'admin', DAYS)
  await button(admin, '下一日').tap()
  // The day list shows the new shift only now that the manager has agreed.
  await expect(person(admin, '冯宇航')).toContainText('晚班')
})

test('the day list never shows one day\'s people under another', async ({ page }) => {
  await openAs(page, 'admin')
  // A roster leaves a month there.
  await page.evaluate(() => localStorage.adminscheduling = '{"targetDate":"2025-03"}')
  await page.goto(`/#${DAYS}`)
  await expect(day(page, dayAhead(0))).toBeVisible()
  // More than the first page, though it does not fill the screen.
  await expect(person(page, '蒋欣怡')).toBeAttached()

  // The previous day's list is refused, so the people shown for today have to disappear instead of
  // standing under the other date.
  await refuse(page, '**/findAppShiftList?page*', 'server_error')
  await button(page, '上一日').tap()
  await expect(person(page, '林晓雨')).toHaveCount(0)
  await page.unroute('**/findAppShiftList?page*')
  await button(page, '没有加载成功，点按重试').tap()
  await expect(person(page, '林晓雨')).toBeVisible()
})

test('a month is planned person by person, and nobody overlooks who has too few hours', async ({ page: admin }) => {
  const { manager } = await colleagues(admin, 'manager')
  // The first seven characters are the year and month, such as 2026-05 from 2026-05-01.
  const month = dayAhead(1, 2).slice(0, 7)
  await openAs(admin, 'admin')
  await post(admin, '/workflow/adminscheduling/tempDeposit', { position: 'rd-app/Product manager', month, remark: '两人轮换' })
  await admin.goto(`/#${ROSTER}`)
  // parseInt reads the leading digits and stops at the unit, so 168小时 gives 168. The figure is the
  // starting point for the later checks.
  const hours = Number.parseInt(await person(admin, '蒋欣怡').getByText('小时').innerText())
  await button(admin, '提交').tap()
  // Before any change the hours suffice. This makes the warning after the half day a result of
  // that pick.
  await expect(dialog(admin)).not.toContainText('工时不足')
  await answer(admin, '取消')

  // Some day of the first full week that is worked.
  const monday = Array.from({ length: 7 }, (_, index) => dayAhead(8 + index, 2)).find(text => new Date(`${text}T00:00`).getDay() === 1)!
  await test.step('a shift is saved as it is picked, and one that is refused goes back', async () => {
    await person(admin, '蒋欣怡').tap()
    await expect(onTop(admin).locator('[aria-pressed=true]')).toHaveCount(0)
    // monday is searched for among the 8th to the 14th, seven days in a row, so there is exactly
    // one. Its time part makes the text parse as local time; a bare date would count as UTC and
    // could give another weekday.
    await day(admin, monday).tap()
    await expect(chosen(admin)).toHaveValue('标准班')
    // The hours are slow, and the next pick does not wait for them.
    let release = () => {}
    const held = new Promise<void>(resolve => release = resolve)
    await admin.route('**/findWorkHourAll?*', async (route) => {
      await held
      await route.continue()
    })
    await choose(admin, '半天班')
    // The new shift shows on the day while the answer with the hours is still held.
    await expect(day(admin, monday)).toContainText('半天班')

    await refuse(admin, '**/addAppData', 'adminscheduling_month-closed')
    await choose(admin, '早班')
    await expect(dialog(admin)).toContainText('该月已结算')
    await answer(admin, '返回')
    // The field returns to the last shift that was saved, not to the standard one it began with.
    await expect(chosen(admin)).toHaveValue('半天班')
    release()
    // A half day takes four hours off, so 168 would become 164. The refused early shift must leave
    // no trace in the total.
    await expect(onTop(admin).getByText(`总工时: ${hours - 4}小时`)).toBeVisible()
    await admin.getByRole('button', { name: '返回 Back' }).tap()
  })

  await expect(person(admin, '蒋欣怡')).toContainText(`${hours - 4}小时`)
  await button(admin, '提交').tap()
  await expect(dialog(admin)).toContainText('工时不足，仍要提交')
  await answer(admin, '确定')
  await answer(admin, '查看详情')

  await test.step('what was picked and not sent is no part of the application', async () => {
    await button(admin, '修改').tap()
    await onTop(admin).getByRole('button', { name: '移动组 · 产品经理' }).tap()
    await admin.locator('.van-picker').filter({ visible: true }).getByText('移动组 · 交互设计师').tap()
    await admin.locator('.van-picker').filter({ visible: true }).getByRole('button', { name: '确定' }).tap()
    await expect(person(admin, '郑思涵')).toBeVisible()
    // The other position was chosen but never submitted, so going back has to show the people of
    // the filed one again.
    await button(admin, '返回').tap()
    await expect(person(admin, '蒋欣怡')).toBeVisible()
  })

  await openAs(manager, 'manager', '/pages/myApproval/myApproval')
  await card(manager, month).filter({ hasText: '产品经理' }).getByRole('button').first().tap()
  // Written before opening a person's days, so the approval body also proves that the comment
  // survives going there and back.
  await onTop(manager).getByPlaceholder('填写审批意见').fill('可以')
  await person(manager, '蒋欣怡').tap()
  await day(manager, monday).tap()
  // The manager can look at a day but gets no field for picking a shift.
  await expect(onTop(manager).getByText('请选择班次')).toHaveCount(0)
  await manager.getByRole('button', { name: '返回 Back' }).tap()
  await button(manager, '同意').tap()
  await expect(dialog(manager)).toContainText('工时不足，仍要通过')
  expect(await sent(manager, 'approve', () => answer(manager, '确定')))
    .toMatchObject({ month, position: 'rd-app/Product manager', remark: '两人轮换', wfTaskComment: '可以', taskId: expect.any(String) })
  await expect(dialog(manager)).toContainText('已同意')
})

test('a quick tap waits for the roster and its warning', async ({ page }) => {
  await openAs(page, 'admin')
  await page.route('**/findPosition*', async (route) => {
    // The delay leaves time to tap while the positions are still on their way.
    await new Promise(resolve => setTimeout(resolve, 700))
    await route.continue()
  })
  await page.route('**/getMbList', async (route) => {
    const json = await (await route.fetch()).json()
    // The real answer is kept except for the first person's hours, which are set low enough to
    // call up the warning.
    json.data.list[0].workHourAll = '8'
    await route.fulfill({ json })
  })
  const asked = page.waitForRequest('**/findPosition*')
  await page.goto(`/#${ROSTER}`)
  // Waiting for the request, not its answer, puts the tap inside the delay. The warning needs the
  // roster, so the tap has to be held until that has come.
  await asked
  await button(page, '提交').tap()
  await expect(dialog(page)).toContainText('工时不足，仍要提交')
})

test('a roster that does not come takes the former people away, and the position keeps its own name', async ({ page }) => {
  await openAs(page, 'admin')
  await page.route('**/findPosition*', async (route) => {
    const json = await (await route.fetch()).json()
    // The application's own position is taken out of the list, so its name on the edit page cannot
    // come from there.
    json.data = json.data.filter((position: { orgUnitId: string }) => position.orgUnitId !== 'rd-app/Designer')
    await route.fulfill({ json })
  })
  await page.goto('/#/pages/myApply/myApply')
  await onTop(page).getByText('移动组 · 交互设计师').tap()
  await button(page, '修改').tap()
  await expect(button(page, /移动组 · 交互设计师/)).toBeVisible()
  await expect(person(page, '郑思涵')).toBeVisible()

  await refuse(page, '**/getMbList', 'server_error')
  await button(page, /移动组 · 交互设计师/).tap()
  // Confirming the position again makes the page ask for the roster once more. That request is
  // refused, and the former people must not stay.
  await page.locator('.van-picker').filter({ visible: true }).getByRole('button', { name: '确定' }).tap()
  await expect(person(page, '郑思涵')).toHaveCount(0)
})

test('whoever steps back while a shift is being saved sees its hours', async ({ page }) => {
  await openAs(page, 'admin', ROSTER)
  await person(page, '吴俊杰').tap()
  await day(page, dayAhead(0)).tap()
  await page.route('**/addAppData', async (route) => {
    await new Promise(resolve => setTimeout(resolve, 700))
    // The save is answered here and never reaches the server.
    await route.fulfill({ json: { code: 200, data: null } })
  })
  let isSaved = false
  // The ||= keeps the flag true once the save has been answered, whatever responses come later.
  page.on('response', response => isSaved ||= response.url().endsWith('/addAppData'))
  await choose(page, '半天班')
  const asked = page.waitForRequest('**/getMbList')
  await page.goBack()
  await asked
  // Checked as soon as the roster is requested. Had the page asked before the save was answered,
  // it could have received the old hours.
  expect(isSaved).toBe(true)
})
