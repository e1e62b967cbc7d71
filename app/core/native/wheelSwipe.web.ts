import type { WheelSwipe } from './types'

/** Milliseconds in which a wheel that has come to rest does not turn. Until then all its turns are one swipe. */
const REST = 120
/** Pixels. A trackpad reports less while fingers only rest on it, and for a while after they have left it. */
const LEAST = 4
/** The part of the view's height that a swipe is long. */
const LENGTH = 0.6
const STEPS = 4

const scrollsUpright = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

/** Whether a list between this place and the view scrolls with the wheel. */
const isInList = (target: EventTarget | null, area: HTMLElement) => {
  for (let node = target as Element | null; node && node !== area; node = node.parentElement)
    if (scrollsUpright(node)) return true
  return false
}

/** Drags the view with a mouse of our own, one step in each frame. */
const swipe = (area: HTMLElement, clientX: number, from: number, distance: number) => {
  const send = (type: string, step: number) =>
    area.dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        buttons: type === 'mouseup' ? 0 : 1,
        clientX,
        clientY: from + (distance * step) / STEPS,
      }),
    )
  let step = 0
  const move = () => {
    send('mousemove', ++step)
    // At once: the hand on the wheel also moves the real mouse, which would take the last step back.
    if (step === STEPS) send('mouseup', step)
    else requestAnimationFrame(move)
  }
  send('mousedown', 0)
  requestAnimationFrame(move)
}

export const swipeWithWheel: WheelSwipe = view => {
  if (!view) return
  const area = view as unknown as HTMLElement
  let last = Number.NEGATIVE_INFINITY
  area.onwheel = ({ target, deltaX, deltaY, clientX, clientY, ctrlKey, timeStamp }) => {
    // With Control the wheel enlarges the page.
    if (ctrlKey || Math.max(Math.abs(deltaX), Math.abs(deltaY)) < LEAST) return
    const isNew = timeStamp - last > REST
    last = timeStamp
    if (!isNew || Math.abs(deltaY) <= Math.abs(deltaX) || isInList(target, area)) return
    swipe(area, clientX, clientY, -Math.sign(deltaY) * area.clientHeight * LENGTH)
  }
}
