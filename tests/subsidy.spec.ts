/*
 * Follows subsidy requests from draft to decision, with an employee and a manager on pages of
 * their own. The steps of the first test build on each other: the draft is submitted, sent back,
 * submitted again and approved, and the amount identifies it throughout. The second test changes
 * and then withdraws a request that is already filed. Both compare what the form shows with the
 * body that it sends.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

const HUB = '/pages/subsidy/subsidy'
/**
 * The label of the button that is tapped among the employee's requests before the wanted one is
 * looked for.
 */
const THIS_YEAR = String(new Date().getFullYear())

/**
 * Starts listening before the action, since a request sent during it would otherwise be missed.
 * The promise is awaited only afterwards; awaiting it first would block the action that it waits
 * for.
 */
async function sent(page: Page, path: string, send: () => Promise<void>) {
  const request = page.waitForRequest(`**/biz/mbsubsidy/${path}`)
  await send()
  return (await request).postDataJSON()
}

async function confirmed(page: Page, name: string) {
  await button(page, name).tap()
  await answer(page, '确定')
}

test('a subsidy is saved, filed, sent back, changed and approved', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  const amount = field(employee, '补贴金额')
  await openAs(employee, 'employee')

  await test.step('a draft keeps the amount, the receipts and their remarks', async () => {
    // Stores a draft past the form. The first receipt has no remark, so its field is the first
    // empty one to fill, while the second brings a remark that must survive.
    await post(employee, '/biz/mbsubsidy/hold', { attachmentList: [{ attachment: 'sample-photo' }, { attachment: 'sample-itinerary', remark: '车票' }] })
    await employee.goto(`/#${HUB}`)
    await expect(field(employee, '补贴项目')).toHaveValue('餐费补贴')
    await button(employee, '提交').tap()
    await expect(employee.getByText('请输入补贴金额')).toBeVisible()
    await amount.fill('123.45')
    await onTop(employee).getByPlaceholder('请输入备注').first().fill('晚餐')

    // The refusal joins two codes with a semicolon, and the dialog must show a text for each, with
    // white space between them.
    await refuse(employee, '**/hold', 'subsidy_no-type;subsidy_no-amount')
    await button(employee, '存草稿').tap()
    await expect(dialog(employee).locator('.dialog-text')).toHaveText(/请选择补贴项目\s+补贴金额必须大于 0/)
    await answer(employee, '返回')
    // The refusal holds until it is taken away, so the second attempt to save depends on this.
    await employee.unroute('**/hold')

    await button(employee, '存草稿').tap()
    await answer(employee, '确定')
    await expect(tab(employee, '审批')).toHaveCount(0)
    await employee.goto(`/#${HUB}`)
    // The amount comes back with three decimals: 123.45 typed, 123.450 shown. Later steps look for
    // this longer form.
    await expect(amount).toHaveValue('123.450')
  })

  await test.step('it goes out as a whole', async () => {
    // Confirms the picker on the day that it offers. Only the start is set, so the end is sent as
    // an empty string.
    await onTop(employee).getByRole('button', { name: '开始时间' }).tap()
    await button(employee, '确定').tap()
    await button(employee, '提交').tap()
    const body = await sent(employee, 'startApply', () => answer(employee, '确定'))
    // Extra fields are allowed, but attachmentList must have exactly two entries. The second is
    // compared by its remark alone.
    expect(body).toMatchObject({
      employeeNo: 'E1001',
      subsidyItem: 'meal',
      subsidyAmount: '123.450',
      subsidyStart: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
      subsidyEnd: '',
      attachmentList: [{ attachment: 'sample-photo', oldName: '现场照片 Photo.png', remark: '晚餐' }, { remark: '车票' }],
    })
    await expect(dialog(employee)).toContainText('餐费补贴')
    await answer(employee, '查看详情')
    await expect(onTop(employee).getByText('晚餐')).toBeVisible()
  })

  await test.step('the manager asks for more', async () => {
    await openAs(manager, 'manager', HUB)
    await tab(manager, '审批').tap()
    await card(manager, '123.450').getByRole('button').first().tap()
    await expect(onTop(manager).getByText('车票')).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('和谁？')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已退回')
    await answer(manager, '确定')
    await expect(card(manager, '123.450')).toHaveCount(0)
  })

  await test.step('without its last receipt it has none', async () => {
    // The employee's page has stayed on the request, so a reload is enough to show the manager's
    // question.
    await employee.reload()
    await expect(onTop(employee).getByText('和谁？')).toBeVisible()
    // Each removal asks for a confirmation of its own. With both gone, the body must carry an
    // empty attachment and an empty list, not the old receipts.
    for (const name of ['现场照片 Photo.png', '差旅行程单 Itinerary.pdf']) {
      await button(employee, `删除 ${name}`).tap()
      await answer(employee, '确定')
    }
    await onTop(employee).getByPlaceholder('请填写说明').fill('和客户')
    await button(employee, '提交').tap()
    const body = await sent(employee, 'backAddApplication', () => answer(employee, '确定'))
    expect(body).toMatchObject({ attachment: '', attachmentList: [], subsidyAmount: '123.450', remark: '和客户' })
    await expect(dialog(employee)).toContainText('已重新提交')
  })

  // The request left this list when it was sent back, so the tab is left and entered again before
  // it is looked for.
  await tab(manager, '申请').first().tap()
  await tab(manager, '审批').tap()
  await card(manager, '123.450').getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')
  await employee.goto(`/#${HUB}`)
  // The line before may change only the hash; the reload makes sure that the decision is fetched.
  await employee.reload()
  await tab(employee, '我的申请').tap()
  await tab(employee, '已结束').tap()
  await button(employee, THIS_YEAR).tap()
  // The s flag lets the dot match line breaks, as amount and name may stand on separate lines of
  // the button.
  await expect(onTop(employee).getByRole('button', { name: /123\.450.*陈志远/s })).toBeVisible()
})

