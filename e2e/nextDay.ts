import type { Page } from 'playwright-core'

/**
 * The user comes back to the client, for which a new day has begun meanwhile: in another time zone a day begins at
 * another time. Chatham is 12 or 13 hours and 45 minutes ahead of UTC, so no day of the tests' own zone begins together
 * with one of its days. The platform would refuse requests of a client with a wrong clock.
 */
export const comeBackNextDay = async (page: Page): Promise<void> => {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setTimezoneOverride', { timezoneId: 'Pacific/Chatham' })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
}
