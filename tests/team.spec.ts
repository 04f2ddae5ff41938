/*
 * Checks the manager's views of the team: the hub with its rights, schedules, attendance, and
 * members as a list and a tree. Several tests record the requests as they leave, to prove which
 * questions the server gets and which it is spared. Others read the browser's storage, where a
 * view leaves a record for the next one and must remove it on the way back.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs, scrollToEnd } from './app'
import { button, tab } from './requestPages'

const people = (page: Page) => onTop(page).locator('.person')
/**
 * Gives null for a missing key, which is how the tests tell that an entry was removed.
 */
const stored = (page: Page, key: string) => page.evaluate(key => localStorage.getItem(key), key)

async function search(page: Page, text: string): Promise<void> {
  await onTop(page).getByRole('searchbox').fill(text)
  await onTop(page).getByRole('searchbox').press('Enter')
}

/** Turns the wheels of the picker one row back, as "2026-12" or "2026-12-25" says. */
async function pickBefore(page: Page, wheel: number): Promise<void> {
  // The wheel is counted from zero among the visible columns, so pickers that are in the document
  // but hidden do not shift the count.
  const column = page.locator('.van-picker-column').filter({ visible: true }).nth(wheel)
  // The first row has nothing before it, so the next one is taken: from January at the top the
  // wheel goes to February. The value changes either way.
  await column.locator('.van-picker-column__item--selected').evaluate((row: HTMLElement) => (row.previousElementSibling as HTMLElement ?? row.nextElementSibling).click())
  await page.getByRole('button', { name: '确定' }).filter({ visible: true }).tap()
}

test('the hub shows what the role may see, also after a reload', async ({ page }) => {
  await page.route('**/findMbMenuButton**', async (route) => {
    // Holds the rights back for a moment, so the hub must also come out right when they arrive
    // after the page is opened.
    await new Promise(resolve => setTimeout(resolve, 400))
    await route.continue()
  })
  const cards = onTop(page).locator('nav button')
  await openAs(page, 'manager', '/pages/myteam/myteam')
  await expect(cards).toHaveCount(9)
  await openAs(page, 'second', '/pages/myteam/myteam')
  // A list of patterns fixes the number and the order of the cards, so a sixth card would fail.
  await expect(cards).toHaveText([/团队成员/, /团队休假/, /团队考勤/, /团队排班/, /团队假期结余/])
  await openAs(page, 'employee', '/pages/myteam/myteam')
  await expect(onTop(page)).toContainText('您还没有查看团队的权限')
})

test('schedules follow the month and the last search', async ({ page }) => {
  const asked: string[] = []
  // Keeps the search text of each call in the order sent; the first, without a search, gives an
  // empty string.
  page.on('request', request => request.url().includes('findAppShiftList') && asked.push(new URL(request.url()).searchParams.get('content')!))
  await openAs(page, 'manager', '/pages/teamScheduling/teamScheduling')
  const days = onTop(page).locator('section')
  // The list begins with the last day of the month, whichever length the month has.
  await expect(days.first()).toContainText(/-(28|29|30|31) /)
  await days.first().getByRole('button').tap()
  await expect(days.first().locator('.person')).toHaveCount(0)

  await search(page, '林')
  // One character empties the list without a call to the server: the record below holds only the
  // empty text and the full name.
  await expect(days).toHaveCount(0)
  await search(page, '白露')
  await expect(days.first().locator('.person')).toHaveCount(1)
  expect(asked).toEqual(['', '白露'])

  // The heading starts with the date, so seven characters give year and month, such as "2026-12"
  // from "2026-12-31".
  const shownMonth = (await days.first().locator('h2').innerText()).slice(0, 7)
  await onTop(page).locator('h1 button').tap()
  await pickBefore(page, 1)
  await expect(days.first()).not.toContainText(shownMonth)
  // The search must outlive the change of month, or this first day would show other people.
  await expect(days.first()).toContainText('白露')
})

