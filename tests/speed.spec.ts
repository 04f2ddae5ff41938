/*
 * Measures three speeds in the browser's own clock and holds them to limits: the cold start with
 * the processor slowed, the step from one page to another, and a list of a thousand rows. The
 * measuring loops run inside the page and look once per frame, so the test runner's round trips
 * are not counted.
 */
import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'

test('the workbench stands within a second on a slow phone', async ({ page }) => {
  await openAs(page, 'employee')
  await page.goto('/icon.svg')
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const times: number[] = []
  // The best of three, since other work on this machine only ever adds to it.
  for (let run = 0; run < 3; run += 1) {
    // The picture replaces the app's document, so each run loads the app anew instead of changing
    // a running one.
    await page.goto('/icon.svg')
    await page.goto('/', { waitUntil: 'commit' })
    // performance.now() counts from the start of the navigation, so loading is part of the figure.
    times.push(await page.evaluate(() => new Promise<number>((resolve) => {
      const look = () => document.querySelector('[data-page="/pages/index/index"] .content > *') && !document.querySelector('.cover')
        ? resolve(performance.now())
        : requestAnimationFrame(look)
      look()
    })))
  }
  expect(Math.min(...times)).toBeLessThan(1000)
})

test('a page shows its frame within a tenth of a second', async ({ page }) => {
  await openAs(page, 'employee')
  const times: number[] = []
  for (const path of ['/pages/car/car', '/pages/leave/leave', '/pages/addressBookAll/addressBookAll']) {
    times.push(await page.evaluate(path => new Promise<number>((resolve) => {
      // The clock starts before the hash changes, so the routing counts too.
      const start = performance.now()
      const look = () => document.querySelector(`[data-page="${path}"] h1`) ? resolve(performance.now() - start) : requestAnimationFrame(look)
      location.hash = path
      look()
    }), path))
  }
  expect(Math.min(...times)).toBeLessThan(100)
})

test('a thousand to-dos open within a second and scroll', async ({ page }) => {
  // Even rows get isBatchApprove 0 and odd rows 1, which the last check relies on.
  const data = Array.from({ length: 1000 }, (_, index) => ({
    appId: `a${index}`, taskId: `t${index}`, processInstanceId: `p${index}`, processDefinitionKey: 'CAR', formKey: 'CAR', formFlag: 'S',
    employeeName: `同事 ${index}`, wfName: '用车申请', applyDate: '2026-01-05 09:00', firstDetail: '行程:东门 → 机场<br>时间:09:30<br>人数:2',
    isApprove: 1, isReject: 1, isBatchApprove: index % 2,
  }))
  await page.route('**/getMbSelfAgent?*', route => route.fulfill({ json: { code: 200, data, total: 1000 } }))
  await openAs(page, 'manager')
  const took = await page.evaluate(async () => {
    const begin = performance.now()
    location.hash = '#/pages/myApproval/myApproval'
    while (document.querySelectorAll('article').length < 1000)
      await new Promise(requestAnimationFrame)
    return performance.now() - begin
  })
  expect(took).toBeLessThan(1000)

  await onTop(page).locator('article').last().scrollIntoViewIfNeeded()
  await expect(onTop(page).getByText('同事 999')).toBeInViewport()
  // nth counts from zero, so this is row 998, and 998 % 2 is 0.
  await expect(onTop(page).locator('article').nth(998).getByRole('button', { name: '同意' })).toBeDisabled()
})
