import { exitFrom } from '../routing/open'
import { useUnmount } from './lifetime'

/**
 * Closes a further screen, and all above it, when this component unmounts: mostly the one that `goBackKeyOf`
 * finds in the screen's parameters.
 */
export const useExitFrom = (key?: string | null): void =>
  useUnmount(() => {
    if (key) exitFrom(key)
  })
