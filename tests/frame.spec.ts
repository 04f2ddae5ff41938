import { expect, type Page, test } from '@playwright/test'
import { routes } from '../src/app/routes'
import { onTop, openAs, openPiece } from './app'

const title = (page: Page) => onTop(page).getByRole('heading', { level: 1 })

/** Opens an address as typing it does. */
const type = (page: Page, address: string) => page.evaluate(address => location.hash = address, address)

test.describe('the page stack', () => {
  const level = (page: Page, number: number) => expect(onTop(page).getByRole('heading', { level: 2 })).toHaveText(`Level ${number}`)
  const tap = (page: Page, name: string) => onTop(page).getByRole('button', { name }).click()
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
    await onTop(page).getByLabel('Note').fill('kept')
    await tap(page, 'Open')
    await level(page, 1)
    await page.goBack()
    await expect(onTop(page).getByLabel('Note')).toHaveValue('kept')
    await page.goForward()
    await level(page, 1)
    await onTop(page).getByRole('button', { name: 'Back', exact: false }).first().click()
    await expect(onTop(page).getByLabel('Note')).toHaveValue('kept')
    await expect(page).toHaveURL(/level=0$/)
  })

  test('goes on after a reload in its middle', async ({ page }) => {
    await openUpTo(page, 3)
    await page.reload()
    await level(page, 3)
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
    await expect(onTop(page).getByLabel('Hold')).not.toBeChecked()
    await expect(page).toHaveURL(/level=1$/)
    await page.goBack()
    await level(page, 0)
  })

  test('opens a page once on a double tap', async ({ page }) => {
    await openUpTo(page, 0)
    await tap(page, 'Double tap')
    await level(page, 1)
    await page.waitForTimeout(200)
    await tap(page, 'Two back')
    await level(page, 0)
    await expect(page.locator('[data-page]')).toHaveCount(1)
  })

  test('puts one page in place of another, or of all', async ({ page }) => {
    await openUpTo(page, 2)
    await tap(page, 'Replace')
    await level(page, 3)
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
  await type(page, '/pages/messages/messages')
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/messages/messages')
  await page.getByRole('navigation').getByRole('button').nth(2).click()
  await expect(page).toHaveURL(/index\/index$/)
  await expect(page.locator('[data-page="/pages/car/car"]')).toHaveCount(0)
})

test('a page opened by its address has the workbench beneath', async ({ page }) => {
  await openAs(page, 'employee', '/pages/car/car')
  await onTop(page).getByRole('button', { name: '返回' }).click()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/index/index')
})

test('every page opens with its title and without an error', async ({ page }) => {
  test.setTimeout(180_000)
  expect(Object.keys(routes)).toHaveLength(148)
  await openAs(page, 'admin')
  const errors: string[] = []
  let route = ''
  page.on('pageerror', error => errors.push(`${route}: ${error.message}`))
  page.on('console', message => message.type() === 'error' && errors.push(`${route}: ${message.text()} ${message.location().url}`))
  for (const [path, { title: text = 'Pelgo', ownHeader }] of Object.entries(routes)) {
    route = path
    await type(page, path)
    await expect(onTop(page)).toHaveAttribute('data-page', path)
    if (!ownHeader && text)
      await expect(title(page)).not.toBeEmpty()
  }
  await page.waitForLoadState('networkidle')
  expect(errors).toEqual([])
})

test('fifty pages opened and closed leave nothing behind', async ({ page }) => {
  test.setTimeout(90_000)
  await openAs(page, 'employee', '/pages/mine/mine')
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
    await devtools.send('HeapProfiler.collectGarbage')
    const { metrics } = await devtools.send('Performance.getMetrics')
    return Object.fromEntries(metrics.map(({ name, value }) => [name, value]))
  }

  await visit(5)
  const before = await measure()
  await visit(50)
  const after = await measure()
  await expect(page.locator('[data-page]')).toHaveCount(1)
  // One page has dozens of elements: fifty that stayed would show by far.
  expect(after.Nodes - before.Nodes).toBeLessThan(100)
  expect(after.JSEventListeners - before.JSEventListeners).toBeLessThan(20)
})

test.describe('speed', () => {
  for (const [screen, prepare] of [
    ['login', (page: Page) => page.goto('/icon.svg').then(() => page.evaluate(() => localStorage.baseUrl = location.origin))],
    ['index', (page: Page) => openAs(page, 'employee').then(() => page.goto('/icon.svg'))],
  ] as const) {
    test(`the first screen (${screen}) loads at most 100 KB of script`, async ({ page }) => {
      await prepare(page)
      const devtools = await page.context().newCDPSession(page)
      await devtools.send('Network.enable')
      await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
      const scripts = new Set<string>()
      let bytes = 0
      devtools.on('Network.responseReceived', ({ type, requestId }) => type === 'Script' && scripts.add(requestId))
      devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => bytes += scripts.has(requestId) ? encodedDataLength : 0)
      await page.goto('/')
      await expect(onTop(page)).toHaveAttribute('data-page', `/pages/${screen}/${screen}`)
      await page.waitForLoadState('networkidle')
      expect(bytes).toBeGreaterThan(10_000)
      expect(bytes).toBeLessThan(100 * 1024)
    })
  }

  // Measured until it holds: other work on the machine only ever adds to the time.
  const PATIENCE = { timeout: 25_000, intervals: [0] }

  test('the workbench stands within a second on a slow phone', async ({ page }) => {
    await openAs(page, 'employee')
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await expect(async () => {
      await page.goto('/icon.svg')
      await page.goto('/', { waitUntil: 'commit' })
      const time = await page.evaluate(() => new Promise<number>((resolve) => {
        const look = () => document.querySelector('[data-page="/pages/index/index"] .content > *') && !document.querySelector('.cover')
          ? resolve(performance.now())
          : requestAnimationFrame(look)
        look()
      }))
      expect(time).toBeLessThan(1000)
    }).toPass(PATIENCE)
  })

  test('a page shows its frame within a tenth of a second', async ({ page }) => {
    await openAs(page, 'employee')
    await expect(async () => {
      const time = await page.evaluate(() => new Promise<number>((resolve) => {
        const start = performance.now()
        const look = () => document.querySelector('[data-page="/pages/car/car"] h1') ? resolve(performance.now() - start) : requestAnimationFrame(look)
        location.hash = '/pages/car/car'
        look()
      }))
      await page.goBack()
      await expect(page.locator('[data-page]')).toHaveCount(1)
      expect(time).toBeLessThan(100)
    }).toPass(PATIENCE)
  })
})
