import type { BrowserContext, Locator, Page } from 'playwright-core'
import { hold } from './finger'
import { PRESS_GUARD, until } from './waiting'

/** Longer texts are pasted: typing them would take seconds. */
const LONGEST_TYPED = 60

const touchscreens = new WeakSet<BrowserContext>()
/** Playwright's own click, with the mouse. */
let click: Locator['click'] | undefined

/** The field behind the boxes of a password. A layer that still fades in hides no field. */
const isHidden = (field: Locator) =>
  field.evaluate(element => {
    const { width, height } = element.getBoundingClientRect()
    return width < 2 || height < 2
  })

export const hasFocus = (field: Locator) =>
  field.evaluate(element => element.ownerDocument.activeElement === element)

export const hasTouchscreen = (page: Page): boolean => touchscreens.has(page.context())

/** A browser sends the click after the touch has ended, and a screen may answer it in the next frame. */
const settled = (page: Page) =>
  page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))

/** Taps into a field and types, in place of what it holds. */
async function typeInto(this: Locator, text: string, options?: { timeout?: number }): Promise<void> {
  const page = this.page()
  await this.waitFor({ state: 'attached', ...options })
  if (!(await isHidden(this))) await this.click(options)
  await settled(page)
  await until(() => hasFocus(this), `the focus in ${this}`)
  await page.keyboard.press('ControlOrMeta+a')
  if (!text) await page.keyboard.press('Delete')
  else if (text.length > LONGEST_TYPED) await page.keyboard.insertText(text)
  else await page.keyboard.type(text)
}

/** Makes every page of a phone keep when each of its controls was last tapped. */
export const recordTaps = (context: BrowserContext) =>
  context.addInitScript(() => {
    const taps = new WeakMap<EventTarget, number>()
    Object.assign(globalThis, { taps })
    addEventListener(
      'click',
      ({ target }) => taps.set((target as Element).closest('[tabindex]') ?? target!, performance.now()),
      true,
    )
  })

/** Waits until the control takes another tap. Fields always do. */
const takesAnother = (control: Locator, timeout?: number) =>
  control.evaluate(
    async (element, guard) => {
      if (element.matches('input, textarea')) return
      const last = (globalThis as any).taps.get(element.closest('[tabindex]') ?? element) ?? -guard
      await new Promise(done => setTimeout(done, last + guard - performance.now()))
    },
    PRESS_GUARD,
    { timeout },
  )

/** A tap of the finger, or with a `delay` a long one; a mouse clicks where there is no touchscreen. */
async function tap(this: Locator, options: Parameters<Locator['click']>[0] = {}): Promise<void> {
  const { delay, button, clickCount, ...rest } = options
  if (button || clickCount || !hasTouchscreen(this.page())) return click?.call(this, options)
  if (!rest.trial) await takesAnother(this, rest.timeout)
  if (!delay) return this.tap(rest)
  // Waits until the finger can reach it.
  await this.tap({ ...rest, trial: true })
  const { x, y, width, height } = (await this.boundingBox())!
  await hold(this.page(), [x + width / 2, y + height / 2], delay)
}

/** From now on all steps in this browser are those of a hand: `click()` taps, and `fill()` taps and types. */
export const actByHand = (page: Page, hasTouch: boolean): void => {
  if (hasTouch) touchscreens.add(page.context())
  const locators = Object.getPrototypeOf(page.locator('html'))
  if (click) return
  click = locators.click
  locators.click = tap
  locators.fill = typeInto
}
