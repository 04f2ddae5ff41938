/*
 * Tests clocking in on a simulated phone whose place, Wi-Fi, beacons and location switch can be
 * altered while the page is open. The helpers start the app, set the phone and only then go to the
 * page, while another collects each posted record. The tests then compare three things: the state
 * line, the list of records and what was posted. Routes that are held back until the test lets
 * them go make it possible to look at the page in the middle of a request. The second half covers
 * records away from the office, with remark, photo and map.
 */
import { expect, type Page, test } from '@playwright/test'
import { type Account, onTop, openPiece } from './app'

const CLOCK = '/pages/clockIn/clockIn'

const clock = (page: Page) => onTop(page).locator('.clock')
const state = (page: Page) => onTop(page).locator('.state')
const records = (page: Page) => onTop(page).locator('ol li')
/**
 * Filtered by its text, because notices and refusals are dialogs too.
 */
const success = (page: Page) => page.getByRole('dialog').filter({ hasText: '打卡成功' })

/**
 * Merges the change into the phone, so properties not named keep their values. void keeps the
 * phone object from being sent back to the test.
 */
const tellPhone = (page: Page, change: object) =>
  page.evaluate(change => void Object.assign((window as unknown as { phone: object }).phone, change), change)

/** Opens a page of the app on the simulated phone, which can be moved and switched before. */
async function openWith(page: Page, account: Account, phone: object = {}, address = CLOCK): Promise<void> {
  await openPiece(page, 'map', account)
  await tellPhone(page, phone)
  // Changing the hash does not reload the document, so the phone set up just before is still there
  // when the page starts.
  await page.evaluate(address => void (location.hash = address), address)
}

/** What is posted, as it goes out. */
function watchRecords(page: Page): Record<string, unknown>[] {
  // Returned empty and filled as requests go out, so call it before the first tap. It also holds
  // records that are refused or answered by a route.
  const posted: Record<string, unknown>[] = []
  page.on('request', request => request.url().endsWith('/addMbHrClockCard') && request.method() === 'POST' && posted.push(request.postDataJSON()))
  return posted
}

test('a double tap at the office clocks in once, at the sign point', async ({ page }) => {
  const posted = watchRecords(page)
  await openWith(page, 'employee')
  await expect(state(page)).toHaveText('已进入打卡范围')
  // Two clicks, but one success and exactly one posted record.
  await clock(page).dblclick()
  await expect(success(page)).toBeVisible()
  // It goes away by itself, and the record stands in the list.
  await expect(success(page)).toHaveCount(0)
  await expect(records(page)).toHaveText([/^\d\d:\d\d\s*晨岸大厦$/])
  // A record by position carries coordinates and an empty signAdsMac; the one by Wi-Fi further
  // down is the other way round.
  expect(posted).toEqual([{
    shiftDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    signTime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.0$/),
    isLegwork: 0,
    resource: 'app',
    clockType: 'GPS',
    signAdsKey: 'tower',
    signAddress: '晨岸大厦',
    signLongitude: 121.4988,
    signLatitude: 31.2353,
    isPubrls: 0,
    signAdsMac: '',
  }])
})

test('away from every sign point nothing is posted, and moving back helps at the next tap', async ({ page }) => {
  const posted = watchRecords(page)
  // About 0.1 degree east of the sign point at 121.4988, roughly ten kilometres at its latitude.
  // Wi-Fi and beacons are off as well, so none of the three ways can succeed.
  await openWith(page, 'manager', { longitude: 121.6, isWifiOn: false, beacons: [] })
  await expect(page.getByText('加载中')).toBeVisible()
  await expect(state(page)).toHaveText('未进入打卡范围')
  await clock(page).tap()
  // The intermediate state proves that the tap checks the place again instead of repeating the old
  // result.
  await expect(state(page)).toHaveText('正在确认位置…')
  await expect(state(page)).toHaveText('未进入打卡范围')
  expect(posted).toEqual([])

  // Several codes come in one message, separated by semicolons, and are shown as separate lines.
  // The refusal concerns the record only, so the state still says that the phone is in range.
  await page.route('**/addMbHrClockCard', route => route.fulfill({ json: { code: 10000, message: 'clockin_unknown-point;clockin_write-remark;' } }), { times: 1 })
  // The position stays far away, so only the network can have helped.
  await tellPhone(page, { isWifiOn: true })
  await clock(page).tap()
  await expect(page.getByText(/^这不是您的打卡地点\s+请在备注中说明$/)).toBeVisible()
  await expect(state(page)).toHaveText('已进入打卡范围')
  expect(posted).toMatchObject([{ clockType: 'WIFI', signLongitude: '', signAdsMac: '8C:3B:AD:10:5E:01' }])
})

