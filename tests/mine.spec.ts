/*
 * Covers the tab of the signed-in person and the pages reached from it: personal details, photo,
 * role, language, passwords and display settings. Most tests sign in through `openAs`, find a line
 * by its label with `row`, and check both what the page shows and what is left in `localStorage`.
 * `answerWith` puts a fixed answer in the server's place for refusals and unusual data, and holds
 * until it is removed or overridden by a later route. The photo tests make their own pictures and
 * read pixels back from the result, so cropping and turning are judged by what is seen.
 */
import { expect, type Locator, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

const MINE = '/pages/mine/mine'

/**
 * Matches part of the text, so the label alone finds the line whatever value stands beside it.
 */
const row = (page: Page, name: string) => onTop(page).locator('.van-cell').filter({ hasText: name })
const answerWith = (page: Page, path: string, answer: object) => page.route(`**${path}`, route => route.fulfill({ json: answer }))

test('the mine tab shows who is signed in, and signs out', async ({ page }) => {
  await openAs(page, 'employee', MINE)
  await expect(onTop(page).locator('header')).toContainText(/E1001\s*林晓雨\s*\d+年/)
  await expect(row(page, '选择语言')).toContainText('简体中文')

  await row(page, '个人信息').click()
  await expect(row(page, '直属上级')).toContainText('陈志远(E1002)')
  await page.goBack()

  // Plants entries of the kind that use leaves behind, so that signing out has something to clear.
  // The remaining keys are compared as a full, sorted list: one too many fails as well as one
  // missing.
  await page.evaluate(() => Object.assign(localStorage, { 'showbrith': '1', 'showinduction': '1', 'schedule': '{}', 'data-apply-leave': 'x' }))
  await onTop(page).getByRole('button', { name: '退出登录' }).click()
  await expect(page).toHaveURL(/login/)
  // Nothing of the person is left, only how the phone is set up.
  expect(await page.evaluate(() => Object.keys(localStorage).sort())).toEqual(['baseUrl', 'hy', 'hyEtime', 'hyStime', 'iconStyle', 'theme'])
})

test('a person without a supervisor or a year in the company still has their rows', async ({ page }) => {
  await openAs(page, 'second', MINE)
  // The server's real answer is fetched with the page's own token before the route exists. Only
  // `joinYear` is then changed, so the rest of the data stays as the app expects it.
  const { data } = await page.evaluate(async () => (await fetch('/biz/user/mbGetLoad', { headers: { Authorization: `Bearer ${localStorage.token}` } })).json())
  await answerWith(page, '/biz/user/mbGetLoad', { code: 200, data: { ...data, userInfo: { ...data.userInfo, joinYear: 0 } } })
  // The page has already loaded the old data, so only a reload brings in the changed answer.
  await page.reload()
  await expect(onTop(page).locator('header')).toContainText('0年')

  await answerWith(page, '/biz/hrOrgPer/mbGetPersonInfo', { code: 200, data: { employeeName: '周雅琴', supervisorName: '某某' } })
  await row(page, '个人信息').click()
  await expect(row(page, '姓名')).toContainText('周雅琴')
  // Compares the whole text, so the row shows its label and nothing else, although the answer does
  // name a supervisor. The row in the test above shows a name together with a number.
  await expect(row(page, '直属上级')).toHaveText('直属上级')
})

test.describe('the photo', () => {
  /** Half red, half blue; a phone held upright stores it lying on its side and notes how to turn it. */
  async function photo(page: Page, isTurned = false): Promise<Buffer> {
    // Drawn on a canvas in the page, 800 by 400, the left half red and the right half blue.
    // `evaluate` can only hand back plain values, so the picture travels as base64 text, without
    // the prefix before the comma.
    const plain = Buffer.from(await page.evaluate(() => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 400 })
      const context = canvas.getContext('2d')!
      context.fillStyle = '#ff0000'
      context.fillRect(0, 0, 400, 400)
      context.fillStyle = '#0000ff'
      context.fillRect(400, 0, 400, 400)
      return canvas.toDataURL('image/jpeg').split(',')[1]
    }), 'base64')
    if (!isTurned)
      return plain
    const orientation = Buffer.from('ffe10022457869660000' + '49492a0008000000' + '0100' + '120103000100000006000000' + '00000000', 'hex')
    // The first two bytes mark the start of a JPEG and must stay in front. The note on the
    // orientation goes right behind them, and the pixels are untouched.
    return Buffer.concat([plain.subarray(0, 2), orientation, plain.subarray(2)])
  }

  async function choose(page: Page, name: string, buffer: Buffer): Promise<void> {
    // Listens before the click, since the chooser may open before the click returns.
    const chooser = page.waitForEvent('filechooser')
    await onTop(page).getByRole('button', { name: '选择照片' }).last().click()
    await (await chooser).setFiles({ name, mimeType: 'image/jpeg', buffer })
    // Returns only when the crop box is on screen, so the drags that follow have something to take
    // hold of.
    await expect(onTop(page).locator('cropper-selection')).toBeVisible()
  }

  async function drag(page: Page, part: Locator, dx: number, dy: number): Promise<void> {
    // Needs a visible part: for a hidden one there is no box, and the test ends here with an
    // error.
    const { x, y, width, height } = (await part.boundingBox())!
    await page.mouse.move(x + width / 2, y + height / 2)
    await page.mouse.down()
    // Moves in four steps, so the page sees a path and not a single jump.
    await page.mouse.move(x + width / 2 + dx, y + height / 2 + dy, { steps: 4 })
    await page.mouse.up()
  }

  const handle = (page: Page, action: string) => onTop(page).locator(`cropper-handle[action="${action}"]`)
  const save = (page: Page) => onTop(page).getByRole('button', { name: '保存照片' }).click()

  /** Size and colours, at the top and at the bottom, of the picture on screen. */
  const look = (picture: Locator) => picture.evaluate(async (image: HTMLImageElement) => {
    // Without this the picture could still be loading, with a size of 0 and nothing to draw.
    await image.decode()
    const { naturalWidth: width, naturalHeight: height } = image
    const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
    context.drawImage(image, 0, 0)
    const colorAt = (y: number) => {
      // The green value is skipped. Comparing red with blue is enough and tolerates the small
      // colour shifts of JPEG.
      const [red, , blue] = context.getImageData(width / 2, y, 1, 1).data
      return red > blue ? 'red' : 'blue'
    }
    // Both samples lie in the middle column, four pixels inside the edge.
    return { width, height, colors: [colorAt(4), colorAt(height - 4)] }
  })

  test('is cut out as it is seen, the right way up', async ({ page }) => {
    await openAs(page, 'admin', MINE)
    await onTop(page).getByRole('button', { name: '头像' }).click()
    await choose(page, 'upright.jpg', await photo(page, true))

    // A strip across the middle at first, half red and half blue.
    await drag(page, handle(page, 'move'), 0, -300)
    // An empty box is no crop, so the strip stays.
    await drag(page, handle(page, 'e-resize'), -400, 0)
    await save(page)
    await page.getByRole('dialog').getByRole('button').click()

    await expect(page).toHaveURL(/mine/)
    // Turned upright, the picture is 400 wide and 800 high, with red above blue. The strip was
    // moved up from the middle, so it is red at both ends. Left in place, it would be red above
    // and blue below.
    expect(await look(onTop(page).locator('.avatar img'))).toEqual({ width: 195, height: 100, colors: ['red', 'red'] })
  })

  test('is sent whole when the box was not touched since it was chosen', async ({ page }) => {
    await openAs(page, 'admin', MINE)
    await onTop(page).getByRole('button', { name: '头像' }).click()
    await choose(page, 'first.jpg', await photo(page))
    // Changes the box for the first picture only. The second one must start fresh, or it would be
    // cut by a box that was meant for the other.
    await drag(page, handle(page, 'n-resize'), 0, 60)
    await choose(page, 'second.jpg', await photo(page))
    await save(page)
    await page.getByRole('dialog').getByRole('button').click()
    // The full 800 by 400 was sent. The colours are left out, because the middle column is just
    // where red meets blue.
    expect(await look(onTop(page).locator('.avatar img'))).toMatchObject({ width: 800, height: 400 })
  })

  test('stays the old one when the new one is not bound', async ({ page }) => {
    await openAs(page, 'second', MINE)
    const shown = onTop(page).locator('.avatar img')
    // The address of the old picture, to be compared after both failures.
    const before = (await shown.getAttribute('src'))!
    await onTop(page).getByRole('button', { name: '头像' }).click()
    await choose(page, 'new.jpg', await photo(page))

    // First failure: the server answers but refuses, and its message key appears as readable text
    // in the dialog.
    await answerWith(page, '/biz/staffPhoto/madStaffPhoto', { code: 10000, message: 'personal-info_not-a-picture' })
    await save(page)
    await expect(page.getByRole('dialog')).toContainText('请选择')
    await page.getByRole('dialog').getByRole('button', { name: '返回' }).click()

    // Second failure: no answer at all. This route was added later, so it comes before the
    // refusal.
    await page.route('**/biz/staffPhoto/madStaffPhoto', route => route.abort())
    const lost = page.waitForEvent('requestfailed')
    await save(page)
    // Going back earlier could leave the page before the request had failed, and the old photo
    // would prove nothing.
    await lost
    await onTop(page).getByRole('button', { name: '返回' }).click()
    await expect(shown).toHaveAttribute('src', before)
  })
})

