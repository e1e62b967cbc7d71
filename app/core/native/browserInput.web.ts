import { followKeys } from './browser/keyPress'
import { freeFocusFromClosedLayers, mainButtons } from './browser/layerFocus'
import { followMouse } from './browser/mouse'

/** Lets a mouse, the keys and the focus do in a browser what they do on a phone. */
export const mendBrowserInput = (): void => {
  followMouse()
  followKeys()
  freeFocusFromClosedLayers()
}

/** The props of a screen that lies behind another one: the Tab key does not lead into it. */
export const outOfReach = { inert: true }

/** The `ref` of a dialog's main button. */
export const mainButton = (button: unknown): void => {
  if (button) mainButtons.add(button as HTMLElement)
}
