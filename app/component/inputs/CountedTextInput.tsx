import { type ComponentProps, type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { AutoHeightTextInput, framedText } from './AutoHeightTextInput'

export interface CountedTextHandle {
  /** Replaces the text; an empty one is ignored. */
  setContentArea: (text: string) => void
}

interface Props
  extends Omit<ComponentProps<typeof AutoHeightTextInput>, 'ref' | 'placeholder' | 'onChangeText'> {
  /** The text at first. A new value replaces the typed text. */
  value?: string
  placeholderString?: string
  onPressChangeText?: (text: string) => void
  ref?: Ref<CountedTextHandle>
}

/** A field of several lines that shows how much of its length is used. */
export function CountedTextInput({
  value = '',
  maxLength = 100,
  placeholderString = '请填写服务简介',
  onPressChangeText,
  style = framedText,
  ref,
  ...input
}: Props) {
  const [text, setText] = useState(value)
  const [given, setGiven] = useState(value)
  if (value !== given) {
    setGiven(value)
    setText(value)
  }
  useImperativeHandle(ref, () => ({ setContentArea: next => next && setText(next) }))
  return (
    <View style={styles.area}>
      <AutoHeightTextInput
        {...input}
        style={[style, styles.field]}
        value={text}
        maxLength={maxLength}
        placeholder={placeholderString}
        onChangeText={next => {
          onPressChangeText?.(next)
          setText(next)
        }}
      />
      <AppText style={styles.counter}>
        {text.length}/{maxLength}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { width: '100%' },
  /** Keeps the last line of a long text above the counter. */
  field: { paddingBottom: 24 },
  counter: {
    position: 'absolute',
    right: 8,
    bottom: 6,
    fontSize: 10,
    color: colors.muted,
    pointerEvents: 'none',
  },
})
