import { useEffect, useState } from 'react'
import { Keyboard, type LayoutRectangle, Pressable, StyleSheet } from 'react-native'

interface Props {
  /** Where the field stands in its parent. */
  frame: LayoutRectangle
  isFocused: boolean
  disabled: boolean
  /** Opens the keyboard for the field. */
  onPress: () => void
}

/**
 * Lies over a text field that would keep a page from scrolling under the finger, as long as nobody types there.
 * A screen reader finds the field itself.
 */
export function SwipeCover({ frame, isFocused, disabled, onPress }: Props) {
  const [isTyping, setTyping] = useState(isFocused)
  useEffect(() => {
    setTyping(isFocused)
    // The field keeps the focus when the keyboard closes.
    const closing = Keyboard.addListener('keyboardDidHide', () => setTyping(false))
    return () => closing.remove()
  }, [isFocused])
  if (isTyping) return null
  const press = () => {
    setTyping(true)
    onPress()
  }
  return (
    <Pressable
      testID="swipeCover"
      accessible={false}
      importantForAccessibility="no"
      tabIndex={-1}
      disabled={disabled}
      onPress={press}
      style={[styles.cover, { left: frame.x, top: frame.y, width: frame.width, height: frame.height }]}
    />
  )
}

const styles = StyleSheet.create({ cover: { position: 'absolute' } })
