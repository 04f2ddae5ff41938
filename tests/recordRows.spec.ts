/*
 * Adds, changes and removes rows of the personal record that are saved without an approval:
 * children, rewards and contracts. The tests choose values through pick, which works on the first
 * card of the section, so the row being edited has to stand first. Saving is a tap on 保存 and a
 * confirmation in the dialog.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, field, post } from './requestPages'

/** Picks from the first card; without a text what the sheet stands at. */
async function pick(page: Page, label: string, text?: string) {
  await onTop(page).locator('article').first().getByText(label).first().tap()
  const sheet = onTop(page).locator('.van-popup').filter({ visible: true })
  if (text)
    await sheet.getByText(text, { exact: true }).tap()
  await sheet.getByRole('button', { name: '确定' }).tap()
  // Waits until the sheet is gone. Otherwise the next pick could find two visible sheets, and its
  // taps would fail as ambiguous.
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

  // 陈朵 and 陈果 are in the record already, so 陈小满 was the third and a fourth is refused.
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
  // The new type has other contents, so the 互助奖 just picked is dropped and the save is refused.
  await pick(page, '奖惩类型', '处分')
  await button(page, '保存').tap()
  await expect(page.getByText('请选择奖惩内容')).toBeVisible()
  // The first of the new contents, without a turn of the wheel.
  await pick(page, '奖惩内容')
  await button(page, '保存').tap()
  await answer(page, '确定')
  // The card is found by its description now, as its content has changed to 书面警告.
  await expect(card(page, '简化报销流程')).toContainText('书面警告')
})

test('a contract without end keeps its last day, and what is saved stands although the rows do not load again', async ({ page }) => {
  await openAs(page, 'manager', '/pages/personalInformation/index')
  const day = '2026-01-01'
  // Both end dates lie far ahead. Confirming the sheets untouched must give back the same days,
  // not the nearest ones a wheel might offer.
  const endless = { contractTerm: 'open', contractStart: day, contractEnd: '9999-12-31', confirmDate: day, stopDate: '2099-12-31', signAddress: '旧址' }
  await post(page, '/biz/personalInformation/contractManagementAdd', endless)
  await button(page, '合同信息').tap()
  const first = card(page, '合同类型').first()
  await first.getByRole('button', { name: '修改' }).tap()
  await pick(page, '合同结束')
  await expect(field(page, '合同结束')).toHaveValue('9999-12-31')
  await pick(page, '到期日期')
  await expect(field(page, '到期日期')).toHaveValue('2099-12-31')

  await field(page, '签订地点').fill('新址')
  // Stops the loading of the rows but not the saving: the name must be followed by a question mark
  // or the end, so contractManagementAdd, for one, does not match.
  await page.route(/contractManagement(\?|$)/, route => route.abort())
  await button(page, '保存').tap()
  await answer(page, '确定')
  await expect(first.getByText('新址')).toBeVisible()
  // Opening and cancelling must return to the saved 新址, not to the 旧址 that was loaded first.
  await first.getByRole('button', { name: '修改' }).tap()
  await first.getByRole('button', { name: '取消' }).tap()
  await expect(first.getByText('新址')).toBeVisible()
})
