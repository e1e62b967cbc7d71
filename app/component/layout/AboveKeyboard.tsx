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

/**
 * Where the keyboard begins in the window. Android counts `screenY` from the top of the display, and tells no new one when
 * the window grows and the keyboard keeps its height.
 */
const topOf = (keyboard: KeyboardMetrics) =>
  Dimensions.get('window').height - iphoneBottomHeight() - keyboard.height

/**
 * Fills its parent, and keeps its children out of the part that the keyboard covers. Android draws edge to
 * edge, so the window does not shrink by itself; a scroll view that shrinks keeps its focused input in sight.
 * `KeyboardAvoidingView` is not used because it must be told how far below the window's top it stands.
 */
export function AboveKeyboard({ style, children }: Props) {
  const frame = useRef<View>(null)
  const keyboard = useRef(Keyboard.isVisible() ? Keyboard.metrics() : undefined)
  const [covered, setCovered] = useState(0)

  const measure = () => {
    if (!keyboard.current) return setCovered(0)
    frame.current?.measure((_x, _y, _width, height, _left, top) => {
      if (keyboard.current && height) setCovered(Math.max(0, top + height - topOf(keyboard.current)))
    })
  }
  const moveTo = useEffectEvent((metrics?: KeyboardMetrics) => {
    keyboard.current = metrics
    measure()
  })
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', event => moveTo(event.endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => moveTo(undefined)),
      // Android tells the new size of a window last, after its layout and its keyboard.
      Dimensions.addEventListener('change', () => moveTo(keyboard.current)),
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
