import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { signedIn } from './person'
import { backToTabs } from './steps'

interface Tap {
  mode: string
  target: (page: Page) => Locator
  shows: string | RegExp
}
const { OWNER, TAPS }: { OWNER: string; TAPS: Tap[] } = require('../scripts/bench/taps.mjs')

test('the benchmark finds what it taps, and what shows after the tap', async () => {
  for (const mode of ['SHOPPING', 'BUSINESS']) {
    const page = await signedIn(OWNER, { business: mode === 'BUSINESS' })
    for (const { target, shows } of TAPS.filter(tap => tap.mode === mode)) {
      await target(page).tap()
      await page.getByText(shows).filter({ visible: true }).first().waitFor()
      await backToTabs(page)
    }
  }
})
