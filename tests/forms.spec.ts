/*
 * Takes designed forms through their whole life in a browser: an applicant fills one in and
 * submits it, approvers correct it, agree or send it back, and the applicant changes or recalls
 * it. The helpers at the top open a form, choose from dialogs, confirm an action and catch the
 * body of the request it causes, so that the tests can compare what is on the screen with what
 * goes to the server. The steps of a test share its pages and the records made on the way, so they
 * work only in the order written. Some server answers are replaced to bring about refusals and
 * failed loads.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, colleagues, dialog, field, refuse, tab } from './requestPages'

/** Opens the home of a designed form as the workbench does. */
async function openForm(page: Page, processDefinitionKey: string, label: string) {
  // localStorage belongs to the origin, so the page must already show the app, which is why the
  // tests call openAs first. The record is written before the navigation so that it is there when
  // the form's page starts.
  await page.evaluate(record => localStorage.diyPage = JSON.stringify(record), { label, processDefinitionKey })
  await page.goto('/#/pages/diyPage/diyPage')
  // Waiting for the submit button lets callers go on with a loaded form. Where loading is meant to
  // fail, this helper can't be used, because the button would never come.
  await expect(button(page, '提交')).toBeVisible()
}

/**
 * The name must be the label alone or the label and a space, so '活动' doesn't match a button whose
 * name starts with '活动名称', while a value following the label does no harm. The label enters the
 * pattern as it stands and must hold no characters with a meaning in regular expressions.
 */
const box = (page: Page, label: string) => onTop(page).getByRole('button', { name: new RegExp(`^${label}( |$)`) })

/** Chooses from the sheet or the picker of a field. */
async function pick(page: Page, label: string, ...options: string[]) {
  // Without options the loop does nothing, and confirming takes what the dialog proposes. The date
  // and time fields are filled that way.
  await box(page, label).tap()
  for (const option of options)
    await dialog(page).getByRole('radio', { name: option }).tap()
  // The confirming button bears one of two names, depending on the dialog. The anchors keep longer
  // names out.
  await dialog(page).getByRole('button', { name: /^(确定|确认)$/ }).tap()
}

async function send(page: Page, name: string) {
  // The button only raises a question; the action starts with the answer. A refusal or success
  // message then comes in a further dialog, which the caller has to answer.
  await button(page, name).tap()
  await answer(page, '确定')
}

/** What the next call of this name sends. */
async function sent(page: Page, path: string, work: () => Promise<void>) {
  // The wait is set up before the work starts and awaited after it. The other way round, a quick
  // request could pass unnoticed and the test would hang until its timeout.
  const request = page.waitForRequest(`**/workflow/${path}`)
  await work()
  return (await request).postDataJSON()
}

