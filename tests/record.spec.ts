/*
 * Drives the personal record as an employee and as a manager: fields that are checked, masked or
 * emptied, changes that need a file or an approval, and what a section keeps while another is
 * shown. The tests at top level start from a fresh page and sign in with openAs. The contract
 * group is a chain instead: beforeAll opens three pages that its tests share, and one contract is
 * filed, sent back, mended and agreed to in that order. Its later steps find it again by its place
 * name and by the reason 新签.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, tab } from './requestPages'

test('a telephone number is saved at once, an address after approval', async ({ page: employee }) => {
  await openAs(employee, 'employee', '/pages/personalInformation/index')
  await button(employee, '个人资料').tap()
  await button(employee, '修改').tap()
  await field(employee, '手机').fill('13700137000')
  await field(employee, '住址').fill('海棠路 5 号')
  await button(employee, '保存').tap()
  // The changed address needs a file, so the save stops at this message. The form has to stay open
  // with the address in it, as a textbox is looked for next.
  await expect(employee.getByText('请上传证明附件')).toBeVisible()
  await expect(field(employee, '住址')).toHaveValue('海棠路 5 号')
})

test('a section opens for changes where it was asked for, and keeps what is typed while another is read', async ({ page }) => {
  await openAs(page, 'employee', '/pages/personalInformation/index')
  const eye = button(page, '显示完整号码')
  await button(page, '个人资料').tap()
  await eye.tap()
  await expect(eye).toHaveAttribute('aria-pressed', 'true')

  await button(page, '配偶与联系人').tap()
  // The empty function satisfies the compiler. A promise runs its executor at once, so answerNow
  // is the real resolve before the next line is reached.
  let answerNow = () => {}
  const isLate = new Promise<void>(resolve => answerNow = resolve)
  // Holds the answer back until answerNow is called, which leaves time to move to another section
  // while 修改 is still loading.
  await page.route('**/spouseInformationSelect*', async route => isLate.then(() => route.continue()))
  await button(page, '修改').tap()
  await button(page, '个人资料').tap()
  answerNow()
  // The load that came with it masks the number again.
  await expect(eye).toHaveAttribute('aria-pressed', 'false')
  // toBeHidden also passes when nothing has happened yet. The masked number above is the sign that
  // the late load has landed, so these two checks must come after it: the form may not open over
  // the section now shown.
  await expect(button(page, '修改')).toBeHidden()
  await expect(button(page, '保存')).toBeHidden()

  await button(page, '配偶与联系人').tap()
  await expect(field(page, '紧急联系人 1')).toHaveValue('林建华')
  // Typed but not saved: it has to survive the visit to 公司信息, and 取消 has to bring back the stored
  // 林建华.
  await field(page, '紧急联系人 1').fill('林美')
  await button(page, '公司信息').tap()
  await expect(field(page, '紧急联系人 1')).toBeHidden()
  await button(page, '配偶与联系人').tap()
  await expect(field(page, '紧急联系人 1')).toHaveValue('林美')
  await button(page, '取消').tap()
  await expect(onTop(page).getByText('林建华')).toBeVisible()
  await button(page, '个人资料').tap()
  await expect(button(page, '修改')).toBeVisible()
})

