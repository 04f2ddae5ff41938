/*
 * Tests the exam list, the taking of an exam and the course library. The exam test is one story:
 * answers are entered, kept through a refused save and a visit to another page, stored as a draft,
 * handed in and read again as a result. Request bodies and counts of requests are checked beside
 * the screen, because much of what matters here, such as not loading a paper twice, cannot be seen
 * there. The list and the courses are tested on their own, with staged refusals showing that a
 * failed step can be repeated.
 */
import { expect, test } from '@playwright/test'
import { onTop, openAs } from './app'
import { answer, button, card, dialog, refuse } from './requestPages'

const TASKS = '/pages/mytextTask/mytesttask'
const PAPER = '**/trEmExamination/findExamInfo**'
const SUBMIT = '**/trEmExamination/submitExam'

test('an exam is taken in two goes, handed in and looked up', async ({ page }) => {
  const question = (text: string) => card(page, text)
  const option = (text: string) => onTop(page).locator('.van-radio, .van-checkbox').filter({ hasText: text })
  await openAs(page, 'employee', TASKS)

  await test.step('a refused draft keeps every answer', async () => {
    await card(page, '年度信息安全考试').getByRole('button', { name: '继续答题' }).tap()
    await expect(option('C. 不点击')).toHaveClass(/chosen/)
    // A tap on a chosen option takes it off again. Both options were chosen in the stored draft,
    // so 1 goes, 10 goes, and 1 is added anew behind the rest. Taking off 1 must leave 12 alone,
    // although its text begins with the same digit.
    await option('1. 身份证号').tap()
    await option('10. 手机号码').tap()
    await option('1. 身份证号').tap()
    await question('您希望公司').getByRole('textbox').fill('多做演练\n少发邮件')

    await refuse(page, SUBMIT, 'test-task_closed;server_error')
    await button(page, '存草稿').tap()
    await expect(dialog(page).locator('.dialog-text')).toHaveText(/答题时间\s+服务器出错/)
    await answer(page, '返回')
    await page.unroute(SUBMIT)
  })

  await test.step('what is not saved outlives another page on top', async () => {
    // Counted from here on, so the loading that opened the exam is not included. Zero at the end
    // means the answers came from the running app and not from the server.
    let loads = 0
    await page.route(PAPER, (route) => {
      loads += 1
      return route.continue()
    })
    // Setting the hash changes the page inside the running app and adds a step to the history, so
    // `goBack` returns to the exam. Loading the document anew would lose the unsaved answers.
    await page.evaluate(() => location.hash = '/pages/personalInfo/aboutus')
    await expect(onTop(page)).toHaveAttribute('data-page', '/pages/personalInfo/aboutus')
    await page.goBack()
    await expect(question('您希望公司').getByRole('textbox')).toHaveValue('多做演练\n少发邮件')
    expect(loads).toBe(0)
  })

  await test.step('a draft sends every question twice, and is there the next time', async () => {
    const sent = page.waitForRequest(SUBMIT)
    await button(page, '存草稿').tap()
    const { answersList, dimensions, examStarttime, temporaryFlag } = (await sent).postDataJSON()
    // The answers go out once as a flat list and once grouped by dimension. Flattening the groups
    // must give the same list in the same order, so neither copy may lag behind the other.
    expect(answersList).toEqual(dimensions.flatMap(({ details }: { details: object[] }) => details))
    // "1" and "10" were saved before: both went, and "1" came back at the end.
    expect(answersList[4].empAnswers).toBe('3,5,8,12,1')
    // Month, day and hour carry no leading zero, minutes and seconds do: 2030-5-7 9:05:00 fits,
    // 2030-05-07 09:05:00 does not.
    expect([temporaryFlag, examStarttime]).toEqual([true, expect.stringMatching(/^\d{4}-[1-9]\d?-[1-9]\d? (?:\d|1\d|2[0-3]):\d\d:\d\d$/)])
    await expect(page.getByText('已保存')).toBeVisible()
    await card(page, '年度信息安全考试').getByRole('button', { name: '继续答题' }).tap()
    await expect(question('您希望公司').getByRole('textbox')).toHaveValue('多做演练\n少发邮件')
    await expect(option('1. 身份证号')).toHaveClass(/chosen/)
    await expect(option('10. 手机号码')).not.toHaveClass(/chosen/)
  })

  await test.step('the question before the end counts the text just typed', async () => {
    await question('请举一个').getByRole('textbox').fill('')
    await question('您希望公司').getByRole('textbox').fill('')
    // The tap follows directly on the typing. With both texts emptied 5 of 11 questions count as
    // answered, and with one filled again 6, so the number must come from the current text and not
    // from the last saved state.
    await button(page, '交卷').tap()
    await expect(dialog(page)).toContainText('(5/11)')
    await answer(page, '取消')
    await question('请举一个').getByRole('textbox').fill('陌生邮件')
    await button(page, '交卷').tap()
    await expect(dialog(page)).toContainText('(6/11)')
    // Unanswered questions do not stop the exam from being handed in; the count is there to warn.
    await answer(page, '确定')
    await expect(card(page, '年度信息安全考试')).toContainText('未通过')
  })

  await test.step('the result shows mistakes alone, also after it has been loaded again', async () => {
    await card(page, '年度信息安全考试').getByRole('button', { name: '查看结果' }).tap()
    await expect(question('离开座位去开会')).toContainText('您的答案：B')
    await onTop(page).getByRole('checkbox', { name: '只看错题' }).tap()
    // This question was answered correctly, so it goes when mistakes alone are shown. The other
    // one stays and serves as proof that the list is not just empty.
    await expect(question('离开座位去开会')).toHaveCount(0)
    await expect(question('请举一个')).toContainText('陌生邮件')
    // Unlike the exam under way, a result is fetched again on return. Waiting for that answer
    // makes the last check about the fresh data, to which the filter must still apply.
    const loaded = page.waitForResponse(PAPER)
    await page.evaluate(() => location.hash = '/pages/personalInfo/aboutus')
    await expect(onTop(page)).toHaveAttribute('data-page', '/pages/personalInfo/aboutus')
    await page.goBack()
    await loaded
    await expect(question('请举一个')).toBeVisible()
    await expect(question('离开座位去开会')).toHaveCount(0)
  })
})

