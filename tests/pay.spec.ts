/*
 * Drives the payslip, the comparison of months, the yearly pay pages and the change of the payslip
 * password in a browser. Tests that need figures go through `unlock` first, and the small locator
 * functions look things up afresh at every use, so they stay valid after the page redraws. Where
 * the order of answers matters, a route holds back, replaces or refuses a call, and request
 * listeners are set up before the tap that triggers them. The last test sets a new password and
 * then restores the one that `unlock` types.
 */
import { expect, type Page, test } from '@playwright/test'
import { type Account, onTop, openAs } from './app'
import { answer, button, dialog, field, refuse, tab } from './requestPages'

const SLIP = '/pages/paySlip/paySlip'

/**
 * Ends only when the payslip tab is visible, so callers can tap another tab straight away without
 * racing the password check.
 */
async function unlock(page: Page, account: Account): Promise<void> {
  await openAs(page, account, SLIP)
  await field(page, '请输入工资单密码').fill('demo1234')
  await button(page, '确认').tap()
  await expect(tab(page, '工资单')).toBeVisible()
}

/**
 * Leaves out the column of item names and the one for adding, so the count of headers equals the
 * count of compared months.
 */
const headers = (page: Page) => onTop(page).locator('thead th:not(.name, .add)')
const names = (page: Page) => onTop(page).locator('tbody .name')
const row = (page: Page, name: string) => onTop(page).locator('tbody tr', { hasText: name })
const chooser = (page: Page) => page.locator('.van-popup', { hasText: '选择要对比的项目' })
const item = (page: Page, name: string) => chooser(page).getByRole('checkbox', { name })

/**
 * `index` counts from zero among the visible entries of the open list. The label is read before
 * the tap, while the entry is surely still there, and is returned so that callers can look for it
 * among the headers. It does not wait for the month to appear, since some callers expect a
 * refusal.
 */
async function addPeriod(page: Page, index: number): Promise<string> {
  await onTop(page).getByRole('button', { name: '添加' }).tap()
  const period = page.locator('.van-popover li button').filter({ visible: true }).nth(index)
  const name = await period.innerText()
  await period.tap()
  return name
}

test('the slip stays behind its password until the page is left', async ({ page }) => {
  await openAs(page, 'employee', SLIP)
  // Listening starts before the tap, or a quick request could be missed. An empty password is sent
  // like any other, and the refusal comes with the answer.
  const sent = page.waitForRequest('**/validate')
  await button(page, '确认').tap()
  expect((await sent).postDataJSON()).toEqual({ payslipPassword: '' })
  await expect(onTop(page).getByRole('status')).toContainText('密码不正确')
  await field(page, '请输入工资单密码').fill('demo1234')
  await button(page, '确认').tap()
  await expect(onTop(page).getByText('实发工资')).toBeVisible()

  await tab(page, '年度薪资').tap()
  // From another tab, going back leads to the payslip tab and not out of the page, so the figures
  // show without a second password.
  await button(page, '返回').tap()
  await expect(tab(page, '工资单')).toHaveAttribute('aria-selected', 'true')
  await expect(onTop(page).getByText('实发工资')).toBeVisible()

  await page.getByRole('button', { name: '返回 Back' }).filter({ visible: true }).tap()
  await page.goto(`/#${SLIP}`)
  await expect(onTop(page).getByText('请输入工资单密码')).toBeVisible()
})