test('a laptop is asked for, corrected, sent back and asked for again', async ({ page: employee }) => {
  // Everybody works in a page of their own, so the applicant's page stays on its list while the
  // others act, and the last step goes on from there.
  const { manager, second } = await colleagues(employee, 'manager', 'second')
  await openAs(employee, 'employee')

  await test.step('the form fills itself in and asks why', async () => {
    await openForm(employee, 'equipment', '设备领用')
    // The reason is no part of the form until a device is chosen that needs one. The last step
    // shows the reverse: with the lighter device the field goes away again.
    await expect(field(employee, '申请理由')).toHaveCount(0)
    await pick(employee, '设备', '开发本 14 寸')
    await expect(onTop(employee).getByText('12999')).toBeVisible()
    await field(employee, '数量').fill('3')
    await send(employee, '提交')
    await expect(dialog(employee)).toContainText('请填写申请理由')
    await answer(employee, '返回')
    await field(employee, '申请理由').fill('编译要半小时')
  })

  await test.step('accessories are rows of a table, saved one by one', async () => {
    for (const accessory of ['鼠标', '键盘']) {
      await button(employee, '添加一行').tap()
      await button(employee, '保存').tap()
      // The message of the first pass may still be on the page during the second, hence the last
      // one.
      await expect(employee.getByText('配件: 请填写').last()).toBeVisible()
      await field(employee, '配件').fill(accessory)
      // By now the second row is filled in but not saved, and that holds the submission up. The
      // untouched row added after the loop doesn't.
      if (accessory === '键盘') {
        await send(employee, '提交')
        await expect(employee.getByText('请先保存或取消正在编辑的内容')).toBeVisible()
      }
      await button(employee, '保存').tap()
    }
    // An empty row is no reason to wait.
    await button(employee, '添加一行').tap()
    const body = await sent(employee, 'frmDesignWorkflow/submit', () => send(employee, '提交'))
    expect(body).toMatchObject({ formKey: 'equipment', processDefinitionKey: 'equipment', bizTypeKey: 'equipment', appId: expect.stringMatching(/./) })
    // toMatchObject ignores further properties but wants arrays of equal length, so two
    // accessories here also prove that the empty third row was left out. The price and the counts
    // were never typed: the form filled them in itself.
    expect(body.bizData.form_equipment).toMatchObject({
      device: 'pro-14',
      price: '12999',
      quantity: '3',
      accessories: [{ accessory: '鼠标', count: '1', editFlag: false }, { accessory: '键盘', count: '1', editFlag: false }],
    })
    await answer(employee, '查看详情')
    await expect(onTop(employee).getByText('E1001-林晓雨-移动组')).toBeVisible()
    // What has been submitted is shown for reading only. Going back from there leads to the list
    // of applications and not to the form just sent.
    await expect(onTop(employee).getByRole('textbox')).toHaveCount(0)
    await employee.goBack()
    await expect(tab(employee, '我的申请')).toHaveAttribute('aria-selected', 'true')
  })

  await test.step('the manager corrects the quantity', async () => {
    await openAs(manager, 'manager', '/pages/myApproval/myApproval')
    await card(manager, '开发本').first().getByText('林晓雨').tap()
    // The approver, unlike the applicant looking at the same application, gets text boxes, and the
    // quantity is one of them.
    await expect(onTop(manager).getByRole('textbox')).toHaveCount(2)
    await field(manager, '数量').fill('1')
    // The request leaves once the question is confirmed, so the callback covers both taps. The
    // answer after it closes the message of success. An empty comment is accepted at this step,
    // which is not so at the last step of the event form.
    const body = await sent(manager, 'frmDesignWorkflow/approve', () => send(manager, '同意'))
    expect(body).toMatchObject({ wfTaskComment: '', taskId: expect.stringMatching(/./), bizData: { form_equipment: { quantity: '1' } } })
    await answer(manager, '确定')
    await expect(onTop(manager)).toHaveAttribute('data-page', '/pages/myApproval/myApproval')
  })

  await test.step('the head of department sends it back', async () => {
    await openAs(second, 'second', '/pages/myApproval/myApproval')
    await card(second, '开发本').first().getByText('林晓雨').tap()
    await onTop(second).getByPlaceholder('填写审批意见').fill('请先试用轻薄本')
    await button(second, '更多').tap()
    await second.getByRole('menuitem', { name: '退回' }).tap()
    // The menu item has already raised the question, so confirming it is all that causes the
    // request. The quantity of '1' shows that the manager's correction has reached the next
    // approver.
    const body = await sent(second, 'frmDesignWorkflow/rebut', () => answer(second, '确定'))
    expect(body).toMatchObject({ wfTaskComment: '请先试用轻薄本', bizData: { form_equipment: { quantity: '1' } } })
    await answer(second, '确定')
  })

  await test.step('it is changed and sent again', async () => {
    await tab(employee, '我的申请').tap()
    // The year comes from the clock, since the application was made during this run.
    await onTop(employee).getByRole('button', { name: String(new Date().getFullYear()) }).first().tap()
    // The s flag lets the dot run across line breaks between the state and the device.
    await onTop(employee).getByRole('button', { name: /已退回.*开发本/s }).first().tap()
    await expect(onTop(employee).getByText('请先试用轻薄本')).toBeVisible()
    // The applicant had sent 3; the 1 is the manager's correction, which outlives the return.
    await expect(field(employee, '数量')).toHaveValue('1')
    await pick(employee, '设备', '轻薄本 13 寸')
    await expect(field(employee, '申请理由')).toHaveCount(0)
    await send(employee, '提交')
    await expect(dialog(employee)).toContainText('已重新提交')
    await answer(employee, '确定')
    await expect(tab(employee, '我的申请')).toHaveAttribute('aria-selected', 'true')
  })
})

