import type { SpendTouch } from './types'

/**
 * A browser sends a click after every touch, to whatever lies there by then. It belongs to the touch until the next
 * one begins, and a touch that has turned into scrolling has none.
 */
let isSpent = false
let isFinger = false
/** What the finger has touched, the control that it was in, and the place. */
let touched: Element | null = null
let touchedControl: Element | null = null
let place: [x: number, y: number] = [0, 0]

const controlOf = (target: Element | null) =>
  target?.closest('[tabindex], a, button, input, textarea') ?? null

addEventListener(
  'pointerdown',
  ({ pointerType, target, clientX, clientY }) => {
    isSpent = false
    isFinger = pointerType === 'touch'
    touched = target as Element
    touchedControl = controlOf(touched)
    place = [clientX, clientY]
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

/** Whether a control gets the click only because what the finger has touched has moved on or gone. */
const isForAnother = ({ target }: Event): boolean => {
  const control = controlOf(target as Element)
  if (!isFinger || !control || control === touchedControl) return false
  // A browser also presses a small control when the finger has touched right beside it.
  return !touched?.isConnected || controlOf(document.elementFromPoint(...place)) !== touchedControl
}

addEventListener(
  'click',
  event => {
    // A click by a key or a screen reader counts no taps.
    if (!event.detail || !(isSpent || isForAnother(event))) return
    // A banner that was touched while it slid away is pressed all the same. Layers that fade out are inert.
    const pressed = !isSpent && touched?.isConnected && !touched.closest('[inert]') ? touchedControl : null
    isSpent = false
    event.preventDefault()
    event.stopPropagation()
    ;(pressed as HTMLElement | null)?.click()
  },
  { capture: true },
)

export const spendTouch: SpendTouch = () => {
  isSpent = true
}
