import { View } from 'react-native'
import { colors } from '../theme'

interface Props {
  width?: number
  margin?: number
  backgroundColor?: string
}

export function RoundDot({ width = 4, margin = 2, backgroundColor = colors.hint }: Props) {
  return <View style={{ width, height: width, borderRadius: width / 2, margin, backgroundColor }} />
}
