import { StyleSheet, type TextInputProps, View } from 'react-native'
import { AppTextInput } from '../../../component/inputs/AppTextInput'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'

type Props = Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'maxLength'>

/** The framed field for an occasion's name. */
export function NameInput(input: Props) {
  return (
    <View style={styles.frame}>
      <AppTextInput {...input} style={styles.input} />
    </View>
  )
}

export function Heading({ children }: { children: string }) {
  return <AppText style={styles.heading}>{children}</AppText>
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: pageMargin,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  input: { ...type.label, height: w1(44), paddingHorizontal: w1(12) },
  heading: { ...type.strong, marginHorizontal: pageMargin, marginTop: w1(16), marginBottom: w1(10) },
})
