import type { WatchPull } from './types'

/** Pixels that the finger moves before this counts as a pull and not as a tap. */
const SLOP = 8

/** Whether everything scrollable under the finger, up to the area, stands at its top. */
const canPull = (target: EventTarget | null, area: HTMLElement) => {
  for (let node = target as HTMLElement | null; node && node !== area; node = node.parentElement) {
    if (node.scrollTop > 0 || node.matches('input, textarea')) return false
  }
  return true
}

export const watchPull: WatchPull = (view, { pull, release }) => {
  const area = view as HTMLElement
  const stop = new AbortController()
  const { signal } = stop
  let from: { x: number; y: number } | null = null
  let pulling = false

  const start = (target: EventTarget | null, x: number, y: number) => {
    from = canPull(target, area) ? { x, y } : null
  }

  const move = (event: Event, x: number, y: number) => {
    if (!from) return
    const down = y - from.y
    if (!pulling) {
      if (Math.max(Math.abs(down), Math.abs(x - from.x)) < SLOP) return
      if (down < Math.abs(x - from.x)) {
        from = null
        return
      }
      pulling = true
    }
    // Keeps the browser from scrolling along, and from reloading the page.
    if (event.cancelable) event.preventDefault()
    pull(Math.max(0, down - SLOP))
  }

  const end = () => {
    if (pulling) release()
    from = null
    pulling = false
  }

  const touch = ({ touches }: TouchEvent) => [touches[0].clientX, touches[0].clientY] as const
  area.addEventListener('touchstart', event => start(event.target, ...touch(event)), {
    signal,
    passive: true,
  })
  area.addEventListener('touchmove', event => move(event, ...touch(event)), { signal, passive: false })
  area.addEventListener('touchend', end, { signal })
  area.addEventListener('touchcancel', end, { signal })

  area.addEventListener('mousedown', event => start(event.target, event.clientX, event.clientY), { signal })
  window.addEventListener('mousemove', event => move(event, event.clientX, event.clientY), { signal })
  window.addEventListener('mouseup', end, { signal })
  area.addEventListener('selectstart', event => from && event.preventDefault(), { signal })
  return () => stop.abort()
}
