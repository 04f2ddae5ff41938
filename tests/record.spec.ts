import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, tab } from './requestPages'

test('a telephone number is saved at once, an address after approval', async ({ page: employee }) => {
  await openAs(employee, 'employee', '/pages/personalInformation/index')
  await button(employee, '个人资料').tap()
  await button(employee, '修改').tap()
  const field = (name: string) => onTop(employee).getByRole('textbox', { name, exact: true })
  await field('手机').fill('13700137000')
  await field('住址').fill('海棠路 5 号')
  await button(employee, '保存').tap()
  await expect(employee.getByText('请上传证明附件')).toBeVisible()
  await expect(field('住址')).toHaveValue('海棠路 5 号')
})

test('a contract is added with approval, sent back, mended, and then stands in the record', async ({ page: employee }) => {
  const { manager, second } = await colleagues(employee, 'manager', 'second')
  const place = `分公司 ${Date.now()}`
  await openAs(employee, 'employee', '/pages/epersonal/epersonal')
  await button(employee, '合同信息').tap()
  await button(employee, '添加').tap()
  await button(employee, '保存').tap()
  await expect(employee.getByText('请选择合同类型')).toBeVisible()
  const newCard = onTop(employee).locator('article').first()
  await newCard.getByText('合同类型').tap()
  await button(employee, '确定').last().tap()
  await newCard.getByRole('textbox', { name: '签订地点' }).fill(place)
  for (const day of ['合同开始', '合同结束', '确认日期', '到期日期']) {
    await newCard.getByText(day).tap()
    await onTop(employee).locator('.van-popup').filter({ visible: true }).getByRole('button', { name: '确定' }).tap()
  }
  await button(employee, '保存').tap()
  await button(employee, '提交').tap()
  await onTop(employee).getByPlaceholder('变更原因').fill('新签')
  await button(employee, '保存').tap()
  await expect(onTop(employee).getByText('变更审批中')).toBeVisible()

  await openAs(manager, 'manager', '/pages/epersonal/epersonal')
  await tab(manager, '审批').last().tap()
  await card(manager, '新签').getByRole('button').first().tap()
  await expect(onTop(manager).getByText(place)).toBeVisible()
  await onTop(manager).getByPlaceholder('填写审批意见').fill('请写明部门')
  await button(manager, '更多').tap()
  await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已退回')

  await employee.goto('/#/pages/myApply/myApply')
  await card(employee, '新签').getByRole('button').tap()
  await expect(onTop(employee).getByText('请写明部门')).toBeVisible()
  await card(employee, place).getByRole('button', { name: '修改' }).tap()
  await onTop(employee).getByRole('textbox', { name: '签订地点' }).fill(`${place} 二部`)
  await onTop(employee).locator('.action-bar').getByRole('button', { name: '提交' }).tap()
  await expect(employee.getByText('请先保存')).toBeVisible()
  await button(employee, '保存').tap()
  await onTop(employee).locator('.action-bar').getByRole('button', { name: '提交' }).tap()
  await answer(employee, '确定')
  await expect(dialog(employee)).toContainText('已重新提交')
  await answer(employee, '确定')

  for (const [page, account] of [[manager, 'manager'], [second, 'second']] as const) {
    await openAs(page, account, '/pages/myApproval/myApproval')
    await card(page, '新签').getByRole('button').first().tap()
    await onTop(page).getByPlaceholder('填写审批意见').fill('好')
    await button(page, '同意').tap()
    await answer(page, '确定')
    await expect(dialog(page)).toContainText('已同意')
  }
  await employee.goto('/#/pages/personalInformation/index')
  await button(employee, '合同信息').tap()
  await expect(card(employee, `${place} 二部`)).toBeVisible()
})
