import { createContext, type Ref, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type LayoutRectangle, StyleSheet, TextInput, type TextInputProps, View } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { keyboard } from '../../core/native/keyboard'
import { useNativeTextStyle } from '../../core/native/nativeTextStyle'
import { noteEvent, onceDrawn } from '../../core/pressGuard'
import { dealFontSize } from '../../core/utils/fontSize'
import { typedPhone } from '../../core/utils/texts'
import { colors } from '../theme'
import { SwipeCover } from './SwipeCover'
import { useBlurOnUnmount } from './useBlurOnUnmount'

export interface AppTextInputHandle {
  setFocus: () => void
  setBlur: () => void
}

interface Props extends Omit<TextInputProps, 'ref' | 'onChange'> {
  /** Distance of the underline above the input's bottom edge. */
  underlineBottom?: number
  underlineColor?: string
  /** The text is a phone number: blanks are taken out before it is cut to `maxLength`. */
  isPhone?: boolean
  ref?: Ref<AppTextInputHandle>
}

/** Whether a field stands in a dialog or sheet, which has a window of its own. */
export const DialogContext = createContext(false)

/**
 * How far typed texts follow the size of letters in the phone's settings. The rows and labels around them keep theirs, so
 * the end of a card number would be out of sight.
 */
const MOST_GROWTH = 1.15

/** As on a phone, a tap into a text field presses nothing around it, such as a card that closes the keyboard. */
const keepsTap = { onClick: (event: { stopPropagation(): void }) => event.stopPropagation() }

/** The text input of the client. */
export function AppTextInput({
  underlineBottom = 8,
  underlineColor = 'transparent',
  isPhone,
  autoFocus = false,
  style,
  ref,
  ...rest
}: Props) {
  const input = useRef<TextInput>(null)
  useBlurOnUnmount(input)
  const [box, setBox] = useState<LayoutRectangle>({ x: 0, y: 0, width: 0, height: 0 })
  useImperativeHandle(ref, () => ({
    setFocus: () => keyboard.open(input.current),
    setBlur: () => input.current?.blur(),
  }))

  const delay = useContext(DialogContext) && autoFocus ? keyboard.dialogDelay : 0
  useEffect(() => {
    const timer = delay ? setTimeout(() => keyboard.open(input.current), delay) : undefined
    return () => clearTimeout(timer)
  }, [delay])

  const { value = '', maxLength, onChangeText } = rest
  const [hasSelection, setHasSelection] = useState(false)
  const nativeStyle = useNativeTextStyle(StyleSheet.flatten(style)?.fontWeight)
  const isFull = maxLength !== undefined && value.length >= maxLength
  const keepPhone = (phone: string) => {
    // Whatever is typed into a full number would push its end out. A longer one that was saved before can be shortened.
    if (!maxLength || phone.length <= maxLength || phone.length < value.length) onChangeText?.(phone)
    else if (!isFull) onChangeText?.(phone.slice(0, maxLength))
  }
  const enterPhone = (text: string) => {
    const phone = typedPhone(text)
    // A text that is changed while an input method still composes it would come twice.
    if (phone === text) keepPhone(phone)
    else keyboard.whenComposed(() => keepPhone(phone))
  }

  const latestSubmit = useLatest(rest.onSubmitEditing)

  const { textAlign } = StyleSheet.flatten(style) ?? {}
  const isAligned = textAlign === 'right' || textAlign === 'center'
  const takesSwipes = isAligned && !rest.multiline && keyboard.takesSwipes
  const [isFocused, setFocused] = useState(false)

  const underline = {
    left: box.x,
    top: box.y + box.height - underlineBottom,
    width: box.width,
    backgroundColor: underlineColor,
  }
  return (
    <>
      <TextInput
        placeholderTextColor={colors.hint}
        // React Native begins each text with a capital. A line is often a code or a password, which even hides it.
        autoCapitalize={rest.multiline ? 'sentences' : 'none'}
        maxFontSizeMultiplier={MOST_GROWTH}
        {...(rest.editable !== false && keepsTap)}
        {...rest}
        autoFocus={autoFocus && !delay}
        {...(isPhone && {
          // A field that is full keeps its cursor where it is. What replaces a selection is cleaned before it is cut.
          maxLength: isFull && !hasSelection ? value.length : undefined,
          onSelectionChange: ({ nativeEvent: { selection } }) =>
            setHasSelection(selection.end > selection.start),
          onChangeText: enterPhone,
        })}
        onChange={noteEvent}
        {...(rest.onSubmitEditing && {
          onSubmitEditing: event => {
            // React Native empties an event once it has been handled.
            const kept = { ...event }
            onceDrawn(() => latestSubmit.current?.(kept))
          },
        })}
        onFocus={event => {
          setFocused(true)
          rest.onFocus?.(event)
        }}
        onBlur={event => {
          setFocused(false)
          rest.onBlur?.(event)
        }}
        ref={input}
        underlineColorAndroid="transparent"
        onLayout={event => setBox(event.nativeEvent.layout)}
        style={[styles.input, dealFontSize(style), nativeStyle]}
      />
      {takesSwipes && (
        <SwipeCover
          frame={box}
          isFocused={isFocused}
          disabled={rest.editable === false}
          onPress={() => keyboard.open(input.current)}
        />
      )}
      {underlineColor !== 'transparent' && <View style={[styles.underline, underline]} />}
    </>
  )
}

const styles = StyleSheet.create({
  // Removes the browser's outline around a focused input.
  input: { color: colors.title, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  underline: { position: 'absolute', height: 1, pointerEvents: 'none' },
})
