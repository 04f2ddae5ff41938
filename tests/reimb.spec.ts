/*
 * Covers expense claims from typing the lines to the decision. One claim goes through the whole
 * round of filing, return, a further receipt and approval, a second is edited and then withdrawn,
 * and a last test reads a long list of waiting claims. The totals on the screen are compared with
 * the amounts typed, and the request bodies are caught to see what is really sent. The claims are
 * found again by their amounts, such as 633.67.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, colleagues, dialog, field, tab } from './requestPages'

const HUB = '/pages/reimb/reimb'

const total = (page: Page) => onTop(page).locator('.total strong')
const table = (page: Page) => onTop(page).locator('section', { hasText: '报销明细' })

async function attach(page: Page, name: string): Promise<void> {
  // The wait is set up before the tap, so the chooser cannot open unheard.
  const chooser = page.waitForEvent('filechooser')
  await onTop(page).getByRole('button', { name: '点击上传附件' }).tap()
  await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
  await expect(onTop(page).getByText(name)).toBeVisible()
}

/**
 * Fills an expense by keyboard alone, so the form must be open already. Enter has to move the
 * focus from the amount to the category and then to the details; the typing after the first field
 * goes to whatever has the focus.
 */
async function type(page: Page, amount: string, category: string, details: string): Promise<void> {
  await field(page, '金额').pressSequentially(amount)
  await page.keyboard.press('Enter')
  await page.keyboard.type(category)
  await page.keyboard.press('Enter')
  await page.keyboard.type(details)
}

test('a claim comes back for a missing receipt, gets it, and is agreed to', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  const details = `客户拜访 ${Date.now()}`
  await openAs(employee, 'employee', HUB)

  await test.step('expenses follow each other without a tap, and so does the total', async () => {
    await button(employee, '添加费用').tap()
    // The third decimal is cut off and not rounded: 45.678 counts as 45.67, not 45.68.
    await type(employee, '45.678', '打车', details)
    // Enter in the details saves the expense and opens the next, which is why the second one is
    // typed without another tap on 添加费用.
    await employee.keyboard.press('Enter')
    await expect(total(employee)).toHaveText('45.67 元')
    await type(employee, '588', '酒店', '一晚')
    // The second expense is still open, so the claim may not go out yet. Once it is saved the
    // total is 45.67 + 588 = 633.67.
    await button(employee, '提交').tap()
    await expect(dialog(employee)).toContainText('请先保存或取消正在编辑的内容')
    await answer(employee, '返回')
    await button(employee, '保存').tap()
    await expect(total(employee)).toHaveText('633.67 元')
  })

  await test.step('a claim needs a receipt', async () => {
    await button(employee, '提交').tap()
    await expect(dialog(employee)).toContainText('请上传发票或收据')
    await answer(employee, '返回')
    await attach(employee, 'taxi.txt')
  })

  const sent = employee.waitForRequest('**/submitApply')
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  const body = (await sent).postDataJSON()
  // The number of fields is checked apart, because toMatchObject ignores additional ones. It does
  // hold the list to exactly two expenses, with amounts as text.
  expect(Object.keys(body)).toHaveLength(11)
  expect(body).toMatchObject({
    expenseTotal: '633.67',
    list: [{ expenseAmount: '45.67', reimbursementedDetail: details, isSet: false }, { expenseAmount: '588' }],
  })
  await expect(dialog(employee)).toContainText('633.67 元')
  await answer(employee, '查看详情')
  await expect(onTop(employee).getByText(details)).toBeVisible()

  await test.step('the manager asks for the other receipt', async () => {
    await openAs(manager, 'manager', HUB)
    await tab(manager, '审批').last().tap()
    await onTop(manager).locator('article', { hasText: '633.67' }).getByRole('button').first().tap()
    await expect(onTop(manager).getByText(details)).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('缺酒店发票')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已退回')
    await answer(manager, '确定')
  })

  await test.step('she adds it', async () => {
    // The page shows the details of the claim, and a reload is enough to bring the returned state
    // and the opinion.
    await employee.reload()
    await expect(onTop(employee).getByText('缺酒店发票')).toBeVisible()
    await attach(employee, 'hotel.txt')
    const resent = employee.waitForRequest('**/reimb/backAddApplication')
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    // The receipts travel as one text joined by commas, here two of them. Without that field,
    // eleven remain, as many as in the first request.
    const { attachment, ...again } = (await resent).postDataJSON()
    expect(attachment.split(',')).toHaveLength(2)
    expect(Object.keys(again)).toHaveLength(11)
    expect(again.expenseTotal).toBe('633.67')
    await answer(employee, '确定')
  })

  await tab(manager, '待审批').tap()
  await onTop(manager).locator('article', { hasText: '633.67' }).getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')
})

