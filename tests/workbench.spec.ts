/*
 * Follows the workbench from its greeting cards to its notices, counts and functions, and on to
 * the pages that it opens. Most tests sign in through openAs against a running server and replace
 * single answers by routes, so that one refusal, gap or delay can be studied while the rest works.
 * Data for the next page travels in localStorage, where the tests read it back. Waits for a
 * request or an event are set up before the action that causes it, or a quick one would be missed.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

/**
 * The inner function runs in the browser and cannot see variables of the test, so the key is
 * passed along. A key that is not stored makes JSON.parse throw.
 */
const stored = (page: Page, key: string) => page.evaluate(key => JSON.parse(localStorage[key]), key)
/**
 * Arrives with HTTP status 200: the refusal lies in the code of the body, so the app has to look
 * there.
 */
const refusal = { json: { code: 10000, message: 'server_error' } }
const functions = (page: Page) => onTop(page).locator('li .label')

test('shows the person, the week, the notices and the functions', async ({ page }) => {
  await openAs(page, 'manager')
  await expect(page.getByRole('heading', { name: '陈志远' })).toBeVisible()
  await expect(page.getByRole('button', { name: /^[1-9]\d* 我的待办/ })).toBeVisible()
  await expect(functions(page).first()).toBeVisible()

  const pictures = onTop(page).locator('.notices img')
  await expect(pictures.first()).toBeVisible()
  // An image has a natural width of 0 until it is decoded, or for good if it fails. The check
  // before this one matters, because every() is true for an empty list.
  await expect.poll(() => pictures.evaluateAll(all => all.every(picture => (picture as HTMLImageElement).naturalWidth > 0))).toBe(true)

  const today = new Date()
  const days = onTop(page).locator('.week button')
  // getDay counts from Sunday as 0, so the week has to begin with Sunday: on a Wednesday the
  // fourth button is marked.
  await expect(days.nth(today.getDay())).toHaveAttribute('aria-current', 'date')
  await days.nth(0).tap()
  await expect(page).toHaveURL(/schedule\/schedule/)
  // Read in UTC, because JavaScript takes a date without a time as midnight UTC, which is still
  // Saturday west of Greenwich.
  const sunday = new Date((await stored(page, 'schedule')).targetDate)
  expect(sunday.getUTCDay()).toBe(0)
})

test('hides the week where the company has no calendar, and keeps no old counts', async ({ page }) => {
  await page.route('**/mbGetLoad', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data.param.showAppCal = '0'
    await route.fulfill({ json: answer })
  })
  // The route reads this variable at each request, so a new value changes the next answer without
  // a new route.
  let taskNum: object = { approvalNum: 3, applyNum: 2 }
  const content = ['一条很长的消息，长到一行放不下，', '所以它会慢慢地从右边滚到左边，直到看完为止']
  await page.route('**/mbGetWorkBench?**', route => route.fulfill({ json: { code: 200, data: { content, mbTaskNum: taskNum } } }))
  await openAs(page, 'manager')
  await expect(page.getByRole('button', { name: '3 我的待办' })).toBeVisible()
  await expect(onTop(page).locator('.rolls')).toContainText(content.join(' '))
  await expect(onTop(page).locator('.week, .notices')).toHaveCount(0)

  // approvalNum is missing now, and the badge must fall to 0 rather than keep the 3 from before.
  taskNum = { applyNum: 5 }
  await page.getByRole('button', { name: '花名册' }).tap()
  await page.getByRole('button', { name: '工作台' }).tap()
  await expect(page.getByRole('button', { name: '5 我的申请' })).toBeVisible()
  await expect(page.getByRole('button', { name: '0 我的待办' })).toBeVisible()
})

