import { NavigationContext } from '@react-navigation/native'
import { useContext, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useFocus } from '../../core/hooks/useFocus'
import { hasStatusBar, statusBarHeight } from '../../core/native/insets'
import { GradientGround } from '../layout/GradientGround'
import { w1 } from '../screenScale'

const shadeColors = { from: '#00000080', to: '#00000000' }

interface Props {
  /** White text in the status bar, for a dark ground. */
  isWhite?: boolean
}

/** Free space that a title bar keeps above itself. */
export const statusBarSpace = (): number => (statusBarHeight() ? statusBarHeight() + w1(6) : w1(44))

/** The colour of the status bar's text, without any space. The screen that came to the front last decides on it. */
export function StatusBarText({ isWhite = false }: Props) {
  const navigation = useContext(NavigationContext)
  /** How often the screen has come to the front. A tab may be drawn ahead, before anybody sees it. */
  const [turn, setTurn] = useState(() => (navigation?.isFocused() === false ? 0 : 1))
  useFocus(() => setTurn(turn + 1))
  if (!turn) return null
  return (
    <StatusBar
      // Of several, the one mounted last counts.
      key={turn}
      hidden={false}
      translucent
      backgroundColor="transparent"
      barStyle={isWhite ? 'light-content' : 'dark-content'}
    />
  )
}

interface ViewProps extends Props {
  /** How much a picture behind the bar is darkened for white text, from 0 to 1. */
  shade?: number
}

/** Keeps content clear of the status bar. */
export function StatusBarView({ isWhite, shade = 0 }: ViewProps) {
  const height = statusBarSpace()
  return (
    <View style={{ height }}>
      {hasStatusBar && shade > 0 && statusBarHeight() > 0 && (
        <View style={[styles.shade, { height: 2 * height, opacity: shade }]}>
          <GradientGround {...shadeColors} />
        </View>
      )}
      <StatusBarText isWhite={isWhite} />
    </View>
  )
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
})
