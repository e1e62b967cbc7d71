import type { Page } from 'playwright-core'

/**
 * The user comes back to the client, for which a new day has begun meanwhile: in another time zone a day begins at
 * another time. The platform would refuse requests of a client with a wrong clock.
 */
export const comeBackNextDay = async (page: Page): Promise<void> => {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setTimezoneOverride', { timezoneId: 'Pacific/Kiritimati' })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
}