test('exams are searched while typing and filtered from the title bar', async ({ page }) => {
  const asked: string[] = []
  await page.route('**/trEmExamination/findList**', async (route) => {
    const { searchParams } = new URL(route.request().url())
    // Notes each request as search, status and page. `join` writes null as an empty string, so a
    // parameter that was not sent and one sent empty look alike: the first request reads `||1`.
    asked.push(['searchValue', 'exStatus', 'page'].map(name => searchParams.get(name)).join('|'))
    await route.continue()
  })
  await openAs(page, 'manager', TASKS)
  await expect(onTop(page).locator('article')).toHaveCount(10)
  // The letters come 30 ms apart, and the list below shows a single request for the whole word. A
  // request per letter would add entries such as `s||1`.
  await onTop(page).getByRole('searchbox').pressSequentially('safety', { delay: 30 })
  await expect(onTop(page)).toContainText('暂无数据')
  expect(asked).toEqual(['||1', 'safety||1'])

  await onTop(page).getByRole('searchbox').fill('消防')
  await expect(card(page, '本季度消防')).toBeVisible()
  await button(page, '更多').tap()
  await page.getByRole('menuitemradio', { name: '已结束' }).tap()
  await expect(card(page, '本季度消防')).toHaveCount(0)
  await expect(onTop(page).locator('article').first()).toContainText('季度消防安全考试')
  // The first two entries were checked above. Adding the filter keeps the search word and asks for
  // page 1.
  expect(asked.slice(2)).toEqual(['消防||1', '消防|end|1'])

  // The open menu takes the step back.
  await button(page, '更多').tap()
  // With the menu open, the back button closes the menu and nothing else, so the app stays on the
  // same page.
  await button(page, '返回 Back').tap()
  await expect(page.getByRole('menuitemradio')).toHaveCount(0)
  await expect(onTop(page)).toHaveAttribute('data-page', TASKS)
})