test('a form with every kind of field comes back as it was sent', async ({ page: employee }) => {
  const { manager, second } = await colleagues(employee, 'manager', 'second')
  await openAs(employee, 'employee')
  await openForm(employee, 'event', '团队活动')
  // A locator is looked up anew at each use, so this one still serves after the form has redrawn
  // itself.
  const form = onTop(employee)

  await test.step('fields follow each other', async () => {
    await field(employee, '活动名称').fill('春季登山')
    await form.getByRole('radio', { name: '室内' }).tap()
    await expect(field(employee, '雨天方案')).toHaveCount(0)
    await pick(employee, '活动', '手工坊')
    await expect(form.getByRole('group', { name: '饮食要求' })).toHaveCount(0)
    await form.getByRole('switch', { name: '安排用餐' }).tap()
    await form.getByRole('checkbox', { name: '清真' }).tap()
    await form.getByRole('checkbox', { name: '素食' }).tap()

    // Another field's answer leaves alone what is being typed.
    await employee.route('**/queryDefaultValue', async (route) => {
      await new Promise(resolve => setTimeout(resolve, 400))
      await route.continue()
    })
    await field(employee, '人数').fill('120')
    // The trailing point marks unfinished typing: a field that was reformatted when the answer
    // came would lose it. Only leaving the field turns '1234567.' into '1,234,567', and the body
    // later carries '1234567' without separators.
    await field(employee, '预算').fill('1234567.')
    await employee.waitForResponse('**/queryDefaultValue')
    await expect(field(employee, '预算')).toHaveValue('1234567.')
    await field(employee, '活动安排').tap()
    await expect(field(employee, '预算')).toHaveValue('1,234,567')
  })

  await test.step('dates, times and long lists are picked', async () => {
    await pick(employee, '日期')
    await pick(employee, '开始时间')
    await box(employee, '场地').tap()
    await dialog(employee).getByRole('searchbox').fill('杨浦')
    await dialog(employee).getByRole('radio', { name: '杨浦湖畔营地' }).tap()
    await answer(employee, '确认')
    await expect(form.getByText('杨浦湖畔营地')).toBeVisible()

    // One person is ticked on the first page and another on the next, so the choice has to outlast
    // the turning of pages.
    await box(employee, '协助人员').tap()
    await dialog(employee).getByRole('checkbox', { name: '陈志远' }).tap()
    await dialog(employee).getByRole('button', { name: '下一页' }).tap()
    await dialog(employee).getByRole('checkbox', { name: '蒋欣怡' }).tap()
    await answer(employee, '确认')
    await expect(box(employee, '协助人员')).toContainText('陈志远,蒋欣怡')

    // Whoever no page has shown stays; whoever is unticked goes.
    await box(employee, '协助人员').tap()
    // Asking for a ticked box proves that the dialog opens with the earlier choice; the tap then
    // takes the tick away.
    await dialog(employee).getByRole('checkbox', { name: '陈志远', checked: true }).tap()
    // Turned before the new search has begun, the page is the first of what was searched.
    await dialog(employee).getByRole('searchbox').fill('蒋欣怡')
    await dialog(employee).getByRole('button', { name: '下一页' }).tap()
    // Given an array, toHaveText checks the count too: exactly one person is listed. That person
    // is not tapped, so the tick still comes from the earlier choice.
    await expect(dialog(employee).getByRole('checkbox')).toHaveText(['蒋欣怡'])
    await answer(employee, '确认')
    await expect(box(employee, '协助人员')).toHaveText('蒋欣怡')

    await box(employee, '特邀嘉宾').tap()
    await dialog(employee).getByRole('tab', { name: '全部' }).tap()
    // Both tabs can hold a box for the same person, so only the visible one is meant. A tick set
    // under one tab must show under the other.
    await dialog(employee).getByRole('checkbox', { name: '陈志远' }).filter({ visible: true }).tap()
    await dialog(employee).getByRole('tab', { name: '常用' }).tap()
    await expect(dialog(employee).getByRole('checkbox', { name: '陈志远', checked: true }).filter({ visible: true })).toBeVisible()
    await answer(employee, '确认')

    await box(employee, '参加部门').tap()
    await dialog(employee).getByRole('searchbox').fill('平台')
    await dialog(employee).getByRole('button', { name: '平台组' }).tap()
    await answer(employee, '确认')
    await box(employee, '现场联系岗位').tap()
    // This entry doesn't count as a choice: confirming is answered with a request to choose
    // something, and the dialog stays open for the search that follows.
    await dialog(employee).getByRole('button', { name: '晨岸科技' }).tap()
    await answer(employee, '确认')
    await expect(employee.getByText('请至少选择一项').last()).toBeVisible()
    await dialog(employee).getByRole('searchbox').fill('司机')
    await dialog(employee).getByRole('button', { name: '司机' }).tap()
    await answer(employee, '确认')
  })

  await test.step('the server keeps some rows itself', async () => {
    // The rows come ten to a page: after two turns three are left, which makes 10 + 10 + 3 = 23.
    const rows = form.locator('.row', { hasText: '事项' })
    await expect(rows).toHaveCount(10)
    await button(employee, '下一页').tap()
    await button(employee, '下一页').tap()
    await expect(rows).toHaveCount(3)
    await rows.first().getByRole('button', { name: '修改' }).tap()
    // After the refusal the row must still be in editing with its text, because the second save is
    // tapped without typing anything again.
    await refuse(employee, '**/gridTableEdit', 'forms_row-gone')
    await field(employee, '事项').fill('写总结')
    await button(employee, '保存').tap()
    await answer(employee, '返回')
    await employee.unroute('**/gridTableEdit')
    await button(employee, '保存').tap()
    await expect(rows.first()).toContainText('写总结')
    await expect(rows.first().getByRole('button', { name: '修改' })).toBeVisible()
  })

  await test.step('the server has doubts, which the user puts aside', async () => {
    // The doubt appears after the confirmation made by send and needs an answer of its own before
    // the submission is through, so both belong in the callback. Should more than one request
    // match, the first is the one returned.
    const body = await sent(employee, 'frmDesignWorkflow/submit', async () => {
      await send(employee, '提交')
      await expect(dialog(employee)).toContainText('人数较多')
      await answer(employee, '确定')
    })
    // Choices from lists travel as keys, several of them joined by commas, and some bring their
    // names along. The typed number of people stays a string, while the capacity, which nobody
    // typed, is a number. The day is the one the picker proposed, so only its shape can be
    // checked.
    expect(body.bizData.form_event).toMatchObject({
      topic: '春季登山',
      place: 'indoor',
      activity: 'workshop',
      diets: 'halal,vegetarian',
      people: '120',
      budget: '1234567',
      day: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00:00\.0$/),
      begins: '08:30',
      venue: 'V120',
      venueName: '杨浦湖畔营地',
      capacity: 100,
      host: 'E1001',
      helpers: 'E1011',
      helperNames: '蒋欣怡',
      guests: 'E1002',
      unit: 'rd-srv',
      unitName: '平台组',
      roleName: '司机',
      meal: true,
    })
    await answer(employee, '查看详情')
    for (const text of ['手工坊', '杨浦湖畔营地', '蒋欣怡', '平台组', '司机'])
      await expect(onTop(employee).getByText(text, { exact: true })).toBeVisible()
  })

  await test.step('the last step asks for an opinion, and where it goes back to', async () => {
    await openAs(manager, 'manager', '/pages/myApproval/myApproval')
    // Here the manager agrees on the card itself, without opening the application. The first
    // answer confirms, the second closes the result.
    await card(manager, '春季登山').getByRole('button', { name: '同意' }).tap()
    await answer(manager, '确定')
    await answer(manager, '确定')
    await openAs(second, 'second', '/pages/myApproval/myApproval')
    await card(second, '春季登山').getByText('林晓雨').tap()
    await button(second, '同意').tap()
    await expect(dialog(second)).toContainText('请填写审批意见')
    await answer(second, '确定')
    await button(second, '更多').tap()
    await second.getByRole('menuitem', { name: '退回' }).tap()
    await dialog(second).getByText('直属上级审批').tap()
    await dialog(second).getByRole('textbox').fill('预算太高')
    // Three confirmations follow one another: this one closes the choice of step and opinion, the
    // next sends the request, and the last closes the result. Only the second may be in the
    // callback.
    await answer(second, '确定')
    const body = await sent(second, 'frmDesignWorkflow/rebut', () => answer(second, '确定'))
    expect(body).toMatchObject({ taskDefKey: 'leader', wfTaskComment: '预算太高', bizData: { form_event: { budget: '1234567' } } })
    await answer(second, '确定')
  })
})