test('taps during the Bluetooth check start no second attempt', async ({ page }) => {
  const posted = watchRecords(page)
  await openWith(page, 'second', { system: 'ios' })
  await expect(state(page)).toHaveText('已进入打卡范围')
  // The mask keeps fingers off, but not everybody uses one.
  await clock(page).tap()
  await page.waitForTimeout(1100)
  // Sends the event straight to the clock, without testing whether something covers it, while the
  // first attempt is still running.
  await clock(page).dispatchEvent('click')
  await expect(success(page)).toBeVisible()
  await success(page).getByRole('button').tap()
  await expect(records(page)).toHaveCount(1)
  expect(posted).toMatchObject([{ clockType: 'BHT', signAdsKey: 'gate' }])
})

test('with the location switched off, the notice names the ways and asks again', async ({ page }) => {
  await openWith(page, 'manager', { isLocationOn: false })
  const notice = page.getByRole('dialog').filter({ hasText: '定位打卡,Wi-Fi 打卡,蓝牙打卡,需要开启定位服务' })
  await expect(notice).toBeVisible()
  // Cancelling does not settle the matter: the next tap brings the notice back. Only 确定, with the
  // location on, leads to a fresh check.
  await notice.getByRole('button', { name: '取消' }).tap()
  await clock(page).tap()
  await expect(notice).toBeVisible()
  await tellPhone(page, { isLocationOn: true })
  await notice.getByRole('button', { name: '确定' }).tap()
  await expect(state(page)).toHaveText('已进入打卡范围')
})

test('the page takes no side before it knows, and looks again when the app comes back', async ({ page }) => {
  // The promise replaces this empty function at once, as its callback runs synchronously. Calling
  // it later releases the held answer.
  let answer = () => {}
  const isHeld = new Promise<void>(resolve => answer = resolve)
  const info = (signAddress: string) => ({ json: { code: 200, data: { recordList: [{ id: '1', signTime: '2026-05-04 08:55:00.0', signAddress }] } } })
  await page.route('**/findClockInfo', async (route) => {
    await isHeld
    await route.fulfill(info('东门'))
  })
  await openWith(page, 'employee')
  await expect(clock(page)).toBeVisible()
  // Neither in nor out of range is claimed while the answer is outstanding.
  await expect(state(page)).toBeEmpty()
  answer()
  await expect(records(page)).toContainText('东门')
  // The stubbed answer has a record but no sign points, so even the employee counts as out of
  // range.
  await expect(state(page)).toHaveText('未进入打卡范围')

  const comeBack = () => page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')))
  // The route added last is asked first, so it takes over from the earlier one without removing
  // it.
  await page.route('**/findClockInfo', route => route.fulfill(info('西门')))
  await comeBack()
  await expect(records(page)).toContainText('西门')

  await test.step('yesterday\'s records go, even when today\'s do not come', async () => {
    await page.route('**/findClockInfo', route => route.abort())
    // Moves the page's date on by 24 hours. The query fails too, so the list can only become empty
    // because the day has changed.
    await page.clock.setFixedTime(Date.now() + 24 * 60 * 60 * 1000)
    await comeBack()
    await expect(records(page)).toHaveCount(0)
  })
})

