import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { render } from '@testing-library/react-native'
import type { ComponentType, ReactElement, ReactNode } from 'react'
import { listen } from '../events'
import { openFor } from '../routing/openFor'
import { d } from '../state'
import type { RouteAnswers, RouteArgs } from '../types/navigation'

/** A test that needs other screens around this one has set them before. */
const showOnTop = (key: string, routeName: string) => {
  if (!d.scenes.length) d.scenes = [{ key, routeName, route: { key, routeName } }]
}

/** For tests: what the navigator tells a screen of its place. `cover` moves another screen in front, or away. */
export const fakeNavigation = (isCovered = false) => {
  const listeners = new Set<{ event: string; hear: () => void }>()
  return {
    isFocused: () => !isCovered,
    addListener(event: string, hear: () => void) {
      const listener = { event, hear }
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    cover(covers: boolean) {
      isCovered = covers
      for (const { event, hear } of [...listeners]) if (event === (covers ? 'blur' : 'focus')) hear()
    },
  }
}

/** For tests: the `wrapper` of what stands in a screen, for `renderHook`. */
export const screenAround =
  (navigation: ReturnType<typeof fakeNavigation>, key = 'page') =>
  ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key, name: 'Screen' }}>{children}</NavigationRouteContext>
    </NavigationContext>
  )

/** For tests: renders a screen as the navigator does. `key` is that of its entry in `d.scenes`. */
export const renderScreen = (screen: ReactElement, key = 'page', navigation = fakeNavigation()) => {
  showOnTop(key, 'Screen')
  return render(screen, { wrapper: screenAround(navigation, key) })
}

/** For tests: opens a screen with `openFor` and renders it. Resolves to its answer. */
export const renderFor = <K extends keyof RouteAnswers>(
  name: K,
  Screen: ComponentType<any>,
  ...args: RouteArgs<K>
): Promise<RouteAnswers[K] | null> => {
  let params: object | null | undefined
  const stop = listen('NavView', request => {
    params = request.options
  })
  const answer = openFor(name, ...args)
  stop()
  showOnTop('page', name)
  render(
    <NavigationRouteContext value={{ key: 'page', name, params: params ?? undefined }}>
      <Screen {...params} />
    </NavigationRouteContext>,
  )
  return answer
}
