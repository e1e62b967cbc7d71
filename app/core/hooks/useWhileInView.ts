import { NavigationContext } from '@react-navigation/native'
import { createContext, type DependencyList, type EffectCallback, useContext, useEffect } from 'react'
import { useEffectEvent } from './useEffectEvent'

/** Whether the component's page is the selected one, on a screen whose pages lie behind tabs. */
export const PageInView = createContext(true)

const nothing = () => {}

/**
 * Like `useEffect`, but the effect also ends while another screen or tab covers the component's own, and starts
 * again afterwards.
 */
export const useWhileInView = (begin: EffectCallback, dependencies: DependencyList): void => {
  const navigation = useContext(NavigationContext)
  const isPageInView = useContext(PageInView)
  const run = useEffectEvent(begin)
  useEffect(() => {
    if (!isPageInView) return
    let end: (() => void) | null = null
    const start = () => {
      end ??= run() || nothing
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
  }, [navigation, isPageInView, ...dependencies])
}
