import type { DragWithMouse } from './types'

/** Pixels that the mouse moves before this counts as a drag and not as a click. */
const SLOP = 8
/** The part of a page's width that turns it. */
const TURN = 0.15

export const dragWithMouse: DragWithMouse = scroller => {
  if (!scroller) return
  const row = scroller as HTMLElement
  let from: { x: number; left: number } | null = null
  let isPaged = false

  row.style.userSelect = 'none'

  row.onpointerdown = ({ pointerType, button, clientX }) => {
    from = pointerType === 'mouse' && button === 0 ? { x: clientX, left: row.scrollLeft } : null
  }

  row.onpointermove = ({ pointerId, buttons, clientX }) => {
    if (!from || !buttons) return
    if (!row.hasPointerCapture(pointerId)) {
      if (Math.abs(clientX - from.x) < SLOP) return
      // The capture also keeps the closing click from what lies under the mouse.
      row.setPointerCapture(pointerId)
      isPaged ||= getComputedStyle(row).scrollSnapType !== 'none'
      row.style.scrollSnapType = 'none'
    }
    row.scrollLeft = from.left + from.x - clientX
  }

  row.onpointerup = ({ pointerId, clientX }) => {
    if (from && isPaged && row.hasPointerCapture(pointerId)) {
      const width = row.clientWidth
      const moved = (from.x - clientX) / width
      const page = Math.round(from.left / width) + (Math.abs(moved) > TURN ? Math.sign(moved) : 0)
      // React Native Web replaces the element's own scrollTo.
      row.scroll({ left: page * width, behavior: 'smooth' })
    }
    from = null
  }

  row.addEventListener('scrollend', () => {
    if (!from) row.style.scrollSnapType = ''
  })
}