test('another role is asked for, then taken', async ({ page }) => {
  await openAs(page, 'admin', MINE)
  const roles = onTop(page).getByRole('radio')
  const dialog = page.getByRole('dialog')
  await row(page, '选择角色').click()
  await expect(roles).toHaveText(['人事管理员', '员工'])

  await roles.nth(1).click()
  await onTop(page).getByRole('button', { name: '确认' }).click()
  await dialog.getByRole('button', { name: '取消' }).click()
  // Cancelling the question keeps the new choice ticked, so it can be confirmed again. The
  // language page below behaves differently.
  await expect(roles.nth(1)).toBeChecked()

  // A refusal changes nothing and leaves the question open.
  const token = await page.evaluate(() => localStorage.token)
  await answerWith(page, '/biz/switch/mbSwitchRole', { code: 10000, message: 'personal-info_unknown-choice' })
  await onTop(page).getByRole('button', { name: '确认' }).click()
  await dialog.getByRole('button', { name: '确定' }).click()
  await dialog.getByRole('button', { name: '返回' }).click()
  // The token is unchanged, so the refusal has not touched the sign-in.
  expect(await page.evaluate(() => localStorage.token)).toBe(token)
  // Must be the same pattern that `answerWith` built from the path. From here the server decides
  // again.
  await page.unroute('**/biz/switch/mbSwitchRole')

  // The question was still open beneath the refusal, so it is confirmed without choosing the role
  // again.
  await dialog.getByRole('button', { name: '确定' }).click()
  await expect(page).toHaveURL(/mine\/mine/)
  await row(page, '选择角色').click()
  await expect(roles.nth(1)).toBeChecked()
})

