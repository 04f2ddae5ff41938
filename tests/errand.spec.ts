/*
 * Covers errands from draft to approval, and the cases where answers come late or not at all. Most
 * requests start as a draft posted through the API, which the page loads when it is opened, and
 * `errandOn` supplies both these drafts and the body expected at the end. Several tests replace or
 * delay single server answers by routing them, to fix an order of events that would otherwise be
 * left to chance. Waits for requests are set up before the tap that causes them.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs, scrollToEnd } from './app'
import { answer, button, card, colleagues, dialog, post, tab } from './requestPages'

// Errands of these tests lie in years without sample data.
const YEAR = new Date().getFullYear() + 3
const HUB = '/pages/officialTravel/index'

/**
 * `more` is spread last, so it overrides the defaults as well as adding fields. `errandOn('03-04',
 * { outStartTime: '' })` keeps the date, place and end time but has no start.
 */
const errandOn = (day: string, more = {}) =>
  ({ outDate: `${YEAR}-${day}`, outStartTime: '09:00', outEndTime: '11:00', outPlace: '银杏路5号', longitude: '121.4921', latitude: '31.2404', ...more })

/** A field that opens something. */
const field = (page: Page, label: string) => onTop(page).locator('.van-field', { hasText: label })
const reason = (page: Page) => onTop(page).getByPlaceholder('请填写公出事由')

/**
 * Searching and tapping a result only marks it on the map. The form takes the place over when the
 * dialog is confirmed, so the last step cannot be left out.
 */
async function pickPlace(page: Page, keywords: string, name: string): Promise<void> {
  await field(page, '公出地点').tap()
  await dialog(page).getByRole('searchbox').fill(keywords)
  await dialog(page).getByRole('button', { name }).tap()
  await answer(page, '确定')
}

/** Turns the wheel of a number, counted from the year. */
const turn = (page: Page, wheel: number, value: string) =>
  page.locator('.van-picker-column').filter({ visible: true }).nth(wheel).getByText(value, { exact: true }).evaluate((row: HTMLElement) => row.click())

