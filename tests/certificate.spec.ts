/*
 * Follows certificate requests in a browser from the form to the finished picture. The first test
 * takes one request through return, correction, the manager's agreement and the admin's
 * confirmation. The others post their requests directly, then check a change to a stored request
 * and the approval of several at once. Time stamps in the recipient or the purpose let one account
 * find what another has sent.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

/**
 * Ends in an open parameter: the key of the certificate template has to be appended.
 */
const HUB = '/pages/incumbency/incumbency?proKey='

/**
 * Fills two of the five controls that the form itself sends. The recipient is fixed, and the test
 * of a change expects to find it again.
 */
const request = (reason: string, income = '18500') =>
  ({ formKey: 'INCOME', reason, proveApplyDataList: [{ controlId: 'income', controlValue: income }, { controlId: 'recipient', controlValue: '滨海银行' }] })

const picture = (page: Page) => onTop(page).getByRole('img', { name: '证明', exact: true })

/** Opens one of the user's own requests of this year. */
async function openOwn(page: Page, purpose: string, list: string): Promise<void> {
  await openAs(page, 'employee', `${HUB}INCOME`)
  await tab(page, '我的申请').tap()
  // The inner tab is either 进行中 or 已结束. A request has to be looked for under the one that fits its
  // progress.
  await tab(page, list).tap()
  await button(page, String(new Date().getFullYear())).tap()
  await onTop(page).getByText(purpose).first().tap()
}

