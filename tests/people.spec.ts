/*
 * Tests the address book, the picking of people for a form and the choice of a supervisor, all in
 * a browser. The roster tests watch or delay the paged calls to check that each page is asked for
 * once, that a failed one is asked for again and that late answers are dropped. The picker tests
 * follow one selection through several lists, a search and the tree until it is confirmed or
 * abandoned. Two pages keep their result in `localStorage`, which `stored` reads back.
 */
import { expect, type Page, test } from '@playwright/test'
import { onTop, openAs, openPiece, scrollToEnd } from './app'

/**
 * Reads inside the page, so it sees the storage of the origin that is open at that moment. A key
 * that was never written gives null.
 */
const stored = (page: Page, key: string) => page.evaluate(key => localStorage.getItem(key), key)
const button = (page: Page, name: string | RegExp) => onTop(page).getByRole('button', { name })
const person = (page: Page, name: string) => onTop(page).getByRole('checkbox', { name })
const people = (page: Page) => onTop(page).getByRole('checkbox')

async function search(page: Page, text: string): Promise<void> {
  await onTop(page).getByRole('searchbox').fill(text)
  await onTop(page).getByRole('searchbox').press('Enter')
}

/** The pages that a call asks for, in their order. */
function watchPages(page: Page, path: string): (string | null)[] {
  // The array is returned at once and goes on filling while the page lives, so call this before
  // the page is opened and compare late. A request without a page number adds null.
  const asked: (string | null)[] = []
  page.on('request', (request) => {
    const url = new URL(request.url())
    if (url.pathname.endsWith(path))
      asked.push(url.searchParams.get('page'))
  })
  return asked
}

