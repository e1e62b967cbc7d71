import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { takesTaps } from './waiting'

type Point = [x: number, y: number]

/** Moves a finger in steps, as a hand does: the fewer, the quicker. */
export const drag = async (page: Page, [fromX, fromY]: Point, [toX, toY]: Point, steps = 10) => {
  await takesTaps(page)
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  const placeAt = (part: number) => ({ x: fromX + (toX - fromX) * part, y: fromY + (toY - fromY) * part })
  await touch('touchStart', placeAt(0))
  for (let step = 1; step <= steps; step++) await touch('touchMove', placeAt(step / steps))
  await touch('touchEnd')
}

/** Milliseconds after which a phone's browser takes a touch for a long one. */
const LONG = 500

/** Holds a finger down. A long touch asks for the browser's menu, as on a phone, and no click follows it. */
export const hold = async (page: Page, [x, y]: Point, duration: number) => {
  const finger = await page.context().newCDPSession(page)
  const held = finger.send('Input.synthesizeTapGesture', { x, y, duration, gestureSourceType: 'touch' })
  if (duration >= LONG) {
    await pause(LONG)
    await page.evaluate(
      ([x, y]) => {
        const menu = { bubbles: true, cancelable: true, clientX: x, clientY: y, pointerType: 'touch' }
        document.elementFromPoint(x, y)?.dispatchEvent(new PointerEvent('contextmenu', menu))
      },
      [x, y],
    )
  }
  await held
}
