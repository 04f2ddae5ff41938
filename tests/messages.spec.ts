/*
 * Follows messages from the list of groups down to a single message and back, and the policies
 * that are read and confirmed. The unread counts are read from the page first and compared after
 * the steps back, so the tests do not depend on fixed numbers. Where a refusal or an unusual
 * message is needed, `answer` replaces one operation of the message service and leaves the rest to
 * the server. Playwright asks the route added last first, so a second `answer` for the same
 * operation overrides the earlier one within a test.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

const MESSAGES = '/pages/messages/messages'

const groupRow = (page: Page, name: string) => onTop(page).getByRole('button', { name })
const cards = (page: Page) => onTop(page).locator('article')

/** Answers a call of the message service in the server's place. */
const answer = (page: Page, operation: string, reply: object) =>
  page.route(`**/biz/wfMessagePush/${operation}**`, route => route.fulfill({ json: { message: '', ...reply } }))

test('a group is read one by one or all at once, and the counts follow', async ({ page }) => {
  await openAs(page, 'admin', MESSAGES)
  const row = groupRow(page, '考勤提醒')
  const count = row.locator('.van-badge')
  const before = Number(await count.textContent())
  // A badge disappears at zero. With only one unread message there would be no badge left to show
  // `before - 1`.
  expect(before).toBeGreaterThan(1)
  const badge = page.locator('nav .badge')
  const sum = Number(await badge.textContent())

  await row.click()
  await expect(onTop(page).getByRole('heading', { name: '考勤提醒' })).toBeVisible()
  await expect(cards(page)).toHaveCount(10)
  await cards(page).first().getByRole('button').click()
  await expect(onTop(page).getByRole('heading', { name: '消息详情' })).toBeVisible()
  await expect(cards(page)).toContainText('考勤')
  // Two steps: from the message to its group, then from the group to the list with the counts.
  await page.goBack()
  await page.goBack()
  await expect(count).toHaveText(String(before - 1))
  // Reading one message lowers both counts by one: 5 in the group and 9 in all become 4 and 8.
  await expect(badge).toHaveText(String(sum - 1))

  await row.click()
  // An unread mark has to be seen first, or the count of 0 below could pass before the rows have
  // loaded.
  await expect(onTop(page).getByRole('img', { name: '未读' }).first()).toBeVisible()
  await onTop(page).getByRole('button', { name: '全部已读' }).click()
  await expect(onTop(page).getByRole('img', { name: '未读' })).toHaveCount(0)
  await page.goBack()
  await expect(count).toHaveCount(0)
  // The whole group is gone from the sum, including the message read earlier: with 5 of 9, 4
  // remain.
  await expect(badge).toHaveText(String(sum - before))
})

test('a long group grows to its end', async ({ page }) => {
  await openAs(page, 'admin', MESSAGES)
  await groupRow(page, '考勤提醒').click()
  await expect(cards(page)).toHaveCount(10)
  // Each scroll to the last card brings ten more. The end is announced only after the third page.
  for (const rows of [20, 30]) {
    await cards(page).last().scrollIntoViewIfNeeded()
    await expect(cards(page)).toHaveCount(rows)
  }
  await expect(onTop(page).getByText('没有更多了')).toBeVisible()
})

