import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  Dimensions,
  Keyboard,
  type KeyboardMetrics,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { iphoneBottomHeight } from '../../core/native/insets'

interface Props {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Android counts `screenY` from the top of the display, where the window does not begin when two apps share it. */
const topOf = (keyboard?: KeyboardMetrics) =>
  keyboard &&
  Math.min(keyboard.screenY, Dimensions.get('window').height - iphoneBottomHeight() - keyboard.height)

/**
 * Fills its parent, and keeps its children out of the part that the keyboard covers. Android draws edge to
 * edge, so the window does not shrink by itself; a scroll view that shrinks keeps its focused input in sight.
 * `KeyboardAvoidingView` is not used because it must be told how far below the window's top it stands.
 */
export function AboveKeyboard({ style, children }: Props) {
  const frame = useRef<View>(null)
  const keyboardTop = useRef(Keyboard.isVisible() ? topOf(Keyboard.metrics()) : undefined)
  const [covered, setCovered] = useState(0)

  const measure = () => {
    if (keyboardTop.current === undefined) return setCovered(0)
    frame.current?.measure((_x, _y, _width, height, _left, top) => {
      const edge = keyboardTop.current
      if (edge !== undefined && height) setCovered(Math.max(0, top + height - edge))
    })
  }
  const moveTo = useEffectEvent((top?: number) => {
    keyboardTop.current = top
    measure()
  })
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', event => moveTo(topOf(event.endCoordinates))),
      Keyboard.addListener('keyboardDidHide', () => moveTo(undefined)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])

  return (
    <View
      ref={frame}
      testID="aboveKeyboard"
      onLayout={measure}
      style={[styles.fill, style, { paddingBottom: covered }]}
    >
      {/* Children with an absolute position ignore the padding of their own parent. */}
      <View style={styles.inner}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  /** A touch beside the children belongs to the outer frame, which may let it through. */
  inner: { flex: 1, pointerEvents: 'box-none' },
})
