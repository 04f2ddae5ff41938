/*
 * Checks the schedule page in a browser: writing and changing an entry, leave beside entries in
 * month and week view, and entries written by others. Where a certain day is needed, it is put
 * into localStorage before the page is opened, and the page starts on it. Failed requests are
 * simulated by routes that are removed, or run out, before the retry.
 */
import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, dialog, post, refuse } from './requestPages'

/**
 * Three years ahead, so the fixed dates below never fall on today or in the current month.
 */
const YEAR = new Date().getFullYear() + 3

test('an entry is written, changed and shown on its day', async ({ page }) => {
  await openAs(page, 'second')
  // The app has to be open first, because localStorage belongs to its origin.
  await page.evaluate(targetDate => localStorage.schedule = JSON.stringify({ targetDate }), `${YEAR}-12-31`)
  const asked = page.waitForRequest(request => request.url().includes(`startDate=${YEAR}-12-01`))
  await page.goto('/#/pages/schedule/schedule')
  // December is the edge case, as the range ends at midnight on the first day of the next month.
  // For 2030 it runs from 2030-12-01 to 2031-01-01 00:00:00.0. The end is compared decoded because
  // of its space and colons.
  expect(decodeURIComponent((await asked).url())).toContain(`endDate=${YEAR + 1}-01-01 00:00:00.0`)
  await expect(button(page, `${YEAR}-12-31`)).toHaveAttribute('aria-pressed', 'true')

  await button(page, '新建日程').tap()
  await button(page, '保存').tap()
  await expect(dialog(page)).toContainText('请选择接收人')
  await answer(page, '返回')
  const title = onTop(page).getByRole('textbox', { name: '请输入标题' })
  await title.fill('年终会议')
  await onTop(page).getByRole('radio', { name: '紧急', exact: true }).tap()
  await button(page, '添加人员').tap()
  await onTop(page).getByRole('checkbox').first().tap()
  await button(page, /^确定/).tap()
  // Choosing people leads away from the editor, and the title typed before must survive that.
  await expect(title).toHaveValue('年终会议')
  await onTop(page).getByRole('checkbox', { name: '短信' }).tap()
  await onTop(page).getByRole('checkbox', { name: '开始前提醒' }).tap()

  await test.step('a refused entry stays in the editor', async () => {
    await refuse(page, '**/addDaily', 'schedule_no-time')
    await button(page, '保存').tap()
    await answer(page, '确定')
    await expect(dialog(page)).toContainText('请选择开始和结束时间')
    await answer(page, '返回')
    await expect(title).toHaveValue('年终会议')
    // Without this the next save would be refused as well.
    await page.unroute('**/addDaily')
  })

  const sent = page.waitForRequest('**/addDaily')
  await button(page, '保存').tap()
  await answer(page, '确定')
  // No time was picked, so the entry covers the whole chosen day, from 00:00 to 23:59.
  expect((await sent).postDataJSON()).toMatchObject({
    sTypeKey: 'meeting', reminderMethod: 2, beforeRemind: ':', endRemind: '', createrNo: 'E1003',
    startDatetime: `${YEAR}-12-31 00:00:00.0`, endDatetime: `${YEAR}-12-31 23:59:00.0`,
  })
  await expect(button(page, `${YEAR}-12-31`).locator('.rc')).toBeVisible()

  await onTop(page).getByRole('button', { name: '年终会议' }).tap()
  await expect(onTop(page).getByRole('checkbox', { name: '短信' })).toBeChecked()
  await title.fill('年终总结会')
  await button(page, '保存').tap()
  await answer(page, '确定')
  await expect(onTop(page).getByRole('button', { name: '年终总结会' })).toBeVisible()
})

test('leave and overtime stand beside the entries, and the week leads back to its month', async ({ page }) => {
  await openAs(page, 'employee', '/pages/schedule/schedule')
  const leave = onTop(page).locator('.grid button', { has: page.locator('.xj') }).first()
  // Early in a month all leave lies in the one before.
  await expect(async () => {
    // count() does not wait, so the check below gives the month a second to load. If it fails, the
    // block runs again and may step back one more month.
    if (await leave.count() === 0)
      await button(page, '上一月').tap()
    await expect(leave).toBeVisible({ timeout: 1000 })
  }).toPass()
  await leave.tap()
  const row = onTop(page).locator('li', { hasText: /年假|调休|病假/ })
  await expect(row).toBeVisible()
  // A row of leave has no button, so unlike an entry it cannot be opened.
  await expect(row.getByRole('button')).toHaveCount(0)

  await button(page, '整月').tap()
  // A week is 7 cells and a month 42, six full weeks. Tapping a day in the week brings the month
  // back.
  await expect(onTop(page).locator('.grid button')).toHaveCount(7)
  await onTop(page).locator('.grid .today').tap()
  await expect(onTop(page).locator('.grid button')).toHaveCount(42)
  await expect(onTop(page).locator('.today')).toHaveAttribute('aria-pressed', 'true')
})

test('what somebody else wrote opens to be read, and a day that did not come is asked for again', async ({ page }) => {
  const day = `${YEAR}-05-04`
  await openAs(page, 'manager')
  // Posted while the manager is signed in, for E1001, who then opens it as the employee.
  await post(page, '/biz/schedDaily/addDaily', {
    sTypeKey: 'meeting', schedTitle: '季度会', startDatetime: `${day} 09:00:00.0`, endDatetime: `${day} 10:00:00.0`, acceptNo: 'E1001', urgentKey: 'urgent',
  })
  await openAs(page, 'employee')
  await page.evaluate(targetDate => localStorage.schedule = JSON.stringify({ targetDate }), day)
  await page.route(/mbfindListView|findByDate/, route => route.abort())
  await page.goto('/#/pages/schedule/schedule')
  const retries = button(page, '没有加载成功，点按重试')
  // Two queries fail, and each has its own retry. The locator is evaluated anew at each use, so
  // after the first retry a single button is left and the plain tap below is unambiguous.
  await expect(retries).toHaveCount(2)
  await page.unroute(/mbfindListView|findByDate/)
  await retries.last().tap()
  await expect(retries).toHaveCount(1)
  await retries.tap()

  await onTop(page).getByRole('button', { name: '季度会' }).tap()
  await expect(onTop(page).getByText('紧急', { exact: true })).toBeVisible()
  await expect(onTop(page).getByText('林晓雨')).toBeVisible()
  // Somebody else's entry has no 保存, so it can be read but not changed.
  await expect(button(page, '保存')).toHaveCount(0)
  await page.goBack()

  await test.step('so are the levels of urgency, without which nothing can be saved', async () => {
    // Only the first request for the levels fails; the retry gets all three.
    await page.route('**/selectUrgent', route => route.abort(), { times: 1 })
    await button(page, '新建日程').tap()
    await retries.tap()
    await expect(onTop(page).getByRole('radio')).toHaveCount(3)
  })
})
