/*
 * Checks the map dialog for choosing a place, on a host page that is opened afresh before each
 * test, and the position that the simulated phone reports. The small helpers look inside the
 * dialog, apart from `open`, which taps the row on the page beneath. What the host page is told by
 * the dialog piles up in its `output` element, so the text there shows both the events and their
 * order. Searches mostly reach the server; a test steps in only to delay one answer or to make one
 * fail.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openPiece } from './app'

const picker = (page: Page) => page.getByRole('dialog', { name: '选择地点' })
const open = (page: Page) => page.getByText('place', { exact: true }).tap()
const box = (page: Page) => picker(page).getByRole('searchbox')
const tips = (page: Page) => picker(page).getByRole('listitem')
const confirm = (page: Page) => picker(page).getByRole('button', { name: '确定' }).tap()
const pin = (page: Page) => picker(page).locator('.map-pin')

/** What the app's simulated phone is told from the console. */
const tellPhone = (page: Page, change: object) =>
  page.evaluate(change => void Object.assign((window as unknown as { phone: object }).phone, change), change)

test.beforeEach(({ page }) => openPiece(page, 'map'))

test('a place is searched, chosen and shown again', async ({ page }) => {
  const searches: string[] = []
  page.on('request', request => request.url().includes('/map/tips') && searches.push(new URL(request.url()).searchParams.get('keywords')!))

  await open(page)
  await expect(picker(page).locator('.leaflet-tile-loaded').first()).toBeVisible()
  await expect(pin(page)).toHaveCount(0)
  // With nothing chosen, confirming shows a hint and the dialog stays open, as the search below
  // relies on.
  await confirm(page)
  await expect(page.getByText('请至少选择一个地点')).toBeVisible()

  await box(page).pressSequentially('晨岸', { delay: 50 })
  // The bus line of this name has no place on the map.
  await expect(tips(page)).toHaveCount(2)
  // Two characters typed 50 ms apart make one search with the full text, not one for each key.
  expect(searches).toEqual(['晨岸'])
  await tips(page).filter({ hasText: '晨岸食堂' }).getByRole('button').tap()
  await expect(pin(page)).toBeVisible()
  await confirm(page)
  await expect(picker(page)).toHaveCount(0)
  await expect(page.getByText('临港大道90号')).toBeVisible()
  await expect(page.locator('output')).toHaveText('setLocation closed')

  await open(page)
  await expect(pin(page)).toBeVisible()
  await confirm(page)
  // Confirming the place that was already set adds only a second `closed`, without another
  // `setLocation`.
  await expect(page.locator('output')).toHaveText('setLocation closed closed')
})

test('a step back closes the map, not the page beneath it', async ({ page }) => {
  // The query makes this a second page above the first. A step back that went too far would leave
  // one page, not two.
  await page.evaluate(() => void (location.hash = '#/pages/host/map?second=1'))
  await expect(page.locator('[data-page]')).toHaveCount(2)
  await onTop(page).getByText('place', { exact: true }).tap()
  await expect(picker(page)).toBeVisible()
  await page.goBack()
  await expect(picker(page)).toHaveCount(0)
  await expect(page.locator('[data-page]')).toHaveCount(2)
})

test('a map that is closed while it zooms leaves no error behind', async ({ page }) => {
  const errors: string[] = []
  page.on('pageerror', ({ message }) => errors.push(message))
  await open(page)
  // The next tap closes the dialog while the zoom is still running. Anything that still reached
  // for the removed map would arrive as a `pageerror`.
  await picker(page).getByRole('button', { name: '−' }).tap()
  await picker(page).getByRole('button', { name: '取消' }).last().tap()
  await expect(picker(page)).toHaveCount(0)
  // The zoom would have ended by then.
  await page.waitForTimeout(600)
  expect(errors).toEqual([])
})

test('a late answer for older keywords is dropped, and a failed search changes nothing', async ({ page }) => {
  let answerLate = () => {}
  await page.route(/tips\?keywords=hotel/, async (route) => {
    await new Promise<void>(resolve => answerLate = resolve)
    await route.continue()
  })
  // Fails twice over: the status is an error and the body is not JSON.
  await page.route(/tips\?keywords=broken/, route => route.fulfill({ status: 502, body: '<html>' }))

  await open(page)
  const asked = page.waitForRequest(/keywords=hotel/)
  await box(page).fill('hotel')
  // `answerLate` gets its resolver only when the request is caught, so the next keywords wait
  // until this one is under way.
  await asked
  await box(page).fill('park')
  await expect(tips(page)).toHaveCount(3)
  const late = page.waitForResponse(/keywords=hotel/)
  answerLate()
  // Waits for the whole body, so the outdated answer has really arrived before the list is judged.
  await (await late).finished()
  const failed = page.waitForResponse(/keywords=broken/)
  await box(page).fill('broken')
  await failed
  // Still the three places found for `park`. Given an array, `toHaveText` also checks their number
  // and order.
  await expect(tips(page)).toHaveText([/Ginkgo Park/, /East Gate/, /West Gate/])
})

test('the simulated phone is moved and switched while the app runs', async ({ page }) => {
  const here = page.locator('.van-cell').filter({ hasText: 'here' })
  await here.tap()
  await expect(here).toContainText('晨岸大厦')
  await tellPhone(page, { longitude: 121.5046, latitude: 31.2371 })
  await here.tap()
  await expect(here).toContainText('海风酒店')
  // Only the named field changes. The coordinates stay set, yet the position becomes unknown.
  await tellPhone(page, { isLocationOn: false })
  await here.tap()
  await expect(here).toContainText('unknown')

  await open(page)
  await box(page).fill('hotel')
  // The location is still off here, which must not hinder searching and choosing. The tap also
  // needs exactly one match for `hotel`.
  await tips(page).getByRole('button').tap()
  await expect(pin(page)).toBeVisible()
})
