import type { Page } from 'playwright-core'
import { takesTaps } from './waiting'

/** Moves a finger in small steps, as a hand does. */
export const drag = async (page: Page, from: number, to: number) => {
  await takesTaps(page)
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 180, y }] })
  await touch('touchStart', from)
  for (let step = 1; step <= 10; step++) await touch('touchMove', from + ((to - from) * step) / 10)
  await touch('touchEnd')
}