test('a month shows its own figures, or none', async ({ page }) => {
  await unlock(page, 'manager')
  const period = button(page, /^选择月份/)
  const months = page.locator('.van-popover li button').filter({ visible: true })
  const amount = onTop(page).locator('.headline strong')
  // Read before another month is picked, as the only proof later that the amount really changed.
  const newest = await amount.innerText()

  await period.tap()
  await months.nth(1).tap()
  await expect(amount).not.toHaveText(newest)
  await button(page, '显示金额').tap()
  await expect(amount).toHaveText('****')

  await test.step('a month without data takes the figures of the former one away', async () => {
    await period.tap()
    // Index 7 is the eighth entry, a month without figures. Its label is kept because the button
    // must name the chosen month even when there is nothing to show for it.
    const name = await months.nth(7).innerText()
    await months.nth(7).tap()
    await expect(onTop(page).getByText('暂无数据')).toBeVisible()
    await expect(period).toHaveText(name)
    await expect(onTop(page).locator('.headline')).toHaveCount(0)
  })

  await test.step('markup is text, and only "0.00" is zero', async () => {
    // Builds one figure line. By default it has `saveToFig` 1 and does not ask for its zero to be
    // shown, so each case below spells out only what differs.
    const line = (figureName: string, figValue: string, isDisplayZero = false) => ({ figureName, figValue, saveToFig: 1, isDisplayZero })
    await page.route('**/showPayslip?**', route => route.fulfill({ json: {
      code: 200,
      data: {
        headerAmount: line('净额', '10.00'),
        payEndList: [],
        memo: '<b>奖金</b>',
        diffPayValue: '',
        showInfoFlag: true,
        groupShowList: [
          { valueMap: { zh: '甲组' }, iconColor: '#2e82ff', totalFigInfo: { ...line('合计', '9.00'), saveToFig: null }, flatColFigList: [line('一', '0'), line('二', '0.00'), line('三', '0.00', true)] },
          { valueMap: { zh: '乙组' }, iconColor: '#2e82ff', totalFigInfo: line('合计', '0.00') },
        ],
      },
    } }))
    await period.tap()
    await months.first().tap()
    await expect(onTop(page).getByText('<b>奖金</b>')).toBeVisible()
    // Of the three lines, "0" stays because only the exact text "0.00" counts as zero, the second
    // is dropped, and the third stays because `isDisplayZero` is true.
    await expect(onTop(page).locator('dt')).toHaveText(['一', '三'])
    // The second group has a total of "0.00" and no lines, so even its heading is left out.
    await expect(onTop(page).locator('h3')).toHaveText(['甲组'])
    // The first group's total is not zero, but its `saveToFig` is null, which keeps it off the
    // page.
    await expect(onTop(page).getByText('9.00')).toHaveCount(0)
    await expect(onTop(page).locator('.decline')).toBeVisible()
    await expect(period).toHaveCount(0)
  })
})

test('months are compared side by side', async ({ page }) => {
  await unlock(page, 'employee')
  await tab(page, '薪资对比').tap()
  await expect(headers(page)).toHaveCount(2)
  // Marks are counted per cell: equal basic pay gives none, while differing net pay marks both
  // months, hence 2.
  await expect(row(page, '基本工资').locator('.differs')).toHaveCount(0)
  await expect(row(page, '实发工资').locator('.differs')).toHaveCount(2)

  // Switched on, only rows with a difference remain. The second tap brings the equal rows back for
  // the steps that follow.
  await onTop(page).getByRole('switch').tap()
  await expect(row(page, '基本工资')).toHaveCount(0)
  await onTop(page).getByRole('switch').tap()

  const [first, second] = await headers(page).allInnerTexts()
  await test.step('two have to stay, none comes twice, and one without figures does not come', async () => {
    await button(page, `移除 ${first.trim()}`).tap()
    await expect(page.getByText('至少保留两个月份')).toBeVisible()
    // Entry 0 is a month already compared. The list stays open after that refusal, which is why
    // the next pick goes to an entry directly, without the add button.
    await addPeriod(page, 0)
    await expect(page.getByText('该月份已在对比中')).toBeVisible()
    await page.locator('.van-popover li button').filter({ visible: true }).nth(7).tap()
    await expect(page.getByText('暂无数据')).toBeVisible()
    await expect(headers(page)).toHaveCount(2)
  })

  await test.step('a pinned month stands beside the names, until another takes its place', async () => {
    const added = await addPeriod(page, 4)
    await expect(headers(page)).toHaveText([first, second, added])
    await button(page, `固定 ${added}`).tap()
    // Pinning moves a month to the front and leaves the others in their order. Pinning the second
    // one later gives second, first, added: the formerly pinned month returns to its own place at
    // the end.
    await expect(headers(page)).toHaveText([added, first, second])
    // Scrolls both ways, so a header that merely happened to be in view would be gone. The ratio
    // of 1 asks for the whole pinned header.
    await onTop(page).locator('.box').evaluate(box => box.scrollTo(600, 900))
    await expect(headers(page).first()).toBeInViewport({ ratio: 1 })
    await button(page, `固定 ${second.trim()}`).tap()
    await expect(headers(page)).toHaveText([second, first, added])
  })

  await test.step('without the first, the next one leads', async () => {
    // One removal triggers both calls, so both listeners must exist before the tap. Each call
    // names the new leading month under a parameter of its own.
    const asked = [page.waitForRequest('**/showPayslipDetail**'), page.waitForRequest('**/findFigList**')]
    await button(page, `移除 ${first.trim()}`).tap()
    const [detail, search] = (await Promise.all(asked)).map(request => new URL(request.url()).searchParams)
    expect(detail.get('headMostPayEnd')).toBe(second.trim())
    expect(search.get('payEnd')).toBe(second.trim())
    await expect(headers(page)).toHaveCount(2)
  })
})