test.describe('roster', () => {
  const rows = (page: Page) => onTop(page).locator('.person')

  test('finds a colleague and shows the business card', async ({ page }) => {
    await openAs(page, 'employee', '/pages/addressBook/addressBook')
    await expect(rows(page).first()).toContainText('陈志远')
    await search(page, '赵敏')
    await expect(rows(page)).toHaveCount(1)
    await rows(page).click()
    await expect(onTop(page)).toContainText('min.zhao@harbourlight.example')
    await expect(onTop(page).getByRole('img', { name: '女' })).toBeVisible()

    // Back on the tab, the search is over.
    await button(page, '返回').click()
    await expect(rows(page).first()).toContainText('陈志远')
    await expect(onTop(page).getByRole('searchbox')).toHaveValue('')
  })

  test('loads everybody page by page, each page once', async ({ page }) => {
    const asked = watchPages(page, 'allTheMembers')
    await openAs(page, 'employee', '/pages/addressBookAll/addressBookAll')
    // There are 61 people at 20 a page, so the fourth page adds a single row. Waiting for the
    // count before each scroll makes every scroll ask for exactly one more page.
    for (const count of [20, 40, 60, 61]) {
      await expect(rows(page)).toHaveCount(count)
      await scrollToEnd(page)
    }
    await expect(onTop(page)).toContainText('没有更多了')
    // One more scroll after the end must not ask for a fifth page.
    await scrollToEnd(page)
    expect(asked).toEqual(['1', '2', '3', '4'])

    // The newest rows come without taking the reader's place away.
    const scrollTop = () => onTop(page).locator('.scroller').evaluate(element => element.scrollTop)
    const place = await scrollTop()
    await rows(page).last().click()
    await button(page, '返回').click()
    // Coming back from the card loads all four pages again. The requests arrive as events, so the
    // list is polled and not compared once.
    await expect.poll(() => asked).toEqual(['1', '2', '3', '4', '1', '2', '3', '4'])
    await expect(rows(page)).toHaveCount(61)
    expect(await scrollTop()).toBe(place)

    await search(page, 'nobody')
    await expect(onTop(page)).toContainText('暂无数据')
  })

  test('keeps late answers out of a new search, and asks again for a page that failed', async ({ page }) => {
    // Makes only the first request for page 2 fail. Later ones go through, but 600 ms late, which
    // leaves time to start a search in between.
    let breaksPage = true
    await page.route('**/mobile/allTheMembers**', async (route) => {
      const url = new URL(route.request().url())
      if (url.searchParams.get('page') === '2' && breaksPage) {
        breaksPage = false
        return route.abort()
      }
      if (url.searchParams.get('page') === '2')
        await new Promise(resolve => setTimeout(resolve, 600))
      await route.continue()
    })
    await openAs(page, 'employee', '/pages/addressBookAll/addressBookAll')
    await expect(rows(page)).toHaveCount(20)
    await scrollToEnd(page)
    await expect.poll(() => breaksPage).toBe(false)
    // While the failed load still counts as running, a new scroll might not start another, so the
    // test waits until the loading sign is gone.
    await expect(onTop(page).locator('.van-loading')).toHaveCount(0)

    const late = page.waitForResponse(/page=2/)
    // The list is already at its end. Going to the top first makes the next scroll a real movement
    // that can trigger loading.
    await onTop(page).locator('.scroller').evaluate(element => element.scrollTo(0, 0))
    await scrollToEnd(page)
    await search(page, '张伟')
    await expect(rows(page)).toHaveCount(1)
    await late
    // Gives the page a moment to handle the late answer. Without it, the count could be checked
    // before wrongly added rows appear.
    await page.waitForTimeout(100)
    await expect(rows(page)).toHaveCount(1)
  })

  test('opens units by their mark and members by their name', async ({ page }) => {
    await openAs(page, 'manager', '/pages/addressBookOrganize/addressBookOrganize')
    const unit = (name: string) => onTop(page).locator('.tree-row').filter({ hasText: name })
    await expect(unit('移动组')).toHaveCount(0)
    // The mark only unfolds the unit in place, while a tap on its name opens the members.
    await unit('研发中心').getByRole('button', { name: '展开或收起' }).click()
    await expect(unit('移动组')).toBeVisible()

    const asked = page.waitForRequest(/findAddressBook/)
    await button(page, '研发中心').click()
    // The call carries the ids of the unit and of the units below it, down to the second level, so
    // members of subunits are found too.
    expect((await asked).postDataJSON()).toEqual(['rd', 'rd-app', 'rd-app-cs', 'rd-srv', 'rd-qa'])
    await expect(onTop(page).getByRole('heading')).toHaveText('研发中心')
    // The percent sign and the ampersand mean something in an address. They have to arrive as
    // plain search text and find nobody.
    await search(page, '50%&page=9')
    await expect(onTop(page)).toContainText('暂无数据')

    await button(page, '返回').click()
    await expect(unit('移动组')).toBeVisible()
  })
})