test('another language is everywhere at once', async ({ page }) => {
  await openAs(page, 'admin', MINE)
  const dialog = page.getByRole('dialog')
  await row(page, '选择语言').click()
  const english = onTop(page).getByRole('radio', { name: 'English' })
  await english.click()
  await dialog.getByRole('button', { name: '取消' }).click()
  // Here cancelling takes the tick back to the language in use.
  await expect(english).not.toBeChecked()

  await english.click()
  await dialog.getByRole('button', { name: '确定' }).click()
  // The label has changed with the language, so the row is now found under its English name.
  await expect(row(page, 'Language')).toContainText('English')
  await expect(onTop(page).locator('header')).toContainText('Wang Liqun')
  await expect(page.locator('.tab-bar')).toHaveText(/Messages.*Roster.*Workbench.*Clock in.*Mine/)

  await row(page, 'Language').click()
  await onTop(page).getByRole('radio', { name: '简体中文' }).click()
  // Switching back is asked in English, which is why the button reads `OK`.
  await dialog.getByRole('button', { name: 'OK' }).click()
  await expect(row(page, '选择语言')).toContainText('简体中文')
})

test('a password is checked before it is sent, and refusals are told', async ({ page }) => {
  await openAs(page, 'employee', '/pages/personalInfo/changePassword')
  const fields = onTop(page).locator('input')
  const dialog = page.getByRole('dialog')

  // Fills the fields from the top: old password, new one, repetition. The dialog must have a
  // single button, or the click that closes it fails.
  async function tryWith(texts: string[], answer: string): Promise<void> {
    for (const [index, text] of texts.entries())
      await fields.nth(index).fill(text)
    await onTop(page).getByRole('button', { name: '确认' }).click()
    await expect(dialog).toContainText(answer)
    await dialog.getByRole('button').click()
  }

  await row(page, '修改登录密码').click()
  await tryWith(['', 'a', 'b'], '请输入原密码')
  // The repetition differs only by a space at its end, so spaces count and are not trimmed away.
  await tryWith(['demo1234', 'harbour22', 'harbour22 '], '请再次输入相同的新密码')
  // Two empty texts are equal, so the repetition passes and the rules for the new password speak,
  // both in one dialog.
  await tryWith(['demo1234', '', ''], '新密码至少 8 位,新密码须同时包含字母和数字')
  await tryWith(['demo1234', 'demo1234', 'demo1234'], '保存成功')
  await onTop(page).getByRole('button', { name: '显示密码' }).first().click()
  await expect(fields.first()).toHaveAttribute('type', 'text')
  // The fields keep their texts after saving, and showing a password changes only the type of its
  // field.
  await expect(fields.first()).toHaveValue('demo1234')
  await page.goBack()

  await row(page, '修改工资单密码').click()
  // This form checks the new password first: the old one is empty too, but it is not what the
  // dialog complains about. `abc1234` has letters and digits but only 7 characters.
  await tryWith(['', 'abc1234', ''], '至少 8 位')
  // Long enough with 8 characters, but without a letter.
  await tryWith(['', '12345678', ''], '至少 8 位')
  // The new password now passes, so the missing old one is told, even before the empty repetition.
  await tryWith(['', 'abcd1234', ''], '请输入原密码')
  await tryWith(['wrong', 'abcd1234', 'abcd1234'], '原密码不正确')
  await tryWith(['demo1234', 'demo1234', 'demo1234'], '保存成功')
})