test('expenses are changed, and a claim is taken back as it was filed', async ({ page }) => {
  await openAs(page, 'employee', HUB)
  // Files the claim without the form. The function runs in the browser, where it can read the
  // token but nothing from the test around it, so expense is defined inside.
  await page.evaluate(async () => {
    const expense = (expenseAmount: string, reimbursementedType: string) => ({ expenseAmount, reimbursementedType, reimbursementedDetail: '出差', isSet: false })
    await fetch('/biz/mbReimb/submitApply', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'Authorization': `Bearer ${localStorage.token}` },
      body: JSON.stringify({ list: [expense('71', '打车'), expense('10.5', '午餐')], attachment: 'sample-photo' }),
    })
  })
  await tab(page, '我的申请').tap()
  await button(page, String(new Date().getFullYear())).tap()
  // The total is 71 + 10.5, shown with two decimals as 81.50.
  await onTop(page).getByRole('button', { name: /81\.50/ }).first().tap()
  await button(page, '修改').tap()

  const line = (name: string) => table(page).getByRole('button', { name })
  await line('打车').tap()
  await field(page, '金额').fill('99')
  // The total follows saved expenses, so the 99 in the open field does not count yet.
  await expect(total(page)).toHaveText('81.50 元')
  // Another expense closes the open one unsaved.
  await line('午餐').tap()
  await expect(field(page, '金额')).toHaveValue('10.5')
  await field(page, '金额').fill('12')
  await button(page, '保存').tap()
  // 打车 is back at 71 because its 99 was dropped: 71 + 12 = 83. Had it been saved, the total would
  // be 111.
  await expect(total(page)).toHaveText('83.00 元')
  await line('打车').tap()
  await button(page, '删除').tap()
  await expect(total(page)).toHaveText('12.00 元')
  await line('午餐').tap()
  await button(page, '删除').tap()
  await button(page, '提交').tap()
  await expect(dialog(page)).toContainText('请至少添加一笔费用')
  await answer(page, '返回')

  // Leaves the form with both expenses deleted there but nothing sent.
  await onTop(page).locator('.action-bar').getByRole('button', { name: '返回' }).tap()
  const taken = page.waitForRequest('**/mbReimb/cancel')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  const body = (await taken).postDataJSON()
  // The withdrawal carries the claim as it was filed, with both expenses and without a total,
  // since none was sent then. The deletions in the form must not show.
  expect(body.list).toHaveLength(2)
  expect(body).not.toHaveProperty('expenseTotal')
  await expect(dialog(page)).toContainText('申请已撤回')
})

test('the eleventh claim that waits can be reached', async ({ page }) => {
  await openAs(page, 'second', HUB)
  await tab(page, '审批').last().tap()
  const cards = onTop(page).locator('article')
  await expect(cards).toHaveCount(10)
  // The tab counts all that wait, 12, while the list starts with ten and gets the other two by
  // 加载更多.
  await expect(tab(page, '待审批 ( 12 )')).toBeVisible()
  await button(page, '加载更多').tap()
  await expect(cards).toHaveCount(12)
})
