import { BACKDROP } from './backdrop'
import { isField } from './moverAt'

/** What each key presses in a browser. React Native Web leaves these out, and presses buttons only. */
const PRESSED_BY: Record<string, string> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
}

/** Lets the space bar and the Enter key press every control as they press a browser's own. */
export const followKeys = (): void => {
  let held: HTMLElement | null = null

  addEventListener(
    'keydown',
    event => {
      const target = event.target as HTMLElement
      // Where a layer has no main button, its backdrop keeps the focus, and Enter would close the layer. While it is
      // held down, it would also answer the question that it has opened.
      if (event.key === 'Enter' && (target.matches(BACKDROP) || (event.repeat && !isField(target)))) {
        event.preventDefault()
        return event.stopPropagation()
      }
      if (!PRESSED_BY[event.key] || !target.matches(PRESSED_BY[event.key])) return
      // The space bar would scroll the page.
      event.preventDefault()
      held = target
    },
    { capture: true },
  )
  // A key that is held down repeats itself, but is let go only once.
  addEventListener(
    'keyup',
    ({ key, target }) => {
      if (!PRESSED_BY[key]) return
      if (held === target) held?.click()
      held = null
    },
    { capture: true },
  )
}
