/*
 * Checks the frame around the pages: how the stack of open pages follows the browser's history,
 * what a step back does, and how pages load, fail to load and are cleared away. Most checks look
 * at the topmost page through onTop and count the elements with a data-page attribute to learn how
 * many pages are still there. Several tests hold back or refuse a request to bring about a certain
 * order of events, so the listeners and routes have to be in place before the action they watch.
 */
import { expect, type Page, test } from '@playwright/test'
import { routes } from '../src/app/routes'
import { onTop, openAs, openPiece } from './app'

const title = (page: Page) => onTop(page).getByRole('heading', { level: 1 })

/** Opens an address as typing it does. */
const type = (page: Page, address: string) => page.evaluate(address => location.hash = address, address)

test.describe('the page stack', () => {
  const level = (page: Page, number: number) => expect(onTop(page).getByRole('heading', { level: 2 })).toHaveText(`Level ${number}`)
  const tap = (page: Page, name: string) => onTop(page).getByRole('button', { name }).click()
  // Opens level 0 and then one page more for each number up to the last, so 2 leaves three pages
  // in the stack. Each level is awaited before the next tap, which would otherwise land on the
  // page before.
  const openUpTo = async (page: Page, last: number) => {
    await openPiece(page, 'stack?level=0')
    await level(page, 0)
    for (let number = 1; number <= last; number += 1) {
      await tap(page, 'Open')
      await level(page, number)
    }
  }

  test('keeps the pages beneath, whichever way leads back', async ({ page }) => {
    await openUpTo(page, 0)
    // The note is typed and stored nowhere else by the test, so finding it again shows that the
    // page beneath was kept and not built anew.
    await onTop(page).getByLabel('Note').fill('kept')
    await tap(page, 'Open')
    await level(page, 1)
    await page.goBack()
    await expect(onTop(page).getByLabel('Note')).toHaveValue('kept')
    await page.goForward()
    await level(page, 1)
    await onTop(page).getByRole('button', { name: 'Back', exact: false }).first().click()
    await expect(onTop(page).getByLabel('Note')).toHaveValue('kept')
    // The button in the page has to move the history as well, not just the picture.
    await expect(page).toHaveURL(/level=0$/)
  })

  test('goes on after a reload in its middle', async ({ page }) => {
    await openUpTo(page, 3)
    await page.reload()
    await level(page, 3)
    // From level 3 two steps lead to level 1. The stack must therefore still know its place in the
    // history after the reload, and opening a page from there must give level 2 again.
    await tap(page, 'Two back')
    await level(page, 1)
    await tap(page, 'Open')
    await level(page, 2)
    await page.goBack()
    await page.goBack()
    await level(page, 0)
  })

  test('lets a page take a step back over, once', async ({ page }) => {
    await openUpTo(page, 1)
    await onTop(page).getByLabel('Hold').check()
    await page.goBack()
    // The page uses up its hold by stopping the first step: the box is cleared and the address
    // stays at level 1. The second step then goes through.
    await expect(onTop(page).getByLabel('Hold')).not.toBeChecked()
    await expect(page).toHaveURL(/level=1$/)
    await page.goBack()
    await level(page, 0)
  })

  test('opens a page once on a double tap', async ({ page }) => {
    await openUpTo(page, 0)
    await tap(page, 'Double tap')
    await level(page, 1)
    // A second opening that came late would need a moment to take effect.
    await page.waitForTimeout(200)
    // Only one page lies beneath, so asking for two steps ends at level 0.
    await tap(page, 'Two back')
    await level(page, 0)
    await expect(page.locator('[data-page]')).toHaveCount(1)
  })

  test('puts one page in place of another, or of all', async ({ page }) => {
    await openUpTo(page, 2)
    await tap(page, 'Replace')
    await level(page, 3)
    // Level 3 took the place of level 2, so one step back leads to level 1.
    await page.goBack()
    await level(page, 1)
    await tap(page, 'Open')
    await level(page, 2)
    await tap(page, 'Alone')
    await level(page, 0)
    await expect(page.locator('[data-page]')).toHaveCount(1)
  })
})

