import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Keyboard, StyleSheet, TextInput, View } from 'react-native'
import { keyboard } from '../../core/native/keyboard'
import { Press } from '../buttons/Press'
import { useBlurOnUnmount } from '../inputs/useBlurOnUnmount'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'

export interface PasswordInputHandle {
  textInputFocus: () => void
  /** Empties the boxes; with `blur` the keyboard closes too. */
  clearText: (blur?: boolean) => void
}

interface Props {
  maxLength: number
  onChange?: (text: string) => void
  /** Called with the last digit. */
  onEnd?: (text: string) => void
  /** The field keeps its keys to itself, so Escape does not act as the back key while it has the focus. */
  onEscape?: () => void
  autoFocus?: boolean
  ref?: Ref<PasswordInputHandle>
}

/** A row of boxes that fill with dots while a numeric password is typed. */
export function PasswordInput({ maxLength, onChange, onEnd, onEscape, autoFocus = false, ref }: Props) {
  const [text, setText] = useState('')
  const field = useRef<TextInput>(null)
  useBlurOnUnmount(field)
  const focus = () => keyboard.open(field.current)

  useImperativeHandle(ref, () => ({
    textInputFocus: focus,
    clearText(blur) {
      setText('')
      if (blur) field.current?.blur()
    },
  }))
  useEffect(() => {
    const closing = Keyboard.addListener('keyboardDidHide', () => field.current?.blur())
    return () => closing.remove()
  }, [])

  const type = (typed: string) => {
    setText(typed)
    onChange?.(typed)
    if (typed.length === maxLength) onEnd?.(typed)
  }

  return (
    <View>
      <Press
        guard={0}
        keepsKeyboard
        onPress={focus}
        accessibilityLabel="密码"
        aria-valuetext={`${text.length}/${maxLength}`}
        style={styles.row}
      >
        {Array.from({ length: maxLength }, (_, i) => (
          <View key={i} style={[styles.box, i === text.length && styles.next]}>
            {i < text.length && <View style={styles.dot} />}
          </View>
        ))}
      </Press>
      <TextInput
        ref={field}
        accessibilityLabel="数字密码"
        value={text}
        onChangeText={type}
        onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && onEscape?.()}
        maxLength={maxLength}
        autoFocus={autoFocus}
        keyboardType="numeric"
        autoComplete="off"
        secureTextEntry
        caretHidden
        style={styles.field}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(4) },
  box: {
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    borderWidth: 1,
    borderColor: colors.sunken,
    backgroundColor: colors.sunken,
  },
  next: { borderColor: colors.main },
  dot: { width: w1(8), height: w1(8), borderRadius: radius.pill, backgroundColor: colors.title },
  // Outside of the screen: the boxes show what is typed here.
  field: { position: 'absolute', left: -10_000, width: 100, height: 1, fontSize: 16 },
})
