/*
 * Takes seal applications through filing, return, refiling, approval, change and withdrawal, and
 * checks the yearly lists and joint decisions. Where two people are involved, each has a page of
 * their own, and what one files the other finds after loading the list. Tests that need existing
 * applications post them directly instead of filling in the form. The bodies caught by sent are
 * compared with what the form showed, so a wrong payload fails even when the screen looks right.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

const HUB = '/pages/seal/approve'
/**
 * Taken from the clock because the lists are grouped by year: in a run during 2026 this is 2025,
 * and LAST_YEAR + 1 is the current year.
 */
const LAST_YEAR = new Date().getFullYear() - 1

async function sent(page: Page, path: string, send: () => Promise<void>) {
  // The wait starts before the action, or a quick request could be gone before anyone listens. It
  // is awaited only after send has finished.
  const request = page.waitForRequest(`**/biz/${path}`)
  await send()
  return (await request).postDataJSON()
}

/**
 * The picker is confirmed untouched, so the field takes the date it opens on. Only the yyyy-mm-dd
 * shape is checked.
 */
async function pickToday(page: Page, label: string) {
  await field(page, label).tap()
  await answer(page, '确定')
  await expect(field(page, label)).toHaveValue(/^\d{4}-\d\d-\d\d$/)
}

test('a contract is sent back, mended and sealed', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  // A locator is looked up anew at each use, so this one still works after the page is reloaded.
  const purpose = onTop(employee).getByPlaceholder('请填写用章用途')
  await openAs(employee, 'employee')
  // The draft's appId ties the steps together: the first filing, the refiling and the approval
  // must all carry it.
  const { data: { appId } } = await post(employee, '/biz/MbSeal/temporaryData', { sealType: 'contract', attachment: 'sample-itinerary' })

  await test.step('the draft\'s seal is the one shown and sent', async () => {
    await employee.goto(`/#${HUB}`)
    await expect(field(employee, '印章类型')).toHaveValue('合同专用章')
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    // With the dates and purpose still empty, the confirmed submission ends in this message.
    await expect(employee.getByText('请填写开始日期、归还日期和用途')).toBeVisible()

    await pickToday(employee, '开始日期')
    await pickToday(employee, '归还日期')
    // The tags are there to be shown literally. Were the purpose rendered as HTML, the detail page
    // would lack the <b> and the check after filing would fail.
    await purpose.fill('灯塔项目 <b>合同</b>')
    await button(employee, '提交').tap()
    // The request leaves on the confirmation, not on the tap before it, so only the confirmation
    // is wrapped in sent.
    const body = await sent(employee, 'MbSeal/submitApply', () => answer(employee, '确定'))
    expect(body).toMatchObject({ appId, exchangeUuid: appId, bizTypeKey: 'seal', formKey: 'seal', employeeNo: '', sealType: 'contract', attachment: 'sample-itinerary' })
    // The name of the seal type is for display and must stay out of the payload.
    expect(body).not.toHaveProperty('sealTypeName')
    await answer(employee, '查看详情')
    await expect(onTop(employee).getByText('灯塔项目 <b>合同</b>')).toBeVisible()
  })

  await test.step('the manager finds it and asks for more', async () => {
    await openAs(manager, 'manager', HUB)
    await tab(manager, '审批').tap()
    await onTop(manager).getByRole('searchbox').fill('灯塔')
    await expect(onTop(manager).locator('article')).toHaveCount(1)
    await card(manager, '灯塔').getByRole('button').first().tap()
    await expect(onTop(manager).getByText('差旅行程单 Itinerary.pdf')).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('几份？')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    await answer(manager, '确定')
    await answer(manager, '确定')
    await expect(card(manager, '灯塔')).toHaveCount(0)
  })

  await test.step('it is changed and filed again', async () => {
    // This page was loaded before the manager sent the application back, so it has to fetch the
    // new state and the comment.
    await employee.reload()
    await expect(onTop(employee).getByText('几份？')).toBeVisible()
    await purpose.fill('灯塔项目合同，两份')
    // Two codes come joined by a semicolon, and the dialog has to show the readable text for the
    // seal type.
    await refuse(employee, '**/backAddApplication', 'seal_no-type;seal_submit_verification')
    await button(employee, '提交').tap()
    await answer(employee, '确定')
    await expect(dialog(employee)).toContainText('请选择印章类型')
    await answer(employee, '返回')
    // The pattern must be the one given to refuse, or the next submission is refused as well.
    await employee.unroute('**/backAddApplication')
    await button(employee, '提交').tap()
    const body = await sent(employee, 'seal/backAddApplication', () => answer(employee, '确定'))
    // Unlike the first filing, this one sends an empty exchangeUuid and a filled employeeNo. The
    // rest shows that the form kept its content through the refusal.
    expect(body).toMatchObject({ appId, exchangeUuid: '', employeeNo: 'E1001', sealType: 'contract', attachment: 'sample-itinerary', purpose: '灯塔项目合同，两份' })
    await expect(dialog(employee)).toContainText('已重新提交')
  })

  await manager.reload()
  await tab(manager, '审批').tap()
  // The new purpose contains 两份, so finding the card by it also proves that the manager sees the
  // changed text.
  await card(manager, '两份').getByRole('button', { name: '同意' }).tap()
  const decision = await sent(manager, 'MbSeal/mbApprove', () => answer(manager, '确定'))
  expect(decision).toMatchObject({ appId, wfTaskComment: '', wfTaskApproveMode: '2', taskId: expect.any(String), processInstance: expect.any(String) })
  await expect(dialog(manager)).toContainText('已同意')
  await answer(manager, '确定')
  await tab(manager, '已审批').tap()
  await expect(card(manager, '两份').first()).toContainText('已同意')
})