test.describe('people of a form', () => {
  const field = (page: Page, name: string) => onTop(page).getByRole('region', { name })
  const names = (page: Page, name: string) => field(page, name).locator('.tile > :last-child')
  const openPicker = (page: Page, name: string) => field(page, name).getByRole('button', { name: '添加人员' }).click()

  test('are picked over several pages and from the tree, and kept when the picker is left', async ({ page }) => {
    await openPiece(page, 'people')
    await expect(field(page, 'informed')).toContainText('陈志远')

    await openPicker(page, 'informed')
    await expect(person(page, '陈志远')).toBeChecked()
    await button(page, '全部成员').click()
    await person(page, '周雅琴').click()
    await scrollToEnd(page)
    // Two pages are loaded now, so the next two people can come from beyond the first one.
    await expect(people(page)).toHaveCount(40)
    await person(page, '华美玲').click()
    await person(page, '金城').click()
    await search(page, '华美玲')
    await expect(person(page, '华美玲')).toBeChecked()
    // One person was there from the start and three were added, which makes 4. The names then
    // stand in the order of picking.
    await button(page, '确定(4)').click()
    await expect(names(page, 'informed')).toHaveText(['陈志远', '周雅琴', '华美玲', '金城'])
    await expect(names(page, 'read-only')).toHaveCount(4)

    await openPicker(page, 'informed')
    await person(page, '王立群').click()
    await button(page, '组织架构').click()
    await button(page, '晨岸科技').click()
    await button(page, '财务部').click()
    await person(page, '苏慧').click()
    // Switching from the list to the tree keeps the marks: the 4 confirmed before, one from the
    // list and one from the tree.
    await button(page, '确定(6)').click()
    await expect(field(page, 'informed')).toContainText('王立群')
    await expect(field(page, 'informed')).toContainText('苏慧')

    await openPicker(page, 'informed')
    await person(page, '陈志远').click()
    await expect(button(page, '确定(5)')).toBeVisible()
    // Leaving without confirming drops the change, although the button already counted 5.
    await button(page, '返回').click()
    await expect(field(page, 'informed')).toContainText('陈志远')
    await expect(names(page, 'travellers')).toHaveText([])
  })

  test('can be nobody, and each list has its own', async ({ page }) => {
    await openPiece(page, 'people', 'manager')
    await openPicker(page, 'travellers')
    await expect(onTop(page).getByRole('heading', { level: 1 })).toHaveText('同行人')
    await button(page, '我的部门').click()
    await expect(onTop(page).getByRole('checkbox', { checked: true })).toHaveCount(0)
    await person(page, '吴俊杰').click()
    await button(page, '确定(1)').click()
    await expect(names(page, 'travellers')).toHaveText(['吴俊杰'])
    await expect(names(page, 'informed')).toHaveText(['陈志远'])

    await openPicker(page, 'informed')
    await button(page, '全选').click()
    // Selecting all and then none also clears the person who was marked at the start. An empty
    // selection can be confirmed and empties the field.
    await button(page, '取消全选').click()
    await button(page, '确定').click()
    await expect(names(page, 'informed')).toHaveText([])
    await expect(names(page, 'travellers')).toHaveText(['吴俊杰'])
  })
})

test('selecting all in the tree concerns only the people found', async ({ page }) => {
  await openAs(page, 'employee')
  // Must be in storage before the page opens, which starts with this person as already chosen.
  await page.evaluate(() => localStorage.informer = 'E1002')
  await page.goto('/#/pages/informerOrganiza/informerOrganiza?name=1')
  await search(page, '车队')
  await expect(onTop(page).locator('.unit')).toHaveCount(1)
  await button(page, '全选').click()
  await expect(people(page)).toHaveCount(4)
  // The 4 people found and the stored one make 5. Clearing takes away only those 4, so 1 is left
  // and the stored value ends as it began.
  await expect(button(page, '确定(5)')).toBeVisible()
  await button(page, '取消全选').click()
  await expect(people(page)).toHaveCount(0)
  await button(page, '确定(1)').click()
  await expect.poll(() => stored(page, 'informer')).toBe('E1002')
})

test('one supervisor is chosen', async ({ page }) => {
  await openAs(page, 'employee', '/pages/supervisorList/index')
  const choice = (name: string) => onTop(page).getByRole('radio', { name })
  await choice('陈志远').click()
  // A second tap on the same person takes the choice back, so confirming is refused and nothing is
  // stored.
  await choice('陈志远').click()
  await button(page, '确定').click()
  await expect(page.getByRole('alert').getByText('请选择主管')).toBeVisible()
  expect(await stored(page, 'supervisor')).toBeNull()

  await choice('陈志远').click()
  // Another person replaces the first, with no need to clear that choice before.
  await choice('周雅琴').click()
  await expect(onTop(page).getByRole('radio', { checked: true })).toHaveCount(1)
  await button(page, '确定').click()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/index/index')
  expect(JSON.parse((await stored(page, 'supervisor'))!)).toEqual({
    name: '周雅琴', group: '研发中心', post: '研发总监', img: 'photo-3', initials: '雅琴', employeeNo: 'E1003', checkState: true,
  })
})
