import { setTimeout as pause } from 'node:timers/promises'
import type { Locator, Page, Request } from 'playwright-core'

/** Milliseconds that one step may take. Generous, because only a failing journey waits that long. */
export const PATIENCE = 30_000

/** Asks again and again until the answer is truthy, and returns it. For what no locator can wait for. */
export const until = async <T>(check: () => T | Promise<T>, what = `${check}`): Promise<NonNullable<T>> => {
  const late = new Error(`waited in vain for ${what}`)
  for (const end = Date.now() + PATIENCE; Date.now() < end; await pause(50)) {
    const answer = await check()
    if (answer) return answer
  }
  throw late
}

/** Taps until it counts: a control takes no second tap that comes too soon. */
export const tapUntil = async (button: Locator, next: Locator): Promise<void> => {
  await until(async () => {
    if (await next.isVisible()) return true
    // A tap that counted late takes the button away, so neither step may insist.
    await button.click({ timeout: 3000 }).catch(() => {})
    await next.waitFor({ timeout: 1000 }).catch(() => {})
    return next.isVisible()
  }, `${next} after taps on ${button}`)
}

/** The longest time, in milliseconds, for which a control ignores a second tap. */
export const PRESS_GUARD = 2000

/** Waits out the moment in which a new screen or question takes no tap. `click()` does so itself; raw gestures do not. */
export const takesTaps = (page: Page): Promise<void> =>
  page.getByTestId('tap-shield').first().waitFor({ state: 'detached' })

/** The platform's answers wait until the returned function is called. */
export const holdAnswer = async (page: Page, path: string) => {
  let answer = () => {}
  const isWanted = new Promise<void>(done => {
    answer = done
  })
  await page.route(`**${path}`, async route => {
    const response = await route.fetch()
    await isWanted
    await route.fulfill({ response })
  })
  return answer
}

const openRequests = new WeakMap<Page, Map<Request, number>>()

/** Milliseconds after which a request no longer counts: one of a worker or frame that has gone reports no end. */
const ABANDONED = 10_000

/** Notes which service calls and scripts of a page are on their way. */
export const watchRequests = (page: Page): void => {
  const open = new Map<Request, number>()
  openRequests.set(page, open)
  page.on('request', request => {
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) open.clear()
    // The end of a worker's own script, such as the live camera's timer, is never reported.
    if (request.url().startsWith('blob:')) return
    if (['fetch', 'xhr', 'script'].includes(request.resourceType())) open.set(request, Date.now())
  })
  page.on('requestfinished', request => open.delete(request))
  page.on('requestfailed', request => open.delete(request))
}

export const hasOpenRequests = (page: Page): boolean =>
  [...(openRequests.get(page)?.values() ?? [])].some(since => Date.now() - since < ABANDONED)
