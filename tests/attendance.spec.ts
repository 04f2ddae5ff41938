/*
 * Drives the attendance record, and the requests that start from it, through a browser. The first
 * two tests pick a marked day with openMarked, send a request for it and come back to the record
 * to see its effect on that day. The third holds back and replaces answers to see what the
 * calendar does with them, and the last decides several requests at once. Bodies are checked on
 * the requests that the page really sends.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, refuse, tab } from './requestPages'

const RECORD = '/pages/punchCard/punchCard'
const day = (page: Page, name: string) => button(page, name)
/**
 * hasText also matches a part of the text, so the label may occur in only one entry of the list.
 */
const figure = (page: Page, label: string) => onTop(page).locator('dl > div', { hasText: label }).locator('dd')
const cards = (page: Page) => onTop(page).locator('li')

/** Opens the last marked day of the month before, which no sample request is about. */
async function openMarked(page: Page, mark: string): Promise<string> {
  const now = new Date()
  // Day 0 of a month is the last day of the one before: on 2026-05-10 this gives 2026-04-30. The
  // "sv" locale writes yyyy-MM-dd in local time, where toISOString could slip to a neighbouring
  // day. The check below uses only "2026-04" of it.
  const lastDay = new Date(now.getFullYear(), now.getMonth(), 0).toLocaleDateString('sv')
  await button(page, '上一月').tap()
  const marked = onTop(page).locator('.grid button', { has: page.locator(`.${mark}`) }).last()
  // The marks of this month stay until the others come.
  await expect(marked).toHaveAttribute('aria-label', new RegExp(`^${lastDay.slice(0, 7)}`))
  // Read only after the wait above; earlier it could be a day of the present month. The text is
  // kept because a locator is looked up anew at each use.
  const name = (await marked.getAttribute('aria-label'))!
  await marked.tap()
  // Waits until the chosen day is on screen, so that callers do not look at the cards of another
  // day.
  await expect(onTop(page).locator('h2')).toContainText(name)
  return name
}

test('a missing card is asked for from the record, agreed to, and stands in the record', async ({ page }) => {
  await openAs(page, 'employee', RECORD)
  const missing = await openMarked(page, 'jb')
  await expect(figure(page, '缺卡次数')).toHaveText('1')
  await expect(cards(page)).toHaveCount(1)

  await button(page, '申请补卡').tap()
  // The form opens with the day of the record already filled in.
  await expect(button(page, missing)).toBeVisible()
  await onTop(page).getByRole('radio', { name: '下班卡' }).tap()
  await button(page, '09:00').tap()
  // The click is made inside the page, so the row need not be in reach of a tap. The first column
  // holds the hour: 09:00 becomes 18:00, as the body sent below shows.
  await page.locator('.van-picker-column').filter({ visible: true }).first().getByText('18', { exact: true }).evaluate((row: HTMLElement) => row.click())
  await answer(page, '确定')
  await onTop(page).getByPlaceholder('请填写补卡原因').fill('<b>手机</b>没电')

  await test.step('a refusal is told in all its parts, and the form stays', async () => {
    // The message holds two keys joined by ";", and the dialog must show the text of both.
    await refuse(page, '**/addSupplementCard', 'mb-card_in-future;mb-card_asked-already')
    await button(page, '提交').tap()
    await answer(page, '确定')
    await expect(dialog(page)).toContainText('时间还没有到')
    await expect(dialog(page)).toContainText('已有相同的申请在审批中')
    await answer(page, '返回')
    // Without this the next attempt would be refused as well.
    await page.unroute('**/addSupplementCard')
  })

  // The wait starts before the tap, as a request that is already gone would be missed.
  const sent = page.waitForRequest('**/addSupplementCard')
  await button(page, '提交').tap()
  await answer(page, '确定')
  // The chosen 下班卡 goes out as "Exit", the day with midnight added, and appId is empty because the
  // request is new.
  expect((await sent).postDataJSON()).toMatchObject({ date: `${missing} 00:00:00.0`, cardTimeNew: '18:00', machine: 'Exit', appId: '', uuid: /^[\da-f]{8}-[\da-f]{4}-4/ })
  await answer(page, '查看详情')
  // The reason must appear with its tags as plain characters; if they were rendered as HTML, this
  // text would not be found.
  await expect(onTop(page).getByText('<b>手机</b>没电')).toBeVisible()

  // The manager works on a page of their own, while the employee's page is needed again at the
  // end.
  const { manager } = await colleagues(page, 'manager')
  await test.step('the manager finds it by its day', async () => {
    await openAs(manager, 'manager', '/pages/punchCard/approve')
    await tab(manager, '审批').tap()
    await onTop(manager).getByRole('searchbox').fill(missing)
    // A colleague may have forgotten a card on the same day.
    const asked = card(manager, missing).filter({ hasText: '林晓雨' })
    await expect(asked).toHaveCount(1)
    await asked.getByRole('button').first().tap()
    await button(manager, '同意').tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已同意')
    await answer(manager, '确定')
    await expect(asked).toHaveCount(0)
  })

  // Loads the record again after the approval: the day goes from one card to two, the count of
  // missing cards from 1 to 0, and the mark is gone.
  await page.goto(`/#${RECORD}`)
  await button(page, '上一月').tap()
  await day(page, missing).tap()
  await expect(cards(page)).toHaveCount(2)
  await expect(cards(page).last()).toContainText('18:00')
  await expect(figure(page, '缺卡次数')).toHaveText('0')
  await expect(day(page, missing).locator('.jb')).toHaveCount(0)
})