test('a subsidy under way is changed, and keeps a type that is no longer offered', async ({ page }) => {
  await openAs(page, 'employee')
  // Files the request directly, as the form does not offer this type.
  await post(page, '/biz/mbsubsidy/startApply', { subsidyItem: 'heat', subsidyAmount: '77.000', subsidyEnd: '2030-06-01' })
  await page.goto(`/#${HUB}`)
  await tab(page, '我的申请').tap()
  await button(page, THIS_YEAR).tap()
  await onTop(page).getByRole('button', { name: '77.000' }).tap()
  await expect(onTop(page).getByText('高温补贴').first()).toBeVisible()

  await button(page, '修改').tap()
  // The field has no name to show for the type, yet the body further down must still carry 'heat'.
  await expect(field(page, '补贴项目')).toHaveValue('')
  await onTop(page).getByRole('button', { name: '开始时间' }).tap()
  // An empty day opens on today, which may well lie after the end.
  await onTop(page).locator('.van-picker-column').first().getByText('2031年').tap()
  await button(page, '确定').tap()
  await button(page, '提交').tap()
  await expect(page.getByText('结束日期不能早于开始日期')).toBeVisible()
  await onTop(page).getByRole('button', { name: '2030-06-01' }).tap()
  // Moves only the year, so 2030-06-01 becomes 2032-06-01. That lies after any day in 2031, where
  // the start now is, and the request can go out.
  await onTop(page).locator('.van-picker-column').first().getByText('2032年').tap()
  await button(page, '确定').tap()

  await button(page, '提交').tap()
  const body = await sent(page, 'editApply', () => answer(page, '确定'))
  expect(body).toMatchObject({ subsidyItem: 'heat', subsidyEnd: '2032-06-01' })
  await expect(dialog(page)).toContainText('修改已提交')
  await answer(page, '确定')

  // The change has led back to the list, so the request is opened again before it is withdrawn.
  await onTop(page).getByRole('button', { name: '77.000' }).tap()
  await confirmed(page, '撤回')
  await expect(dialog(page)).toContainText('申请已撤回')
})