test('an emptied nick name stays empty', async ({ page }) => {
  // Without anything that needs approval, no file is asked for.
  await page.route('**/personalInformationConfigurationShow*', async (route) => {
    // The real answer is fetched and altered, so the rest of the configuration stays as the server
    // gives it.
    const response = await route.fetch()
    // This answer hides the imported helper of the same name inside the callback; the taps further
    // down use the helper again.
    const answer = await response.json()
    const { map } = answer.data.find(({ groupKey }: { groupKey: string }) => groupKey === 'personInfo')
    // Changes the answer in place, since map is a part of it: { x: 'A', y: 'D' } becomes { x: 'D',
    // y: 'D' }, and values other than 'A' are kept.
    for (const name of Object.keys(map))
      map[name] = map[name] === 'A' ? 'D' : map[name]
    await route.fulfill({ response, json: answer })
  })
  await openAs(page, 'employee', '/pages/personalInformation/index')
  await button(page, '个人资料').tap()
  await expect(onTop(page).getByText('Rain')).toBeVisible()
  await button(page, '修改').tap()
  await field(page, '昵称').fill('')
  await button(page, '保存').tap()
  await answer(page, '确定')
  // 修改 returns once the form has closed. Without this wait the old name could be missed merely
  // because the form still covers the section.
  await expect(button(page, '修改')).toBeVisible()
  await expect(onTop(page).getByText('Rain')).toHaveCount(0)
})

// Serial, because each step needs what the one before has left on the server and in the shared
// pages. When one fails, the rest are skipped.
test.describe.serial('a contract that is added with approval', () => {
  // The time makes the text unique, so a contract left by an earlier run is not taken for this
  // one.
  const place = `分公司 ${Date.now()}`
  let employee: Page
  let manager: Page
  let second: Page

  // The page fixture lasts for one test, so pages that outlive a test are opened from the browser.
  // tap() needs a context with touch, hence the options of the project.
  test.beforeAll(async ({ browser }) => {
    employee = await (await browser.newContext(test.info().project.use)).newPage();
    // A line that starts with a brace would be read as a block, so the assignment stands in
    // parentheses. These in turn need the semicolon above, or they would call the result of
    // newPage().
    ({ manager, second } = await colleagues(employee, 'manager', 'second'))
  })

  test('is checked and filed', async () => {
    await openAs(employee, 'employee', '/pages/epersonal/epersonal')
    await button(employee, '合同信息').tap()
    await button(employee, '添加').tap()
    await button(employee, '保存').tap()
    await expect(employee.getByText('请选择合同类型')).toBeVisible()
    const newCard = onTop(employee).locator('article').first()
    await newCard.getByText('合同类型').tap()
    await button(employee, '确定').last().tap()
    await newCard.getByRole('textbox', { name: '签订地点' }).fill(place)
    // Each date is confirmed as its sheet proposes it. The filter picks the sheet that is open
    // among those the page may hold.
    for (const day of ['合同开始', '合同结束', '确认日期', '到期日期']) {
      await newCard.getByText(day).tap()
      await onTop(employee).locator('.van-popup').filter({ visible: true }).getByRole('button', { name: '确定' }).tap()
    }
    // The first 保存 closes the card, 提交 asks for the reason, and the second 保存 files the change.
    await button(employee, '保存').tap()
    await button(employee, '提交').tap()
    await onTop(employee).getByPlaceholder('变更原因').fill('新签')
    await button(employee, '保存').tap()
    await expect(onTop(employee).getByText('变更审批中')).toBeVisible()
  })

  test('is sent back', async () => {
    await openAs(manager, 'manager', '/pages/epersonal/epersonal')
    await tab(manager, '审批').last().tap()
    await card(manager, '新签').getByRole('button').first().tap()
    await expect(onTop(manager).getByText(place)).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('请写明部门')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已退回')
  })

  test('is mended', async () => {
    await employee.goto('/#/pages/myApply/myApply')
    await card(employee, '新签').getByRole('button').tap()
    await expect(onTop(employee).getByText('请写明部门')).toBeVisible()
    await card(employee, place).getByRole('button', { name: '修改' }).tap()
    // The new text still contains place, so a card looked up by place alone would match before and
    // after the change.
    await onTop(employee).getByRole('textbox', { name: '签订地点' }).fill(`${place} 二部`)
    // Submitting while a card is still open for changes must be refused; the same tap works after
    // 保存. The action bar is named to tell this button from others with the same name.
    await onTop(employee).locator('.action-bar').getByRole('button', { name: '提交' }).tap()
    await expect(employee.getByText('请先保存')).toBeVisible()
    await button(employee, '保存').tap()
    await onTop(employee).locator('.action-bar').getByRole('button', { name: '提交' }).tap()
    await answer(employee, '确定')
    await expect(dialog(employee)).toContainText('已重新提交')
    await answer(employee, '确定')
  })

  test('stands in the record once everybody has agreed', async () => {
    // A second page in the same context shares its storage and is therefore signed in already. It
    // is opened before the approvals, so that it starts with the old state.
    const record = await employee.context().newPage()
    await record.goto('/#/pages/epersonal/epersonal')
    await button(record, '合同信息').tap()
    await expect(onTop(record).getByText('变更审批中')).toBeVisible()

    // The manager comes first, then the second approver. Without as const the pairs would widen to
    // arrays of Page or string, and account would not fit openAs.
    for (const [page, account] of [[manager, 'manager'], [second, 'second']] as const) {
      await openAs(page, account, '/pages/myApproval/myApproval')
      await card(page, '新签').getByRole('button').first().tap()
      await onTop(page).getByPlaceholder('填写审批意见').fill('好')
      await button(page, '同意').tap()
      await answer(page, '确定')
      await expect(dialog(page)).toContainText('已同意')
    }
    // The record page is not reloaded: going to another tab and back has to be enough to show the
    // approved contract.
    await tab(record, '审批').last().tap()
    await tab(record, '申请').first().tap()
    await expect(card(record, `${place} 二部`)).toBeVisible()
    await employee.goto('/#/pages/personalInformation/index')
    await button(employee, '合同信息').tap()
    await expect(card(employee, `${place} 二部`)).toBeVisible()
  })
})

