import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Milliseconds in which a second tap still belongs to a double tap. */
const DOUBLE_TAP = 400

interface Props {
  topScreenKey: string
  /** The screen with this key takes taps from now on. */
  onDown: (screenKey: string) => void
}

/**
 * Swallows taps for a moment after another screen has come to the top, so that the second half of a double
 * tap cannot press a button which the user has not seen yet.
 */
export function TapShield({ topScreenKey, onDown }: Props) {
  const [state, setState] = useState({ topScreenKey, isUp: false })
  if (state.topScreenKey !== topScreenKey) setState({ topScreenKey, isUp: true })
  useEffect(() => {
    if (!state.isUp) return
    const timer = setTimeout(() => {
      setState({ ...state, isUp: false })
      onDown(state.topScreenKey)
    }, DOUBLE_TAP)
    return () => clearTimeout(timer)
  }, [state, onDown])
  if (!state.isUp) return null
  return (
    <View
      testID="tap-shield"
      collapsable={false}
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => true}
    />
  )
}
