/*
 * Drives the app's lists through a browser: pulling to refresh, loading further pages, leaving a
 * list for a row and coming back, and deciding requests. Where paging matters, the list's address
 * is answered with made-up rows, ten to a page, and the page numbers asked for are recorded and
 * compared at the end. Leave requests are first made as the employee and then decided as the
 * manager, so the order of the sign-ins matters. Where timing matters, a wait is set up before the
 * gesture that causes the request, or `hold` keeps the request back until the test lets it go.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, dialog, post, tab } from './requestPages'

/**
 * Taken from the clock, so the dates lie ahead whenever the tests run: in 2026 this is 2030, and
 * `leaveOn('05-06')` lasts from 2030-05-06 09:00 to 18:00.
 */
const YEAR = new Date().getFullYear() + 4

const leaveOn = (day: string) => ({ leaveCode: 'AL', startDate: `${YEAR}-${day} 09:00:00.0`, endDate: `${YEAR}-${day} 18:00:00.0` })

/** Holds what the app asks of an address until `release` is called. */
async function hold(page: Page, url: string) {
  // A promise runs its executor at once, so `release` is already the real resolver when it is
  // returned.
  let release = () => {}
  const isFree = new Promise<void>(resolve => release = resolve)
  // Awaited, so the hold is in place before the caller taps. After the release, later requests
  // pass without delay.
  await page.route(url, async (route) => {
    await isFree
    await route.continue()
  })
  return release
}

test('pulling a page down asks for its rows again', async ({ page }) => {
  await openAs(page, 'employee', '/pages/mytextTask/mytesttask')
  await expect(onTop(page).locator('article').first()).toBeVisible()
  // Playwright's own touchscreen only taps, so the drag goes through the DevTools protocol, which
  // needs Chromium.
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number, y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })

  // The rows are on screen before this wait begins, so the request that first loaded them cannot
  // satisfy it.
  const asked = page.waitForRequest(request => request.method() === 'GET' && request.url().includes('trEmExamination'))
  await touch('touchStart', { x: 200, y: 300 })
  for (const y of [320, 360, 420, 500, 580])
    await touch('touchMove', { x: 200, y })
  await touch('touchEnd')
  await asked
})

test('whoever works down the to-dos stays where they are', async ({ page }) => {
  const pages: string[] = []
  await page.route('**/getMbSelfAgent?*', (route) => {
    // The page number goes into every id and name: `同事 24` is the fifth row of page 2.
    const number = new URL(route.request().url()).searchParams.get('page')!
    pages.push(number)
    const data = Array.from({ length: 10 }, (_, index) => ({
      appId: `a${number}${index}`, taskId: `t${number}${index}`, processDefinitionKey: 'CAR', formKey: 'CAR', formFlag: 'S',
      employeeName: `同事 ${number}${index}`, wfName: '用车申请', applyDate: '2026-01-05 09:00', isApprove: 1, isReject: 1, isBatchApprove: 1,
    }))
    return route.fulfill({ json: { code: 200, data, total: 30 } })
  })
  await openAs(page, 'manager', '/pages/myApproval/myApproval')
  const rows = onTop(page).locator('article')
  await expect(rows).toHaveCount(10)
  await button(page, '加载更多').tap()
  await expect(rows).toHaveCount(20)

  // What is typed and not searched for has no part in what follows.
  await onTop(page).getByRole('searchbox').fill('别的')
  await card(page, '同事 24').getByRole('button').first().tap()
  await expect(page).not.toHaveURL(/myApproval/)
  // Set up after the first visit, so only the reload of page 2 on the way back can match.
  const last = page.waitForRequest(request => request.url().includes('getMbSelfAgent?') && request.url().includes('page=2'))
  await page.goBack()
  expect((await last).url()).not.toContain(encodeURIComponent('别的'))
  await expect(card(page, '同事 24')).toBeInViewport()
  await expect(rows).toHaveCount(20)
  // Two pages for the visit and the same two for the return. Page 3 is not asked for, though a
  // total of 30 promises it.
  expect(pages).toEqual(['1', '2', '1', '2'])
})

test('a decided row goes at once, and an answer that comes late is seen in the list', async ({ page }) => {
  await openAs(page, 'employee')
  for (const day of ['05-06', '05-07'])
    expect((await post(page, '/biz/mbLeave/mbSubmitApply', leaveOn(day))).code).toBe(200)
  await openAs(page, 'manager', '/pages/leave/leave')
  await tab(page, '审批').last().tap()
  // Locators search anew at each use, so a count of 0 later means that the row has left the list.
  const [first, second] = ['05-06', '05-07'].map(day => card(page, `${YEAR}-${day}`))

  await first.getByRole('button', { name: '同意' }).tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('已同意')
  await expect(first).toHaveCount(0)
  await answer(page, '确定')

  await second.getByRole('button').first().tap()
  // Set up after the first approval, which therefore went straight through.
  const release = await hold(page, '**/mbLeave/mbApprove')
  await button(page, '同意').tap()
  await answer(page, '确定')
  await page.goBack()
  // The approval has not reached the server yet, so the row must still be there.
  await expect(second).toBeVisible()
  release()
  await expect(dialog(page)).toContainText('已同意')
  await answer(page, '确定')
  await expect(second).toHaveCount(0)
  await expect(tab(page, '待审批')).toHaveAttribute('aria-selected', 'true')
})

test('an opened year stays open, and a list of decided requests goes on at its end', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/biz/mbLeave/mbSubmitApply', leaveOn('06-03'))
  await page.goto('/#/pages/leave/leave')
  await tab(page, '我的申请').tap()
  const year = button(page, String(YEAR))
  await year.tap()
  await onTop(page).locator('.row').first().tap()
  await expect(page).toHaveURL(/leaveApply/)
  await page.goBack()
  await expect(year).toHaveAttribute('aria-expanded', 'true')
  await expect(onTop(page).locator('.row').first()).toBeVisible()

  const done = Array.from({ length: 10 }, (_, index) => ({ appId: `a${index}`, employeeName: `同事${index}`, startDate: '', endDate: '' }))
  const pages: string[] = []
  await page.route('**/mbGetMyApproveC?*', (route) => {
    pages.push(new URL(route.request().url()).searchParams.get('page')!)
    return route.fulfill({ json: { code: 200, data: done, total: 20 } })
  })
  await tab(page, '审批').last().tap()
  await tab(page, '已审批').tap()
  const rows = onTop(page).locator('article')
  await expect(rows.first()).toBeVisible()
  // Scrolling to the last row is what asks for page 2. With 20 of 20 rows there is no third page.
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(20)
  expect(pages).toEqual(['1', '2'])
})