test('a card is moved once, and the next visit to the form has none to move', async ({ page }) => {
  await openAs(page, 'employee', RECORD)
  const late = await openMarked(page, 'kq')
  await cards(page).first().getByRole('button', { name: '修改打卡' }).tap()
  await expect(onTop(page).getByText(`${late} 09:`)).toBeVisible()
  // A moved card cannot be kept as a draft.
  await expect(button(page, '存草稿')).toHaveCount(0)

  const sent = page.waitForRequest('**/modifyStaffCard')
  await button(page, '提交').tap()
  await answer(page, '确定')
  const body = (await sent).postDataJSON()
  expect(body).toMatchObject({ date: `${late} 00:00:00.0`, time: '09:00', cardMachine: 'Entry', cardNumber: 'E1001' })
  // toMatchObject ignores additional properties, so the absence of one needs a check of its own.
  // Here the entrance is sent as cardMachine.
  expect(body).not.toHaveProperty('machine')
  await answer(page, '查看详情')

  await test.step('it is changed, and a refused change stays on screen', async () => {
    await button(page, '修改').tap()
    await onTop(page).getByPlaceholder('请填写改卡原因').fill('闸机坏了')
    await refuse(page, '**/modifyApplication', 'mb-card_no-card')
    await button(page, '提交').tap()
    await answer(page, '确定')
    await expect(dialog(page)).toContainText('提交失败')
    await answer(page, '返回')
    await page.unroute('**/modifyApplication')
    await button(page, '提交').tap()
    await answer(page, '确定')
    // The first answer confirms the sending, the second closes the dialog that follows it.
    await answer(page, '确定')
  })

  await expect(onTop(page).getByRole('tab', { name: '我的申请' })).toHaveAttribute('aria-selected', 'true')
  await tab(page, '申请').first().tap()
  // The card chosen before must not linger in the form: it asks for a new choice, and submitting
  // does not even bring up the question whether to send.
  await expect(onTop(page).getByText('请先在考勤记录中选择要修改的打卡')).toBeVisible()
  await button(page, '提交').tap()
  await expect(dialog(page)).toHaveCount(0)

  await page.goto(`/#${RECORD}`)
  await button(page, '上一月').tap()
  await day(page, late).tap()
  await expect(cards(page).first()).toContainText('改卡审批中')
  // While the change waits for approval, the card offers no button, so it cannot be moved a second
  // time.
  await expect(cards(page).first().getByRole('button')).toHaveCount(0)
})

