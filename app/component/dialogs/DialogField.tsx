import type { ComponentProps } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { AppTextInput } from '../inputs/AppTextInput'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props extends ComponentProps<typeof AppTextInput> {
  value: string
  /** Shows the number of characters and `maxLength`. */
  counted?: boolean
}

/** The text input of a dialog. */
export function DialogField({ counted = false, ...input }: Props) {
  return (
    <View style={styles.box}>
      <AppTextInput autoFocus {...input} onSubmitEditing={Keyboard.dismiss} style={styles.input} />
      {counted && (
        <AppText style={styles.count}>
          {input.value.length}/{input.maxLength}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(10),
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.line,
  },
  input: { flex: 1, minWidth: 0, height: w1(42), fontSize: 16, color: colors.text },
  count: { marginLeft: w1(8), fontSize: 12, color: colors.hint },
})
