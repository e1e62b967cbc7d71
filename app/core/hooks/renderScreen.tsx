import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { render } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'

/** For tests: renders a screen as the navigator does. `key` is that of its entry in `d.scenes`. */
export const renderScreen = (screen: ReactElement, key = 'page') => {
  const navigation = { addListener: () => () => {}, isFocused: () => true }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key, name: 'Screen' }}>{children}</NavigationRouteContext>
    </NavigationContext>
  )
  return render(screen, { wrapper })
}