test('the chosen items are kept for the next time', async ({ page }) => {
  await unlock(page, 'manager')
  await tab(page, '薪资对比').tap()
  await expect(names(page)).not.toHaveCount(0)
  // The full number of rows, taken before anything is chosen, to compare with at the end.
  const all = await names(page).count()
  const open = () => button(page, '选择项目').tap()
  const search = async (text: string) => {
    await chooser(page).getByRole('searchbox').fill(text)
    await chooser(page).getByRole('searchbox').press('Enter')
  }

  await open()
  await search('保险')
  await expect(chooser(page).getByRole('checkbox', { name: /保险/ })).toHaveCount(8)
  await item(page, '养老保险（个人）').tap()
  await test.step('each search looks among all items', async () => {
    await search('基本')
    await expect(item(page, '基本工资')).toBeChecked()
    await search('')
    await expect(item(page, '实发工资')).toBeVisible()
  })
  await chooser(page).getByText('取消全选').tap()
  await item(page, '基本工资').tap()
  await item(page, '餐饮补贴').tap()
  const saved = page.waitForRequest('**/choiceFig')
  await chooser(page).getByRole('button', { name: /确定（2）/ }).tap()
  // The choice travels as one string of item ids joined by commas, here two of them.
  expect((await saved).postDataJSON()).toEqual({ figInfo: '1,11' })
  await expect(names(page)).toHaveText(['基本工资', '餐饮补贴'])

  await test.step('it holds when its answer comes last', async () => {
    await tab(page, '工资单').tap()
    await expect(onTop(page).locator('.headline')).toBeVisible()
    // The handler below waits for this answer before it lets the saved choice through, so the
    // figures always arrive first. The tab is left and entered again to make both load anew.
    const figures = page.waitForResponse('**/showPayslipDetail**')
    await page.route('**/queryChoiceFig**', async (route) => {
      await figures
      await route.continue()
    })
    await tab(page, '薪资对比').tap()
    await expect(names(page)).toHaveText(['基本工资', '餐饮补贴'])
  })

  await test.step('closing brings the saved marks back, the chosen ones first', async () => {
    await open()
    // The match has to be exact, because the label for clearing all marks contains the same
    // characters. Closing without confirming then discards these marks.
    await chooser(page).getByText('全选', { exact: true }).tap()
    await chooser(page).getByRole('button', { name: '关闭' }).tap()
    await expect(names(page)).toHaveCount(2)
    await open()
    await expect(chooser(page).locator('.entries').getByRole('checkbox', { checked: true })).toHaveCount(2)
    await expect(chooser(page).locator('.entries').getByRole('checkbox').nth(1)).toHaveAccessibleName(/餐饮补贴/)
  })

  await test.step('no choice shows everything at once', async () => {
    await chooser(page).getByText('取消全选').tap()
    await chooser(page).getByRole('button', { name: /确定（0）/ }).tap()
    await expect(names(page)).toHaveCount(all)
  })
})