test('display settings hold at once and after a restart', async ({ page }) => {
  await openAs(page, 'employee', '/pages/changeTheme/changeTheme')
  const start = onTop(page).getByRole('button', { name: /开始时间/ })
  // The time can be set only after the switch below has been turned on.
  await expect(start).toBeDisabled()

  // Two steps along the strip bring the wanted theme within reach.
  await onTop(page).getByRole('button', { name: '下一个' }).click()
  await onTop(page).getByRole('button', { name: '下一个' }).click()
  await onTop(page).getByRole('button', { name: '简约白' }).click()
  await onTop(page).getByRole('switch').click()
  await expect(onTop(page).getByRole('switch')).toHaveCSS('background-color', 'rgb(242, 242, 242)')
  await onTop(page).getByRole('radio', { name: '鲜明' }).click()

  await start.click()
  // The first column holds the hours. The minutes are left alone, which gives `21:00`.
  await page.locator('.van-picker-column').first().getByText('21', { exact: true }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(start).toHaveText('21:00')

  // Starts the app anew, so what is still set afterwards was stored and not just kept in memory.
  await page.reload()
  await expect(start).toHaveText('21:00')
  await expect(onTop(page).getByRole('button', { name: '简约白' })).toHaveAttribute('aria-pressed', 'true')
  await expect(onTop(page).getByRole('radio', { name: '鲜明' })).toBeChecked()
  await expect(onTop(page).getByRole('switch')).toBeChecked()
})

test('the accent can be read in every theme', async ({ page }) => {
  await openAs(page, 'employee', '/pages/changeTheme/changeTheme')
  const themes = onTop(page).locator('.strip button')
  // `all()` does not wait, so the full number of themes has to be there before the loop.
  await expect(themes).toHaveCount(7)
  for (const theme of await themes.all()) {
    await theme.click()
    await expect(theme).toHaveAttribute('aria-pressed', 'true')
    const contrast = await theme.evaluate((label) => {
      const context = document.createElement('canvas').getContext('2d')!
      // Painting one pixel turns whatever notation the colour has into plain red, green and blue
      // bytes.
      context.fillStyle = getComputedStyle(label).color
      context.fillRect(0, 0, 1, 1)
      // Undoes the sRGB curve, since brightness may only be added up in linear values. A grey of
      // 118 is 0.463 as a fraction and about 0.181 afterwards.
      const [red, green, blue] = [...context.getImageData(0, 0, 1, 1).data]
        .map(value => value / 255)
        .map(value => value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4)
      // Contrast with white by the WCAG formula, where white has a brightness of 1 and both sides
      // gain 0.05. The grey of 118 gives 1.05 / 0.231, about 4.54, and just passes; 119 gives
      // about 4.48 and fails.
      return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05)
    })
    // The theme's name goes along as the message, so a failure tells which theme it was.
    expect(contrast, await theme.innerText()).toBeGreaterThan(4.5)
  }
})
