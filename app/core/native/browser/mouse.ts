import { spendTouch } from '../spentTouch'
import { isField, moverAt } from './moverAt'

/** Pixels that the mouse moves before this counts as a drag and not as a click. */
const SLOP = 8
/** The part of a page's width that turns it. */
const TURN = 0.15

/** The row under the mouse that scrolls sideways. In a text the mouse selects. */
const rowAt = (target: EventTarget | null) => {
  const mover = moverAt(target)
  return mover && isField(mover) ? null : mover
}

interface Hand {
  x: number
  y: number
  row: HTMLElement | null
  /** Where the row stood. */
  left: number
  isDragging: boolean
  isPaged: boolean
}

const dragRow = (hand: Hand, { pointerId, clientX }: PointerEvent) => {
  const { row, x, left } = hand
  if (!row) return
  if (!row.hasPointerCapture(pointerId)) {
    row.setPointerCapture(pointerId)
    // A row that still turns to its page has it off already.
    hand.isPaged = row.style.scrollSnapType === 'none' || getComputedStyle(row).scrollSnapType !== 'none'
    // Otherwise the browser would keep the row on its present page.
    if (hand.isPaged) row.style.scrollSnapType = 'none'
  }
  row.scrollLeft = left + x - clientX
}

/** Safari before version 26.2 has no event for the end of a scroll. */
const whenStill = (row: HTMLElement, run: () => void) => {
  let last = Number.NaN
  const look = setInterval(() => {
    if (row.scrollLeft === last) {
      clearInterval(look)
      run()
    }
    last = row.scrollLeft
  }, 100)
}

/** Turns to the page that the mouse has dragged in. */
const letGo = ({ row, x, left, isPaged }: Hand, { pointerId, clientX }: PointerEvent) => {
  if (!row || !isPaged) return
  const width = row.clientWidth
  const moved = (x - clientX) / width
  const page = Math.round(left / width) + (Math.abs(moved) > TURN ? Math.sign(moved) : 0)
  whenStill(row, () => {
    // The mouse may have taken it again.
    if (!row.hasPointerCapture(pointerId)) row.style.removeProperty('scroll-snap-type')
  })
  // React Native Web replaces the element's own scrollTo.
  row.scroll({ left: page * width, behavior: 'smooth' })
}

/** Lets a mouse act as a finger does: it drags every row that scrolls sideways, and a drag presses nothing. */
export const followMouse = (): void => {
  let hand: Hand | null = null
  const listen = <Type extends keyof WindowEventMap>(
    type: Type,
    listener: (event: WindowEventMap[Type]) => void,
  ) => addEventListener(type, listener, { capture: true })

  listen('pointerdown', ({ pointerType, button, clientX, clientY, target }) => {
    hand = null
    if (pointerType !== 'mouse' || button) return
    const row = rowAt(target)
    hand = { x: clientX, y: clientY, row, left: row?.scrollLeft ?? 0, isDragging: false, isPaged: false }
  })

  listen('pointermove', event => {
    if (!hand || !event.buttons) return
    const across = Math.abs(event.clientX - hand.x)
    const down = Math.abs(event.clientY - hand.y)
    if (!hand.isDragging) {
      if (Math.max(across, down) < SLOP) return
      hand.isDragging = true
      if (across < down) hand.row = null
    }
    spendTouch()
    dragRow(hand, event)
  })

  listen('pointerup', event => {
    if (hand?.isDragging) letGo(hand, event)
    hand = null
  })

  // While a row follows the mouse, no text is selected, no picture is dragged, and nothing around the row moves.
  for (const type of ['selectstart', 'dragstart'] as const) {
    listen(type, event => hand?.row && event.preventDefault())
  }
  listen('mousemove', event => hand?.isDragging && hand.row && event.stopPropagation())
}