test('attendance leads from a status and a filter to somebody’s day', async ({ page }) => {
  await openAs(page, 'manager', '/pages/teamAttendance/teamAttendance')
  await expect(onTop(page).locator('.chart svg')).toContainText('实到/应到')

  await test.step('a status has its list, which folds', async () => {
    await onTop(page).getByRole('button', { name: '休假' }).tap()
    await expect(page.getByRole('heading', { name: '休假明细' })).toBeVisible()
    await expect(people(page)).toContainText(['丁一鸣'])
    await button(page, /人数/).tap()
    await expect(people(page)).toHaveCount(0)
    // A folded list still tells its count.
    await expect(button(page, /人数：1 人/)).toBeVisible()
    await button(page, /人数/).tap()
    await people(page).first().tap()
    await expect(page.getByRole('heading', { name: '丁一鸣的考勤详情' })).toBeVisible()
    await expect(onTop(page).locator('.card', { hasText: '休假申请' })).toContainText('已通过')
    await page.goBack()
    await expect(people(page)).toHaveCount(1)
    await page.goBack()
    await expect(onTop(page).locator('.chart svg')).toBeVisible()
    // Both views have been left by now, and neither may leave its record behind.
    expect([await stored(page, 'attendance-list'), await stored(page, 'attendance-details')]).toEqual([null, null])
  })

  await tab(page, '员工').tap()
  // Listens before the taps and passes over the call with a single status. The query names late
  // arrivals first although they are tapped second, and its comma is not encoded.
  const asked = page.waitForRequest(/status=isNotLateArrivals,isNotGoOut/)
  await button(page, '公出').tap()
  await button(page, '迟到').tap()
  await asked
  // Later in the day somebody else may be late, too.
  await expect(people(page)).toContainText(['顾盼', '钱程'])
  await people(page).filter({ hasText: '顾盼' }).tap()
  await expect(page.getByRole('heading', { name: '顾盼的考勤详情' })).toBeVisible()
  await page.goBack()
  await expect(button(page, '公出')).toHaveAttribute('aria-pressed', 'true')

  await test.step('the counts are those of the day in the header', async () => {
    // From here the counts cannot be fetched again. The 18 are already loaded; after the change of
    // day they must vanish rather than stand under the wrong date.
    await page.route('**/findByStatus**', route => route.fulfill({ json: { code: 500, message: 'server_error' } }))
    await button(page, '团队统计').tap()
    await expect(onTop(page).locator('dl')).toContainText('18 人')
    await onTop(page).locator('h1 button').tap()
    await pickBefore(page, 0)
    await expect(onTop(page).locator('dl')).not.toContainText(/\d/)
  })
})

test('members are listed page by page, and stand in a tree', async ({ page }) => {
  const pages: (string | null)[] = []
  page.on('request', request => request.url().includes('getMyTeam?') && pages.push(new URL(request.url()).searchParams.get('page')))
  await openAs(page, 'second', '/pages/teameminfo/teameminfo')
  // Fifteen to a page and one left over make 31 people on three pages. The scroll after the last
  // count must not ask for a fourth.
  for (const count of [15, 30, 31]) {
    await expect(people(page)).toHaveCount(count)
    await scrollToEnd(page)
  }
  await expect(onTop(page)).toContainText('没有更多了')
  expect(pages).toEqual(['1', '2', '3'])

  await button(page, '搜索').tap()
  await search(page, '白露')
  await expect(people(page)).toHaveCount(1)
  await expect(onTop(page)).toContainText('合计1 人')

  await tab(page, '组织结构图').tap()
  const node = (name: string) => onTop(page).locator('.node', { hasText: name })
  const open = (name: string) => node(name).getByRole('button', { name: '展开或收起下属' }).tap()
  // A subordinate is in the tree only once everyone above is open, so the order of these two
  // matters.
  await open('陈志远')
  await open('白露')
  await onTop(page).getByRole('switch').first().tap()
  await expect(node('白露').locator('.number')).toHaveCount(0)
  await node('钱程').getByRole('button').last().tap()
  await expect(onTop(page).locator('dl')).toContainText('E1057')
  // The details are handed over through storage, and the way back has to clear the entry.
  expect(JSON.parse((await stored(page, 'teamemployeeInfo'))!)).toMatchObject({ employeeNo: 'E1057' })

  await button(page, '返回').tap()
  await expect(node('白露')).toHaveCount(0)
  // The tree is folded again by now, and the record is gone.
  expect(await stored(page, 'teamemployeeInfo')).toBeNull()
})
