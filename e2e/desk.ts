import type { Locator, Page } from 'playwright-core'
import { hasFocus, hasTouchscreen } from './hands'

/** For journeys that people make with a phone, and on a desk with a mouse and a keyboard. */
export const DEVICES = [
  { desk: false, where: 'on a phone' },
  { desk: true, where: 'on a desk' },
]

const MOST_TABS = 20

export const isOnDesk = (page: Page): boolean => !hasTouchscreen(page)

/** Presses Tab until this has the focus. */
const tabTo = async (target: Locator): Promise<void> => {
  for (let pressed = 0; pressed < MOST_TABS; pressed++) {
    await target.page().keyboard.press('Tab')
    if (await hasFocus(target)) return
  }
  throw new Error(`${MOST_TABS} times Tab do not lead to ${target}`)
}

/** Fills these fields from the first to the last. On a desk, Tab leads to the next one. */
export const fillInTurn = async (fields: [Locator, string][]): Promise<void> => {
  for (const [i, [field, value]] of fields.entries()) {
    if (!i || !isOnDesk(field.page())) await field.fill(value)
    else {
      await tabTo(field)
      await field.page().keyboard.type(value)
    }
  }
}

/** Taps on this, or on a desk goes on to it with Tab and presses the space bar. */
export const tapOrSpace = async (target: Locator): Promise<void> => {
  if (!isOnDesk(target.page())) return target.click()
  await tabTo(target)
  await target.page().keyboard.press('Space')
}
