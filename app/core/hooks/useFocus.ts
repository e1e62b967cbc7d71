import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { useEffectEvent } from './useEffectEvent'

/** Hears when the screen comes to the front again, and when another one covers it. */
export const useFocus = (onFocus?: () => void, onBlur?: () => void): void => {
  const navigation = useContext(NavigationContext)
  const focus = useEffectEvent(() => onFocus?.())
  const blur = useEffectEvent(() => onBlur?.())
  useLayoutEffect(() => {
    const releases = [
      navigation?.addListener('focus', () => focus()),
      navigation?.addListener('blur', () => blur()),
    ]
    return () => {
      for (const release of releases) release?.()
    }
  }, [navigation])
}
