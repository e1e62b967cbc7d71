import { moverAt } from './browser/moverAt'
import type { OwnSideSwipes } from './types'

/**
 * The browser takes a quick swipe for the start of a scroll that runs on. For half a second a tap would only stop
 * that, and reach neither button nor field.
 */
export const ownSideSwipes: OwnSideSwipes = view => {
  if (!view) return
  const area = view as unknown as HTMLElement
  let from: Touch | null = null

  area.ontouchstart = ({ touches, target }) => {
    from = touches.length === 1 && !moverAt(target, area) ? touches[0] : null
  }
  const move = (event: TouchEvent) => {
    if (!from) return
    const [{ clientX, clientY }] = event.touches
    const isSideways = Math.abs(clientX - from.clientX) > 2 * Math.abs(clientY - from.clientY)
    if (isSideways && event.cancelable) event.preventDefault()
    else from = null
  }
  area.addEventListener('touchmove', move, { passive: false })
}
