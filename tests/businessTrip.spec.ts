/*
 * Drives the business trip pages in a browser, through two separate tests. In the first, an
 * employee files a trip, a manager agrees to it and records what it took, and the employee reads
 * the result after a reload. Both work on their own page, and a city name with a time stamp lets
 * each find the same trip. The second test takes up a stored request that was returned, sends it
 * again under a new destination and then withdraws it.
 */
import { expect, type Page, test } from '@playwright/test'
import { type Account, onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, tab } from './requestPages'

/**
 * Only the third wheel, the day, is moved, so year and month stay as the picker opened. Pass the
 * day with two digits: the text is matched as a substring, and 1日 would fit 01日, 11日 and 21日
 * alike.
 */
async function pickDay(page: Page, half: string, day: string): Promise<void> {
  await button(page, half).tap()
  // Most days lie outside the wheel's window.
  await onTop(page).locator('.van-picker-column').nth(2).getByText(`${day}日`).dispatchEvent('click')
  await button(page, '确定').last().tap()
}

async function openTrips(page: Page, account: Account): Promise<void> {
  await openAs(page, account, '/pages/businessTrip/businessTrip')
}

test('a trip is filed with a companion, agreed to, and closed with what it cost', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  const city = `海港 ${Date.now()}`
  await openTrips(employee, 'employee')
  await expect(onTop(employee).locator('.period strong')).toHaveText('1天')

  await test.step('a late answer for older dates is dropped', async () => {
    // The first call is held for 2.5 seconds and answers 99, later ones answer 4 at once. The
    // answer for the older dates thus arrives last, and the period must stay at 4天.
    let calls = 0
    await employee.route('**/findCalculateDays?*', async (route) => {
      const isFirst = ++calls === 1
      if (isFirst)
        await new Promise(resolve => setTimeout(resolve, 2500))
      await route.fulfill({ json: { code: 200, data: isFirst ? 99 : 4 } })
    })
    // Both answers share one address, so the body has to tell them apart. Waiting starts before
    // the days are picked.
    const late = employee.waitForResponse(async response => response.url().includes('findCalculateDays') && (await response.json()).data === 99)
    await pickDay(employee, '开始时间', '01')
    await pickDay(employee, '结束时间', '04')
    await expect(onTop(employee).locator('.period strong')).toHaveText('4天')
    await late
    await expect(onTop(employee).locator('.period strong')).toHaveText('4天')
  })

  await field(employee, '目的地').fill(city)
  await field(employee, '交通工具').fill('高铁')
  await field(employee, '单次预算').fill('3000')
  // The total budget is still empty, so the tap ends in a message that names it.
  await button(employee, '提交').tap()
  await expect(employee.getByText('请填写总预算')).toBeVisible()
  await field(employee, '总预算').fill('3000')

  await test.step('companions are chosen, and can all be removed again', async () => {
    const companions = onTop(employee).locator('section', { hasText: '同行人' })
    // The same taps add a person and take the person out again. Three calls give in, out, in, so
    // the companion is chosen when the trip is sent.
    const choose = async () => {
      await companions.getByRole('button', { name: '添加人员' }).tap()
      await onTop(employee).getByText('蒋欣怡').first().tap()
      await button(employee, /^确定/).tap()
    }
    await choose()
    await expect(companions).toContainText('蒋欣怡')
    await choose()
    await expect(companions).not.toContainText('蒋欣怡')
    await choose()
  })

  // Waiting begins before the tap; afterwards the request could already be gone.
  const sent = employee.waitForRequest('**/submitApply')
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  const body = (await sent).postDataJSON()
  // toMatchObject lets extra fields pass, so the count of 20 is what notices one that is added or
  // lost.
  expect(Object.keys(body)).toHaveLength(20)
  expect(body).toMatchObject({ bizTypeKey: 'business', formKey: 'business', employeeNo: 'E1001', meetFieldRcvr: 'E1011', isRoomKey: '0', days: 4 })
  await answer(employee, '查看详情')
  await expect(onTop(employee).getByText(city)).toBeVisible()
  await expect(onTop(employee).getByText('实际总费用')).toHaveCount(0)

  await openTrips(manager, 'manager')
  await tab(manager, '审批').last().tap()
  await card(manager, city).getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await answer(manager, '确定')

  await test.step('the manager writes down the actual trip, and a refusal costs nothing', async () => {
    await expect(card(manager, city).getByRole('button', { name: '同意' })).toHaveCount(0)
    await card(manager, city).getByRole('button').first().tap()
    await button(manager, '确认').tap()
    await expect(manager.getByText('请填写实际开始日期')).toBeVisible()
    await pickDay(manager, '开始时间', '01')
    // The count is not stubbed on the manager's page. Both ends are included: 01 to 03 makes 3天.
    await pickDay(manager, '结束时间', '03')
    await expect(onTop(manager).locator('.period strong')).toHaveText('3天')
    await field(manager, '确认说明').fill('提前一天返回')
    await button(manager, '确认').tap()
    await expect(manager.getByText('请填写实际总费用')).toBeVisible()
    await field(manager, '实际总费用').fill('2650.5')
    // One refusal only: the next 确认 goes through to the server. No field is filled again in
    // between, so the form must have kept its values.
    await manager.route('**/affirm', route => route.fulfill({ json: { code: 10000, message: 'workflow_not-allowed' } }), { times: 1 })
    await button(manager, '确认').tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('当前状态不能进行此操作')
    await answer(manager, '返回')
    await button(manager, '确认').tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已确认')
    await answer(manager, '确定')
  })

  await employee.reload()
  await expect(onTop(employee).getByText('2650.5')).toBeVisible()
  await expect(onTop(employee).getByText('提前一天返回')).toBeVisible()
  await expect(onTop(employee).getByText('3 天')).toBeVisible()
})

test('a trip that came back is sent again with all that was stored, or withdrawn', async ({ page }) => {
  await openAs(page, 'employee', '/pages/myApply/myApply')
  await onTop(page).getByRole('searchbox').fill('青屿')
  await onTop(page).getByRole('searchbox').press('Enter')
  await card(page, '青屿').getByRole('button').tap()
  await expect(onTop(page).getByText('请写明拜访哪家客户。')).toBeVisible()

  // Withdrawing needs the destination too, not just sending.
  await field(page, '目的地').fill('')
  await button(page, '撤回').tap()
  await expect(page.getByText('请填写目的地')).toBeVisible()
  await field(page, '目的地').fill('青屿新港')
  const sent = page.waitForRequest('**/Business/backAndSubmit')
  await button(page, '提交').tap()
  await answer(page, '确定')
  // Just the destination was typed. It travels as cityKey, while cityName still holds the stored
  // 青屿, and the process instance and the days were never touched here, so they must come from what
  // was stored.
  expect((await sent).postDataJSON()).toMatchObject({ cityKey: '青屿新港', cityName: '青屿', isShowField: '0', processInstance: expect.stringMatching(/./), days: 2 })
  await answer(page, '确定')

  await card(page, '青屿新港').getByRole('button').tap()
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请已撤回')
})