test('a seal that is under way is changed for another and given up', async ({ page }) => {
  await openAs(page, 'employee')
  await post(page, '/biz/MbSeal/submitApply', { sealType: 'finance', startDate: '2030-01-02', returnDate: '2030-01-02', purpose: '旧发票', attachment: 'sample-photo', meetCCRcvr: 'E1008' })
  await page.goto(`/#${HUB}`)
  await tab(page, '我的申请').tap()
  // The application is listed under the current year although its dates lie in 2030.
  await button(page, String(LAST_YEAR + 1)).tap()
  await onTop(page).getByRole('button', { name: '旧发票' }).tap()

  await button(page, '修改').tap()
  await expect(field(page, '印章类型')).toHaveValue('财务专用章')
  await field(page, '印章类型').tap()
  // Confirming without turning the wheel takes the option the picker opens on, which replaces
  // 财务专用章 with 公章.
  await answer(page, '确定')
  await expect(field(page, '印章类型')).toHaveValue('公章')
  await button(page, '删除 现场照片 Photo.png').tap()
  await answer(page, '确定')
  await button(page, '提交').tap()
  const body = await sent(page, 'MbSeal/updateMyApply', () => answer(page, '确定'))
  // The removed photo leaves an empty attachment, while meetCCRcvr, which the test never touched
  // in the form, must survive the update.
  expect(body).toMatchObject({ sealType: 'company', attachment: '', meetCCRcvr: 'E1008', startDate: '2030-01-02' })
  await answer(page, '确定')

  await onTop(page).getByRole('button', { name: '旧发票' }).tap()
  await refuse(page, '**/MbSeal/cancel', 'workflow_not-allowed')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('当前状态不能进行此操作')
  // After a refused withdrawal the application stays open, so the same button can be tapped again.
  await answer(page, '返回')
  await page.unroute('**/MbSeal/cancel')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请已撤回')
})

test('each year keeps its own pages', async ({ page }) => {
  await openAs(page, 'employee', '/pages/seal/underwaySeal')
  await expect(tab(page, '审批')).toHaveCount(0)
  await tab(page, '已结束').tap()
  const rows = onTop(page).locator('section .row')
  await button(page, String(LAST_YEAR)).tap()
  await expect(rows).toHaveCount(10)
  await button(page, String(LAST_YEAR - 1)).tap()
  await expect(rows).toHaveCount(12)
  // The first page stops at 12 rows. The check that follows uses a zero-based index, so 13 is the
  // fourteenth row and at least two more have to arrive.
  await onTop(page).getByRole('button', { name: '加载更多' }).tap()
  // In January there is one more, refused in December.
  await expect(rows.nth(13)).toBeVisible()
  await expect(onTop(page).getByRole('button', { name: '加载更多' })).toHaveCount(0)
})

test('several are decided together, but not those that need a word', async ({ page: manager }) => {
  const { employee } = await colleagues(manager, 'employee')
  await openAs(employee, 'employee')
  for (const sealType of ['company', 'contract', 'finance'])
    await post(employee, '/biz/MbSeal/submitApply', { sealType, startDate: '2030-02-03', returnDate: '2030-02-03', purpose: '年会材料' })

  await openAs(manager, 'manager', HUB)
  await tab(manager, '审批').tap()
  await button(manager, '批量审批').tap()
  await button(manager, '驳回').tap()
  await expect(manager.getByText('请先选择申请')).toBeVisible()
  // The search comes before selecting all, so that no other waiting application is decided along
  // with these three.
  await onTop(manager).getByRole('searchbox').fill('年会材料')
  await expect(onTop(manager).locator('article')).toHaveCount(3)
  await onTop(manager).getByText('全选').tap()
  await button(manager, '驳回').tap()
  const body = await sent(manager, 'MbSeal/batchReject', () => answer(manager, '确定'))
  // Three were listed and selected, but only two are sent: the finance seal is left out and is
  // still waiting afterwards.
  expect(body).toHaveLength(2)
  // The exact key list shows that no comment goes with a joint decision. Sorting makes the order
  // of the keys irrelevant.
  expect(Object.keys(body[0]).sort()).toEqual(['appId', 'processInstance', 'taskId', 'wfTaskApproveMode'])
  await answer(manager, '确定')
  await expect(onTop(manager).locator('article')).toHaveCount(1)
  await expect(card(manager, '财务专用章')).toBeVisible()
})
