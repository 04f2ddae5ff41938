/*
 * Follows requests for the end of a probation through the manager's approval and HR's decision.
 * The first test uses two signed-in pages: the manager changes the date and agrees, then HR sees
 * the old and new day and rejects. The second stays with HR and covers searching, single decisions
 * and batches. `sent` ties an action to the request it causes, so the tests can check the body as
 * well as the screen.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs, scrollToEnd } from './app'
import { answer, button, card, colleagues, dialog, refuse, tab } from './requestPages'

const HUB = '/pages/regularList/regularList'

const opinion = (page: Page) => onTop(page).getByPlaceholder('填写审批意见')
const field = (page: Page, label: string) => onTop(page).locator('.van-field', { hasText: label })

/**
 * Starts listening before it runs `send`, so even an immediate request is caught. Gives the parsed
 * body without waiting for the answer.
 */
async function sent(page: Page, path: string, send: () => Promise<void>) {
  const request = page.waitForRequest(`**/${path}`)
  await send()
  return (await request).postDataJSON()
}

test('the manager moves the day and agrees, and HR sees the new one', async ({ page: manager }) => {
  const { admin } = await colleagues(manager, 'admin')
  await openAs(manager, 'manager', '/pages/myApproval/myApproval')
  await onTop(manager).getByRole('searchbox').fill('提前转正')
  await onTop(manager).getByRole('searchbox').press('Enter')
  await card(manager, '郑思涵').getByRole('button').first().tap()
  // Kept before anything changes, because the expected new date and the text in HR's list are both
  // derived from it.
  const planned = await field(manager, '转正日期').getByRole('textbox').inputValue()

  await test.step('what was picked and written outlives a look at the picture', async () => {
    await field(manager, '转正类型').tap()
    await manager.getByText('按期转正', { exact: true }).last().tap()
    await button(manager, '确定').tap()
    await field(manager, '转正日期').tap()
    const years = onTop(manager).locator('.van-picker-column').filter({ visible: true }).first()
    await years.getByText(String(Number(planned.slice(0, 4)) + 1)).tap()
    await button(manager, '确定').tap()
    // Agreeing without an opinion is stopped with a message, before any confirmation.
    await button(manager, '同意').tap()
    await expect(manager.getByText('请填写审批意见')).toBeVisible()
    await opinion(manager).fill('一年后再看')
    await onTop(manager).getByRole('button', { name: /现场照片/ }).first().tap()
    await expect(manager.locator('.van-image-preview')).toBeVisible()
    // Going back closes only the picture. The form beneath must still hold the picked type and the
    // written opinion.
    await manager.goBack()
    await expect(manager.locator('.van-image-preview')).toBeHidden()
    await expect(opinion(manager)).toHaveValue('一年后再看')
    await expect(field(manager, '转正类型').getByRole('textbox')).toHaveValue('按期转正')
  })

  // Only the year was turned, so 2030-04-15 becomes 2031-04-15.
  const moved = `${Number(planned.slice(0, 4)) + 1}${planned.slice(4)}`
  // The first attempt is refused on purpose: its body is checked, and the form must survive so
  // that the same input can be sent again once the route is removed.
  await refuse(manager, '**/mbperiod/mbApprove', 'workflow_not-allowed;workflow_already-handled')
  await button(manager, '同意').tap()
  const body = await sent(manager, 'mbperiod/mbApprove', () => answer(manager, '确定'))
  expect(body).toEqual({
    joinDate: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00:00\.0$/),
    probationOption: 'regular',
    oldProbationDate: `${moved} 00:00:00.0`,
    newProbationDate: null,
    attachment: 'sample-photo',
    wfTaskComment: '一年后再看',
    processInstance: expect.stringMatching(/./),
    employeeNo: 'E1009',
    taskId: expect.stringMatching(/./),
    wfTaskApproveMode: '2',
  })
  await answer(manager, '返回')
  await manager.unroute('**/mbperiod/mbApprove')
  await button(manager, '同意').tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')

  await openAs(admin, 'admin', HUB)
  await expect(card(admin, '郑思涵')).toContainText(`${planned} -> ${moved}`)
  await card(admin, '郑思涵').getByRole('button').first().tap()
  await expect(onTop(admin).getByText(moved)).toBeVisible()
  await expect(field(admin, '转正日期')).toHaveCount(0)
  await button(admin, '驳回').tap()
  // The first answer confirms the rejection, the second closes the message about its result.
  await answer(admin, '确定')
  await answer(admin, '确定')
  await expect(card(admin, '郑思涵')).toHaveCount(0)
  await tab(admin, '已审批').tap()
  await expect(card(admin, '郑思涵')).toContainText('流程已结束')
})