test('a course is saved at once with its costs; a certificate belongs to its type', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  const opened = (page: Page) => onTop(page).locator('article').first()
  await openAs(employee, 'employee', '/pages/personalInformation/index')
  await button(employee, '培训经历').tap()
  await button(employee, '修改').first().tap()
  const fee = opened(employee).getByRole('textbox', { name: '学费' })
  // A zero counts as no fee and is refused like an empty field.
  await fee.fill('0')
  await button(employee, '保存').tap()
  await expect(employee.getByText('请填写学费')).toBeVisible()
  await fee.fill('')
  // Typed key by key, so that the field can filter as it goes: of '640.5 元' the number 640.5 is
  // left, which the exact match below confirms.
  await fee.pressSequentially('640.5 元')
  await button(employee, '保存').tap()
  await answer(employee, '确定')
  await expect(opened(employee).getByText('640.5', { exact: true })).toBeVisible()

  await openAs(manager, 'manager', '/pages/personalInformation/index')
  await button(manager, '资格证书').tap()
  await button(manager, '修改').first().tap()
  // Without exact the name would also match longer ones such as 证书类型.
  const certificate = opened(manager).getByRole('textbox', { name: '证书', exact: true })
  await expect(certificate).toHaveValue('网络工程师')
  // A locator is looked up anew at each use, so this one serves for the sheet of the type and
  // later for that of the certificate.
  const sheet = onTop(manager).locator('.van-popup').filter({ visible: true })
  await opened(manager).getByText('证书类型').tap()
  await sheet.getByText('语言').tap()
  await sheet.getByRole('button', { name: '确定' }).tap()
  // A certificate of the old type may not stay under the new one, so the change empties the field
  // and the save is refused until another is picked.
  await expect(certificate).toHaveValue('')
  await button(manager, '保存').tap()
  await expect(manager.getByText('请选择证书', { exact: true })).toBeVisible()
  await certificate.tap()
  await expect(sheet.getByText('网络工程师')).toHaveCount(0)
  await sheet.getByRole('button', { name: '确定' }).tap()
  await button(manager, '保存').tap()
  await answer(manager, '确定')
  await expect(opened(manager).getByText('英语等级证书')).toBeVisible()
})