test('the record follows the day and the month chosen last', async ({ page }) => {
  await openAs(page, 'employee', `${RECORD}?type=clockin`)
  await expect(page.getByRole('heading', { name: '打卡记录' })).toBeVisible()

  await test.step('late answers of another day and month are dropped', async () => {
    // Each entry sends one delayed answer when it is called.
    const held: (() => Promise<void>)[] = []
    const days = onTop(page).locator('.grid button:not(.outside)')
    await page.route(/attendanceScheduling|findNumberOfMissingCards/, async (route) => {
      // Only the first two requests are held; later ones reach the server, so the newer month and
      // day are answered first.
      if (held.length === 2)
        return route.continue()
      const isMonth = route.request().url().includes('firstDay')
      // A month gets a list of marked days, a day gets a summary. The shift name 夜班 is the trace
      // that a late answer would leave on screen.
      const data = isMonth ? [await days.nth(2).getAttribute('aria-label')] : { at_shift_policy_name: '夜班' }
      held.push(() => route.fulfill({ json: { code: 200, data } }))
    })
    await button(page, '上一月').tap()
    await days.first().tap()
    await expect.poll(() => held.length).toBe(2)
    await button(page, '上一月').tap()
    await days.nth(9).tap()
    await expect(onTop(page).getByText('标准班').or(onTop(page).getByText('没有排班'))).toBeVisible()
    await Promise.all(held.map(answer => answer()))
    // The absence of a text proves something only after the late answers have arrived.
    await page.waitForLoadState('networkidle')
    await expect(onTop(page).getByText('夜班')).toHaveCount(0)
  })

  await test.step('a day that does not come is asked for again, and one without a summary is empty', async () => {
    await page.route('**/attendanceScheduling**', route => route.fulfill({ json: { code: 500, message: 'server_error' } }))
    await onTop(page).locator('.grid button:not(.outside)').nth(3).tap()
    const retry = button(page, '没有加载成功，点按重试')
    await expect(retry).toBeVisible()
    // The handler registered last is asked first, so this one takes over from the failing one
    // without removing it.
    await page.route('**/attendanceScheduling**', route => route.fulfill({ json: { code: 200, data: null } }))
    await retry.tap()
    await expect(onTop(page).getByText('暂无数据')).toBeVisible()
    // Removes both handlers of this pattern. The one from the step before stays, but with two
    // answers held it lets everything through.
    await page.unroute('**/attendanceScheduling**')
  })

  await test.step('the week is the present one, and folding comes back to today', async () => {
    // The calendar still stands in an earlier month here, yet the folded week must be the one with
    // today in it.
    await button(page, '整月').tap()
    await expect(onTop(page).locator('.grid button')).toHaveCount(7)
    await expect(onTop(page).locator('[aria-pressed=true].today')).toHaveCount(1)
    await button(page, '整月').tap()
    await expect(onTop(page).locator('[aria-pressed=true].today')).toHaveCount(1)
  })
})

test('many requests are reached page by page and decided together', async ({ page }) => {
  await openAs(page, 'manager', '/pages/punchCard/awaitApprove')
  const rows = onTop(page).locator('article')
  await expect(rows).toHaveCount(10)
  await onTop(page).getByRole('button', { name: '加载更多' }).tap()
  // Index 10 is the eleventh row, which can only come from the second page.
  await expect(rows.nth(10)).toBeVisible()

  await button(page, '批量审批').tap()
  await onTop(page).getByRole('searchbox').fill('冯宇航')
  // The search narrows the batch to three rows, so choosing all must send exactly these three.
  await expect(rows).toHaveCount(3)
  await onTop(page).getByText('全选').tap()
  const sent = page.waitForRequest('**/batchReject')
  await button(page, '驳回').tap()
  await answer(page, '确定')
  const { proveApplyList } = (await sent).postDataJSON()
  expect(proveApplyList).toHaveLength(3)
  expect(proveApplyList[0]).toMatchObject({ wfTaskApproveMode: '2', isReject: 1, isBatchApprove: 1 })
  expect(proveApplyList[0]).not.toHaveProperty('appId')
  await answer(page, '确定')
  await expect(rows).toHaveCount(0)
})
