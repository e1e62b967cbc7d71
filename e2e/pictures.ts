import { mkdirSync } from 'node:fs'
import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { hasOpenRequests } from './waiting'

const PICTURES = process.env.PICTURES

/** Milliseconds after which a screen that never rests, like a spinner or a video, is taken as it is. */
const LONGEST = 5000
/** Milliseconds between two looks. Longer than the moment for which a list holds back loaded pictures. */
const STILL = 200

const isDrawing = (page: Page) =>
  page.evaluate(
    () =>
      document.fonts.status === 'loading' ||
      [...document.images].some(image => {
        const { width, top, bottom, left, right } = image.getBoundingClientRect()
        return (
          !image.complete &&
          // A covered screen keeps its layout, and loads its images once it is back.
          image.checkVisibility() &&
          width > 0 &&
          bottom > 0 &&
          top < innerHeight &&
          right > 0 &&
          left < innerWidth
        )
      }),
  )

/**
 * Keeps a picture of the screen in the folder that PICTURES names, once its answers and images have come
 * and nothing moves. With `atOnce` it does not wait: for a state that passes, like loading.
 */
export const picture = async (page: Page, name: string, { atOnce = false } = {}): Promise<void> => {
  if (!PICTURES) return
  let before: Buffer | undefined
  for (const end = Date.now() + LONGEST; !atOnce && Date.now() < end; await pause(STILL)) {
    const isBusy = hasOpenRequests(page) || (await isDrawing(page))
    const now = isBusy ? undefined : await page.screenshot({ type: 'jpeg', scale: 'css' })
    if (now && before?.equals(now)) break
    before = now
  }
  mkdirSync(PICTURES, { recursive: true })
  await page.screenshot({ path: `${PICTURES}/${name}.png` })
}
