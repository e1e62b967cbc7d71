import { NavigationContext } from '@react-navigation/native'
import { useContext, useState } from 'react'
import { StatusBar, View } from 'react-native'
import { useFocus } from '../../core/hooks/useFocus'
import { statusBarHeight } from '../../core/native/insets'
import { w1 } from '../screenScale'

interface Props {
  /** White text in the status bar, for a dark ground. */
  isWhite?: boolean
}

/** Free space that a title bar keeps above itself. */
export const statusBarSpace = (): number => (statusBarHeight() ? statusBarHeight() + w1(6) : w1(44))

/** Keeps content clear of the status bar. The screen that came to the front last decides on the colour of its text. */
export function StatusBarView({ isWhite = false }: Props) {
  const navigation = useContext(NavigationContext)
  /** How often the screen has come to the front. A tab may be drawn ahead, before anybody sees it. */
  const [turn, setTurn] = useState(() => (navigation?.isFocused() === false ? 0 : 1))
  useFocus(() => setTurn(turn + 1))
  return (
    <View style={{ height: statusBarSpace() }}>
      {turn > 0 && (
        <StatusBar
          // Of several, the one mounted last counts.
          key={turn}
          hidden={false}
          translucent
          backgroundColor="transparent"
          barStyle={isWhite ? 'light-content' : 'dark-content'}
        />
      )}
    </View>
  )
}
