/*
 * Follows a dormitory request through filing, return, renewed filing and approval in the first
 * test, and through change and withdrawal in the second. Both seed their starting point through
 * the API, with `record` building the same body the page sends, and then open the hub page to go
 * on by hand. `sent` presses submit, confirms and hands back the request body, so a test can check
 * what left the page apart from what the page shows. The tests work as different applicants, and
 * within each the steps must stay in order.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, post, refuse, tab } from './requestPages'

const HUB = '/pages/dormitory/dormitory'
const THIS_YEAR = String(new Date().getFullYear())

/**
 * The form's fields sit under `bizData.dormitory`, while the keys that name the kind of request
 * stay at the top level.
 */
const record = (form: object) => ({ bizTypeKey: 'dormitory', formKey: 'dormitory', bizData: { dormitory: form } })
const reason = (page: Page) => onTop(page).getByRole('textbox', { name: '申请事由' })
const hasRead = (page: Page) => onTop(page).getByRole('checkbox', { name: '我已阅读申请说明' })

async function chooseType(page: Page, name: string) {
  await field(page, '申请类型').tap()
  await onTop(page).locator('.van-picker').getByText(name).tap()
  await button(page, '确定').tap()
}

/**
 * `operation` is the last part of the address: `submit`, `reSubmitProcess` or `modify`. The result
 * is what was sent, not how the server answered, so callers look for the outcome in the dialog.
 */
async function sent(page: Page, operation: string) {
  const request = page.waitForRequest(`**/workflowTemp/${operation}`)
  await button(page, '提交').tap()
  await answer(page, '确定')
  return (await request).postDataJSON()
}

test('a room is asked for by the rules, sent back, asked for again and moved into', async ({ page: employee }) => {
  const { manager } = await colleagues(employee, 'manager')
  await openAs(employee, 'employee')
  // The draft must exist before the hub is opened, because the page fills its form from it on
  // loading.
  await post(employee, '/workflow/workflowTemp/tempDeposit', record({ apply_type: '3', check_out_time: '2049-03-01', attachment: 'sample-photo' }))
  await employee.goto(`/#${HUB}`)

  await test.step('another type drops what it does not ask for', async () => {
    await expect(field(employee, '申请类型')).toHaveValue('退宿')
    await expect(field(employee, '退宿日期')).toHaveValue('2049-03-01')
    // Going to another type and back again shows that the date was cleared, not just hidden: the
    // type is 退宿 as before, yet submitting now asks for the date the draft had held.
    await chooseType(employee, '调换宿舍')
    await chooseType(employee, '退宿')
    await button(employee, '提交').tap()
    await expect(employee.getByText('请选择退宿日期')).toBeVisible()
    await chooseType(employee, '入住')
    await onTop(employee).getByRole('textbox', { name: '现居住地址' }).fill('海边 7 号')
  })

  await test.step('the rules are those of the type, and have to be read', async () => {
    await button(employee, '提交').tap()
    await expect(employee.getByText('请先阅读申请说明并勾选')).toBeVisible()
    // The rules open as a page of their own. The address typed before must survive the way there
    // and back, which the body checked in the next step confirms.
    await button(employee, '申请说明').tap()
    await expect(onTop(employee).getByRole('heading', { name: '入住说明' })).toBeVisible()
    await employee.goBack()
    await hasRead(employee).tap()
  })

  await test.step('it goes out with the room of today', async () => {
    await onTop(employee).getByRole('radio', { name: '南门单身公寓' }).tap()
    const body = await sent(employee, 'submit')
    // Two rooms are in play. `dormitory_name` at the top level is where the applicant lives now,
    // while `building_key` and `building_value` inside the form are what is asked for.
    expect(body).toMatchObject({ bizTypeKey: 'dormitory', formKey: 'dormitory', dormitory_name: '湖畔宿舍楼' })
    // The outer `toEqual` allows no other key beside `dormitory`, whereas `objectContaining` lets
    // the form hold further fields. The empty `check_out_time` shows the old date is not sent
    // along, and the draft's attachment has outlived three changes of type.
    expect(body.bizData).toEqual({ dormitory: expect.objectContaining({
      apply_type: '1',
      apply_type_name: '入住',
      current_address: '海边 7 号',
      check_out_time: '',
      building_key: 'south',
      building_value: '南门单身公寓',
      attachment: 'sample-photo',
      employee_no: 'E1001',
    }) })
    await answer(employee, '查看详情')
    await expect(onTop(employee).getByText('海边 7 号')).toBeVisible()
  })

  await test.step('the manager sees where the applicant lives, and sends it back', async () => {
    await openAs(manager, 'manager', HUB)
    await tab(manager, '审批').tap()
    await card(manager, '南门单身公寓').filter({ hasText: '林晓雨' }).getByRole('button').first().tap()
    await expect(onTop(manager).getByText('湖畔宿舍楼')).toBeVisible()
    await onTop(manager).getByPlaceholder('填写审批意见').fill('为什么？')
    await button(manager, '更多').tap()
    await onTop(manager).getByRole('menuitem', { name: '退回' }).tap()
    await answer(manager, '确定')
    await expect(dialog(manager)).toContainText('已退回')
    await answer(manager, '确定')
  })

  await test.step('the applicant adds what was missing', async () => {
    await employee.reload()
    await expect(onTop(employee).getByText('为什么？')).toBeVisible()
    await expect(onTop(employee).getByRole('radio', { name: '南门单身公寓' })).toBeChecked()
    await reason(employee).fill('想听海')
    // A returned request needs the rules ticked once more before it can go out.
    await hasRead(employee).tap()
    const body = await sent(employee, 'reSubmitProcess')
    expect(body.bizData.dormitory).toMatchObject({ apply_reason: '想听海', attachment: 'sample-photo' })
    await expect(dialog(employee)).toContainText('已重新提交')
  })

  // The manager's page is not reloaded. It leaves the approval tab and returns to it before
  // looking for the request by its new reason, which the first filing did not contain.
  await tab(manager, '申请').first().tap()
  await tab(manager, '审批').tap()
  await card(manager, '想听海').getByRole('button', { name: '同意' }).tap()
  await answer(manager, '确定')
  await expect(dialog(manager)).toContainText('已同意')
  await employee.goto(`/#${HUB}`)
  // A `goto` that differs in the hash alone does not load the document again, so the reload is
  // what makes the app start from the server's state.
  await employee.reload()
  // Narrowed to the `dl`, because the same building name also labels a radio button in the form.
  await expect(onTop(employee).locator('dl').getByText('南门单身公寓')).toBeVisible()
})

