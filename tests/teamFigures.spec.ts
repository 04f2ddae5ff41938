/*
 * Tests the team's monthly figures: overtime, missed cards, trips, balances and errands. Most
 * tests set the browser's clock to last month before the app opens. Queries are collected from the
 * requests, so a test can tell how often a view asked and for what. The recurring question is
 * which choice survives which step: a search across tabs and months, a fold across a visit to the
 * details.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs } from './app'

/** Opens a view in the last month, of which all samples are past. */
async function openLastMonth(page: Page, path: string): Promise<void> {
  // In January the month becomes -1, which Date turns into December of the year before. The 15th
  // exists in every month, so the day never runs over into the next one.
  const now = new Date()
  // Has to come before the app opens, since views take their first month from the clock.
  await page.clock.setFixedTime(new Date(now.getFullYear(), now.getMonth() - 1, 15, 10))
  await openAs(page, 'manager', path)
}

/** The queries that a call was sent with. */
function queriesOf(page: Page, call: string): URLSearchParams[] {
  // The list is handed out empty and grows with each request, so call this before the page opens
  // or the first query is missed.
  const queries: URLSearchParams[] = []
  page.on('request', (request) => {
    const url = new URL(request.url())
    // The slash keeps a call whose name merely ends the same from being counted.
    if (url.pathname.endsWith(`/${call}`))
      queries.push(url.searchParams)
  })
  return queries
}

async function pickThisMonth(page: Page): Promise<void> {
  // This is the clock of the test, not the fixed one in the page, so it gives the real month. The
  // rows are then named like "2026年" and "01月".
  const now = new Date()
  await page.locator('h1 button').filter({ visible: true }).tap()
  const wheels = page.locator('.van-picker').filter({ visible: true })
  // From December to January the wheel turns too far for a finger.
  for (const row of [`${now.getFullYear()}年`, `${String(now.getMonth() + 1).padStart(2, '0')}月`])
    await wheels.getByText(row, { exact: true }).evaluate((row: HTMLElement) => row.click())
  await wheels.getByText('确定').tap()
}

test('overtime: a search waits for the last tap and stays in force; the chart follows the month', async ({ page }) => {
  const lists = ['getMyTeamOtInfo', 'getLeaveEmployeeStatistics'].map(call => queriesOf(page, call))
  const charts = queriesOf(page, 'getMyTeamLeaveChart')
  await openLastMonth(page, '/pages/teamOt/teamOt')
  const top = onTop(page)
  await expect(top.getByText('丁一鸣').first()).toBeVisible()

  await top.getByRole('button', { name: '搜索' }).tap()
  await top.getByPlaceholder('搜索姓名').fill('侯磊')
  await page.keyboard.press('Enter')
  await expect(top.getByText('丁一鸣')).toHaveCount(0)
  // A second Enter with the same text must not ask again: each list may have exactly two queries,
  // one empty and one with the name.
  await page.keyboard.press('Enter')
  await expect(top.getByText('侯磊').first()).toBeVisible()
  expect(lists.map(queries => queries.map(query => query.get('filterColumn')))).toEqual([['', '侯磊'], ['', '侯磊']])

  await top.getByRole('tab', { name: '图表' }).tap()
  await expect(top.locator('svg').getByText('总时数')).toBeVisible()
  await expect(top.getByPlaceholder('搜索姓名')).toBeHidden()
  await pickThisMonth(page)
  // The chart's request goes out some time after the tap, so the count is polled. The first query
  // belongs to last month, the second to this one.
  await expect.poll(() => charts.length).toBe(2)
  expect(charts[0].get('month')).not.toBe(charts[1].get('month'))
  await top.getByRole('tab', { name: '时数统计' }).tap()
  await expect(top.getByText('侯磊')).toBeVisible()
  // The name typed before the chart and the change of month must still filter the list.
  await expect(top.getByText('丁一鸣')).toHaveCount(0)
})

