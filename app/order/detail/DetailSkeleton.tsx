import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { colors, pageMargin, radius } from '../../component/theme'

const HEIGHTS = [90, 260, 130]

/** Stands in for the detail of an order. */
export function DetailSkeleton() {
  return (
    <View>
      <View style={styles.banner} />
      <Skeleton>
        {HEIGHTS.map(height => (
          <View key={height} style={[styles.card, { height: w1(height) }]}>
            <Bone width="45%" />
            <Bone width="85%" height={w1(10)} />
            <Bone width="60%" height={w1(10)} />
          </View>
        ))}
      </Skeleton>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { height: w1(96), marginBottom: -w1(22), backgroundColor: colors.main },
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    padding: w1(14),
    gap: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
