import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props {
  count: number
  index: number
  /** Space between two marks. */
  gap?: number
}

/** White marks near the lower edge of a banner; that of the slide on show is a bar. */
export function BannerDots({ count, index, gap = w1(2) }: Props) {
  return (
    <View style={[styles.dots, { gap }]}>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} testID="banner-dot" style={[styles.dot, place === index && styles.current]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: w1(24),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  dot: { width: w1(4), height: w1(4), borderRadius: w1(2), backgroundColor: colors.surface },
  current: { width: w1(16) },
})
