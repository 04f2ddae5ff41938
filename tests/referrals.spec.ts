/*
 * Follows a referral from the list of positions to the record of referrals, and checks how that
 * record loads page by page. Failures are staged by answering requests in the browser; removing
 * the route, or asking a second time, lets the real server answer. The steps of the first test
 * build on one form, so their order matters.
 */
import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, dialog, field, refuse } from './requestPages'

const POSITIONS = '/pages/internalRecommendation/recommendationPosition'
const DETAIL = '**/oneKeyJobPost/findJobSaveInfo**'

test('a friend is recommended, and stands among the referrals', async ({ page }) => {
  await openAs(page, 'second', POSITIONS)
  // Set before the card is opened, so the form comes up without its position.
  await refuse(page, DETAIL, 'internalRecommendation_no-position')
  await card(page, '后端工程师').getByRole('button').tap()
  await expect(button(page, '没有加载成功，点按重试')).toBeVisible()

  const send = async () => {
    await button(page, '提交推荐').tap()
    await answer(page, '确定')
  }
  const expectError = async (text: string) => {
    await expect(dialog(page)).toContainText(text)
    await answer(page, '确认')
  }

  await test.step('nothing goes out without a position', async () => {
    await field(page, '被推荐人姓名').fill('钟声')
    await send()
    await expectError('推荐尚未提交')
    // From here the position can load. The same tap on 提交推荐 now gets as far as the missing
    // telephone number, and the details of the position appear.
    await page.unroute(DETAIL)
    await send()
    await expectError('请填写被推荐人电话')
    await expect(onTop(page)).toContainText('本科及以上 | 3-5 年经验 | 全职')
  })

  await test.step('a refusal keeps what was typed', async () => {
    await field(page, '被推荐人电话').fill('13800001002')
    // Listening starts before the tap, since the event could otherwise pass unnoticed. The promise
    // is awaited after it.
    const chooser = page.waitForEvent('filechooser')
    await button(page, '+ 点击上传附件').tap()
    await (await chooser).setFiles({ name: 'cv.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') })
    await expect(onTop(page)).toContainText('cv.pdf')
    await send()
    await expectError('已被推荐到该职位')
    await field(page, '被推荐人电话').fill('13911112222')
    const sent = page.waitForRequest('**/mbToRecommend')
    await send()
    // toEqual allows no further fields. The file goes out as an identifier: the pattern takes
    // letters, digits, _ and -, so the name cv.pdf would fail on its dot.
    expect((await sent).postDataJSON()).toEqual({
      beRecommendEmp: '钟声',
      beRecommendPhone: '13911112222',
      recommendResume: expect.stringMatching(/^[\w-]+$/),
      recommendPositionCode: 'P2002',
    })
    await expect(dialog(page)).toContainText('提交成功')
    await answer(page, '确定')
  })

  await expect(onTop(page)).toHaveAttribute('data-page', POSITIONS)
  await button(page, '更多').tap()
  await expect(onTop(page)).toContainText(/钟声.*后端工程师.*待处理/)
})

test('a failed list offers to load again, and a failed page comes the next time', async ({ page }) => {
  const asked: string[] = []
  await page.route('**/findRecommendRecord**', async (route) => {
    const wanted = new URL(route.request().url()).searchParams.get('page')!
    // A page number fails when it is first asked for and goes through after that.
    const isFirstTime = !asked.includes(wanted)
    asked.push(wanted)
    await (isFirstTime ? route.fulfill({ json: { code: 10000, message: 'server_error' } }) : route.continue())
  })
  await openAs(page, 'employee', '/pages/internalRecommendation/recommendRecord')
  await button(page, '没有加载成功，点按重试').tap()
  await expect(onTop(page).locator('.referral')).toHaveCount(10)
  // Page 1 fails and is loaded by the tap; page 2 is then asked for without one, hence the poll.
  await expect.poll(() => asked).toEqual(['1', '1', '2'])
  await button(page, '没有加载成功，点按重试').tap()
  await expect(onTop(page).locator('.referral')).toHaveCount(12)
  await expect(onTop(page)).toContainText('没有更多了')
  // The two rows of page 2 end the list, and no page 3 may be asked for.
  expect(asked).toEqual(['1', '1', '2', '2'])
})
