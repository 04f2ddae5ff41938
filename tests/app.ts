import { expect, type Page } from '@playwright/test'

export type Account = 'employee' | 'manager' | 'second' | 'admin'

/** Opens a page of the app as somebody who is signed in. */
export async function openAs(page: Page, account: Account, address = '/pages/index/index', language = 'zh'): Promise<void> {
  await page.goto('/icon.svg')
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
    // Today is the employee's birthday, and the card would cover the workbench.
    localStorage.showbrith = localStorage.showinduction = 'true'
    if (language !== 'zh')
      localStorage.token = (await call('/biz/switch/mbSwitchLang', { langId: language })).token
  }, [account, language])
  await page.goto(`/#${address}`)
  await expect(onTop(page)).toBeVisible()
}

/** The page on screen; those beneath it are alive but hidden. */
export const onTop = (page: Page) => page.locator('[data-page]').filter({ visible: true })
