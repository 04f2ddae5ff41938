import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, field } from './requestPages'

/** Picks from the first card; without a text what the sheet stands at. */
async function pick(page: Page, label: string, text?: string) {
  await onTop(page).locator('article').first().getByText(label).first().tap()
  const sheet = onTop(page).locator('.van-popup').filter({ visible: true })
  if (text)
    await sheet.getByText(text, { exact: true }).tap()
  await sheet.getByRole('button', { name: '确定' }).tap()
  await expect(sheet).toBeHidden()
}

test('a child gets the leave of its policy, and three are the most', async ({ page }) => {
  await openAs(page, 'manager', '/pages/personalInformation/index')
  await button(page, '子女福利').tap()
  await button(page, '添加').tap()
  await field(page, '子女姓名').fill('陈小满')
  await pick(page, '出生日期')
  await pick(page, '育儿假政策', '入学陪伴假')
  await expect(card(page, '育儿假政策').first()).toContainText('一次性')
  await button(page, '保存').tap()
  await answer(page, '确定')
  await expect(card(page, '陈小满').getByRole('button', { name: '删除' })).toBeVisible()

  await button(page, '添加').tap()
  await expect(page.getByText('最多可登记三名子女')).toBeVisible()
  // The oldest goes, and the others move up: the next removal must still find the right one.
  for (const name of ['陈朵', '陈小满']) {
    await card(page, name).getByRole('button', { name: '删除' }).tap()
    await answer(page, '确定')
    await expect(card(page, name)).toBeHidden()
  }
  await expect(card(page, '陈果')).toBeVisible()
})

test('what a reward is for depends on its type, also when the type changes', async ({ page }) => {
  await openAs(page, 'employee', '/pages/personalInformation/index')
  await button(page, '奖惩记录').tap()
  await card(page, '合理化建议奖').getByRole('button', { name: '修改' }).tap()
  await pick(page, '奖惩内容', '互助奖')
  await pick(page, '奖惩类型', '处分')
  await button(page, '保存').tap()
  await expect(page.getByText('请选择奖惩内容')).toBeVisible()
  // The first of the new contents, without a turn of the wheel.
  await pick(page, '奖惩内容')
  await button(page, '保存').tap()
  await answer(page, '确定')
  await expect(card(page, '简化报销流程')).toContainText('书面警告')
})
