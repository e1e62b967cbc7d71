import type { Page } from 'playwright-core'
import { takesTaps } from './waiting'

type Point = [x: number, y: number]

/** Moves a finger in small steps, as a hand does. */
export const drag = async (page: Page, [fromX, fromY]: Point, [toX, toY]: Point) => {
  await takesTaps(page)
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  const placeAt = (part: number) => ({ x: fromX + (toX - fromX) * part, y: fromY + (toY - fromY) * part })
  await touch('touchStart', placeAt(0))
  for (let step = 1; step <= 10; step++) await touch('touchMove', placeAt(step / 10))
  await touch('touchEnd')
}
