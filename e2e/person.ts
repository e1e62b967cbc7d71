import { resolve } from 'node:path'
import { after, afterEach, before, beforeEach } from 'node:test'
import { type Browser, chromium, type Locator, type Page } from 'playwright-core'
import { startPlatform } from '../server/core/platform'
import { people, personByPhone } from '../server/people/people'
import { takeCrashes, watchCrashes } from './crashes'
import { actByHand } from './hands'
import { keepLogin } from './keptLogin'
import { openPages, returnPhones, takePhone } from './phones'
import { hasOpenRequests, until, watchRequests } from './waiting'

export { PHONE } from './phones'
export { picture } from './pictures'
export { toastShown } from './toasts'
export { takesTaps, tapUntil, until } from './waiting'

/** Milliseconds that a journey may take, unless it says otherwise with `timeLimit`. */
const TIME_LIMIT = 180_000

const TIME_ZONE = Intl.DateTimeFormat().resolvedOptions().timeZone

type Platform = Awaited<ReturnType<typeof startPlatform>>

let platform: Platform
let browser: Browser
let watchdog: NodeJS.Timeout | undefined

before(async () => {
  platform = await startPlatform({ port: 0, client: resolve(process.env.CLIENT ?? 'dist/web') })
  browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      // A page is closed after a few seconds, so optimising its code would cost more time than it saves.
      '--js-flags=--no-maglev,--no-turbofan',
      // All pages of a phone share a process, and with it the compiled client.
      '--renderer-process-limit=1',
    ],
    // As on a laptop, where scrollbars take room unless the client hides them.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  })
})

/** Whether the browser has started and not crashed. */
export const hasBrowser = (): boolean => Boolean(browser?.isConnected())

/** Gives the running journey this long from now. Then its phones close, which fails the step it is in. */
export const timeLimit = (milliseconds: number): void => {
  clearTimeout(watchdog)
  watchdog = setTimeout(() => {
    const reason = `the journey took more than ${milliseconds / 1000} s`
    for (const context of new Set(openPages(browser).map(page => page.context()))) context.close({ reason })
  }, milliseconds).unref()
}

beforeEach(() => timeLimit(TIME_LIMIT))

/** The open screens of a phone and the words on the top one: enough to read a failure from the log alone. */
const sightOf = async (page: Page) => {
  const words = await top(page).getByText(/\S/).allInnerTexts()
  return `${(await routesOf(page)).join(' > ')}: ${words.join(' ').replace(/\s+/g, ' ').slice(-300)}`
}

/** Tells what each phone showed when its journey failed, and keeps a picture of it. */
afterEach(async journey => {
  clearTimeout(watchdog)
  if (!(journey as { error?: unknown }).error) return
  const name = journey.name.replace(/[^\p{L}\p{N}]+/gu, '-').slice(0, 60)
  for (const [i, page] of openPages(browser).entries()) {
    const path = resolve(`tmp/failed/${name}-${i + 1}.png`)
    await page.screenshot({ path, scale: 'css', timeout: 5000 }).then(
      async () => console.log(`    ${path}\n      ${await sightOf(page).catch(() => '')}`),
      () => {},
    )
  }
})

/** Every journey begins in the demo world as it was at the start, and leaves no phone behind. */
afterEach(async journey => {
  await returnPhones(browser, Boolean((journey as { error?: unknown }).error))
  // The platform moves into the zone of its browsers.
  process.env.TZ = TIME_ZONE
  await control('reset')
})

/** A journey fails if a screen threw or an error went uncaught, even where it reached its goal. */
afterEach(() => {
  const crashes = takeCrashes()
  if (crashes.length) throw new Error(`the client crashed:\n${crashes.join('\n')}`)
})

after(async () => {
  await browser?.close()
  await platform?.close()
})