test('a call that is lost in the background leaves the page on screen alone', async ({ page }) => {
  let lose = () => {}
  // The route holds the request until lose() is called, which lets the test choose the moment of
  // the failure.
  const isLost = new Promise<void>(resolve => lose = resolve)
  await page.route('**/getMbMenuTree?**', async (route) => {
    await isLost
    await route.abort()
  })
  await openAs(page, 'employee')
  const sent = page.waitForRequest('**/getMbMenuTree?**')
  await page.getByRole('tab', { name: '全部' }).tap()
  await sent
  // A change of the hash keeps the document, and with it the pending request. A full load would
  // end that request.
  await page.evaluate(() => location.hash = '/pages/leave/leave')
  const reason = onTop(page).locator('textarea').first()
  await reason.fill('Half written')
  const failed = page.waitForEvent('requestfailed')
  lose()
  await failed
  await expect(page.locator('.toast')).toBeVisible()
  await expect(reason).toHaveValue('Half written')
  // A tap waits until the field can receive it, so this fails if a dialog or cover stays over the
  // page.
  await reason.tap()

  // The workbench asks again when it is shown, and says what it lacks.
  await page.goBack()
  const retry = onTop(page).getByRole('button', { name: 'Retry' })
  await expect(retry).toBeVisible()
  await expect(page.getByRole('navigation')).toBeVisible()
  await page.unroute('**/getMbMenuTree?**')
  await retry.tap()
  await expect(functions(page).first()).toBeVisible()
  await expect(retry).toHaveCount(0)
})

test('opens a notice with its texts, and none without', async ({ page }) => {
  await openAs(page, 'manager')
  const notice = page.getByRole('button', { name: '年度体检开始预约' })
  const details = '**/findMbCoNoticeDetails?**'
  // A success without data: the page must say that there is nothing, store nothing and stay where
  // it is.
  await page.route(details, route => route.fulfill({ json: { code: 200 } }))
  await notice.tap()
  await expect(page.getByText('暂无数据')).toBeVisible()
  expect(await page.evaluate(() => localStorage.administrativenotice)).toBeUndefined()

  await page.unroute(details)
  await notice.tap()
  await expect(page).toHaveURL(/mesAdministrativenotice/)
  const { showJson } = await stored(page, 'administrativenotice')
  expect(showJson.noticeType).toBe('公司公告')
  expect(showJson.en[0].noticeTitle).toBe('Book your health check')
})

test('remembers tab and layout, and hands a designed form over', async ({ page }) => {
  await openAs(page, 'manager')
  await page.getByRole('tab', { name: '全部' }).tap()
  await expect(page.getByRole('heading', { name: '办公服务' })).toBeVisible()
  await page.getByRole('button', { name: '显示为卡片' }).tap()
  await page.reload()
  // The description appears on the cards and the group heading does not, so both the tab 全部 and
  // the layout have outlived the reload.
  await expect(page.getByText('领用电脑与配件')).toBeVisible()
  await expect(page.getByRole('heading', { name: '办公服务' })).toHaveCount(0)

  const visit = page.waitForRequest('**/modifyMenuVisit')
  await page.getByRole('button', { name: '设备领用' }).tap()
  expect((await visit).postDataJSON()).toEqual({ menuKey: 'equipment' })
  await expect(page).toHaveURL(/diyPage\/diyPage/)
  // toEqual tolerates no further keys, so the form's page gets just the label and the process key.
  expect(await stored(page, 'diyPage')).toEqual({ label: '设备领用', processDefinitionKey: 'equipment' })
})

