/*
 * Takes training requests through their whole life: the form with its checks, filing, return,
 * change, withdrawal, and decisions one at a time or in a batch. Requests are either filled in on
 * the form or posted directly by the test, and each is found again by its course name. The bodies
 * sent are compared with the same template, so a field lost on the way shows up. In the first test
 * every step needs the one before it.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

const HUB = '/pages/utwardTraining/index'
const THIS_YEAR = String(new Date().getFullYear())

/**
 * A complete request, in which more comes last and so replaces any default. The days count both
 * ends: 6 to 7 May makes 2. Amounts are text, as the form sends them.
 */
const course = (trainingCourse: string, more = {}) => ({
  trainingCourse,
  trainingLocation: '会展中心',
  trainingInstitution: '云帆技术学院',
  trainingContent: '两天的分享',
  trainingSettlementTime: '2030-05-20',
  startDate: '2030-05-06',
  endDate: '2030-05-07',
  trainingDayNum: 2,
  trainingSupportSelf: '0',
  trainingSupportCompany: '900',
  trainingAttachment: 'sample-photo',
  otCc: 'E1008',
  ...more,
})

/**
 * The wait begins before the action and is awaited after it; the other way round the request would
 * be missed or the test would hang.
 */
async function sent(page: Page, path: string, send: () => Promise<void>) {
  const request = page.waitForRequest(`**/${path}`)
  await send()
  return (await request).postDataJSON()
}

async function openOwn(page: Page, name: string): Promise<void> {
  await tab(page, '我的申请').tap()
  await button(page, THIS_YEAR).tap()
  await onTop(page).getByRole('button', { name }).tap()
}

const cards = (page: Page) => onTop(page).locator('article')

test('a course is asked for, sent back, changed, and agreed to from the to-do list', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  await openAs(employee, 'employee')
  // Three values are left empty, so that the form has something to complain about. The date and
  // the amount are caught by the checks, one after the other.
  await post(employee, '/biz/mbtrainingout/hold', course('登山向导', { trainingSettlementTime: '', trainingContent: '', trainingSupportCompany: '' }))
  await employee.goto(`/#${HUB}`)

  await test.step('what is missing is named one by one', async () => {
    await button(employee, '提交').tap()
    await expect(employee.getByText('请选择结算日期')).toBeVisible()
    await onTop(employee).getByText('结算日期').tap()
    await button(employee, '确定').tap()
    await field(employee, '培训内容').fill('急救')
    await button(employee, '提交').tap()
    await expect(employee.getByText('请填写公司承担金额')).toBeVisible()
    // Types key by key, so that the field can hold back the third decimal: 1200.509 stays 1200.50.
    await field(employee, '公司承担金额').pressSequentially('1200.509')
    await expect(field(employee, '公司承担金额')).toHaveValue('1200.50')
  })

  await test.step('the days are counted anew', async () => {
    await onTop(employee).getByRole('button', { name: '2030-05-07' }).tap()
    // The last wheel holds the day. With the end on the 9th, 6 to 9 May makes 4 days, and the form
    // must work that out itself.
    await onTop(employee).locator('.van-picker-column').filter({ visible: true }).last().getByText('09日').tap()
    await button(employee, '确定').tap()
    await expect(field(employee, '外出天数')).toHaveValue('4天')
  })

  await button(employee, '提交').tap()
  const filed = await sent(employee, 'startApply', () => answer(employee, '确定'))
  // The template with everything changed in the form; a value that nobody touched has to arrive as
  // the draft had it.
  expect(filed).toMatchObject({
    ...course('登山向导', { trainingSettlementTime: expect.stringMatching(/^\d{4}-\d\d-\d\d$/), trainingContent: '急救', endDate: '2030-05-09', trainingDayNum: 4, trainingSupportCompany: '1200.50' }),
    employeeNo: 'E1001',
    exchangeUuid: expect.stringMatching(/^[\da-f-]{36}$/),
    otCcList: [],
  })
  await answer(employee, '查看详情')
  await expect(onTop(employee).getByText('急救')).toBeVisible()

  await test.step('the next one is another request', async () => {
    await employee.getByRole('button', { name: '返回 Back' }).tap()
    await tab(employee, '申请').first().tap()
    await expect(field(employee, '课程名称')).toHaveValue('')
    // Saving the empty form shows what is left of the last request. It must have no appId, no
    // people, no files and an exchangeUuid of its own.
    const next = await sent(employee, 'hold', () => button(employee, '存草稿').tap())
    expect(next).toMatchObject({ appId: '', otCc: '', trainingAttachment: '' })
    expect(next.exchangeUuid).not.toBe(filed.exchangeUuid)
    await answer(employee, '确定')
  })

  await openAs(manager, 'manager', HUB)
  await tab(manager, '审批').tap()
  await card(manager, '登山向导').getByRole('button').first().tap()
  await onTop(manager).getByPlaceholder('填写审批意见').fill('为什么？')
  await button(manager, '更多').tap()
  await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
  // Going back is itself a request, and it has to carry the opinion typed before.
  expect(await sent(manager, 'reback', () => answer(manager, '确定'))).toMatchObject({ bizTypeKey: 'trainingout', wfTaskComment: '为什么？' })
  await answer(manager, '确定')
  await expect(card(manager, '登山向导')).toHaveCount(0)

  // The employee's page has meanwhile held a new draft, so the returned request is opened again
  // from the list.
  await employee.goto(`/#${HUB}`)
  await openOwn(employee, '登山向导')
  await expect(onTop(employee).getByText('为什么？')).toBeVisible()
  await onTop(employee).getByPlaceholder('请填写备注').fill('带队需要')
  await button(employee, '提交').tap()
  // The files and the people go along, although nobody has touched them.
  expect(await sent(employee, 'backAddApplication', () => answer(employee, '确定')))
    .toMatchObject({ bizTypeKey: 'trainingout', trainingRemark: '带队需要', trainingAttachment: 'sample-photo', otCc: 'E1008', otCcList: [] })
  await expect(dialog(employee)).toContainText('已重新提交')

  // Decides in the general to-do list rather than in the training hub, which must show the same
  // request.
  await manager.goto('/#/pages/myApproval/myApproval')
  await card(manager, '登山向导').getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')
  await answer(manager, '确定')
  await expect(card(manager, '登山向导')).toHaveCount(0)
})