test('a certificate comes back for a vague purpose, is mended, agreed and confirmed, and is there as a picture', async ({ page: employee }) => {
  const { manager, admin } = await colleagues(employee, 'manager', 'admin')
  const landlord = `滨海花园 ${Date.now()}`
  await openAs(employee, 'employee', `${HUB}INCOME`)
  await field(employee, '收件方').fill(landlord)
  await onTop(employee).getByText('收入期间').tap()
  await onTop(employee).locator('.van-picker').getByText('近三个月').tap()
  await button(employee, '确定').tap()
  await onTop(employee).getByText('纸质原件').tap()
  await field(employee, '申请事由').fill('个人')

  // The income is left empty on purpose. The complaint comes only after the confirmation has been
  // answered, so the page lets the incomplete form go out.
  await test.step('the server alone says what is missing', async () => {
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    await expect(dialog(employee)).toContainText('请填写月均收入')
    await answer(employee, '返回')
  })
  await field(employee, '月均收入（元）').fill('18500')
  const sent = employee.waitForRequest('**/startApply')
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  const body = (await sent).postDataJSON()
  // toEqual tolerates no extra field, so the body is fixed completely. The choices travel as
  // values: 近三个月 becomes 3 and 纸质原件 becomes paper. appId is empty because the request is new.
  expect(body).toEqual({
    appId: '',
    templateId: 'INCOME',
    formKey: 'INCOME',
    bizTypeKey: 'INCOME',
    exchangeUuid: expect.stringMatching(/^[\da-f-]{36}$/),
    otCc: '',
    reason: '个人',
    proveApplyDataList: [
      { controlId: 'employee', controlValue: 'E1001', dateType: 'label' },
      { controlId: 'recipient', controlValue: landlord, dateType: 'text' },
      { controlId: 'income', controlValue: '18500', dateType: 'number' },
      { controlId: 'period', controlValue: '3', dateType: 'select' },
      { controlId: 'delivery', controlValue: 'paper', dateType: 'radio' },
    ],
  })
  await answer(employee, '查看详情')
  await expect(picture(employee)).toBeVisible()

  await test.step('a new request starts with the presets of the template', async () => {
    await employee.goBack()
    await tab(employee, '申请').first().tap()
    // The recipient typed before must be gone, and the preset 有关单位 stands in its place.
    await expect(field(employee, '收件方')).toHaveValue('有关单位')
    await expect(field(employee, '申请事由')).toHaveValue('')
  })

  await openAs(manager, 'manager', '/pages/myApproval/myApproval')
  await card(manager, '个人').getByRole('button').first().tap()
  await onTop(manager).getByPlaceholder('填写审批意见').fill('请写明和谁签合同')
  await button(manager, '更多').tap()
  // Returning sits behind 更多, and the remark is written first so that it goes along; the employee
  // reads it below.
  await onTop(manager).getByText('退回', { exact: true }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已退回')
  await answer(manager, '确定')

  await openAs(employee, 'employee', '/pages/myApply/myApply')
  await card(employee, '个人').getByRole('button').first().tap()
  await expect(onTop(employee).getByText('请写明和谁签合同')).toBeVisible()
  // Here the stored recipient must win over the preset of the template.
  await expect(field(employee, '收件方')).toHaveValue(landlord)
  // The new purpose contains the recipient with its time stamp. From here on the cards are found
  // by that instead of the vague 个人.
  await field(employee, '申请事由').fill(`与${landlord}签订租房合同`)
  await button(employee, '提交').tap()
  await answer(employee, '确定')
  await expect(dialog(employee)).toContainText('已保存')
  await answer(employee, '确定')

  await openAs(manager, 'manager', `${HUB}INCOME`)
  await tab(manager, '审批').last().tap()
  await card(manager, landlord).getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await answer(manager, '确定')
  // The request has left the manager's list but is not finished: the admin still has to confirm
  // it.
  await expect(card(manager, landlord)).toHaveCount(0)

  await openAs(admin, 'admin', '/pages/myApproval/myApproval')
  await card(admin, landlord).getByRole('button').first().tap()
  await button(admin, '确认').tap()
  await expect(dialog(admin)).toContainText('确定同意吗？')
  await answer(admin, '确定')
  await expect(dialog(admin)).toContainText('已同意')
  await answer(admin, '确定')

  await openOwn(employee, landlord, '已结束')
  await expect(onTop(employee).getByText('已通过')).toBeVisible()
  await picture(employee).tap()
  const full = employee.locator('.van-image-preview img')
  await expect(full).toBeVisible()
  // decode() waits until the picture can be shown; before that naturalWidth could be 0. It gives
  // the width of the image itself, 1080 pixels, however small it is displayed.
  expect(await full.evaluate((image: HTMLImageElement) => image.decode().then(() => image.naturalWidth))).toBe(1080)
})

test('nothing is sent before the form is filled, and a change keeps what is stored', async ({ page }) => {
  const purpose = `办理贷款 ${Date.now()}`
  await openAs(page, 'employee')
  // Posting directly skips the form, which is not the subject here.
  await post(page, '/biz/mbProveApply/startApply', request(purpose))
  await openOwn(page, purpose, '进行中')

  await refuse(page, '**/getEditApplyData?*', 'workflow_not-allowed')
  await button(page, '修改').tap()
  await expect(onTop(page).getByText('当前状态不能进行此操作')).toBeVisible()
  // While the stored data is missing there is no 提交, so an empty form cannot overwrite the
  // request.
  await expect(button(page, '提交')).toHaveCount(0)
  await page.unroute('**/getEditApplyData?*')
  // The message itself is what is tapped to load again, after the refusal has been lifted.
  await onTop(page).getByText('没有加载成功').tap()
  await expect(field(page, '收件方')).toHaveValue('滨海银行')

  await field(page, '月均收入（元）').fill('20000')
  const sent = page.waitForRequest('**/editApply')
  await button(page, '提交').tap()
  await answer(page, '确定')
  const body = (await sent).postDataJSON()
  // Only the income was retyped, yet the recipient is sent too. In a change, each of these rows
  // also names the request it belongs to.
  expect(body.proveApplyDataList).toContainEqual({ proveApplyId: body.appId, controlId: 'income', controlValue: '20000', dateType: 'number' })
  expect(body.proveApplyDataList).toContainEqual({ proveApplyId: body.appId, controlId: 'recipient', controlValue: '滨海银行', dateType: 'text' })
  await expect(dialog(page)).toContainText('已保存')

  // Two localStorage keys are still set while the result is shown and must be gone once it is
  // answered, or they would outlive the change they were meant for.
  const handedOver = () => page.evaluate(() => [localStorage['incumbency-formkey'], localStorage['data-apply-income']])
  expect(await handedOver()).toEqual(['INCOME', expect.any(String)])
  await answer(page, '确定')
  await expect(tab(page, '我的申请')).toBeVisible()
  expect(await handedOver()).toEqual([undefined, undefined])
})

test('several certificates are agreed at once', async ({ page }) => {
  const { employee } = await colleagues(page, 'employee')
  const purpose = `批量 ${Date.now()}`
  await openAs(employee, 'employee')
  // The names differ only at the end, so the purpose alone matches both cards, and the later count
  // of 0 covers the two together.
  for (const name of ['甲', '乙'])
    await post(employee, '/biz/mbProveApply/startApply', request(purpose + name))

  await openAs(page, 'manager', `${HUB}INCOME`)
  await tab(page, '审批').last().tap()
  await button(page, '批量审批').tap()
  await button(page, '同意').tap()
  // With nothing ticked, the tap ends in this message.
  await expect(page.getByText('请至少选择一条申请')).toBeVisible()
  for (const name of ['甲', '乙'])
    await card(page, purpose + name).getByRole('checkbox').tap()

  const sent = page.waitForRequest('**/batchApprove')
  await button(page, '同意').tap()
  await answer(page, '确定')
  const { templateId, proveApplyList } = (await sent).postDataJSON()
  expect(templateId).toBe('INCOME')
  // Compares the names of the fields and also their order, once for each of the two ticked
  // requests.
  expect(proveApplyList.map(Object.keys)).toEqual(Array(2).fill(['processInstanceId', 'appId', 'taskId', 'isBatchApprove', 'isCommentEmpty', 'isReject', 'isApprove']))
  await answer(page, '确定')
  await expect(card(page, purpose)).toHaveCount(0)

  await test.step('back from a decided request, what waits is shown', async () => {
    await button(page, '退出批量').tap()
    await tab(page, '已审批').tap()
    await card(page, purpose).getByRole('button').first().tap()
    await expect(picture(page)).toBeVisible()
    await page.goBack()
    // The decided request was opened from 已审批, but going back must land on 待审批.
    await expect(tab(page, '待审批')).toHaveAttribute('aria-selected', 'true')
  })
})
