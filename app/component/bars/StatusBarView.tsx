import { NavigationContext } from '@react-navigation/native'
import { useContext, useState } from 'react'
import { StatusBar, View } from 'react-native'
import { useFocus } from '../../core/hooks/useFocus'
import { statusBarHeight } from '../../core/native/insets'
import { w1 } from '../screenScale'

interface Props {
  /** Light text in the status bar, for dark grounds. */
  isWhite?: boolean
}

/** Height that a screen keeps free for the system status bar. */
export const statusBarSpace = (): number => (statusBarHeight() ? statusBarHeight() + w1(6) : w1(44))

/** Keeps content clear of the status bar. The one placed last decides on the colour of its text. */
export function StatusBarView({ isWhite = false }: Props) {
  const navigation = useContext(NavigationContext)
  const [isInFront, setInFront] = useState(() => navigation?.isFocused() ?? true)
  useFocus(
    () => setInFront(true),
    () => setInFront(false),
  )
  return (
    <View style={{ height: statusBarSpace() }}>
      {isInFront && (
        <StatusBar
          hidden={false}
          translucent
          backgroundColor="transparent"
          barStyle={isWhite ? 'light-content' : 'dark-content'}
        />
      )}
    </View>
  )
}
