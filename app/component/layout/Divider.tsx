import { View } from 'react-native'
import { colors } from '../theme'

interface Props {
  height?: number
  backgroundColor?: string
  /** Vertical margin. */
  margin?: number
}

export function Divider({ height = 1, backgroundColor = colors.line, margin = 0 }: Props) {
  return <View style={{ height, backgroundColor, marginVertical: margin, overflow: 'hidden' }} />
}