test('a typed address opens on top, and a typed tab alone', async ({ page }) => {
  await openAs(page, 'employee', '/pages/mine/mine')
  await type(page, '/pages/car/car')
  await expect(title(page)).toHaveText('用车申请')
  await page.goBack()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/mine/mine')

  await type(page, '/pages/car/car')
  // A tab's page stands alone: the car page opened before it has to be gone, and is not merely
  // covered.
  await type(page, '/pages/messages/messages')
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/messages/messages')
  await page.getByRole('navigation').getByRole('button').nth(2).click()
  await expect(page).toHaveURL(/index\/index$/)
  await expect(page.locator('[data-page="/pages/car/car"]')).toHaveCount(0)
})

test('a step back closes the dialog of a page first', async ({ page }) => {
  await openAs(page, 'admin', '/pages/mine/mine')
  await type(page, '/pages/personalInfo/selectRoles')
  await onTop(page).getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  // The open dialog takes the first step back for itself and the page stays; only the next step
  // leaves the page.
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/personalInfo/selectRoles')
  await page.goBack()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/mine/mine')
})

test('a switch of the role takes nobody further back than they went themselves', async ({ page }) => {
  await openAs(page, 'admin', '/pages/mine/mine')
  await type(page, '/pages/personalInfo/personalInfo')
  await type(page, '/pages/personalInfo/selectRoles')
  await onTop(page).getByRole('button', { name: '确认' }).click()
  let letThrough = () => {}
  // The promise runs its function at once, so letThrough is the real release before the route can
  // be asked. Until it is called, the switch of the role stays under way.
  const isHeld = new Promise<void>(resolve => letThrough = resolve)
  await page.route('**/mbSwitchRole', async (route) => {
    await isHeld
    await route.continue()
  })
  const sent = page.waitForRequest('**/mbSwitchRole')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  // The steps back must fall while the request is pending. The first closes the dialog, the second
  // leaves the page for the one beneath.
  await sent
  await page.goBack()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page).toHaveURL(/selectRoles$/)
  await page.goBack()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/personalInfo/personalInfo')
  // Listening starts before the release, or the response could be missed.
  const loaded = page.waitForResponse('**/mbGetLoad')
  letThrough()
  await loaded
  // That nothing happens can't be awaited, so a further step back gets 300 ms to show itself.
  await page.waitForTimeout(300)
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/personalInfo/personalInfo')
})

test('a page opened by its address has the workbench beneath', async ({ page }) => {
  await openAs(page, 'employee', '/pages/car/car')
  await onTop(page).getByRole('button', { name: '返回 Back' }).click()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/index/index')
})

test('every page opens with its title and without an error', async ({ page }) => {
  // All the pages are opened in a single test, which takes more than the usual time.
  test.setTimeout(180_000)
  // A route added or dropped makes this fail, so the number has to be changed along with the
  // table.
  expect(Object.keys(routes)).toHaveLength(148)
  await openAs(page, 'admin')
  const errors: string[] = []
  let route = ''
  // The route is read when the error occurs, so an error that comes late bears the name of the
  // page open by then.
  page.on('pageerror', error => errors.push(`${route}: ${error.message}`))
  page.on('console', message => message.type() === 'error' && errors.push(`${route}: ${message.text()} ${message.location().url}`))
  // The fallback applies only where a route gives no title at all. An empty title stays empty, and
  // such a page is not asked for one, nor is a page with its own header.
  for (const [path, { title: text = 'Pelgo', ownHeader }] of Object.entries(routes)) {
    route = path
    await type(page, path)
    await expect(onTop(page)).toHaveAttribute('data-page', path)
    if (!ownHeader && text)
      await expect(title(page), path).not.toBeEmpty()
  }
  // Requests still running may yet fail, so the errors are judged only once the network is quiet.
  await page.waitForLoadState('networkidle')
  expect(errors).toEqual([])
})

test('a slow page shows a placeholder, and no title in another language', async ({ page }) => {
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => arrive = resolve)
  // Holding the page's files back keeps the placeholder in view until arrive is called.
  await page.route(/assets\/car-/, async (route) => {
    await arrival
    await route.continue()
  })
  await openAs(page, 'employee', '/pages/mine/mine', 'en')
  await type(page, '/pages/car/car')
  await expect(onTop(page).locator('.van-skeleton')).toBeVisible()
  // The title stays blank until the page's own texts are there, and then comes in English.
  await expect(title(page)).toBeEmpty()
  arrive()
  await expect(title(page)).toHaveText('Company car')
})

