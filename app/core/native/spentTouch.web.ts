import type { SpendTouch } from './types'

/**
 * A browser sends a click after every touch, to whatever lies there by then. It belongs to the touch until the next
 * one begins, and a touch that has turned into scrolling has none.
 */
let isSpent = false

addEventListener(
  'pointerdown',
  () => {
    isSpent = false
  },
  { capture: true },
)

// Without its default a finger's touch has no click, not even one for a web page in a frame.
addEventListener(
  'touchend',
  event => {
    if (!isSpent || !event.cancelable || event.touches.length) return
    event.preventDefault()
    // React Native Web ignores the mouse until the last of the events that would have followed.
    document.dispatchEvent(new MouseEvent('mouseup'))
  },
  { passive: false },
)

addEventListener(
  'click',
  event => {
    // A click by a key or a screen reader counts no taps.
    if (!isSpent || !event.detail) return
    isSpent = false
    event.preventDefault()
    event.stopPropagation()
  },
  { capture: true },
)

export const spendTouch: SpendTouch = () => {
  isSpent = true
}
