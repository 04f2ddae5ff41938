/*
 * Makes chosen requests fail and checks that the page offers a retry button which really asks
 * again. Each test arms failTwice with a URL pattern before the step that sends the request, since
 * a request already on its way would not be counted. The function it returns presses retry through
 * a second failure to an answer from the server. A table covers pages that load on opening; the
 * later tests cover paging, a pay slip, a picker and several calls in turn.
 */
import { expect, type Page, test } from '@playwright/test'
import { type Account, onTop, openAs } from './app'
import { button, card, dialog, field } from './requestPages'

const retry = (page: Page) => page.getByRole('button', { name: /没有加载成功/ }).filter({ visible: true })

/** The first of these calls is refused, the second gets no answer. */
async function failTwice(page: Page, call: RegExp) {
  // Each call of failTwice has its own counter, so two patterns armed on one page fail
  // independently.
  let asked = 0
  await page.route(call, (route) => {
    asked += 1
    // The refusal is an HTTP 200 whose body carries the error code, so the page has to look at the
    // body to notice it.
    if (asked === 1)
      return route.fulfill({ json: { code: 10000, message: 'server_error' } })
    // The abort is a network error with no body at all. From the third request on, everything
    // reaches the server.
    return asked === 2 ? route.abort() : route.continue()
  })
  return async () => {
    await retry(page).click()
    // Without this wait the second click could hit the button left from the first failure. A count
    // already past 2 never satisfies the poll, so a page that repeats the call by itself fails
    // here.
    await expect.poll(() => asked).toBe(2)
    await retry(page).click()
    await expect(retry(page)).toHaveCount(0)
  }
}

const lists: [address: string, call: RegExp, sign: string, account?: Account][] = [
  ['addressBook/addressBook', /frequentContacts/, '陈志远'],
  ['addressBookAll/addressBookAll', /allTheMembers/, '陈志远'],
  ['addressBookOrganize/addressBookOrganize', /findOrganization/, '研发中心'],
  ['informerOrganiza/informerOrganiza', /mbHrOrgTreeInfo/, '晨岸科技'],
  ['supervisorList/index', /findListPage/, '周雅琴'],
  ['teameminfo/teameminfo', /getMyTeam\?/, '林晓雨', 'manager'],
  ['messages/messages', /getPushMessage/, '审批消息'],
  ['messages/messages', /pushMessageDisplay/, '【公司公告】'],
  ['mesAnnouncement/mesAnnouncement', /detailsMbPushMessage/, '年度体检'],
  ['policyConfirm/policyConfirm', /employeeAffirm/, '员工手册'],
  ['addFunctions/addFunctions', /getAutomaticMbMenu/, '休假'],
]

for (const [address, call, sign, account = 'employee'] of lists) {
  // The pattern is part of the title because messages/messages is listed twice and Playwright
  // rejects duplicate titles.
  test(`${address} asks again for what did not come (${call.source})`, async ({ page }) => {
    const askAgain = await failTwice(page, call)
    await openAs(page, account, `/pages/${address}`)
    await expect(retry(page)).toBeVisible()
    // A failed load must not pass for an empty list. The check follows the visible retry button,
    // as it would prove nothing while the page is still loading.
    await expect(onTop(page).getByText('暂无数据')).toHaveCount(0)
    await askAgain()
    await expect(onTop(page)).toContainText(sign)
  })
}

test('a further page is asked for again under the rows that are there', async ({ page }) => {
  const askAgain = await failTwice(page, /allTheMembers.*page=2/)
  await openAs(page, 'employee', '/pages/addressBookAll/addressBookAll')
  const people = onTop(page).locator('.person')
  await expect(people).toHaveCount(20)
  await people.last().scrollIntoViewIfNeeded()
  await askAgain()
  // The 20 rows from before the failure stay and 20 more join them.
  await expect(people).toHaveCount(40)
})

test('a refused pay slip says why, and can be asked for again', async ({ page }) => {
  const askAgain = await failTwice(page, /showPayslip\?/)
  await openAs(page, 'employee', '/pages/paySlip/paySlip')
  await field(page, '请输入工资单密码').fill('demo1234')
  await button(page, '确认').tap()
  // This text belongs to the first failure, so it is checked before askAgain brings on the second,
  // which carries no message.
  await expect(onTop(page).getByText('服务器出错了')).toBeVisible()
  await askAgain()
  await expect(onTop(page).getByText('基本工资')).toBeVisible()
})

test('a picker keeps its rows and its way on when a page does not come', async ({ page }) => {
  await openAs(page, 'employee')
  await page.evaluate(() => localStorage.diyPage = JSON.stringify({ label: '团队活动', processDefinitionKey: 'event' }))
  await page.goto('/#/pages/diyPage/diyPage')
  const people = dialog(page).getByRole('checkbox')
  // The closing & keeps page=1 from also matching page=10.
  const first = await failTwice(page, /selectHuman.*page=1&/)
  await button(page, /^协助人员/).tap()
  await expect(dialog(page).getByText('暂无数据')).toHaveCount(0)
  await first()
  await expect(people).toHaveCount(10)

  const second = await failTwice(page, /selectHuman.*page=2&/)
  // The first name marks the page of rows: it must stay while page 2 fails and change once page 2
  // arrives.
  const name = await people.first().textContent()
  await dialog(page).getByRole('button', { name: '下一页' }).tap()
  await expect(retry(page)).toBeVisible()
  await expect(people.first()).toHaveText(name!)
  await second()
  await expect(people.first()).not.toHaveText(name!)
  await expect(dialog(page).getByRole('button', { name: '上一页' })).toBeVisible()
})

test('who decides, who is told and what was said can be asked for again', async ({ page }) => {
  const course = await failTwice(page, /getMbProcessApprovalDetail/)
  await openAs(page, 'manager', '/pages/myApproval/myApproval')
  await card(page, '请假').first().getByRole('button').first().tap()
  await expect(page).toHaveURL(/leaveApprove/)
  await course()
  await expect(onTop(page).getByRole('heading', { name: '审批流程' })).toBeVisible()

  // Armed only now, just before the tap that opens the conversation and asks for it.
  const thread = await failTwice(page, /mbFindList/)
  await button(page, '沟通').tap()
  await thread()

  const names = await failTwice(page, /mbGetNotifierName/)
  await page.evaluate(() => localStorage.editScheduleDate = JSON.stringify({ acceptNo: 'E1002' }))
  await page.goto('/#/pages/schedule/editSchedule')
  await names()
  await expect(onTop(page).getByText('陈志远')).toBeVisible()
})
