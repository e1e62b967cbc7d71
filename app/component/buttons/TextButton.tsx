import type { StyleProp, TextStyle } from 'react-native'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { Press, type PressContract } from './Press'

interface Props extends PressContract {
  label?: string
  labelStyle?: StyleProp<TextStyle>
  margin?: number
}

export function TextButton({ label, labelStyle, margin = 8, ...contract }: Props) {
  return (
    <Press {...contract}>
      <AppText style={[type.body, { color: colors.text, margin }, labelStyle]}>{label}</AppText>
    </Press>
  )
}
