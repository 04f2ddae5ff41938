import { expect, type Page } from '@playwright/test'
import { type Account, onTop, openAs } from './app'

export const HOST_PORT = Number(process.env.E2E_PORT || 5199) + 100
export const HOST_URL = `http://localhost:${HOST_PORT}`

/** Opens the host page of a shared piece, on top of the workbench. Needs `test.use({ baseURL: HOST_URL })`. */
export async function openHost(page: Page, account: Account, address: string): Promise<void> {
  await openAs(page, account)
  await page.goto('/tests/host/index.html')
  await expect(onTop(page)).toBeVisible()
  await page.evaluate(address => location.hash = address, `/pages/host/${address}`)
  await expect(onTop(page)).toHaveAttribute('data-page', `/pages/host/${address.split('?')[0]}`)
}
