import { View } from 'react-native'

interface Props {
  width?: number
  margin?: number
  backgroundColor?: string
}

export function RoundDot({ width = 4, margin = 2, backgroundColor = '#999999' }: Props) {
  return <View style={{ width, height: width, borderRadius: width / 2, margin, backgroundColor }} />
}
