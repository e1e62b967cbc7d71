import { UIManager } from 'react-native'

/**
 * A layer that has faded out hands the focus back to the control that opened it. The browser would scroll there,
 * although the user may have scrolled on meanwhile.
 */
export const keepPlaceOnFocus = (): void => {
  const manager = UIManager as unknown as { focus(element: HTMLElement): void }
  const { focus } = manager
  manager.focus = element => {
    element.focus({ preventScroll: true })
    focus(element)
  }
}
