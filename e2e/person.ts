import { mkdirSync } from 'node:fs'
import { resolve } from 'node:path'
import { after, afterEach, before } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { type Browser, chromium, type Locator, type Page } from 'playwright-core'
import { startPlatform } from '../server/core/platform'

/** Journeys of people through the real client, each file with a platform of its own. */
export const PHONE = { width: 375, height: 812 }
const PICTURES = process.env.PICTURES

type Platform = Awaited<ReturnType<typeof startPlatform>>

let platform: Platform
let browser: Browser

before(async () => {
  platform = await startPlatform({ port: 0, client: resolve(process.env.CLIENT ?? 'dist/web') })
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
})

/** Every journey begins in the demo world as it was at the start, and leaves no phone behind. */
afterEach(async () => {
  await Promise.all(browser.contexts().map(context => context.close()))
  await control('reset')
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
  for (const end = Date.now() + 10_000; !(await control(order, body)); await pause(50)) {
    if (Date.now() > end) throw new Error('no device hears pushes')
  }
}

/** What the platform knows, for looking up what a journey begins with. */
export const world = () => platform.world

/** A person with a phone of their own: the client has started and shows its main tabs. */
export const person = async ({ guide = false } = {}): Promise<Page> => {
  const context = await browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  })
  if (!guide) await context.addInitScript(() => self === top && localStorage.setItem('guideEnded', 'true'))
  const page = await context.newPage()
  page.setDefaultTimeout(30_000)
  await page.goto(platform.address)
  await page.getByRole('tab').first().waitFor()
  await page.waitForFunction(() => 'openView' in globalThis)
  return page
}

/** Opens a screen that no tap reaches, or that is not what the journey is about. */
export const openView = (page: Page, name: string, options?: object): Promise<void> =>
  page.evaluate(([route, params]) => (globalThis as any).openView(route, params), [name, options] as const)

/** The signed-in user as the client knows him, or null. */
export const userOf = (page: Page): Promise<any> =>
  page.evaluate(async () => (await (globalThis as any).globalData()).d.user)

/** The open screens, bottom first. */
export const routesOf = (page: Page): Promise<string[]> =>
  page.evaluate(async () =>
    (await (globalThis as any).globalData()).d.scenes.map((scene: { routeName: string }) => scene.routeName),
  )

/** Ticks the user agreement of the login that is open. */
export const agree = (page: Page): Promise<void> =>
  page.getByRole('checkbox', { name: '同意用户协议' }).last().click()

/** Signs in as the owner of a phone number, whose password is that of the demo accounts. */
export const signIn = async (page: Page, phone: string, password = '123456'): Promise<void> => {
  await openView(page, 'Login', { notSwitchClient: true })
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await enterByPhone(page, phone, password)
}

/** Fills in the phone login that is open, and waits until the user is signed in and its screen has gone. */
export const enterByPhone = async (page: Page, phone: string, password = '123456'): Promise<void> => {
  const field = page.getByPlaceholder('请输入手机号')
  await field.fill(phone)
  await page.getByPlaceholder('请输入登录密码').fill(password)
  await agree(page)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await field.waitFor({ state: 'detached' })
}

/** Lets a signed-in user with an enterprise go on in the business mode. */
export const enterBusiness = async (page: Page): Promise<void> => {
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await page.getByText('正在进入经营环境').waitFor()
  await page.getByText('正在进入经营环境').waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '名片' }).waitFor()
}

/** Calls a service several times at once, as busy screens do. */
export const callAtOnce = (page: Page, times: number): Promise<void> =>
  page.evaluate(async count => {
    const { personalInfoDetail } = await (globalThis as any).globalData()
    await Promise.all(Array.from({ length: count }, () => personalInfoDetail()))
  }, times)

/** The code in the latest text message that a phone has received. */
export const captchaOf = async (phone: string): Promise<string> => {
  const [message] = await control('texts', { phone })
  return message.code
}

/** Asks for a code in the form that is open and types what the phone receives. */
export const enterCaptcha = async (page: Page, phone: string): Promise<void> => {
  const before = (await control('texts', { phone })).length
  await page.getByRole('button', { name: '获取验证码' }).click()
  await page.getByText('重新获取').waitFor()
  while ((await control('texts', { phone })).length === before) await page.waitForTimeout(20)
  await page.getByPlaceholder('请输入验证码').fill(await captchaOf(phone))
}

/** Taps until it counts: a control takes no second tap that comes too soon. */
export const tapUntil = async (button: Locator, next: Locator): Promise<void> => {
  while (!(await next.isVisible())) {
    await button.click()
    await next.waitFor({ timeout: 1000 }).catch(() => {})
  }
}

/** Keeps a picture of the screen in the folder that PICTURES names. */
export const picture = async (page: Page, name: string): Promise<void> => {
  if (!PICTURES) return
  mkdirSync(PICTURES, { recursive: true })
  await page.screenshot({ path: `${PICTURES}/${name}.png` })
}