test('nothing is done with a form whose values did not arrive', async ({ page }) => {
  await openAs(page, 'manager')
  // The record is written by hand because openForm waits for the submit button, which doesn't come
  // while loading is refused.
  await page.evaluate(record => localStorage.diyPage = JSON.stringify(record), { label: '访客登记', processDefinitionKey: 'visitor' })

  await test.step('a new application', async () => {
    await refuse(page, '**/queryApplyLoad', 'server_error')
    await page.goto('/#/pages/diyPage/diyPage')
    const retry = button(page, '没有加载成功，点按重试')
    await expect(retry).toBeVisible()
    // Without the loaded values there must be nothing to save, or a draft could overwrite them
    // with blanks.
    await expect(button(page, '存草稿')).toHaveCount(0)
    await page.unroute('**/queryApplyLoad')
    await retry.tap()
    await field(page, '访客姓名').fill('王一')
    await refuse(page, '**/tempDeposit', 'forms_incomplete')
    await button(page, '存草稿').tap()
    await expect(dialog(page)).toContainText('还有必填项没有填写')
    await answer(page, '返回')
    await page.unroute('**/tempDeposit')
    await button(page, '存草稿').tap()
    await answer(page, '确定')
  })

  await test.step('what was submitted is not there to be sent again', async () => {
    await page.goto('/#/pages/diyPage/diyPage')
    // The form is opened anew and shows the name from the draft.
    await expect(field(page, '访客姓名')).toHaveValue('王一')
    await expect(onTop(page).getByRole('tab')).toHaveText(['申请', '审批'])
    await send(page, '提交')
    await expect(page.getByText('手机号: 请填写')).toBeVisible()
    // A number that can't be read as one stays as typed when the field is left. The valid one is
    // later sent as a number, and the fields are spread over two tables in the body.
    await field(page, '手机号').fill('021-6688')
    await field(page, '访客姓名').focus()
    await expect(field(page, '手机号')).toHaveValue('021-6688')
    await field(page, '手机号').fill('13800138000')
    await pick(page, '来访日期')
    const body = await sent(page, 'frmDesignWorkflow/submit', () => send(page, '提交'))
    expect(body.bizData).toMatchObject({ visit: { day: expect.any(String) }, visit_guest: { guest: '王一', phone: 13800138000 } })
    await answer(page, '查看详情')
    await expect(onTop(page).getByText('王一')).toBeVisible()
    await page.goBack()
    await expect(field(page, '访客姓名')).toHaveValue('')
  })

  await test.step('an application that is changed', async () => {
    // Going to another hash keeps the document; the reload makes the app start afresh, so the view
    // has to fetch the application.
    await page.reload()
    await page.goto('/#/pages/diyPage/myapplyView')
    await button(page, '修改').tap()
    await field(page, '访客姓名').fill('王二')
    // Leaving the editing loads the application again. With that refused, neither the discarded
    // name nor the recall button may be offered; after the retry the stored name is back.
    await refuse(page, '**/queryMyapplyLoad', 'server_error')
    await button(page, '返回').last().tap()
    await expect(button(page, '没有加载成功，点按重试')).toBeVisible()
    await expect(button(page, '撤回')).toBeHidden()
    await page.unroute('**/queryMyapplyLoad')
    await button(page, '没有加载成功，点按重试').tap()
    await expect(onTop(page).getByText('王一')).toBeVisible()
    await button(page, '修改').tap()
    await field(page, '访客姓名').fill('')
    await send(page, '提交')
    await expect(page.getByText('访客姓名: 请填写')).toBeVisible()
    await button(page, '返回').last().tap()
    // The emptied name was never accepted, so the recall has to carry the stored one.
    const body = await sent(page, 'frmDesignWorkflow/recall', () => send(page, '撤回'))
    expect(body.bizData.visit_guest.guest).toBe('王一')
  })
})

