import { scrollsSideways } from './scrollsSideways'
import type { OwnSideSwipes } from './types'

/** Whether the browser itself moves something here: a row that scrolls sideways, or the text of a field. */
const isMovedByBrowser = (target: EventTarget | null, area: HTMLElement) => {
  for (let node = target as HTMLElement | null; node && node !== area; node = node.parentElement) {
    if (node.matches('input, textarea') || scrollsSideways(node)) return true
  }
  return false
}

/**
 * The browser takes a quick swipe for the start of a scroll that runs on. For half a second a tap would only stop
 * that, and reach neither button nor field.
 */
export const ownSideSwipes: OwnSideSwipes = view => {
  if (!view) return
  const area = view as unknown as HTMLElement
  let from: Touch | null = null

  area.ontouchstart = ({ touches, target }) => {
    from = touches.length === 1 && !isMovedByBrowser(target, area) ? touches[0] : null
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
