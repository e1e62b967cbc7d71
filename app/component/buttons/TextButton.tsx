import type { StyleProp, TextStyle } from 'react-native'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { Press, type PressContract } from './Press'

type Props<Data> = PressContract<Data> & {
  label?: string
  labelStyle?: StyleProp<TextStyle>
  margin?: number
  /** False where it sends or keeps a form with pictures. */
  duringUpload?: boolean
}

export function TextButton<Data>({ label, labelStyle, margin = 8, ...contract }: Props<Data>) {
  return (
    <Press once readsForm duringUpload {...contract}>
      <AppText style={[type.body, { color: colors.text, margin }, labelStyle]}>{label}</AppText>
    </Press>
  )
}
