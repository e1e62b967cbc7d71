import { NavigationContext } from '@react-navigation/native'
import { type DependencyList, useContext, useEffect } from 'react'
import { useEffectEvent } from './useEffectEvent'

/**
 * Like `useEffect`, but the effect also ends while another screen or tab covers the component's own, and starts
 * again afterwards. That causes no render.
 */
export const useWhileInView = (begin: () => () => void, dependencies: DependencyList): void => {
  const navigation = useContext(NavigationContext)
  const run = useEffectEvent(begin)
  useEffect(() => {
    let end: (() => void) | null = null
    const start = () => {
      end ??= run()
    }
    const stop = () => {
      end?.()
      end = null
    }
    const releases = [navigation?.addListener('focus', start), navigation?.addListener('blur', stop)]
    if (!navigation || navigation.isFocused()) start()
    return () => {
      for (const release of releases) release?.()
      stop()
    }
  }, [navigation, ...dependencies])
}
