import type { BrowserContext, Page } from 'playwright-core'
import { until } from './waiting'

/** Makes every page of a phone keep the texts of the toasts that it draws. */
export const recordToasts = (context: BrowserContext) =>
  context.addInitScript(() => {
    const log = { unclaimed: [] as string[], standing: '' }
    Object.assign(globalThis, { toastLog: log })
    new MutationObserver(() => {
      const text = document.querySelector('[data-testid=toast]')?.textContent ?? ''
      if (text && text !== log.standing) log.unclaimed.push(text)
      log.standing = text
    }).observe(document, { subtree: true, childList: true, characterData: true })
  })

/**
 * Expects a toast that holds this text, whether it has gone already, stands, or is still to come.
 * A toast that has gone counts once: to expect it again, it has to be shown again.
 */
export const toastShown = async (page: Page, text: string | RegExp): Promise<void> => {
  const fits = (message: string) => (typeof text === 'string' ? message.includes(text) : text.test(message))
  let others: string[] = []
  await until(async () => {
    const { unclaimed, standing } = await page.evaluate(() => (globalThis as any).toastLog)
    others = unclaimed
    const at = others.findIndex(fits)
    if (at >= 0) await page.evaluate(index => (globalThis as any).toastLog.unclaimed.splice(index, 1), at)
    return at >= 0 || fits(standing)
  }, `the toast "${text}"`).catch(cause => {
    throw new Error(`${cause.message}; other toasts: ${others.join(' | ') || 'none'}`)
  })
}