test('the lists grow to their end, and a batch tells every refusal', async ({ page }) => {
  await openAs(page, 'employee')
  await openForm(page, 'equipment', '设备领用')
  const lastYear = String(new Date().getFullYear() - 1)
  const rows = onTop(page).getByRole('button', { name: /27 寸显示器/ })
  await tab(page, '我的申请').tap()
  await tab(page, '已结束').tap()
  await button(page, lastYear).tap()
  // Each tap adds up to five rows: 5, 10 and then 12, when the button disappears. Waiting for the
  // count first keeps a tap from coming before the rows of the last one.
  for (const count of [5, 10]) {
    await expect(rows).toHaveCount(count)
    await button(page, '加载更多').tap()
  }
  await expect(rows).toHaveCount(12)
  await expect(button(page, '加载更多')).toHaveCount(0)
  await expect(rows.first()).toContainText('由 陈志远 处理')

  await openAs(page, 'manager')
  await openForm(page, 'equipment', '设备领用')
  await tab(page, '审批').last().tap()
  await tab(page, '已审批').tap()
  // This list has no button to tap: bringing its last card into view fetches the next ten.
  for (const count of [10, 20]) {
    await expect(onTop(page).locator('article')).toHaveCount(count)
    await onTop(page).locator('article').last().scrollIntoViewIfNeeded()
  }
  await tab(page, '待审批').tap()
  await button(page, '批量审批').tap()
  await onTop(page).getByRole('checkbox', { name: '吴俊杰' }).tap()
  await onTop(page).getByRole('checkbox', { name: '郑思涵' }).tap()
  // The last answer is no refusal, and still the user hears of the one before.
  let calls = 0
  // calls++ yields 0 for the first request, which is refused, and 1 for the second, which
  // succeeds. Two calls in the end mean one for each ticked item, with the batch going on after a
  // refusal.
  await page.route('**/frmDesignWorkflow/reject', route => route.fulfill({ json: calls++ ? { code: 200, message: 'rejected' } : { code: 10000, message: 'workflow_already-handled' } }))
  await send(page, '驳回')
  await expect(dialog(page)).toContainText('这条待办已处理')
  expect(calls).toBe(2)
})