test('courses open in the way of their kind and count as read', async ({ page }) => {
  const course = (name: string) => onTop(page).getByRole('button', { name })
  const AFFIRM = '**/bizTrainCourse/affirm'
  await openAs(page, 'employee')
  await page.goto('/#/pages/trainingCourseware/trainingCourseware')
  await expect(onTop(page).getByRole('heading', { level: 1 })).toHaveText('新人起步')

  await test.step('a video plays from any place, and asks whether it was watched', async () => {
    await course('消防警报响起时').tap()
    const video = page.locator('video')
    // The duration is not a number until the browser has read the video's metadata, hence the
    // polling.
    await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.duration)).toBe(8)
    // Jumps ahead without playing. The position holds only if the browser can seek in what the
    // server delivers, so it is read back.
    await video.evaluate((element: HTMLVideoElement) => element.currentTime = 5)
    await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBe(5)
    await button(page, '确定').tap()
    await expect(page.getByText('请先勾选')).toBeVisible()
    await page.getByRole('checkbox', { name: '我已看完视频' }).tap()

    // A refused confirmation leaves the video and the tick in place, so the same button works once
    // the refusal is lifted.
    await refuse(page, AFFIRM, 'trainingCourseware_not-found')
    await button(page, '确定').tap()
    await expect(dialog(page)).toContainText('没有找到这份课件')
    await answer(page, '返回')
    await page.unroute(AFFIRM)
    await button(page, '确定').tap()
    await expect(dialog(page)).toContainText('已确认')
    await answer(page, '确定')
    await expect(video).toHaveCount(0)
    await expect(course('消防警报响起时')).toHaveClass(/read/)
  })

  await test.step('any other file is confirmed before it is downloaded', async () => {
    await course('沟通练习').tap()
    await refuse(page, AFFIRM, 'trainingCourseware_not-found')
    await answer(page, '确定')
    await expect(dialog(page)).toContainText('没有找到这份课件')
    await answer(page, '返回')
    await page.unroute(AFFIRM)

    // Now the confirmation succeeds and the file itself fails. The dialog has to stay open for
    // this too, because the next tap on it is what fetches the file.
    await page.route('**/filemanage/download**', route => route.fulfill({ status: 404 }))
    await answer(page, '确定')
    await expect(page.getByText('打开失败')).toBeVisible()
    await page.unroute('**/filemanage/download**')
    const download = page.waitForEvent('download')
    await answer(page, '确定')
    expect((await download).suggestedFilename()).toBe('沟通练习.docx')
    await expect(dialog(page)).toHaveCount(0)
  })

  await test.step('a picture counts when it is tapped', async () => {
    // For a picture there is no question to answer: the tap that opens it also sends the
    // confirmation, marked with `acknowledged: 0`.
    const sent = page.waitForRequest(AFFIRM)
    await course('六楼疏散路线图').tap()
    expect((await sent).postDataJSON()).toMatchObject({ acknowledged: 0, attachmentType: 'JPG' })
    await expect(page.locator('.van-image-preview img')).toBeVisible()
    await page.goBack()
    await expect(course('六楼疏散路线图')).toHaveClass(/read/)
  })

  await test.step('another category is found in the tree', async () => {
    const mark = (name: string) => onTop(page).locator('.tree-row').filter({ hasText: name }).getByRole('button', { name: '展开或收起' })
    await button(page, '目录').tap()
    await mark('安全(').tap()
    // The first tap folds the branch and hides its child, the second opens it again, so one mark
    // does both.
    await mark('消防(').tap()
    await expect(button(page, '疏散演练(1)')).toHaveCount(0)
    await mark('消防(').tap()
    await expect(button(page, '疏散演练(1)')).toBeVisible()
    await button(page, '信息安全(2)').tap()
    await expect(onTop(page).getByRole('heading', { level: 1 })).toHaveText('信息安全')
    await expect(course('识别钓鱼邮件')).toBeVisible()
    // Choosing a category adds no step to the history: one step back leaves the courses for the
    // start page. Nothing may then be left in storage under `trainingInfo`.
    await page.goBack()
    await expect(onTop(page)).toHaveAttribute('data-page', '/pages/index/index')
    expect(await page.evaluate(() => localStorage.trainingInfo)).toBeUndefined()
  })
})