test('an errand is filed with a colleague to a place on the map, sent back, changed and agreed to', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/workflow/pubrls/tempDeposit', errandOn('03-04', { outStartTime: '', outPlace: '' }))
  await page.goto(`/#${HUB}`)

  await test.step('a day without times is none, and the place is asked for next', async () => {
    await button(page, '提交').tap()
    await expect(page.getByText('请选择公出时间')).toBeVisible()
    await field(page, '公出时间').tap()
    // Wheels 0 to 2 are the date, 3 and 4 the start, 5 and 6 the end. Wheel 4 is not turned and
    // stays at 00, which gives 13:00 to 15:30 and so 2.5 hours.
    for (const [wheel, value] of [[3, '13'], [5, '15'], [6, '30']] as const)
      await turn(page, wheel, value)
    await button(page, '确定').tap()
    await expect(field(page, '公出时间')).toContainText(`${YEAR}-03-04 13:00~15:30`)
    await expect(onTop(page).getByText('2.5小时')).toBeVisible()
    await button(page, '提交').tap()
    await expect(page.getByText('请选择公出地点')).toBeVisible()
  })

  await pickPlace(page, '客户', '南岸客户中心')
  await expect(field(page, '公出地点')).toContainText('南岸街77号')
  await reason(page).fill('外出')

  await onTop(page).locator('section', { hasText: '同行同事' }).getByRole('button').tap()
  await onTop(page).getByRole('checkbox', { name: '吴俊杰' }).tap()
  // The name has to begin with 确定 but may go on, so a label with something behind the word matches
  // too.
  await button(page, /^确定/).tap()
  await expect(onTop(page).getByText('吴俊杰')).toBeVisible()

  const sent = page.waitForRequest('**/submitApply')
  await button(page, '提交').tap()
  await answer(page, '确定')
  const body = (await sent).postDataJSON()
  expect(body).toMatchObject({ bizTypeKey: 'pubrls', employeeNo: 'E1001', colleaguesNos: 'E1008', longitude: '121.5043', latitude: '31.2229', outHours: 2.5 })
  // These two fields serve the page itself and must not reach the server with a submission. A
  // saved draft does carry the list of names, as the next test shows.
  expect(body).not.toHaveProperty('colleaguesNameList')
  expect(body).not.toHaveProperty('loadedPlace')
  await expect(dialog(page)).toContainText('提交成功')
  await answer(page, '查看详情')
  await expect(onTop(page).getByText('南岸街77号')).toBeVisible()
  await expect(onTop(page).getByText('吴俊杰')).toBeVisible()

  const { manager } = await colleagues(page, 'manager')
  await test.step('the manager reads it and sends it back', async () => {
    await openAs(manager, 'manager', HUB)
    await tab(manager, '审批').last().tap()
    await card(manager, `${YEAR}-03-04`).getByRole('button').first().tap()
    await expect(onTop(manager).getByText('吴俊杰')).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('做什么？')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    // The first 确定 confirms the return, the second closes the message about its success.
    await answer(manager, '确定')
    await answer(manager, '确定')
    await expect(card(manager, `${YEAR}-03-04`)).toHaveCount(0)
  })

  await test.step('it is changed and filed again', async () => {
    await page.reload()
    await expect(onTop(page).getByText('做什么？')).toBeVisible()
    await expect(reason(page)).toHaveValue('外出')
    await reason(page).fill('客户验收')
    await pickPlace(page, '公园', '银杏公园')
    const again = page.waitForRequest('**/reSubmitProcess')
    await button(page, '提交').tap()
    await answer(page, '确定')
    // `toEqual` compares the whole body, so an unexpected field fails as well. The coordinates are
    // not overridden because the park that was picked lies at the very point `errandOn` uses. The
    // spread object literals merely group fields and change nothing in the result.
    expect((await again).postDataJSON()).toEqual({
      ...errandOn('03-04', { outStartTime: '13:00', outEndTime: '15:30', outHours: 2.5, outPlace: '银杏路5号 5 Ginkgo Road' }),
      appId: expect.stringMatching(/./),
      processInstance: expect.stringMatching(/./),
      ...{ bizTypeKey: 'pubrls', formKey: 'pubrls', employeeNo: 'E1001', colleaguesNos: 'E1008', remark: '客户验收' },
      ...{ appStatus: '', exchangeUuid: '', wfTaskComment: '', ccEmployeeNos: '', attachment: '', attachmentList: '', id: 0 },
    })
    await expect(dialog(page)).toContainText('已重新提交')
  })

  await tab(manager, '待审批').tap()
  await expect(card(manager, `${YEAR}-03-04`)).toContainText('客户验收')
  await card(manager, `${YEAR}-03-04`).getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')
  await page.reload()
  await expect(onTop(page).getByText('已通过')).toBeVisible()
})

