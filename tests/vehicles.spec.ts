/*
 * Drives the gate's car list on a small phone screen: it grows by scrolling, takes an exit, sorts
 * by plate and meets a server that disagrees with it. Locators are evaluated at each use, so one
 * can be kept while rows change under it. The first test is one story whose order matters, since
 * sorting sets the list back to 15 rows.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs, scrollToEnd } from './app'

const rows = (page: Page) => onTop(page).locator('li')
const sortButton = (page: Page) => onTop(page).getByRole('button', { name: '车牌号' })
const dialog = (page: Page) => page.getByRole('dialog')

test('the gate registers cars from a list that grows and is sorted', async ({ page }) => {
  // The first cars fill more than the screen.
  await page.setViewportSize({ width: 390, height: 568 })
  await openAs(page, 'employee', '/pages/carEntryExit/carEntryExit')
  await expect(rows(page)).toHaveCount(15)
  const first = await rows(page).allInnerTexts()
  await scrollToEnd(page)
  await expect(rows(page)).toHaveCount(30)
  await scrollToEnd(page)
  await expect(rows(page)).toHaveCount(40)

  // A car goes out, and the list stays whole and where it was.
  const car = rows(page).filter({ hasText: '出库' }).last()
  const plate = /\S+/.exec(await car.innerText())![0]
  // Finds the row by its plate, because the 出库 label that picked the car turns into 入库 once the
  // exit is registered.
  const register = () => rows(page).filter({ hasText: plate }).getByRole('button').tap()
  const posted: Record<string, string>[] = []
  // Collects from before the cancelled attempt, so the single entry expected below also proves
  // that cancelling sends nothing.
  page.on('request', request => request.url().endsWith('/entryExit') && posted.push(request.postDataJSON()))
  await register()
  await dialog(page).getByRole('button', { name: '取消' }).tap()
  await register()
  await expect(dialog(page)).toContainText('确认该车辆现在出库')
  await dialog(page).getByRole('button', { name: '确定' }).tap()
  await expect(dialog(page)).toContainText('登记成功')
  await dialog(page).getByRole('button').tap()
  await expect(rows(page).filter({ hasText: plate })).toContainText('入库')
  await expect(rows(page)).toHaveCount(40)
  // Month and day carry no leading zero but the time does: 2025-3-7 08:05:09 fits, 2025-03-07
  // 08:05:09 does not.
  expect(posted).toEqual([{
    licensePlateNumber: plate,
    entryExitTime: expect.stringMatching(/^\d{4}-[1-9]\d?-[1-9]\d? \d\d:\d\d:\d\d$/),
    employeeNo: 'E1001',
    type: 'exit',
  }])

  await sortButton(page).tap()
  await expect(rows(page)).toHaveCount(15)
  const sorted = await rows(page).allInnerTexts()
  expect(sorted).toEqual(sorted.toSorted())
  expect(sorted).not.toEqual(first)
  await sortButton(page).tap()
  await expect(rows(page).first()).toHaveText(first[0])
})

test('a car that somebody else has registered is refused, and one in repair stays where it is', async ({ page }) => {
  // Only the list's answer is altered. The page offers an entry for the first car, and the server,
  // which still has it inside, refuses.
  await page.route('**/employeeEntryExit?*', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data[0].vehicleStatus = 'exit'
    answer.data[1].vehicleStatus = 'repair'
    await route.fulfill({ json: answer })
  })
  await openAs(page, 'employee', '/pages/carEntryExit/carEntryExit')
  await rows(page).nth(1).getByRole('button').tap()
  await expect(dialog(page)).toHaveCount(0)
  await rows(page).nth(0).getByRole('button').tap()
  await dialog(page).getByRole('button', { name: '确定' }).tap()
  await expect(dialog(page)).toContainText(/该车辆已在库内\s+请刷新列表后再试/)
})
