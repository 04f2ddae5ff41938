import { expect, type Page, test } from '@playwright/test'

export type Account = 'employee' | 'manager' | 'second' | 'admin'

/** Leaves the app at the page's server signed in. */
async function signIn(page: Page, account: Account, language: string): Promise<void> {
  await page.evaluate(async ([username, language]) => {
    const call = async (url: string, body: object) => {
      const answer = await fetch(url, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', 'Authorization': `Bearer ${localStorage.token}` },
        body: JSON.stringify(body),
      })
      return (await answer.json()).data
    }
    localStorage.clear()
    localStorage.baseUrl = location.origin
    localStorage.token = (await call('/biz/user/mbLogin', { username, password: 'demo1234' })).token
    // Always, since the server remembers the language of the last session.
    localStorage.token = (await call('/biz/switch/mbSwitchLang', { langId: language })).token
    // Today is the employee's birthday, and the card would cover the workbench.
    localStorage.showbrith = localStorage.showinduction = 'true'
  }, [account, language])
}

/** Opens a page of the app as somebody who is signed in. */
export async function openAs(page: Page, account: Account, address = '/pages/index/index', language = 'zh'): Promise<void> {
  await page.goto('/icon.svg')
  await signIn(page, account, language)
  await page.goto(`/#${address}`)
  await expect(onTop(page)).toBeVisible()
}

/** Opens a page of `tests/host`, which shows a single piece. */
export async function openPiece(page: Page, name: string, account: Account = 'employee'): Promise<void> {
  const host = new URL(test.info().project.use.baseURL!)
  host.port = String(Number(host.port) + 1)
  await page.goto(`${host.origin}/icon.svg`)
  await signIn(page, account, 'zh')
  await page.goto(`${host.origin}/tests/host/index.html#/pages/host/${name}`)
  await expect(onTop(page)).toBeVisible()
}

/** The page on screen; those beneath it are alive but hidden. */
export const onTop = (page: Page) => page.locator('[data-page]').filter({ visible: true })

/** Where some lists ask for more by themselves. */
export const scrollToEnd = (page: Page) => onTop(page).locator('.scroller').evaluate(element => element.scrollTo(0, element.scrollHeight))