test('a single month can be looked at, and nobody is shown what is not there', async ({ page }) => {
  await unlock(page, 'second')
  await tab(page, '薪资对比').tap()
  // With a single month nothing can differ, yet the switch must not empty the table.
  await onTop(page).getByRole('switch').tap()
  await expect(row(page, '基本工资')).toBeVisible()

  await unlock(page, 'admin')
  await expect(onTop(page).getByText('暂无数据')).toBeVisible()
  await tab(page, '薪资对比').tap()
  await expect(onTop(page).getByText('暂无数据')).toBeVisible()
  await expect(onTop(page).locator('table')).toHaveCount(0)
})

test('the year is turned page by page, each group with its own lines', async ({ page }) => {
  await openAs(page, 'employee', '/pages/annualPayroll/annualPayroll')
  await expect(onTop(page).getByText('请先在薪资单页面输入工资单密码')).toBeVisible()

  await unlock(page, 'employee')
  await tab(page, '年度薪资').tap()
  await onTop(page).locator('li button').first().tap()
  const pages = onTop(page).locator('.pages')
  // A page is as high as the box, so place 3 in a box 700 pixels high means a scroll to 2100.
  // Places count from zero.
  const turnTo = (place: number) => pages.evaluate((box, place) => box.scrollTo({ top: box.clientHeight * place }), place)
  const group = (name: string) => pages.locator('section', { has: page.getByRole('heading', { name, exact: true }) })
  await expect(onTop(page).getByRole('img', { name: /%/ })).toBeAttached()

  // The first group's answer comes when the second one is on screen.
  let release = () => {}
  // `release` does nothing until this handler has run and replaced it, so the test first waits for
  // the request and only then scrolls on.
  await page.route('**/findPayBills?itemKey=group1&**', async (route) => {
    await new Promise<void>(resolve => release = resolve)
    await route.continue()
  })
  const first = page.waitForRequest('**/findPayBills?itemKey=group1&**')
  await turnTo(3)
  await first
  await turnTo(4)
  await expect(group('津贴补贴').getByText('住房补贴')).toBeVisible()
  release()
  await turnTo(3)
  await expect(group('固定工资').getByText('基本工资')).toBeVisible()
  // The late answer belongs to the group that asked for it, not to the one on screen when it
  // arrived.
  await expect(group('津贴补贴').getByText('基本工资')).toHaveCount(0)

  await turnTo(6)
  await button(page, '返回年份列表').tap()
  await expect(onTop(page).getByText('请选择年份')).toBeVisible()
})

test('a changed password leaves the page, a refused one stays', async ({ page }) => {
  await openAs(page, 'admin', '/pages/personalInfo/changePassword')
  await onTop(page).getByText('修改工资单密码').tap()
  const fields = onTop(page).locator('input')
  // The fields are the old password, the new one and its repetition, in this order. The new one
  // contains a space, which must survive typing and sending.
  for (const [index, text] of ['demo1234', 'demo 1234', 'demo 1234'].entries())
    await fields.nth(index).fill(text)
  await refuse(page, '**/mbModifyPayPassword', 'personal-info_wrong-password')
  await button(page, '确认').tap()
  await expect(dialog(page)).toContainText('原密码不正确')
  await answer(page, '返回')
  await expect(fields.nth(1)).toHaveValue('demo 1234')

  await page.unroute('**/mbModifyPayPassword')
  await button(page, '确认').tap()
  await answer(page, '确定')
  await expect(onTop(page).getByText('请选择要修改的密码')).toBeVisible()
  await onTop(page).getByText('修改工资单密码').tap()
  // After a success the form opens empty, whereas after the refusal above it kept what was typed.
  await expect(fields.first()).toHaveValue('')

  // Others sign in as the same person.
  for (const [index, text] of ['demo 1234', 'demo1234', 'demo1234'].entries())
    await fields.nth(index).fill(text)
  // Changes the password back to the one that `unlock` types.
  await button(page, '确认').tap()
  await answer(page, '确定')
})