test('a withdrawn request goes back as it was stored, and a refusal is told', async ({ page }) => {
  await openAs(page, 'employee')
  // Files the request without the form, so the stored values are known exactly.
  await post(page, '/biz/mbtrainingout/startApply', course('陶艺'))
  await page.goto(`/#${HUB}`)
  await openOwn(page, '陶艺')
  await button(page, '修改').tap()
  await field(page, '课程名称').fill('')
  await button(page, '提交').tap()
  await expect(page.getByText('请填写课程名称')).toBeVisible()
  // Leaves the form with the name emptied but not sent. The withdrawal must carry the stored name,
  // not this empty one.
  await button(page, '返回').tap()

  await refuse(page, '**/mbtrainingout/cancel', 'workflow_not-allowed;workflow_already-handled')
  await button(page, '撤回').tap()
  expect(await sent(page, 'cancel', () => answer(page, '确定'))).toMatchObject(course('陶艺'))
  // Two codes were refused, so at least two pieces of text are expected, whatever their words.
  await expect(dialog(page).locator('.dialog-text')).toHaveText(/\S+\s+\S+/)
  await answer(page, '返回')
  // Without this the second withdrawal would be refused as well.
  await page.unroute('**/mbtrainingout/cancel')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请已撤回')
})

test('the manager reaches, finds and decides many at once', async ({ page }) => {
  await openAs(page, 'manager', HUB)
  await tab(page, '审批').tap()
  await expect(cards(page)).toHaveCount(10)
  await button(page, '加载更多').tap()
  // Ten cards come first, and the rest only on request. The count is polled, as the new ones
  // arrive after the tap.
  await expect.poll(() => cards(page).count()).toBeGreaterThan(13)

  const search = onTop(page).getByRole('searchbox')
  // The search also finds an amount, here that of a single request.
  await search.fill('6800')
  await search.press('Enter')
  await expect(cards(page)).toHaveCount(1)
  // The company pays much, so that an opinion is asked for.
  await expect(cards(page).getByRole('button')).toHaveCount(1)

  await test.step('a refused decision is an error, and the list is fresh', async () => {
    await search.fill('商务英语')
    await search.press('Enter')
    await expect(cards(page)).toHaveCount(2)
    await refuse(page, '**/mbApprove', 'workflow_already-handled')
    await cards(page).first().getByRole('button', { name: '同意' }).tap()
    await answer(page, '确定')
    // Closing the dialog is what loads the list again, so the wait has to stand before that tap.
    const reloaded = page.waitForResponse('**/getApprovePendingList*')
    await answer(page, '返回')
    await reloaded
    await page.unroute('**/mbApprove')
  })

  await test.step('in a batch all are there at once, and a look at one of them keeps it open', async () => {
    await button(page, '批量审批').tap()
    // Entering the batch clears the search, and more than 13 cards appear without a tap on the
    // button for more.
    await expect(search).toHaveValue('')
    await expect.poll(() => cards(page).count()).toBeGreaterThan(13)
    await button(page, '同意').tap()
    await expect(page.getByText('请至少选择一条申请')).toBeVisible()
    // Opens the details of one request and comes back. The checkboxes tapped next exist only if
    // the batch is still open.
    await card(page, '商务英语').first().getByRole('button').first().tap()
    await expect(onTop(page).getByPlaceholder('填写审批意见')).toBeVisible()
    await page.getByRole('button', { name: '返回 Back' }).tap()
    // Takes the rows once as they stand, which works because ticking a row does not remove it.
    for (const row of await card(page, '商务英语').all())
      await row.getByRole('checkbox').tap()
    await button(page, '同意').tap()
    const body = await sent(page, 'batchApprove', () => answer(page, '确定'))
    // Two rows were ticked, so two entries are expected, each with exactly these three keys in
    // this order.
    expect(body.map(Object.keys)).toEqual([1, 2].map(() => ['processInstance', 'appId', 'taskId']))
    await answer(page, '确定')
    await expect(card(page, '商务英语')).toHaveCount(0)
    // The batch stays open after the decision, ready for another choice.
    await expect(button(page, '退出批量')).toBeVisible()
  })
})