test('the map opens on the loaded place, and late hours for older times are dropped', async ({ page }) => {
  await openAs(page, 'admin')
  // This draft has its place and coordinates already. Confirming the map without a search must
  // therefore give the same place back.
  await post(page, '/workflow/pubrls/tempDeposit', errandOn('04-02', { colleaguesNos: 'E1005' }))
  await page.goto(`/#${HUB}`)
  await field(page, '公出地点').tap()
  await expect(dialog(page).locator('.map-pin')).toBeVisible()
  await answer(page, '确定')
  await expect(field(page, '公出地点')).toContainText('银杏路5号')

  // Does nothing until the route below is hit, which then puts the `resolve` of its promise here.
  // Calling it lets the held request go on.
  let answerLate = () => {}
  await page.route(/calcHours\?.*outEndTime=12:00/, async (route) => {
    await new Promise<void>(resolve => answerLate = resolve)
    await route.continue()
  })
  // The first round asks for 09:00 to 12:00 and stays without an answer, the second for 09:00 to
  // 14:00 and gets its 5 hours. Awaiting `asked` makes sure each question has left before the time
  // is changed again.
  for (const hour of ['12', '14']) {
    const asked = page.waitForRequest('**/calcHours*')
    await field(page, '公出时间').tap()
    await turn(page, 5, hour)
    await button(page, '确定').tap()
    await asked
  }
  await expect(onTop(page).getByText('5小时')).toBeVisible()
  // Listening starts before the request is released. `finished` waits for the whole body, so the
  // old answer of 3 hours has arrived by the time the draft is saved, and 5 must still stand.
  const late = page.waitForResponse(/outEndTime=12:00/)
  answerLate()
  await (await late).finished()

  const saved = page.waitForRequest('**/tempDeposit')
  await button(page, '存草稿').tap()
  expect((await saved).postDataJSON()).toMatchObject({ outEndTime: '14:00', outHours: 5, colleaguesNameList: ['赵敏'] })
})

test('a submit without an answer is looked up before it is sent again', async ({ page }) => {
  await openAs(page, 'second')
  await post(page, '/workflow/pubrls/tempDeposit', errandOn('05-06'))
  await page.goto(`/#${HUB}`)
  await reason(page).fill('看样品')

  await test.step('what never left needs no look', async () => {
    // Offline, the submission cannot reach the server, so a plain message is enough and no dialog
    // may warn of a possible duplicate.
    await page.context().setOffline(true)
    await button(page, '提交').tap()
    await answer(page, '确定')
    await expect(page.getByText('网络连接失败')).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.context().setOffline(false)
  })

  // `fetch` carries the request to the server and `abort` then drops the answer. The errand is
  // filed while the page sees a failed connection, which is the one case where sending again could
  // file it twice.
  await page.route('**/submitApply', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await button(page, '提交').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请可能已经提交')
  await answer(page, '我的申请')
  // Exactly one card: the lost answer has led neither to a second filing nor to none.
  await expect(card(page, `${YEAR}-05-06`)).toHaveCount(1)
  await page.goBack()
  await expect(reason(page)).toHaveValue('看样品')
})

test('the manager reaches every waiting errand, and a batch takes only what may be decided so', async ({ page }) => {
  await openAs(page, 'manager', HUB)
  await tab(page, '审批').last().tap()
  const cards = onTop(page).locator('article')
  await expect(cards).toHaveCount(10)
  await scrollToEnd(page)
  await button(page, /加载更多/).tap()
  // `count` reads the number once without waiting, so it is polled until the next ten or fewer
  // have been added.
  await expect.poll(() => cards.count()).toBeGreaterThan(10)

  // Filed after the fact, so that an opinion is asked for.
  await expect(card(page, '紧急排障').getByRole('button')).toHaveCount(1)
  await button(page, '批量审批').tap()
  // Chosen alone, this errand leaves nothing to decide in a batch, so the page refuses at once and
  // asks for no confirmation.
  await card(page, '紧急排障').getByRole('checkbox').tap()
  await button(page, '同意').tap()
  await expect(page.getByText('所选申请不能批量处理')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await card(page, '取设计书').getByRole('checkbox').tap()
  const sent = page.waitForRequest('**/batchApprove')
  await button(page, '同意').tap()
  await answer(page, '确定')
  // Both cards are ticked by now, yet the array has one entry: the errand that needs an opinion is
  // left out of the batch. The card that disappears afterwards shows which of the two was sent.
  expect((await sent).postDataJSON()).toEqual([expect.objectContaining({ bizTypeKey: 'pubrls', isBatchApprove: 1, isCommentEmpty: 1, isReject: 1, isApprove: 1 })])
  await answer(page, '确定')
  await expect(card(page, '取设计书')).toHaveCount(0)
  await tab(page, '已审批').tap()
  await expect(card(page, '取设计书')).toBeVisible()
})