for (const { view, path, key, person, lines } of [
  { view: 'missed cards', path: '/pages/teamCardmakeup/teamCardmakeup', key: 'sign-info', person: '4次', lines: ['钱程 的补签明细', '共补签 4次', '夜间值守到岗'] },
  { view: 'trips', path: '/pages/teamTravel/teamTravel', key: 'team-travel-details', person: '丁一鸣', lines: ['丁一鸣 的出差明细', '本月出差 2次', '海州'] },
]) {
  test(`${view}: somebody's records open for the month on screen, and leave nothing behind`, async ({ page }) => {
    await openLastMonth(page, path)
    const figures = onTop(page)
    // Folds the first open group, so that a name in it disappears. The same name must still be
    // hidden after the visit to the details.
    await figures.getByRole('button', { expanded: true }).first().tap()
    await expect(figures.getByText('林晓雨')).toBeHidden()

    await figures.getByRole('button', { name: person }).tap()
    for (const line of lines)
      await expect(onTop(page).getByText(line).first()).toBeVisible()
    // An entry must exist at this point, since the check does not accept null, and it may not hold
    // an employee number such as E1057.
    expect(await page.evaluate(key => localStorage.getItem(key), key)).not.toContain('E10')

    await page.goBack()
    await expect(figures.getByRole('button', { name: person })).toBeVisible()
    await expect(figures.getByText('林晓雨')).toBeHidden()
    expect(await page.evaluate(key => localStorage.getItem(key), key)).toBeNull()
  })
}

test('balances: another department is filtered by the text that stands in the box', async ({ page }) => {
  await openAs(page, 'manager', '/pages/teamBalance/teamBalance')
  const top = onTop(page)
  await expect(top.getByText('林晓雨')).toBeVisible()
  // The text is typed but not sent with Enter. Choosing another department has to take it along,
  // which leaves one person and not the other.
  await top.getByPlaceholder('搜索').fill('丁')
  await top.getByRole('button', { name: '移动组' }).tap()
  await page.getByText('客户支持组').tap()
  await page.getByText('确定').filter({ visible: true }).tap()
  await expect(top.getByText('丁一鸣')).toBeVisible()
  await expect(top.getByText('顾盼')).toHaveCount(0)
})

test('balances: without a department there is nothing to show, and nothing is asked', async ({ page }) => {
  // Listens from before the start, so an empty list means that no balance was asked for since the
  // app opened.
  const balances = queriesOf(page, 'getMyTeamLeaveBalance')
  await openAs(page, 'employee', '/pages/teamBalance/teamBalance')
  await expect(onTop(page).getByText('暂无数据')).toBeVisible()
  expect(balances).toEqual([])
})

test('errands: the counts follow the tab, and never the search', async ({ page }) => {
  await openLastMonth(page, '/pages/teamOut/teamOut')
  const top = onTop(page)
  const counts = top.locator('dl')
  // The same button opens and closes the counts, so each call reverses the last one.
  const toggleCounts = () => top.getByRole('button', { name: '团队统计' }).tap()
  await toggleCounts()
  await expect(counts).toContainText(/公出人数\d+ 人/)
  // Kept as the browser lays it out and later compared in the same way; the plain text content
  // could differ in its line breaks.
  const applicants = await counts.innerText()
  await toggleCounts()

  await top.getByRole('button', { name: '搜索' }).tap()
  await top.getByPlaceholder('搜索').fill('孟瑶')
  await page.keyboard.press('Enter')
  await expect(top.getByText('雷鸣')).toHaveCount(0)
  await toggleCounts()
  await expect(counts).toHaveText(applicants, { useInnerText: true })

  await top.getByRole('tab', { name: '外勤打卡' }).tap()
  // The search still leaves only one person in the list, so a count of two or more shows that the
  // search does not narrow it.
  await expect(counts).toContainText(/外勤打卡人数[2-9] 人/)
  await expect(top.getByText('孟瑶')).toBeVisible()
  await expect(top.getByText('雷鸣')).toHaveCount(0)
})
