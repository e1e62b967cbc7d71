import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { signedIn, timeLimit, until, userOf } from '../person'
import { BUYER, OWNER } from '../routes/demoRecords'
import { assertAtRest } from '../routes/screenChecks'
import { beginTrouble, TROUBLES } from '../routes/troubles'

const MODES = [
  { mode: 'shopping', user: BUYER, tabs: ['首页', '消息', '我的'] },
  { mode: 'business', user: OWNER, tabs: ['名片', '消息', '工作台'] },
]

const showTab = (page: Page, name: string) => {
  const tab = page.getByRole('tablist').last().getByRole('tab', { name })
  return until(async () => {
    await tab.click()
    return (await tab.getAttribute('aria-selected')) === 'true'
  }, `the tab ${name}`)
}

for (const { mode, user, tabs } of MODES)
  test(`the client starts in trouble and shows the tabs of the ${mode} mode`, async () => {
    const page = await signedIn(user, { business: mode === 'business' })
    for (const [trouble, answer] of Object.entries(TROUBLES)) {
      timeLimit(120_000)
      await page.addInitScript(beginTrouble, answer)
      await page.reload()
      await page.waitForFunction(() => (globalThis as any).troubledCalls > 0)
      for (const tab of tabs) {
        await showTab(page, tab)
        await assertAtRest(page, `tab-${mode}-${tab}-${trouble}`)
      }
      assert.equal((await userOf(page))?.id, user, `signed out with all calls ${trouble}`)
    }
  })