test('a request under way is changed and withdrawn', async ({ page }) => {
  // Filing would use up the other test's draft.
  await openAs(page, 'second')
  await post(page, '/workflow/workflowTemp/submit', record({ apply_type: '2', apply_reason: '看山' }))
  await page.goto(`/#${HUB}`)
  await tab(page, '我的申请').tap()
  await button(page, THIS_YEAR).tap()
  await onTop(page).getByRole('button', { name: '看山' }).tap()

  await button(page, '修改').tap()
  await reason(page).fill('不算数')
  await hasRead(page).tap()
  // Scoped to the action bar so that the form's own button is meant. Leaving this way throws the
  // typed reason away, but the tick at the rules remains, as the next lines check.
  await onTop(page).locator('.action-bar').getByRole('button', { name: '返回' }).tap()
  await expect(onTop(page).getByText('看山')).toBeVisible()
  await button(page, '修改').tap()
  await expect(reason(page)).toHaveValue('看山')
  await expect(hasRead(page)).toBeChecked()
  await reason(page).fill('看日出')
  // The returned body is not used here; the call serves to submit, confirm and wait until the
  // request has gone out.
  await sent(page, 'modify')
  await expect(dialog(page)).toContainText('修改已提交')
  await answer(page, '确定')

  await onTop(page).getByRole('button', { name: '看日出' }).tap()

  await test.step('nobody is said to have no room while that is unknown', async () => {
    await expect(onTop(page).getByText('目前没有宿舍')).toBeVisible()
    // The failure is in the body: `fulfill` answers with HTTP status 200 unless told otherwise, so
    // the page has to read `code` to notice it.
    await page.route('**/getDormitoryResult*', route => route.fulfill({ json: { code: 10000, message: 'server_error' } }))
    await page.reload()
    await expect(onTop(page).getByText('看日出')).toBeVisible()
    // A count of zero would also hold on a page that is still blank. The check before it waits for
    // the request to be shown, which gives this one its meaning.
    await expect(onTop(page).getByText('目前没有宿舍')).toHaveCount(0)
    await page.unroute('**/getDormitoryResult*')
  })

  await refuse(page, '**/recall', 'workflow_not-allowed;dormitory_select-time')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page).locator('.dialog-text')).toHaveText(/当前状态不能进行此操作\s+请选择退宿日期/)
  await answer(page, '返回')
  await page.unroute('**/recall')
  await button(page, '撤回').tap()
  await answer(page, '确定')
  await expect(dialog(page)).toContainText('申请已撤回')
})
