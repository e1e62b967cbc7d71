// Evaluated now, not at its first use: that is within a touch whose beginning it has to see.
import './spentTouch'
import { followKeys } from './browser/keyPress'
import { freeFocusFromClosedLayers, giveFocusToTappedFields, MAIN_BUTTON } from './browser/layerFocus'
import { followMouse } from './browser/mouse'

/** Lets a mouse, the keys and the focus do in a browser what they do on a phone. */
export const mendBrowserInput = (): void => {
  followMouse()
  followKeys()
  freeFocusFromClosedLayers()
  giveFocusToTappedFields()
}

/** The props of what lies behind a screen, or fades out: neither taps nor the Tab key reach it. */
export const outOfReach = { inert: true }

/** The `ref` of a dialog's main button. */
export const mainButton = (button: unknown): void => {
  ;(button as HTMLElement | null)?.setAttribute(MAIN_BUTTON, '')
}