/** Steers the platform through its control door. */
export const control = async (order: string, body: object = {}): Promise<any> => {
  const response = await fetch(`${platform.address}/__control/${order}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })
  if (!response.ok) throw new Error(`control ${order}: ${response.status}`)
  return (await response.json()).answer
}

/** Sends a push, as soon as the user's device can hear it. */
export const push = async (order: 'push' | 'loginElsewhere', body: object): Promise<void> => {
  await until(() => control(order, body), 'a device that hears pushes')
}

/** What the platform knows, for looking up what a journey begins with. */
export const world = () => platform.world

const started = async (page: Page) => {
  await page.getByRole('tab').first().waitFor()
  await page.waitForFunction(() => 'openView' in globalThis)
}

/** A phone on which the client has never started, and its page for the client. */
const newPhone = async ({ guide = false, banners = false, desk = false }) => {
  const kept = [guide ? [] : 'guideEnded', banners ? [] : 'bannersOff'].flat()
  const { context, blank } = await takePhone(browser, { address: platform.address, desk, kept })
  const page = await context.newPage()
  actByHand(page, !desk)
  watchRequests(page)
  watchCrashes(page)
  // A tap that meets the shield would be tried again with the page scrolled, so every step waits it out.
  await page.addLocatorHandler(page.getByTestId('tap-shield').first(), async () => {})
  return { page, blank }
}

/**
 * A person with a phone of their own: the client has started and shows its main tabs. Banners come at any
 * moment and cover the title bar, so a journey gets them only by asking. With `desk` there is a mouse and a
 * keyboard in place of fingers.
 */
export const person = async (options: Parameters<typeof newPhone>[0] = {}): Promise<Page> => {
  const { page } = await newPhone(options)
  await page.goto(platform.address)
  await started(page)
  return page
}

/**
 * A person of the demo world, by phone number or user id, whose client starts with the session that it has
 * kept, in the shopping or the business mode. The start-up has its answers, and the messenger is connected.
 */
export const signedIn = async (
  who: string,
  { business = false, banners = false, desk = false } = {},
): Promise<Page> => {
  const someone = people(world()).get(who) ?? personByPhone(world(), who)
  if (!someone) throw new Error(`nobody is ${who}`)
  const { page, blank } = await newPhone({ banners, desk })
  await keepLogin(blank, world(), someone, business)
  await page.goto(platform.address)
  await started(page)
  // The last step of the start-up sets `rsaKey` and refreshes the user's data.
  await until(
    () => page.evaluate(async () => (await (globalThis as any).globalData()).d.rsaKey),
    'the start-up',
  )
  await until(() => control('messenger', { userId: someone.id }), 'the messenger')
  await until(() => !hasOpenRequests(page), 'the calls of the start-up')
  return page
}

/**
 * Starts the client anew, with what the phone has kept, and waits for its first screen. What has to happen
 * while nobody uses the client is done by `meanwhile`.
 */
export const restart = async (page: Page, meanwhile?: () => Promise<unknown>): Promise<void> => {
  if (meanwhile) {
    await page.goto('about:blank')
    await meanwhile()
    await page.goto(platform.address)
  } else await page.reload()
  await started(page)
}

/** Keeps what has been found, unless it is covered. As CSS it would cost a fifth of the browser's time. */
const UNCOVERED = 'xpath=self::*[not(ancestor::*[@aria-hidden="true"])]'

/** Looks only at what no other screen or tab covers: the top screen and the dialogs over it. */
export const top = (page: Page) => {
  const only =
    <Args extends unknown[]>(find: (...args: Args) => Locator) =>
    (...args: Args) =>
      find.apply(page, args).locator(UNCOVERED)
  return {
    getByText: only(page.getByText),
    getByRole: only(page.getByRole),
    getByLabel: only(page.getByLabel),
    getByPlaceholder: only(page.getByPlaceholder),
    getByTestId: only(page.getByTestId),
  }
}

/** Waits until the screen of this route is the top one. */
export const onScreen = async (page: Page, name: string): Promise<void> => {
  await until(async () => (await routesOf(page)).at(-1) === name, `the screen ${name}`)
}

/** Opens a screen that no tap reaches, or that is not what the journey is about. */
export const openView = (page: Page, name: string, options?: object): Promise<void> =>
  page.evaluate(
    async ([route, params]) => {
      const { d } = await (globalThis as any).globalData()
      const before = d.scenes.at(-1)?.key
      ;(globalThis as any).openView(route, params)
      // Until the stack has moved, locators would find the screen below. Some journeys expect that it stays.
      const end = Date.now() + (route === 'Main' ? 0 : 5000)
      while (d.scenes.at(-1)?.key === before && Date.now() < end)
        await new Promise(done => setTimeout(done, 10))
      await new Promise(requestAnimationFrame)
    },
    [name, options] as const,
  )

/** The signed-in user as the client knows him, or null. */
export const userOf = (page: Page): Promise<any> =>
  page.evaluate(async () => (await (globalThis as any).globalData()).d.user)

/** The open screens, bottom first. */
export const routesOf = (page: Page): Promise<string[]> =>
  page.evaluate(async () =>
    (await (globalThis as any).globalData()).d.scenes.map((scene: { routeName: string }) => scene.routeName),
  )

/** Calls a service several times at once, as busy screens do. */
export const callAtOnce = (page: Page, times: number): Promise<void> =>
  page.evaluate(async count => {
    const { personalInfoDetail } = await (globalThis as any).globalData()
    await Promise.all(Array.from({ length: count }, () => personalInfoDetail()))
  }, times)

/** Presses Escape, the browser's back key. A dialog that is still fading in or out would ignore it. */
export const pressEscape = async (page: Page): Promise<void> => {
  await page.waitForFunction(() => {
    const dialog = [...document.querySelectorAll('[aria-modal="true"]')].at(-1)
    return (
      !dialog || (dialog.role === 'dialog' && !dialog.parentElement?.parentElement?.getAnimations().length)
    )
  })
  // The dialog begins to listen in an effect, after it has been drawn.
  await page.evaluate(() => new Promise(done => requestAnimationFrame(() => setTimeout(done, 50))))
  await page.keyboard.press('Escape')
}
