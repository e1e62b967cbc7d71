import { UIManager } from 'react-native'
import { keyboard } from '../keyboard'
import { BACKDROP } from './backdrop'
import { isField } from './moverAt'

/** Marks the main button of a dialog. It has the focus when the dialog opens on a desk: Enter then answers with it. */
export const MAIN_BUTTON = 'data-main-button'

/** A layer that fades out takes no touches. */
const isFadingOut = (): boolean => {
  const layer = document.querySelector('[role="dialog"][aria-modal="true"]')
  return layer !== null && getComputedStyle(layer).pointerEvents === 'none'
}

/**
 * React Native Web holds the focus inside a layer until it has faded out, and then hands it back to the control
 * that opened it. A field that the user has tapped meanwhile, or that the next dialog has focused, would lose it.
 */
export const freeFocusFromClosedLayers = (): void => {
  // The layer listens on the document, which this event then does not reach. React listens to "focusin".
  window.addEventListener('focus', event => isFadingOut() && event.stopPropagation(), true)

  // React Native Web focuses the backdrop, and looks for another place if it does not keep the focus at first.
  window.addEventListener('focusin', ({ target }) => {
    if (!keyboard.isOnDesk() || !(target as HTMLElement).matches(BACKDROP)) return
    queueMicrotask(() => {
      const button = (target as HTMLElement).querySelector<HTMLElement>(`[${MAIN_BUTTON}]`)
      if (document.activeElement === target) button?.focus({ preventScroll: true })
    })
  })

  const manager = UIManager as unknown as { focus(element: HTMLElement): void }
  const { focus } = manager
  manager.focus = element => {
    if (document.activeElement !== document.body) return
    // The browser would scroll there, although the user may have scrolled on meanwhile.
    element.focus({ preventScroll: true })
    focus(element)
  }
}

/** A layer that has just opened takes the focus. A field that is tapped in that moment would never get it. */
export const giveFocusToTappedFields = (): void => {
  let awaiting: EventTarget | null = null
  const listen = (type: 'mousedown' | 'focusin' | 'click', run: (target: HTMLElement) => void) =>
    addEventListener(type, ({ target }) => run(target as HTMLElement), { capture: true })

  listen('mousedown', target => {
    awaiting = isField(target) && target !== document.activeElement ? target : null
  })
  listen('focusin', target => {
    if (target === awaiting) awaiting = null
  })
  listen('click', target => {
    if (target === awaiting) target.focus()
  })
}