test('HR finds people while typing, and decides what each row allows', async ({ page }) => {
  await openAs(page, 'admin', HUB)
  const cards = onTop(page).locator('article')
  const search = onTop(page).getByRole('searchbox')
  // Three rows with different rights: both decisions, agreeing only, and none at all.
  await expect(card(page, '何晓彤').getByRole('button', { name: /驳回|同意/ })).toHaveCount(2)
  await expect(card(page, '曹雪').getByRole('button', { name: /驳回|同意/ })).toHaveText(['同意'])
  await expect(card(page, '云舒').getByRole('button', { name: /驳回|同意/ })).toHaveCount(0)

  await test.step('a late answer to an older search is dropped', async () => {
    let answerLate = () => {}
    // Matches the percent-encoded form of the one-character search typed below, so the longer
    // search that follows is not held back.
    await page.route(/findUCProcess\?queryCondition=%E6%9B%B9/, async (route) => {
      await new Promise<void>(resolve => answerLate = resolve)
      await route.continue()
    })
    const asked = page.waitForRequest(/findUCProcess\?queryCondition=%E6%9B%B9/)
    await search.fill('曹')
    // The older request must be on its way before the text changes, or there would be no late
    // answer to drop.
    await asked
    await search.fill('何晓彤')
    await expect(cards).toHaveCount(1)
    const late = page.waitForResponse(/queryCondition=%E6%9B%B9/)
    answerLate()
    await (await late).finished()
    await expect(cards).toContainText('何晓彤')
  })

  await test.step('one is agreed to from the list, another in a batch', async () => {
    await card(page, '何晓彤').getByRole('button', { name: '同意' }).tap()
    expect(await sent(page, 'mbperiod/mbApprove', () => answer(page, '确定'))).toMatchObject({ templateId: 'period', wfTaskComment: '', wfTaskApproveMode: '2' })
    await expect(dialog(page)).toContainText('已同意')
    await answer(page, '确定')
    // The search still names the person just decided on, so the list is empty until the field is
    // cleared.
    await expect(onTop(page).getByText('暂无数据')).toBeVisible()
    await search.fill('')

    await button(page, '批量审批').tap()
    await button(page, '同意').tap()
    await answer(page, '确定')
    await expect(page.getByText('请先选择申请')).toBeVisible()
    await onTop(page).getByText('全选').tap()
    // Selecting all passes over a row that allows no decision, which is why the batch below holds
    // a single entry.
    await expect(card(page, '云舒').getByRole('checkbox')).not.toBeChecked()
    await card(page, '曹雪').getByRole('button').first().tap()
    // During a batch, a tap on a card does not open its details.
    await expect(page).toHaveURL(/regularList/)
    await button(page, '同意').tap()
    const body = await sent(page, 'batchApprove', () => answer(page, '确定'))
    expect(body).toEqual({ proveApplyList: [{ processInstanceId: expect.any(String), taskId: expect.any(String), wfTaskApproveMode: '2' }] })
    await answer(page, '确定')
    await expect(card(page, '曹雪')).toHaveCount(0)
  })

  await tab(page, '已审批').tap()
  await expect(cards.nth(9)).toBeVisible()
  // What was decided goes on by itself at its end.
  await scrollToEnd(page)
  // Ten cards fill the first load, so an eleventh proves that scrolling to the end brought more.
  await expect.poll(() => cards.count()).toBeGreaterThan(10)
})
