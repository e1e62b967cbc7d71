import { BackHandler } from 'react-native'

/**
 * Hears the phone's back key, the latest listener first; one that answers true has dealt with it. The
 * stack closes its top screen by itself.
 */
export const onBackKey = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}
