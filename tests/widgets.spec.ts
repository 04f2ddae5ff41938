/*
 * Tries single widgets on host pages that openPiece loads, away from the rest of the app. A test
 * taps a widget and then reads what it handed back, either from the field's cell or from an
 * element in which the host page prints the reported value. What is on screen and what is reported
 * are thus checked apart, which matters where a choice is cancelled.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openPiece } from './app'

const field = (page: Page, name: string) => onTop(page).locator('.van-cell').filter({ hasText: name })

test.describe('the date-time picker', () => {
  // Each test gets a newly opened page, so the values chosen in one do not reach the next.
  test.beforeEach(({ page }) => openPiece(page, 'dates'))

  const row = (page: Page, text: string) => page.locator('.van-picker-column__item').getByText(text, { exact: true })
  // One selected item per wheel, so the texts compared below read as the wheels from left to
  // right.
  const wheels = (page: Page) => page.locator('.van-picker-column__item--selected')
  const confirm = (page: Page) => page.getByRole('button', { name: '确定' }).tap()

  test('gives back a value untouched, and moves day 31 into a shorter month', async ({ page }) => {
    await field(page, 'moment').tap()
    await expect(wheels(page)).toHaveText(['2024年', '01月', '31日', '08时', '30分'])
    await confirm(page)
    // The trailing .0 shows that an untouched value returns as it came. After a change the text
    // ends at the seconds, which the $ below checks.
    await expect(field(page, 'moment')).toContainText('2024-01-31 08:30:00.0')

    await field(page, 'moment').tap()
    // 2024 is a leap year: day 31 drops to 29, and the day wheel loses 30 and 31.
    await row(page, '02月').tap()
    await expect(wheels(page)).toHaveText(['2024年', '02月', '29日', '08时', '30分'])
    await expect(row(page, '30日')).toHaveCount(0)
    await confirm(page)
    await expect(field(page, 'moment')).toContainText(/2024-02-29 08:30:00$/)
  })

  test('forgets a cancelled choice', async ({ page }) => {
    await field(page, 'moment').tap()
    await row(page, '02月').tap()
    await expect(wheels(page).nth(1)).toHaveText('02月')
    await page.getByRole('button', { name: '取消' }).tap()
    // Cancelling reports the wheels as they stood, here with day 29, but the field keeps its old
    // value, as the next opening shows.
    await expect(page.getByTestId('cancelled')).toContainText('"29"')

    await field(page, 'moment').tap()
    await expect(wheels(page)).toHaveText(['2024年', '01月', '31日', '08时', '30分'])
    // A tap beside the picker closes it too, but reports false in place of a choice.
    await page.locator('.van-overlay').tap({ position: { x: 100, y: 100 } })
    await expect(page.getByTestId('cancelled')).toHaveText('false')
    await expect(field(page, 'moment')).toContainText('2024-01-31')
  })

  test('opens an empty field on the start year or on the present', async ({ page }) => {
    await field(page, 'day').tap()
    await expect(wheels(page)).toHaveText(['2015年', '01月', '01日'])
    // A picker with three wheels still gives back a full time, set to midnight.
    await confirm(page)
    await expect(field(page, 'day')).toContainText('2015-01-01 00:00:00')

    await field(page, 'now').tap()
    await expect(wheels(page)).toHaveCount(5)
    await confirm(page)
    // Only the year is compared, since the minute may change during the test. The $ makes sure
    // that no seconds follow.
    await expect(field(page, 'now')).toContainText(new RegExp(`${new Date().getFullYear()}-\\d\\d-\\d\\d \\d\\d:\\d\\d$`))
  })

  test('opens a span on the one last chosen', async ({ page }) => {
    await field(page, 'range').tap()
    // The wheels are year, month, day, then hour and minute of the start and of the end:
    // 2024-05-06, 18:30 to 21:00.
    await expect(wheels(page)).toHaveText(['2024', '05', '06', '18', '30', '21', '00'])
    await expect(page.locator('.van-picker-column').nth(6).locator('li')).toHaveText(['00', '30'])
    // The text 30 stands on other wheels too, so the tap is confined to the last one, which turns
    // 21:00 into 21:30.
    await page.locator('.van-picker-column').nth(6).getByText('30').tap()
    await confirm(page)
    await expect(field(page, 'range')).toContainText('2024-05-06 18:30~21:30')
  })
})

test('the calendar steps through months, folds to a week and follows its marks', async ({ page }) => {
  await openPiece(page, 'widgets')
  const day = (name: string) => page.getByRole('button', { name, exact: true })
  const selected = page.locator('[aria-pressed=true]')

  await expect(selected).toHaveAccessibleName('2025-01-15')
  await expect(day('2025-01-08').locator('i')).toHaveCount(4)
  await expect(day('2025-01-09').locator('i')).toHaveCount(0)

  await day('2025-01-20').tap()
  await expect(selected).toHaveAccessibleName('2025-01-20')
  await page.getByText('Late on the 10th').tap()
  await expect(day('2025-01-10').locator('.kq')).toBeVisible()
  // Marks follow the data that the page now passes: the 10th gains one, and the 8th must not show
  // it.
  await expect(day('2025-01-08').locator('.kq')).toHaveCount(0)

  await page.getByTitle('上一月').tap()
  await expect(page.getByText('2024年12月')).toBeVisible()
  // 20 January lies outside the weeks shown for December, and stepping must not select another day
  // by itself.
  await expect(selected).toHaveCount(0)
  // A step by a year keeps the month: December 2024 leads to December 2025.
  await page.getByTitle('下一年').tap()
  await expect(page.getByText('2025年12月')).toBeVisible()

  await page.getByRole('button', { name: '整月' }).tap()
  // The names of the days begin with their year, so this pattern counts day buttons alone. Folded,
  // one week of 7 is left.
  await expect(page.getByRole('button', { name: /^20/ })).toHaveCount(7)
  await expect(day('2024-12-29')).toBeVisible()
})

test('choices keep the order of the taps', async ({ page }) => {
  await openPiece(page, 'widgets')
  const heard = async () => JSON.parse(await page.locator('output').innerText())
  const box = (name: string) => page.getByRole('checkbox', { name })

  await box('加班费').tap()
  await box('调休').tap()
  // 加班费 has the value ab and 调休 abc. One is contained in the other, so the widget has to compare
  // whole values: with abc alone chosen, ab must be unchecked.
  expect(await heard()).toEqual(['ab', 'abc'])
  await box('加班费').tap()
  expect(await heard()).toEqual(['abc'])
  await expect(box('加班费')).not.toBeChecked()

  const radio = (name: string) => page.getByRole('radio', { name })
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0)
  await radio('调休').tap()
  // Unlike a checkbox, a radio button tapped twice stays chosen.
  await radio('调休').tap()
  await expect(radio('调休')).toBeChecked()
  await expect(radio('加班费')).not.toBeChecked()
})

test('charts label overtime, follow their option and report taps on slices', async ({ page }) => {
  await openPiece(page, 'charts')
  const charts = page.locator('.box')
  // getByText sees elements only, so the chart has to draw its labels as such. Text painted on a
  // canvas would not be found.
  await expect(charts.first().getByText('7.5小时')).toBeVisible()

  await page.getByText('Rename').tap()
  await expect(charts.last().getByText('早退')).toBeVisible()
  await page.getByText('Replace').tap()
  await expect(charts.last().getByText('休假')).toBeVisible()
  await expect(charts.last().getByText('早退')).toBeHidden()

  const tapped = page.locator('output')
  // Positions count from the corner of the box: 20, 20 misses the pie and must report nothing,
  // while 250, 120 lies on a slice. A new size or layout of the chart moves these points.
  await charts.first().tap({ position: { x: 20, y: 20 } })
  await expect(tapped).toBeEmpty()
  await charts.first().tap({ position: { x: 250, y: 120 } })
  await expect(tapped).toContainText('"otHours": 7.5')
  await expect(tapped).toContainText('"name": "平日加班"')
})
