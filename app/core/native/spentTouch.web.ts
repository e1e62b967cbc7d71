import type { SpendTouch } from './types'

/**
 * A browser sends a click after every touch, to whatever lies there by then. It belongs to the touch until the next
 * one begins, and a touch that has turned into scrolling has none.
 */
let isSpent = false
let isFinger = false

addEventListener(
  'pointerdown',
  ({ pointerType }) => {
    isSpent = false
    isFinger = pointerType === 'touch'
  },
  { capture: true },
)

// A finger that rests for half a second asks for the browser's menu. React Native Web, which listens at the document,
// would then take the touch away from what is held down.
document.documentElement.addEventListener('contextmenu', event => {
  if (!isFinger) return
  event.stopPropagation()
  if (isSpent) event.preventDefault()
})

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