test('opening the notices reads them; a notice shows its text and files', async ({ page }) => {
  await openAs(page, 'second', MESSAGES)
  // The badge must be there before, or its absence at the end would prove nothing.
  await expect(groupRow(page, '公司公告').locator('.van-badge')).toBeVisible()
  await groupRow(page, '公司公告').click()
  await onTop(page).getByRole('button', { name: '年度体检' }).click()
  await expect(onTop(page).getByRole('heading', { name: '行政公告' })).toBeVisible()
  await expect(cards(page)).toContainText('不需要请假')
  await expect(onTop(page).getByText('体检须知.txt')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(groupRow(page, '公司公告')).toContainText('【公司公告】')
  await expect(groupRow(page, '公司公告').locator('.van-badge')).toHaveCount(0)
})

test('a care message opens its greeting, also when reading all was refused', async ({ page }) => {
  // Set before the page opens, so that even a call made while it loads is refused.
  await answer(page, 'transferAllRead', { code: 10000 })
  await openAs(page, 'second', '/pages/mesEmployeecare/mesEmployeecare')
  const card = cards(page).filter({ hasText: '生日提醒' }).first()
  // The heading says whose birthday it is. The lookarounds match only the text between `今天是` and
  // `的生日`, and the greeting must then carry that name as a heading.
  const [name] = (await card.getByRole('heading').textContent())!.match(/(?<=今天是).+(?=的生日)/)!
  await card.getByRole('button').click()
  await expect(onTop(page).getByRole('heading', { name: '生日祝福' })).toBeVisible()
  await expect(onTop(page).getByRole('heading', { name })).toBeVisible()
  await expect(onTop(page)).toContainText('生日快乐')
})

test('workflow messages open their tasks; one without readable texts hides no other', async ({ page }) => {
  const task = { isRead: 0, newMessageTime: '2026-03-05 09:07:11.0', type: 'W', formflag: 'S', appId: 'a1', taskId: 't1' }
  // `x` is no picture, so loading it fails, and an `onerror` left in the shown text would set
  // `window.hacked`. The bold text, however, has to stay bold.
  const texts = { title: 'Leave of Li', content: '<b>Two days</b><img src="x" onerror="window.hacked = true">' }
  // One complete message, one whose `showJson` breaks off and cannot be parsed, and one without a
  // `formKey`. Each must get a card, but the last has no form to open and its button is disabled.
  await answer(page, 'detailsMbPushMessage', {
    code: 200,
    total: 3,
    data: [
      { ...task, id: '1', formKey: 'Leave', showJson: JSON.stringify({ zh: [texts] }) },
      { ...task, id: '2', type: 'AEC', formflag: 'D', formKey: 'visit', wfName: 'Visit', showJson: '{"zh":[' },
      { ...task, id: '3', showJson: JSON.stringify({ zh: [{ title: 'No form' }] }) },
    ],
  })
  await answer(page, 'findPushMessageById', { code: 10000 })
  await openAs(page, 'manager', '/pages/mesApproval/mesApproval')
  await expect(cards(page)).toHaveCount(3)
  await expect(onTop(page).getByText('2026-03-05 09:07').first()).toBeVisible()
  await expect(cards(page).first().locator('b')).toHaveText('Two days')
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
  await expect(cards(page).last().getByRole('button')).toBeDisabled()

  // Only a message that could be marked as read opens its task.
  const details = cards(page).first().getByRole('button', { name: '查看详情' })
  await details.click()
  await page.getByRole('dialog').getByRole('button', { name: '返回' }).click()
  // Reading all at once is refused as well: a dialog says so, and the three cards stay.
  await answer(page, 'findPushMessageAll', { code: 10000 })
  await onTop(page).getByRole('button', { name: '全部已读' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '返回' }).click()
  await expect(cards(page)).toHaveCount(3)
  // Takes over from the refusal above, so the same button now leads to the task.
  await answer(page, 'findPushMessageById', { code: 200 })
  await details.click()
  await expect(page).toHaveURL(/leaveApprove/)

  await page.goBack()
  // The message with the broken texts still opens its task. Its `formflag` is `D`, not `S`, and it
  // leads to another page, which finds the workflow's name in `localStorage`.
  await cards(page).nth(1).getByRole('button').click()
  await expect(page).toHaveURL(/diyPage\/myapplyView/)
  expect(await page.evaluate(() => JSON.parse(localStorage['myapply-diy']).pageInfo)).toEqual({ label: 'Visit' })
})

test('a request that waits is told to its approver', async ({ page }) => {
  await openAs(page, 'manager', MESSAGES)
  await groupRow(page, '审批消息').click()
  const card = cards(page).filter({ hasText: '等待你处理' }).first()
  // The heading starts with the person's name, followed by `的`. The part before it must appear
  // again on the page that opens.
  const [name] = (await card.getByRole('heading').textContent())!.trim().split('的')
  await card.getByRole('button').click()
  // Case is ignored because the word can stand inside a longer one, as in `leaveApprove`.
  await expect(page).toHaveURL(/approve/i)
  await expect(onTop(page)).toContainText(name)
})

test('the policy of a request follows the form that asks', async ({ page }) => {
  await openAs(page, 'employee')
  // The address does not say which form asks. The page takes that from `localStorage`, so it has
  // to be set before going there.
  await page.evaluate(() => localStorage.policyType = 'Leave')
  await page.goto('/#/pages/policy/policy')
  await expect(cards(page)).toContainText('休假说明')
  await expect(onTop(page).getByText(/\.pdf$/)).toHaveCount(2)
})

test('policies are sorted, read and confirmed', async ({ page }) => {
  await openAs(page, 'employee', '/pages/policyConfirm/policyConfirm')
  const first = onTop(page).getByRole('listitem').first()
  await expect(first).toContainText('员工手册')
  const version = onTop(page).getByRole('button', { name: '版本' })
  // The first tap sorts the lowest version to the top, the second the highest.
  for (const [head, name] of [['V1.0', '远程办公指引'], ['V6.0', '员工手册']]) {
    await version.click()
    await expect(first).toContainText(name)
    await expect(first).toContainText(head)
  }
  await version.click()
  // `员工手册` leads both the first order and the descending one, so only the second row can show what
  // the third tap did.
  await expect(onTop(page).getByRole('listitem').nth(1)).toContainText('信息安全管理规定')

  const open = async () => {
    await first.getByRole('button').click()
    await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  }
  // The wait is set up before the tap, as the download may start as soon as the dialog is
  // confirmed.
  const file = page.waitForResponse(/filemanage\/download/)
  await open()
  expect((await file).status()).toBe(200)
  await expect(first.getByLabel('已确认')).toBeVisible()

  // From here on every download fails, also for the policy that was opened a moment ago.
  await page.route('**/filemanage/filemanage/download**', route => route.fulfill({ status: 500 }))
  await open()
  await expect(page.getByText('打开失败')).toBeVisible()
})
