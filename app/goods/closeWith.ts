import type { Screen } from '../core/hooks/useScreen'
import { exitFrom } from '../core/routing/open'

/** Closes a screen, and with it the opener whose key is given as `goBackKey`. */
export const closeWith = (screen: Screen, goBackKey?: string): void => {
  if (goBackKey && screen.isOnTop) exitFrom(goBackKey)
  else screen.exitView()
}