test('a user chooses and sorts the often-used functions', async ({ page }) => {
  await openAs(page, 'admin')
  await page.getByRole('button', { name: '添加应用' }).tap()
  // Whatever was chosen before, the automatic list is where this choice starts.
  await page.getByRole('button', { name: '确定(7)' }).tap()
  await expect(page.getByText('常用应用已保存')).toBeVisible()
  // Waits for the message to go, or the checks after the later saves could match this old one.
  await expect(page.getByText('常用应用已保存')).toBeHidden()
  await page.getByRole('tab', { name: '自己选择' }).tap()

  const rows = onTop(page).locator('.row')
  const names = async () => (await rows.allInnerTexts()).map(text => text.split('\n')[0].trim())
  await expect(page.getByRole('checkbox').first()).toBeVisible()
  // Taken after the automatic list has been saved, so the expected order rests on names on screen
  // and not on fixed ones.
  const [first, second, third, ...others] = await names()

  await rows.nth(1).getByRole('checkbox').tap()
  await expect(page.getByRole('button', { name: '确定(6)' })).toBeVisible()

  // Both places are measured before the drag, since rows move during it. The third row goes to the
  // top, which turns first, second, third into third, first, second.
  const [from, to] = await Promise.all([2, 0].map(index => rows.nth(index).locator('.handle').boundingBox()))
  await page.mouse.move(from!.x + 20, from!.y + 20)
  await page.mouse.down()
  // The many small steps give the list the stream of moves that a finger would, instead of one
  // jump.
  await page.mouse.move(to!.x + 20, to!.y + 10, { steps: 20 })
  await page.mouse.up()
  await expect.poll(names).toEqual([third, first, second, ...others])

  const saving = '**/editMbOftenUserdMenu'
  await page.route(saving, route => route.fulfill(refusal))
  await page.getByRole('button', { name: '确定(6)' }).tap()
  // After a refusal the page keeps the choice and its order, so the same button can save them once
  // the route is gone.
  await expect(page.getByRole('dialog')).toContainText('服务器出错了')
  await expect(page.getByText('常用应用已保存')).toHaveCount(0)
  // A step back closes the dialog and keeps the page.
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.unroute(saving)
  await page.getByRole('button', { name: '确定(6)' }).tap()
  await expect(page.getByText('常用应用已保存')).toBeVisible()
  await page.getByRole('button', { name: '返回 Back' }).tap()
  // The second function was unchecked, so it is absent here although it kept its place among the
  // rows. Third, first and four others make the 6 of the button, and the tile for adding comes
  // last.
  await expect(functions(page)).toHaveText([third, first, ...others.slice(0, 4), '添加应用'])
})

test('a list that did not arrive is not saved', async ({ page }) => {
  await page.route('**/getAutomaticMbMenu?**', route => route.fulfill(refusal))
  await openAs(page, 'manager', '/pages/addFunctions/addFunctions')
  let saved = false
  // Once true it stays true, so a save at any moment up to the last line is noticed.
  page.on('request', request => saved ||= request.url().includes('editMbOftenUserdMenu'))
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('tab', { name: '自己选择' }).tap()
  // Waits for the other list, which gives a wrongly sent save time to show up before the flag is
  // read.
  await expect(page.getByRole('checkbox').first()).toBeVisible()
  expect(saved).toBe(false)
})

test('the greeting cards are shown once, each with its page', async ({ page }) => {
  await page.route('**/mbGetLoad', async (route) => {
    const answer = await (await route.fetch()).json()
    Object.assign(answer.data, { birthdayRemind: true, inductionRemind: true, joinDateRange: { joinYearRange: 5 } })
    // The tags must appear as plain text on the card's page. Were the name inserted as markup,
    // they would vanish from the text compared below.
    answer.data.userInfo.employeeName = '<b>林晓雨</b>'
    await route.fulfill({ json: answer })
  })
  await openAs(page, 'employee', '/pages/mine/mine')
  // Removes the marks of cards already shown while another page is open, so that the workbench
  // finds none when it appears.
  await page.evaluate(() => {
    localStorage.removeItem('showbrith')
    localStorage.removeItem('showinduction')
  })
  await page.getByRole('button', { name: '工作台' }).tap()

  const anniversary = page.getByRole('dialog').filter({ hasText: '5周年' })
  // The page of the card has to greet with name and years even if its own request is refused.
  await page.route('**/queryEmployeeCareRemind?**', route => route.fulfill(refusal))
  await anniversary.getByRole('button', { name: '立即查看' }).tap()
  await expect(onTop(page)).toContainText('<b>林晓雨</b>, 感谢有你，一路同行')
  await expect(onTop(page)).toContainText('入职5周年快乐')
  await page.unroute('**/queryEmployeeCareRemind?**')
  await page.getByRole('button', { name: '返回' }).tap()

  // Two cards lie on each other, and the last close button belongs to the upper one, the
  // anniversary. The birthday card is then the only dialog left.
  await page.getByRole('button', { name: '关闭' }).last().tap()
  await expect(anniversary).toBeHidden()
  await page.getByRole('dialog').getByRole('button', { name: '立即查看' }).tap()
  await expect(onTop(page)).toContainText('今天是属于你的日子')

  await page.getByRole('button', { name: '返回' }).tap()
  await expect(functions(page).first()).toBeVisible()
  // The server still reports both occasions after the reload, so only the stored marks can keep
  // the cards away.
  await page.reload()
  await expect(functions(page).first()).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
