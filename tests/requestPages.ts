/*
 * Holds the lookups and small actions that the specs share. The lookups go through onTop, except
 * for dialogs, which are searched in the whole page. They return locators, so a result can be kept
 * and is looked up again at each use.
 */
import { type Page, test } from '@playwright/test'
import { type Account, onTop } from './app'

/** Speaks to the HR server as the person who is signed in. */
export const post = (page: Page, url: string, body: object) => page.evaluate(async ([url, body]) => {
  const answer = await fetch(url as string, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'Authorization': `Bearer ${localStorage.token}` },
    body: JSON.stringify(body),
  })
  return answer.json()
}, [url, body])

export const button = (page: Page, name: string | RegExp) => onTop(page).getByRole('button', { name, exact: true })
/**
 * Matches a part of the name: '申请' also finds '我的申请', so callers add first() or last().
 */
export const tab = (page: Page, name: string) => onTop(page).getByRole('tab', { name })
export const dialog = (page: Page) => page.getByRole('dialog').last()
export const answer = (page: Page, name: string) => dialog(page).getByRole('button', { name, exact: true }).tap()

/** The card of a list that holds a text. */
export const card = (page: Page, text: string) => onTop(page).locator('article', { hasText: text })
export const field = (page: Page, label: string) => onTop(page).getByRole('textbox', { name: label, exact: true })

/**
 * Answers with HTTP status 200 and a failure code in the body. It holds until the caller removes
 * the route with the same url.
 */
export async function refuse(page: Page, url: string, message: string) {
  await page.route(url, route => route.fulfill({ json: { code: 10000, message } }))
}

/** Several people at work at the same time. */
export async function colleagues<Name extends Account>(page: Page, ...accounts: Name[]) {
  // A context of its own keeps the storage, and with it the sign-in, of each person apart.
  const pages = await Promise.all(accounts.map(async account => [account, await (await page.context().browser()!.newContext(test.info().project.use)).newPage()]))
  return Object.fromEntries(pages) as Record<Name, Page>
}
