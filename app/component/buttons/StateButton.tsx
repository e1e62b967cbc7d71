import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { Press } from './Press'

interface Props {
  title?: string
  /** Replaces the default style. */
  buttonStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onPress?: () => void
}

/** The button of an empty page. */
export function StateButton({ title, buttonStyle, textStyle, onPress }: Props) {
  return (
    <Press onPress={onPress} guard={2000} activeOpacity={0.8} style={buttonStyle ?? styles.button}>
      <AppText style={textStyle ?? styles.text}>{title}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    margin: 2,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 5,
    borderWidth: 0.5,
    borderColor: colors.main,
    backgroundColor: colors.surface,
  },
  text: { color: colors.text },
})
