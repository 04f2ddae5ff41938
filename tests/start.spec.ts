/*
 * Walks through the ways into the app and out of it: choosing a server by typing, picture or
 * camera, signing in, losing a session, and recovering from a failed start. The small helpers fill
 * in the forms, and isOn checks which page is on top after each step. Faults are made with routes
 * that abort, refuse or never answer a call, and with changes to the browser's storage. A route
 * has to stand before the step that sends its call.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { qrPicture, qrVideo } from './qrCode'

/**
 * The same address is typed, drawn as a QR code, filmed for the camera and compared with the
 * stored one, so they cannot drift apart.
 */
const SERVER = `http://localhost:${process.env.E2E_PORT || 5199}`

// Chromium plays the video file in place of a real camera. The flags give no permission to use it:
// the camera test grants that itself, while the picture test expects "No camera available".
test.use({
  launchOptions: {
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${qrVideo(SERVER)}`],
  },
})

/**
 * Returns the promise of a retrying expectation, so callers must await it or the check has no
 * effect.
 */
const isOn = (page: Page, path: string) => expect(onTop(page)).toHaveAttribute('data-page', path)

async function typeAddress(page: Page, address: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Server address' }).fill(address)
  await page.getByRole('button', { name: '手动注册' }).click()
}

/**
 * The defaults sign in successfully; tests that need a refusal pass another password.
 */
async function fillIn(page: Page, username = 'employee', password = 'demo1234'): Promise<void> {
  await page.getByPlaceholder('请输入用户名').fill(username)
  await page.getByPlaceholder('请输入密码').fill(password)
}

const signIn = (page: Page) => page.getByRole('button', { name: '登录' }).click()

test('leads from the first start to the workbench', async ({ page }) => {
  await page.goto('/')
  await isOn(page, '/pages/scanCode/index')
  await typeAddress(page, 'nowhere')
  await expect(page.getByText('地址不正确')).toBeVisible()
  // Waits until the message has gone before the next address is typed.
  await expect(page.getByText('地址不正确')).toBeHidden()

  // The blanks and the closing slash must not keep the address from being accepted.
  await typeAddress(page, ` ${SERVER}/ `)
  await isOn(page, '/pages/login/login')
  // The password is wrong from the start, yet the missing consent has to be reported first. Only
  // the second attempt, with the box ticked, gets the message about the password.
  await fillIn(page, 'employee', 'wrong')
  await signIn(page)
  await expect(page.getByText('请勾选已阅读并同意')).toBeVisible()
  await page.getByRole('checkbox').click()

  await page.getByRole('button', { name: '《服务协议》' }).click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Service agreement' })).toBeVisible()
  // The way back from the agreement must find the login form as it was left, with the tick still
  // set.
  await page.goBack()
  await expect(page.getByRole('checkbox')).toBeChecked()

  await signIn(page)
  await expect(page.getByText('Wrong user name or password')).toBeVisible()
  await fillIn(page)
  await signIn(page)
  await isOn(page, '/pages/index/index')
  await expect(page.getByRole('navigation')).toContainText('工作台')

  // Only the token goes, so the reload asks for a sign-in but still knows the last user name.
  await page.evaluate(() => localStorage.removeItem('token'))
  await page.reload()
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('employee')
})

test('takes the server from a picture of its code', async ({ page }) => {
  await page.goto('/')
  const scan = page.getByRole('button', { name: 'SCAN' })
  await scan.click()
  await page.getByRole('button', { name: 'Close' }).click()
  await isOn(page, '/pages/scanCode/index')

  await scan.click()
  await expect(page.getByText('No camera available')).toBeVisible()
  const picture = page.getByLabel('Choose a picture')
  // The name and type say PNG but the bytes are plain text, so the reader has to cope with a file
  // that it cannot decode.
  await picture.setInputFiles({ name: 'note.png', mimeType: 'image/png', buffer: Buffer.from('no picture') })
  await expect(page.getByText('No QR code found')).toBeVisible()
  await picture.setInputFiles(qrPicture(SERVER))
  await isOn(page, '/pages/login/login')
  expect(await page.evaluate(() => localStorage.baseUrl)).toBe(SERVER)
})

test('takes the server from the camera', async ({ page, context }) => {
  // A permission belongs to one origin, so the pages under test must be served from SERVER for it
  // to count.
  await context.grantPermissions(['camera'], { origin: SERVER })
  await page.goto('/')
  await page.getByRole('button', { name: 'SCAN' }).click()
  await isOn(page, '/pages/login/login')
})

test('a wrong address can be typed again after the sign-in that it fails', async ({ page }) => {
  await page.goto('/')
  // The address is well formed and gets as far as the login page; only the sign-in shows that it
  // is wrong. The button for changing the server is therefore absent before that failure, and
  // absent again once a new address is taken.
  await typeAddress(page, `${SERVER}/nowhere`)
  await fillIn(page)
  const change = page.getByRole('button', { name: 'Change the server' })
  await page.getByRole('checkbox').click()
  await expect(change).toHaveCount(0)
  await signIn(page)
  await change.click()
  await isOn(page, '/pages/scanCode/index')
  await typeAddress(page, SERVER)
  await isOn(page, '/pages/login/login')
  await expect(change).toHaveCount(0)
})

test('a scanned address is taken only after a look at the host that it calls', async ({ page }) => {
  await openAs(page, 'employee')
  const token = await page.evaluate(() => localStorage.token)
  // Cancel comes first, because OK ends the session. The token is compared while the dialog is
  // open, so the second round also shows that Cancel in the first one left the session alone.
  for (const answer of ['Cancel', 'OK']) {
    await onTop(page).getByRole('button', { name: '扫一扫' }).click()
    // What stands before the @ is user information, not the host. This address calls evil.example,
    // and the dialog must name that host without showing good.example.
    await page.getByLabel('Choose a picture').setInputFiles(qrPicture('http://good.example@evil.example/hr'))
    const dialog = page.getByRole('dialog')
    await expect(dialog).toContainText('evil.example')
    await expect(dialog).not.toContainText('good.example')
    expect(await page.evaluate(() => localStorage.token)).toBe(token)
    await dialog.getByRole('button', { name: answer }).click()
  }
  await isOn(page, '/pages/login/login')
})

test('a new server never sees the session of the old one', async ({ page }) => {
  // Holds one line for each call to the new server: the path, a blank, and the authorization
  // header or nothing.
  const seen: string[] = []
  await page.route('http://other.example/**', (route) => {
    seen.push(`${new URL(route.request().url()).pathname} ${route.request().headers().authorization ?? ''}`)
    // The answer comes from another origin than the page, so without these headers the browser
    // would keep it from the app.
    return route.fulfill({ json: { code: 200 }, headers: { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' } })
  })
  await openAs(page, 'employee')
  await page.evaluate(() => location.hash = '/pages/scanCode/index')
  await typeAddress(page, 'http://other.example')
  await isOn(page, '/pages/login/login')
  // Waits for a first call to arrive. Without it the next check could pass on an empty list.
  await expect.poll(() => seen).toContainEqual(expect.stringMatching(/checkUpdate/))
  // The pattern needs a character after the blank, so a bare "Bearer" without a token is let
  // through.
  expect(seen.filter(call => /Bearer \S/.test(call))).toEqual([])
})

test('an ended session leads to the login page, at the start and later', async ({ page }) => {
  await openAs(page, 'employee')
  await page.evaluate(() => {
    localStorage.token = 'expired'
    // Stands in for a return to the app: the page is not loaded again, and the event alone must
    // lead to the login page.
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await isOn(page, '/pages/login/login')

  await page.evaluate(() => localStorage.token = 'expired')
  // From inside the app, the next address would change only the hash. Leaving first makes it a
  // full start with the expired token.
  await page.goto('/icon.svg')
  await page.goto('/#/pages/car/car')
  await isOn(page, '/pages/login/login')
  // A missing entry reads as undefined when taken as a property; getItem would give null.
  expect(await page.evaluate(() => localStorage.token)).toBeUndefined()
})

for (const [failure, answer, text] of [
  ['lost', undefined, '加载失败'],
  ['refused', { code: 500, message: 'server_error' }, '网络请求失败'],
  ['answered without a record', { code: 10000 }, '网络请求失败'],
] as const) {
  test(`a start-up call that is ${failure} can be tried again`, async ({ page }) => {
    await openAs(page, 'employee')
    await page.goto('/icon.svg')
    // The route reads this flag at each call. While it is true, a row with an answer gets that
    // answer and a row without one loses the connection; afterwards calls reach the server.
    let isBroken = true
    await page.route('**/biz/user/mbGetLoad', route =>
      isBroken ? answer ? route.fulfill({ json: answer }) : route.abort() : route.continue())
    await page.goto('/#/pages/car/car')
    const retry = page.getByRole('button', { name: 'Retry' })
    await expect(page.locator('.cover')).toContainText(text)
    // The first retry still fails, so the button has to come back and work a second time.
    await retry.click()
    await expect(retry).toBeVisible()
    isBroken = false
    await retry.click()
    await expect(retry).toBeHidden()
    await isOn(page, '/pages/car/car')
    // The retries must not leave a second copy of the page in the document.
    await expect(page.locator('[data-page]')).toHaveCount(1)
  })
}

test('a sign-in whose start fails ends on the workbench after all', async ({ page }) => {
  await page.goto('/')
  await typeAddress(page, SERVER)
  // The route serves one call and then steps aside, so the retry reaches the server.
  await page.route('**/biz/user/mbGetLoad', route => route.abort(), { times: 1 })
  await fillIn(page)
  await page.getByRole('checkbox').click()
  await signIn(page)
  await page.getByRole('button', { name: 'Retry' }).click()
  await isOn(page, '/pages/index/index')
  expect(await page.evaluate(() => localStorage.lastUser)).toBe('employee')
})

test('whoever signs in next has none of the rights of the one before', async ({ page }) => {
  await openAs(page, 'manager', '/pages/myteam/myteam')
  await expect(onTop(page).locator('nav button')).toHaveCount(9)
  await page.evaluate(() => location.hash = '/pages/mine/mine')
  await onTop(page).getByRole('button', { name: '退出登录' }).click()
  // The menu call of the second user fails, so no new rights replace the old ones. Any of the
  // manager's nine buttons that survived the sign-out would show here.
  await page.route('**/findMbMenuButton?*', route => route.fulfill({ json: { code: 500, message: 'server_error' } }))
  await fillIn(page)
  await page.getByRole('checkbox').click()
  await signIn(page)
  await isOn(page, '/pages/index/index')
  await page.evaluate(() => location.hash = '/pages/myteam/myteam')
  await expect(onTop(page).getByRole('button', { name: '没有加载成功' })).toBeVisible()
  await expect(onTop(page).locator('nav button')).toHaveCount(0)
})

test('words before the first sign-in are words, not keys', async ({ page }) => {
  // Runs before the app's own scripts on every load. The entry is missing at first, so the browser
  // counts as offline until the test writes 'true'.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { get: () => sessionStorage.isOnline === 'true' }))
  await page.goto('/')
  await expect(page.getByRole('dialog')).toContainText('请检查您的网络')
  // The texts expected here are Chinese, so a lower-case Latin letter would point to a key shown
  // in place of its words.
  await expect(page.locator('#app')).not.toContainText(/[a-z]/)
  await page.evaluate(() => sessionStorage.isOnline = 'true')
  await page.getByRole('button', { name: '确定' }).click()
  await typeAddress(page, SERVER)

  // The handler neither answers nor aborts, so the sign-in hangs and the mask stays long enough to
  // be read.
  await page.route('**/mbLogin', () => {})
  await fillIn(page)
  await page.getByRole('checkbox').click()
  await signIn(page)
  await expect(page.locator('.mask')).toHaveText('加载中')
})

test('a forgotten password is asked for once and told once', async ({ page }) => {
  await page.goto('/')
  await typeAddress(page, SERVER)
  await page.getByRole('button', { name: '忘记密码' }).click()
  const done = page.getByRole('button', { name: '完成' })
  // Blanks alone must count as no account.
  await page.getByPlaceholder('请输入账号').fill('  ')
  await done.click()
  await expect(page.getByText('账号不能为空')).toBeVisible()
  await page.getByPlaceholder('请输入账号').fill('nobody')
  await done.click()
  await expect(page.getByText('Unknown account')).toBeVisible()
  await page.getByPlaceholder('请输入账号').fill('employee')
  await done.click()
  await isOn(page, '/pages/login/login')
  await expect(page.getByText('密码重置成功')).toBeVisible()
  await page.reload()
  // Waits for the form first, since the message would also be hidden on a page that is still
  // empty.
  await expect(page.getByPlaceholder('请输入用户名')).toBeVisible()
  await expect(page.getByText('密码重置成功')).toBeHidden()
})
