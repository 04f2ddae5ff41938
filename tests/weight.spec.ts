/*
 * Holds the app's script to a budget, measured in a real browser. The first screens are counted as
 * bytes on the wire through the DevTools protocol, the later pages as gzipped bodies of distinct
 * files. Both start from an icon on the same origin, which runs no app code, so that the app then
 * loads as a new document.
 */
import { gzipSync } from 'node:zlib'
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

// The sign-in needs only a server address in storage, which can be written once a document of that
// origin is open. The workbench needs a signed-in user.
for (const [screen, prepare] of [
  ['login', (page: Page) => page.goto('/icon.svg').then(() => page.evaluate(() => localStorage.baseUrl = location.origin))],
  ['index', (page: Page) => openAs(page, 'employee').then(() => page.goto('/icon.svg'))],
] as const) {
  test(`the first screen (${screen}) loads at most 100 KB of script`, async ({ page }) => {
    await prepare(page)
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Network.enable')
    // Scripts cached while signing in would otherwise arrive without their real size.
    await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
    const scripts = new Set<string>()
    let bytes = 0
    devtools.on('Network.responseReceived', ({ type, requestId }) => type === 'Script' && scripts.add(requestId))
    // This event carries no resource type, so the ids noted at the response decide what counts.
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => bytes += scripts.has(requestId) ? encodedDataLength : 0)
    await page.goto('/')
    await expect(onTop(page)).toHaveAttribute('data-page', `/pages/${screen}/${screen}`)
    await page.waitForLoadState('networkidle')
    // The lower bound fails a run in which the counting itself caught nothing.
    expect(bytes).toBeGreaterThan(10_000)
    expect(bytes).toBeLessThan(100 * 1024)
  })
}

test('the pages of a request add at most 60 KB of script, in few files', async ({ page }) => {
  const sizes = new Map<string, Promise<number>>()
  page.on('response', (response) => {
    // Keyed by address, so a file that several documents load counts once.
    if (response.url().endsWith('.js'))
      sizes.set(response.url(), response.body().then(body => gzipSync(body).length))
  })
  const total = async () => (await Promise.all(sizes.values())).reduce((sum, size) => sum + size, 0)
  await openAs(page, 'manager')
  await page.waitForLoadState('networkidle')
  const firstScreen = await total()
  for (const name of ['leave', 'leaveApply', 'leaveApprove']) {
    // The network falls idle once for each document, so that each page gets its own.
    await page.goto('/icon.svg')
    await page.goto(`/#/pages/${name}/${name}`)
    await page.waitForLoadState('networkidle')
    // Reads the bodies to the end before the next navigation, after which the browser may have
    // dropped them.
    await total()
  }
  const added = await total() - firstScreen
  expect(added).toBeGreaterThan(10_000)
  expect(added).toBeLessThan(60 * 1024)
  expect(sizes.size).toBeLessThan(30)
})