test.describe('away from the office', () => {
  const FIELD = '/pages/clockIn/fieldClockIn'
  const row = (page: Page, name: string) => onTop(page).locator('.van-cell').filter({ hasText: name })

  test('a record takes the place, and the photo that is still on its way', async ({ page }) => {
    const posted = watchRecords(page)
    await openWith(page, 'admin', { longitude: 121.5043, latitude: 31.2229 })
    await onTop(page).getByRole('button', { name: '外勤打卡' }).tap()
    await expect(row(page, '打卡地点')).toContainText('南岸街77号')
    await onTop(page).getByText('因公外出').tap()
    await clock(page).tap()
    const refusal = page.getByRole('dialog')
    // The refused attempt was posted as well. It is posted[0], which is why the successful record
    // is looked up as posted[1] below.
    await expect(refusal).toContainText(/因公外出需要填写事由\s+请在备注中说明/)
    await refusal.getByRole('button', { name: '返回' }).tap()

    // The markup must arrive in the record exactly as typed.
    await onTop(page).getByRole('textbox').fill('<b>客户</b>')
    let letThrough = () => {}
    // Holding the upload lets the clock be tapped while the photo is under way. The page must wait
    // for it and then post by itself, without a second tap.
    const isHeld = new Promise<void>(resolve => letThrough = resolve)
    await page.route('**/mbUpload', async (route) => {
      await isHeld
      await route.continue()
    })
    const chooser = page.waitForEvent('filechooser')
    await onTop(page).getByRole('button', { name: '拍照' }).tap()
    const uploading = page.waitForRequest('**/mbUpload')
    await (await chooser).setFiles({ name: 'desk.png', mimeType: 'image/png', buffer: Buffer.from('desk') })
    await uploading
    await page.waitForTimeout(1000)
    await clock(page).tap()
    await expect(clock(page)).toContainText('正在上传照片')
    letThrough()
    await expect(success(page)).toBeVisible()
    // legAttachment needs at least eight characters, so a record sent without waiting for the
    // photo's reference would fail. The place comes with the coordinates of the phone.
    expect(posted[1]).toEqual({
      shiftDate: expect.any(String),
      signTime: expect.any(String),
      isLegwork: 1,
      resource: 'app',
      legRemark: '<b>客户</b>',
      legAttachment: expect.stringMatching(/.{8}/),
      signAddress: '南岸街77号 77 South Bank Street',
      signLongitude: 121.5043,
      signLatitude: 31.2229,
      isPubrls: 1,
    })
    await expect(records(page)).toHaveText([/外勤\s*南岸街77号/])
  })

  test('whoever leaves before the answer is told that it is done', async ({ page }) => {
    await openWith(page, 'admin', {}, FIELD)
    await expect(row(page, '打卡地点')).toContainText('临港大道88号')
    let letThrough = () => {}
    const isHeld = new Promise<void>(resolve => letThrough = resolve)
    await page.route('**/addMbHrClockCard', async (route) => {
      await isHeld
      await route.continue()
    })
    const sent = page.waitForRequest('**/addMbHrClockCard')
    await clock(page).tap()
    // The record must be on its way before the page is left, otherwise there would be no answer to
    // report.
    await sent
    await page.goBack()
    await expect(onTop(page)).not.toHaveAttribute('data-page', FIELD)
    letThrough()
    // The page that asked is gone, so the text is looked for anywhere and not in the success
    // dialog.
    await expect(page.getByText('打卡成功')).toBeVisible()
  })

  test('leaving while the success shows leads nowhere else', async ({ page }) => {
    await openWith(page, 'admin', {}, FIELD)
    await expect(row(page, '打卡地点')).toContainText('临港大道88号')
    await clock(page).tap()
    await expect(success(page)).toBeVisible()
    await page.evaluate(() => void (location.hash = '/pages/mine/mine'))
    // Leaves time for the success to run out. If its end still led somewhere, the address would no
    // longer be the page chosen meanwhile.
    await page.waitForTimeout(2300)
    await expect(page).toHaveURL(/mine\/mine/)
  })

  test('the map hands the place over, and an unknown one has the position', async ({ page }) => {
    await openWith(page, 'admin', { isLocationOn: false }, FIELD)
    await clock(page).tap()
    await expect(page.getByText('还不知道您的位置，请选择打卡地点')).toBeVisible()
    await tellPhone(page, { isLocationOn: true, longitude: 110.5, latitude: 30.5 })
    await row(page, '打卡地点').tap()
    await expect(onTop(page).locator('.map-pin')).toBeVisible()
    await expect(onTop(page).getByText('未知地点')).toBeVisible()
    // With the location off again, the place can only come from the map.
    await tellPhone(page, { isLocationOn: false })
    await onTop(page).getByRole('button', { name: '确定' }).tap()
    await expect(row(page, '打卡地点')).toContainText('未知地点')
    // An unknown place has the same text as name and address, but keeps the coordinates that were
    // on the map.
    expect(await page.evaluate(() => JSON.parse(localStorage.mapLocation))).toEqual({ name: '未知地点', address: '未知地点', longitude: 110.5, latitude: 30.5 })
  })
})