test.describe('a page whose file does not come', () => {
  const retry = (page: Page) => onTop(page).getByRole('button', { name: 'Retry' })
  /** Gone once the document is loaded anew. */
  const mark = (page: Page) => page.evaluate(() => document.title = 'first')
  // Only scripts match, so the style sheet of the page is still delivered.
  const file = /assets\/car-.+\.js/

  test('can be opened again once the connection is back, and what lies beneath is kept', async ({ page }) => {
    await openAs(page, 'employee', '/pages/mine/mine')
    await mark(page)
    await page.context().setOffline(true)
    await type(page, '/pages/car/car')
    // This attempt is made while still offline and has to end at the same button. Once online, the
    // next one succeeds in the same document, as the title set by mark shows.
    await retry(page).click()
    await expect(retry(page)).toBeVisible()
    await page.context().setOffline(false)
    await retry(page).click()
    await expect(title(page)).toHaveText('用车申请')
    await expect(page).toHaveTitle('first')
  })

  test('comes with a new document after a release', async ({ page }) => {
    await openAs(page, 'employee', '/pages/mine/mine')
    await mark(page)
    await page.route(file, route => route.fulfill({ status: 404 }))
    await type(page, '/pages/car/car')
    await expect(retry(page)).toBeVisible()
    await expect(page).toHaveTitle('first')
    // The route must be gone before the new document asks for the file, so it is lifted as soon as
    // the navigation is under way. The listener is set before the tap that starts it.
    page.once('framenavigated', () => void page.unroute(file))
    await retry(page).click()
    await expect(page).toHaveTitle('Pelgo')
    await expect(title(page)).toHaveText('用车申请')
  })
})

test('the filters of the shared lists open beneath their titles, whatever was open before', async ({ page }) => {
  for (const path of ['/pages/myApproval/myApproval', '/pages/myApply/myApply']) {
    await openAs(page, 'manager', path)
    const menu = onTop(page).locator('.van-dropdown-menu')
    await menu.getByRole('button').first().click()
    const options = onTop(page).locator('.van-dropdown-item__content')
    await expect(options).toBeVisible()
    const { y, height } = (await menu.boundingBox())!
    // The list may still be moving into place, so its position is polled. Rounding down allows for
    // fractions of a pixel: a menu ending at 98.4 accepts options from 98 on.
    await expect.poll(async () => (await options.boundingBox())!.y).toBeGreaterThanOrEqual(Math.floor(y + height))
  }
})

test('fifty pages opened and closed leave nothing behind', async ({ page }) => {
  await openAs(page, 'employee', '/pages/mine/mine')
  // These measurements go through the DevTools protocol, which Playwright offers for Chromium
  // only.
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable')

  async function visit(times: number): Promise<void> {
    for (let count = 0; count < times; count += 1) {
      await type(page, '/pages/car/car')
      await expect(onTop(page)).toHaveAttribute('data-page', '/pages/car/car')
      await page.goBack()
      await expect(onTop(page)).toHaveAttribute('data-page', '/pages/mine/mine')
    }
  }
  async function measure(): Promise<Record<string, number>> {
    // Collecting garbage first leaves only what something still holds on to.
    await devtools.send('HeapProfiler.collectGarbage')
    const { metrics } = await devtools.send('Performance.getMetrics')
    return Object.fromEntries(metrics.map(({ name, value }) => [name, value]))
  }

  // The first visits load files and fill caches, which happens once and must not count as growth.
  await visit(5)
  const before = await measure()
  await visit(50)
  const after = await measure()
  await expect(page.locator('[data-page]')).toHaveCount(1)
  // One page has dozens of elements: fifty that stayed would show by far.
  expect(after.Nodes - before.Nodes).toBeLessThan(100)
  // A single listener left by each visit would add 50 and exceed the limit.
  expect(after.JSEventListeners - before.JSEventListeners).toBeLessThan(20)
})
