import { gzipSync } from 'node:zlib'
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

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

test('the pages of a request add at most 60 KB of script', async ({ page }) => {
  const sizes = new Map<string, Promise<number>>()
  page.on('response', (response) => {
    if (response.url().endsWith('.js'))
      // One may still be on its way when the test ends.
      sizes.set(response.url(), response.body().then(body => gzipSync(body).length, () => 0))
  })
  const total = async () => (await Promise.all(sizes.values())).reduce((sum, size) => sum + size, 0)
  await openAs(page, 'manager')
  await page.waitForLoadState('networkidle')
  const firstScreen = await total()
  for (const name of ['leave', 'leaveApply', 'leaveApprove']) {
    await page.evaluate(name => location.hash = `#/pages/${name}/${name}`, name)
    await expect(page).toHaveURL(new RegExp(`${name}$`))
    await page.waitForLoadState('networkidle')
  }
  expect(await total() - firstScreen).toBeLessThan(60 * 1024)
})
